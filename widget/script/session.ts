/**
 * Whether somebody is signed in. This module alone writes the access token: it takes the host's answers, ends a
 * session, and asks the host for a sign-in when a page needs one. `customer/` finds out which customer a token is for.
 */
import { computed, signal } from "@preact/signals";
import type { Off } from "../../runtime";
import { app } from "./app";
import { jiemic, testjiami } from "./cipher";
import { sameCustomer } from "./customer/pageOwner";
import { forgetCustomer, storedCustomer } from "./customer/storedCustomer";

/** The token as the back end wants it. "" when signed out, or when the stored text can't be deciphered. */
export const plainToken = (): string => jiemic(app.shared.get("ectoken"));

export const signedIn = (): boolean => plainToken() !== "";

/**
 * Where this page stands. "in": it works with the stored token, and may stay so when another page has dropped that.
 * "asked": it has asked the host for a sign-in, and that has not ended yet. "out": nobody is signed in, and the page says so
 * where it needs somebody.
 */
const standing = signal<"in" | "asked" | "out">(signedIn() ? "in" : "out");

export const signInAsked = computed(() => standing.value === "asked");

/** Another page lies over this one, perhaps the sign-in. */
const covered = signal(false);

/** Stores a token. A new one puts aside the stored `Belongings`, so call this before storing the new customer's. */
export function keepToken(token: string): void {
  app.shared.set("ectoken", testjiami(token) ?? "");
  storedCustomer(app.shared);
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
let wish: { act: () => void; ends: number } | undefined;

function askHost(): void {
  standing.value = "asked";
  app.host("requestLogin");
}

/**
 * True when signed in. Otherwise the host asks the customer to sign in, and `then` runs afterwards: not when she is long
 * in coming, and not when another customer signs in than the page was for. For her taps only: it asks every time.
 */
export function requireSignIn(then?: () => void): boolean {
  if (signedIn()) return true;
  wish = then && { act: then, ends: Date.now() + patience };
  askHost();
  return false;
}

const lately = (key: "betterTokenAskedAt" | "signedOutAt", ms: number): boolean =>
  Math.abs(Date.now() - (app.shared.get(key) ?? 0)) < ms;

/** A page needs a customer, and no tap has asked for it: not right after she has signed out. */
export function askVisitor(): void {
  if (signedIn() || signInAsked.peek()) return;
  if (lately("signedOutAt", 3000)) standing.value = "out";
  else askHost();
}

/** A host may renew its token unseen, and the back end refuse each new one: without a pause that would never end. */
function askForBetterToken(): void {
  if (signInAsked.peek()) return;
  if (lately("betterTokenAskedAt", 10_000)) {
    standing.value = "out";
    return;
  }
  app.shared.set("betterTokenAskedAt", Date.now());
  askHost();
}

/** How often the back end has refused a token of this page. */
let refusals = 0;

/**
 * The back end has refused the token that a request was sent with, at this time. True when the request can go out again:
 * there is a better token, and she has seen no sign-in.
 */
export async function refused(sent: { token: string; at: number }, askSignIn: boolean): Promise<boolean> {
  const signedOutMeanwhile = sent.token !== "" && !storedCustomer(app.shared);
  if (signedOutMeanwhile) return false;
  refusals++;
  // Once the host was asked, the same token again counts too: the refusal may have been a passing one.
  const askedAt = app.shared.get("betterTokenAskedAt") ?? 0;
  // A time still to come tells nothing: the phone's clock was set back.
  const askedMeanwhile = sent.at < askedAt && askedAt <= Date.now();
  const newerTokenCame = signedIn() && (askedMeanwhile || plainToken() !== sent.token);
  if (!newerTokenCame) {
    // The customer's other values stay, for it may be the same one who signs in again.
    dropCredentials();
    app.shared.set("ectoken", "");
    if (!askSignIn) standing.value = "out";
    else if (sent.token) askForBetterToken();
    else askVisitor();
  }
  return renewedUnseen();
}

/** The first answer to a question about signals. */
const answerTo = <T>(question: () => T | undefined) =>
  new Promise<T>((resolve) => {
    const stop = computed(question).subscribe((answer) => {
      if (answer === undefined) return;
      resolve(answer);
      queueMicrotask(() => stop());
    });
  });

/** Whether the sign-in that this page has asked for has brought a token. */
const signInResult = () => (standing.value === "asked" ? undefined : standing.value === "in");

/** After two seconds her tap is forgotten: what it would do then might surprise her. */
const renewedUnseen = (): Promise<boolean> =>
  Promise.race([
    answerTo(() => (covered.value ? false : signInResult())),
    new Promise<false>((resolve) => setTimeout(resolve, 2000, false)),
  ]);

/**
 * Loads what a page shows. If the token is refused, waits for the sign-in and loads again. False when the customer
 * left that sign-in.
 */
export async function firstLoad(load: () => Promise<unknown>): Promise<boolean> {
  for (;;) {
    const before = refusals;
    const loaded = await load();
    if (loaded !== undefined || refusals === before) return true;
    if (!(await answerTo(signInResult))) return false;
  }
}

const followers = new Set<() => void>();

/** Runs after each sign-in of this page's customer, whatever brought the token. */
export function onSignIn(then: () => void): Off {
  followers.add(then);
  return () => void followers.delete(then);
}

/** Something may have brought a token or taken it away. With a new one the page goes on where it had to stop. */
async function followToken(): Promise<void> {
  if (!signedIn()) {
    if (standing.peek() === "in") standing.value = "out";
    return;
  }
  if (standing.peek() === "in") return;
  standing.value = "in";
  // If another one has signed in, it ends here.
  await sameCustomer();
  const wished = wish;
  wish = undefined;
  if (wished && Date.now() < wished.ends) wished.act();
  for (const follow of [...followers]) follow();
}

/** Stores the token and the route that the host has sent. */
export function accept({ ectoken, env }: { ectoken?: string | undefined; env?: string | undefined }): void {
  if (ectoken) keepToken(ectoken);
  else dropCredentials();
  if (env !== undefined) app.shared.set("env", env);
  announceToken();
  followToken();
}

app.events.on("ECIdSuccess", accept);
app.events.on("LoginSuccess", (answer) => {
  if (!answer.ectoken) leave();
  accept(answer);
  if (!answer.ectoken) returned();
});
app.events.on("tokenChanged", followToken);

/** The customer is back. If she has not signed in, the page says so; a token that comes later still counts. */
function returned(): void {
  // Our own sign-in stores the token, and a host may close it without a word.
  if (signedIn()) return void followToken();
  standing.value = "out";
}

const cover = () => {
  covered.value = true;
};
app.on("disappear", cover);
// The sign-in may open before this page was ever shown; the page then hears no `disappear`.
app.events.on("loginViewAppear", cover);
app.on("appear", () => {
  // A page also hears `appear` when it first opens. That must not cancel a sign-in that it has just asked for.
  if (!covered.peek()) return;
  covered.value = false;
  // She may have signed in herself: the host is told at once if that token ends too.
  app.shared.remove("betterTokenAskedAt");
  returned();
});
// She may only have left the app to read the code that signs her in.
app.events.on("onResume", () => covered.peek() || returned());
