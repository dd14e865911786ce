/** What a page reads to show it, and how far that has come. `Loaded.tsx` draws it. */
import { type ReadonlySignal, signal } from "@preact/signals";
import { firstLoad } from "../../script/session";

/** `signedOut`: the customer left the sign-in that it needed. */
export type Progress = "loading" | "ready" | "failed" | "signedOut";

export const didNotCome = (progress: Progress): boolean => progress === "failed" || progress === "signedOut";

/** Asks for one thing after another. Only the newest answer counts: an overtaken one is nothing. */
export function reader() {
  const progress = signal<Progress>("ready");
  let newest = 0;
  return {
    progress,
    /** `keep` gets the answer before anybody hears that it is there. */
    async read<T>(ask: () => Promise<T | undefined>, keep?: (answer: T) => void): Promise<T | undefined> {
      const turn = ++newest;
      let answer: T | undefined;
      progress.value = "loading";
      const ended = await firstLoad(async () => {
        try {
          answer = await ask();
        } catch (fault) {
          // A reply that can't be read is no answer either: the page must not wait for ever.
          console.error(fault);
        }
        return answer;
      });
      if (turn !== newest) return undefined;
      if (answer === undefined) {
        progress.value = ended ? "failed" : "signedOut";
        return undefined;
      }
      keep?.(answer);
      progress.value = "ready";
      return answer;
    },
  };
}

export interface Reading<T> {
  /** What came last; it stays while it is read again. */
  value: ReadonlySignal<T | undefined>;
  progress: ReadonlySignal<Progress>;
  read(): Promise<void>;
}

/**
 * Reads what a page shows, at once; again after a sign-in, and whenever `read` says so. What went missing `along` with
 * it is then asked for too, so that one tap brings the whole page.
 */
export function reading<T>(
  ask: () => Promise<T | undefined>,
  { along }: { along?: Reading<unknown> } = {},
): Reading<T> {
  const value = signal<T>();
  const { progress, read } = reader();
  const result: Reading<T> = {
    value,
    progress,
    async read() {
      if (along && didNotCome(along.progress.peek())) along.read();
      await read(ask, (answer) => {
        value.value = answer;
      });
    },
  };
  result.read();
  return result;
}
