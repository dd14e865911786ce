/** What a write changes on one page shows on every page beneath, however the customer got from the one to the other. */
import { multInsert } from "../widget/script/backend/endpoints";
import { confirmationOf } from "./steps/confirmation";
import { answer, button, fact, goBack } from "./steps/customer";
import { pathOf, unheard } from "./steps/network";
import { findOrder, listOf, openDetails } from "./steps/orders";
import { anna, boris, expect, type Shop, test } from "./steps/road";

test.beforeEach(({ page }) =>
  // The host's question for a rating would come between the taps.
  page.route("**/selectAppOrder/**", (route) => route.fulfill({ json: { success: false } })),
);

/**
 * Locators are looked up afresh at each use, so one and the same expression serves the first cart,
 * a second one opened over it and the first again after the way back. What it finds depends on
 * which cart is on show at that moment.
 */
const cart = (shop: Shop) => shop.screen("shopping_cart_frm");
/**
 * The text is matched as a part of the line, so several lines may fit one name; a click or a
 * visibility check then needs `.first()`, as with "Платье" below.
 */
const line = (shop: Shop, name: string) => cart(shop).getByRole("listitem").filter({ hasText: name });

const ticksOf = (shop: Shop) => ({
  all: cart(shop).getByRole("checkbox", { name: "ВЫБРАТЬ ВСЕ" }),
  tick: (name: string) => line(shop, name).getByRole("checkbox"),
});

/**
 * `way` goes into the pattern unescaped and is anchored at the start only: "Корзина" also finds a
 * button that reads "Корзина 3".
 */
async function startAt(shop: Shop, way: string, user = anna): Promise<void> {
  await shop.enter({ user });
  // The sign of the cart may bear its count already.
  await button(shop.home, new RegExp(`^${way}`)).click();
}

/** A tap on the bar at the bottom of this screen. */
const tab = (shop: Shop, page: string, name: string) =>
  shop
    .screen(`${page}_frm`)
    .getByRole("navigation", { name: "Разделы" })
    .getByRole("button", { name: new RegExp(name) })
    .click();

/** A tap in the app's own menu, which the tab bar of this screen opens. */
async function menu(shop: Shop, page: string, name: string): Promise<void> {
  // The menu has to be opened first. Its buttons are then sought on the whole page, not inside the
  // screen, and by their exact name, while `tab` is content with a part of one.
  await tab(shop, page, "МЕНЮ");
  await shop.page.getByRole("navigation", { name: "Меню" }).getByRole("button", { name, exact: true }).click();
}

test.describe("the first cart shows what became of a line in the second", () => {
  // The keys are both the test titles and the switch for the last check: renaming "no line" would
  // send that case to the check for a quantity of 1.
  const changes: Record<string, (shop: Shop) => Promise<unknown>> = {
    "fewer pieces": async (shop) => {
      // A click count of 2 gives two clicks, which take the 3 pieces set beforehand down to 1.
      await line(shop, "Кроссовки").getByRole("button", { name: "Меньше" }).click({ clickCount: 2 });
    },
    "no line": async (shop) => {
      await button(line(shop, "Кроссовки"), "УДАЛИТЬ").click();
      await answer(shop, "Да, удалить");
      // Waiting until the line is gone keeps the way back from starting before the deletion shows.
      await expect(line(shop, "Кроссовки")).toHaveCount(0);
    },
  };
  for (const [left, change] of Object.entries(changes)) {
    test(left, async ({ shop }) => {
      await startAt(shop, "Корзина");
      const trainers = line(shop, "Кроссовки");
      await trainers.getByRole("button", { name: "Больше" }).click({ clickCount: 2 });
      await expect(trainers.getByLabel("Количество")).toHaveValue("3");
      await trainers.getByRole("button", { name: "Кроссовки" }).first().click();
      await button(shop.screen("commodity_details_frm"), "КОРЗИНА").click();
      // The second cart has to show 3 before the change, so that a later 1 or a missing line can
      // only come from what was done here.
      await expect(trainers.getByLabel("Количество")).toHaveValue("3");
      await change(shop);
      await button(cart(shop), "Назад").click();
      // The second argument names the window that is being left: the cart's own button led to the
      // goods page, and this step leads from there to the first cart.
      await goBack(shop, "commodity_details_win");
      // A count of 0 would also hold for a cart that has not drawn its lines yet, so another line
      // must be seen first.
      await expect(line(shop, "Платье").first()).toBeVisible();
      if (left === "no line") await expect(trainers).toHaveCount(0);
      else await expect(trainers.getByLabel("Количество")).toHaveValue("1");
    });
  }
});

test("goods that are ordered again from a list reach the cart beneath it", async ({ shop }) => {
  await startAt(shop, "Корзина");
  const jumper = line(shop, "Джемпер");
  await expect(line(shop, "Платье").first()).toBeVisible();
  // The jumper must be missing at the start, or finding it at the end would prove nothing.
  await expect(jumper).toHaveCount(0);
  await menu(shop, "shopping_cart", "Заказы");
  const card = await findOrder(shop, 17);
  await button(card, "ПОВТОРИТЬ ЗАКАЗ").click();
  await expect(jumper).toHaveCount(1);
  await button(cart(shop), "Назад").click();
  await goBack(shop, "my_order_form_win");
  await expect(jumper).toHaveCount(1);
});

// Both runs expect the same end: the line leaves the cart and the list grows, whether or not the
// `multInsert` request is handed to `unheard`.
for (const answered of [true, false]) {
  test(`a line that moves to the favourites fills the list beneath (answer ${answered})`, async ({ shop }) => {
    await startAt(shop, "Избранное");
    const favourites = shop.screen("collection_frm").getByRole("article");
    await expect(favourites).toHaveCount(5);
    await tab(shop, "collection", "КОРЗИНА");
    const { all, tick } = ticksOf(shop);
    // Everything is unticked first, so that the move takes the shirt alone.
    await all.uncheck();
    await button(cart(shop), "ИЗМЕНИТЬ").click();
    await tick("Рубашка").check();
    // The route is set just before the tap that needs it, since a handler added later would miss
    // the request.
    if (!answered) await shop.page.route(pathOf(multInsert), unheard);
    await button(cart(shop), "Добавить в Избранное").click();
    await expect(line(shop, "Рубашка")).toHaveCount(0);
    await button(cart(shop), "Назад").click();
    // The 5 articles seen at the start and the shirt make 6.
    await expect(favourites).toHaveCount(6);
  });
}

/** Борис orders the dress in his cart, pays for it and goes on to the order. */
async function orderDress(shop: Shop): Promise<void> {
  // Expects the cart to be open already. Unticking this one line leaves the dress as the only
  // thing ordered.
  await cart(shop).getByRole("checkbox", { name: "Киевский" }).uncheck();
  await button(cart(shop), "ПРОДОЛЖИТЬ").click();
  // His parcels go to a pick-up point.
  await confirmationOf(shop).place.click();
  await answer(shop, "Оплатить");
  await button(shop.screen("order_payment_success_frm"), "ПОСМОТРЕТЬ ЗАКАЗ").click();
}

test("a first order is in the list that lies beneath it", async ({ shop }) => {
  await startAt(shop, "Заказы", boris);
  const { page, cards } = listOf(shop);
  await expect(page.getByText("У вас пока нет заказов.")).toBeVisible();
  await tab(shop, "my_order_form", "КОРЗИНА");
  await orderDress(shop);
  // A check against a single string needs exactly one matching card, so this also fails if the
  // order is listed twice.
  await expect(cards).toContainText("Собирается");
});

test("the order list of an earlier visit leads nobody astray", async ({ shop }) => {
  await startAt(shop, "Заказы", boris);
  // Unlike in the test above, the customer leaves the list for the main page and reaches the cart
  // through the search, yet the last tap of `orderDress` must still end at a list with the new
  // order.
  await menu(shop, "my_order_form", "Главная");
  await button(shop.home, "Поиск").click();
  await tab(shop, "search_result", "КОРЗИНА");
  await orderDress(shop);
  await expect(listOf(shop).cards).toContainText("Собирается");
});

test("two lists and the bin agree on what was deleted and restored", async ({ shop }) => {
  await startAt(shop, "Заказы");
  const { count } = listOf(shop);
  // The whole text has to match, including its full-width colon; an ordinary colon would fail.
  await expect(count).toHaveText("Всего заказов：29");
  await tab(shop, "my_order_form", "ПРОФИЛЬ");
  const account = shop.screen("my_zelvan_frm");
  await button(account, /УДАЛ/).click();
  const bin = listOf(shop, "order_recovery_frm");
  // `innerText` reads once and doesn't wait for a number, so the count must have arrived before
  // the next line takes it.
  await expect(bin.count).toHaveText(/[1-9]/);
  const binned = Number(/\d+/.exec(await bin.count.innerText()));

  await menu(shop, "order_recovery", "Заказы");
  await button(await findOrder(shop, 17), "УДАЛИТЬ").click();
  await answer(shop, "УДАЛИТЬ");
  await goBack(shop, "my_order_form_win");
  await expect(bin.count).toContainText(String(binned + 1));

  // One deletion and two restorations: with 3 in the bin at first, it goes to 4, then 3, then 2.
  // Each count is awaited before the next tap, so that `.first()` doesn't hit the order just
  // restored.
  for (const left of [binned, binned - 1]) {
    await button(bin.page, "Переместить в Мои заказы").first().click();
    await answer(shop, "ОК");
    await expect(bin.count).toContainText(String(left));
  }
  await goBack(shop, "order_recovery_win");
  await goBack(shop, "my_zelvan_win");
  // 29 orders, less the one deleted, plus the two restored, make 30.
  await expect(count).toHaveText("Всего заказов：30");
});

test("an order that was cancelled in a second list can't be cancelled again in the first", async ({ shop }) => {
  shop.system = "ios";
  await startAt(shop, "Заказы");
  const { page, cards } = listOf(shop);
  const cancel = button(cards, "ОТМЕНИТЬ ЗАКАЗ");
  await findOrder(shop, 3);
  // Seeing the button in the first list now gives its absence at the end a meaning.
  await expect(cancel).toBeVisible();
  await menu(shop, "my_order_form", "Заказы");
  await findOrder(shop, 3);
  await cancel.click();
  const form = shop.screen("whole_cancel_order_frm");
  await form.getByRole("combobox").selectOption({ label: "Слишком долгий срок доставки" });
  await button(form, "ПОДТВЕРДИТЬ").click();
  await answer(shop, "ПОДТВЕРДИТЬ");
  await expect(shop.screen("see_whole_cancel_order_frm").getByText("Ожидает одобрения")).toBeVisible();
  // The arrow would start every list afresh; the swipe doesn't.
  await shop.page.goBack();
  await goBack(shop, "whole_cancel_order_win");
  await goBack(shop, "my_order_form_win");
  // With one window left, the locators can only be reading the first list.
  await expect(shop.page.locator(".window")).toHaveCount(1);
  // The reorder button shows that the card is drawn; without it, the count of 0 below could pass
  // on an empty list.
  await expect(button(page, "ПОВТОРИТЬ ЗАКАЗ")).toBeVisible();
  await expect(cancel).toHaveCount(0);
});

test("a new phone for a voucher stands in the order beneath", async ({ shop }) => {
  await startAt(shop, "Заказы");
  await openDetails(await findOrder(shop, 13));
  const details = shop.screen("my_order_details_pickup_frm");
  await button(details, "ЗАБРАТЬ ЗАКАЗ").click();
  const voucher = shop.screen("pick_proof_details_frm");
  await button(voucher, "ОТПРАВИТЬ КОД ПОВТОРНО").click();
  await voucher.getByRole("textbox").fill("+79990001122");
  await button(voucher, "ПРОДОЛЖИТЬ").click();
  // The voucher must show the new number before it is left, so that the order beneath is compared
  // with a finished change.
  await expect(fact(voucher, "Тел.").first()).toHaveText("+79990001122");
  await goBack(shop, "pick_proof_details_win");
  await expect(fact(details, "Тел.").first()).toHaveText("+79990001122");
});

test("a code that was redeemed at a checkout brings its coupon to the list beneath", async ({ shop }) => {
  await startAt(shop, "Профиль");
  await button(shop.screen("my_zelvan_frm"), "ПРОМОКОДЫ И КУПОНЫ").click();
  await tab(shop, "coupon", "КОРЗИНА");
  const { all, tick } = ticksOf(shop);
  await all.uncheck();
  await tick("Рубашка").check();
  await button(cart(shop), "ПРОДОЛЖИТЬ").click();
  const { page } = confirmationOf(shop);
  await button(page, "ИСПОЛЬЗОВАТЬ").click();
  const sheet = page.getByRole("dialog");
  await sheet.getByRole("textbox").fill("SALE300");
  // The button that opens the sheet bears the same label, so this one is sought inside the sheet.
  await button(sheet, "ИСПОЛЬЗОВАТЬ").click();
  await expect(sheet.getByText("300 руб. по промокоду")).toBeVisible();
  await button(sheet, "Закрыть").click();
  // The checkout is left without an order being placed: redeeming the code must be enough to put
  // the coupon in the list.
  await goBack(shop, "order_details_ems_win");
  await button(cart(shop), "Назад").click();
  await expect(shop.screen("coupon_frm").getByText("300 руб. по промокоду")).toBeVisible();
});

test("an address that was deleted at a checkout is gone from the book beneath", async ({ shop }) => {
  await startAt(shop, "Профиль");
  await button(shop.screen("my_zelvan_frm"), "АДРЕСА").click();
  const addresses = shop.screen("address_book_frm").getByRole("listitem");
  // `count()` doesn't wait, so without this line it could return 0 for a book still loading.
  await expect(addresses.first()).toBeVisible();
  const before = await addresses.count();
  await tab(shop, "address_book", "КОРЗИНА");
  const { all, tick } = ticksOf(shop);
  await all.uncheck();
  await tick("Рубашка").check();
  await button(cart(shop), "ПРОДОЛЖИТЬ").click();
  // The new name keeps the imported `button` usable in this test, which the next steps need.
  const { page, button: inOrder } = confirmationOf(shop);
  await inOrder("Изменить").click();
  await button(page, "УДАЛИТЬ").last().click();
  await answer(shop, "ПОДТВЕРДИТЬ");
  await expect(shop.page.getByText("удален").first()).toBeVisible();
  await goBack(shop, "order_details_ems_win");
  await button(cart(shop), "Назад").click();
  // The last address was deleted, so a book of 3 must now show 2.
  await expect(addresses).toHaveCount(before - 1);
});
