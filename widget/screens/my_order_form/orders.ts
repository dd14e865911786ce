/** The list, its filter, and when it is read again. */
import { signal } from "@preact/signals";
import type { ReplyEnvelope } from "../../records/envelope";
import type { SearchCriteria } from "../../records/orders";
import { app } from "../../script/app";
import * as api from "../../script/backend/endpoints";
import { newDataRequest } from "../../script/backend/requests";
import { reloadMark } from "../../script/page/reloadMark";
import { t } from "../../script/texts/ru_RU/my_order_form";
import { type Order, readOrder } from "../../shop/orders/order";
import { pagedList } from "../../ui/loading/pagedList";
import { searchFor } from "./search";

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
  searched?: true;
}

const pageOf = ({ resp, total }: ReplyEnvelope<unknown>, page: number): OrderPage => ({
  items: resp.map((sent, place) => ({ ...readOrder(sent), page, place })),
  total,
});

async function allOrders(page: number): Promise<OrderPage | undefined> {
  const reply = await newDataRequest(api.queryForUserOrders, { path: [page, pageSize], body: {}, overlay: "none" });
  return reply && pageOf(reply, page);
}

export const orders = pagedList<ListedOrder, OrderPage>({
  size: pageSize,
  load: allOrders,
  key: ({ orderId }) => orderId,
  onPage({ items, searched }, page) {
    searchCriteria = criteria();
    if (searched && page === 1 && items.length === 0) app.toast(t.order_null);
  },
});

export function search(): Promise<void> {
  const { operation, body } = searchFor(criteria());
  return orders.switchTo(async (page) => {
    // The cards of the last search stay meanwhile, and must not be tapped.
    const overlay = page === 1 ? "cover" : "none";
    const reply = await newDataRequest(operation, { path: [page, pageSize], body, refused: "return", overlay });
    if (reply && !reply.success) app.toast(t.order_null);
    return reply?.success ? { ...pageOf(reply, page), searched: true } : undefined;
  });
}

/** After an unpaid order has ended: all orders, from the top. */
export async function showAll(): Promise<void> {
  await orders.switchTo(allOrders);
  scrollTo({ top: 0 });
}

/** Forgets what was put into the filter and not searched for. */
export function restoreFilter(): void {
  filter.words.value = searchCriteria.orderId;
  filter.payMethod.value = searchCriteria.distribution;
  filter.status.value = searchCriteria.orderStatus;
  filter.period.value = searchCriteria.timeZone;
}

export const markForReload = reloadMark(search, { alsoOn: "onResume" });

app.events.on("refresh", (news) => {
  if (news?.evaluateSuccessInfo) app.toast(news.evaluateSuccessInfo);
  markForReload();
});
