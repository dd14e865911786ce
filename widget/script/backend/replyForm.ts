/** Checks that a reply has the expected form. One that hasn't counts as lost: it doesn't tell what the back end did. */
import type { ReplyEnvelope } from "../../records/envelope";
import { filled, isRecord } from "./filled";

const blank: ReplyEnvelope = { success: false, resp: [], msg: "", msgCode: "", total: 0 };

/** A success must bring the list `resp`, unless that is "optional" for the operation; a refusal need not. */
export function readEnvelope(body: unknown, resp: "required" | "optional"): ReplyEnvelope | undefined {
  if (!isRecord(body) || typeof body.success !== "boolean") return undefined;
  const listed = Array.isArray(body.resp);
  if (body.success && !listed && (resp === "required" || !isNothing(body.resp))) return undefined;
  // Some operations give each place in `resp` its own meaning, so nulls are not filtered out.
  return { ...filled(blank, body), resp: Array.isArray(body.resp) ? body.resp : [] };
}

const isNothing = (resp: unknown) => !resp || resp === "null";

/** Data files and replies without an envelope are records or lists. */
export const readBare = (body: unknown): object | undefined => (typeof body === "object" && body ? body : undefined);
