import type { Coupon } from "../../records/customer";
import { t as own } from "../../script/texts/fixed/checkout";
import { Sheet } from "../../ui/overlays/Sheet";
import type { CouponTexts } from "./CouponChooser";
import { CouponList } from "./CouponList";
import { changeCouponModel } from "./couponModel";
import { PromoCodeForm } from "./PromoCodeForm";

interface CouponSheetProps {
  open: boolean;
  coupons: Coupon[];
  t: CouponTexts;
  /** A promo code has brought a coupon, or may have if its answer was lost: read the coupons again. */
  onRedeem: () => void;
  onClose: () => void;
}

/** All coupons that the customer has, and a field for a code that brings another one. Nothing is chosen here. */
export function CouponSheet({ open, coupons, t, onRedeem, onClose }: CouponSheetProps) {
  // The retailer's own text says that the code is already used: she would order without the discount.
  const texts = { ...t, exchange_success: own.code_accepted };
  const models = coupons.map((coupon) => changeCouponModel({ ...coupon, status: "STATUS_01" }));
  return (
    <Sheet open={open} onClose={onClose} title={t.coupon}>
      <PromoCodeForm t={texts} label={t.input_coupon} onRedeem={onRedeem} onUnanswered={onRedeem} />
      <p class="coupon-count">
        {t.available} ({coupons.length}){t.availableTip}
      </p>
      {models.length > 0 && <p class="coupon-count">{own.choose_coupon}</p>}
      <CouponList models={models} empty={t.no_info} pageTitle={t.title ?? t.coupon} />
    </Sheet>
  );
}
