/** How long a request may take, in ms. Nobody waits longer for saves that stand in line behind one that hangs. */
export const longestRequest = 30_000;

/** Whether the work has ended within the time of one request. */
export const endsInTime = (work: Promise<unknown>): Promise<boolean> =>
  new Promise((resolve) => {
    setTimeout(() => resolve(false), longestRequest);
    work.then(() => resolve(true));
  });
