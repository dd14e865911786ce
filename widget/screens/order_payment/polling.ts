/** How an open outcome is settled: the back end is asked until it says paid, or has said unpaid twice. */

interface Poll {
  /** Nothing when there is no answer. */
  isPaid(): Promise<boolean | undefined>;
  pause(): Promise<unknown>;
  paid(): void;
  failed(): void;
}

/** Gives the start of a sequence of queries. All sequences share one count of the answers. */
export function polling({ isPaid, pause, paid, failed }: Poll): () => Promise<void> {
  let unpaidAnswers = 0;
  let failures = 0;
  return async () => {
    const failuresBefore = failures;
    for (;;) {
      const answer = await isPaid();
      if (answer) return paid();
      // A sequence beside this one has told the failure: it must not be told again over the customer's next try.
      if (answer === undefined || failures > failuresBefore) return;
      if (++unpaidAnswers >= 2) break;
      await pause();
    }
    unpaidAnswers = 0;
    failures++;
    failed();
  };
}
