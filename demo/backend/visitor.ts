/** A browser with a world of its own, for the tests of the back end. */
import type { ReplyEnvelope } from "../../widget/records/envelope";
import type { PanelRequests, PanelState } from "../panel";
import { type EndpointKey, operations } from "./operations";
import { respond } from "./respond";
import { bases } from "./route";

interface Sending {
  /** Completes the path. */
  path?: string;
  body?: unknown;
  /**
   * Spread last in `send`, so an entry spelled exactly `Cookie` or `Authorization` replaces the
   * visitor's own.
   */
  headers?: Record<string, string>;
}

export class Visitor {
  private readonly cookie = `world=${crypto.randomUUID()}`;
  /**
   * Empty until `signIn` has finished; `send` reads it anew for each request.
   */
  private token = "";

  /**
   * Hands the request straight to `respond`, without a network; the host merely makes the URL
   * absolute. An undefined `body` is left out, since `Request` throws on a GET that has one.
   */
  send(address: string, method: string, { body, headers }: Sending = {}): Promise<Response> {
    return respond(
      new Request(`http://shop${address}`, {
        method,
        headers: { Cookie: this.cookie, Authorization: `bearer${this.token}`, ...headers },
        ...(body !== undefined && { body: JSON.stringify(body) }),
      }),
    );
  }

  /**
   * `path` is appended as it stands, so it must bring its own slash or question mark.
   */
  call(key: EndpointKey, { path = "", ...sending }: Sending = {}): Promise<Response> {
    const endpoint = operations[key];
    return this.send(`/${bases[endpoint.base]}/${endpoint.path}${path}`, endpoint.method, sending);
  }

  /** The reply of the shop, in its usual form. */
  async ask<T>(key: EndpointKey, body?: unknown, path?: string): Promise<ReplyEnvelope<T>> {
    return (await this.call(key, { body, path })).json();
  }

  async panel<R extends keyof PanelRequests>(
    request: R,
    sends: PanelRequests[R]["sends"],
  ): Promise<PanelRequests[R]["gives"]> {
    const reply = await this.send(`/demo/${request}`, "POST", { body: sends });
    // Unlike `call` and `ask`, which leave the status to the caller, a failed panel request stops
    // the test here.
    if (!reply.ok) throw new Error(`${request} ${JSON.stringify(sends)}: ${reply.status}`);
    return reply.json();
  }

  async state(): Promise<PanelState> {
    return (await this.send("/demo/state", "GET")).json();
  }

  /**
   * Await it before sending anything as the customer. It resolves to the visitor itself, so
   * creation and sign-in fit in one expression.
   */
  async signIn(phone: string): Promise<this> {
    this.token = (await this.panel("token", { phone })).ectoken;
    return this;
  }
}

export const annasPhone = "9123456789";
