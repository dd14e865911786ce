/** The store chooser as its customer uses it, and a device whose location and maps can fail. */
import type { Contracts, Runtime } from "../runtime";
import type { Endpoint } from "../widget/script/endpoint";
import { answer } from "./confirmation";
import type { Shop } from "./road";

/** Terracotta, size S. Stores hold 12 of it, Ходынский 2, Курский none, Войковский 5; the warehouse 25. */
export const dress = { productCode: "M100101", productId: "1001010901" };

export const allowLocation = (shop: Shop) => answer(shop, "Разрешить");

export const toastOf = (shop: Shop, text: string) => shop.page.locator(".toasts").getByText(text);

export function chooserOf(shop: Shop) {
  const page = shop.screen("near_store_frm");
  const cards = page.getByRole("listitem");
  const card = (name: string) => cards.filter({ hasText: name });
  return {
    page,
    cards,
    card,
    choose: (name: string) => card(name).getByRole("button", { name: "Выбрать" }),
    title: shop.screen("near_store_win").getByRole("heading").getByRole("button"),
    field: shop.screen("search").getByRole("textbox"),
    pins: shop.page.locator(".window:not([inert]) .map-pin"),
  };
}

export const pathOf = (endpoint: Endpoint) => (url: URL) => url.pathname.includes(endpoint.path.replace(/^\//, ""));

/** An event as others around the module send it, while this window is in front. */
export const tellPages = (shop: Shop, front: string, event: string, value?: object) =>
  shop
    .screen(front)
    .locator("body")
    .evaluate(
      (_, told) => {
        const app = window.parent.appShell?.page(window) as Runtime<Contracts>;
        Reflect.apply(app.events.send, app.events, told);
      },
      [event, value],
    );

interface Faults {
  /** Requests that the host never answers. */
  unanswered?: string[];
  noFix?: boolean;
  /** So many maps fail to open. */
  brokenMaps?: number;
}

/** Before `enter`: gives the device these faults, and lists what the host is asked and what is told to all pages, by name. */
export async function watchDevice(shop: Shop, faults: Faults = {}): Promise<(request: string) => unknown[]> {
  const asked: [string, unknown][] = [];
  await shop.page.exposeFunction("noteRequest", (name: string, payload: unknown) => asked.push([name, payload]));
  await shop.page.addInitScript(({ unanswered = [], noFix, brokenMaps = 0 }: Faults) => {
    const shell = window.parent === window ? undefined : window.parent.appShell;
    if (!shell || "watched" in shell) return;
    const { page } = shell;
    const watched = (script: Parameters<typeof page>[0]) => {
      const app = page(script) as Runtime<Contracts>;
      return {
        ...app,
        host(...[name, payload]: [string, unknown]) {
          Reflect.get(script.parent, "noteRequest")(name, payload);
          return unanswered.includes(name) ? undefined : Reflect.apply(app.host, app, [name, payload]);
        },
        events: {
          ...app.events,
          send(...[name, value]: [string, unknown]) {
            Reflect.get(script.parent, "noteRequest")(name, value);
            Reflect.apply(app.events.send, app.events, [name, value]);
          },
        },
        locate: () => (noFix ? script.Promise.resolve(null) : app.locate()),
        openMap: (...map: Parameters<typeof app.openMap>) =>
          brokenMaps-- > 0 ? script.Promise.reject(new Error("No map")) : app.openMap(...map),
      };
    };
    Object.assign(shell, { watched: true, page: watched });
  }, faults);
  return (request) => asked.filter(([name]) => name === request).map(([, payload]) => payload);
}
