/** The orders that the customer has deleted from the list: each can go back there, or go for good. */
import { render } from "preact";
import { t } from "../../script/texts/ru_RU/order_recovery";
import { TabBar } from "../../shop/menu/TabBar";
import { OrderCard, OrderShape, OrderTotals } from "../../shop/orders/OrderCard";
import { orderStatus, pickupLabels, shortLabels } from "../../shop/orders/orderStatus";
import { orderYears, PeriodSelect } from "../../shop/orders/PeriodSelect";
import { CountPanel } from "../../ui/CountPanel";
import { Empty } from "../../ui/loading/Empty";
import { ListEnd } from "../../ui/loading/ListEnd";
import { type BinnedOrder, bin, completelyCancel, period, restoreOrder, searchOrder } from "./bin";

/**
 * By the order's `distribution`: the name of the way and the words for its statuses. Collected
 * orders have a set of labels of their own, the two kinds of sending share one.
 */
const ways = new Map([
  ["EXPRESS", { name: t.express_delivery, labels: shortLabels(t) }],
  ["PICKUP", { name: t.private_store, labels: pickupLabels(t) }],
  ["SITE_SEND", { name: t.store_send, labels: shortLabels(t) }],
]);

/**
 * One card with the two ways out. The buttons hand over the whole order, since takeOut needs its
 * page as well as its number.
 */
function DeletedOrder({ order }: { order: BinnedOrder }) {
  // An order without details is not drawn, but it stays in bin.items.
  if (order.details.length === 0) return null;
  // A way that the map doesn't know gives an empty name and no labels, so the card is still drawn
  // and the order can still be restored or deleted.
  const { name = "", labels = {} } = ways.get(order.distribution) ?? {};
  return (
    <OrderCard order={order} t={t} way={name} status={orderStatus(order.status, labels)} giftPrice={0}>
      <OrderTotals order={order} pieces={t.totals + t.goods_num} total={t.total_num} />
      <div class="order-buttons">
        <button type="button" class="button second" onClick={() => completelyCancel(order)}>
          {t.thorough_del}
        </button>
        <button type="button" class="button second" onClick={() => restoreOrder(order)}>
          {t.restore_order}
        </button>
      </div>
    </OrderCard>
  );
}

/**
 * What is kept here has a value of its own, which Bin reads when it draws. While that is
 * undefined, the choice gets an empty list of years.
 */
const years = orderYears(t.query_fail).value;

/**
 * Choosing a period changes only the signal; the list follows when searchOrder runs from the
 * panel. Rows are keyed by orderId, the same key by which bin removes them.
 */
const Bin = () => (
  <>
    <main>
      <CountPanel label={t.total} list={bin} search={t.search} onSearch={searchOrder} staysOpen>
        <PeriodSelect period={period} shortest="THREE_MONTH" years={years.value ?? []} t={t} />
      </CountPanel>
      {bin.items.value.map((order) => (
        <DeletedOrder key={order.orderId} order={order} />
      ))}
      <ListEnd list={bin} empty={<Empty>{t.no_order_information}</Empty>} shape={<OrderShape />} />
    </main>
    <TabBar page="order_recovery" />
  </>
);

// Started once as the page loads, not inside Bin, which is drawn again whenever the list changes.
bin.more();
render(<Bin />, document.body);
