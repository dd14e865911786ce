/** What every road needs: a screen opened as the host would open it, and the page that the customer sees. */
import { test as base, expect, type FrameLocator, type Locator, type Page } from "@playwright/test";
import type { PanelRequests, PanelState } from "../../demo/panel";

export { expect };

export interface Opening {
  /** Window page to launch. */
  open?: string;
  /** Phone of the demo customer who is signed in. */
  user?: string;
  system?: "ios" | "android";
  /** Page parameters as texts; anything else goes into `params`. */
  [parameter: string]: string | undefined;
}

/** Phones of the demo customers; their password is `secret1`. */
export const anna = "9123456789";
export const boris = "9123456780";
export const vera = "9123456787";
export const gleb = "9123456786";

export class Shop {
  /** The phone's system wherever an opening names none. */
  system?: Opening["system"];

  constructor(readonly page: Page) {}

  /** Opens a screen by address; every browser context has a world of its own. */
  async enter(opening: Opening): Promise<void> {
    const query = new URLSearchParams({ panel: "no", ...(this.system && { system: this.system }) });
    for (const [name, value] of Object.entries(opening)) if (value !== undefined) query.set(name, value);
    await this.page.goto(`/?${query}`);
  }

  /** Before `enter`: this browser gets the module's scripts as a build with `SHOP_AREA_VERSION=0` has them. */
  async otherEdition(): Promise<void> {
    await this.page.route("**/assets/*.js", async (route) => {
      const response = await route.fetch();
      const body = (await response.text()).replace(/(SHOP_AREA_VERSION"?:\s*["`])1/g, (_, name) => `${name}0`);
      await route.fulfill({ response, body });
    });
  }

  /** The page in front, by its name: covered pages stay laid out, so the rest is told apart by `inert`. */
  screen(name: string): FrameLocator {
    return this.page.frameLocator(`.window:not([inert]) iframe[name="${name}"]:not(.loading)`);
  }

  /** The app's own home, while no window covers it. */
  get home(): Locator {
    return this.page.locator(".home:not(.covered)");
  }

  /** One request of the host's panel, in this browser's world. */
  async panel<R extends keyof PanelRequests>(
    request: R,
    data: PanelRequests[R]["sends"],
  ): Promise<PanelRequests[R]["gives"]> {
    const reply = await this.page.request.post(`/demo/${request}`, { data });
    expect(reply.ok(), `panel request ${request}`).toBe(true);
    return reply.json();
  }

  /** What the panel shows of that world. */
  async panelState(): Promise<PanelState> {
    const reply = await this.page.request.get("/demo/state");
    expect(reply.ok(), "the panel's state").toBe(true);
    return reply.json();
  }
}

export const test = base.extend<{ shop: Shop }>({
  shop: async ({ page }, use) => {
    await use(new Shop(page));
  },
});
