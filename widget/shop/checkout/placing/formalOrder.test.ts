/*
 * Checks how temporary orders become the request that places them: formalOrderInfo builds the
 * entry of one order, and formalOrder adds up the sum of all. The gifts are made with takeGift
 * from an offer, so each is tied to an activity.
 */
import { expect, test } from "vitest";
import { takeGift } from "../../gifts/gifts";
import { sampleOrder, samplePrice } from "../tempOrders/sampleOrder";
import { formalOrder, formalOrderInfo, noInvoice } from "./formalOrder";

const notes = { buyerMessage: "a", buyerMemo: "b", markDesc: "c" };
const activity = { id: "31", activityName: "Скидка 10%", isFreeExpressActivity: "N" as const };
const sku = { productId: "9", productName: "Сумка", colorCode: "09", colorAlias: "синий", sizeAlias: "M", quantity: 1 };
const offer = { activityId: "7", productCode: "M100121", productName: "Сумка", giftAll: [sku] };
const gift = takeGift(offer, sku, "");
/**
 * The same goods under activity 8, while the order in the test offers only activity 7: this gift
 * has to be left out.
 */
const ofAnotherOrder = takeGift({ ...offer, activityId: "8" }, sku, "");

test("an order is placed with its coupon, promotions and gifts, and with nothing of address, carrier or payment", () => {
  const order = sampleOrder({ couponId: "81", activities: [activity], giftActivities: [offer] });
  expect(formalOrderInfo(order, [ofAnotherOrder, gift], notes)).toEqual({
    tempId: "70001",
    couponsId: "81",
    currency: "CNY",
    saleChannel: "APP",
    ...notes,
    deliveryTime: "",
    activities: [activity],
    gifts: [
      {
        distribution: "EXPRESS",
        distributionId: "",
        activityId: "7",
        productCode: "M100121",
        productId: "9",
        quantity: 1,
      },
    ],
  });
  // The gift matches the offer here too, but gifts are sent only with an EXPRESS order.
  expect(formalOrderInfo({ ...order, distribution: "PICKUP" }, [gift], notes).gifts).toEqual([]);
});

test("the sum that the customer agrees to has two decimals and no rounding error", () => {
  // Added up in hundredths: 1010 + 2020 + 5 = 3035, which gives "30.35".
  const orders = [10.1, 20.2, 0.05].map((account) => sampleOrder({ price: { ...samplePrice, account } }));
  expect(formalOrder({ orders, infos: [], invoice: noInvoice, flashCart: true, now: 1 }).totalAccount).toBe("30.35");
});
