/** The table of budgets: what pages weigh, how soon a screen stands, what a tick costs, what closed screens leave. */
import { writeFileSync } from "node:fs";
import { gzipSync } from "node:zlib";
import type { APIRequestContext, CDPSession, Page } from "@playwright/test";
import { anna, gleb, type Shop, test } from "./road";

const rows: { what: string; measured: string; bound: string }[] = [];
const note = (what: string, measured: string, bound: string) => rows.push({ what, measured, bound });

const median = (values: number[]): number => values.sort((a, b) => a - b)[Math.floor(values.length / 2)] ?? 0;

test.afterAll(() => console.table(rows));

interface FrontApp {
  open(page: string, params: object): void;
  close(): void;
}

declare global {
  interface Window {
    /** The runtime of the page in front; a page connects once. */
    frontApp(): FrontApp;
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
  }),
);

test("scripts that a page loads before the first tap", async ({ request }) => {
  const pages: string[] = await (await request.get("/pages.json")).json();
  const sizes = new Map<string, number>();
  for (const name of pages) sizes.set(name, await scriptBytes(request, `/pages/${name}.html`));
  const heaviest = (kind: RegExp) => [...sizes].filter(([name]) => kind.test(name)).sort(([, a], [, b]) => b - a);
  for (const [name, bytes] of heaviest(/_win$/).slice(0, 3)) note(`scripts of ${name}`, kilobytes(bytes), "20 KB");
  for (const [name, bytes] of heaviest(/_frm$/).slice(0, 6)) note(`scripts of ${name}`, kilobytes(bytes), "30 KB");
});

const kilobytes = (bytes: number) => `${(bytes / 1024).toFixed(1)} KB`;

async function scriptBytes(request: APIRequestContext, address: string): Promise<number> {
  const html = await (await request.get(address)).text();
  const scripts = new Set([...html.matchAll(/(?:src|href)="([^"]+\.js)"/g)].map(([, script]) => script ?? ""));
  let bytes = 0;
  for (const script of scripts) bytes += gzipSync(await (await request.get(script)).body()).length;
  return bytes;
}

/** Two pages with nothing in them show what the runtime itself costs. They lie beside the built ones. */
async function enterWithEmptyPages(page: Page, shop: Shop, baseURL: string | undefined): Promise<void> {
  const folder = `dist/${new URL(baseURL ?? "").port}/pages`;
  const html = (script: string) => `<!doctype html><title>empty</title><body></body><script type="module">
    const app = parent.appShell.page(window); ${script}</script>`;
  writeFileSync(`${folder}/empty_win.html`, html('app.openFrame("empty_frm", {});'));
  writeFileSync(`${folder}/empty_frm.html`, html('document.body.innerHTML = "<h2>empty</h2>";'));
  await page.route("**/pages.json", async (route) => {
    const pages: string[] = await (await route.fetch()).json();
    await route.fulfill({ json: [...pages, "empty_win", "empty_frm"] });
  });
  await shop.enter({ open: "login_win", user: anna });
  await shop.screen("login_frm").getByRole("textbox").first().waitFor();
  // Whatever is looked at on its way takes longer.
  await page.unrouteAll();
}

/** Milliseconds from the call that opens a window to the frame in which `content` stands. */
function opening(page: Page, [name, params, content]: Screen): Promise<number> {
  return page.evaluate(
    async ([name, params, content]) => {
      const app = window.frontApp();
      const begun = performance.now();
      app.open(name, params);
      const frame = name.replace(/_win$/, "_frm");
      while (
        !document
          .querySelector<HTMLIFrameElement>(`.window:not([inert]) iframe[name=${frame}]`)
          ?.contentDocument?.querySelector(content)
      )
        await new Promise(requestAnimationFrame);
      return performance.now() - begun;
    },
    [name, params, content] as const,
  );
}

type Screen = readonly [name: string, params: object, content: string];

/** Closes the window in front, as its own page would. */
async function closeFront(page: Page): Promise<void> {
  const windows = page.locator(".window");
  const before = await windows.count();
  await page.evaluate(() => window.frontApp().close());
  await test.expect(windows).toHaveCount(before - 1);
}

const screens: Screen[] = [
  ["commodity_details_win", { key1: "M100101" }, "h1, h2"],
  ["shopping_cart_win", {}, "[role=checkbox], input[type=checkbox]"],
];

test("opening a screen, against two empty pages", async ({ page, shop, baseURL }) => {
  await enterWithEmptyPages(page, shop, baseURL);
  for (const screen of screens) {
    const full: number[] = [];
    const empty: number[] = [];
    for (let round = 0; round < 15; round++) {
      empty.push(await opening(page, ["empty_win", {}, "h2"]));
      await closeFront(page);
      full.push(await opening(page, screen));
      await closeFront(page);
    }
    const times = median(full) / median(empty);
    note(
      `opening ${screen[0]}`,
      `${median(full).toFixed(0)} ms = ${times.toFixed(2)} × ${median(empty).toFixed(0)} ms`,
      "1.5 ×",
    );
  }
});

test("what fifty opened and closed screens leave", async ({ page, shop }) => {
  await shop.enter({ open: "login_win", user: anna });
  await shop.screen("login_frm").getByRole("textbox").first().waitFor();
  const devtools = await page.context().newCDPSession(page);
  await devtools.send("Performance.enable");
  const openAndClose = async (times: number) => {
    for (let round = 0; round < times; round++) {
      await opening(page, screens[round % screens.length] as Screen);
      await closeFront(page);
    }
  };
  const afterCleaning = async () => {
    for (let round = 0; round < 2; round++) await devtools.send("HeapProfiler.collectGarbage");
    return held(devtools);
  };
  await openAndClose(4);
  const before = await afterCleaning();
  await openAndClose(50);
  const after = await afterCleaning();
  for (const what of ["Documents", "Nodes", "JSEventListeners"] as const) {
    note(`${what} after fifty screens`, String(after[what]), `${before[what]} before`);
  }
});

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

test("a tick in a cart of 200 lines", async ({ page, shop }) => {
  await fillCart(shop, 200);
  await shop.enter({ open: "shopping_cart_win", user: gleb });
  const cart = shop.screen("shopping_cart_frm");
  await test.expect.poll(() => cart.getByRole("checkbox").count()).toBeGreaterThan(200);
  await cart.getByRole("status").filter({ hasText: "руб." }).waitFor();
  const devtools = await page.context().newCDPSession(page);
  // Time on the processor: what else runs on this machine doesn't count.
  await devtools.send("Performance.enable", { timeDomain: "threadTicks" });
  const times: number[] = [];
  for (let line = 2; line < 200; line += 10) {
    // Customers tick what they see.
    const tick = cart.getByRole("checkbox").nth(line);
    await tick.evaluate((tick) => tick.scrollIntoView({ block: "center" }));
    await page.waitForTimeout(200);
    const before = await held(devtools);
    await tick.evaluate(async (tick: HTMLElement) => {
      tick.click();
      for (let frame = 0; frame < 2; frame++) await new Promise(requestAnimationFrame);
    });
    const after = await held(devtools);
    times.push((after.ScriptDuration - before.ScriptDuration + after.LayoutDuration - before.LayoutDuration) * 1000);
  }
  note("script and layout of a tick in a cart of 200 lines", `${median(times).toFixed(1)} ms`, "16 ms");
});

/** Fills Gleb's empty cart with basics, one line a SKU. */
async function fillCart(shop: Shop, lines: number): Promise<void> {
  await shop.enter({ open: "index" });
  const { ectoken } = (await shop.panel("token", { phone: gleb })) as { ectoken: string };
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
