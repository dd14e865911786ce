/** The list, its filter, and when it is read again. */
import { signal } from "@preact/signals";
import type { OrderQuery, SearchCriteria } from "../../records/orders";
import { app } from "../../script/app";
import * as api from "../../script/backend/endpoints";
import { newDataRequest } from "../../script/backend/requests";
import { onOthersChange } from "../../script/page/changes";
import { reloadMark } from "../../script/page/reloadMark";
import { t } from "../../script/texts/ru_RU/my_order_form";
import { type Order, readOrder } from "../../shop/orders/order";
import { pagedList } from "../../ui/loading/pagedList";
import { type Search, searchFor } from "./search";

export const pageSize = 10;

export const filter = { words: signal(""), payMethod: signal(""), status: signal(""), period: signal("") };

const criteria = (): SearchCriteria => ({
  distribution: filter.payMethod.value,
  orderStatus: filter.status.value,
  timeZone: filter.period.value,
  orderId: filter.words.value,
});

/** What the filter held when cards were last drawn. */
export let searchCriteria = criteria();

/** With the page that it came on, and its place there from 0. */
export type ListedOrder = Order & { page: number; place: number };

interface OrderPage {
  items: ListedOrder[];
  total: number;
  /** What was searched for; empty for all orders. */
  query: OrderQuery;
}

/** The list shows only what a filter lets through. */
export const filtered = signal(false);

function pagesOf({ operation, body }: Search) {
  return async (page: number): Promise<OrderPage | undefined> => {
    // The old cards stay until a new first page replaces them, and must not be tapped.
    const overlay = page === 1 && orders.items.value.length > 0 ? "cover" : "none";
    const refused = body.orderId ? "return" : "toast";
    const reply = await newDataRequest(operation, { path: [page, pageSize], body, refused, overlay });
    if (!reply) return undefined;
    if (!reply.success) return void app.toast(t.order_null);
    const items = reply.resp.map((sent, place) => ({ ...readOrder(sent), page, place }));
    return { items, total: reply.total, query: body };
  };
}

const allOrders = pagesOf({ operation: api.queryForUserOrders, body: {} });
const filteredOrders = () => pagesOf(searchFor(criteria()));

export const orders = pagedList<ListedOrder, OrderPage>({
  size: pageSize,
  load: allOrders,
  key: ({ orderId }) => orderId,
  onPage({ items, query }, page) {
    searchCriteria = criteria();
    filtered.value = Object.keys(query).length > 0;
    if (query.orderId && page === 1 && items.length === 0) app.toast(t.order_null);
  },
});

export const search = (): Promise<void> => orders.switchTo(filteredOrders());

/** After an order may have changed. Only the first page is read, so a place further down is gone. */
export async function readAgain(): Promise<void> {
  const hadMorePages = orders.items.value.length > pageSize;
  await orders.reread(filteredOrders());
  if (hadMorePages) scrollTo({ top: 0 });
}

/** After an unpaid order has ended: its card goes at once, and all orders come, from the top. */
export function showAll(): void {
  orders.restart(allOrders);
  scrollTo({ top: 0 });
}

/** Forgets what was put into the filter and not searched for. */
export function restoreFilter(): void {
  filter.words.value = searchCriteria.orderId;
  filter.payMethod.value = searchCriteria.distribution;
  filter.status.value = searchCriteria.orderStatus;
  filter.period.value = searchCriteria.timeZone;
}

export const markForReload = reloadMark(readAgain, { alsoOn: "onResume" });

onOthersChange("orders", markForReload);
app.events.on("refresh", (news) => {
  if (news?.evaluateSuccessInfo) app.toast(news.evaluateSuccessInfo);
  markForReload();
});

// Only this frame starts afresh. The host is asked to confirm the session, as it is whenever the window starts.
app.events.on("restartOrderList", () => {
  app.host("RequestLogin");
  app.reload();
});
