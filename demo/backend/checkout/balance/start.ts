/** Makes the temporary orders of a balance: one for all that the courier brings, one for each other order. */
import { answer, forCustomer, refuse } from "../../call";
import { orderOf, unknownPlacedOrder } from "../../orders/handlers";
import { newId, type Order, type TempOrder, type World } from "../../world";
import { awaitsBalance, balanceFromAt } from "./price";

const moscowTime = new Intl.DateTimeFormat("ru-RU", {
  dateStyle: "short",
  timeStyle: "short",
  timeZone: "Europe/Moscow",
});

/**
 * Way and person are taken from the first order for the whole group, so a group may only mix
 * orders of one kind of delivery. The ids in `balanceOf` lead back to the placed orders, and the
 * coupon is left open.
 */
function balanceOrder(world: World, first: Order, orders: Order[]): TempOrder {
  return {
    id: newId(world),
    customer: first.customer,
    way: first.way,
    lines: orders.flatMap(({ lines }) =>
      lines.map(({ sku, quantity, price }) => ({ sku, quantity, priceSeen: price })),
    ),
    person: first.person,
    payMethod: "online",
    coupon: "",
    balanceOf: orders.map(({ id }) => id),
  };
}

export const startBalance = forCustomer(({ world, now, customer, body }) => {
  // Repeated numbers are removed first, or one order would enter a balance twice.
  const numbers = [...new Set(body.list("orderInfos").map((info) => info.text("presaleOrderNo")))];
  const orders = numbers.flatMap((id) => orderOf(world, customer, id) ?? []);
  // One unknown number refuses the whole request. This also keeps Math.max below from getting an
  // empty list.
  if (orders.length === 0 || orders.length < numbers.length) return unknownPlacedOrder();
  if (!orders.every(awaitsBalance)) return refuse("OD_STATUS_ERROR", "Этот заказ не ждет оплаты остатка.");
  // The order that opens last decides for all.
  const opensAt = Math.max(...orders.map((order) => balanceFromAt(world, order)));
  if (now < opensAt) {
    return refuse(
      "OD_STATUS_ERROR",
      `Остаток можно будет оплатить ${moscowTime.format(opensAt)} по московскому времени.`,
    );
  }

  const byCourier = orders.filter(({ way }) => way.distribution === "EXPRESS");
  // With one store order and two courier orders this gives two groups. The courier group comes
  // first and may be empty, which the next step skips.
  const groups = [byCourier, ...orders.filter((order) => !byCourier.includes(order)).map((order) => [order])];
  const started = groups.flatMap((group) => (group[0] ? [balanceOrder(world, group[0], group)] : []));
  world.tempOrders.push(...started);
  return answer([{ tempIds: started.map(({ id }) => id) }]);
});
