/** The order goes out as it is shown, also when a write is slow, loses its answer or meets an ended session. */
import { formOf } from "./steps/addressForm";
import {
  ask,
  checkOut,
  chooseCarrier,
  chooseCoupon,
  confirm,
  confirmationOf,
  confirmPickup,
  dresses,
  heldOrder,
  inKhodynsky,
  ordersOf,
  pickupOf,
  scarf,
} from "./steps/confirmation";
import { button, goBack, signInAs, toast } from "./steps/customer";
import { holdFirst, lost, once, sentTo, sessionOver, unheard } from "./steps/network";
import { anna, expect, gleb, type Shop, test } from "./steps/road";

/**
 * A single dress to be picked up. Ordered together with the scarf it gives the checkout two
 * orders: the pickup is opened as number 1 and the parcel as number 2.
 */
const dress = { ...dresses, ...inKhodynsky, quantity: 1 };
const addressWrite = "**/updateTempOrderAddress/**";
/**
 * The digits straight after the last slash matter: reading one address matches, while list, insert
 * and update have a word in that place and don't.
 */
const oneAddress = /customer\/address\/\d+/;
const addressBook = "**/customer/address/list/**";

/**
 * Only ticks the address in the opened list. Taking it over is left to the caller, who confirms it
 * with the section's own button or with the one in the bar.
 */
async function tickAddress(shop: Shop, name: RegExp): Promise<void> {
  await confirmationOf(shop).button("Изменить").click();
  await confirmationOf(shop).choice(name).click();
}

test.describe("an order's page is not left while its choice is on the way", () => {
  // Each entry holds the text that the order's card must show in the end, the write that is held
  // back, and the tap that causes this write.
  const choices: [string, string, (shop: Shop) => Promise<void>][] = [
    [
      "Лесная",
      addressWrite,
      async (shop) => {
        await tickAddress(shop, /Лесная/);
        await confirmationOf(shop).button("ОК").first().click();
      },
    ],
    ["DPD", "**/updateTempOtherInfo/**", (shop) => confirmationOf(shop).choice(/DPD/).click()],
    ["на любой заказ", "**/updateTempCouponInfo/**", (shop) => chooseCoupon(confirmationOf(shop), "на любой заказ")],
  ];
  for (const [chosen, address, choose] of choices) {
    test(chosen, async ({ shop }) => {
      const { card, open } = await checkOut(shop, [scarf, dress]);
      await open(2);
      // Another carrier is set first, so that picking DPD afterwards is a real change and has
      // something to write.
      await chooseCarrier(shop, "Boxberry");
      // The promise is made before the choice and awaited after it. Begun later, the write could
      // already have left unheld.
      const write = holdFirst(shop, address);
      await choose(shop);
      const held = await write;
      // While the write is out the way back is hidden, so the card can't be reached with the old
      // choice on it. It returns once the write has been let through.
      await expect(button(shop.screen("order_details_ems_win"), "Назад")).toBeHidden();
      await held.continue();
      await goBack(shop, "order_details_ems_win");
      await expect(card(2)).toContainText(chosen);
    });
  }
});

test("the way back waits for a silent save, and then leads back", async ({ shop }) => {
  const { card, open } = await checkOut(shop, [scarf, dress]);
  // Set up before the page is opened, because the opening alone already causes a save that she did
  // not ask for.
  const save = holdFirst(shop, "**/updateTempOtherInfo/**");
  await open(2);
  const held = await save;
  // Unlike a choice of hers, the silent save leaves the button there. The tap is accepted, the
  // cover shows that it waits, and the page is left when the save is through.
  await goBack(shop, "order_details_ems_win");
  await expect(confirmationOf(shop).page.locator(".loading-cover")).toBeVisible();
  await held.continue();
  await expect(card(2)).toBeVisible();
});

test("a coupon whose answer is lost shows on its page and on its card", async ({ shop }) => {
  const { open, toPay } = await checkOut(shop, [scarf, dress]);
  const store = pickupOf(shop);
  await open(1);
  await chooseCoupon(store, "200 руб. при самовывозе");
  // The first coupon was stored in the ordinary way, so the page has an older value that it could
  // wrongly fall back to when this answer is lost.
  await once(shop, "**/updateTempCouponInfo/**", unheard);
  await chooseCoupon(store, "300 руб. на любой заказ");
  await expect(store.section("ПРОМОКОДЫ").locator("[aria-expanded]")).toHaveText("300 руб. на любой заказ");
  await goBack(shop, "order_details_zt_win");
  // The scarf's 1290 and the dress's 1990 make 3280, less the coupon of 300 gives 2980. With the
  // older coupon of 200 it would be 3080.
  await expect(toPay).toHaveText("2980.00 руб.");
});

test("a way to pay and a carrier whose answers are lost are shown as they will be ordered", async ({ shop }) => {
  const { card, open, place } = await checkOut(shop, [scarf, dress]);
  const order = confirmationOf(shop);
  await open(2);
  await chooseCarrier(shop, "Boxberry");
  for (const choice of [order.choice("Оплата при получении"), order.choice(/DPD/)]) {
    // Armed anew in each round, since one call loses one answer only. The write does arrive, so
    // the choice must stay ticked.
    await once(shop, "**/updateTempOtherInfo/**", unheard);
    await choice.click();
    await expect(choice).toBeChecked();
  }
  await order.button("ОК").click();
  await expect(card(2)).toContainText("DPD");
  await place.click();
  // Read from the back end and not from the page: it proves that the way to pay on the screen is
  // the one that was ordered. Polled, because the order is placed some time after the tap.
  await expect.poll(() => ordersOf(shop)).toContainEqual(expect.objectContaining({ payMethod: "cash" }));
});

test("no carrier is offered before the postcode is known that is stored with it", async ({ shop }) => {
  // Lost until the route is removed, so the page can't find out the postcode by trying again on
  // its own.
  await shop.page.route(addressBook, lost);
  const { button, choice, page } = await confirm(shop, [scarf]);
  await expect(page.getByText("Не удалось узнать способы доставки.")).toBeVisible();
  await expect(choice(/DPD/)).toHaveCount(0);
  await shop.page.unroute(addressBook);
  await button("ПОВТОРИТЬ").click();
  await chooseCarrier(shop);
  // Carrier and postcode are stored together. A carrier offered too early would have been saved
  // without the postcode that belongs to the address.
  expect(await heldOrder(shop)).toMatchObject({ planExpressCompany: "DPD", zipCode: "125009", dpdId: "49694102" });
});

test("a promo code whose answer is lost still brings its coupon into the sheet", async ({ shop }) => {
  const order = await confirm(shop, [scarf]);
  const sheet = order.page.getByRole("dialog");
  await order.button("ИСПОЛЬЗОВАТЬ").click();
  await sheet.getByLabel("Введите промокод.").fill("SALE300");
  // The code is redeemed although no answer comes, so the sheet has to find the new coupon by
  // asking again instead of reporting a failure.
  await once(shop, "**/coupon/exchange/**", unheard);
  await button(sheet, "ИСПОЛЬЗОВАТЬ").click();
  await expect(sheet.getByText("300 руб. по промокоду")).toBeVisible();
});

test("the bar's button takes a ticked address along, with the carrier and the new postcode", async ({ shop }) => {
  const carriers = sentTo(shop, "/updateTempOtherInfo");
  const { card, open } = await checkOut(shop, [scarf, dress]);
  await open(2);
  await chooseCarrier(shop);
  await tickAddress(shop, /Лесная/);
  // The last button of that name is the one in the bar; the section's own button, the first, is
  // left untouched here.
  await confirmationOf(shop).button("ОК").last().click();
  await expect(card(2)).toContainText(/Лесная.*DPD/);
  // Moving to Лесная changes the postcode, so the carrier chosen before has to be written once
  // more, now with 127055.
  expect(carriers.at(-1)).toMatchObject([{ planExpressCompany: "DPD", zipCode: "127055" }]);
});

test("a tap that waits for the person's save covers the page until the order is placed", async ({ shop }) => {
  const { page, place } = await confirmPickup(shop, dress);
  // Typing a name leads to a save of the person. Held here, it is still on its way when the tap to
  // place the order comes.
  const save = holdFirst(shop, addressWrite);
  await page.getByLabel("Имя получателя").fill("Алёна");
  await place.click();
  const held = await save;
  await expect(page.locator(".loading-cover")).toBeVisible();
  await expect(button(shop.screen("order_details_zt_win"), "Назад")).toBeHidden();
  await held.continue();
  await expect(shop.page.locator(".payment .amount")).toHaveText("1990.00 руб.");
  // The order carries the newly typed first name along with the surname and patronymic that were
  // there before, so placing did wait for the save.
  expect(await ordersOf(shop)).toMatchObject([{ address: { name: "Королёва Алёна Сергеевна" } }]);
});

test("a list that was only looked at changes no address, also when the order's own is gone from it", async ({
  shop,
}) => {
  // The recorder takes a plain part of the address, so the asterisks of the glob are removed
  // first.
  const written = sentTo(shop, addressWrite.replaceAll("*", ""));
  const { card, open } = await checkOut(shop, [scarf, dress]);
  // Deletes the order's address behind the page's back; the reload then makes the page read a book
  // in which it is missing.
  await ask(shop, anna, "pelma-ur-service/customer/address/delete/6001");
  await shop.page.reload();
  await open(2);
  const order = confirmationOf(shop);
  await order.button("Изменить").click();
  await expect(order.choice(/Лесная/)).toBeVisible();
  // With its own address gone no entry may be ticked. A tick on some other one would be taken
  // along by the bar's button and change the order unasked.
  await expect(order.section("Адрес доставки").getByRole("radio", { checked: true })).toHaveCount(0);
  await expect(order.section("Адрес доставки").locator("address")).toContainText("ул Тверская");
  await order.button("ОК").last().click();
  await expect(card(2)).toContainText("ул Тверская");
  expect(written).toEqual([]);
});

test.describe("the order's own address is edited", () => {
  // Edits the order's address up to the tap on save. The fault is armed by the callback only after
  // the form is filled, so that no earlier request uses it up.
  async function moveToLesnaya(shop: Shop, before: () => Promise<unknown>) {
    const order = await confirm(shop, [scarf]);
    await chooseCarrier(shop);
    await order.button("Изменить").click();
    // The first tap opened the list of addresses; this one opens the form for the first address in
    // it.
    await order.button("Изменить").first().click();
    const form = formOf(shop, "edit_address");
    await form.pick("Укажите адрес", "лесная 9", "г Москва, ул Лесная, д 9");
    await form.flat.fill("5");
    await form.postcode.fill("127055");
    await before();
    // The wait and the tap start together: the request may leave at once, and a wait begun after
    // the tap could miss it.
    await Promise.all([shop.page.waitForRequest("**/customer/address/update/**"), form.save.click()]);
    return order;
  }

  // The common end of these cases: the book holds the new address alone and ticked, the stored
  // order has its postcode, and an order placed now goes to Лесная.
  async function expectLesnaya(shop: Shop): Promise<void> {
    const { choice, place } = confirmationOf(shop);
    await expect(choice(/Лесная, д 9/)).toBeChecked();
    await expect(choice(/Тверская, д 7/)).toHaveCount(0);
    // Storing the address with the order follows the save on its own, so the back end is asked
    // until the postcode is there.
    await expect.poll(async () => (await heldOrder(shop)).zipCode).toBe("127055");
    await place.click();
    await expect(shop.page.locator(".payment .amount")).toBeVisible();
    expect(await ordersOf(shop)).toMatchObject([{ address: { detailAddress: "г Москва, ул Лесная, д 9" } }]);
  }

  test("and the save's answer is lost", async ({ shop }) => {
    // The back end has the change but the form doesn't know, so it stays open and has to be left
    // by hand.
    await moveToLesnaya(shop, () => once(shop, "**/customer/address/update/**", unheard));
    await goBack(shop, "edit_address_win");
    await expectLesnaya(shop);
  });

  test("and the address can't be read after it", async ({ shop }) => {
    await moveToLesnaya(shop, () => once(shop, oneAddress, lost));
    await expectLesnaya(shop);
  });

  test("and nothing can be read after it: one tap brings book and order", async ({ shop }) => {
    const reads = [oneAddress, addressBook, "**/queryForTempOrders/**"];
    const order = await moveToLesnaya(shop, () => Promise.all(reads.map((read) => once(shop, read, lost))));
    // One button for the address book and one for the order. Until they have been read the old
    // street is not shown and placing is blocked.
    await expect(order.button("ПОВТОРИТЬ")).toHaveCount(2);
    await expect(order.place).toBeDisabled();
    await expect(order.page.getByText("Тверская")).toHaveCount(0);
    await order.button("ПОВТОРИТЬ").last().click();
    await expectLesnaya(shop);
  });

  test("and the answer to storing it with the order is lost", async ({ shop }) => {
    await moveToLesnaya(shop, () => once(shop, addressWrite, unheard));
    await expectLesnaya(shop);
  });

  test("and it can't be stored with the order: a tap on the bar does that first, the next one places", async ({
    shop,
  }) => {
    // Here the write never arrives, unlike in the case before, where only its answer was missing.
    // The order therefore still goes to Тверская while the book already says Лесная.
    const order = await moveToLesnaya(shop, () => once(shop, addressWrite, lost));
    await expect(order.section("Адрес доставки").locator("address")).toContainText("Тверская, д 7");
    await order.place.click();
    await expect(order.section("Адрес доставки").locator("address")).toContainText("Лесная, д 9");
    await expect(order.choice(/DPD/)).toBeChecked();
    // The first tap only repairs the address. Nothing is ordered until she has seen the new one
    // and taps again.
    expect(await ordersOf(shop)).toEqual([]);
    await order.place.click();
    await expect(shop.page.locator(".payment .amount")).toBeVisible();
    expect(await ordersOf(shop)).toMatchObject([{ address: { detailAddress: "г Москва, ул Лесная, д 9" } }]);
  });
});

// Three depths of loss: the insert is stored without an answer, the new address alone can't be
// read, or the whole book can't be read either.
for (const fault of ["its answer", "its reading", "every reading"]) {
  test(`a first address becomes the order's when ${fault} is lost`, async ({ shop }) => {
    const order = await confirm(shop, [scarf], gleb);
    await order.button("Изменить").click();
    await order.button("ДОБАВИТЬ АДРЕС").click();
    const form = formOf(shop, "new_address");
    await form.introduce();
    await form.pick("Укажите адрес", "тверская 7", "г Москва, ул Тверская, д 7");
    await form.flat.fill("1");
    // A lost answer leaves the form open, which is why only this case goes back by hand further
    // down. In the others the save succeeds and the reading after it fails.
    if (fault === "its answer") await once(shop, "**/customer/address/insert/**", unheard);
    else await once(shop, oneAddress, lost);
    if (fault === "every reading") await once(shop, addressBook, lost);
    await form.save.click();
    if (fault === "its answer") await goBack(shop, "new_address_win");
    // Only when the book is lost as well does she have to tap; with a single failed reading the
    // page gets the address without her.
    if (fault === "every reading") await order.button("ПОВТОРИТЬ").click();
    await expect(order.page.locator("address")).toContainText("ул Тверская");
    await expect(order.choice(/DPD/)).toBeVisible();
  });
}

test("who signs in again in the middle of a choice keeps that choice and what she typed", async ({ shop }) => {
  const store = await confirmPickup(shop, dress);
  await store.page.getByLabel("Имя получателя").fill("Алёна");
  await store.page.getByLabel("Тел.").fill("");
  // The coupon's write itself finds the session over, so the choice has to be repeated after the
  // sign-in without another tap from her.
  await once(shop, "**/updateTempCouponInfo/**", sessionOver);
  await chooseCoupon(store, "200 руб. при самовывозе");
  await signInAs(shop, anna);
  // The dress costs 1990, less the coupon of 200. The later one of 300 gives 1690.
  await expect(store.toPay).toHaveText("1790.00 руб.");

  // The order can't be read back after the next coupon. The repeated reading must not replace the
  // surname in the form with the stored one.
  await once(shop, "**/queryForTempOrders/**", lost);
  await store.page.getByLabel("Имя получателя").fill("");
  await store.page.getByLabel("Фамилия получателя").fill("Ёлкина");
  await chooseCoupon(store, "300 руб. на любой заказ");
  await store.button("ПОВТОРИТЬ").click();
  await expect(store.toPay).toHaveText("1690.00 руб.");
  await expect(store.page.getByLabel("Фамилия получателя")).toHaveValue("Ёлкина");
});

for (const keeps of [false, true]) {
  test(`an order whose answer is lost is placed once, with a back end that ${keeps ? "keeps" : "drops"} what was confirmed`, async ({
    shop,
  }) => {
    await shop.page.addInitScript(() => {
      // The original function is taken out before it is replaced; the replacement would otherwise
      // call itself without end. The page's clock is thus a day ahead of the back end's, and
      // recognising an order must not depend on the two agreeing.
      const { now } = Date;
      Date.now = () => now() + 24 * 60 * 60_000;
    });
    await shop.panel("change", { what: "outage", id: "keepsPlaced", to: keeps });
    const amount = shop.page.locator(".payment .amount");
    const placings = "**/createOrders/**";

    const first = await confirm(shop, [scarf]);
    await chooseCarrier(shop);
    // This order is placed and only its answer is lost, so the page has to find it and go on to
    // the payment.
    await once(shop, placings, unheard);
    await first.place.click();
    await expect(amount).toBeVisible();
    expect(await ordersOf(shop)).toHaveLength(1);

    // Ten minutes later the same purchase is another one.
    await shop.panel("age", { ms: 600_000 });
    const { place } = await confirm(shop, [scarf]);
    await chooseCarrier(shop);
    const placing = holdFirst(shop, placings);
    await place.click();
    // The request is kept before the line is cut, so that the same placing can be delivered later,
    // as if it had been slow on its way.
    const late = (await placing).request();
    await (await placing).abort();
    await toast(shop, "Ошибка запроса");
    // Still only the first purchase: the order of ten minutes ago must not be taken for the one
    // that has just failed.
    expect(await ordersOf(shop)).toHaveLength(1);
    await place.click();
    // The line broke at once, but the back end needs its time for the order.
    await shop.page.waitForTimeout(2500);
    await shop.page.request.post(late.url(), { headers: late.headers(), data: late.postDataJSON() });
    await expect(amount).toBeVisible();
    // Two orders, one for each purchase. A third would mean that the second tap and the late
    // request had both placed one.
    expect(await ordersOf(shop)).toHaveLength(2);
  });
}
