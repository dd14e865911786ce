/** Stores that all pages share: the browser's own storage, one prefix each, read and written at once. */
import type { Key, Store } from "../../index";

export function openStore<S = Record<string, unknown>>(
  prefix: string,
  write: (value: unknown) => string,
  read: (text: string) => unknown,
): Store<S> {
  const place = (key: string) => `${prefix} ${key}`;
  return {
    get<K extends Key<S>>(key: K) {
      const text = localStorage.getItem(place(key));
      if (text === null) return undefined;
      try {
        // The table of keys is the writers' word for what stands under each.
        return read(text) as S[K];
      } catch {
        return undefined; // damaged from outside: as good as missing
      }
    },
    set(key, value) {
      if (value === undefined) localStorage.removeItem(place(key));
      else localStorage.setItem(place(key), write(value));
    },
    remove: (key) => localStorage.removeItem(place(key)),
  };
}
