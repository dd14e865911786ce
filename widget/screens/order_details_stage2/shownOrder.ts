/** Which of the pre-sale orders of its temporary order this page shows. */
import { computed } from "@preact/signals";
import { app } from "../../script/app";
import { wholeOf } from "../../shop/checkout/balance/presaleOrder";
import { order } from "../../shop/checkout/confirmation/confirmation";

export const params = app.params("order_details_stage2_win");

/**
 * The pre-sale order named by `orderNum`, which only a courier's card passes; without it, all of them merged into one.
 */
export const part = computed(() => {
  const held = order.value;
  if (!held) return undefined;
  return params.orderNum ? held.orders.find(({ orderNum }) => orderNum === String(params.orderNum)) : wholeOf(held);
});
