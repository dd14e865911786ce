/** Sends a claim, a change of one, or a review. A write whose answer is lost may have been taken: the page finds out. */
import { app } from "../../script/app";
import type { Endpoint } from "../../script/backend/endpoint";
import { newDataRequest } from "../../script/backend/requests";
import { tellChange } from "../../script/page/changes";
import { whileCovered } from "../../script/page/loadingCover";
import { signedIn } from "../../script/session";
import { submitForm } from "../../script/submitForm";
import { t } from "../../script/texts/fixed/requests";
import { t as returns } from "../../script/texts/fixed/returns";
import { retryUntilKnown } from "../../ui/loading/retryUntilKnown";

export interface Write {
  to: Endpoint<"gateway">;
  path?: string;
  body?: unknown;
}

/**
 * Reads what the write would have changed, and shows a change. Gives whether there was one, or nothing when that could
 * not be read.
 */
export type CatchUp = () => Promise<boolean | undefined>;

interface ClaimSubmission extends Pick<Parameters<typeof submitForm>[0], "checks" | "place" | "ask"> {
  /** The record that it changes; a new claim has none. */
  id?: string;
  /** Nothing sends nothing. */
  write: () => Write | undefined | Promise<Write | undefined>;
  refusalPlace?: "bottom";
  /** Gets the reply's record. */
  done: (filed: unknown) => unknown;
  /** In place of `done` when no answer came. */
  catchUp: CatchUp;
}

async function send({ id, write, refusalPlace }: ClaimSubmission) {
  const written = await write();
  if (!written) return undefined;
  const { to, ...request } = written;
  const reply = await newDataRequest(to, { ...request, refused: "return", quiet: true });
  // After a 401 nothing was taken, and the sign-in has opened.
  if (!reply) return signedIn() ? "lost" : undefined;
  if (reply.success) return reply;
  // The record has changed meanwhile, or the back end would have taken it.
  app.events.send("claimSent", { id, window: app.window });
  return void app.toast(reply.msg || t.request_error, { place: refusalPlace });
}

export function submitClaim(submission: ClaimSubmission): Promise<void> {
  const { id, done, catchUp } = submission;
  return submitForm({
    ...submission,
    send: () => send(submission),
    async done(reply) {
      app.events.send("claimSent", { id, window: app.window });
      tellChange("orders");
      if (reply !== "lost") return done(reply.resp[0]);
      const changed = await retryUntilKnown(() => whileCovered(catchUp), returns.outcome_unknown);
      if (!changed) app.toast(t.request_error);
    },
  });
}
