/** Every page opens with its data on both systems: it throws nothing, asks for nothing unknown and shuts nobody out. */
import { readFileSync } from "node:fs";
import { createRequire } from "node:module";
import type { Frame, Page, Response } from "@playwright/test";
import type axe from "axe-core";
import { match } from "../../demo/backend/route";
import { expect, test } from "../steps/road";
import { frontPages, nameOf, show } from "./front";
import { screens } from "./openings";

// A trace would hold the whole checker once for each page.
test.use({ trace: "off" });

test("every page of the build has its opening", async ({ request }) => {
  const built: string[] = await (await request.get("/pages.json")).json();
  expect([...new Set(screens.flatMap(({ pages }) => pages))].sort()).toEqual(built.sort());
});

for (const system of ["ios", "android"] as const) {
  for (const screen of screens) {
    test(`${screen.name} on ${system}`, async ({ page, shop, baseURL }) => {
      const faults = watchFaults(page, String(baseURL));
      shop.system = system;
      await show(shop, screen);
      const ours = (await frontPages(shop)).filter(nameOf);
      const barriers = await Promise.all(ours.map(barriersOf));
      expect([...faults, ...barriers.flat()]).toEqual([]);
    });
  }
}

function watchFaults(page: Page, site: string): string[] {
  const faults: string[] = [];
  page.on("pageerror", (error) => faults.push(`uncaught: ${error.stack ?? error.message}`));
  page.on("request", (request) => {
    if (/^http/.test(request.url()) && !request.url().startsWith(site)) faults.push(`elsewhere: ${request.url()}`);
  });
  page.on("response", (reply) => {
    if (isUnknown(reply)) faults.push(`unknown: ${reply.request().method()} ${reply.url()} (${reply.status()})`);
  });
  return faults;
}

/** A GET that nobody knows is not refused: it gets a web page, which only a frame can want. */
function isUnknown(reply: Response): boolean {
  const request = reply.request();
  const known = match(request.method(), new URL(reply.url()).pathname);
  if (reply.status() === 404 || reply.status() === 500) return true;
  return !known && request.resourceType() !== "document" && /html/.test(reply.headers()["content-type"] ?? "");
}

const checker = readFileSync(createRequire(import.meta.url).resolve("axe-core/axe.min.js"), "utf8");
declare const window: { axe: typeof axe };

/** The serious and critical findings of axe-core. */
async function barriersOf(page: Frame): Promise<string[]> {
  await page.evaluate(checker);
  const { violations } = await page.evaluate(async () => {
    // What is still fading in has not got its contrast yet.
    const ending = document.getAnimations().filter(({ effect }) => effect?.getTiming().iterations !== Infinity);
    for (const animation of ending) animation.finish();
    const { violations } = await window.axe.run({ iframes: false, resultTypes: ["violations"] });
    return { violations };
  });
  return violations.flatMap(({ id, nodes }) =>
    nodes
      .filter(({ impact }) => impact === "serious" || impact === "critical")
      .map(({ html, failureSummary }) => `${nameOf(page)}: ${id}: ${html}\n${failureSummary}`),
  );
}
