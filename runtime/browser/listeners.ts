import type { Off } from "../index";

/** What a page can listen to. */
export type Heard = `${"event" | "message" | "notice"} ${string}`;

type Listener = (value: unknown) => unknown;

/** One function set twice for one name is one listener. */
export class Listeners {
  readonly #byName = new Map<Heard, Set<Listener>>();

  on(what: Heard, then: Listener): Off {
    const listeners = this.#byName.get(what) ?? new Set();
    this.#byName.set(what, listeners.add(then));
    return () => void listeners.delete(then);
  }

  /** Those that listen now; one that another one takes away meanwhile is passed over. */
  *of(what: Heard): Iterable<Listener> {
    const listeners = this.#byName.get(what);
    if (!listeners) return;
    for (const then of [...listeners]) if (listeners.has(then)) yield then;
  }

  clear(): void {
    this.#byName.clear();
  }
}
