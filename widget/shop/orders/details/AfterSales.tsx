/** The entries under a line, where they lead, and the sheet with the line's records. */
import { signal } from "@preact/signals";
import { app } from "../../../script/app";
import * as api from "../../../script/backend/endpoints";
import { filled } from "../../../script/backend/filled";
import { newDataRequest } from "../../../script/backend/requests";
import { t as fixed } from "../../../script/texts/fixed/orders";
import { t as requests } from "../../../script/texts/fixed/requests";
import { Sheet } from "../../../ui/overlays/Sheet";
import type { Line, Order } from "../order";
import { type DetailsKind, type LineEntry, lineEntries } from "./lineEntries";
import { type RecordRow, type RecordTexts, recordRows } from "./records";

export type AfterSalesTexts = RecordTexts &
  Record<"apply_after_sale" | "see_after_sale" | "view_vancel" | "look_refund" | "detail", string>;

interface Page {
  kind: DetailsKind;
  t: AfterSalesTexts;
  /** A screen opens that may change the order. */
  mark: () => void;
}

/**
 * Both signals belong to the module: the buttons under the lines fill them and the one sheet of
 * the page shows them. The rows stay after closing, until another line's rows replace them.
 */
const records = signal<RecordRow[]>([]);
const sheetOpen = signal(false);

/**
 * The sheet opens only once rows have been read. Without a reply nothing more happens here, and a
 * reply without a first element ends in a toast, so the sheet never opens on another line's rows.
 */
async function seeAfterSales(orderId: string, { productId }: Line, t: RecordTexts): Promise<void> {
  const reply = await newDataRequest(api.seeAfterSalesCondition, { path: [orderId, productId] });
  if (!reply) return;
  if (!reply.resp[0]) return app.toast(requests.request_error);
  records.value = recordRows(reply.resp[0], t);
  sheetOpen.value = true;
}

/** Its way back leads to the order list, so nothing is marked. */
async function openSeeWholeRefund(orderId: string): Promise<void> {
  const reply = await newDataRequest(api.queryForWholeRefundId, { path: orderId });
  if (!reply) return;
  // A missing id is read as "", which leads to the toast below instead of a screen that has no
  // refund to show.
  const { wholeRefundId } = filled({ wholeRefundId: "" }, reply.resp[0]);
  if (wholeRefundId) app.open("see_whole_cancel_order_win", { orderId, wholeRefundId });
  else app.toast(requests.request_error);
}

/**
 * `lineEntries` decides which buttons stand here and in what order; the table below only gives
 * each its text and its action.
 */
export function LineEntries({ line, order, kind, t, mark }: Page & { line: Line; order: Order }) {
  const { orderId, distribution } = order;
  const { detailId } = line;
  const apply = () => {
    // Marked before the screen opens, so that the page already knows of a possible change when the
    // customer comes back.
    mark();
    app.open("after_sales_win", { detailId, orderNum: orderId, distribution });
  };
  const seeRefund = () => {
    mark();
    // `refundType` carries the translated name of the kind, not a code; the sheet passes the name
    // of its row in the same way.
    app.open("see_refund_win", { detailId, searchCriteria: "", refundType: t.refund });
  };
  // Keyed by LineEntry, so a new kind of entry does not compile until it has a button.
  const buttons: Record<LineEntry, { text: string; act: () => void }> = {
    apply: { text: t.apply_after_sale, act: apply },
    records: { text: t.see_after_sale, act: () => seeAfterSales(orderId, line, t) },
    refund: { text: t.look_refund, act: seeRefund },
    wholeCancellation: { text: t.view_vancel, act: () => openSeeWholeRefund(orderId) },
  };
  return (
    <div class="order-buttons">
      {lineEntries(line, order.payMethod, kind).map((entry) => (
        <button key={entry} type="button" class="button second" onClick={buttons[entry].act}>
          {buttons[entry].text}
        </button>
      ))}
    </div>
  );
}

function closeSheet(): void {
  sheetOpen.value = false;
}

/**
 * Shows whatever rows were read last, so one sheet serves every line of the order. A row brings
 * its own target page, which spares a choice by kind here.
 */
export function RecordsSheet({ kind, t, mark }: Page) {
  const open = ({ page, id, name }: RecordRow) => {
    // The open state outlives the tap, so without this the sheet would still stand open on the way
    // back.
    closeSheet();
    mark();
    app.open(page, { id, searchCriteria: "", refundType: name });
  };
  // One row that awaits its goods at the shop's cost is enough for the note, which stands once
  // above all rows. Pick-up pages number their rows instead: two returns read as the name followed
  // by 1 and by 2.
  const courier = kind === "delivery" && records.value.some(({ freeCourier }) => freeCourier);
  return (
    <Sheet open={sheetOpen.value} onClose={closeSheet} title={t.see_after_sale}>
      {courier && <p class="courier-note quiet">{fixed.courier_return_note}</p>}
      {records.value.map((record) => (
        <button key={record} type="button" class="row record-row" onClick={() => open(record)}>
          <span>
            <b>
              {record.name}
              {kind === "pickup" && record.place}
            </b>
            <span class="quiet">{record.status}</span>
          </span>
          <u>{t.detail}</u>
        </button>
      ))}
    </Sheet>
  );
}
