/**
 * Every request to the shop's back end, the member service and the data files. A caller gets the reply, or nothing when
 * there is none: a lost connection, a reply of the wrong form, an ended session and a refusal have been shown already.
 */
import type { HttpFailure, HttpReply } from "../../../runtime";
import type { ReplyEnvelope } from "../../records/envelope";
import { app } from "../app";
import { sameCustomer, whoIsSignedIn } from "../customer/pageOwner";
import { getLang } from "../language";
import { longestRequest } from "../oneRequest";
import { type Completion, endpointAddress, leavesPath } from "./address";
import type { Endpoint } from "./endpoint";
import "../page/lostScripts";
import { coverPage } from "../page/loadingCover";
import { plainToken, signedIn, refused as tokenRefused } from "../session";
import { t } from "../texts/fixed/requests";
import { readBare, readEnvelope } from "./replyForm";
import { type Failure, reportFailure } from "./reportFailure";

/** Whether a request covers the page until its answer. "none" leaves alone a cover that is there for another reason. */
export type Overlay = "cover" | "none";

interface Options extends Completion {
  /** Sent as JSON; a text goes unchanged. */
  body?: unknown;
  headers?: Record<string, string>;
  /** Sends the customer's token. */
  auth?: boolean;
  /** False sends neither a body nor the header `Content-Type`. */
  typed?: boolean;
  /** "cover" unless it is named. */
  overlay?: Overlay;
  /** False where a refused token only ends the session, and no sign-in should follow. */
  askSignIn?: boolean;
  /** What happens to a reply with `success` false: its `msg` is shown and the caller gets nothing, or the caller gets it. */
  refused?: "toast" | "return";
  /** No toast for a failure: the page shows it in its own way. */
  quiet?: boolean;
}

type AnyOptions = Options & { reply?: "bare" | "text" | "full" };

/** The whole answer of the member service. */
export interface FullReply<T> {
  statusCode: number;
  /** Names in lower case. */
  headers: Record<string, string>;
  body: T;
}

/**
 * Replies of the shop's back end come in an envelope, but for the few that are asked for "bare"; data files and replies
 * of outside services come as they are.
 */
export function newDataRequest<T>(endpoint: Endpoint<"data" | "outside">, options?: Options): Promise<T | undefined>;
export function newDataRequest<T>(endpoint: Endpoint, options: Options & { reply: "bare" }): Promise<T | undefined>;
export function newDataRequest(endpoint: Endpoint, options: Options & { reply: "text" }): Promise<string | undefined>;
export function newDataRequest<T>(
  endpoint: Endpoint,
  options: Options & { reply: "full" },
): Promise<FullReply<T> | undefined>;
export function newDataRequest<T>(
  endpoint: Endpoint<"gateway" | "upload">,
  options?: Options,
): Promise<ReplyEnvelope<T> | undefined>;
export function newDataRequest(endpoint: Endpoint, options: AnyOptions = {}): Promise<unknown> {
  return request(endpoint, options, true);
}

/** `again`: it may go out a second time if its token was refused. */
async function request(endpoint: Endpoint, options: AnyOptions, again: boolean): Promise<unknown> {
  const { auth = true, overlay = "cover", reply, refused = "toast", quiet = false } = options;
  if (leavesPath(options)) return quiet ? undefined : void app.toast(t.request_error);
  // What this page holds must not go out under another customer's token.
  if (auth && whoIsSignedIn() !== "same") await sameCustomer();
  const token = auth ? plainToken() : "";
  const { method } = endpoint;
  const { typed = true, askSignIn = true } = options;
  const tokenQuery = endpoint.tokenInQuery && { access_token: app.shared.get("ectoken") ?? "" };
  const completion = { ...options, query: { ...tokenQuery, ...options.query } };
  const url = endpointAddress(endpoint, completion, { language: getLang(), route: app.shared.get("env") });

  const full = reply === "full";

  const failed = (failure: Failure): undefined => {
    // Pages work without the outside services. A 401 from one of them is about our key there, not about the customer.
    if (endpoint.base === "outside") reportFailure(url, failure);
    else showFailure(url, failure, { auth, quiet, full });
  };

  const uncover = overlay === "cover" ? coverPage() : undefined;
  const at = Date.now();
  let answer: HttpReply;
  try {
    answer = await app.http({
      url,
      method,
      headers: {
        ...(auth && { Authorization: `bearer${token}` }),
        ...(typed && { "Content-Type": "application/json" }),
        ...options.headers,
      },
      ...(method === "POST" && typed && { body: options.body ?? "" }),
      reply: reply === "text" ? "text" : "json",
      seconds: longestRequest / 1000,
    });
  } catch (failure) {
    const { status } = failure as HttpFailure;
    // A refused request that went without the token doesn't show that the token is bad.
    const endsSession = status === 401 && endpoint.base !== "outside" && (auth || (!full && !signedIn()));
    if (!endsSession) return failed(failure as HttpFailure);
    const mayGoAgain = await tokenRefused({ token, at }, askSignIn);
    return mayGoAgain && again ? await request(endpoint, options, false) : undefined;
  } finally {
    uncover?.();
  }
  // If another customer has signed in meanwhile, the caller never gets this answer: it was meant for the last one.
  if (auth && whoIsSignedIn() !== "same") await sameCustomer();

  const { status, headers, body } = answer;
  const malformed = () => failed({ status, reason: "form" });
  if (reply === "text") return body;
  if (full) {
    if (headers["ec-over-limit"] === "503") return void overLimit("once");
    return readBare(body) ? { statusCode: status, headers, body } : malformed();
  }
  if (reply === "bare" || endpoint.base === "data" || endpoint.base === "outside") return readBare(body) ?? malformed();

  const envelope = readEnvelope(body);
  if (!envelope) return malformed();
  if (!envelope.success && refused === "toast") return void app.toast(envelope.msg || t.request_error);
  const sentAt = Date.parse(headers.date ?? "");
  return sentAt ? { ...envelope, sentAt } : envelope;
}

function showFailure(url: string, failure: Failure, sent: { auth: boolean; quiet: boolean; full: boolean }): void {
  // From the member service a 401 means a wrong password, not an ended session.
  if (failure.status === 401 && sent.full && !sent.auth) return;
  if (sent.full && failure.status === 503) {
    overLimit("again", url);
    return;
  }
  if (!sent.full && !sent.quiet) app.toast(t.request_error);
  reportFailure(url, failure);
}

let overLimitShown = false;

/**
 * Tells the customer that the service has too many visitors: once a page where a reply's header says so, each time for
 * status 503. The window then closes, unless the request was a payment's.
 */
async function overLimit(how: "once" | "again", url = ""): Promise<void> {
  if (how === "once" && overLimitShown) return;
  overLimitShown = true;
  await app.alert(t.heavy, t.confirm, t.confirm_title);
  if (!url.includes("pelma-thirdparty-service")) app.close();
}

/** Only the newest of several requests gives its reply: an older one resolves to `undefined`. */
export function latest(): <T>(request: Promise<T>) => Promise<T | undefined> {
  let newest: unknown;
  return async (request) => {
    newest = request;
    const reply = await request;
    return newest === request ? reply : undefined;
  };
}

/**
 * Runs the writes of one record one after the other. Each resolves to true unless it threw, or gave `undefined` or
 * false. A write that fails does not hold up the next.
 */
export function inOrder(): (write: () => Promise<unknown>) => Promise<boolean> {
  let last: Promise<unknown> = Promise.resolve();
  return (write) => {
    const done = last.then(write).then(
      (result) => result !== undefined && result !== false,
      () => false,
    );
    last = done;
    return done;
  };
}
