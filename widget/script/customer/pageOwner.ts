/** Whose data this page holds, and whether that is still the customer who is signed in. */
import { app } from "../app";
import type { TokenOwner } from "../contracts/storage";
import { oneCustomer, storedCustomer } from "./storedCustomer";

/** "unknown": a new token has come, and the back end has not yet said whose it is. "nobody": the customer has left. */
type SignedIn = "same" | "unknown" | "another" | "nobody";

/** The customer whose data this page holds. Nothing if nobody has been signed in since it opened. */
let owner = storedCustomer(app.shared);

/** From now on the page is for whoever is signed in now. */
export function handPageOver(): void {
  owner = storedCustomer(app.shared);
}

/** The system had thrown this page away. It comes back with its old parameters, and so with the data of this customer. */
export function keepPageFor(customer: TokenOwner | undefined): void {
  if (customer) owner = customer;
}

/**
 * Compares the page's customer with the stored one. A page that holds nobody's data (it was a visitor's, or its only
 * token was refused) takes whoever signs in as the "same".
 */
export function whoIsSignedIn(): SignedIn {
  const now = storedCustomer(app.shared);
  if (!now) return owner ? "nobody" : "same";
  if (owner && !owner.refused && !oneCustomer(owner, now)) return now.id === undefined ? "unknown" : "another";
  // The page follows its customer's newest token, but doesn't give up a known id while that token is looked up again.
  if (now.id !== undefined || owner?.fingerprint !== now.fingerprint) owner = now;
  return "same";
}

const waiting: (() => void)[] = [];
const nextAnswer = () => new Promise<void>((resolve) => waiting.push(resolve));

app.events.on("customerKnown", (known) => {
  if (known.fingerprint === owner?.fingerprint) owner = known;
  for (const go of waiting.splice(0)) go();
});
// Called for its side effect: a visitor's page takes the first customer as its owner, even if it sends no request.
app.events.on("tokenChanged", whoIsSignedIn);

/** Resolves once the customer is known to be this page's. For another one it never does: the page starts afresh. */
export async function sameCustomer(): Promise<void> {
  while (whoIsSignedIn() !== "same") await nextAnswer();
}

/** Await it before reading one of the stored `Belongings`: they are put aside while a new token is looked up. */
export async function belongingsSorted(): Promise<void> {
  while (app.shared.get("formerCustomer")) await nextAnswer();
}
