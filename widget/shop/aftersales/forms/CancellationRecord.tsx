/*
 * Shows a cancellation through the caller's `children` once it is loaded, with a button below that
 * leads back by `toOrderList`.
 */
import type { ComponentChildren } from "preact";
import { Loaded } from "../../../ui/loading/Loaded";
import type { Reading } from "../../../ui/loading/reading";
import { toOrderList } from "./toOrderList";

interface CancellationRecordProps<T> {
  from: Reading<T>;
  t: { goto_previous_page: string };
  children: (record: T) => ComponentChildren;
}

/** A cancellation as it was filed, and the way back to the orders. */
export function CancellationRecord<T>({ from, t, children }: CancellationRecordProps<T>) {
  // The bar stands outside `Loaded`, so the way back is there also while the record is loading or
  // did not come.
  return (
    <main>
      <Loaded from={from}>{children}</Loaded>
      <div class="bar">
        <button type="button" class="button second" onClick={toOrderList}>
          {t.goto_previous_page}
        </button>
      </div>
    </main>
  );
}
