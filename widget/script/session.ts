/**
 * Whether somebody is signed in. This module alone writes the access token: it takes the host's answers, ends a
 * session, and asks the host for a sign-in when a page needs one. `customer/` finds out which customer a token is for.
 */
import { signal } from "@preact/signals";
import type { Off } from "../../runtime";
import { app } from "./app";
import { jiemic, testjiami } from "./cipher";
import { sameCustomer } from "./customer/pageOwner";
import { fingerprintOf, forgetCustomer, storedCustomer } from "./customer/storedCustomer";

/** This page has asked the host for a sign-in, and that has not ended yet. */
export const signInAsked = signal(false);

/** The token as the back end wants it. "" when signed out, or when the stored text can't be deciphered. */
export const plainToken = (): string => jiemic(app.shared.get("ectoken"));

export const signedIn = (): boolean => plainToken() !== "";

const isRefused = (token: string) => fingerprintOf(testjiami(token)) === app.shared.get("refusedToken");

/** Stores a token. A new one puts aside the stored `Belongings`, so call this before storing the new customer's. */
export function keepToken(token: string): void {
  if (isRefused(token)) app.shared.remove("refusedToken");
  app.shared.set("ectoken", testjiami(token) ?? "");
  storedCustomer(app.shared);
}

/** A host that has no other token sends the one that the back end has refused again: that is none. */
export function keepHostToken(token: string): void {
  if (!isRefused(token)) keepToken(token);
}

/** Tells all pages of a token whose owner has not been looked up yet. The first window then asks the back end. */
export function announceToken(): void {
  const customer = storedCustomer(app.shared);
  if (customer && customer.id === undefined) app.events.send("tokenChanged");
}

function dropCredentials(): void {
  for (const key of ["ectoken", "accesstoken", "sid"] as const) app.shared.remove(key);
}

/** The customer has signed out: nothing of hers stays on the device, nor on any open window. */
export function leave(): void {
  const wasHere = storedCustomer(app.shared) !== undefined;
  forgetCustomer(app.shared);
  app.texts.remove("shippingAddressId");
  if (wasHere) app.events.send("tokenChanged");
}

/** How long after the tap a sign-in still counts as the answer to it, in ms. */
const patience = 5 * 60_000;
/** What the customer wanted to do when the sign-in came between. */
let wish: { act: () => void; at: number } | undefined;

function askHost(): void {
  if (signInAsked.peek()) return;
  signInAsked.value = true;
  app.host("requestLogin");
}

/**
 * True when signed in. Otherwise the host asks the customer to sign in, and `then` runs afterwards: not when she is long
 * in coming, and not when another customer signs in than the page was for.
 */
export function requireSignIn(then?: "reload" | (() => void)): boolean {
  if (signedIn()) return true;
  wish = then && { act: then === "reload" ? () => app.reload() : then, at: Date.now() };
  goneOnWith = "";
  // She has asked for it, so a token that was refused gets another try.
  app.shared.remove("refusedToken");
  // Ask even if this page has asked before: it is in use, so that earlier sign-in is no longer open.
  signInAsked.value = false;
  askHost();
  return false;
}

/** For so long, in ms, a host that was told of one refused token isn't told of the next, unless she was away meanwhile. */
const pause = 60_000;

/** A host may renew its token unseen, and the back end refuse each new one: without a pause that would never end. */
function tellRefusal(fingerprint: string): void {
  const told = app.shared.get("toldRefusal");
  const lately = told && Math.abs(Date.now() - told.at) < pause;
  if (lately && told.fingerprint !== fingerprint) return;
  if (!lately) app.shared.set("toldRefusal", { fingerprint, at: Date.now() });
  askHost();
}

/** How often the back end has refused a token of this page. */
let refusals = 0;

/** The back end has refused the token that a request was sent with. */
export function refused(sentToken: string, { askSignIn }: { askSignIn: boolean }): void {
  const signedOutMeanwhile = sentToken !== "" && !storedCustomer(app.shared);
  if (signedOutMeanwhile) return;
  refusals++;
  const fingerprint = sentToken && fingerprintOf(testjiami(sentToken));
  if (fingerprint) app.shared.set("refusedToken", fingerprint);
  const newerTokenCame = signedIn() && plainToken() !== sentToken;
  if (newerTokenCame) return;
  goneOnWith = "";
  // The customer's other values stay, for it may be the same one who signs in again.
  dropCredentials();
  app.shared.set("ectoken", "");
  if (!askSignIn) return;
  if (fingerprint) tellRefusal(fingerprint);
  else askHost();
}

/** What waits for a sign-in: it goes on with true, or ends with false when the customer is back without one. */
const waiting: ((signedIn: boolean) => void)[] = [];

/**
 * Loads what a page shows. If the token is refused, waits for the sign-in and loads again. False when the customer
 * left that sign-in.
 */
export async function firstLoad(load: () => Promise<unknown>): Promise<boolean> {
  for (;;) {
    const before = refusals;
    const loaded = await load();
    if (loaded !== undefined || refusals === before) return true;
    if (signedIn()) continue;
    // The host may have answered already, or not have been asked.
    if (!signInAsked.peek()) return false;
    if (!(await new Promise<boolean>((resolve) => waiting.push(resolve)))) return false;
  }
}

const followers = new Set<() => void>();

/** Runs after each sign-in of this page's customer, whatever brought the token. */
export function onSignIn(then: () => void): Off {
  followers.add(then);
  return () => void followers.delete(then);
}

/** The token that this page went on with last; "" once it is known to be of no use. */
let goneOnWith = plainToken();

/** The page goes on, as if the customer had tapped "ВОЙТИ". If another one has signed in, it ends here. */
async function goOn(): Promise<void> {
  const token = plainToken();
  if (!token || token === goneOnWith) return;
  goneOnWith = token;
  signInAsked.value = false;
  await sameCustomer();
  if (token !== goneOnWith) return;
  const wished = wish;
  wish = undefined;
  for (const go of waiting.splice(0)) go(true);
  if (wished && Date.now() - wished.at < patience) wished.act();
  for (const follow of [...followers]) follow();
}

/** Stores the token and the route that the host has sent. */
export function accept({ ectoken, env }: { ectoken?: string | undefined; env?: string | undefined }): void {
  if (ectoken) keepHostToken(ectoken);
  else dropCredentials();
  if (env !== undefined) app.shared.set("env", env);
  announceToken();
  goOn();
}

app.events.on("ECIdSuccess", accept);
app.events.on("LoginSuccess", (answer) => {
  if (!answer.ectoken) leave();
  accept(answer);
  // The host had only the token that the back end has refused: that is no sign-in.
  if (!signedIn()) returned();
});
app.events.on("tokenChanged", goOn);

/** The customer is back. If she has not signed in, the page says so; a token that comes later still counts. */
function returned(): void {
  signInAsked.value = false;
  // Our own sign-in stores the token, and a host may close it without a word.
  if (signedIn()) return void goOn();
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
  if (!covered) return;
  covered = false;
  // She may have signed in herself: the host is told at once if that token ends too.
  app.shared.remove("toldRefusal");
  returned();
});
// She may only have left the app to read the code that signs her in.
app.events.on("onResume", () => covered || returned());
