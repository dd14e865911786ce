/**
 * Who is signed in. This module alone writes the access token while pages live: the host's answers, the end of a
 * session, the way through a sign-in for whoever needs a customer.
 */
import { app } from "./app";
import { jiemic, testjiami } from "./cipher";

/** What goes on after the sign-in that is under way. */
let afterwards: (() => void) | undefined;
/** The host shows its sign-in for this page. */
let asking = false;
/** How often the back end refused our token. */
let refusals = 0;

/** The plain token as the back end wants it, "" when signed out: a stored text that was not enciphered here is none. */
export const plainToken = (): string => jiemic(app.shared.get("ectoken"));

export const signedIn = (): boolean => plainToken() !== "";

/** Keeps what the host says about the session. */
export function accept({ ectoken, env }: { ectoken?: string | undefined; env?: string | undefined }): void {
  const enciphered = testjiami(ectoken);
  if (enciphered) app.shared.set("ectoken", enciphered);
  else app.shared.remove("ectoken");
  if (env !== undefined) app.shared.set("env", env);
}

/** Ends the session on this device. */
export function leave(): void {
  app.shared.remove("ectoken");
  app.shared.remove("memberid");
  app.shared.remove("UserPhoneNumber");
}

function askHost(): void {
  if (asking) return;
  asking = true;
  app.host("requestLogin");
}

/**
 * True when signed in. Otherwise the host asks the customer, and `then` follows the sign-in; when the customer leaves
 * it without signing in, nothing does.
 */
export function requireSignIn(then?: "reload" | (() => void)): boolean {
  if (signedIn()) return true;
  afterwards = then === "reload" ? () => app.reload() : then;
  // Who can tap sees no sign-in: one that closed before it was shown told us nothing.
  asking = false;
  askHost();
  return false;
}

/** The back end refused the token that a request was sent with. */
export function refused(sentToken: string): void {
  refusals++;
  // A newer token came while the request was on its way: it was the old one that failed.
  if (signedIn() && plainToken() !== sentToken) return;
  app.shared.set("ectoken", "");
  askHost();
}

/**
 * Loads what a page shows first, and again when a sign-in follows its refusal. False when the customer left that
 * sign-in.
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

app.events.on("LoginSuccess", (answer) => {
  accept(answer);
  asking = false;
  if (!signedIn()) return;
  for (const go of waiting.splice(0)) go(true);
  afterwards?.();
  afterwards = undefined;
});

/** Back here without an answer: the customer did not sign in, and the next tap asks anew. */
function returned(): void {
  asking = false;
  afterwards = undefined;
  for (const stay of waiting.splice(0)) stay(false);
}
let covered = false;
const cover = () => {
  covered = true;
};
app.on("disappear", cover);
// A sign-in that came before this page was shown covered it all the same.
app.events.on("loginViewAppear", cover);
app.on("appear", () => {
  // A page that asks in its first run hears its first `appear` after that.
  if (covered) returned();
  covered = false;
});
app.events.on("onResume", returned);
