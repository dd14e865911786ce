/** Whose data this page holds, and whether that is still the customer who is signed in. */
import { app } from "../app";
import { oneCustomer, storedCustomer } from "./storedCustomer";

/** "unknown": a new token has come, and the back end has not yet said whose it is. */
type SignedIn = "same" | "unknown" | "another";

/** Nothing while the page has only met a visitor. */
let owner = storedCustomer(app.shared);

/** From now on the page is for whoever is signed in now. */
export function handPageOver(): void {
  owner = storedCustomer(app.shared);
}

export function whoIsSignedIn(): SignedIn {
  const now = storedCustomer(app.shared);
  if (!now) return "same";
  if (owner && !owner.refused && !oneCustomer(owner, now)) return now.id === undefined ? "unknown" : "another";
  // A token that has come back is being asked about again: the page keeps the id that it knows.
  if (now.id !== undefined || owner?.fingerprint !== now.fingerprint) owner = now;
  return "same";
}

const waiting: (() => void)[] = [];
const nextAnswer = () => new Promise<void>((resolve) => waiting.push(resolve));

app.events.on("customerKnown", (known) => {
  if (known.fingerprint === owner?.fingerprint) owner = known;
  for (const go of waiting.splice(0)) go();
});
// A visitor's page becomes the first customer's, also when it sends nothing.
app.events.on("newToken", whoIsSignedIn);

/** Resolves once the customer is known to be this page's. For another one it never does: the page starts afresh. */
export async function sameCustomer(): Promise<void> {
  while (whoIsSignedIn() !== "same") await nextAnswer();
}

/** Resolves once the stored values that a new token put aside are back, or gone for good. */
export async function belongingsSorted(): Promise<void> {
  while (app.shared.get("formerCustomer")) await nextAnswer();
}
