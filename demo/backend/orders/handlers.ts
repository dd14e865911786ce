import { answer, forCustomer, type Handlers } from "../call";
import { orderRecord } from "./record";

const threeMonths = 91 * 24 * 60 * 60_000;

export const orderHandlers: Handlers = {
  /** The newest first, page by page. */
  queryForUserOrders: forCustomer(({ world, now, customer, args: [page = "1", size = "10"] }) => {
    const orders = world.orders
      .filter((order) => order.customer === customer.id && !order.binnedAt && order.placedAt > now - threeMonths)
      .sort((one, other) => other.placedAt - one.placedAt);
    const start = (Number(page) - 1) * Number(size);
    const shown = orders.slice(start, start + Number(size));
    return answer(
      shown.map((order) => orderRecord(world, order, now)),
      orders.length,
    );
  }),
};
