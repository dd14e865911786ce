/** Checks that a reply has the expected form. One that hasn't counts as lost: it doesn't tell what the back end did. */
import type { ReplyEnvelope } from "../../records/envelope";
import { filled, isRecord } from "./filled";

const blank: ReplyEnvelope = { success: false, resp: [], msg: "", msgCode: "", total: 0 };

/** "Nothing" comes as an empty list, as null or without `resp`: all are read as an empty list. */
export function readEnvelope(body: unknown): ReplyEnvelope | undefined {
  if (!isRecord(body) || typeof body.success !== "boolean") return undefined;
  const resp = Array.isArray(body.resp) ? body.resp : [];
  if (body.success && resp !== body.resp && !isNothing(body.resp)) return undefined;
  // Some operations give each place in `resp` its own meaning, so nulls are not filtered out.
  return { ...filled(blank, body), resp };
}

const isNothing = (resp: unknown) => !resp || resp === "null";

/** Data files and replies without an envelope are records or lists. */
export const readBare = (body: unknown): object | undefined => (typeof body === "object" && body ? body : undefined);
