/** What the host app hears of the module and tells it, and a device whose location and maps can fail. */
import type { Locator } from "@playwright/test";
import type { Contracts, Runtime } from "../../runtime";
import type { Shop } from "./road";

/** Opens a screen beside the host's panel, and gives the panel's list of requests. */
export async function enterWithPanel(shop: Shop, query: string): Promise<Locator> {
  await shop.page.setViewportSize({ width: 1300, height: 900 });
  await shop.page.goto(`/?${query}`);
  return shop.page.getByRole("list", { name: "Host requests" });
}

/** What the host has been told by one kind of request, oldest first; the panel must be in view. */
export async function toldHost(requests: Locator, name: string): Promise<Record<string, unknown>[]> {
  const payloads = await requests
    .locator("summary")
    .filter({ hasText: ` ${name} ` })
    .locator("code")
    .allTextContents();
  return payloads.reverse().map((payload) => JSON.parse(payload));
}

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
  /** The host takes her for signed in, and answers `requestLogin` at once with this token. */
  insistsOn?: string;
  /** Each time with another one, which begins like it. */
  renews?: true;
  /** Requests that the host never answers. */
  unanswered?: string[];
  /** Asked for a first screen of its own, the host leaves the module's first window open. */
  keepsFirst?: boolean;
  noFix?: boolean;
  /** So many maps fail to open. */
  brokenMaps?: number;
}

/** Before `enter`: gives the device these faults, and lists what the host is asked and what is told to all pages, by name. */
export async function watchDevice(shop: Shop, faults: Faults = {}): Promise<(request: string) => unknown[]> {
  const asked: [string, unknown][] = [];
  await shop.page.exposeFunction("noteRequest", (name: string, payload: unknown) => asked.push([name, payload]));
  await shop.page.addInitScript(({ insistsOn, renews, unanswered = [], keepsFirst, noFix, brokenMaps = 0 }: Faults) => {
    const shell = window.parent === window ? undefined : window.parent.appShell;
    if (!shell || "watched" in shell) return;
    const { page } = shell;
    const watched = (script: Parameters<typeof page>[0]) => {
      const app = page(script) as Runtime<Contracts>;
      return {
        ...app,
        host(...[name, payload]: [string, unknown]) {
          Reflect.get(script.parent, "noteRequest")(name, payload);
          if (insistsOn && name === "requestLogin") {
            const ectoken = renews ? insistsOn + performance.now() : insistsOn;
            return Reflect.apply(app.events.send, app.events, ["LoginSuccess", { ectoken, env: "idc" }]);
          }
          if (keepsFirst && /^(goRoot|goShopMall|backShopHome)$/.test(name)) return app.backTo("root");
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
