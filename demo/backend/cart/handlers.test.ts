/*
 * Drives the cart endpoints through a signed-in Visitor and checks both the replies and the cart
 * that is read back afterwards. Most tests work in Gleb's cart, which has to start empty because
 * they compare its whole content; those that need a filled cart sign in as Anna instead. Refusals
 * are told by their msgCode, and several tests read the cart again to see that a refused request
 * changed nothing.
 */
import { beforeEach, describe, expect, test } from "vitest";
import type { BundleCheckResult, CartLine, PromotionResult } from "../../../widget/records/cart";
import { annasPhone, Visitor } from "../visitor";

/**
 * The quantity is left out because the tests add their own. The socks have a limit of 3 for one
 * customer, which the limit tests exceed by one.
 */
const dress = { productCode: "M100101", productId: "1001010902", distribution: "EXPRESS", distributionId: "" };
const socks = { productCode: "M100115", productId: "1001150901", distribution: "EXPRESS", distributionId: "" };
const gleb = "9123456786";

let visitor: Visitor;
// A fresh visitor for each test, so signing in as someone else in one doesn't carry over to the
// next.
beforeEach(async () => {
  visitor = await new Visitor().signIn(gleb);
});

const cart = async () => (await visitor.ask<CartLine>("cart")).resp;
/**
 * Takes several lines because the endpoint gets a list, and returns the reply so that refusals can
 * be checked.
 */
const insert = (...lines: object[]) => visitor.ask("productInsert", lines);

test("Anna's cart has a line of every kind", async () => {
  // Replaces the sign-in from beforeEach, so the cart read next is Anna's.
  await visitor.signIn(annasPhone);
  const lines = await cart();
  // The order of the lines is checked as well. A line for delivery has no store, hence the two
  // spaces in a row.
  expect(lines.map(({ productCode, distributionId, status }) => `${productCode} ${distributionId} ${status}`)).toEqual([
    "M100101  CHECK_SUCCESS",
    "M100104  CHECK_SUCCESS",
    "M100105  CHECK_SUCCESS",
    "M100115  CHECK_SUCCESS",
    "M100117  CHECK_PRODUCT_STOCK_IS_ZERO",
    "M100103  CHECK_PRODUCT_STOCK_IS_ZERO",
    "M100108  CHECK_PRODUCT_IS_INACTIVE",
    "M100112  PRODUCT_IS_DELIST_AUTOLIST",
    "M100114  CHECK_SUCCESS",
    "M100120  CHECK_SUCCESS",
    "M100101 9001 CHECK_SUCCESS",
    "M100101 9002 CHECK_SUCCESS",
    "M100102 9005 SITE_SERVICE_PAUSE",
  ]);
  // The indexes follow the list above: 3 is the socks, 11 the dress at store 9002, which has 2
  // there while 25 can be sent by courier.
  expect(lines[0]).toMatchObject({ limitAmount: 50000, check: false });
  expect(lines[3]).toMatchObject({ check: true, limitNum: 3 });
  expect(lines[5]).toMatchObject({ stock: 0, hasStock: "N" });
  expect(lines[8]).toMatchObject({ preSaleType: "FRONT_MONEY_PRE_SALE" });
  expect(lines[11]).toMatchObject({ noStockPickup: "Y", stock: 2, skuExpressStock: 25 });
});

test("what is put in twice is one line, another way of delivery is another", async () => {
  // The quantity goes as text here and as a number below; both must be understood, or the sum of 3
  // wouldn't come out.
  await insert({ ...dress, quantity: "2" });
  await insert({ ...dress, quantity: 1 }, { ...dress, quantity: 1, distribution: "PICKUP", distributionId: "9001" });
  // The courier line grows from 2 to 3, and the pickup line, though put in later, is listed first.
  expect((await cart()).map(({ quantity, storeName }) => [quantity, storeName])).toEqual([
    [1, "ТЦ Киевский"],
    [3, ""],
  ]);
  // Counts pieces and not lines, 1 + 3. The answer is bare text, so it is read through `call` and
  // not as an envelope.
  expect(await (await visitor.call("getCartCount")).text()).toBe("4");
});

test.each([
  ["more than there are", { ...dress, quantity: 26 }, "CHECK_PRODUCT_STOCK_IS_ZERO"],
  ["above the limit", { ...socks, quantity: 4 }, "MATCH_PURCHASE_RULE"],
  ["an unknown SKU", { ...dress, productId: "1", quantity: 1 }, "CT_INSERT_FAILURE"],
  ["no quantity", { ...dress, quantity: "" }, "CT_INSERT_FAILURE"],
  [
    "a suspended store",
    { ...dress, quantity: 1, distribution: "PICKUP", distributionId: "9005" },
    "SITE_SERVICE_PAUSE",
  ],
])("%s stays out, and so does what came along", async (_, line, code) => {
  // The good line goes first, so it would stay in the cart if lines were saved while the rest were
  // still being checked.
  const reply = await insert({ ...dress, quantity: 1 }, line);
  expect(reply).toMatchObject({ success: false, msgCode: code, resp: [{ context: code }] });
  expect(reply.msg).not.toBe("");
  expect(await cart()).toEqual([]);
});

describe("changing a line", () => {
  const change = async (changes: object) => {
    // Takes the first line of the cart, which is the one put in last. When two lines have been
    // inserted, the second is the one that changes.
    const [line] = await cart();
    return visitor.ask("updateAGood", { cartId: line?.cartId, ...changes });
  };

  test("keeps the way when only the quantity changes", async () => {
    await insert({ ...dress, quantity: 1, distribution: "PICKUP", distributionId: "9002", noStockPickup: "Y" });
    // The way is sent again but without noStockPickup, and the flag must survive. 30 pieces are
    // more than there are, yet the change is saved and only the line's status tells of it.
    await change({ quantity: "30", distribution: "PICKUP", distributionId: "9002" });
    expect(await cart()).toMatchObject([
      { quantity: 30, noStockPickup: "Y", status: "CHECK_PRODUCT_STOCK_IS_ZERO", address: ["7700", "7701", ""] },
    ]);
  });

  test("joins the line that lies there already", async () => {
    await insert({ ...dress, quantity: 1 });
    await insert({ ...dress, quantity: 2, distribution: "PICKUP", distributionId: "9001" });
    // The pickup line with 2 pieces moves to courier delivery, where 1 lies already, and a single
    // line of 3 remains.
    await change({ distribution: "EXPRESS", distributionId: "", storeName: "", address: [] });
    expect(await cart()).toMatchObject([{ quantity: 3, distribution: "EXPRESS", distributionId: "" }]);
  });

  test("is refused above the limit, and without a change of the way", async () => {
    // Exactly the limit is still allowed; one more is refused and must leave the 3 in place.
    await insert({ ...socks, quantity: 3 });
    expect(await change({ quantity: 4 })).toMatchObject({ success: false, msgCode: "MATCH_PURCHASE_RULE" });
    // The same way as the line has, with no quantity beside it, so there is nothing to change.
    const same = { distribution: "EXPRESS", distributionId: "" };
    expect(await change(same)).toMatchObject({ success: false, msgCode: "CT_NOT_CHANGE_DISTRIBUTION" });
    expect(await cart()).toMatchObject([{ quantity: 3 }]);
  });
});

test("lines go one by one, together, or to the favourites", async () => {
  await visitor.signIn(annasPhone);
  const [first, second, third, ...others] = await cart();
  // Three ways out of the cart are tried on one line each, so the remaining lines must be exactly
  // the others, in their old order.
  await visitor.ask("deleteAGood", undefined, first?.cartId);
  await visitor.ask("deleteGoods", { select: [second?.cartId] });
  const favos = [{ productCode: "M100105", skuCode: "1001050902" }];
  await visitor.ask("multInsert", { favos, select: [third?.cartId] });
  expect((await cart()).map(({ cartId }) => cartId)).toEqual(others.map(({ cartId }) => cartId));
  // The line is gone by now, and deleting it a second time is refused.
  expect(await visitor.ask("deleteAGood", undefined, first?.cartId)).toMatchObject({ success: false });
});

test("the price counts the quantities sent, with promotions and gifts but without delivery", async () => {
  const group = (distribution: string, distributionId: string, quantity: number) => ({
    distribution,
    distributionId,
    goods: [{ productId: dress.productId, productCode: dress.productCode, quantity }],
  });
  // Nothing is put in the cart first: the sums come from the request alone. One piece costs 1990
  // with no promotion; two cost 3980, and 398 comes off to give 3582.
  const { resp } = await visitor.ask<PromotionResult>("cartBefore", [
    group("PICKUP", "9001", 1),
    group("EXPRESS", "", 2),
  ]);
  expect(resp).toMatchObject([
    { distributionId: "9001", activities: [], gifts: [], activityPrice: { transfer: 1990 } },
    {
      activities: [{ isFreeExpressActivity: "N" }, {}],
      gifts: [{ productCode: "M100121" }],
      activityPrice: { transfer: 3582 },
    },
  ]);
  expect(resp[1]?.gifts[0]?.giftAll).toHaveLength(5);

  // One piece over the limit of the socks; the request is refused as a whole, without prices.
  const tooMany = { distribution: "EXPRESS", goods: [{ ...socks, quantity: 4 }] };
  expect(await visitor.ask("cartBefore", [tooMany])).toMatchObject({ success: false, msgCode: "MATCH_PURCHASE_RULE" });
});

test("a bundle tells what it lacks", async () => {
  const item = (productCode: string, quantity: number) => ({ productCode, quantity, distribution: "EXPRESS" });
  const check = (...items: object[]) => visitor.ask<BundleCheckResult>("submitBundle", items);
  // 1 + 2 pieces of two products make one full pair and a single piece, so one more is needed. One
  // of each below is a full pair.
  expect(await check(item("M100105", 1), item("M100106", 2))).toMatchObject({
    success: false,
    msgCode: "BUNDLED_ERROR_MSG_QTY_NOT_MATCH",
    resp: [{ alsoNeedBuy: 1 }],
  });
  expect(await check(item("M100105", 1), item("M100106", 1))).toMatchObject({
    success: true,
    resp: [{ alsoNeedBuy: null }],
  });
});
