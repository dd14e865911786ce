/*
 * Asks for addresses and coupons as a signed-in customer through `Visitor` and checks the replies,
 * not the stored world. Each test signs in anew, makes a change and asks again to see what it did.
 * The expected ids and counts come from the data in `people.ts` and `couponKinds.ts`, so a change
 * there can break them.
 */
import { expect, test } from "vitest";
import type { Coupon, ShippingAddress } from "../../../widget/records/customer";
import { annasPhone, Visitor } from "../visitor";

test("the default address comes first, and is one", async () => {
  const anna = await new Visitor().signIn(annasPhone);
  const book = async () => (await anna.ask<ShippingAddress>("choiceAddress")).resp;
  await anna.ask("setDefaultAddress", undefined, "6003");
  // 6001 was the default before. The sort is stable, so behind the new default the rest keep their
  // order.
  expect((await book()).map(({ addressId, isDefault }) => addressId + isDefault)).toEqual([
    "6003Y",
    "6001N",
    "6002N",
    "6004N",
    "6005N",
  ]);
  expect(await anna.ask("getOneAddress", undefined, "6006"), "an address of somebody else").toMatchObject({
    success: false,
    resp: [],
  });
});

test("a code brings a coupon, once", async () => {
  const anna = await new Visitor().signIn(annasPhone);
  const coupons = async (status: string) =>
    (await anna.ask<Coupon>("listOfCoupons", { page: 1, pageSize: 100, status })).total;
  // Of eight coupons one is spent and has a status of its own, which leaves six to use and one
  // that is over.
  expect([await coupons("STATUS_01"), await coupons("STATUS_03")]).toEqual([6, 1]);

  expect(await anna.ask("exchangeCoupon", undefined, "SALE300")).toMatchObject({ success: true });
  expect(await coupons("STATUS_01")).toBe(7);
  // Each code fails for its own reason: already used, over, guarded by the slider, unknown. The
  // pattern wants a message in Russian.
  for (const code of ["SALE300", "OLD100", "GUARD500", "N%2FA"]) {
    const refused = await anna.ask("exchangeCoupon", undefined, code);
    expect(refused, code).toMatchObject({ success: false, msg: expect.stringMatching(/[а-я]/) });
  }
  expect(await coupons("STATUS_01")).toBe(7);
});

test("an edit by hand takes the old line and its position away", async () => {
  const anna = await new Visitor().signIn(annasPhone);
  const form = { lastName: "А", firstName: "Б", mobilenumber: "+79120000000", state: "6900", streetName: "ул Новая" };
  const edit = async (more: object) => {
    await anna.ask("editAddressInfo", { ...form, ...more }, "6001");
    return (await anna.ask<ShippingAddress>("getOneAddress", undefined, "6001")).resp[0];
  };
  // The line is sent unchanged, so the position stays, and so does the street id, which the form
  // leaves out.
  expect(await edit({ detailAddress: "г Москва, ул Тверская, д 7" })).toMatchObject({
    lat: "55.7577",
    street: "770101",
  });
  const byHand = await edit({ street: "690101" });
  expect([byHand?.detailAddress, byHand?.lat, byHand?.street]).toEqual([undefined, "", "690101"]);
  expect((await anna.ask("editAddressInfo", { ...form, mobilenumber: "8" }, "6001")).msgCode).toBe("UR_MOBILE_02");
});
