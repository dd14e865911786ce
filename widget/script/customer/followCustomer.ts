/** What a window does when the token changes: its frames hide what they show until it is known whose token that is. */
import { app } from "../app";
import { announceToken } from "../session";
import { identifyCustomers } from "./identify";
import { handPageOver, whoIsSignedIn } from "./pageOwner";

/** Call it after start-up has stored the launch's token, or the window would take that token for a change of customer. */
export function followCustomer(onAnother: () => void): void {
  handPageOver();
  if (app.window === "root") identifyCustomers();

  function review(): void {
    const who = whoIsSignedIn();
    app.messages.send("hideContent", who !== "same");
    if (who !== "another") return;
    handPageOver();
    onAnother();
  }
  app.events.on("newToken", review);
  app.events.on("customerKnown", review);
  // Our sign-in screens store the token themselves, and a host may close them without sending `LoginSuccess`.
  app.on("appear", announceToken);
}
