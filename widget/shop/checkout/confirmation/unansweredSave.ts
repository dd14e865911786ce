import { app } from "../../../script/app";

/** Calls `readAgain` when the customer is back from an address form whose save got no answer: it may be stored. */
export function afterUnansweredSave(readAgain: () => void): void {
  let unanswered = false;
  app.events.on("addressSaveUnanswered", () => {
    unanswered = true;
  });
  app.on("appear", () => {
    if (unanswered) readAgain();
    unanswered = false;
  });
}
