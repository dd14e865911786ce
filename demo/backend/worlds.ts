/** Each browser profile has a world of its own, named by a cookie; the ones used last are kept. */
import { bornWorld } from "./birth";
import type { World } from "./world";

const kept = 200;
const worlds = new Map<string, World>();

const nameOf = (request: Request): string | undefined =>
  /(?:^|;\s*)world=([\w-]+)/.exec(request.headers.get("Cookie") ?? "")?.[1];

/** The cookie to send with a page, for a browser that has none yet. */
export const worldCookie = (request: Request): string | undefined =>
  nameOf(request) ? undefined : `world=${crypto.randomUUID()}; Path=/; SameSite=Lax; HttpOnly`;

/** The world of a request; requests without a cookie share one. */
export function worldOf(request: Request, now: number): World {
  const name = nameOf(request) ?? "";
  const world = worlds.get(name) ?? bornWorld(now);
  worlds.delete(name);
  worlds.set(name, world);
  const [oldest] = worlds.keys();
  if (worlds.size > kept && oldest !== undefined) worlds.delete(oldest);
  return world;
}
