import type { CartLine } from "../../../records/cart";
import { app } from "../../../script/app";
import { endsInTime } from "../../../script/oneRequest";
import { whileCovered } from "../../../script/page/loadingCover";
import { t as own } from "../../../script/texts/fixed/cart";
import { t as requests } from "../../../script/texts/fixed/requests";
import { t } from "../../../script/texts/ru_RU/shop_cart";
import { askShoeNotice, purchaseStop } from "../../../shop/cart/notices";
import { startOrder } from "../../../shop/cart/startOrder";
import { refuse, written } from "../cartRequests";
import { firstLine, gifts, price, promotions, tickedLines } from "../cartState";
import { reportOrder } from "../reports";
import { cartOrder, overLimit } from "./cartOrder";
import { reportCheckoutStep } from "./checkoutStep";

const shoesByCourier = ({ distribution, productDetail }: CartLine) =>
  distribution === "EXPRESS" && productDetail.summaryInfo.isShoesFlag === "Y";

const stoppedNow = () => whileCovered(() => purchaseStop("afresh"));

/** Whether anything speaks against an order now; the customer may take long over the notice of the shoes. */
async function isStopped(): Promise<boolean> {
  if (await stoppedNow()) return true;
  return tickedLines().some(shoesByCourier) && (!(await askShoeNotice()) || (await stoppedNow()));
}

/** From the ticked lines to the confirmation of their order, with all that may stop the customer on the way. */
export async function startCheckout(): Promise<void> {
  if (await isStopped()) return;
  if (!(await whileCovered(() => endsInTime(written())))) return app.toast(requests.request_error);
  // A quantity that was refused meanwhile needs its price first.
  const sum = price.peek();
  if (sum.state !== "known") return;
  const ticked = tickedLines();
  reportOrder();
  reportCheckoutStep(2, ticked);

  const { limitAmount, userId = "" } = firstLine() ?? {};
  if (overLimit(sum.total, limitAmount)) {
    return app.alert(`${own.over_limit}${limitAmount} ${t.money.trim()}`, t.confirm_sigleBtn, t.confirm_title);
  }
  const now = Date.now();
  const start = cartOrder({ ticked, promotions: promotions.peek(), gifts: [...gifts.peek()], userId, now });
  // The confirmation reads the key for its delivery fee.
  app.shared.set("freightTemplateId", start.stock.at(-1)?.freightTemplateId ?? "");
  const refusal = await startOrder(start);
  if (refusal) await refuse(refusal.msgCode);
}
