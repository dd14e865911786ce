/** What a handler gets, and the forms in which it answers. */
import type { ReplyEnvelope } from "../../widget/records/envelope";
import type { EndpointKey } from "./operations";
import type { Sent } from "./sent";
import type { Customer, World } from "./world";

export interface Call {
  world: World;
  now: number;
  /** "" when signed out. */
  token: string;
  /** Whom the token belongs to, if it is valid. */
  customer?: Customer;
  /** What follows the endpoint's path, decoded. */
  args: string[];
  query: URLSearchParams;
  headers: Headers;
  body: Sent;
}

/** Runs in one go, so that each request is atomic: check everything first, then change the world. */
export type Handler = (call: Call) => Response;

/** One topic's part of the endpoint table. An endpoint without a handler answers 404. */
export type Handlers = Partial<Record<EndpointKey, Handler>>;

/** For endpoints that need a customer: without a valid token they answer 401. */
export const forCustomer =
  (serve: (call: Call & { customer: Customer }) => Response): Handler =>
  (call) =>
    call.customer ? serve({ ...call, customer: call.customer }) : new Response(null, { status: 401 });

const envelope = (reply: ReplyEnvelope): Response => Response.json(reply);

/** `total` counts the whole query where `resp` is one page of it. */
export const answer = (resp: unknown[], total = resp.length): Response =>
  envelope({ success: true, resp, msg: "", msgCode: "", total });

/** `msg` is Russian and fit to be shown; `named` says beside it what the refusal is about. */
export const refuse = (
  msgCode: string,
  msg: string,
  resp: unknown[] = [],
  named: Record<string, string> = {},
): Response => envelope({ ...named, success: false, resp, msg, msgCode, total: resp.length });
