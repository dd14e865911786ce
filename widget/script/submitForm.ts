/** The way of everything that the customer sends by a button: check, ask, send once, go on. */
import { app } from "./app";
import { oneAtATime } from "./oneAtATime";
import { withoutWayBack } from "./withoutWayBack";

/** Only the first button goes on. */
export interface Question {
  title?: string;
  text: string;
  buttons: [yes: string, no: string];
}

interface Submission<T> {
  /** Each gives the message of what is wrong, or nothing. The first message ends it. */
  checks?: (() => string | false | undefined)[];
  /** Where that message stands. */
  place?: "middle" | "bottom";
  ask?: Question;
  /**
   * The page is covered and can't be left meanwhile. Gives nothing when it did not come through, and has shown why:
   * `newDataRequest` does so.
   */
  send: () => Promise<T | undefined>;
  done?: (reply: T) => unknown;
}

function passes({ checks = [], place }: Pick<Submission<unknown>, "checks" | "place">): boolean {
  for (const check of checks) {
    const message = check();
    if (!message) continue;
    app.toast(message, { place });
    return false;
  }
  return true;
}

/** One submission of a page at a time, until its `done` has ended: a tap meanwhile does nothing. */
export const submitForm = oneAtATime(async <T>(submission: Submission<T>): Promise<void> => {
  if (!passes(submission)) return;
  const { ask, send, done } = submission;
  if (ask && (await app.confirm(ask.text, ask.buttons, ask.title)) !== 0) return;
  const reply = await withoutWayBack(send);
  if (reply !== undefined) await done?.(reply);
});
