/** The whole back end as one function, from a request to its reply. */

import type { Call, Handler, Handlers } from "./call";
import { settle } from "./clock";
import { filesHandlers } from "./files/handlers";
import { goodsHandlers } from "./goods/handlers";
import { match } from "./route";
import { Sent } from "./sent";
import type { Customer, World } from "./world";
import { worldOf } from "./worlds";

export { worldCookie } from "./worlds";

const handlers: Handlers = { ...goodsHandlers, ...filesHandlers };

/** "bearer" directly followed by the token. */
function callerOf(request: Request, world: World): Customer | undefined {
  const token = /^bearer(.+)$/.exec(request.headers.get("Authorization") ?? "")?.[1];
  return token ? world.customers.find((customer) => customer.tokens.includes(token)) : undefined;
}

async function bodyOf(request: Request): Promise<Sent> {
  const text = await request.text();
  return new Sent(text ? JSON.parse(text) : undefined);
}

function serve(request: Request, body: Sent): Response {
  const now = Date.now();
  const world = worldOf(request, now);
  settle(world, now);
  const { pathname, searchParams: query } = new URL(request.url);
  const found = match(request.method, pathname);
  const handler = found?.keys.map((key): Handler | undefined => handlers[key]).find((one) => one !== undefined);
  if (!found || !handler) return new Response(null, { status: 404 });
  const customer = callerOf(request, world);
  const call: Call = {
    world,
    now,
    args: found.args,
    query,
    headers: request.headers,
    body,
    ...(customer && { customer }),
  };
  return handler(call);
}

export async function respond(request: Request): Promise<Response> {
  try {
    return serve(request, await bodyOf(request));
  } catch (error) {
    console.error(error);
    return new Response(null, { status: 500 });
  }
}
