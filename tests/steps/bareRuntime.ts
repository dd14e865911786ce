/** The browser runtime without the shop: plain pages that note down what they hear. */
import { resolve } from "node:path";
import { test as base, expect, type Frame, type Page } from "@playwright/test";
import { build } from "vite";
import type { Runtime } from "../../runtime";
import type { Shell } from "../../runtime/browser";

export { expect };

type Names = Record<string, unknown>;

/** What a script run inside one of the plain pages finds there. */
type App = Runtime<Record<"pages" | "events" | "messages" | "host" | "shared" | "texts" | "prefs", Names>>;

declare global {
  interface Window {
    app: App;
    shell: Shell;
    /** What pages and host heard, in order. */
    heard: string[];
  }
}

const address = "https://runtime.test";
const names = ["a", "b", "c", "frame", "other", "slow"];

const plainPage = `<!doctype html><title>A plain page</title><body><button>Tap</button><input aria-label="Field">
<script type="module">
  const app = (window.app = parent.appShell.page(window));
  const note = (what) => parent.heard.push(app.name + " " + what);
  for (const notice of ["appear", "disappear"]) app.on(notice, () => note(notice));
  app.events.on("news", (value) => note("news " + JSON.stringify(value)));
</script>`;

const hostPage = (script: string) => `<!doctype html><body style="margin: 0">
<div id="place" style="position: fixed; inset: 0"></div>
<script>window.heard = [];</script>
<script type="module">${script}</script>`;

/** The shell as one script, with a host that notes its requests and answers them by their own names. */
async function bundle(): Promise<string> {
  const entry = "plain-host";
  const source = `
    import { start } from "/runtime/browser";
    const device = { system: "ios", appVersion: "1", width: 390, height: 844, ratio: 3, top: 44, bottom: 34 };
    const note = (what) => window.heard.push("host " + what);
    window.shell = start(document.querySelector("#place"), device, {
      pages: ${JSON.stringify(names)},
      config: { startPage: "a", webHosts: [] },
      request(name, payload) { note(name + " " + JSON.stringify(payload)); return { answerTo: name }; },
      left: () => note("left"),
    });`;
  const made = await build({
    configFile: false,
    root: resolve(import.meta.dirname, "../.."),
    logLevel: "error",
    plugins: [
      { name: entry, resolveId: (id) => (id === entry ? id : null), load: (id) => (id === entry ? source : null) },
    ],
    build: { write: false, cssCodeSplit: false, rolldownOptions: { input: entry, output: { codeSplitting: false } } },
  });
  const outputs = "output" in made ? made.output : [];
  const script = outputs.find((output) => output.type === "chunk");
  const style = outputs.find((output) => output.type === "asset" && output.fileName.endsWith(".css"));
  if (script?.type !== "chunk" || style?.type !== "asset") throw new Error("The runtime was not built");
  return `document.head.append(Object.assign(document.createElement("style"),
    { textContent: ${JSON.stringify(String(style.source))} }));${script.code}`;
}

class Phone {
  constructor(readonly page: Page) {}

  /** Starts the app with this page in its first window. */
  async launch(name: string, params: object = {}): Promise<Frame> {
    await this.page.goto(address);
    await this.page.waitForFunction(() => window.shell);
    await this.page.evaluate(([page, given]) => window.shell.launch(page, given), [name, params] as const);
    return this.shown(name);
  }

  /** The frame of an open page, once it is in front. */
  async shown(name: string): Promise<Frame> {
    const frame = await this.page
      .locator(`.windows:not(.moving) .window:not([inert]) iframe[name="${name}"]`)
      .elementHandle();
    const content = await frame?.contentFrame();
    if (!content) throw new Error(`${name} shows nothing`);
    await content.waitForFunction(() => window.app);
    return content;
  }

  /** Waits until pages and host have heard just this since the last look. */
  async hears(...expected: string[]): Promise<void> {
    await expect.poll(() => this.page.evaluate(() => window.heard)).toEqual(expected);
    await this.forget();
  }

  async forget(): Promise<void> {
    await this.page.evaluate(() => {
      window.heard = [];
    });
  }

  windows(): Promise<string[]> {
    return this.page.evaluate(() => window.shell.windows().map(({ name, page }) => `${name}: ${page}`));
  }
}

export const test = base.extend<{ phone: Phone }, { host: string }>({
  // biome-ignore lint/correctness/noEmptyPattern: the test runner reads there what a fixture needs
  host: [async ({}, use) => use(hostPage(await bundle())), { scope: "worker" }],
  phone: async ({ page, host }, use) => {
    await page.route(`${address}/**`, (route) => {
      const { pathname } = new URL(route.request().url());
      const html = pathname.startsWith("/pages/") ? plainPage : host;
      return route.fulfill({ contentType: "text/html; charset=utf-8", body: html });
    });
    await use(new Phone(page));
  },
});
