/** Stores that all pages share: the browser's own storage, one prefix each, read and written at once. */
import type { Store } from "../../index";

export function openStore(
  prefix: string,
  write: (value: unknown) => string,
  read: (text: string) => unknown,
): Store<Record<string, unknown>> {
  const place = (key: string) => `${prefix} ${key}`;
  return {
    get(key) {
      const text = localStorage.getItem(place(key));
      if (text === null) return undefined;
      try {
        return read(text);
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
