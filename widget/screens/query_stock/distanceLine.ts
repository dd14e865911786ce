import type { StoreStockEntry } from "../../records/stores";
import { t } from "../../script/texts/fixed/stores";

/** Metres as they came, kilometres cut to one decimal; "" without a distance. */
export function distanceLine(distance: StoreStockEntry["distance"]): string {
  const metres = Number.parseFloat(String(distance));
  if (Number.isNaN(metres)) return "";
  if (metres < 1000) return `${distance}${t.metres}${t.from_you}`;
  return `${(Math.trunc(metres / 100) / 10).toFixed(1)}${t.kilometres}${t.from_you}`;
}
