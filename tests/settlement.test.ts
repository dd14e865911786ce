/*
 * Drives the checkout in a browser, from the order cards and their windows to placing and paying,
 * and compares the sums shown with the orders stored. The first test comes from a real cart; the
 * others start from `checkOut` with the same two orders. A card is opened by its number, counted
 * from 1, changed in its own window, and checked again on the card and in the total. Failures are
 * set up just before the step that should meet them.
 */
import {
  checkOut,
  checkoutOf,
  chooseCarrier,
  chooseCoupon,
  confirmationOf,
  dresses,
  inKhodynsky,
  namePerson,
  ordersOf,
  pickupOf,
  scarf,
} from "./steps/confirmation";
import { answer, goBack } from "./steps/customer";
import { once, sentTo } from "./steps/network";
import { anna, expect, test } from "./steps/road";

/**
 * The scarf stands first here, yet the tests find the store order on card 1 and the courier's on
 * card 2. `quantity` comes last in the spread, so it wins over what the parts before it bring.
 */
const twoOrders = [scarf, { ...dresses, ...inKhodynsky, quantity: 1 }];

test("a cart for the courier and two stores is placed at once and paid order by order", async ({ shop }) => {
  test.slow();
  // Recording begins before the cart opens and is read after the double tap, where it must hold a
  // single request.
  const placings = sentTo(shop, "/createOrders");
  await shop.enter({ open: "shopping_cart_win", user: anna });
  await shop.screen("shopping_cart_frm").getByRole("button", { name: "ПРОДОЛЖИТЬ" }).click();
  await answer(shop, "ПРОДОЛЖИТЬ");

  const { page, card, open, place, toPay } = checkoutOf(shop);
  const courier = confirmationOf(shop);
  const store = pickupOf(shop);
  await expect(toPay).toHaveText("16185.10 руб.");
  await expect(card(2)).toContainText("Забрать в магазине | Доставка со склада");

  // The first of three attempts that are turned back: the carrier is missing now, the recipient
  // next, a colour and size last. One gap is filled between attempts, so the order of these blocks
  // matters.
  await place.click();
  await expect(shop.page.getByText("Выберите курьерскую службу")).toBeVisible();
  await answer(shop, "OK");
  // `force` skips Playwright's checks before the click, so the tap lands at this spot even if
  // another element lies over the text.
  await card(3).getByText("ул Тверская").click({ force: true });
  await chooseCarrier(shop, "Boxberry");
  await chooseCoupon(courier, "300 руб. на любой заказ");
  await courier.button("ОК").click();
  await expect(card(3)).toContainText(/Boxberry.*Ориентировочная дата доставки.*300 руб. на любой заказ/);
  await expect(toPay).toHaveText("15885.10 руб.");

  await place.click();
  await expect(shop.page.getByText("Пожалуйста, введите имя получателя и контактный номер.")).toBeVisible();
  await answer(shop, "ПРОДОЛЖИТЬ");
  await open(1);
  await expect(shop.screen("order_details_zt_win").getByText("Заказ 1 - Забрать в магазине")).toBeVisible();
  // Order 3 already holds this coupon, so order 1 is refused it and takes the one for 200. The
  // total goes from 16185.10 to 15885.10 and then to 15685.10.
  await chooseCoupon(store, "300 руб. на любой заказ");
  await expect(shop.page.getByText("Купон занят другими заказами")).toBeVisible();
  await store.choice("200 руб. при самовывозе").click();
  await namePerson(shop);
  await store.button("ПРОДОЛЖИТЬ").click();
  await expect(card(1)).toContainText("Получатель：Ёлкин Пётр");
  // Naming a person for order 1 must leave the recipient of the other store order as it was.
  await expect(card(2)).toContainText("Получатель：Королёва Анна");
  await expect(card(3)).toContainText("Boxberry");
  await expect(toPay).toHaveText("15685.10 руб.");

  await place.click();
  await answer(shop, "ПРОДОЛЖИТЬ");
  await card(3).getByRole("button", { name: "Пожалуйста, выберите цвет и размер" }).click();
  const sheet = page.getByRole("dialog");
  await sheet.getByRole("button", { name: "Молочный" }).click();
  await sheet.getByRole("button", { name: "M", exact: true }).click();
  await sheet.getByRole("button", { name: "ПРОДОЛЖИТЬ" }).click();

  // The three sums add up to 15685.10, the total after both coupons. They have the same length, so
  // sorting them as text below gives the order of the numbers.
  const sums = ["1790.00", "5273.00", "8622.10"];
  for (const [at, sum] of sums.entries()) {
    await expect(card(at + 1).getByRole("button", { name: "ИТОГ" })).toContainText(sum);
  }
  await place.dblclick();
  await answer(shop, "ПРОДОЛЖИТЬ");
  // An array in `toMatchObject` must match in length too, so this also shows that the double tap
  // placed the cart once.
  expect(placings).toMatchObject([{ flashCart: true, totalAccount: "15685.10", invoice: { type: "N" } }]);
  const orders = await ordersOf(shop);
  expect(orders.map(({ price }) => price.account.toFixed(2)).sort()).toEqual(sums);
  expect(orders.flatMap(({ details }) => details).filter(({ isGift }) => isGift === "Y")).toHaveLength(1);

  const list = shop.screen("my_order_form_frm");
  for (const [paid, { price }] of orders.entries()) {
    const sum = price.account.toFixed(2);
    // Paying ends on the success page, so the second and third rounds open the list anew. `paid`
    // counts the orders settled before the round, which leaves 2, 1 and 0 unpaid.
    if (paid > 0) await shop.enter({ open: "my_order_form_win" });
    await list.getByRole("article").filter({ hasText: sum }).first().getByRole("button", { name: "ОПЛАТИТЬ" }).click();
    await answer(shop, "Оплатить");
    await expect(shop.screen("order_payment_success_frm").getByText(sum)).toBeVisible();
    expect((await ordersOf(shop)).filter(({ status }) => status === "UNPAID")).toHaveLength(2 - paid);
  }
});

test("a coupon counts once, and is taken away only if the back end agrees", async ({ shop }) => {
  const { card, open, toPay } = await checkOut(shop, twoOrders);
  await expect(toPay).toHaveText("3280.00 руб.");
  await open(1);
  await pickupOf(shop).button("ПРОДОЛЖИТЬ").click();

  // The second coupon replaces the first: 3280 less 200 is 3080, then 3280 less 300 is 2980.
  // Adding them up would show 2780.
  for (const [coupon, sum] of [
    ["200 руб. при самовывозе", "3080.00 руб."],
    ["300 руб. на любой заказ", "2980.00 руб."],
  ] as const) {
    await open(1);
    await chooseCoupon(pickupOf(shop), coupon);
    await expect(pickupOf(shop).button(coupon)).toBeVisible();
    // Leaves by going back and not by the confirming button; the choice alone has to be stored.
    await goBack(shop, "order_details_zt_win");
    await expect(toPay).toHaveText(sum);
  }

  const remove = card(1).getByRole("button", { name: "УДАЛИТЬ" });
  const refusal = { success: false, resp: [], msg: "Так нельзя" };
  // Refuses only the first removal. The coupon must stay on the card then, and the second tap gets
  // the real answer.
  await once(shop, "**/updateTempCouponInfo/**", (route) => route.fulfill({ json: refusal }));
  await remove.click();
  await expect(shop.page.getByText("Так нельзя")).toBeVisible();
  await expect(card(1)).toContainText("300 руб. на любой заказ");
  await remove.click();
  await expect(card(1)).toContainText("Не использовать код купона");
  await expect(toPay).toHaveText("3280.00 руб.");
});

test("a carrier holds only for the address that it was stored with", async ({ shop }) => {
  const { card, open } = await checkOut(shop, twoOrders);
  const { button, choice, page } = confirmationOf(shop);
  await open(2);
  await chooseCarrier(shop, "Boxberry");
  await button("ОК").click();
  await expect(card(2)).toContainText("Boxberry");

  await open(2);
  await expect(choice(/Boxberry/)).toBeChecked();
  // The delivery query fails just for the new address, so nothing can confirm that Boxberry goes
  // there. The card must show the new address and ask for a carrier again.
  await once(shop, "**/queryExpressCompanyAndFees/**", (route) => route.abort());
  await button("Изменить").click();
  await choice(/Лесная/).click();
  await button("ОК").first().click();
  await expect(page.getByText("Не удалось узнать способы доставки.")).toBeVisible();
  await goBack(shop, "order_details_ems_win");
  await expect(card(2)).toContainText(/Лесная.*Выберите способ доставки/);
});

test("without its orders the checkout has nothing to place, and a change refuses all of them", async ({ shop }) => {
  // Must be set before `checkOut`, whose first query for the orders it breaks. The button to
  // repeat then gets a real answer.
  await once(shop, "**/queryForTempOrders/**", (route) => route.abort());
  const { page, open, place, toPay } = await checkOut(shop, twoOrders);
  await expect(page.getByRole("button", { name: "Повторить" })).toBeVisible();
  await expect(place).toHaveCount(0);
  await page.getByRole("button", { name: "Повторить" }).click();
  await open(2);
  await chooseCarrier(shop);
  await confirmationOf(shop).button("ОК").click();
  // A trial click waits until the button could be clicked but doesn't click it, so no order is
  // placed yet.
  await place.click({ trial: true });

  // The change comes after the total was shown. Placing is refused, and the dearer fee then
  // appears: 3280 becomes 3380.
  await shop.panel("change", { what: "fee", id: "7700", to: 400 });
  await place.click();
  await answer(shop, "ПРОДОЛЖИТЬ");
  await expect(toPay).toHaveText("3380.00 руб.");

  // Only the scarf is sold out, but the order for the dresses must not be placed alone either: the
  // list of orders stays empty.
  await shop.panel("change", { what: "stock", id: scarf.productId, to: 0 });
  await place.click();
  await answer(shop, "ПОДТВЕРДИТЬ");
  await expect(place).toHaveCount(0);
  expect(await ordersOf(shop)).toEqual([]);
});
