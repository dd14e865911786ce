/** The deleted orders of a period, and the two ways out of the bin. */
import { signal } from "@preact/signals";
import { app } from "../../script/app";
import type { Endpoint } from "../../script/backend/endpoint";
import * as api from "../../script/backend/endpoints";
import { newDataRequest } from "../../script/backend/requests";
import { onOthersChange } from "../../script/page/changes";
import { reloadMark } from "../../script/page/reloadMark";
import { t } from "../../script/texts/ru_RU/order_recovery";
import { changeOrder } from "../../shop/orders/changeOrder";
import { type Order, readOrder } from "../../shop/orders/order";
import { periodQuery } from "../../shop/orders/periods";
import { pagedList } from "../../ui/loading/pagedList";

/**
 * Goes into the path of the query and to pagedList: both must have the same size.
 */
const pageSize = 10;

/** What the choice shows; the list keeps the period that it was searched for. */
export const period = signal("THREE_MONTH");
/**
 * Changes only in searchOrder. If load read `period` instead, a customer who altered the choice
 * without searching would get the next page from another period.
 */
let searched = period.value;

/** With the page that it came on. */
export type BinnedOrder = Order & { page: number };

export const bin = pagedList<BinnedOrder>({
  size: pageSize,
  key: ({ orderId }) => orderId,
  async load(page) {
    const body = periodQuery(searched);
    const reply = await newDataRequest(api.orderRecycle, {
      path: [page, pageSize],
      body,
      overlay: "none",
    });
    // A missing reply is passed on as it is. The page number is put on each order here because
    // takeOut has to send it back as pageNum.
    return reply && { items: reply.resp.map((sent) => ({ ...readOrder(sent), page })), total: reply.total };
  },
});

export function searchOrder(): void {
  searched = period.value;
  bin.restart();
}

/**
 * Shared by both ways out. The row goes only once the change is done, and then without loading the
 * list again. `question` is what the customer must confirm, and `news` is the toast afterwards,
 * left out where no text is given.
 */
function takeOut(order: BinnedOrder, operation: Endpoint<"gateway">, question: string, news?: string): void {
  changeOrder({
    ask: { title: t.tips, text: question, buttons: [t.confirm, t.cancel] },
    operation,
    orderId: order.orderId,
    body: { pageNum: String(order.page), pageSize, ...periodQuery(period.value) },
    done() {
      bin.remove(order.orderId);
      if (news) app.toast(news);
    },
    // Without an answer the order may or may not have left the bin, so the list is loaded anew
    // instead of guessing.
    unanswered: () => bin.restart(),
  });
}

/**
 * Only the final deletion hands over a text for the toast; restoring just takes the row away.
 */
export const completelyCancel = (order: BinnedOrder) => takeOut(order, api.deleteOrder, t.del_order, t.del_success);
export const restoreOrder = (order: BinnedOrder) => takeOut(order, api.reductionOrder, t.reduction_order);

// Orders changed on another page may belong in this list now, or no longer.
onOthersChange(
  "orders",
  reloadMark(() => bin.restart()),
);
