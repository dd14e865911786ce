/*
 * Lists the unpaid balances whose payment has opened, with the member, the rest in roubles and the
 * goods data of each. It describes an order by its first line alone, and leaves out an order whose
 * product can't be found. Filtering makes a new array, so reversing it doesn't disturb the world's
 * orders.
 */
import type { DueBalance } from "../../../panel";
import { productOfSku, roubles, type World } from "../../world";
import { awaitsBalance, balanceFromAt } from "./price";

/** The balances that can be paid now, the newest order first. */
export const dueBalances = (world: World, now: number): DueBalance[] =>
  world.orders
    .filter((order) => awaitsBalance(order) && balanceFromAt(world, order) <= now)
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
