/** What a window does when the token changes: its frames hide what they show until it is known whose token that is. */
import { app } from "../app";
import { announceToken } from "../session";
import { identifyCustomers } from "./identify";
import { handPageOver, whoIsSignedIn } from "./pageOwner";

/** Call it after start-up: the window is for the customer that it was launched with. */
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
  // Our own sign-in has stored a token, and a host may close it without a word.
  app.on("appear", announceToken);
}
