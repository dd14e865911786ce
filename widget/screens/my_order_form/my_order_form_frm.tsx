/** The customer's orders, the newest first, each with what can be done about it now. */

import { signal } from "@preact/signals";
import { render } from "preact";
import { siteData } from "../../script/backend/siteData";
import { t as fixed } from "../../script/texts/fixed/orders";
import { t } from "../../script/texts/ru_RU/my_order_form";
import { TabBar } from "../../shop/menu/TabBar";
import { OrderCard, OrderShape } from "../../shop/orders/OrderCard";
import { isDelivered } from "../../shop/orders/openOrder";
import type { Order } from "../../shop/orders/order";
import { fullLabels, orderStatus, pickupLabels } from "../../shop/orders/orderStatus";
import { orderYears } from "../../shop/orders/PeriodSelect";
import { goShopMall } from "../../shop/payment/openOrders";
import { Empty } from "../../ui/loading/Empty";
import { ListEnd } from "../../ui/loading/ListEnd";
import { CardFoot } from "./CardFoot";
import { waitsForCustomer } from "./cardButtons";
import { Filter } from "./Filter";
import { filtered, markForReload, orders } from "./orders";
import "./my_order_form.css";

/**
 * A signal, because the switches may answer after the first drawing; the paragraph appears once
 * there is a text.
 */
const notice = signal("");
siteData.switches().then((switches) => {
  if (switches?.orderListTextSwitch === "Y") notice.value = switches.orderListText ?? "";
});

/**
 * Made once, outside the components, so that redrawing the list does not start another reading.
 */
const years = orderYears(t.query_fail);

/**
 * The result is spread into the props of `OrderCard`. An order that is neither delivered nor
 * picked up shows its bare status code, because no set of labels fits it.
 */
function wording({ distribution, status }: Order) {
  if (isDelivered(distribution)) return { way: t.express_distribution, status: orderStatus(status, fullLabels(t)) };
  if (distribution === "PICKUP") return { way: t.pickup_use, status: orderStatus(status, pickupLabels(t)) };
  return { way: "", status };
}

/**
 * `filtered` tells how the last page was asked for, not what the fields hold now, so the message
 * fits the list in view even while a new filter is being filled in.
 */
const NoOrders = () =>
  filtered.value ? (
    <Empty>{fixed.no_orders_found}</Empty>
  ) : (
    <Empty action={fixed.go_shopping} onAct={goShopMall}>
      {fixed.no_orders}
    </Empty>
  );

/**
 * Reading `orders.items.value` here redraws the list when a page is added or a card removed. The
 * cards are keyed by `orderId`, as the list itself is, so that those which stay keep their own
 * state.
 */
const OrderList = () => (
  <>
    <main>
      {notice.value && <p class="list-notice">({notice})</p>}
      <Filter years={years} />
      {orders.items.value.map((order) => (
        <OrderCard
          key={order.orderId}
          order={order}
          t={t}
          {...wording(order)}
          urgent={waitsForCustomer(order)}
          onLeave={markForReload}
        >
          <CardFoot order={order} />
        </OrderCard>
      ))}
      <ListEnd list={orders} empty={<NoOrders />} shape={<OrderShape />} />
    </main>
    <TabBar page="my_order_form" />
  </>
);

// The first page is loaded with `allOrders`, without a filter. Loading is asynchronous, so the
// page is drawn at once and the cards follow.
orders.more();
render(<OrderList />, document.body);
