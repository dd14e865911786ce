/*
 * Runs the checkout from the customer's side: start temporary orders from goods, choose a carrier
 * and perhaps a coupon, read the order, and place it for the sum that was read. Panel calls stand
 * for what happens outside, such as payment, passing time and changed facts. The helpers at the
 * top hold these steps, and their order matters, because a home order can't be placed without a
 * carrier. A fresh visitor for each test keeps stock, coupons and orders from leaking between
 * tests.
 */
import { beforeEach, expect, test } from "vitest";
import type { CartLine } from "../../../widget/records/cart";
import type { CarrierOption, FormalOrderReply, TempOrder, TempOrderIdGroup } from "../../../widget/records/checkout";
import type { ReplyEnvelope } from "../../../widget/records/envelope";
import type { OrderRecord } from "../../../widget/records/orders";
import { isBornOrder } from "../orders/numbers";
import { annasPhone, Visitor } from "../visitor";

const dress = { productCode: "M100101", productId: "1001010902", price: 1990 };
const tshirt = { productCode: "M100105", productId: "1001050902", price: 799 };
const socks = { productCode: "M100115", productId: "1001150901", price: 290 };
const express = { distribution: "EXPRESS", distributionId: "", addressId: "" };
const coupon300 = "8401";
const coupon500From3000 = "8404";
const gift = { activityId: "8204", productCode: "M100121", productId: "1001210902", quantity: 1 };

let anna: Visitor;
beforeEach(async () => {
  anna = await new Visitor().signIn(annasPhone);
});

/**
 * Goods go by courier unless the product given brings its own way, since its fields are spread
 * last.
 */
const start = (...products: object[]) =>
  anna.ask<TempOrderIdGroup>("balance", { map: { products: products.map((product) => ({ ...express, ...product })) } });

/**
 * Leaving out the coupon sends no `couponId` at all, which differs from sending an empty one.
 */
const read = async (tempId: string, couponId?: string): Promise<TempOrder> => {
  const { resp } = await anna.ask<TempOrder>("tempOrders", [{ tempId, couponId }]);
  if (!resp[0]) throw new Error("There is no such order");
  return resp[0];
};

/**
 * Takes the first carrier on offer for the payment method. Called again with "cash" it changes the
 * method of an order that is already prepared.
 */
const chooseCarrier = async (tempId: string, payMethod = "online") => {
  const query = { orders: [{ orderNum: [tempId], city: "7701", payMethod }] };
  const { resp } = await anna.ask<{ expressCompanyInfo: CarrierOption[] }>("expressCompanyAndFees", query);
  const [carrier] = resp[0]?.expressCompanyInfo ?? [];
  const plan = { planMinDeliveryDate: 1, planMaxDeliveryDate: 2 };
  return anna.ask("updateTempOtherInfo", [{ tempId, payMethod, planExpressCompany: carrier?.expressCompany, ...plan }]);
};

/** An order that only waits for its last tap. */
async function ready(...products: object[]): Promise<string> {
  const tempId = (await start(...products)).resp[0]?.tempIds[0] ?? "";
  await chooseCarrier(tempId);
  return tempId;
}

/**
 * Agrees to exactly the sum in the order that was read, so a price that has changed since then
 * makes the placing fail. Fields in `more` replace the defaults.
 */
const place = (order: TempOrder, more: object = {}) =>
  anna.ask<FormalOrderReply>("toFormalOrder", {
    orderInfos: [{ tempId: order.tempId, couponsId: order.couponId, activities: order.activities, gifts: [], ...more }],
    totalAccount: order.price.account.toFixed(2),
    flashCart: true,
  });

/**
 * Hides the orders that the customer has from the start, so the tests see only those they have
 * placed.
 */
const orders = async () =>
  (await anna.ask<OrderRecord>("queryForUserOrders", {}, "1/10")).resp.filter(({ orderId }) => !isBornOrder(orderId));
/**
 * Read off the customer's own cart, so it works only for goods that have a courier line there; for
 * others it is undefined.
 */
const stock = async (sku: string) => {
  const reply = await anna.ask<CartLine>("cart");
  return reply.resp.find(({ productId, distribution }) => productId === sku && distribution === "EXPRESS")?.stock;
};

test("an order from the cart to its payment", async () => {
  const [line] = (await anna.ask<CartLine>("cart")).resp;
  const tempId = (await start({ ...dress, quantity: 2, cartId: line?.cartId })).resp[0]?.tempIds[0] ?? "";
  // 2 × 1990 = 3980; less the promotion's 398 that is 3582, and with 300 for delivery 3882.
  expect(await read(tempId)).toMatchObject({
    payMethod: "online",
    couponId: "",
    price: { total: 3980, discount: 398, freight: 300, account: 3882 },
    orders: [{ addressId: "6001", planExpressCompany: "", products: [{ quantity: 2, productPromotionPrice: 3582 }] }],
  });

  await chooseCarrier(tempId);
  // Here the coupon is stored with the order by its own call, so the next read gets it without
  // naming it: 3882 - 300 = 3582.
  await anna.ask("updateTempCouponInfo", [{ tempId, couponId: coupon300 }]);
  const order = await read(tempId);
  expect(order).toMatchObject({
    couponId: coupon300,
    price: { account: 3582 },
    orders: [{ planExpressCompany: "DPD" }],
  });

  const { resp } = await place(order, { gifts: [gift] });
  const id = resp[0]?.orderId[0] ?? "";
  expect((await anna.state()).orders[0]).toMatchObject({ id, status: "UNPAID", due: 3582 });
  // Placing takes the bought line out of the cart.
  expect((await anna.ask<CartLine>("cart")).resp.map(({ cartId }) => cartId)).not.toContain(line?.cartId);
  // The temporary order is gone after the first placing, so a second tap can't buy twice.
  expect((await place(order)).success).toBe(false);

  // A failed payment comes first on purpose: the order must stay payable afterwards.
  await anna.panel("pay", { orderIds: [id], paid: false });
  await anna.panel("pay", { orderIds: [id], paid: true });
  // The dresses carry both reductions but not the delivery: 3980 - 398 - 300 = 3282. The gift is a
  // line of its own that costs nothing.
  expect(await orders()).toMatchObject([
    {
      orderId: id,
      parentId: resp[0]?.parentId,
      status: "WAIT_SHIP",
      price: { account: 3582 },
      details: [
        { quantity: 2, fees: { totalFee: 3282 } },
        { isGift: "Y", fees: { totalFee: 0 } },
      ],
    },
  ]);
  // The steps must come in this order; at the end none is left to offer.
  for (const step of ["ship", "receive"]) await anna.panel("step", { id, step });
  expect((await anna.state()).orders[0]).toMatchObject({ status: "FINISHED", steps: [] });
});

test("an order that nobody pays gives goods and coupon back", async () => {
  const order = await read(await ready({ ...socks, quantity: 2 }), coupon300);
  await place(order);
  // Stock goes down when the order is placed, not when it is paid: 25 - 2 = 23.
  expect(await stock(socks.productId)).toBe(23);
  // An unpaid order already holds its coupon, so a new order isn't offered it.
  expect((await read(await ready({ ...dress, quantity: 1 }))).coupons.map(({ id }) => id)).not.toContain(coupon300);

  // One hour is enough for the order to lapse, and goods and coupon both return with it.
  await anna.panel("age", { ms: 60 * 60_000 });
  expect(await orders()).toMatchObject([{ status: "CANCELLED" }]);
  expect(await stock(socks.productId)).toBe(25);
  expect((await read(await ready({ ...dress, quantity: 1 }))).coupons.map(({ id }) => id)).toContain(coupon300);
});

test("cash is paid on delivery, costs more and needs no payment now", async () => {
  const tempId = await ready({ ...dress, quantity: 1 });
  await chooseCarrier(tempId, "cash");
  const order = await read(tempId);
  // The same parcel costs 300 when paid online.
  expect(order.price.freight).toBe(400);
  // With no payment to wait for, the interval is 0 and the order goes straight to shipping.
  expect(await place(order)).toMatchObject({ resp: [{ payIntervalMills: 0 }] });
  expect(await orders()).toMatchObject([{ status: "WAIT_SHIP", payTimer: "N" }]);
});

test("one order for each way of delivery, in the order of the goods", async () => {
  const inStore = { distribution: "PICKUP", distributionId: "9002" };
  // Four lines become three orders. Socks and dress for the courier are joined although only one
  // asks for `noStockPickup`, which matters for store orders alone; there the same flag splits the
  // two lines of one store.
  const { resp } = await start(
    { ...dress, ...inStore, quantity: 1 },
    { ...socks, quantity: 1, noStockPickup: "Y" },
    { ...dress, quantity: 1 },
    { ...dress, ...inStore, quantity: 3, noStockPickup: "Y" },
  );
  const found = await Promise.all((resp[0]?.tempIds ?? []).map((id) => read(id)));
  // The orders stand in the sequence in which each way first appears among the goods.
  expect(found.map(({ orders: [order] }) => [order?.siteId, order?.noStockPickup, order?.products.length])).toEqual([
    ["9002", "N", 1],
    ["", "", 2],
    ["9002", "Y", 1],
  ]);
  expect(found[0]).toMatchObject({ price: { freight: 0 }, orders: [{ userName: "Королёва Анна Сергеевна" }] });
});

test("another address has its own fee, and drops a carrier that doesn't go there", async () => {
  const tempId = await ready({ ...dress, quantity: 1 });
  const toNorilsk = { distribution: "EXPRESS", tempId, distributionId: "6005" };
  // The reply holds the new delivery fee alone, not the sum of the order.
  expect((await anna.ask("editAddress", toNorilsk)).resp).toEqual([{ totalAmount: 900 }]);
  const order = await read(tempId);
  expect(order.orders[0]).toMatchObject({ planExpressCompany: "", address: { city: "2401" } });
  // The dropped carrier leaves the order incomplete, so it is refused until another is chosen.
  expect(await place(order)).toMatchObject({ success: false, msgCode: "OD_EMPTY_FIELD" });
  expect(await anna.ask("editAddress", { ...toNorilsk, distributionId: "6006" })).toMatchObject({ success: false });
});

// Each row breaks one rule, so the code tells which check has answered. The dear order, for one,
// comes to 25 × 2490 = 62250. No temporary order may be left behind, hence the empty `resp`.
test.each<[string, object, string, unknown]>([
  ["an old price", { ...dress, price: 1989, quantity: 1 }, "OD_PD_PRICE_CHANGE", ""],
  ["more than there are", { ...dress, quantity: 26 }, "OD_INVENTORY_EMPTY", ""],
  ["a dear order", { productId: "1001010904", price: 2490, quantity: 25 }, "OD_LIMIT_AMOUNT", ""],
  ["more than allowed", { ...socks, quantity: 4 }, "MATCH_PURCHASE_RULE", ""],
  ["goods that are gone", { productId: "1001090902", price: 990, quantity: 1 }, "OD_PD_DELIST", ""],
  ["goods that nobody knows", { productId: "1", price: 1, quantity: 1 }, "OD_PD_INACTIVE", ""],
])("no order begins with %s", async (_, product, code) => {
  expect(await start(product)).toMatchObject({ success: false, msgCode: code, resp: [] });
});

/** Each fact changes while the customer looks at the confirmation. */
test.each<[code: string, what: string, id: string, to: unknown]>([
  ["OD_BLACKUSER", "blocked", annasPhone, true],
  ["OD_INVENTORY_EMPTY", "stock", dress.productId, 0],
  ["OD_PD_DELIST", "state", dress.productCode, "DELIST"],
  ["OD_PD_PRICE_CHANGE", "price", dress.productId, 2090],
  ["OD_DROOL_ACTIVITY_CHANGE", "promotion", "8201", false],
  ["OD_DROOL_GIFT_ACTIVITY_CHANGE", "stock", gift.productId, 0],
  ["COUPON_IS_INVALID", "coupon", coupon500From3000, false],
  ["MATCH_PURCHASE_RULE", "limit", tshirt.productId, 1],
  ["BUNDLED_ERROR_MSG_QTY_NOT_MATCH", "bundle", "8001", 3],
  ["OD_PAYMENT_PRICE_CHANGE", "fee", "7700", 310],
])("%s: placing is refused after a change of %s %s, and nothing happens", async (code, what, id, to) => {
  // The goods are chosen so that every change in the table can bite: 1990 + 2 × 799 = 3588 is
  // enough for the coupon, and the dress and T-shirts touch a promotion, a limit and a bundle.
  const tempId = await ready({ ...dress, quantity: 1 }, { ...tshirt, quantity: 2 });
  const order = await read(tempId, coupon500From3000);
  // Makes sure that coupon and bundle really apply before the change; otherwise a refusal could
  // have another cause.
  expect(order).toMatchObject({
    couponId: coupon500From3000,
    orders: [{ products: [{}, { bundledName: "Пара" }] }],
  });
  await anna.panel("change", { what, id, to });

  // The gift is asked for in each case, because the row that empties its stock needs it.
  const refused = await place(order, { gifts: [gift] });
  expect(refused).toMatchObject({ success: false, msgCode: code });
  // The message must hold Russian text for the customer, not just the code.
  expect(refused.msg).toMatch(/[а-я]/);
  expect(await orders()).toEqual([]);
  // The temporary order outlives the refusal, so the customer can go on with it.
  expect((await read(tempId)).tempId).toBe(tempId);
});

test("a store order tells which product or store no longer hands out", async () => {
  const inStore = { ...dress, quantity: 1, distribution: "PICKUP", distributionId: "9001" };
  const order = await read((await start(inStore)).resp[0]?.tempIds[0] ?? "");
  await anna.panel("change", { what: "store", id: "9001", to: "SUSPENDED" });
  // Such a refusal carries the name of the store beside the code, and for a product its full name.
  expect(await place(order)).toMatchObject({ msgCode: "OD_STORE_NOT_PICK", storeName: "ТЦ Киевский" });
  await anna.panel("change", { what: "pickup", id: dress.productCode, to: false });
  // The store is still suspended here, so this also fixes the sequence: the product is checked
  // before the store.
  expect(await place(order)).toMatchObject({ msgCode: "OD_PD_NOT_PICK", fullName: expect.stringContaining("Платье") });
});

test("a coupon serves one order, and only one that it fits", async () => {
  const first = await read(await ready({ ...dress, quantity: 1 }), coupon300);
  // Reading an order with a coupon doesn't reserve it, so two orders can show the same one; the
  // first to be placed gets it.
  const second = await read(await ready({ ...dress, quantity: 1 }), coupon300);
  const third = await read(await ready({ ...dress, quantity: 1 }));
  expect((await place(first)).success).toBe(true);
  expect(await place(second)).toMatchObject({ msgCode: "COUPON_STATUS_HAS_USED_NOT_PAY" });
  // A single dress at 1990 is too little for this coupon. It is sent only when placing, past the
  // reading that would have shown it doesn't fit.
  expect(await place(third, { couponsId: coupon500From3000 })).toMatchObject({ msgCode: "OD_DROOL_COUPON_CHANGE" });
});

test("after a refusal the order is read again, and can be placed as it is now", async () => {
  const order = await read(await ready({ ...dress, quantity: 1 }));
  await anna.panel("change", { what: "price", id: dress.productId, to: 2090 });
  await place(order);
  // Reading the same temporary order again brings the new price, so the sum agreed to is right
  // this time: 2090 + 300 = 2390.
  const reply: ReplyEnvelope = await place(await read(order.tempId));
  expect(reply.success).toBe(true);
  expect(await orders()).toMatchObject([{ price: { account: 2390 } }]);
});

test("the delivery service knows some cities", async () => {
  const idOf = async (query: string) => (await anna.call("deliveryId", { body: { query } })).json();
  expect(await idOf("7700000000000")).toMatchObject({ suggestions: [{ data: { dpd_id: "49694102" } }] });
  // An unknown city gives an empty list and not an error.
  expect(await idOf("6900000100000")).toEqual({ suggestions: [] });
});
