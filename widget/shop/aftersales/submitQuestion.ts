import type { Question } from "../../script/submitForm";

/** What every form of after-sales asks before it is sent, in the words of its own screen. */
export const submitQuestion = (t: Record<"tip" | "confirm_submit" | "confirm" | "cancel", string>): Question => ({
  title: t.tip,
  text: t.confirm_submit,
  buttons: [t.confirm, t.cancel],
});
