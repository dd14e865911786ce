/**
 * What a window does when the token changes: its frames hide what they show until it is known whose token that is. For
 * another customer, or after a sign-out, it starts afresh.
 */
import { app } from "../app";
import type { LaunchParams } from "../contracts/pages";
import { announceToken } from "../session";
import { identifyCustomer, identifyWhenTokenChanges } from "./identify";
import { handPageOver, keepPageFor, whoIsSignedIn } from "./pageOwner";

/** So long, in ms, the window in front waits for the first one to ask whose a token is. Its page may be lost. */
const patience = 3000;

interface Content {
  /** Whose data the window was opened with. */
  customer: LaunchParams["customer"];
  open: () => void;
  /** What it does when it is no longer that customer's. */
  onAnother: () => void;
  /** Nothing of it is for anybody else. */
  personal: boolean;
}

/** Call it after start-up has stored the launch's token, or the window would take that token for a change of customer. */
export function followCustomer({ customer, open, onAnother, personal }: Content): void {
  if (app.restarted) keepPageFor(customer);
  else handPageOver();

  let opened = false;
  let inFront = false;

  function review(): void {
    const who = whoIsSignedIn();
    app.messages.send("hideContent", who !== "same");
    // A covered window would ask for a sign-in, and the customer has just signed out.
    const afresh = who === "another" || (who === "nobody" && (inFront || personal));
    if (afresh) {
      handPageOver();
      onAnother();
    } else if (who === "same" && !opened) open();
    opened ||= afresh || who === "same";
    setTimeout(() => inFront && identifyCustomer(), patience);
  }

  app.events.on("tokenChanged", review);
  app.events.on("customerKnown", review);
  app.on("appear", () => {
    inFront = true;
    // Our sign-in screens store the token themselves, and a host may close them without sending `LoginSuccess`.
    announceToken();
    if (whoIsSignedIn() === "nobody") review();
  });
  app.on("disappear", () => {
    inFront = false;
  });
  if (app.window === "root") identifyWhenTokenChanges();
  review();
}
