/** One customer from the front door to her money back, by taps alone; the panel stands for the shop's staff. */

import { formOf } from "./steps/addressForm";
import { checkoutOf, chooseCarrier, confirmationOf, namePerson, pickupOf } from "./steps/confirmation";
import { answer, button, fact, goBack, toast } from "./steps/customer";
import { readSms } from "./steps/drag";
import { listOf, openDetails, rate } from "./steps/orders";
import { confirmed, recordOf } from "./steps/records";
import { expect, type Shop, test } from "./steps/road";
import { scanQrCode } from "./steps/scanner";
import { allowLocation, chooserOf } from "./steps/stores";
import { heartOf, tileOf } from "./steps/tiles";

/**
 * Kept in the form the member centre prints after "ЛОГИН: ", because enterAddress checks the
 * registered number there as well.
 */
const phone = "+79991112233";
/**
 * The full text of the suggestion, not what she types: she types "тверская 7" and picks this. It
 * also goes unescaped into a pattern in order, so characters special to a RegExp would change what
 * is matched there.
 */
const street = "г Москва, ул Тверская, д 7";
const store = "ТЦ Киевский";

/** Two dresses at 1990 less a tenth wait in the store; a scarf at 990 comes by courier for 300. */
const sums = {
  dress: "1990.00",
  dressPaid: "1791.00",
  store: "3582.00",
  scarf: "990.00",
  courier: "1290.00",
  goods: "4572.00",
  all: "4872.00",
};

// The ten steps share one shop and can't be reordered or run alone: each starts on the screen
// where the one before stopped and relies on what it left behind, such as the favourite, the cart
// or the paid orders. The longer timeout covers all of them together.
test("a customer's whole life, with the same sums on every screen", async ({ shop }) => {
  test.setTimeout(120_000);
  await shop.enter({});
  await test.step("registers", () => register(shop));
  await test.step("enters her address", () => enterAddress(shop));
  await test.step("browses, and marks a favourite", () => browse(shop));
  await test.step("takes her favourite for a store", () => takeFavourite(shop));
  await test.step("orders both at once", () => order(shop));
  await test.step("pays", () => pay(shop));
  await test.step("gets her parcel", () => getParcel(shop));
  await test.step("collects with the voucher", () => collect(shop));
  await test.step("reviews", () => review(shop));
  await test.step("returns one dress and gets the money", () => returnDress(shop));
});

/**
 * An order is recognised by its sum, which works because 3582.00 and 1290.00 differ and neither
 * contains the other. The locator is resolved anew at each use, so it also finds the card after
 * its status has changed.
 */
const cardOf = (shop: Shop, sum: string) => listOf(shop).cards.filter({ hasText: sum });

async function register(shop: Shop): Promise<void> {
  await button(shop.home, "Войти").click();
  await button(shop.screen("login_frm"), "Зарегистрируйтесь").click();
  const form = shop.screen("register_frm");
  await form.getByLabel("Номер телефона").fill(phone);
  await button(form, "Получить код").click();
  // The code is read only after the tap that asks for it, and what was read is typed in, so no
  // fixed code is assumed.
  await form.getByLabel("Код из СМС").fill(await readSms(shop));
  await form.locator("[type=submit]").click();
  const password = shop.screen("setPswd_frm");
  // Label matching ignores case and accepts a part of the text, so without exact "Пароль" would
  // also match "Повторите пароль", and filling would fail on two fields.
  await password.getByLabel("Пароль", { exact: true }).fill("newone1");
  await password.getByLabel("Повторите пароль").fill("newone1");
  await password.locator("[type=submit]").click();
  await answer(shop, "Нет");
}

async function enterAddress(shop: Shop): Promise<void> {
  await button(shop.home, "Профиль").click();
  const centre = shop.screen("my_zelvan_frm");
  await expect(centre.getByText(`ЛОГИН: ${phone}`)).toBeVisible();
  await button(centre, "АДРЕСА").click();
  const book = shop.screen("address_book_frm");
  await button(book, "ДОБАВИТЬ АДРЕС").click();
  const form = formOf(shop, "new_address");
  await form.introduce();
  await form.pick("Укажите адрес", "тверская 7", street);
  await form.flat.fill("12");
  await form.save.click();
  await expect(book.getByRole("listitem")).toContainText(street);
  // The windows close from the top down, book first and then member centre, because browse starts
  // with a tap on the home screen.
  await goBack(shop, "address_book_win");
  await goBack(shop, "my_zelvan_win");
}

async function browse(shop: Shop): Promise<void> {
  await button(shop.home, "Женщинам").click();
  const listing = shop.screen("list_of_goods_frm");
  const [dress, scarf] = [tileOf(listing, "100101"), tileOf(listing, "100102")];
  await expect(dress).toContainText(sums.dress);
  await heartOf(dress).click();
  await expect(heartOf(dress)).toHaveAttribute("aria-pressed", "true");
  await expect(scarf).toContainText(sums.scarf);
  await scarf.getByText("Шарф").click();

  const product = shop.screen("commodity_details_frm");
  await expect(product.getByText(sums.scarf).first()).toBeVisible();
  await button(product, "Горчичный").click();
  await product.getByRole("radio", { name: "Доставка" }).click();
  await button(product, /^В КОРЗИНУ/).click();
  // The toast is awaited before the windows are closed, so the shop has acknowledged the scarf
  // before the count on the home screen is read.
  await toast(shop, "Товар добавлен в корзину");
  await goBack(shop, "commodity_details_win");
  await goBack(shop, "list_of_goods_win");
  // The number of goods is part of the button's text, right after the word with no space. That is
  // why the button is found by the start of its name.
  await expect(button(shop.home, /^Корзина/)).toHaveText("Корзина1");
}

async function takeFavourite(shop: Shop): Promise<void> {
  await button(shop.home, "Избранное").click();
  const favourites = shop.screen("collection_frm").getByRole("article");
  // The expectation accepts a single element only, so it also proves that the dress marked in
  // browse is the one favourite.
  await expect(favourites).toContainText(sums.dress);
  await favourites.getByText("Платье").click();

  const product = shop.screen("commodity_details_frm");
  await button(product, "Терракотовый").click();
  await button(product, "S").click();
  await product.getByRole("radio", { name: "Забрать в магазине" }).click();
  // The question about her location has to be answered before a store can be chosen, and it
  // follows the choice of pickup.
  await allowLocation(shop);
  await chooserOf(shop).choose(store).click();
  await expect(button(product, store)).toBeVisible();
  await product.getByRole("textbox", { name: "Количество" }).fill("2");
  // Waiting starts together with the tap, as a quick reply could otherwise pass unnoticed. The
  // cart is opened only after the reply, or it might be drawn without the dresses.
  await Promise.all([shop.page.waitForResponse("**/cart/insert/**"), button(product, /^В КОРЗИНУ/).click()]);
  await button(product, "КОРЗИНА").click();
}

async function order(shop: Shop): Promise<void> {
  const cart = shop.screen("shopping_cart_frm");
  // 3582 for the dresses and 990 for the scarf make 4572; the courier's 300 is not in the cart's
  // total yet.
  await expect(cart.getByRole("status")).toHaveText(`${sums.goods} руб.`);
  await button(cart, "ПРОДОЛЖИТЬ").click();

  // Checkout splits the cart by delivery: part 1 is the pickup from the store, part 2 the
  // courier's parcel. Each is opened, completed and closed before the whole can be placed.
  const { card, open, place, toPay } = checkoutOf(shop);
  await open(1);
  await expect(pickupOf(shop).page.getByText(sums.store).last()).toBeVisible();
  await namePerson(shop);
  await pickupOf(shop).button("ПРОДОЛЖИТЬ").click();
  await open(2);
  await chooseCarrier(shop);
  await expect(confirmationOf(shop).page.getByText(sums.courier).last()).toBeVisible();
  await confirmationOf(shop).button("ОК").click();
  // The patterns also fix the order within a card: the place first, then the sum, with the carrier
  // between them on the second card.
  await expect(card(1)).toContainText(new RegExp(`${store}.*${sums.store}`));
  await expect(card(2)).toContainText(new RegExp(`${street}.*DPD.*${sums.courier}`));
  // Only here do both parts meet: 3582 + 1290 = 4872, which is the cart's 4572 and 300 for the
  // courier.
  await expect(toPay).toHaveText(`${sums.all} руб.`);
  await place.click();
  await answer(shop, "ПРОДОЛЖИТЬ");
}

async function pay(shop: Shop): Promise<void> {
  const result = shop.screen("order_payment_success_frm");
  // Each order is paid on its own. The link on the result screen leads back to the list, where the
  // next round finds its card.
  for (const sum of [sums.courier, sums.store]) {
    await button(cardOf(shop, sum), "ОПЛАТИТЬ").click();
    await expect(shop.page.locator(".payment .amount")).toHaveText(`${sum} руб.`);
    await answer(shop, "Оплатить");
    await expect(result.getByText(`${sum} руб.`)).toBeVisible();
    await button(result, "ПОСМОТРЕТЬ ЗАКАЗ").click();
    await expect(cardOf(shop, sum)).toContainText("Собирается");
  }
  // One checkout has become two orders, one for each way of delivery, and paying added none.
  await expect(listOf(shop).cards).toHaveCount(2);
}

/** She looks at an order, and meanwhile the staff take it further. */
async function follow(shop: Shop, stem: string, sum: string, steps: string[]): Promise<void> {
  await openDetails(cardOf(shop, sum));
  const details = shop.screen(`${stem}_frm`);
  await expect(details.locator(".sums")).toContainText(sum);
  // The first run of digits in the field is the order's number. Without a match, exec gives null,
  // the empty array stands in and id becomes an empty string.
  const [id = ""] = /\d+/.exec(await fact(details, "Номер заказа").innerText()) ?? [];
  // The steps go one at a time and in the order given, each awaited, since an order can't be
  // received before it is shipped.
  for (const step of steps) await shop.panel("step", { id, step });
  await goBack(shop, `${stem}_win`);
}

async function getParcel(shop: Shop): Promise<void> {
  await follow(shop, "my_order_details_express", sums.courier, ["ship", "receive"]);
  await expect(cardOf(shop, sums.courier)).toContainText("Получен");
}

async function collect(shop: Shop): Promise<void> {
  // The staff must report the order ready before the voucher is opened, and hand it over only
  // after the voucher has been checked.
  await follow(shop, "my_order_details_pickup", sums.store, ["ready"]);
  await button(cardOf(shop, sums.store), "ЗАБРАТЬ ЗАКАЗ").click();
  const voucher = shop.screen("pick_proof_details_frm");
  const code = voucher.getByRole("listitem");
  await expect(button(voucher, store)).toBeVisible();
  // The code decoded from the picture must equal the one printed beside it. The picture is read
  // once, before the expectation starts to retry; the status and the code's label stand together
  // without a space.
  await expect(code).toHaveText(`Готов к получениюКод：${await scanQrCode(code.getByRole("img"))}`);
  await goBack(shop, "pick_proof_details_win");
  await follow(shop, "my_order_details_pickup", sums.store, ["collect"]);
}

async function review(shop: Shop): Promise<void> {
  const words = "Сидит отлично, забрала в тот же день";
  await button(cardOf(shop, sums.store), "ОСТАВИТЬ ОТЗЫВ").click();
  const form = shop.screen("evaluate_frm");
  await rate(form.getByRole("region"));
  await form.getByRole("textbox").fill(words);
  await button(form, "ОТПРАВИТЬ").click();
  await toast(shop, "Спасибо за ваш отзыв!");

  await openDetails(cardOf(shop, sums.store));
  await button(shop.screen("my_order_details_pickup_frm"), /^Платье/).click();
  const product = shop.screen("commodity_details_frm");
  await product.getByRole("tab", { name: "ОТЗЫВЫ" }).click();
  await button(product, "ПО ДАТЕ").click();
  await expect(product.getByText(words)).toBeVisible();
  // Only the product is closed. The order's details stay open beneath it, and returnDress begins
  // there.
  await goBack(shop, "commodity_details_win");
}

async function returnDress(shop: Shop): Promise<void> {
  const details = shop.screen("my_order_details_pickup_frm");
  // Two dresses at 1990 make 3980, a tenth of that is 398, and 3582 remains; the pattern wants the
  // three in this order.
  await expect(details.locator(".sums")).toContainText(/3980\.00.*398\.00.*3582\.00/);
  await button(details, "ОФОРМИТЬ ВОЗВРАТ").click();
  const form = shop.screen("after_sales_frm");
  await form.getByLabel("Причина возврата").selectOption("WRONG_SIZE");
  await form.locator("#quantity").fill("1");
  // Leaving the field lets handlers that wait for a finished entry run before the form is sent.
  await form.locator("#quantity").blur();
  await confirmed(shop, form, "ОТПРАВИТЬ", "ОТПРАВИТЬ");

  const { page, status, arrow } = recordOf(shop, "return");
  // One of two dresses comes back at the price paid, not the list price: 3582 / 2 = 1791.
  await expect(fact(page, "Сумма возврата")).toHaveText(`${sums.dressPaid} руб.`);
  const id = await fact(page, "Номер заявки").innerText();
  await expect(status).toHaveText("Заявка рассматривается");
  await shop.panel("step", { id, step: "approve" });
  // She goes back to the order and opens the return again from there, which brings up the state
  // after the approval.
  await arrow.click();
  await button(details, "ИНФОРМАЦИЯ О ВОЗВРАТЕ").click();
  await details.getByRole("button", { name: "Ожидает отправки на склад" }).click();
  await page.getByLabel("Способ доставки").selectOption("Отправка Почтой России");
  await page.getByLabel("Код отслеживания").fill("RA123456789RU");
  await confirmed(shop, page, "ОБНОВИТЬ ЗАЯВКУ", "ОТПРАВИТЬ");
  await expect(status).toHaveText("Ожидает получения и обработки на складе");

  // The goods must reach the warehouse before the money is paid, so the order of these two steps
  // matters.
  for (const step of ["receive", "pay"]) await shop.panel("step", { id, step });
  await button(page, "НАЗАД").click();
  const returns = listOf(shop, "chargeback_list_frm").cards;
  await expect(returns).toContainText("Возврат одобрен");
  await expect(returns).toContainText(`${sums.dressPaid} руб.`);
}
