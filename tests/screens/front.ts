/** The window in front: its pages, and when they have come to rest. */
import type { Frame, Request } from "@playwright/test";
import { expect, type Shop } from "../steps/road";
import type { Screen } from "./openings";

/** The window page first, then its frames. */
export async function frontPages(shop: Shop): Promise<Frame[]> {
  const frames = await shop.page.locator(".window:not([inert]) iframe").elementHandles();
  const pages = await Promise.all(frames.map((frame) => frame.contentFrame()));
  // A handle would keep its window alive, and the budgets would count a leak.
  await Promise.all(frames.map((frame) => frame.dispose()));
  return pages.flatMap((page) => page ?? []);
}

/** Nothing for a page from outside. */
export const nameOf = (page: Frame): string | undefined => /\/pages\/(\w+)\.html$/.exec(page.url())?.[1];

/** Goes to a screen, and waits until its pages and no others stand there with their data. */
export async function show(shop: Shop, screen: Screen): Promise<void> {
  const underWay = new Set<Request>();
  shop.page.on("request", (request) => underWay.add(request));
  shop.page.on("requestfinished", (request) => underWay.delete(request));
  shop.page.on("requestfailed", (request) => underWay.delete(request));
  await screen.reach(shop);

  await expect(async () => {
    const pages = await frontPages(shop);
    expect(pages.flatMap((page) => nameOf(page) ?? []).sort()).toEqual(screen.pages.toSorted());
    const texts = await Promise.all(pages.map((page) => page.evaluate(() => document.body.textContent)));
    expect(texts.join("\n")).toMatch(screen.shows);
    const outOfReach = await pages[0]?.evaluate(() => document.documentElement.inert);
    expect(outOfReach, "a dialog of the app lies above the pages and keeps them from the checks").toBe(false);
    const awaited = [...underWay].filter((request) => pages.includes(request.frame()));
    expect(awaited.map((request) => request.url())).toEqual([]);
  }).toPass({ intervals: [100], timeout: 15_000 });
}
