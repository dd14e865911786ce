import { effect } from "@preact/signals";
import { signInAsked } from "./session";

/** How long a request may take, in ms. */
export const longestRequest = 30_000;

/** Nobody waits longer for saves that stand in line: for one that hangs, and a moment for those behind it to go out. */
export const longestWait = longestRequest + 5_000;

/** Whether the work has ended within that time. A sign-in that comes between may take long: the time starts after it. */
export const endsInTime = (work: Promise<unknown>): Promise<boolean> =>
  new Promise((resolve) => {
    const stop = effect(() => {
      if (signInAsked.value) return;
      const timer = setTimeout(() => resolve(false), longestWait);
      return () => clearTimeout(timer);
    });
    work.then(() => {
      stop();
      resolve(true);
    });
  });
