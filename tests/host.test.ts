/*
 * Tests what lies around the module's windows: launch addresses, the app's home, the side menu,
 * the host panel and the payment. A test enters through an address, moves between home and
 * windows, and checks where the customer ends up. Windows hold iframes, so a count of none means
 * that nothing was launched or that the module has been left. Two payment tests share a beforeEach
 * that leaves a new order with its payment still open; the panel then changes the facts behind the
 * page's back.
 */
import { chooseCarrier, confirm, confirmationOf, ordersOf, scarf } from "./steps/confirmation";
import { answer, button, doubleTap } from "./steps/customer";
import { watchDevice } from "./steps/host";
import { once } from "./steps/network";
import { anna, boris, expect, test } from "./steps/road";

test.describe("an address that can't be followed launches nothing and says why", () => {
  // The second entry is a piece of the message that names the cause: user=0 has to be answered
  // with "phone 0".
  for (const [address, reason] of [
    ["open=nothing_win", "nothing_win"],
    ["open=shopping_cart_win&params={", "params"],
    ["open=shopping_cart_win&user=0", "phone 0"],
  ] as const) {
    test(`/?${address}`, async ({ page, shop }) => {
      await page.goto(`/?${address}`);
      await expect(page.getByRole("dialog")).toContainText(reason);
      // Checked after the dialog has shown, because an empty page has no frame either.
      await expect(page.locator("iframe")).toHaveCount(0);
      await page.getByRole("button", { name: "Go to the shop" }).click();
      await expect(shop.home).toBeVisible();
    });
  }
});

test("a damaged token counts as signed out and breaks nothing", async ({ page, shop }) => {
  const faults: string[] = [];
  // Has to listen before the shop is entered, since an uncaught error while the page loads would
  // be missed otherwise.
  page.on("pageerror", (fault) => faults.push(fault.message));
  // Runs before the page's own scripts, so they find the bad token at their first look. The inner
  // quotation marks make it valid JSON: it can be parsed and still is no token.
  await page.addInitScript(() => localStorage.setItem("shared ectoken", '"damaged"'));
  await shop.enter({ open: "commodity_details_win", key1: "M100102", system: "android" });
  await expect(shop.screen("commodity_details_frm").getByRole("button", { name: "В КОРЗИНУ" })).toBeVisible();
  expect(faults).toEqual([]);
});

test("the app's home leads into the module, and every way out of that leads back", async ({ page, shop }) => {
  // The home's first request for its content is lost; "Повторить" below fetches it again, and
  // without that the product isn't there to tap.
  await once(shop, /cms-mobile-config/, (route) => route.abort());
  await shop.enter({ user: boris });
  const { home } = shop;
  const toCart = home.getByRole("button", { name: /^Корзина/ });
  // Two pieces to begin with. One more in the cart makes 3 in its heading, and the home has to
  // show the same 3 on return.
  await expect(toCart).toHaveText("Корзина2");
  await home.getByRole("button", { name: "Повторить" }).click();

  const jumper = home.getByRole("button", { name: "Джемпер с косами" });
  await jumper.click();
  await expect(shop.screen("commodity_details_frm").getByRole("heading", { name: /джемпер/ })).toBeVisible();
  await page.goBack();
  // Coming back restores the place: the focus is on the tile that was tapped, and the tile is in
  // view.
  await expect(jumper).toBeFocused();
  await expect(jumper).toBeInViewport();

  await home.getByRole("button", { name: "Малышам" }).click();
  await expect(
    shop
      .screen("list_of_goods_frm")
      .getByRole("button", { name: /Комбинезон/i })
      .first(),
  ).toBeVisible();
  await page.goBack();

  await toCart.click();
  const cart = shop.screen("shopping_cart_frm");
  await cart.getByRole("button", { name: "Больше" }).first().click();
  await expect(cart.getByRole("heading", { name: /КОРЗИНА.*3/ })).toBeVisible();
  await cart.getByRole("button", { name: "МЕНЮ" }).click();
  await page.getByRole("navigation", { name: "Меню" }).getByRole("button", { name: "Главная" }).click();
  await expect(toCart).toHaveText("Корзина3");
  // The menu's way home closes the windows too and doesn't merely cover them.
  await expect(page.locator("iframe")).toHaveCount(0);
});

test("who is not signed in can leave the cart's sign-in, and is back at home", async ({ shop }) => {
  await shop.enter({ system: "android" });
  await shop.home.getByRole("button", { name: "Корзина" }).click();
  // Leaving the sign-in here uncovers the cart, and its own back button then leads home; opened
  // from the home, the sign-in returns there directly.
  await shop.screen("login_win").getByRole("button", { name: "Отменить" }).click();
  await shop.screen("shopping_cart_frm").getByRole("button", { name: "Назад" }).click();
  await shop.home.getByRole("button", { name: "Войти" }).click();
  await shop.screen("login_win").getByRole("button", { name: "Отменить" }).click();
  await expect(shop.home.getByRole("button", { name: "Войти" })).toBeVisible();
});

test("the side menu leads to the module's screens, and the way back closes it first", async ({ page, shop }) => {
  await shop.enter({ open: "shopping_cart_win", user: boris });
  const openMenu = shop.screen("shopping_cart_frm").getByRole("button", { name: "МЕНЮ" });
  const menu = page.getByRole("navigation", { name: "Меню" });
  await openMenu.click();
  await expect(menu).toBeVisible();
  // The first step back takes only the menu. That the cart is still beneath shows in the next tap
  // on its menu button.
  await page.goBack();
  await expect(menu).toBeHidden();

  await openMenu.click();
  await menu.getByRole("button", { name: "Новинка: платье" }).click();
  await expect(shop.screen("commodity_details_frm").getByText("1990.00 руб.").first()).toBeVisible();
});

test("the panel opens a screen, signs in, changes a fact and the device", async ({ page, shop }) => {
  await page.setViewportSize({ width: 1400, height: 900 });
  await page.goto("/");
  const panel = page.getByRole("complementary", { name: "Host panel" });
  const cart = shop.screen("shopping_cart_frm");

  await panel.getByRole("listitem").filter({ hasText: boris }).getByRole("button", { name: "Sign in" }).click();
  await expect(panel.getByRole("button", { name: "Sign out" })).toBeVisible();
  await panel.getByLabel("Window").selectOption("shopping_cart_win");
  await panel.getByRole("button", { name: "Launch" }).click();
  // Exact, because a search for part of a text would also find "1990.00 руб.", which contains this
  // sum.
  await expect(cart.getByText("990.00 руб.", { exact: true })).toBeVisible();
  await expect(panel.getByRole("list", { name: "Host requests" })).toContainText("cartNumChan");

  await panel.getByLabel(/^Change/).selectOption("price");
  await panel.getByLabel("Of what").fill("1001020901");
  await panel.getByLabel("To", { exact: true }).fill("555");
  await panel.getByRole("button", { name: "Change" }).click();
  await panel.getByLabel("Profile").selectOption("Android 360 × 780");
  // The new price has to be there after the change of profile as well, with no other launch from
  // the panel.
  await expect(cart.getByText("555.00 руб.", { exact: true })).toBeVisible();
});

test.describe("the orders tell how a payment ended", () => {
  // Leaves each test with an order that is placed but not paid. The button is awaited until it is
  // enabled, because the tests start by answering the payment.
  test.beforeEach(async ({ shop }) => {
    const { place } = await confirm(shop, [scarf]);
    await chooseCarrier(shop);
    await place.click();
    await expect(shop.page.getByRole("button", { name: "Оплатить" })).toBeEnabled();
  });

  test("one that ran out of time takes no money", async ({ shop }) => {
    // 2 × 60 × 60,000 = 7,200,000 ms: the order becomes two hours older while its payment is open.
    await shop.panel("age", { ms: 2 * 60 * 60_000 });
    await answer(shop, "Оплатить");
    // A second try fails like the first, so closing is the way out, and the page for failed
    // payments follows.
    await answer(shop, "Повторить");
    await shop.page.getByText("Закрыть").click();
    await expect(shop.screen("order_payment_fail_frm").getByRole("button", { name: "ОПЛАТИТЬ" })).toBeVisible();
  });

  test("one that is paid meanwhile is not paid again", async ({ shop }) => {
    await answer(shop, "Отказаться");
    const orderIds = (await ordersOf(shop)).map(({ orderId }) => orderId);
    // Paid through the panel, so the page still believes that the order is open.
    await shop.panel("pay", { orderIds, paid: true });
    await shop.screen("order_payment_fail_frm").getByRole("button", { name: "ОПЛАТИТЬ" }).click();
    // No "Оплатить" is tapped in between: the page has to learn of the payment by asking and go
    // straight to the result.
    await expect(shop.screen("order_payment_success_frm").getByText("1290.00 руб.")).toBeVisible();
  });
});

test("the second touch on a pay button doesn't decline the payment that has just opened", async ({ shop }) => {
  const { place } = await confirm(shop, [scarf]);
  await chooseCarrier(shop);
  const pay = button(shop.page, "Оплатить");
  // The second touch is to come when the payment is open and its buttons work, the moment at which
  // it could decline. The tap on pay below succeeds only if the payment is still there.
  await doubleTap(shop, place, () => expect(pay).toBeEnabled());
  await pay.click();
  await expect(shop.screen("order_payment_success_frm").getByText("1290.00 руб.")).toBeVisible();
});

test("an order leads to the list, also where the host has closed an earlier one but not the first window", async ({
  shop,
}) => {
  await watchDevice(shop, { keepsFirst: true });
  await shop.enter({ open: "commodity_details_win", key1: scarf.productCode, comeStore: "3", user: anna });
  const product = shop.screen("commodity_details_frm");
  const result = shop.screen("order_payment_success_frm");
  const orders = shop.screen("my_order_form_frm");
  // Starts on the product page and ends on the list of orders, so a further call works only if the
  // steps between lead back to the product.
  async function buy(): Promise<void> {
    await button(product, "Горчичный").click();
    await product.getByRole("radio", { name: "Доставка" }).click();
    await button(product, "БЫСТРЫЙ ЗАКАЗ").click();
    await chooseCarrier(shop);
    await confirmationOf(shop).place.click();
    await answer(shop, "Оплатить");
    await button(result, "ПОСМОТРЕТЬ ЗАКАЗ").click();
    // The new order must be the first in the list, already paid and with its sum.
    await expect(orders.getByRole("article").first()).toContainText(/Собирается.*1290.00/);
  }
  await buy();
  // Pays an order that was still open in the list. The result page then has to lead to the shop as
  // it does after a purchase.
  await button(orders, "ОПЛАТИТЬ").first().click();
  await answer(shop, "Оплатить");
  await button(result, "ПЕРЕЙТИ К ПОКУПКАМ").click();
  await buy();
  // Keeps the real reply and empties just its list, so the cart offers "Перейти к покупкам"
  // whatever it holds.
  await shop.page.route("**/cart/query/mobile**", async (route) => {
    const json = await (await route.fetch()).json();
    await route.fulfill({ json: { ...json, resp: [] } });
  });
  await button(orders, /КОРЗИНА/).click();
  await button(shop.screen("shopping_cart_frm"), "Перейти к покупкам").click();
  // The third purchase is the check itself: it can begin only if the empty cart has led back to
  // the product.
  await buy();
});
