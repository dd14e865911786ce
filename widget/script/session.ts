/**
 * Whether somebody is signed in. This module alone writes the access token: it takes the host's answers, ends a
 * session, and asks the host for a sign-in when a page needs one. `customer/` finds out which customer a token is for.
 */
import { signal } from "@preact/signals";
import { app } from "./app";
import { jiemic, testjiami } from "./cipher";
import { sameCustomer } from "./customer/pageOwner";
import { forgetCustomer, storedCustomer } from "./customer/storedCustomer";

/** This page has asked the host for a sign-in, and that has not ended yet. */
export const signInAsked = signal(false);
/** What the customer wanted to do when the sign-in came between. */
let afterwards: (() => void) | undefined;
/** How often the back end has refused a token of this page. */
let refusals = 0;

/** The token as the back end wants it. "" when signed out, or when the stored text can't be deciphered. */
export const plainToken = (): string => jiemic(app.shared.get("ectoken"));

export const signedIn = (): boolean => plainToken() !== "";

/** Stores a token. A new one puts aside the stored `Belongings`, so call this before storing the new customer's. */
export function keepToken(token: string): void {
  app.shared.set("ectoken", testjiami(token) ?? "");
  storedCustomer(app.shared);
}

/** Tells all pages of a token whose owner has not been looked up yet. The first window then asks the back end. */
export function announceToken(): void {
  const customer = storedCustomer(app.shared);
  if (customer && customer.id === undefined) app.events.send("newToken");
}

function dropCredentials(): void {
  for (const key of ["ectoken", "accesstoken", "sid"] as const) app.shared.remove(key);
}

/** Stores the token and the route that the host has sent. An answer without a token ends the session. */
export function accept({ ectoken, env }: { ectoken?: string | undefined; env?: string | undefined }): void {
  if (ectoken) keepToken(ectoken);
  else dropCredentials();
  if (env !== undefined) app.shared.set("env", env);
  announceToken();
}

/** The customer signs out. */
export function leave(): void {
  forgetCustomer(app.shared);
  app.texts.remove("shippingAddressId");
}

function askHost(): void {
  if (signInAsked.peek()) return;
  signInAsked.value = true;
  app.host("requestLogin");
}

/**
 * True when signed in. Otherwise the host asks the customer to sign in, and `then` runs afterwards: not when the
 * customer leaves the sign-in, and not when another customer signs in than the page was for.
 */
export function requireSignIn(then?: "reload" | (() => void)): boolean {
  if (signedIn()) return true;
  afterwards = then === "reload" ? () => app.reload() : then;
  // Ask even if this page has asked before: it is in use, so that earlier sign-in is no longer open.
  signInAsked.value = false;
  askHost();
  return false;
}

/** The back end has refused the token that a request was sent with. */
export function refused(sentToken: string, { askSignIn }: { askSignIn: boolean }): void {
  const signedOutMeanwhile = sentToken !== "" && !storedCustomer(app.shared);
  if (signedOutMeanwhile) return;
  refusals++;
  const newerTokenCame = signedIn() && plainToken() !== sentToken;
  if (newerTokenCame) return;
  // The customer's other values stay, for it may be the same one who signs in again.
  dropCredentials();
  app.shared.set("ectoken", "");
  if (askSignIn) askHost();
}

/**
 * Loads what a page shows. If the token is refused, waits for the sign-in and loads again. False when the customer
 * left that sign-in.
 */
export async function firstLoad(load: () => Promise<unknown>): Promise<boolean> {
  for (;;) {
    const before = refusals;
    const loaded = await load();
    if (loaded !== undefined || refusals === before) return true;
    if (!signedIn() && !(await signInEnded())) return false;
  }
}

const waiting: ((signedIn: boolean) => void)[] = [];
const signInEnded = () => new Promise<boolean>((resolve) => waiting.push(resolve));

app.events.on("LoginSuccess", async (answer) => {
  accept(answer);
  signInAsked.value = false;
  if (!signedIn()) return;
  const [loads, then] = [waiting.splice(0), afterwards];
  afterwards = undefined;
  // If another customer has signed in, it ends here.
  await sameCustomer();
  for (const go of loads) go(true);
  then?.();
});

/** The customer is back without having signed in: what waited for the sign-in is dropped, and the next tap asks again. */
function returned(): void {
  signInAsked.value = false;
  afterwards = undefined;
  for (const stay of waiting.splice(0)) stay(false);
}
let covered = false;
const cover = () => {
  covered = true;
};
app.on("disappear", cover);
// The sign-in may open before this page was ever shown; the page then hears no `disappear`.
app.events.on("loginViewAppear", cover);
app.on("appear", () => {
  // A page also hears `appear` when it first opens. That must not cancel a sign-in that it has just asked for.
  if (covered) returned();
  covered = false;
});
app.events.on("onResume", returned);
