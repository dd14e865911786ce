/** Time passes when somebody asks: what has fallen due since the last request is done before the next one. */
import { cancel } from "./orders/life";
import { skusOf, type World } from "./world";

interface Due {
  at: number;
  happen: () => void;
}

/** A limited offer falls back to the usual price. */
const offers = (world: World): Due[] =>
  world.products.flatMap((product) => {
    const { code, offerToAt, wasPrice } = product;
    if (offerToAt === undefined || wasPrice === undefined) return [];
    const happen = () => {
      for (const sku of skusOf(world, code)) Object.assign(sku, { price: wasPrice, priceGroup: "" });
      delete product.offerToAt;
      delete product.wasPrice;
    };
    return [{ at: offerToAt, happen }];
  });

const unpaidOrders = (world: World): Due[] =>
  world.orders.flatMap((order) =>
    order.status === "UNPAID" && order.payByAt ? [{ at: order.payByAt, happen: () => cancel(world, order) }] : [],
  );

export function settle(world: World, now: number): void {
  const due = [...offers(world), ...unpaidOrders(world)].filter(({ at }) => at <= now);
  for (const { happen } of due.sort((one, other) => one.at - other.at)) happen();
}

/** Lets time pass: every instant of the world moves into the past. */
export function age(value: unknown, ms: number): void {
  if (typeof value !== "object" || value === null) return;
  for (const [name, part] of Object.entries(value)) {
    if (name.endsWith("At") && typeof part === "number") Reflect.set(value, name, part - ms);
    else age(part, ms);
  }
}
