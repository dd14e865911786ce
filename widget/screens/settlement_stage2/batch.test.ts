/*
 * Checks how a batch of orders becomes a page, in which order missing choices are asked for, and
 * what the placing request holds. The orders are built from samples by `order`, then passed
 * through `batchOf` and `firstGap`, or straight to `balanceOrder`. No page is drawn and no back
 * end is called.
 */
import { expect, test } from "vitest";
import type { Distribution } from "../../records/cart";
import type { TempOrder } from "../../records/checkout";
import { partOf } from "../../shop/checkout/tempOrders/readOrders";
import { sampleLine, sampleOrder, samplePrice } from "../../shop/checkout/tempOrders/sampleOrder";
import { takeGift } from "../../shop/gifts/gifts";
import { balanceOrder } from "./balanceOrder";
import { batchOf, firstGap, type Settled } from "./batch";

const { summaryInfo, productDetailInfo } = sampleLine();
const goods = (name: string, isNoReasonToReturn: "Y" | "N") =>
  sampleLine({
    summaryInfo: { ...summaryInfo, isNoReasonToReturn },
    productDetailInfo: { ...productDetailInfo, name },
  });

/**
 * The distribution doubles as `tempId`, so a gap can be recognised by "PICKUP". The parts are
 * copies of one part that differ only in `orderNum`, counted from "0".
 */
function order(distribution: Distribution, parts = 1, more: Partial<TempOrder> = {}, lines = [goods("Плед", "Y")]) {
  const one = sampleOrder({ distribution, tempId: distribution, ...more }, lines);
  return { ...one, orders: Array.from({ length: parts }, (_, at) => ({ ...partOf(one), orderNum: String(at) })) };
}

// A courier order with a single part gets the detailed view and no card, even beside a pick-up
// order; with two parts it gets a card for each. A lone card has no number in its title. The last
// case fixes the sequence: SITE_SEND, then pick-up, then the courier's parts.
test.each([
  [[order("EXPRESS")], true, []],
  [[order("EXPRESS", 2)], false, ["ORDER1 -Home Delivery", "ORDER2 -Home Delivery"]],
  [[order("PICKUP")], false, ["Pick-up"]],
  [[order("SITE_SEND")], false, ["Direct delivery"]],
  [[order("EXPRESS"), order("PICKUP")], true, ["Pick-up"]],
  [[order("PICKUP"), order("PICKUP")], false, ["ORDER1 -Pick-up", "ORDER2 -Pick-up"]],
  [
    [order("EXPRESS", 2), order("PICKUP"), order("SITE_SEND")],
    false,
    ["ORDER3 -Direct delivery", "ORDER2 -Pick-up", "ORDER1 -Home Delivery", "ORDER2 -Home Delivery"],
  ],
])("the page of batch %#", (orders, written, titles) => {
  const { details, cards } = batchOf(orders);
  expect([details !== undefined, cards.map(({ title }) => title)]).toEqual([written, titles]);
});

test("goods that can't be returned are named once", () => {
  // The first name stands on two lines of both parts, four times in all, yet is expected once. The
  // returnable goods are left out.
  const lines = [goods("Парка", "N"), goods("Плед", "Y"), goods("Парка", "N")];
  expect(batchOf([order("EXPRESS", 2, {}, lines), order("PICKUP", 1, {}, [goods("Шарф", "N")])]).noReturn).toEqual([
    "Парка",
    "Шарф",
  ]);
});

const sku = { productId: "1", productName: "", colorCode: "", colorAlias: "a", sizeAlias: "M", quantity: 1 };
const offer = { activityId: "8", productCode: "M1", productName: "Сумка", giftAll: [sku] };
const gift = takeGift(offer, sku, "");

test("what lacks is asked for in order", () => {
  // Two parts mean two possible addresses for the gift, so this order can also lack a gift
  // address.
  const courier = order("EXPRESS", 2, { giftActivities: [offer] }, [goods("Парка", "N")]);
  const named = sampleOrder({ distribution: "PICKUP" }, [], { userName: "Ёлкин Пётр", userPhone: "+79001112233" });
  let settled: Settled = { gifts: [], guideline: false, noReturn: false, giftAddress: false };
  // No gift is chosen either, but the missing person comes first.
  expect(firstGap(batchOf([courier, order("PICKUP")]), settled)).toEqual({ at: "person", tempId: "PICKUP" });

  // Each step adds one choice to those before it, so each gap has to give way to the next. The
  // empty first step shows the gap before anything is chosen.
  const steps = [{}, { gifts: [gift] }, { guideline: true }, { noReturn: true }, { giftAddress: true }];
  const gaps = steps.map((step) => {
    settled = { ...settled, ...step };
    return firstGap(batchOf([courier, named]), settled)?.at;
  });
  expect(gaps).toEqual(["gift", "guideline", "noReturn", "giftAddress", undefined]);

  // One part leaves no address to choose, and returnable goods sent by courier need neither tick:
  // the gift alone is enough.
  const lone = batchOf([order("EXPRESS", 1, { giftActivities: [offer] })]);
  expect(firstGap(lone, { gifts: [gift], guideline: false, noReturn: false, giftAddress: false })).toBeUndefined();
});

const plain = { gifts: [], giftAddress: undefined, couponChosen: false };
const best = { optimumCoupon: { couponId: "X", name: "" }, coupons: [{ id: "X" }] };

// An order's own coupon wins. The best one on offer is spent only if the customer has not chosen
// and it is also among the order's coupons; otherwise the request carries "".
test.each([
  [{ ...best, couponId: "7" }, false, "7"],
  [best, false, "X"],
  [best, true, ""],
  [{ ...best, coupons: [] }, false, ""],
])("the coupon of %o, chosen: %s", (coupons, couponChosen, spent) => {
  const { orderInfos } = balanceOrder([order("EXPRESS", 1, coupons)], { ...plain, couponChosen }, 0);
  expect(orderInfos[0]?.couponsId).toBe(spent);
});

test("the deposit is taken off, and the gift address goes with the first entry", () => {
  // The first order leaves 100 + 5 - 30 - 10 = 65 and the second adds 10.1 + 20.25 = 30.35, which
  // makes the expected 95.35.
  const price = { ...samplePrice, total: 100, freight: 5, deposit: 30, discount: 10 };
  const small = { ...samplePrice, total: 10.1, freight: 20.25, discount: 0 };
  const orders = [order("PICKUP", 1, { price }), order("EXPRESS", 2, { price: small, giftActivities: [offer] })];
  const { orderInfos, ...body } = balanceOrder(
    orders,
    { ...plain, gifts: [gift], giftAddress: { name: "Анна", code: "1" } },
    5,
  );
  expect(body).toEqual({ creationTime: 5, totalAccount: "95.35", flashCart: false });
  // There is one entry for each order, not for each part. The gift stays with the courier order
  // that offers it, while the address goes to the first entry and loses its `code`.
  expect(orderInfos.map(({ gifts, giftAddress }) => [gifts.length, giftAddress])).toEqual([
    [0, { name: "Анна" }],
    [1, undefined],
  ]);
  // Checked apart, since `toEqual` would let a key with an undefined value pass.
  expect(orderInfos[0]).not.toHaveProperty("deliveryDate");
});
