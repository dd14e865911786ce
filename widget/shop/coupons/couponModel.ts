/** A coupon as lists and details show it. */
import type { Coupon, CouponStatus } from "../../records/customer";
import { writeDate } from "../../script/formats";
import { t as fixed } from "../../script/texts/fixed/coupons";
import { t } from "../../script/texts/ru_RU/coupon_detail";

/**
 * The texts are ready to show: missing dates and descriptions are "" here, so a list needn't check
 * for them.
 */
export interface CouponModel {
  couponId: string;
  couponName: string;
  couponTypeName: string;
  couponTitle: string;
  /** Dates only; the two fields that end in `Ge` have the time of day too. */
  startDate: string;
  endDate: string;
  startDateGe: string;
  endDateGe: string;
  /**
   * Follows the kind and status of the coupon; `CouponToTick` replaces it with a colour for the
   * range.
   */
  couponsColor: string;
  rangeType: string | undefined;
  rangeName: string;
  /** The details show bar code and QR code. */
  isShowCode: boolean;
  description: string;
  benefit: string;
  webType: string | undefined;
  seq: string;
  userCouponId: string;
  status: CouponStatus;
  /**
   * "0" when the coupon has none. `goCouponDetail` sends it as the id of a store coupon.
   */
  verifyCodeMd5: string;
}

/**
 * Both conditions count, and `benefit` is compared as text: "0" without the store type is an
 * ordinary discount.
 */
const isGift = ({ webType, benefit }: Coupon) => webType === "store" && benefit === "0";
const isFreeShipping = ({ benefit }: Coupon) => benefit === t.Free_shipping;

function typeName(coupon: Coupon): string {
  if (isGift(coupon)) return t.voucher;
  return isFreeShipping(coupon) ? t.Free_coupon : t.Full_discount;
}

/**
 * Only an ordinary coupon shows its own name; free shipping and gifts have a fixed title.
 */
function title(coupon: Coupon, name: string): string {
  if (isFreeShipping(coupon)) return t.Free_coupon;
  if (isGift(coupon)) return t.voucher;
  return `${name} ${coupon.rangeType === "PICKUP" ? t.pickup_up : ""}`;
}

/**
 * The expired status is asked first, so that it overrides the colour of the kind.
 */
function colour(coupon: Coupon): string {
  if (coupon.status === "STATUS_03") return "gray";
  if (isFreeShipping(coupon)) return "#EB6876";
  return isGift(coupon) ? "#CFAE47" : "#FF0000";
}

/**
 * Tests the type rather than the truth of the value, so a time of 0 is still written as a date,
 * while null and undefined give "".
 */
const date = (ms: number | null | undefined, pattern: string) =>
  typeof ms === "number" ? writeDate(new Date(ms), pattern) : "";
const day = "DD.MM.YYYY";
const moment = "DD.MM.YYYY HH:mm:ss";

/**
 * Accepts coupons with either set of field names, `couponId` and `couponName` or `id` and `name`,
 * and prefers the first. An absent status becomes STATUS_01.
 */
export function changeCouponModel(coupon: Coupon): CouponModel {
  const { rangeType, webType, startDate, endDate } = coupon;
  const couponName = coupon.couponName || coupon.name || "";
  // Not enough by itself: `isShowCode` also needs a `userCouponId`, so a coupon that has not been
  // assigned to a customer shows no code.
  const hasCode = rangeType === "ONLINE_OFFLINE" || rangeType === "OFFLINE" || webType === "store";
  return {
    couponId: String(coupon.couponId || coupon.id || ""),
    couponName,
    couponTypeName: typeName(coupon),
    couponTitle: title(coupon, couponName),
    startDate: date(startDate, day),
    endDate: date(endDate, day),
    startDateGe: date(startDate, moment),
    endDateGe: date(endDate, moment),
    couponsColor: colour(coupon),
    rangeType,
    rangeName: !rangeType || rangeType === "OFFLINE" ? fixed.in_stores : fixed.online,
    isShowCode: hasCode && Boolean(coupon.userCouponId),
    description: coupon.description ?? "",
    benefit: coupon.benefit ?? "",
    webType,
    seq: String(coupon.seq ?? ""),
    userCouponId: String(coupon.userCouponId ?? ""),
    status: coupon.status || "STATUS_01",
    verifyCodeMd5: String(coupon.verifyCodeMd5 || 0),
  };
}
