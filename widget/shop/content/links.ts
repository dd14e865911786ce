/** Where the links of the content system lead. */

export const isWebAddress = (link: string): boolean => /^https?:\/\//i.test(link);

/** The value as it is written, not decoded; "" where the link has none. */
export function getQueryValue(name: string, link: string): string {
  const pairs = (link.split("?")[1] ?? "").split("&").map((pair) => pair.split("="));
  return pairs.find(([key]) => key === name)?.[1] ?? "";
}

interface WebShop {
  /** Ends in "/". */
  base: string;
  /** Origins that may learn of the session. */
  own: string[];
  /** "?" and what tells the web shop of the session. */
  query: string;
}

/**
 * The address at which the web shop shows a link to the customer; nothing for a page of somebody else. The web shop
 * expects the query inside the path, after its first segment, whose "/" stands on both sides of it.
 */
export function webShopAddress(link: string, { base, own, query }: WebShop): string | undefined {
  if (!/^https:\/\//i.test(link)) return base + query + link;
  const url = parsed(link);
  if (!url || !own.includes(url.origin)) return undefined;
  const cut = url.pathname.indexOf("/", 1);
  const rest = url.search + url.hash;
  if (cut < 0) return `${url.origin}/${query}${url.pathname}${rest}`;
  return url.origin + url.pathname.slice(0, cut + 1) + query + url.pathname.slice(cut) + rest;
}

/** `URL.canParse` would need iOS 17. */
function parsed(link: string): URL | undefined {
  try {
    return new URL(link);
  } catch {
    return undefined;
  }
}
