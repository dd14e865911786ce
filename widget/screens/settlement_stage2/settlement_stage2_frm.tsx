/*
 * Draws the checkout for balances and starts it. The state lives outside the components: `batch`
 * says which cards and sections there are, `orders` gives the total and the coupons, and a change
 * to either signal draws the page again. Loading the script asks for the orders, begins listening
 * to the orders' own pages, and renders. Placing is left to `place`, which scrolls to elements of
 * this page by their ids.
 */
import { render } from "preact";
import type { TempOrder } from "../../records/checkout";
import { app } from "../../script/app";
import { t } from "../../script/texts/ru_RU/settlement_stage2";
import { money } from "../../shop/checkout/balance/balanceAmounts";
import { ShippingTime } from "../../shop/checkout/balance/ShippingTime";
import { Promotions } from "../../shop/checkout/Promotions";
import { CheckoutPage } from "../../shop/checkout/several/CheckoutPage";
import { partOf } from "../../shop/checkout/tempOrders/readOrders";
import { BalanceCoupons } from "../../shop/coupons/BalanceCoupons";
import { changeCouponModel } from "../../shop/coupons/couponModel";
import { spentCoupons } from "../../shop/coupons/spentCoupons";
import { NoReturn, PickUpGuideline } from "./Agreements";
import { grandTotal } from "./balanceOrder";
import { batch, chooseCoupon, couponChosen, orders, readAnew, removeCoupon, stored } from "./balanceState";
import { hasPickUp } from "./batch";
import { Card } from "./Card";
import { DetailAmounts, Details } from "./Details";
import { Gifts, GiftsWithAddress } from "./Gifts";
import { hearOrderPages } from "./orderPages";
import { place } from "./place";
import "./settlement_stage2.css";

/**
 * The entries after the spread win over texts of the same name, which gives the shared component
 * this page's wording.
 */
const shippingTexts = { ...t, estimate: t.expect, start_delivery: t.start_delivery_after };

/**
 * What is spent is counted over all orders, though the sheet belongs to a single one. Redeeming a
 * coupon reads the orders again.
 */
const Coupons = ({ order }: { order: TempOrder }) => (
  <BalanceCoupons
    order={order}
    spent={spentCoupons(orders.value, couponChosen.value)}
    t={{ ...t, confirm: t.available }}
    link={t.coupon}
    keepsTick
    onChoose={({ id }) => chooseCoupon(id)}
    onRemove={removeCoupon}
    onRedeem={() => stored.read()}
    onDetails={(coupon) => app.open("coupon_details_win", changeCouponModel({ ...coupon, status: "STATUS_01" }))}
  />
);

/**
 * A courier order can yield several cards with one `tempId`, so a card's key needs `orderNum` too.
 * The choice of a gift address appears under the same condition as in `firstGap`, more than one
 * bearer: if only one of the two changed, the customer could be asked for something that the page
 * doesn't show.
 */
function Checkout() {
  const { cards, details, courier, giftBearers, noReturn } = batch.value;
  // The sheet lists the coupons of one order: of one that has a coupon, else of the courier's.
  const withCoupon = [courier, ...orders.value].find((order) => order?.couponId) ?? courier ?? orders.value[0];
  return (
    <CheckoutPage stored={stored} toPay={money(grandTotal(orders.value))} t={t} onLoad={readAnew} onPlace={place}>
      {cards.map((card) => (
        <Card key={`${card.order.tempId} ${card.part.orderNum}`} card={card} />
      ))}
      {details && <Details part={details} gifts={<Gifts />} />}
      {giftBearers.length > 1 && <GiftsWithAddress />}
      {courier && <Promotions class="card" order={courier} heading={t.promotion_information} />}
      {withCoupon && <Coupons order={withCoupon} />}
      {details && <DetailAmounts part={details} />}
      {courier && <ShippingTime part={partOf(courier)} t={shippingTexts} />}
      {noReturn.length > 0 && <NoReturn names={noReturn} />}
      {hasPickUp(batch.value) && <PickUpGuideline />}
    </CheckoutPage>
  );
}

readAnew();
// Called once, outside the component: within it, each drawing would add the listeners again.
hearOrderPages();

render(<Checkout />, document.body);
