/** What a parcel costs: the only place that adds up money. */
import type { PayMethod } from "../../widget/records/checkout";
import { depositPrice } from "./checkout/deposit";
import { provinceOf } from "./places/gazetteer";
import {
  type CarrierCode,
  type CouponKind,
  type OrderPrice,
  type Promotion,
  productOfSku,
  skuOf,
  type Way,
  type World,
} from "./world";

export interface Goods {
  way: Way;
  lines: { sku: string; quantity: number }[];
}

/** A pick-up point costs the same, whoever brings the parcel there. */
type Bringer = CarrierCode | "point";

export interface Parcel extends Goods {
  /** Province or town that it goes to. */
  region: string;
  payMethod: PayMethod;
  /**
   * Left out while the customer has not chosen; the fee then has no carrier's reduction.
   */
  carrier?: Bringer;
  coupon?: CouponKind;
  /** Id of the pre-sale whose deposit this is. */
  depositOf?: string;
}

interface PricedLine {
  /** Price × quantity. */
  sum: number;
  /**
   * Kopecks off the whole line, not off each piece.
   */
  reduction: number;
}

interface GoodsPrice {
  lines: PricedLine[];
  /**
   * Those that apply, including gifts and free delivery, which take nothing off the lines.
   */
  promotions: Promotion[];
  total: number;
  discount: number;
  /**
   * Reductions of kind "app", kept apart from the discount. The lines' reductions contain both.
   */
  additional: number;
}

export const sumOf = (numbers: number[]) => numbers.reduce((sum, number) => sum + number, 0);

/** Parts of an amount in proportion to the shares, in whole kopecks; the rest goes to the last that has a share. */
export function spread(amount: number, shares: number[]): number[] {
  const whole = sumOf(shares);
  // Rounding down means the parts can fall short of the amount but not exceed it. 1000 over 200
  // and 100 gives 666 and 333, and the kopeck left over makes the last part 334.
  const parts = shares.map((share) => (whole === 0 ? 0 : Math.floor((amount * share) / whole)));
  // With no share above zero this is -1, which matches no index, so the amount is not handed out.
  const last = shares.findLastIndex((share) => share > 0);
  return parts.map((part, index) => (index === last ? part + amount - sumOf(parts) : part));
}

/**
 * Adds to earlier reductions and returns new lines, so several promotions and a coupon can follow
 * one another.
 */
const reduced = (lines: PricedLine[], parts: number[]): PricedLine[] =>
  lines.map((line, index) => ({ ...line, reduction: line.reduction + (parts[index] ?? 0) }));

/**
 * The start belongs to the period, the end does not.
 */
const runsNow = ({ fromAt, toAt }: { fromAt: number; toAt: number }, now: number) => fromAt <= now && now < toAt;

/** Goods at their prices, less what the promotions take off. */
export function goodsPrice(world: World, { way, lines: parcel }: Goods, now: number): GoodsPrice {
  const skus = parcel.map(({ sku }) => skuOf(world, sku));
  // A sku that the world does not know counts as 0 and keeps its place, since lines, sums and skus
  // are matched by index.
  const sums = parcel.map(({ quantity }, index) => (skus[index]?.price ?? 0) * quantity);
  let lines: PricedLine[] = sums.map((sum) => ({ sum, reduction: 0 }));
  const promotions: Promotion[] = [];
  let discount = 0;
  let additional = 0;

  for (const promotion of world.promotions) {
    const { products, ways, from, kind, value } = promotion;
    if (!runsNow(promotion, now) || !ways.includes(way.distribution)) continue;
    // Uses the full sums, not what earlier promotions left, so the order of promotions does not
    // change what each takes off. No products listed means all goods. Lines not covered stay as 0,
    // which gives them no part of the reduction.
    const covered = sums.map((sum, index) =>
      products.length === 0 || products.includes(skus[index]?.product ?? "") ? sum : 0,
    );
    const sum = sumOf(covered);
    // Goods that are not covered stop the promotion even when its threshold is 0.
    if (sum === 0 || sum < from) continue;
    promotions.push(promotion);
    if (kind === "delivery" || kind === "gift") continue;
    // Value is a percentage for "percent" and kopecks for the other kinds, where it cannot exceed
    // the covered goods.
    const off = kind === "percent" ? Math.round((sum * value) / 100) : Math.min(value, sum);
    if (kind === "app") additional += off;
    else discount += off;
    lines = reduced(lines, spread(off, covered));
  }
  return { lines, promotions, total: sumOf(sums), discount, additional };
}

const worksFor = ({ range }: CouponKind, way: Way) =>
  ["BOTH", "ONLINE_OFFLINE", way.distribution === "PICKUP" ? "PICKUP" : "EXPRESS"].includes(range);

/**
 * The total to compare is that of the goods before any reduction, as price() passes it. A gift
 * coupon does not count here.
 */
export const fits = (coupon: CouponKind, way: Way, total: number, now: number): boolean =>
  coupon.kind !== "gift" && worksFor(coupon, way) && runsNow(coupon, now) && total >= coupon.from;

/**
 * Kopecks added to the province's fee. None is above 0, which is why leaving the carrier out gives
 * the dearest fee.
 */
const carrierDifference: Record<Bringer, number> = { point: -100_00, DPD: 0, BOXBERRY: -50_00, RUPOST: -100_00 };
const bulky = 200_00;
const cashHandling = 100_00;

/** The delivery fee alone. Without a carrier the dearest counts, and an unknown region costs as much as the first. */
export function freight(world: World, { way, lines, region, payMethod, carrier }: Omit<Parcel, "coupon">): number {
  if (way.distribution === "PICKUP") return 0;
  const templates = lines.map(({ sku }) => productOfSku(world, sku)?.template);
  return fee(world, { region, payMethod, templates, ...(carrier && { carrier }) });
}

interface Delivery {
  region: string;
  payMethod: PayMethod;
  carrier?: Bringer;
  /** Delivery templates of the goods. */
  templates: (string | undefined)[];
}

/**
 * The bulky charge is added once, however many goods need it. From a base of 300 roubles, bulky
 * goods with BOXBERRY, paid in cash, cost 300 + 200 - 50 + 100 = 550.
 */
export function fee(world: World, { region, payMethod, carrier, templates }: Delivery): number {
  const base = (provinceOf(world, region) ?? world.provinces[0])?.fee ?? 0;
  return (
    base +
    (templates.includes("2") ? bulky : 0) +
    (carrier ? carrierDifference[carrier] : 0) +
    (payMethod === "cash" ? cashHandling : 0)
  );
}

export interface Price extends OrderPrice {
  lines: PricedLine[];
  promotions: Promotion[];
  /** The coupon that was applied. */
  coupon?: CouponKind;
}

export function price(world: World, parcel: Parcel, now: number): Price {
  const presale = world.presales.find(({ id }) => id === parcel.depositOf);
  // A deposit takes none of the steps below: no promotion, coupon or delivery fee is worked out
  // for it here.
  if (presale) return depositPrice(presale, parcel.lines);
  const goods = goodsPrice(world, parcel, now);
  const { promotions, total, additional } = goods;
  // A coupon that does not fit is dropped without an error; the caller can tell by its absence
  // from the result.
  const coupon = parcel.coupon && fits(parcel.coupon, parcel.way, total, now) ? parcel.coupon : undefined;

  const left = goods.lines.map(({ sum, reduction }) => sum - reduction);
  // Taken from what the promotions left and capped there, so goods cannot fall below zero. A
  // coupon of 2000 roubles on goods for 890 takes 890, and delivery is still paid.
  const couponOff = coupon?.kind === "amount" ? Math.min(coupon.value, sumOf(left)) : 0;
  const lines = reduced(goods.lines, spread(couponOff, left));

  const free = coupon?.kind === "delivery" || promotions.some(({ kind }) => kind === "delivery");
  const delivery = free ? 0 : freight(world, parcel);
  const discount = goods.discount + couponOff;
  // The discount holds the promotions and the coupon, and the lines carry the same reductions, so
  // the lines after reduction plus freight add up to account.
  return {
    lines,
    promotions,
    ...(coupon && { coupon }),
    total,
    discount,
    additional,
    freight: delivery,
    deposit: 0,
    rest: 0,
    account: total - discount - additional + delivery,
  };
}
