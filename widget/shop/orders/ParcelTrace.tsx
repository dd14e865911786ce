/*
 * Lists the stations of one parcel, with the last entry of `linKInfos` on top. An entry's own
 * `context` is shown when it has one; otherwise its trace code is looked up in a table built from
 * the screen's texts.
 */
import type { TraceStatus } from "../../records/orders";
import { formatDate } from "../../script/formats";
import type { Parcel } from "./order";
import type { StatusLabels } from "./orderStatus";
import "./ParcelTrace.css";

interface TraceTexts {
  receipt: string;
  already_packed: string;
  express_delivery: string;
  allocation_notified: string;
  store_receipt: string;
  returned_treasury: string;
  /**
   * A screen without this text shows an empty line for X_PLACED, unless the entry brings its own
   * `context`.
   */
  putIn_ztg?: string;
}

/**
 * `satisfies` demands a row for each TraceStatus, so a code added there does not compile until it
 * is listed here.
 */
const traceLabels = (t: TraceTexts): StatusLabels =>
  ({
    X_WAIT_ALLOCATION: t.receipt,
    X_PACKAGED: t.already_packed,
    X_OUT_WAREHOUSE: t.express_delivery,
    X_ALLOCATION_NOTIFIED: t.allocation_notified,
    X_SHOP_ALLOCATION: t.store_receipt,
    X_COMMODITY_CONFIRM: t.store_receipt,
    X_RETURNED: t.returned_treasury,
    X_PLACED: t.putIn_ztg,
  }) satisfies Record<TraceStatus, unknown>;

interface ParcelTraceProps {
  parcel: Parcel;
  t: TraceTexts;
  /** How its times are written. */
  pattern?: string;
}

/** Where a parcel has been, the newest first. */
export function ParcelTrace({ parcel, t, pattern = "DD.MM.YYYY\u00a0HH:mm:ss" }: ParcelTraceProps) {
  const labels = traceLabels(t);
  // `toReversed` makes a copy, so the order's own list keeps its sequence.
  return (
    <ol class="parcel-trace">
      {parcel.linKInfos.toReversed().map((entry) => (
        <li key={entry}>
          <p>{entry.context ?? labels[entry.traceStatus]}</p>
          <p class="quiet">{formatDate(entry.create_date, pattern)}</p>
        </li>
      ))}
    </ol>
  );
}
