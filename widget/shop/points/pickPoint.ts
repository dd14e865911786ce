/** How a pick-up point is written, on the map and on the order. */
import type { PickPoint } from "../../records/addresses";
import { isRecord } from "../../script/backend/filled";
import { t } from "../../script/texts/fixed/stores";

/** Without an id no order can go there. */
export const isPoint = (sent: unknown): sent is PickPoint => isRecord(sent) && Boolean(sent.pointId);

/** Two entries share a line. */
export function workHours(workTime: PickPoint["workTime"]): string {
  const entries = Array.isArray(workTime) ? workTime : String(workTime ?? "").split(",");
  const after = (at: number) => (at === entries.length - 1 ? "" : at % 2 === 0 ? "     " : "\n");
  return entries.map((entry, at) => entry + after(at)).join("");
}

/** The map rounds its kilometres, the order cuts them. "" where there is no distance. */
export function pointDistance(distance: PickPoint["distance"], kilometres: "rounded" | "cut"): string {
  const metres = Number.parseFloat(String(distance));
  if (!(metres >= 0)) return "";
  if (metres < 1000) return Math.trunc(metres) + t.metres;
  const tenths = kilometres === "cut" ? Math.trunc(metres / 100) : Math.round(metres / 100);
  return (tenths / 10).toFixed(1) + t.kilometres;
}
