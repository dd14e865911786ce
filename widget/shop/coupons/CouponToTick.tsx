import type { Coupon } from "../../records/customer";
import { formatDate } from "../../script/formats";
import { CouponFace } from "./CouponList";
import { changeCouponModel } from "./couponModel";

export interface TickTexts {
  /** The label on a coupon that is valid only for delivery by courier. */
  express_delivery: string;
  period: string;
  select: string;
  selected: string;
  detail: string;
}

interface CouponToTickProps {
  coupon: Coupon;
  ticked: boolean;
  t: TickTexts;
  onTick: () => void;
  onDetails: () => void;
}

const colours: Record<string, string> = { BOTH: "#d6ac2b", EXPRESS: "#eb6876", ONLINE_OFFLINE: "#ff0000" };

/** On the balance screens, the colour of a coupon shows where it is valid. */
export const rangeColour = ({ rangeType = "" }: Coupon): string | undefined => colours[rangeType];
export const couponMoment = (ms: Coupon["startDate"]): string => formatDate(ms, "YYYY/MM/DD HH:mm:ss");

/** One of the coupons that a balance can be paid with. */
export function CouponToTick({ coupon, ticked, t, onTick, onDetails }: CouponToTickProps) {
  const face = {
    ...changeCouponModel({ ...coupon, status: "STATUS_01" }),
    couponsColor: rangeColour(coupon) ?? "",
    couponTypeName: coupon.rangeType === "EXPRESS" ? t.express_delivery : "",
  };
  return (
    <li class="coupon to-tick">
      <CouponFace model={face} />
      <div class="coupon-terms">
        <h3>{coupon.name}</h3>
        <p class="note">
          {t.period} {couponMoment(coupon.startDate)}-{couponMoment(coupon.endDate)}
        </p>
        <p class="coupon-actions">
          <button type="button" class="link" onClick={onDetails}>
            {t.detail}
          </button>
          <button type="button" class="chip" aria-pressed={ticked} onClick={onTick}>
            {ticked ? t.selected : t.select}
          </button>
        </p>
      </div>
    </li>
  );
}
