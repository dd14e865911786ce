/** The table of budgets: what pages weigh, how soon a screen stands, what a tick costs, what closed screens leave. */
import { writeFileSync } from "node:fs";
import { gzipSync } from "node:zlib";
import type { APIRequestContext, CDPSession, Locator, Page, Route } from "@playwright/test";
import { show } from "./screens/front";
import { type Screen, screens } from "./screens/openings";
import { anna, gleb, type Shop, test } from "./steps/road";

const rows: { what: string; measured: string; bound: string }[] = [];
const note = (what: string, measured: string, bound: string) => rows.push({ what, measured, bound });

const median = (values: number[]): number => values.sort((a, b) => a - b)[Math.floor(values.length / 2)] ?? 0;

/** By screen; each column names its bound. */
const ofScreens: Record<string, Record<string, number>> = {};

test.afterAll(() => {
  console.table(ofScreens);
  console.table(rows);
});

interface FrontApp {
  /** The name of its window. */
  window: string;
  open(page: string, params: object, options?: { as?: string | undefined }): void;
  close(): void;
  params(page: string): object;
}

declare global {
  interface Window {
    /** The runtime of the page in front; a page connects once. */
    frontApp(): FrontApp;
    /** Whether this window is in front, and its pages show such a text. */
    stands(page: string, text: RegExp): boolean;
    /** The documents of the windows that were closed. */
    closedPages: WeakRef<Document>[];
  }
}

test.beforeEach(({ page }) =>
  page.addInitScript(() => {
    const connected = new WeakMap<Window, FrontApp>();
    window.frontApp = () => {
      const front = document.querySelector<HTMLIFrameElement>(".window:not([inert]) iframe");
      const script = front?.contentWindow as (Window & typeof globalThis) | null;
      if (!script || !window.appShell) throw new Error("No page is open");
      const app = connected.get(script) ?? (window.appShell.page(script) as FrontApp);
      connected.set(script, app);
      return app;
    };
    window.stands = (page, text) => {
      const pages = [...document.querySelectorAll<HTMLIFrameElement>(".window:not([inert]) iframe")];
      if (pages[0]?.name !== page || pages.some(({ className }) => className === "loading")) return false;
      // A page from outside can't be read: it stands once it has loaded.
      return pages.some(({ contentDocument: own }) => !own || text.test(own.body.textContent));
    };
    window.closedPages = [];
  }),
);

test("scripts that a page loads before the first tap", async ({ request }) => {
  const pages: string[] = await (await request.get("/pages.json")).json();
  const loads = await Promise.all(pages.map((name) => scriptsOf(request, name)));
  const heaviest = loads.toSorted((a, b) => b.bytes - a.bytes).slice(0, 3);
  const mostFiles = loads.toSorted((a, b) => b.files - a.files).slice(0, 1);
  for (const { name, bytes, files } of new Set([...heaviest, ...mostFiles])) {
    note(`scripts of ${name}`, `${(bytes / 1024).toFixed(1)} KB in ${files} files`, "100 KB in 25 files");
  }
});

async function scriptsOf(request: APIRequestContext, name: string) {
  const html = await (await request.get(`/pages/${name}.html`)).text();
  const scripts = new Set([...html.matchAll(/(?:src|href)="([^"]+\.js)"/g)].map(([, script]) => script ?? ""));
  let bytes = 0;
  for (const script of scripts) bytes += gzipSync(await (await request.get(script)).body()).length;
  return { name, bytes, files: scripts.size };
}

/** Two pages with nothing in them show what the runtime itself costs. They lie beside the built ones. */
async function addEmptyPages(page: Page, baseURL: string | undefined): Promise<void> {
  const folder = `dist/${new URL(baseURL ?? "").port}/pages`;
  const html = (script: string) => `<!doctype html><title>empty</title><body></body><script type="module">
    const app = parent.appShell.page(window); ${script}</script>`;
  writeFileSync(`${folder}/empty_win.html`, html('app.openFrame("empty_frm", {});'));
  writeFileSync(`${folder}/empty_frm.html`, html('document.body.innerHTML = "<h2>empty</h2>";'));
  await page.route("**/pages.json", async (route) => {
    const pages: string[] = await (await route.fetch()).json();
    await route.fulfill({ json: [...pages, "empty_win", "empty_frm"] });
  });
}

/** A window as its opener asks for it, and its first content. `as` is its name, where that is not its page's. */
type Call = readonly [name: string, params: object, content: RegExp, as?: string | undefined];

/** Milliseconds from the call that opens a window to the frame in which its content stands. */
function opening(page: Page, call: Call): Promise<number> {
  return page.evaluate(async ([name, params, content, as]) => {
    const begun = performance.now();
    window.frontApp().open(name, params, { as });
    while (!window.stands(name, content)) await new Promise(requestAnimationFrame);
    return performance.now() - begun;
  }, call);
}

/** Closes the window in front, as its own page would. */
async function closeFront(page: Page): Promise<void> {
  const before = await page.locator(".window").count();
  await page.evaluate(() => {
    for (const { contentDocument } of document.querySelectorAll<HTMLIFrameElement>(".window:not([inert]) iframe")) {
      if (contentDocument) window.closedPages.push(new WeakRef(contentDocument));
    }
    window.frontApp().close();
  });
  await page.waitForFunction((before) => document.querySelectorAll(".window").length < before, before);
}

const price = /\d\.\d\d/;
const product: Call = ["commodity_details_win", { key1: "M100101" }, price];
const cart: Call = ["shopping_cart_win", {}, price];
const listing: Call = ["list_of_goods_win", {}, price];
const mainScreens = [product, cart, listing];

const frameOf = (shop: Shop, [name]: Call) => shop.screen(name.replace(/_win$/, "_frm"));
const enter = (shop: Shop, [open, params]: Call) => shop.enter({ open, params: JSON.stringify(params), user: anna });

/** The back end and the data files; pictures are nobody's first content. */
const backEnd = /\/ru\/estore\/(?!.*\.(?:jpg|png))/;
/** Long enough for a page to draw what it has and to ask for what it lacks. */
const atRest = 1000;

for (const screen of screens) {
  test(`opening ${screen.name}`, async ({ page, shop, baseURL }) => {
    await addEmptyPages(page, baseURL);
    const call = await callOf(shop, screen);
    // Whatever is looked at on its way takes longer.
    await page.unrouteAll({ behavior: "ignoreErrors" });
    await startOverAnEmptyPage(page);
    const trips = await roundTrips(page, call);
    const { full, empty } = await openingTimes(page, call);
    ofScreens[screen.name] = {
      "round trips (1)": trips,
      "opening, ms": Math.round(full),
      "× two empty pages (2.5)": Number((full / empty).toFixed(2)),
      "pages left behind (0)": await pagesLeft(page),
    };
  });
}

/** Goes to a screen once, to learn what its window is given. */
async function callOf(shop: Shop, screen: Screen): Promise<Call> {
  await show(shop, screen);
  const [name = ""] = screen.pages;
  const [params, as] = await shop.page.evaluate((name) => {
    const app = window.frontApp();
    // The first window has a name that no other one can have.
    return [app.params(name), app.window === "root" ? undefined : app.window] as const;
  }, name);
  return [name, params, screen.first, as];
}

/** Without loading the app again, which would forget what the customer has allowed. */
async function startOverAnEmptyPage(page: Page): Promise<void> {
  await page.evaluate(() => window.frontApp().open("empty_win", {}, { as: "beneath" }));
  await page.waitForFunction(() => window.stands("empty_win", /empty/));
}

/** All that was asked for is answered at once: each such wave is one round trip. */
async function roundTrips(page: Page, call: Call): Promise<number> {
  const waiting: Route[] = [];
  // A page of the web shop lies at the back end's address too, and its window doesn't stand without it.
  await page.route(backEnd, (route) =>
    route.request().isNavigationRequest() ? route.continue() : waiting.push(route),
  );
  const stands = opening(page, call).then(() => true);
  await page.waitForFunction((name) => window.stands(name, /^/), call[0]);
  let trips = 0;
  while (!(await Promise.race([stands, page.waitForTimeout(atRest)]))) {
    if (waiting.length > 0) trips++;
    await Promise.all(waiting.splice(0).map((route) => route.continue()));
  }
  await page.unrouteAll({ behavior: "ignoreErrors" });
  await closeFront(page);
  return trips;
}

async function openingTimes(page: Page, call: Call) {
  const full: number[] = [];
  const empty: number[] = [];
  for (let round = 0; round < 5; round++) {
    empty.push(await opening(page, ["empty_win", {}, /empty/]));
    await closeFront(page);
    full.push(await opening(page, call));
    await closeFront(page);
  }
  return { full: median(full), empty: median(empty) };
}

/** Closed pages that somebody still holds, once the browser has had time to let go of them. */
async function pagesLeft(page: Page): Promise<number> {
  for (let tries = 10; ; tries--) {
    await page.requestGC();
    const left = await page.evaluate(() => window.closedPages.filter((closed) => closed.deref()).length);
    if (left === 0 || tries === 0) return left;
    await page.waitForTimeout(atRest / 2);
  }
}

test("content that moves after it was drawn", async ({ page, shop }) => {
  // Replies that come together would hide what a late one moves.
  let asked = 0;
  await page.route(backEnd, (route) => void setTimeout(() => route.continue().catch(() => {}), 100 + 70 * asked++));
  for (const screen of [product, listing]) {
    asked = 0;
    await enter(shop, screen);
    const content = frameOf(shop, screen).getByText(price).first();
    await content.waitFor();
    await page.waitForTimeout(3 * atRest);
    const shift = await content.evaluate(() => {
      const shifts = new PerformanceObserver(() => {});
      shifts.observe({ type: "layout-shift", buffered: true });
      return shifts.takeRecords().reduce((sum, entry) => sum + Number(entry.toJSON().value), 0);
    });
    note(`layout shift of ${screen[0]}`, shift.toFixed(3), "0.02");
  }
});

test("what fifty opened and closed screens leave", async ({ page, shop }) => {
  await shop.enter({ open: "login_win", user: anna });
  await shop.screen("login_frm").getByRole("textbox").first().waitFor();
  const devtools = await page.context().newCDPSession(page);
  await devtools.send("Performance.enable");
  const openAndClose = async (times: number) => {
    for (let round = 0; round < times; round++) {
      await opening(page, mainScreens[round % mainScreens.length] ?? product);
      await closeFront(page);
    }
  };
  await openAndClose(2 * mainScreens.length);
  const before = await steadyCounts(page, devtools);
  await openAndClose(50);
  const after = await steadyCounts(page, devtools);
  for (const what of counted) {
    note(`${what} after fifty screens`, String(after[what]), `${before[what]} before`);
  }
});

const counted = ["Documents", "Nodes", "JSEventListeners"] as const;

/** The browser lets go of a closed window a while later: read at once, the counts show a leak that isn't there. */
async function steadyCounts(page: Page, devtools: CDPSession) {
  let last = await held(devtools);
  for (let same = 0; same < 6; ) {
    await page.waitForTimeout(500);
    await devtools.send("HeapProfiler.collectGarbage");
    const now = await held(devtools);
    same = counted.every((what) => now[what] === last[what]) ? same + 1 : 0;
    last = now;
  }
  return last;
}

/** What the browser counts for our pages. */
async function held(devtools: CDPSession) {
  const { metrics } = await devtools.send("Performance.getMetrics");
  const value = (name: string) => metrics.find((metric) => metric.name === name)?.value ?? 0;
  return {
    Documents: value("Documents"),
    Nodes: value("Nodes"),
    JSEventListeners: value("JSEventListeners"),
    ScriptDuration: value("ScriptDuration"),
    LayoutDuration: value("LayoutDuration") + value("RecalcStyleDuration"),
  };
}

/** Milliseconds of script and layout that a tap on one of these controls takes, with all that follows from it. */
async function tapCost(page: Page, controls: Locator, count: number): Promise<string> {
  const devtools = await page.context().newCDPSession(page);
  // Time on the processor: what else runs on this machine doesn't count.
  await devtools.send("Performance.enable", { timeDomain: "threadTicks" });
  const times: number[] = [];
  for (let place = 2; place < count; place += count / 20) {
    // Customers tap what they see.
    const control = controls.nth(place);
    await control.evaluate((control) => control.scrollIntoView({ block: "center" }));
    await page.waitForTimeout(200);
    const before = await held(devtools);
    await control.evaluate(async (control: HTMLElement) => {
      const was = control.ariaPressed;
      control.click();
      // A heart changes when the back end has agreed.
      while (was !== null && control.ariaPressed === was) await new Promise(requestAnimationFrame);
      for (let frame = 0; frame < 2; frame++) await new Promise(requestAnimationFrame);
    });
    const after = await held(devtools);
    times.push((after.ScriptDuration - before.ScriptDuration + after.LayoutDuration - before.LayoutDuration) * 1000);
  }
  return `${median(times).toFixed(1)} ms`;
}

test("a tick in a cart of 200 lines", async ({ page, shop }) => {
  await fillCart(shop, 200);
  await shop.enter({ open: "shopping_cart_win", user: gleb });
  const ticks = frameOf(shop, cart).getByRole("checkbox");
  await test.expect.poll(() => ticks.count()).toBeGreaterThan(200);
  await frameOf(shop, cart).getByRole("status").filter({ hasText: "руб." }).waitFor();
  note("script and layout of a tick in a cart of 200 lines", await tapCost(page, ticks, 200), "16 ms");
});

test("a heart in a listing of 100 products", async ({ page, shop }) => {
  await enter(shop, listing);
  const hearts = frameOf(shop, listing).locator("article [aria-pressed]");
  const scrollOn = async () => {
    await hearts.last().scrollIntoViewIfNeeded();
    return hearts.count();
  };
  await test.expect.poll(scrollOn, { timeout: 30_000 }).toBeGreaterThanOrEqual(100);
  note("script and layout of a heart in a listing of 100 products", await tapCost(page, hearts, 100), "16 ms");
});

/** Fills Gleb's empty cart with basics, one line a SKU. */
async function fillCart(shop: Shop, lines: number): Promise<void> {
  await shop.enter({ open: "index" });
  const { ectoken } = await shop.panel("token", { phone: gleb });
  const wanted = Array.from({ length: lines }, (_, index) => ({
    code: `M100${201 + Math.floor(index / 3)}`,
    size: index % 3,
  }));
  const details = new Map<string, string[]>();
  for (const { code } of wanted) {
    if (details.has(code)) continue;
    const reply = await shop.page.request.get(`/ru/estore/product/i/product/spu/h5/query/${code}`);
    const { resp } = await reply.json();
    details.set(
      code,
      resp[0].rows.map((row: { productId: string }) => row.productId),
    );
  }
  const insert = await shop.page.request.post("/ru/estore/cart/cart/insert", {
    headers: { Authorization: `bearer${ectoken}` },
    data: wanted.map(({ code, size }) => ({
      productCode: code,
      productId: details.get(code)?.[size],
      quantity: 1,
      distribution: "EXPRESS",
      distributionId: "",
      storeName: "",
      address: "",
    })),
  });
  test.expect((await insert.json()).success).toBe(true);
}
