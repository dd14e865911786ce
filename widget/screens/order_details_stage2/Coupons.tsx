/*
 * Shows the coupons of one order and passes on what the customer does with them. Choosing and
 * removing take the same path: the change goes to the shared order code, with tellCheckout handed
 * along to announce the result as an event. Redeeming a code only reads the order again.
 */
import { signal } from "@preact/signals";
import type { TempOrder } from "../../records/checkout";
import type { Coupon } from "../../records/customer";
import { app } from "../../script/app";
import { t } from "../../script/texts/ru_RU/order_details_stage2";
import { chooseCoupon, couponName, order as held, stored } from "../../shop/checkout/confirmation/confirmation";
import { BalanceCoupons } from "../../shop/coupons/BalanceCoupons";
import { couponMoment, rangeColour } from "../../shop/coupons/CouponToTick";
import { changeCouponModel } from "../../shop/coupons/couponModel";
import { spentCoupons } from "../../shop/coupons/spentCoupons";
import { params, part } from "./shownOrder";

/**
 * The screen's texts spell the key avilable, while the shared part reads available.
 */
const texts = { ...t, available: t.avilable, select: t.choice, detail: t.details };

/**
 * Starts from the page parameter and is only ever turned on here: removing a coupon counts as a
 * choice too.
 */
const couponChosen = signal(params.couponChosen ?? false);

function tellCheckout(): void {
  couponChosen.value = true;
  const order = held.peek();
  if (!order) return;
  const { tempId, couponId, price } = order;
  // The price of the shown part goes first; the whole order's price serves if there is no part.
  const activityPrice = part.peek()?.price ?? price;
  app.events.send("couponStage2Change", { tempId, couponId, couponName: couponName(), activityPrice });
}

/**
 * The details window reads only the coupon's model. The other fields are among its agreed page parameters, so they are
 * sent too.
 */
function openDetails(coupon: Coupon): void {
  // Hides the imported page parameters inside this function. The fields after the spread win over
  // those of the same name in the model.
  const params = {
    ...changeCouponModel({ ...coupon, status: "STATUS_01" }),
    aTitle: coupon.name,
    aFaceValue: coupon.benefit,
    aStartTime: couponMoment(coupon.startDate),
    aEndTime: couponMoment(coupon.endDate),
    couponStatus: coupon.rangeType === "EXPRESS" ? t.express_distribution_special : t.shop_general,
    bgColorParam: rangeColour(coupon),
  };
  app.open("coupon_details_win", params);
}

export function Coupons({ order }: { order: TempOrder }) {
  return (
    <BalanceCoupons
      order={order}
      spent={spentCoupons([order], couponChosen.value)}
      t={texts}
      link={order.coupons.length > 0 ? t.edit : undefined}
      onChoose={(choice) => chooseCoupon(choice, tellCheckout)}
      onRemove={() => chooseCoupon({ id: "", name: "" }, tellCheckout)}
      onRedeem={() => stored.read()}
      onDetails={openDetails}
    />
  );
}
