import { app } from "../../script/app";
import { t as own } from "../../script/texts/fixed/cart";
import { t } from "../../script/texts/ru_RU/shop_cart";
import { askShoeNotice, purchaseStop } from "../../shop/cart/notices";
import { startOrder } from "../../shop/cart/startOrder";
import { cartOrder, overLimit } from "./cartOrder";
import { gifts, items, price, promotions, refuse, tickedLines, userId } from "./cartState";
import type { TickedLine } from "./promotions";
import { reportCheckoutStep } from "./reports";

const shoesByCourier = ({ line }: TickedLine) =>
  line.distribution === "EXPRESS" && line.productDetail.summaryInfo.isShoesFlag === "Y";

/** From the ticked lines to the confirmation of their order, with all that may stop the customer on the way. */
export async function startCheckout(): Promise<void> {
  if (await purchaseStop("afresh")) return;
  if (tickedLines().some(shoesByCourier) && !(await askShoeNotice())) return;

  // A tick set meanwhile needs its price first.
  const sum = price.peek();
  if (sum.state !== "known") return;
  const ticked = tickedLines();
  reportCheckoutStep(2, userId(), ticked);

  const limit = items.peek()[0]?.line.limitAmount;
  if (overLimit(sum.total, limit)) {
    return app.alert(`${own.over_limit}${limit} ${t.money.trim()}`, t.confirm_sigleBtn, t.confirm_title);
  }
  const start = cartOrder({
    ticked,
    promotions: promotions.peek(),
    gifts: [...gifts.peek()],
    userId: userId(),
    now: Date.now(),
  });
  // The confirmation reads the key for its delivery fee.
  app.shared.set("freightTemplateId", start.stock.at(-1)?.freightTemplateId ?? "");
  const refusal = await startOrder(start);
  if (refusal) await refuse(refusal.msgCode);
}
