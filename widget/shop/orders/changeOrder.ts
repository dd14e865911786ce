import { app } from "../../script/app";
import type { Endpoint } from "../../script/backend/endpoint";
import { newDataRequest } from "../../script/backend/requests";
import { tellChange } from "../../script/page/changes";
import { signedIn } from "../../script/session";
import { type Question, submitForm } from "../../script/submitForm";
import { t } from "../../script/texts/fixed/requests";

interface OrderChange {
  ask: Question;
  operation: Endpoint<"gateway">;
  orderId: string;
  body: object;
  done: () => unknown;
  /** No answer has come, so the order may have changed or not: reads the list again. */
  unanswered: () => unknown;
}

/** Asks the customer, then has the back end cancel, delete or restore one order of a list. */
export function changeOrder({ ask, operation, orderId, body, done, unanswered }: OrderChange): void {
  submitForm({
    ask,
    async send() {
      tellChange("orders");
      const reply = await newDataRequest(operation, { path: orderId, body, refused: "return" });
      // A request whose token was refused has changed nothing.
      if (!reply && signedIn()) unanswered();
      return reply;
    },
    done({ success, msg }) {
      if (success) done();
      else app.toast(msg || t.request_error);
    },
  });
}
