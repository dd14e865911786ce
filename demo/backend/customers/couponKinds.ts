/** The coupons that the shop has given out, and the codes that bring one. */

import { day } from "../../durations";
import type { Coupon, CouponKind, PromoCode, World } from "../world";
import { anna } from "./people";

/**
 * Takes the place of the face that `kind` would derive, which for a coupon without a value would
 * be "0".
 */
const freeDelivery = "БЕСПЛАТНАЯ ДОСТАВКА";

/**
 * Dates are counted from `now`, so the same coupons are running or over whenever the world is
 * born.
 */
export function bornCoupons(now: number): Pick<World, "couponKinds" | "coupons" | "promoCodes"> {
  // Values are in kopecks and the face in roubles: 300_00 gives "300". `facts` is spread last, so
  // whatever a coupon states itself beats the defaults and the derived face.
  const kind = (id: string, name: string, facts: Partial<CouponKind>): CouponKind => ({
    id,
    name,
    face: String((facts.value ?? 0) / 100),
    range: "BOTH",
    kind: "amount",
    value: 0,
    from: 0,
    fromAt: now - 10 * day,
    toAt: now + 20 * day,
    terms: "Один купон на один заказ. Скидка не распространяется на доставку.",
    ...facts,
  });
  // 8307 ended ten days before `now`, to have one that is over. 8308 and 8309 belong to nobody at
  // first and are reached through the codes below.
  const couponKinds: CouponKind[] = [
    kind("8301", "300 руб. на любой заказ", { value: 300_00 }),
    kind("8302", "Бесплатная доставка", { kind: "delivery", range: "EXPRESS", face: freeDelivery }),
    kind("8303", "200 руб. при самовывозе", { range: "PICKUP", value: 200_00 }),
    kind("8304", "500 руб. при покупке от 3000 руб.", { range: "ONLINE_OFFLINE", value: 500_00, from: 3000_00 }),
    kind("8305", "250 руб. в магазинах", { range: "OFFLINE", value: 250_00 }),
    kind("8306", "Подарок в магазине", { kind: "gift", range: "OFFLINE", terms: "Покажите купон на кассе." }),
    kind("8307", "150 руб. к празднику", { value: 150_00, fromAt: now - 40 * day, toAt: now - 10 * day }),
    kind("8308", "300 руб. по промокоду", { value: 300_00 }),
    kind("8309", "500 руб. по промокоду", { value: 500_00 }),
    kind("8310", "100 руб. за первый заказ", { value: 100_00 }),
  ];
  const annas = ["8301", "8302", "8303", "8304", "8305", "8306", "8307"];
  // Ids run from 8401 to 8407 in the order of the list. One of these seven is over, which leaves
  // six to use; the tests count on that.
  const coupons: Coupon[] = annas.map((id, index) => ({ id: String(8401 + index), customer: anna, kind: id }));
  // Spent on an order too old to be listed.
  coupons.push({ id: "8410", customer: anna, kind: "8310", usedBy: "6000000001" });
  // OLD100 leads to the kind that is over, so exchanging it is refused; GUARD500 asks for the
  // slider first.
  const promoCodes: PromoCode[] = [
    { code: "SALE300", kind: "8308", guarded: false, usedBy: [] },
    { code: "OLD100", kind: "8307", guarded: false, usedBy: [] },
    { code: "GUARD500", kind: "8309", guarded: true, usedBy: [] },
  ];
  return { couponKinds, coupons, promoCodes };
}
