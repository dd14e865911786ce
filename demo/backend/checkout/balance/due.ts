import type { DueBalance } from "../../../panel";
import { productOfSku, roubles, type World } from "../../world";
import { awaitsBalance } from "./price";

/** The balances that the host can offer, the newest order first. */
export const dueBalances = (world: World): DueBalance[] =>
  world.orders
    .filter(awaitsBalance)
    .reverse()
    .flatMap(({ id, customer, way, price, lines: [line] }) => {
      const product = line && productOfSku(world, line.sku);
      if (!product) return [];
      const goods = {
        distribution: way.distribution,
        productCode: product.code,
        productId: line.sku,
        storeId: way.store,
        quantity: line.quantity,
        freightTemplateId: product.template,
      };
      const member = world.customers.find((one) => one.id === customer)?.member ?? "";
      return [{ member, orderId: id, name: product.name, rest: roubles(price.rest), goods }];
    });
