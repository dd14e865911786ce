/** What a road sees of the requests to the back end, and how it gets in their way. */
import type { Route } from "@playwright/test";
import type { Endpoint } from "../../widget/script/backend/endpoint";
import type { Shop } from "./road";

/** The bodies of all requests whose address holds this text, from now on. */
export function sentTo<Body = Record<string, unknown>>(shop: Shop, address: string): Body[] {
  const bodies: Body[] = [];
  shop.page.on("request", (request) => request.url().includes(address) && bodies.push(request.postDataJSON()));
  return bodies;
}

export const pathOf = (endpoint: Endpoint) => (url: URL) => url.pathname.includes(endpoint.path.replace(/^\//, ""));

/** Holds back the answers from an address until the result is called. */
export async function hold(shop: Shop, address: string): Promise<() => void> {
  let release = () => {};
  const released = new Promise<void>((resolve) => {
    release = resolve;
  });
  await shop.page.route(address, (route) => released.then(() => route.continue()));
  return release;
}

type Address = string | RegExp | ((url: URL) => boolean);

/**
 * The first request to this address meets this fate. Not by `times: 1`: while the last route is taken away, the browser may
 * lose the request that follows at once.
 */
export function once(shop: Shop, address: Address, fate: (route: Route) => unknown): Promise<unknown> {
  let met = false;
  return shop.page.route(address, (route) => {
    if (met) return route.fallback();
    met = true;
    return fate(route);
  });
}

/** The first request to this address waits until the road lets it go on, or drops it. */
export const holdFirst = (shop: Shop, address: Address) =>
  new Promise<Route>((resolve) => once(shop, address, resolve));

export const lost = (route: Route) => route.abort();

export const refusing = (msg: string) => (route: Route) => route.fulfill({ json: { success: false, msg } });

/** The back end does what it was asked, and the page never hears of it. */
export const unheard = (route: Route) => route.fetch().then(() => route.abort());

export const sessionOver = (route: Route) => route.fulfill({ status: 401 });
