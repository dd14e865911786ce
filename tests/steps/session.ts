/** A session that ends behind the module's back, and a window that the host or a page opens over what is there. */
import type { Frame } from "@playwright/test";
import type { Contracts, Runtime } from "../../runtime";
import { revokeToken } from "../../widget/script/backend/endpoints";
import type { Shop } from "./road";

/** Before `enter`. Gives the step that has the back end forget the token which the pages used last. */
export function endableSession(shop: Shop): () => Promise<void> {
  let Authorization = "";
  shop.page.on("request", (request) => {
    const { authorization = "" } = request.headers();
    if (/^bearer./.test(authorization)) Authorization = authorization;
  });
  return async () => {
    await shop.page.request.post(`/ru/estore/${revokeToken.path}/ru_RU`, { data: {}, headers: { Authorization } });
  };
}

/** Opens a window over the one in front; with `ecid` among its parameters it starts as if the host had opened it. */
export const openOver = (shop: Shop, page: string, params: object = {}) =>
  shop.page
    .frameLocator(".window:not([inert]) iframe:first-of-type")
    .locator("body")
    .evaluate(
      (_, opening) => {
        const app = window.parent.appShell?.page(window) as Runtime<Contracts>;
        Reflect.apply(app.open, app, opening);
      },
      [page, params, { another: true }],
    );

/** The system throws a window away: its documents start again with their parameters, and nothing else. */
export async function lose(shop: Shop, window: string): Promise<void> {
  const frame: Frame | null = shop.page.frame(window);
  await frame?.evaluate(() => location.reload());
  await frame?.waitForLoadState();
}
