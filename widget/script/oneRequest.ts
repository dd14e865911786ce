/** How long a request may take, in ms. */
export const longestRequest = 30_000;

/** Nobody waits longer for saves that stand in line: for one that hangs, and a moment for those behind it to go out. */
export const longestWait = longestRequest + 5_000;

/** Whether the work has ended within that time. */
export const endsInTime = (work: Promise<unknown>): Promise<boolean> =>
  new Promise((resolve) => {
    setTimeout(() => resolve(false), longestWait);
    work.then(() => resolve(true));
  });
