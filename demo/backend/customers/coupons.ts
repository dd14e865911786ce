/** A customer's coupons, and the codes that bring new ones. */
import type { Coupon as CouponRecord, CouponStatus } from "../../../widget/records/customer";
import { answer, forCustomer, type Handlers, refuse } from "../call";
import { challengeKey, passesCouponSlider } from "../member/sliders";
import { type Coupon, type CouponKind, type Customer, newId, type World } from "../world";

/**
 * Dates, value and terms stand on the kind, which many coupons may share; the coupon itself knows
 * its owner and whether it is spent.
 */
export interface OwnedCoupon {
  coupon: Coupon;
  kind: CouponKind;
}

/**
 * A coupon whose kind can't be found is passed over in silence.
 */
export const couponsOf = (world: World, customer: Customer): OwnedCoupon[] =>
  world.coupons.flatMap((coupon) => {
    const kind = world.couponKinds.find(({ id }) => id === coupon.kind);
    return kind && coupon.customer === customer.id ? [{ coupon, kind }] : [];
  });

export const couponOf = (world: World, customer: Customer, id: string): OwnedCoupon | undefined =>
  couponsOf(world, customer).find(({ coupon }) => coupon.id === id);

/**
 * Being spent outranks being over: a used coupon stays STATUS_02 after its kind has ended. The
 * moment `toAt` itself already counts as over.
 */
export function couponStatus({ coupon, kind }: OwnedCoupon, now: number): CouponStatus {
  if (coupon.usedBy) return "STATUS_02";
  return kind.toAt <= now ? "STATUS_03" : "STATUS_01";
}

export function couponRecord({ coupon, kind }: OwnedCoupon, now: number): CouponRecord {
  const membership = kind.kind === "gift";
  return {
    couponId: coupon.id,
    id: coupon.id,
    couponName: kind.name,
    name: kind.name,
    benefit: kind.face,
    rangeType: kind.range,
    webType: membership ? "store" : "",
    status: couponStatus({ coupon, kind }, now),
    startDate: kind.fromAt,
    endDate: kind.toAt,
    description: kind.terms,
    seq: membership ? "1" : "",
    userCouponId: coupon.id,
    verifyCodeMd5: "",
  };
}

/**
 * Each demand stores a new key and takes back an earlier pass, so a slider answer has to fit the
 * latest key.
 */
function demandSlider(customer: Customer): Response {
  const key = challengeKey();
  customer.couponSlider = { key, passed: false };
  return refuse("", "Подтвердите, что вы не робот.", [{ key }]);
}

export const couponHandlers: Handlers = {
  listOfCoupons: forCustomer(({ world, now, customer, body }) => {
    const asked = couponsOf(world, customer).filter((owned) => couponStatus(owned, now) === body.text("status"));
    // Without a page size everything goes on one page. With size 10, page 2 starts at index 10;
    // the total in the answer counts all matching coupons, not just those of the page.
    const size = body.number("pageSize") || asked.length;
    const start = ((body.number("page") || 1) - 1) * size;
    const page = asked.slice(start, start + size).map((owned) => couponRecord(owned, now));
    return answer(page, asked.length);
  }),

  exchangeCoupon: forCustomer(({ world, now, customer, args: [code = ""] }) => {
    // Codes are stored in capitals, so " sale300 " finds SALE300.
    const promo = world.promoCodes.find((one) => one.code === code.trim().toUpperCase());
    const kind = world.couponKinds.find(({ id }) => id === promo?.kind);
    if (!promo || !kind) return refuse("", "Такого промокода нет. Проверьте, правильно ли он введен.");
    if (promo.usedBy.includes(customer.id)) return refuse("", "Вы уже использовали этот промокод.");
    if (kind.toAt <= now) return refuse("", "Срок действия промокода истек.");
    // Asked last, so that nobody has to solve the slider for a code that would be refused anyway.
    if (promo.guarded && !customer.couponSlider?.passed) return demandSlider(customer);
    // A pass is good for one exchange; the next guarded code demands a new one.
    delete customer.couponSlider;
    promo.usedBy.push(customer.id);
    world.coupons.push({ id: newId(world), customer: customer.id, kind: kind.id });
    return answer([]);
  }),

  // Makes sense only after `exchangeCoupon` has demanded the slider. A wrong answer brings a new
  // key; a right one just notes the pass, and the code has to be sent again to bring the coupon.
  checkhuakuai: ({ world, body }) => {
    const customer = world.customers.find(({ id }) => id === body.text("account"));
    if (!customer?.couponSlider) return refuse("", "Проверка устарела. Введите промокод еще раз.");
    if (!passesCouponSlider(body.text("sliderPass"), customer.couponSlider.key)) return demandSlider(customer);
    customer.couponSlider.passed = true;
    return answer([]);
  },
};
