/**
 * A small runtime for tests in Node: `vi.mock("./app", () => import("./app.fake"))`. It keeps what pages ask of it, and
 * a test answers their requests by hand.
 */
import type { HttpCall, HttpFailure } from "../../runtime";

type Listener = (value?: unknown) => void;

/**
 * `app.on`, `app.events.on` and `app.messages.on` all register here, so an event and a message of
 * the same name reach the same listeners.
 */
const listeners = new Map<string, Set<Listener>>();
/**
 * Listeners are kept in a set: the same function registered twice under one name is called once,
 * and one call of the returned function removes it.
 */
const on = (name: string, then: Listener) => {
  listeners.set(name, (listeners.get(name) ?? new Set()).add(then));
  return () => listeners.get(name)?.delete(then);
};

/**
 * Each call makes a map of its own, so `shared`, `texts` and `prefs` don't see each other's keys.
 */
const store = () => {
  const values = new Map<string, unknown>();
  return {
    get: (key: string) => values.get(key),
    set: (key: string, value: unknown) => void values.set(key, value),
    remove: (key: string) => void values.delete(key),
    has: (key: string) => values.has(key),
    clear: () => values.clear(),
  };
};

interface Sent extends HttpCall {
  reply: HttpCall["reply"];
  answer(body: unknown, headers?: Record<string, string>): Promise<void>;
  fail(failure: Partial<HttpFailure>): Promise<void>;
}

/** What the page has asked for, and what the world does to it. */
export const world = {
  sent: [] as Sent[],
  asked: [] as { request: string; payload: unknown }[],
  toasts: [] as string[],
  alerts: [] as string[],
  closed: 0,
  // The listeners are copied first, so one that adds or removes another while it runs doesn't
  // change this round.
  happens(name: string, value?: unknown): Promise<void> {
    for (const then of [...(listeners.get(name) ?? [])]) then(value);
    return settled();
  },
  asks: (request: string) => world.asked.filter((asked) => asked.request === request).length,
  /** The page closes: nobody hears anything any more. */
  leavePage: () => listeners.clear(),
  forget(): void {
    // The arrays are replaced, not emptied: a test must read `world.sent` afresh afterwards.
    // Listeners stay until `leavePage`.
    Object.assign(world, { sent: [], asked: [], toasts: [], alerts: [], closed: 0 });
    for (const each of [app.shared, app.texts, app.prefs]) each.clear();
  },
};

/**
 * A timer runs after the promise callbacks that are already queued, so the page has reacted to an
 * answer before the test goes on.
 */
const settled = () => new Promise<void>((resolve) => setTimeout(resolve));

export const app = {
  name: "test_frm",
  window: "test_win",
  restarted: false,
  device: { system: "ios", appVersion: "1.0", width: 375, height: 667, ratio: 2, top: 20, bottom: 0 },
  on,
  events: { on, send: () => {} },
  messages: { on, send: (name: string, value?: unknown) => queueMicrotask(() => world.happens(name, value)) },
  host: (request: string, payload?: unknown) => void world.asked.push({ request, payload }),
  shared: store(),
  texts: store(),
  prefs: store(),
  toast: (text: string) => void world.toasts.push(text),
  alert: async (text: string) => void world.alerts.push(text),
  close: () => void world.closed++,
  reload: () => {},
  // The promise stays pending until the test calls `answer` or `fail` on the entry in
  // `world.sent`; whichever comes first counts.
  http: (call: HttpCall) =>
    new Promise((resolve, reject) => {
      world.sent.push({
        ...call,
        reply: call.reply,
        answer(body, headers = {}) {
          resolve({ status: 200, headers, body });
          return settled();
        },
        fail(failure) {
          // What the test gives overrides these defaults: `{ status: 500 }` rejects with status
          // 500, reason "status" and an empty text.
          reject({ status: 0, reason: "status", text: "", ...failure });
          return settled();
        },
      });
    }),
};
