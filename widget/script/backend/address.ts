/** Builds the address of an operation from its server, path, language and query. */

import { settings } from "../settings";
import type { BaseKind, Endpoint } from "./endpoint";

type Segment = string | number;

export interface Completion {
  /** Completes the path: one segment, or several. */
  path?: Segment | Segment[];
  query?: Record<string, Segment>;
}

/** `route` is the stored `env`: it chooses the gateway. */
function baseAddress(kind: BaseKind, route: string | undefined): string {
  switch (kind) {
    case "gateway":
      if (route === "idc") return settings.SHOP_SERVER_API_IDC;
      if (route === "cloud") return settings.SHOP_SERVER_API_CLOUD;
      return settings.SHOP_SERVER_API;
    case "upload":
      return settings.SHOP_SERVER_UPLOAD;
    case "data":
      return settings.SHOP_SERVER_DATA;
    case "member":
      return settings.SHOP_SERVER_MEMBER;
    case "outside":
      return settings.SHOP_SERVER_SUGGESTIONS;
    case "styling":
      return settings.SHOP_SERVER_STYLING;
  }
}

/** Data files that exist once for all languages. */
const withoutLanguage = /data\/(?:cms-mobile-date\.json|city\/|ru_RU\/city\/|district\/)/;

/** Puts the language where the back end expects it: a folder before a data file's name, a last segment elsewhere. */
export function getLanguageUrl(kind: BaseKind, address: string, language: string): string {
  if (kind === "member" || kind === "outside" || kind === "styling") return address;
  if (kind === "data") {
    return withoutLanguage.test(address) ? address : address.replace(/\/(?=[^/]*$)/, `/${language}/`);
  }
  const [path = "", ...query] = address.split(/(?=\?)/);
  return `${path.replace(/\/$/, "")}/${language}${query.join("")}`;
}

/** The segments as they are written into the address. */
const written = (path: Segment | Segment[]): string[] => [path].flat().map((segment) => encodeURIComponent(segment));

/**
 * An address resolves "." and ".." however they are encoded: such a segment would lead to another operation. The written
 * text is checked, because a page parameter from outside may be of any type, and `[".."]` is written as ".." too.
 */
export const leavesPath = ({ path = [] }: Completion) => written(path).some((one) => one === "." || one === "..");

function complete(path: string, segments: string[]): string {
  if (segments.length === 0) return path;
  return path.replace(/([^/=])$/, "$1/") + segments.join("/");
}

export function endpointAddress(
  endpoint: Endpoint,
  { path = [], query = {} }: Completion,
  { language, route }: { language?: string; route?: string | undefined },
): string {
  const { base } = endpoint;
  const address = complete(baseAddress(base, route) + endpoint.path, written(path));
  const pairs = Object.entries(query).map(([name, value]) => `${name}=${encodeURIComponent(value)}`);
  const question = pairs.length > 0 ? (address.includes("?") ? "&" : "?") + pairs.join("&") : "";
  return language ? getLanguageUrl(base, address + question, language) : address + question;
}
