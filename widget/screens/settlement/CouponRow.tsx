/*
 * Shows the coupon applied to an order, or a text for its absence, and offers removal and the
 * sheet for promo codes. Both actions go through the checkout's shared state: removal by the
 * order's `tempId`, redeeming by refreshOrders. The row itself holds only whether the sheet is
 * open.
 */
import { useState } from "preact/hooks";
import type { TempOrder } from "../../records/checkout";
import { t } from "../../script/texts/ru_RU/settlement";
import { appliedCoupon } from "../../shop/coupons/appliedCoupon";
import { CouponSheet } from "../../shop/coupons/CouponSheet";
import { declined, refreshOrders, removeCoupon } from "./checkoutState";

/**
 * An order's coupon on its card. Here it can be removed and promo codes redeemed; it is chosen on the order's own page.
 */
export function CouponRow({ order }: { order: TempOrder }) {
  const [open, show] = useState(false);
  const applied = appliedCoupon(order);
  // An order listed in `declined` gets a different text from one that has no coupon for another
  // reason. Reading the signal's value makes the row follow changes to that list.
  const none = declined.value.includes(order.tempId) ? t.no_coupons : t.no_coupons_available;
  return (
    <section class="card-part coupon-row">
      <header>
        <h3 class="heading">{t.coupon}</h3>
        <button type="button" class="link" onClick={() => show(true)}>
          {t.exchange}
        </button>
      </header>
      <p>
        <span class={applied ? undefined : "quiet"}>{applied?.name ?? none}</span>
        {applied && (
          <button type="button" class="link" onClick={() => removeCoupon(order.tempId)}>
            {t.delete}
          </button>
        )}
      </p>
      <CouponSheet open={open} coupons={order.coupons} t={t} onRedeem={refreshOrders} onClose={() => show(false)} />
    </section>
  );
}
