/** Finds the operation that a request means, by the module's own endpoint table. */
import type { BaseKind, Endpoint } from "../../widget/script/backend/endpoint";
import { type EndpointKey, operations } from "./operations";

/** Where the demo environment has each kind of operation. */
export const bases: Record<BaseKind, string> = {
  gateway: "ru/estore",
  upload: "ru/estore",
  data: "ru/estore",
  member: "ru/ru_cms_api",
  outside: "outside",
  styling: "outside/styling",
};
const language = /^(ru_RU|en_GB|zh_HK|zh_CN)$/;

/** Repeated slashes are one, and language codes fall away wherever they stand. */
export const segmentsOf = (path: string): string[] =>
  path.split("/").filter((segment) => segment !== "" && !language.test(segment));

interface Route {
  key: EndpointKey;
  method: string;
  segments: string[];
}

const routeOf = (key: EndpointKey, { method, base, path }: Endpoint): Route => ({
  key,
  method,
  segments: segmentsOf(`${bases[base]}/${path.replace(/\?.*/, "")}`),
});

const isKey = (name: string): name is EndpointKey => name in operations;
const routes = Object.keys(operations)
  .filter(isKey)
  .map((key) => routeOf(key, operations[key]))
  .sort((one, other) => other.segments.length - one.segments.length);

interface Match {
  /** Several keys may name one operation. */
  keys: EndpointKey[];
  args: string[];
}

export function match(method: string, path: string): Match | undefined {
  const asked = segmentsOf(path);
  const fits = (route: Route) =>
    route.method === method && route.segments.every((segment, index) => segment === asked[index]);
  const best = routes.find(fits);
  if (!best) return undefined;
  const length = best.segments.length;
  return {
    keys: routes.filter((route) => route.segments.length === length && fits(route)).map((route) => route.key),
    args: asked.slice(length).map(decodeURIComponent),
  };
}
