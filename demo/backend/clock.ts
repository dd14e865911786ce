/** Time passes when somebody asks: what has fallen due since the last request is done before the next one. */
import type { World } from "./world";

interface Due {
  at: number;
  happen: () => void;
}

/** A limited offer falls back to the usual price. */
const endedOffers = (world: World): Due[] =>
  world.products.flatMap((product) => {
    const { offerToAt, wasPrice } = product;
    if (offerToAt === undefined || wasPrice === undefined) return [];
    const happen = () => {
      for (const sku of world.skus) {
        if (sku.product === product.code) Object.assign(sku, { price: wasPrice, priceGroup: "" });
      }
      delete product.offerToAt;
      delete product.wasPrice;
    };
    return [{ at: offerToAt, happen }];
  });

export function settle(world: World, now: number): void {
  const due = endedOffers(world).filter(({ at }) => at <= now);
  for (const { happen } of due.sort((one, other) => one.at - other.at)) happen();
}
