import type { Coupon } from "../../records/customer";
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
  const models = coupons.map((coupon) => changeCouponModel({ ...coupon, status: "STATUS_01" }));
  return (
    <Sheet open={open} onClose={onClose} title={t.coupon}>
      <PromoCodeForm t={t} label={t.input_coupon} onRedeem={onRedeem} onUnanswered={onRedeem} />
      <p class="coupon-count">
        {t.available} ({coupons.length}){t.availableTip}
      </p>
      <CouponList models={models} empty={t.no_info} pageTitle={t.title ?? t.coupon} />
    </Sheet>
  );
}
