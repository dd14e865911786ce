/** Why an order can't be placed any more as the customer saw it. The checks run in this order, before anything changes. */
import { refuse } from "../call";
import { exceededLimit } from "../cart/limits";
import { couponStatus, type OwnedCoupon } from "../customers/coupons";
import { givesPickup } from "../onSale";
import { fits, type Price } from "../price";
import { pieces, warehouse } from "../stock";
import { type Customer, productOfSku, skuOf, storeOf, type TempOrder, type World } from "../world";
import { depositSale } from "./deposit";
import { isPrepaidOnly } from "./parcel";
import { isShort } from "./shortage";
import { refuseGoods } from "./start";

/**
 * One temporary order with its fresh price and the customer's claims about coupon, promotions and
 * gifts.
 */
export interface Entry {
  order: TempOrder;
  price: Price;
  /** Id of the coupon that the request names, or "". */
  couponId: string;
  /**
   * May be missing although `couponId` is set; `couponsGone` then refuses the entry as invalid.
   */
  coupon?: OwnedCoupon;
  /** Promotions that the customer was promised. */
  promised: string[];
  /** SKUs of the chosen gifts, as far as they are on offer. */
  gifts: string[];
}

/**
 * What the checks may look at. All entries are judged together, since stock, limits, coupons and
 * the sum reach across orders.
 */
export interface Checkout {
  world: World;
  customer: Customer;
  entries: Entry[];
  /** What the customer agreed to pay, in kopecks. */
  agreed: number;
  /**
   * One moment for the whole request, so that sales and coupons can't run out between two checks.
   */
  now: number;
}

/**
 * Undefined means that the check has no objection.
 */
type Check = (checkout: Checkout) => Response | undefined;

/**
 * Flattens the lines of all entries and gives each line its order's way, which the line alone
 * doesn't hold.
 */
const linesOf = ({ entries }: Checkout) =>
  entries.flatMap(({ order }) => order.lines.map((line) => ({ ...line, way: order.way })));

/** The first refusal that a list yields. */
function first<T>(items: T[], refusal: (item: T) => Response | undefined): Response | undefined {
  // Stops at the first refusal, so the order of the items decides which message the customer sees.
  for (const item of items) {
    const refused = refusal(item);
    if (refused) return refused;
  }
  return undefined;
}

const blocked: Check = ({ customer }) =>
  customer.blocked ? refuse("OD_BLACKUSER", "Заказ не может быть оформлен. Обратитесь в службу поддержки.") : undefined;

const incomplete: Check = ({ world, entries }) =>
  first(entries, ({ order }) => {
    // Covers pick-up points as well as homes: anything not collected in a store.
    const toHome = order.way.distribution !== "PICKUP";
    const { lastName, firstName, phone } = order.person ?? {};
    // A point needs a separate recipient with both names and a phone; a home address carries its
    // own.
    if (order.point && !(lastName && firstName && phone)) return refuse("OD_EMPTY_FIELD", "Укажите получателя.");
    // Delivery needs a destination, either a point or a home, and a carrier as well.
    if (toHome && !((order.point || order.home) && order.carrier)) {
      return refuse("OD_EMPTY_FIELD", "Выберите адрес и службу доставки.");
    }
    // Cash is refused for a deposit, or as soon as one product in the order doesn't allow it.
    const cashRefused = order.payMethod === "cash" && isPrepaidOnly(world, order);
    return cashRefused ? refuse("", "В заказе есть товар, доступный только по предоплате.") : undefined;
  });

const noPickup: Check = (checkout) =>
  first(linesOf(checkout), ({ sku, way }) => {
    if (way.distribution !== "PICKUP") return undefined;
    // An unknown product passes this check, but an unknown store is refused below, with an empty
    // name.
    const product = productOfSku(checkout.world, sku);
    const store = storeOf(checkout.world, way.store);
    if (product && !product.pickup) {
      return refuse("OD_PD_NOT_PICK", "Товар нельзя забрать в магазине.", [], { fullName: product.fullName });
    }
    if (store && givesPickup(store)) return undefined;
    return refuse("OD_STORE_NOT_PICK", "Магазин не выдает заказы.", [], { storeName: store?.name ?? "" });
  });

const goodsGone: Check = (checkout) => {
  const lines = linesOf(checkout);
  const { world, entries, now } = checkout;
  const gone = first(entries, ({ order }) => {
    // A deposit order needs a presale that is running now; one started earlier is refused once
    // that has ended.
    const takesDeposit = depositSale(world, order.lines, now) !== undefined;
    if (order.depositOf && !takesDeposit) return refuse("OD_PD_DELIST", "Предзаказ на этот товар закончился.");
    return refuseGoods(world, order.lines, now, order.depositOf !== undefined);
  });
  if (gone) return gone;
  // Stock is checked over the lines of all entries at once, because orders that fit one by one may
  // together ask for too much.
  return isShort(world, lines) ? refuse("OD_INVENTORY_EMPTY", "Некоторых товаров нет в наличии.") : undefined;
};

/**
 * Compares with what `rememberPrices` stored. The match is exact, so a price that fell from 10000
 * to 9000 refuses just like one that rose.
 */
const newPrices: Check = (checkout) =>
  linesOf(checkout).some(({ sku, priceSeen }) => skuOf(checkout.world, sku)?.price !== priceSeen)
    ? refuse("OD_PD_PRICE_CHANGE", "Цена на некоторые товары изменилась.")
    : undefined;

const promotionsOver: Check = ({ world, entries }) =>
  first(entries, ({ price, promised, gifts }) => {
    // Every promised promotion must still apply. One that is new since then doesn't refuse here,
    // though it may change the sum.
    if (!promised.every((id) => price.promotions.some((promotion) => promotion.id === id))) {
      return refuse("OD_DROOL_ACTIVITY_CHANGE", "Специальное предложение закончилось.");
    }
    // No chosen gifts means nothing to check, as `every` holds for an empty list.
    if (gifts.every((sku) => pieces(world, sku, warehouse) > 0)) return undefined;
    return refuse("OD_DROOL_GIFT_ACTIVITY_CHANGE", "Выбранный подарок закончился.");
  });

const couponsGone: Check = ({ world, entries, now }) =>
  first(entries, ({ order, price, couponId, coupon }) => {
    if (!couponId) return undefined;
    // An unused coupon has no `usedBy`, so no order is found for it.
    const spentOn = world.orders.find(({ id }) => id === coupon?.coupon.usedBy);
    // `usedBy` is set only on placing, so a coupon named by two entries of one request has to be
    // caught by counting.
    const twice = entries.filter((entry) => entry.couponId === couponId).length > 1;
    if (spentOn?.status === "UNPAID" || twice) {
      return refuse("COUPON_STATUS_HAS_USED_NOT_PAY", "Купон использован в другом заказе, который еще не оплачен.");
    }
    // Comes after the unpaid case, so that a coupon held by an unpaid order gets its more exact
    // message.
    if (!coupon || couponStatus(coupon, now) !== "STATUS_01") {
      return refuse("COUPON_IS_INVALID", "Купон больше не действует.");
    }
    // The coupon is measured against `total`, not against `account`, the amount to pay.
    if (fits(coupon.kind, order.way, price.total, now)) return undefined;
    return refuse("OD_DROOL_COUPON_CHANGE", "Купон не подходит к этому заказу.");
  });

const rulesChanged: Check = (checkout) => {
  const { world } = checkout;
  const lines = linesOf(checkout);
  if (exceededLimit(world, lines)) return refuse("MATCH_PURCHASE_RULE", "Некоторых товаров можно купить меньше.");
  // A bundle must still exist with the same `number`: a line holding 3 is refused when the bundle
  // now says 4.
  const sameBundle = ({ bundle }: (typeof lines)[number]) =>
    !bundle || world.bundles.some(({ id, number }) => id === bundle.id && number === bundle.number);
  if (lines.every(sameBundle)) return undefined;
  return refuse("BUNDLED_ERROR_MSG_QTY_NOT_MATCH", "Условия набора изменились.");
};

/** Whatever else has changed, such as a delivery fee, shows in the sum. */
const newSum: Check = ({ entries, agreed }) =>
  entries.reduce((sum, { price }) => sum + price.account, 0) === agreed
    ? undefined
    : refuse("OD_PAYMENT_PRICE_CHANGE", "Сумма заказа изменилась.");

/**
 * The order matters: a changed price usually changes the sum too, and `newPrices` names that cause
 * before `newSum` would report just a different amount.
 */
const checks = [blocked, incomplete, noPickup, goodsGone, newPrices, promotionsOver, couponsGone, rulesChanged, newSum];

/**
 * Reuses `first` with the checks themselves as the list, so later checks don't run after a
 * refusal.
 */
export const refusePlacing = (checkout: Checkout): Response | undefined => first(checks, (check) => check(checkout));

/** Goods, price and way of delivery were settled with the deposit. */
export const refuseBalance = (checkout: Checkout): Response | undefined =>
  first([blocked, promotionsOver, couponsGone, newSum], (check) => check(checkout));
