/*
 * Browser tests that take a customer through order confirmation: address, gift, carrier, way to
 * pay, coupon, then payment or the agreement to pay in cash. A test typically opens the page
 * through confirm or confirmForCheckout, acts on the locators it returns, and compares the screen
 * with what ordersOf lists. Two levers create trouble: shop.panel changes facts behind the shop,
 * and page.route refuses, delays or loses requests. When they are applied matters, because the
 * opening page sends requests of its own. The sums share a base: the scarf costs 990, DPD adds
 * 300, Boxberry 250 and cash another 100, which gives 1290, 1240 and 1390.
 */
import * as api from "../widget/script/backend/endpoints";
import {
  chooseCarrier,
  chooseCoupon,
  chooseGift,
  confirm,
  confirmationOf,
  confirmForCheckout,
  dresses,
  type Goods,
  heldOrder,
  jacket,
  ordersOf,
  scarf,
  trainers,
} from "./steps/confirmation";
import { answer, button, goBack, toast } from "./steps/customer";
import { lost, once, pathOf } from "./steps/network";
import { anna, expect, gleb, type Shop, test, vera } from "./steps/road";
import { lose } from "./steps/session";

/**
 * Expects the login screen to be open already. The exact matches matter because Playwright
 * otherwise matches labels and names by substring. The last answer goes to a question asked after
 * the form is sent, and the caller then has to repeat the action that led to the login.
 */
async function signIn(shop: Shop): Promise<void> {
  const form = shop.screen("login_frm");
  await form.getByLabel("Номер телефона").fill(`+7${anna}`);
  await form.getByLabel("Пароль", { exact: true }).fill("secret1");
  await form.getByRole("button", { name: "ВОЙТИ", exact: true }).click();
  await answer(shop, "Да");
}

test("from a product to a paid order, with one sum all the way", async ({ shop }) => {
  // Triples the timeout, as this test crosses the product, login, cart, confirmation and payment
  // screens in one go.
  test.slow();
  await shop.enter({ open: "commodity_details_win", key1: scarf.productCode });
  const product = shop.screen("commodity_details_frm");
  await product.getByRole("button", { name: "Горчичный" }).click();
  await product.getByRole("radio", { name: "Доставка" }).click();
  await product.getByRole("button", { name: "В КОРЗИНУ" }).click();
  await signIn(shop);
  // The first tap led to the login instead of adding the scarf, so it is repeated once the
  // customer is signed in.
  await product.getByRole("button", { name: "В КОРЗИНУ" }).click();
  await expect(shop.page.getByText("Товар добавлен в корзину")).toBeVisible();
  await product.getByRole("button", { name: "КОРЗИНА" }).click();

  const cart = shop.screen("shopping_cart_frm");
  const courier = cart.locator("section", { has: cart.locator("header", { hasText: "Доставка" }) });
  const line = courier.getByRole("checkbox", { name: "Шарф" });
  // The cart holds other goods as well, a dress among them. Clearing the whole selection before
  // checking the scarf makes the total 990.00 and keeps the rest out of the order.
  await cart.getByRole("checkbox", { name: "ВЫБРАТЬ ВСЕ" }).uncheck();
  await line.check();
  await expect(cart.getByRole("status")).toHaveText("990.00 руб.");
  await cart.getByRole("button", { name: "ПРОДОЛЖИТЬ" }).click();

  const { place, toPay } = confirmationOf(shop);
  await chooseCarrier(shop, "Boxberry");
  // 990 for the scarf and 250 for Boxberry. The same 1240 is then expected on the payment page, on
  // the result screen and in the stored order.
  await expect(toPay).toHaveText("1240.00 руб.");
  await place.click();

  await expect(shop.page.getByText("1240.00 руб.").first()).toBeVisible();
  await answer(shop, "Оплатить");
  const result = shop.screen("order_payment_success_frm");
  await expect(result.getByText("1240.00 руб.")).toBeVisible();
  const [order] = await ordersOf(shop);
  // The fallback only satisfies the type: without an order, the object match that follows fails on
  // undefined anyway.
  await expect(result.getByText(order?.orderId ?? "?")).toBeVisible();
  expect(order).toMatchObject({ status: "WAIT_SHIP", payMethod: "online", price: { account: 1240 } });

  await shop.enter({ open: "shopping_cart_win" });
  // Waiting for the dress proves that the cart has loaded. Without it the count of zero for the
  // scarf would also pass on a page that is still empty.
  await expect(courier.getByRole("checkbox", { name: "Платье" }).first()).toBeVisible();
  await expect(line).toHaveCount(0);
});

test("an order paid at the door is agreed to first, every time", async ({ shop }) => {
  const { choice, place, toPay } = await confirm(shop, [scarf]);
  await chooseCarrier(shop);
  await choice("Оплата при получении").click();
  // 990 for the scarf, 300 for DPD and 100 for paying in cash.
  await expect(toPay).toHaveText("1390.00 руб.");
  const before = await ordersOf(shop);

  await place.click();
  await expect(shop.page.getByText("Способ доставки: DPD")).toContainText("Итого: 1390.00 руб.");
  await answer(shop, "ОТМЕНИТЬ");
  // Turning the agreement down must leave no order behind. The second tap below has to ask again
  // rather than remember the first answer.
  expect(await ordersOf(shop)).toHaveLength(before.length);

  await place.click();
  await answer(shop, "ПРОДОЛЖИТЬ");
  const [order] = await ordersOf(shop);
  await expect(shop.screen("order_cash_success_frm").getByText(order?.orderId ?? "?")).toBeVisible();
  expect(order).toMatchObject({ status: "WAIT_SHIP", payMethod: "cash", price: { account: 1390 } });
});

test("a declined payment is taken up again for the same order", async ({ shop }) => {
  const { place } = await confirm(shop, [scarf]);
  await chooseCarrier(shop);
  // Counted before the first tap, so that the declined attempt and the later payment together may
  // add one order, not two.
  const before = await ordersOf(shop);
  await place.click();
  await answer(shop, "Отказаться");

  const failure = shop.screen("order_payment_fail_frm");
  const [unpaid] = await ordersOf(shop);
  await expect(failure.getByText(unpaid?.orderId ?? "?")).toBeVisible();
  expect(unpaid?.status).toBe("UNPAID");
  await failure.getByRole("button", { name: "ОПЛАТИТЬ" }).click();
  await answer(shop, "Оплатить");
  await expect(shop.screen("order_payment_success_frm").getByText("1290.00 руб.")).toBeVisible();
  const after = await ordersOf(shop);
  expect(after).toHaveLength(before.length + 1);
  // The newest order comes first in the list, so index 0 is the one that was declined, now paid
  // under the same id.
  expect(after[0]).toMatchObject({ orderId: unpaid?.orderId, status: "WAIT_SHIP" });
});

/** Back from a payment that has failed to the page that asked for it, as another host would lead. */
async function closeFailure(shop: Shop): Promise<void> {
  const failure = shop.screen("order_payment_fail_frm").locator("body");
  // Waits for the screen's own content, so that the script below runs in the loaded document and
  // not in a frame that is still opening.
  await expect(failure).toContainText("ОПЛАТИТЬ");
  // Runs inside the frame and asks the shell in the parent window for the page that belongs to
  // this window. If the shell or the page is absent, the optional chaining does nothing, and the
  // test fails at a later step.
  await failure.evaluate(() => (window.parent.appShell?.page(window) as { close(): void } | undefined)?.close());
}

test("who comes back from the payment to the confirmation goes on to the same payment", async ({ shop }) => {
  const { place } = await confirm(shop, [scarf]);
  await chooseCarrier(shop);
  await place.click();
  await answer(shop, "Отказаться");
  // Read after the refusal, so the list already holds the unpaid order. The match at the end
  // compares array lengths too: a second order would fail it just as a changed id would.
  const before = await ordersOf(shop);
  await closeFailure(shop);
  await place.click();
  await answer(shop, "Оплатить");
  await expect(shop.screen("order_payment_success_frm").getByText("1290.00 руб.")).toBeVisible();
  expect(await ordersOf(shop)).toMatchObject(before.map(({ orderId }) => ({ orderId, status: "WAIT_SHIP" })));
});

test("who comes back to the confirmation of a paid order is led to her orders, not to the payment", async ({
  shop,
}) => {
  const { place } = await confirm(shop, [scarf]);
  await chooseCarrier(shop);
  await place.click();
  await answer(shop, "Оплатить");
  await button(shop.screen("order_payment_success_frm"), "ПОСМОТРЕТЬ ЗАКАЗ").click();
  const orders = shop.screen("my_order_form_frm");
  await button(orders, "ОПЛАТИТЬ").first().click();
  await answer(shop, "Оплатить");
  await goBack(shop, "order_payment_success_win");
  await goBack(shop, "my_order_form_win");

  // Tapping on an order that is already placed first asks for its details. Only one such answer is
  // lost: the first tap ends in an error message and the second gets through to the orders.
  await once(shop, pathOf(api.queryOneOrderDetails), lost);
  await place.click();
  await toast(shop, "Ошибка запроса");
  await place.click();
  await expect(orders.getByRole("article").first()).toContainText(/Собирается.*1290.00/);
});

test("a confirmation that the system threw away during the payment places nothing again", async ({ shop }) => {
  await shop.panel("change", { what: "outage", id: "keepsPlaced", to: true });
  const confirmation = await confirm(shop, [scarf]);
  await chooseCarrier(shop);
  await chooseCoupon(confirmation, "300 руб. на любой заказ");
  await expect(confirmation.toPay).toHaveText("990.00 руб.");
  await confirmation.place.click();
  // Storage is read only once the payment page is up, that is, after the order has been placed and
  // whatever the page keeps about it could have been written.
  await expect(button(shop.page, "Отказаться")).toBeVisible();
  const stored = await shop.page.evaluate(() => JSON.stringify(localStorage));
  // What is kept in the browser for a later return must not contain the customer's street, name or
  // phone number.
  expect(stored).not.toMatch(new RegExp(`Тверская|Королёва|${anna}`));
  // The confirmation is dropped while the payment is still open, so what it held in memory is gone
  // when the customer returns to it.
  await lose(shop, "order_details_ems_win");
  await answer(shop, "Отказаться");
  await closeFailure(shop);
  // The coupon is spent, so the same goods now cost more than the order that was placed.
  await expect(confirmation.toPay).toHaveText("1290.00 руб.");
  await confirmation.place.click();
  // The order keeps its own 990.00, the sum after the 300 coupon, although the rebuilt
  // confirmation now shows 1290.00. The tap leads to that order instead of placing a second one at
  // the new price.
  await expect(shop.screen("my_order_form_frm").getByRole("article").first()).toContainText(/Ожидает оплаты.*990.00/);
  expect(await ordersOf(shop)).toHaveLength(1);
});

test("what lacks is asked for in its place, from the address down", async ({ shop }) => {
  const { section, button, choice, place } = await confirm(shop, [dresses]);
  // Another address is picked but not confirmed, so the first tap on the order button stops at the
  // address. The following taps stop at the gift and then at the carrier, one obstacle at a time.
  await button("Изменить").click();
  await choice(/Лесная/).click();
  await place.click();
  await answer(shop, "ОК");
  await expect(section("Адрес доставки").getByText("Выбранный адрес доставки не был сохранен")).toBeVisible();
  await button("ОК").click();
  await expect(section("Адрес доставки").getByText("ул Лесная")).toBeVisible();

  await place.click();
  await expect(section("Товары").getByText("Пожалуйста, выберите цвет и размер для вашего подарка.")).toBeVisible();
  await chooseGift(shop);

  await place.click();
  // This caption is written in Latin letters, while the address message above is answered with
  // Cyrillic ones. They look alike but do not match each other as text.
  await answer(shop, "OK");
  await expect(section("Способ доставки").getByText("Выберите курьерскую службу")).toBeVisible();
  await chooseCarrier(shop);
  await place.click();
  await answer(shop, "Оплатить");
  await expect(shop.screen("order_payment_success_frm").getByText("3882.00 руб.")).toBeVisible();
  const [order] = await ordersOf(shop);
  expect(order?.address.streetName).toBe("ул Лесная");
  // The order has two lines, the goods first and the chosen gift after them.
  expect(order?.details.map(({ isGift }) => isGift)).toEqual(["N", "Y"]);
});

test("a customer without an address, and one whom no carrier reaches, are told so", async ({ shop }) => {
  const { section, button, choice, place } = await confirm(shop, [scarf], gleb);
  await expect(section("Адрес доставки").getByText("*Пожалуйста, добавьте адрес доставки")).toBeVisible();
  await place.click();
  // The exact match tells this message from the hint in the address section, which has the same
  // words after an asterisk.
  await expect(shop.page.getByText("Пожалуйста, добавьте адрес доставки", { exact: true })).toBeVisible();

  // Opens the confirmation anew for the default customer, who has addresses. The helpers from the
  // first call still work, since Playwright locators look up their elements at each use.
  await confirm(shop, [scarf]);
  await chooseCarrier(shop);
  await button("Изменить").click();
  await button("ПОКАЗАТЬ ЕЩЕ").click();
  await choice(/Норильск/).click();
  await button("ОК").click();
  await expect(section("Способ доставки")).toContainText("Для выбранного адреса нет доступных способов доставки.");
  await place.click();
  await expect(shop.page.getByText("Выберите курьерскую службу").first()).toBeVisible();
});

test("cash is only offered where the goods and the carrier allow it", async ({ shop }) => {
  const { choice, page } = await confirm(shop, [trainers]);
  await chooseCarrier(shop);
  await choice("Оплата при получении").click();
  await expect(choice(/DPD/)).toHaveCount(0);
  // With DPD gone from the list no other carrier may be checked in its place: the customer has to
  // choose one herself. Going back to online payment restores DPD as her earlier choice.
  await expect(
    page.getByRole("radiogroup", { name: "Способ доставки" }).getByRole("radio", { checked: true }),
  ).toHaveCount(0);
  await choice("Онлайн-оплата картой").click();
  await expect(choice(/DPD/)).toBeChecked();

  // The scarf alone can be paid for in cash, as other tests show, so it is the jacket that rules
  // cash out for the whole order.
  await confirm(shop, [scarf, jacket]);
  await expect(page.getByText("*Ваш заказ содержит товар, доступный только по предоплате")).toBeVisible();
  await expect(choice("Оплата при получении")).toBeDisabled();
});

test("a way to pay that is stored only along with a carrier is kept until there is one", async ({ shop }) => {
  const { choice, place, toPay } = await confirm(shop, [scarf]);
  // Stands in for a back end that stores nothing while the update names no carrier. The request
  // body is an array, and only its first entry is looked at; an update with a carrier goes through
  // untouched.
  await shop.page.route("**/updateTempOtherInfo/**", (route) => {
    const [{ planExpressCompany }] = route.request().postDataJSON();
    if (planExpressCompany) return route.continue();
    return route.fulfill({ json: { success: false, resp: [], msg: "Пусто", msgCode: "OD_EMPTY_VAL", total: 0 } });
  });
  await choice("Оплата при получении").click();
  // The refused update leaves the choice on the screen. It reaches the back end with the carrier,
  // and the 1390.00 below, with its 100 for cash, shows that it did.
  await expect(choice("Оплата при получении")).toBeChecked();
  await chooseCarrier(shop);
  await expect(toPay).toHaveText("1390.00 руб.");
  await place.click();
  await answer(shop, "ПРОДОЛЖИТЬ");
  await expect(shop.screen("order_cash_success_frm").getByText("Заказы:")).toBeVisible();
  expect(await ordersOf(shop)).toMatchObject([{ payMethod: "cash", price: { account: 1390 } }]);
});

for (const answered of ["heard", "lost"]) {
  test(`a carrier that also serves the new address goes there with its postcode (answer ${answered})`, async ({
    shop,
  }) => {
    const { button, choice, section } = await confirm(shop, [scarf]);
    await chooseCarrier(shop, "Boxberry");
    const moscow = await heldOrder(shop);
    // Makes sure there is something to clear: otherwise the empty dpdId expected after the move
    // would prove nothing.
    expect(moscow.dpdId).not.toBe("");
    await shop.page.route("**/updateTempOrderAddress/**", async (route) => {
      // The request is carried out in both variants, so the back end has the new address either
      // way. In the lost one only the answer is dropped, and the page must still end up in step
      // with what was stored.
      const response = await route.fetch();
      await (answered === "lost" ? route.abort() : route.fulfill({ response }));
    });
    await button("Изменить").click();
    await button("ПОКАЗАТЬ ЕЩЕ").click();
    await choice(/Тверь/).click();
    await button("ОК").click();
    await expect(section("Адрес доставки")).toContainText("Тверь");
    await expect(choice(/DPD/)).toHaveCount(0);
    await expect(choice(/Boxberry/)).toBeChecked();
    const tver = await heldOrder(shop);
    // Boxberry stays chosen, but what belonged to the old address goes: the postcode becomes
    // 170100 and dpdId is emptied.
    expect(tver).toMatchObject({ planExpressCompany: "BOXBERRY", zipCode: "170100", dpdId: "" });
    expect(tver.zipCode).not.toBe(moscow.zipCode);
  });
}

test("cash gives way when the goods turn out to be prepaid only while it is being chosen", async ({ shop }) => {
  // A placeholder until the promise below hands over its resolve function. That happens at once,
  // since a promise runs its executor synchronously, so the routes can rely on it.
  let answerNow = () => {};
  const cashAsked = new Promise<void>((resolve) => {
    answerNow = resolve;
  });
  // Set up before the page opens, so that a question about cash sent during opening is held back
  // as well. The answer that rules cash out leaves only when answerNow is called.
  await shop.page.route("**/queryCodByProduct/**", async (route) => {
    await cashAsked;
    await route.fulfill({ json: { success: true, resp: [{ isCod: false }] } });
  });
  const { choice, page, place } = await confirm(shop, [scarf]);
  await chooseCarrier(shop);
  // Choosing a carrier uses the same operation, so this route is added after it; added earlier, it
  // would release the answer too soon. The cash update is held until the page shows the prepaid
  // notice, which puts the news right in the middle of the choice.
  await shop.page.route("**/updateTempOtherInfo/**", async (route) => {
    answerNow();
    await expect(page.getByText("доступный только по предоплате")).toBeVisible();
    await route.continue();
  });
  await choice("Оплата при получении").click();
  await expect(choice("Оплата при получении")).toBeDisabled();
  await place.click();
  await answer(shop, "Оплатить");
  // Paid online at 1290, so the 100 for cash has gone along with the choice.
  expect((await ordersOf(shop))[0]).toMatchObject({ payMethod: "online", price: { account: 1290 } });
});

test("coupons are chosen where they count, and codes bring new ones", async ({ shop }) => {
  const { page, section, choice, button, toPay } = await confirm(shop, [scarf]);
  const coupons = section("ПРОМОКОДЫ");
  // The coupon list is folded, so it has to be opened before a name in it can be tapped.
  const choose = async (name: string) => {
    await coupons.locator("[aria-expanded]").click();
    await choice(name).click();
  };
  await expect(toPay).toHaveText("1290.00 руб.");
  await choose("300 руб. на любой заказ");
  await expect(toPay).toHaveText("990.00 руб.");
  await choose("Бесплатная доставка");
  await expect(toPay).toHaveText("990.00 руб.");
  // Free delivery and the 300 coupon both turn 1290 into 990, so the sum alone cannot tell them
  // apart. The delivery cost of 0.00 does.
  await expect(section("Кол-во").getByText("0.00 руб.", { exact: true })).toBeVisible();

  await choose("500 руб. при покупке от 3000 руб.");
  await expect(shop.page.getByText("Этот промокод не подходит к заказу: проверьте его условия.")).toBeVisible();
  // The scarf's 990 is below the 3000 this coupon asks for. The refusal also takes off the coupon
  // chosen before, so the sum returns to 1290 and not to 990.
  await expect(toPay).toHaveText("1290.00 руб.");
  // The list stays open from here on, which is why the new coupon at the end is tapped without
  // opening it again.
  await coupons.locator("[aria-expanded]").click();
  await expect(choice("200 руб. при самовывозе")).toHaveCount(0);
  await expect(choice("Промокод не активирован")).toBeChecked();

  await button("ИСПОЛЬЗОВАТЬ").click();
  const sheet = page.getByRole("dialog");
  // The sheet also shows the coupon for self-pickup, which the list for this delivery leaves out.
  await expect(sheet.getByText("200 руб. при самовывозе")).toBeVisible();
  await sheet.getByLabel("Введите промокод.").fill("OLD100");
  await sheet.getByRole("button", { name: "ИСПОЛЬЗОВАТЬ" }).click();
  await expect(sheet.getByText("Срок действия промокода истек.")).toBeVisible();
  await sheet.getByLabel("Введите промокод.").fill("SALE300");
  // Closed with a code typed in but not sent. After reopening, the code is sent without being
  // typed again, so the sheet has to keep it.
  await sheet.getByRole("button", { name: "Закрыть" }).click();
  await coupons.getByRole("button", { name: "ИСПОЛЬЗОВАТЬ" }).first().click();
  await sheet.getByRole("button", { name: "ИСПОЛЬЗОВАТЬ" }).click();
  await expect(shop.page.getByText("Промокод добавлен")).toBeVisible();
  await expect(sheet.getByText("300 руб. по промокоду")).toBeVisible();
  await sheet.getByRole("button", { name: "Закрыть" }).click();
  await choice("300 руб. по промокоду").click();
  await expect(toPay).toHaveText("990.00 руб.");
});

test.describe("a choice that the back end refuses leaves the old one on the screen", () => {
  const refusal = { success: false, resp: [], msg: "Так нельзя", msgCode: "", total: 0 };
  // Each row holds the test's name, the operation to refuse and the taps that trigger it. The taps
  // look up their locators through confirmationOf, because the table is built before a test has
  // its shop.
  const choices: [string, string, (shop: Shop) => Promise<void>][] = [
    [
      "carrier",
      "updateTempOtherInfo",
      (shop) =>
        confirmationOf(shop)
          .choice(/Boxberry/)
          .click(),
    ],
    ["payment", "updateTempOtherInfo", (shop) => confirmationOf(shop).choice("Оплата при получении").click()],
    [
      "address",
      "updateTempOrderAddress",
      async (shop) => {
        const { button, choice } = confirmationOf(shop);
        await button("Изменить").click();
        await choice(/Лесная/).click();
        await button("ОК").click();
      },
    ],
    [
      "coupon",
      "updateTempCouponInfo",
      async (shop) => {
        const { button, choice } = confirmationOf(shop);
        await button("Промокод не активирован").click();
        await choice("300 руб. на любой заказ").click();
      },
    ],
  ];
  for (const [what, operation, choose] of choices) {
    test(what, async ({ shop }) => {
      const { choice, place, toPay, button } = await confirm(shop, [scarf]);
      await chooseCarrier(shop);
      // Only a carrier's update may be found empty without a word.
      const msgCode = operation === "updateTempOtherInfo" ? "" : "OD_EMPTY_VAL";
      // Added after the first carrier has been chosen, since that choice needs the real answer.
      // The msgCode placed last overrides the blank one in the shared refusal.
      await shop.page.route(`**/${operation}/**`, (route) => route.fulfill({ json: { ...refusal, msgCode } }));
      await choose(shop);
      await expect(shop.page.getByText("Так нельзя")).toBeVisible();
      await expect(choice(/DPD/)).toBeChecked();
      await expect(choice("Онлайн-оплата картой")).toBeChecked();
      await expect(toPay).toHaveText("1290.00 руб.");
      await expect(button("Промокод не активирован")).toBeVisible();

      // The refusals are still in force here, so the order can only go through with what was
      // stored earlier: online payment, the first address and DPD.
      await place.click();
      await answer(shop, "Оплатить");
      await expect(shop.screen("order_payment_success_frm").getByText("1290.00 руб.")).toBeVisible();
      const [order] = await ordersOf(shop);
      expect(order).toMatchObject({ payMethod: "online", address: { streetName: "ул Тверская" } });
    });
  }
});

test.describe("a fact that changes while the order is being confirmed", () => {
  type Change = { what: string; id: string; to: unknown };
  const price = "Цена на некоторые товары в вашей корзине изменилась.";

  // Each row gives the name, the goods, the change, the message and the new sum. A scarf at 1090
  // with 300 for delivery and one at 990 with 400 both come to 1390.00. Without the promotion the
  // dresses cost 4280.00, against 3882.00 in the address test.
  const again: [string, Goods, Change, string, string][] = [
    ["price", scarf, { what: "price", id: scarf.productId, to: 1090 }, price, "1390.00 руб."],
    ["delivery fee", scarf, { what: "fee", id: "7700", to: 400 }, price, "1390.00 руб."],
    ["promotion", dresses, { what: "promotion", id: "8201", to: false }, "срок действия специального", "4280.00 руб."],
  ];
  for (const [what, goods, change, told, sum] of again) {
    test(`${what}: the new sum is shown, and the next tap places the order`, async ({ shop }) => {
      const { place, toPay } = await confirm(shop, [goods]);
      await chooseCarrier(shop);
      // The dresses come with a gift, and until it is chosen the tap would stop there and never
      // reach the changed sum.
      if (goods === dresses) await chooseGift(shop);
      const before = await ordersOf(shop);
      // Changed only after the page has worked out its sum, so the first tap is made with outdated
      // figures. It must explain the change and place nothing.
      await shop.panel("change", change);
      await place.click();
      await expect(shop.page.getByText(told)).toBeVisible();
      await answer(shop, "ОК");
      await expect(toPay).toHaveText(sum);
      expect(await ordersOf(shop)).toHaveLength(before.length);
      await place.click();
      await answer(shop, "Оплатить");
      await expect(shop.screen("order_payment_success_frm").getByText(sum)).toBeVisible();
      expect(await ordersOf(shop)).toHaveLength(before.length + 1);
    });
  }

  // Here the order cannot go on at all, so the rows carry no new sum. The confirmation closes
  // after the message, which is seen by its order button being gone.
  const over: [string, Change, string][] = [
    ["stock", { what: "stock", id: dresses.productId, to: 0 }, "Некоторых товаров нет в наличии."],
    ["purchase limit", { what: "limit", id: dresses.productId, to: 1 }, "Данного товара нет в наличии."],
    ["gift", { what: "stock", id: "1001210902", to: 0 }, "Условия получения подарка изменились."],
  ];
  for (const [what, change, told] of over) {
    test(`${what}: the customer reads why and is led back`, async ({ shop }) => {
      const { place } = await confirm(shop, [dresses]);
      await chooseCarrier(shop);
      await chooseGift(shop);
      const before = await ordersOf(shop);
      await shop.panel("change", change);
      await place.click();
      await expect(shop.page.getByText(told)).toBeVisible();
      await answer(shop, "ОК");
      await expect(place).toHaveCount(0);
      expect(await ordersOf(shop)).toHaveLength(before.length);
    });
  }

  test("coupon: it is taken away before the order is placed", async ({ shop }) => {
    const { button, choice, place, toPay } = await confirm(shop, [scarf]);
    await chooseCarrier(shop);
    await button("Промокод не активирован").click();
    await choice("300 руб. на любой заказ").click();
    await expect(toPay).toHaveText("990.00 руб.");
    await shop.panel("change", { what: "coupon", id: "8401", to: false });
    await place.click();
    await answer(shop, "ОК");
    // The 300 taken off by the coupon is back on top of the 990.
    await expect(toPay).toHaveText("1290.00 руб.");
    await expect(button("Промокод не активирован")).toBeVisible();
  });

  test("a customer who may not order is led to the customer service", async ({ shop }) => {
    const { place } = await confirm(shop, [scarf], vera);
    await chooseCarrier(shop);
    await place.click();
    await expect(shop.page.getByText("К сожалению, ваш заказ не может быть оформлен.")).toBeVisible();
    await answer(shop, "ОК");
    await expect(shop.page.getByText("home/FAQ")).toBeVisible();
    // The customer is named because ordersOf otherwise reads the orders of the default one.
    expect(await ordersOf(shop, vera)).toEqual([]);
  });
});

test("opened by a checkout, the page places nothing and reports each change", async ({ shop }) => {
  // The listed coupon is the 300 one, taken up by other orders of the same checkout. Choosing it
  // below is refused and reports nothing.
  const { page, choice, button, place } = await confirmForCheckout(shop, [scarf], ["8401"]);
  await expect(choice(/DPD/)).toBeVisible();
  await expect(place).toHaveCount(0);
  // Subscribes from inside the frame through the shell's object for this page. Both events go into
  // one array, which keeps their order relative to each other, and the array is put on the window
  // so that later calls can read it.
  await page.locator("body").evaluate(() => {
    const runtime = window.parent.appShell?.page(window) as {
      events: { on(name: string, then: (value: unknown) => void): void };
    };
    const heard: unknown[] = [];
    for (const name of ["couponChange", "addressInfo"]) runtime.events.on(name, (value) => heard.push({ name, value }));
    Object.assign(window, { heard });
  });
  /** From the first coupon on: as it opens, the page tells that the order has no carrier. */
  async function heard() {
    type Heard = { value: { couponId?: string } }[];
    const all = await page.locator("body").evaluate(() => (window as unknown as { heard: Heard }).heard);
    // An empty couponId counts as no coupon, so reports of that kind are skipped until the first
    // real one. Later ones are kept: after 8402 has been heard, removing the coupon still shows up
    // as an entry with an empty id.
    const first = all.findIndex(({ value }) => value.couponId);
    return first < 0 ? [] : all.slice(first);
  }

  await button("Промокод не активирован").click();
  await choice("300 руб. на любой заказ").click();
  await expect(shop.page.getByText("Купон был занят другими заказами")).toBeVisible();
  expect(await heard()).toEqual([]);

  await choice("Бесплатная доставка").click();
  await expect(button("Бесплатная доставка")).toBeVisible();
  await chooseCarrier(shop);
  // The coupon brings the first report, with 990 for the goods alone as no carrier is chosen yet.
  // Choosing DPD brings two more, the coupon again and then the address. The match also fixes the
  // number of reports at three.
  expect(await heard()).toMatchObject([
    {
      name: "couponChange",
      value: { couponId: "8402", couponName: "Бесплатная доставка", activityPrice: { account: 990 } },
    },
    { name: "couponChange", value: { couponId: "8402" } },
    { name: "addressInfo", value: { carryersModel: { expressCompany: "DPD" } } },
  ]);

  await button("Изменить").click();
  await choice(/Лесная/).click();
  await button("ОК").first().click();
  await expect(page.getByText("ул Лесная")).toBeVisible();
  await button("Бесплатная доставка").click();
  await choice("Промокод не активирован").click();
  await expect(button("Промокод не активирован")).toBeVisible();
  // Skips the three reports checked above. The new address repeats the pair of coupon and address,
  // and dropping the coupon adds one, which makes six in all.
  expect((await heard()).slice(3)).toMatchObject([
    { name: "couponChange", value: { couponId: "8402" } },
    { name: "addressInfo", value: { carryersModel: { expressCompany: "DPD" } } },
    { name: "couponChange", value: { couponId: "", couponName: "Промокод не активирован" } },
  ]);

  await shop.page.route("**/queryExpressCompanyAndFees/**", (route) => route.abort());
  await button("Изменить").click();
  await choice(/Тверская/)
    .first()
    .click();
  await button("ОК").first().click();
  await expect(page.getByText("Не удалось узнать способы доставки.")).toBeVisible();
  // Still six: an address whose delivery methods could not be learned is not reported to the
  // checkout.
  expect(await heard()).toHaveLength(6);
  await button("ОК").click();
  // The route keeps failing, so no carriers can arrive for this address, and DPD from the previous
  // one must not stay on offer.
  await expect(choice(/DPD/)).toHaveCount(0);
});
