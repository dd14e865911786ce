/** Which of the pre-sale orders of its temporary order this page shows. */
import { computed } from "@preact/signals";
import { app } from "../../script/app";
import { wholeOf } from "../../shop/checkout/balance/presaleOrder";
import { order } from "../../shop/checkout/confirmation/confirmation";

export const params = app.params("order_details_stage2_win");

/** Only the courier's cards name a number. Nothing when the number is none of the orders'. */
export const part = computed(() => {
  const held = order.value;
  if (!held) return undefined;
  return params.orderNum ? held.orders.find(({ orderNum }) => orderNum === String(params.orderNum)) : wholeOf(held);
});
