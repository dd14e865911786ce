/** The whole back end as one function, from a request to its reply. */
import { applicationHandlers } from "./aftersales/applications";
import { afterSalesHandlers } from "./aftersales/handlers";
import type { Call, Handler, Handlers } from "./call";
import { cartHandlers } from "./cart/handlers";
import { checkoutHandlers } from "./checkout/handlers";
import { settle } from "./clock";
import { customerHandlers } from "./customers/handlers";
import { filesHandlers } from "./files/handlers";
import { otherAddress } from "./files/otherAddress";
import { sentFiles, uploadHandlers } from "./files/uploads";
import { goodsHandlers } from "./goods/handlers";
import { memberHandlers } from "./member/handlers";
import { orderHandlers } from "./orders/handlers";
import { voucherHandlers } from "./orders/vouchers";
import { panelHandlers } from "./panel/handlers";
import { bankVisit } from "./payments/bank";
import { paymentHandlers } from "./payments/handlers";
import { ipLookUp } from "./payments/ipLookUp";
import { pickPointHandlers } from "./places/pickPoints";
import { suggestionHandlers } from "./places/suggestions";
import { reviewHandlers } from "./reviews/handlers";
import { match, segmentsOf } from "./route";
import { Sent } from "./sent";
import { storeHandlers } from "./stores/handlers";
import { worldCookie, worldOf } from "./worlds";

export { worldCookie };

/**
 * Where several handlers could serve a request, the first key with a handler wins, and for one key
 * the earlier topic.
 */
const topics: Handlers[] = [
  goodsHandlers,
  reviewHandlers,
  filesHandlers,
  storeHandlers,
  cartHandlers,
  checkoutHandlers,
  paymentHandlers,
  orderHandlers,
  voucherHandlers,
  applicationHandlers,
  afterSalesHandlers,
  uploadHandlers,
  customerHandlers,
  suggestionHandlers,
  pickPointHandlers,
  memberHandlers,
];

/**
 * Milliseconds.
 */
const slowness = 3000;

interface Found {
  handler: Handler;
  args: string[];
}

/**
 * Arguments are the decoded parts of the path; a malformed escape throws and ends as status 500.
 */
const whatever = (path: string): Found => ({ handler: otherAddress, args: segmentsOf(path).map(decodeURIComponent) });

/** Several keys may name one operation; one of them has the handler. */
function find(method: string, path: string): Found | undefined {
  const found = match(method, path);
  // A GET that no route knows goes to otherAddress. With any other method it stays unfound and
  // becomes 404.
  if (!found) return method === "GET" ? whatever(path) : undefined;
  // A route may match without any topic having its key; the result is then undefined, and serve()
  // replies 404.
  const handler = found.keys.flatMap((key) => topics.flatMap((topic) => topic[key] ?? []))[0];
  return handler && { handler, args: found.args };
}

function findForPanel(method: string, path: string): Found | undefined {
  const [, name = ""] = segmentsOf(path);
  // "state" can be read with GET alone, and every other name needs another method, so opening a
  // link cannot change a world.
  if ((method === "GET") !== (name === "state")) return undefined;
  // Entries hold the object's own keys, so a path such as /demo/constructor does not reach an
  // inherited function.
  const entry = Object.entries(panelHandlers).find(([request]) => request === name);
  return entry && { handler: entry[1], args: [] };
}

async function bodyOf(request: Request): Promise<Sent> {
  if (request.headers.get("Content-Type")?.startsWith("multipart/form-data")) return sentFiles(request);
  const text = await request.text();
  // An empty body is passed on as undefined, since JSON.parse("") would throw.
  return new Sent(text ? JSON.parse(text) : undefined);
}

/** "bearer" directly followed by the token. */
const tokenOf = ({ headers }: Request): string => /^bearer(.+)$/.exec(headers.get("Authorization") ?? "")?.[1] ?? "";

async function serve(request: Request): Promise<Response> {
  const { pathname, searchParams: query } = new URL(request.url);
  // The outside services are answered before a world is looked up or a body read.
  if (pathname === "/outside/ip") return ipLookUp();
  if (pathname.startsWith("/outside/bank/")) return bankVisit(pathname, query, Date.now());
  const forPanel = pathname.startsWith("/demo/");
  const found = (forPanel ? findForPanel : find)(request.method, pathname);
  if (!found) return new Response(null, { status: 404 });

  const body = await bodyOf(request);
  const now = Date.now();
  // A test may speak to the panel before it opens a page.
  const cookie = forPanel ? worldCookie(request) : undefined;
  // A fresh cookie takes the place of the request's header, so the world used now is the one that
  // the browser will name next time.
  const world = worldOf(cookie ?? request.headers.get("Cookie"), now);
  // Brings the world up to the present before the customer is looked up and the handler reads it.
  settle(world, now);
  const token = tokenOf(request);
  // Undefined when nobody holds the token. The call carries the token too, so a handler can tell a
  // guest from a token that has lapsed.
  const customer = world.customers.find(({ tokens }) => tokens.includes(token));
  const call: Call = { world, now, token, customer, args: found.args, query, headers: request.headers, body };
  const reply = found.handler(call);
  if (cookie) reply.headers.set("Set-Cookie", cookie);
  // The handler has already done its work, so slowness delays the reply but not the change. The
  // panel is spared and stays quick while this is on.
  if (world.outages.slow && !forPanel) await new Promise((resolve) => setTimeout(resolve, slowness));
  return reply;
}

export async function respond(request: Request): Promise<Response> {
  try {
    // The await matters: without it a rejected promise would leave the try block and miss the
    // catch.
    return await serve(request);
  } catch (error) {
    console.error(error);
    return new Response(null, { status: 500 });
  }
}
