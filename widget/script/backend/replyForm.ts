/** Whether a reply is what was asked for. One of another form is no answer: nobody knows what the back end did. */
import type { ReplyEnvelope } from "../../records/envelope";
import { filled, isRecord } from "./filled";

const blank: ReplyEnvelope = { success: false, resp: [], msg: "", msgCode: "", total: 0 };

/** A success has its list, unless the operation may leave it out; a refusal needs none. */
export function readEnvelope(body: unknown, resp: "required" | "optional"): ReplyEnvelope | undefined {
  if (!isRecord(body) || typeof body.success !== "boolean") return undefined;
  const listed = Array.isArray(body.resp);
  if (body.success && !listed && (resp === "required" || !isNothing(body.resp))) return undefined;
  // Places in the list have meanings of their own, so a null keeps its place.
  return { ...filled(blank, body), resp: Array.isArray(body.resp) ? body.resp : [] };
}

const isNothing = (resp: unknown) => !resp || resp === "null";

/** Data files and replies without an envelope are records or lists. */
export const readBare = (body: unknown): object | undefined => (typeof body === "object" && body ? body : undefined);
