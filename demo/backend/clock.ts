/** Time passes when somebody asks: what has fallen due since the last request is done before the next one. */
import { exchangeDeadlines } from "./aftersales/exchanges";
import { claimDeadlines } from "./aftersales/life";
import { orderDeadlines } from "./orders/life";
import { skusOf, type World } from "./world";

export interface Due {
  at: number;
  /** Leaves the world so that this deadline is none any more. */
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

export function settle(world: World, now: number): void {
  // One at a time, for what happens may bring another deadline.
  for (;;) {
    const deadlines = [offers, orderDeadlines, claimDeadlines, exchangeDeadlines].flatMap((of) => of(world));
    const [first] = deadlines.sort((one, other) => one.at - other.at);
    if (!first || first.at > now) return;
    first.happen();
  }
}

/** Lets time pass: every instant of the world moves into the past. */
export function age(value: unknown, ms: number): void {
  if (typeof value !== "object" || value === null) return;
  for (const [name, part] of Object.entries(value)) {
    if (name.endsWith("At") && typeof part === "number") Reflect.set(value, name, part - ms);
    else age(part, ms);
  }
}
