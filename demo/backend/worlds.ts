/** Each browser profile has a world of its own, named by a cookie; the ones used last are kept. */
import { bornWorld } from "./birth";
import type { World } from "./world";

const kept = 200;
const worlds = new Map<string, World>();

export const worldName = (cookies: string | null): string | undefined =>
  /(?:^|;\s*)world=([\w-]+)/.exec(cookies ?? "")?.[1];

/** The cookie for a browser that has none yet: pages bring it along. */
export const worldCookie = ({ headers }: Request): string | undefined =>
  worldName(headers.get("Cookie")) ? undefined : `world=${crypto.randomUUID()}; Path=/; SameSite=Lax; HttpOnly`;

/** Requests without a cookie share one world. */
export function worldOf(cookies: string | null, now: number): World {
  const name = worldName(cookies) ?? "";
  const world = worlds.get(name) ?? bornWorld(now);
  worlds.delete(name);
  worlds.set(name, world);
  const [oldest] = worlds.keys();
  if (worlds.size > kept && oldest !== undefined) worlds.delete(oldest);
  return world;
}
