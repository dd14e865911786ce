/*
 * Follows goods that are collected in a store from the product page through the cart, the
 * confirmation and the payment. A store comes from the chooser, from the entrance, from a message
 * to the page or from the remembered value in localStorage, and the tests check which of them
 * counts and what is then promised about the stock. productOf and cartOf give the locators of the
 * two pages, fillCart leads from one to the other, and collect finishes an order from the
 * confirmation on. What is sent to the back end is compared as well, because a line must carry its
 * store only while it is for pick-up.
 */
import * as api from "../widget/script/backend/endpoints";
import { namePerson, ordersOf } from "./steps/confirmation";
import { answer, toastOf } from "./steps/customer";
import { tellPages } from "./steps/host";
import { pathOf, sentTo } from "./steps/network";
import { expect, gleb, type Opening, type Shop, test } from "./steps/road";
import { allowLocation, chooserOf, dress } from "./steps/stores";

const overStock = "Введенное вами количество превышает остаток на складе.";

/**
 * more is spread last, so a test can add an entrance or a system and can also replace the product
 * or the user.
 */
const openDress = (shop: Shop, more: Opening = {}) =>
  shop.enter({ open: "commodity_details_win", key1: dress.productCode, skuCode: dress.productId, user: gleb, ...more });

function productOf(shop: Shop) {
  const page = shop.screen("commodity_details_frm");
  return {
    page,
    // Names are matched exactly: by default a part of a name is enough, in either case, so "S"
    // would find other buttons as well.
    button: (name: string) => page.getByRole("button", { name, exact: true }),
    pickup: page.getByRole("radio", { name: "Забрать в магазине" }),
    quantity: page.getByRole("textbox", { name: "Количество" }),
    level: page.locator("output.level"),
    add: page.getByRole("button", { name: "В КОРЗИНУ" }),
  };
}

function cartOf(shop: Shop) {
  const page = shop.screen("shopping_cart_frm");
  return {
    page,
    order: page.getByRole("button", { name: "ПРОДОЛЖИТЬ" }),
    // Opens the choice of delivery and picks one. For pick-up the chooser of stores follows, which
    // the caller has to deal with.
    async moveTo(way: string) {
      await page.getByRole("button", { name: "Изменить способ доставки" }).click();
      await page.getByRole("radio", { name: way }).click();
    },
  };
}

async function fillCart(shop: Shop): Promise<void> {
  const { add, button } = productOf(shop);
  await add.click();
  // The message is awaited before the cart is opened, or the cart could be read before the line is
  // in it.
  await expect(toastOf(shop, "Товар добавлен в корзину")).toBeVisible();
  await button("КОРЗИНА").click();
}

/** From the confirmation on: names the person who collects, places and pays. */
async function collect(shop: Shop, store: string, noStockPickup: "Y" | "N"): Promise<void> {
  const page = shop.screen("order_details_zt_frm");
  await expect(page.getByRole("heading", { name: store })).toBeVisible();
  await namePerson(shop);
  // gleb is the phone without its country code, so it serves as the user and, with +7 before it,
  // as the recipient's number.
  await page.getByLabel("Тел.").fill(`+7${gleb}`);
  await page.getByRole("button", { name: "Продолжить", exact: true }).click();
  await answer(shop, "Оплатить");
  await expect(shop.screen("order_payment_success_frm").getByRole("heading").first()).toBeVisible();
  // noStockPickup tells the two kinds of pick-up apart: "N" for goods from the store's shelf, "Y"
  // for those brought from the warehouse.
  expect(await ordersOf(shop, gleb)).toMatchObject([
    { distribution: "PICKUP", status: "WAIT_SHIP", noStockPickup, address: { storeName: store } },
  ]);
}

for (const system of ["ios", "android"] as const) {
  for (const [from, store, level, transfer] of [
    ["from the shelf", "ТЦ Киевский", "В наличии", "N"],
    ["by transfer", "ТЦ Курский", "Будет доставлен со склада", "Y"],
  ] as const) {
    test(`${system}: a dress is collected ${from}`, async ({ shop }) => {
      await openDress(shop, { system });
      const product = productOf(shop);
      await product.pickup.click();
      await allowLocation(shop);
      // The second tap of the two must not undo the choice or reach what lies beneath the chooser:
      // the page still names the store afterwards.
      await chooserOf(shop).choose(store).dblclick();
      await expect(product.button(store)).toBeVisible();
      await expect(product.level).toHaveText(level);
      await fillCart(shop);
      await cartOf(shop).order.click();
      await collect(shop, store, transfer);
    });
  }

  test(`${system}: a store's entrance sells that store's goods only`, async ({ shop }) => {
    // An init script runs again at every load and in every frame. It writes only where nothing is
    // stored, so a store that the page itself had put there would survive and show in the check
    // below.
    await shop.page.addInitScript(() => {
      if (!localStorage.getItem("shared storeCode")) localStorage.setItem("shared storeCode", '"9001"');
    });
    const lines = sentTo(shop, api.productInsert.path);
    await openDress(shop, { system, storeId: "9004", addressId: "7", showAddress: "Ленинградское шоссе" });
    const { page, pickup, quantity, level } = productOf(shop);
    await expect(page.getByText("Ленинградское шоссе")).toBeVisible();
    await expect(pickup).toBeChecked();
    await expect(page.getByRole("radio")).toHaveCount(1);
    await expect(level).toHaveText("Количество товара ограничено");
    // One piece is there but scarce, six are more than the store has. This entrance offers no
    // transfer, so the level turns to sold out and not to a delivery from the warehouse.
    await quantity.fill("6");
    await expect(level).toHaveText("Нет в наличии");
    await quantity.fill("1");
    await quantity.blur();
    await fillCart(shop);
    // One request with one line, which names the entrance's store both as the place of pick-up and
    // as the store.
    expect(lines).toMatchObject([[{ distributionId: "9004", storeId: "9004", addressId: "7" }]]);
    // The store of an entrance holds for this visit only; the remembered one stays 9001.
    expect(await shop.page.evaluate(() => localStorage.getItem("shared storeCode"))).toBe('"9001"');
    await cartOf(shop).order.click();
    await collect(shop, "ТЦ Войковский", "N");
  });
}

test("the store is remembered, counts only for pick-up, and buy now leads there too", async ({ shop }) => {
  // Sets the stock to 10, so that 11 pieces are one too many further down.
  await shop.panel("change", { what: "stock", id: dress.productId, to: 10 });
  await openDress(shop);
  const { page, button, pickup, quantity, level } = productOf(shop);
  await quantity.fill("3");
  await pickup.click();
  await allowLocation(shop);
  await chooserOf(shop).choose("Ходынский").click();
  await expect(button("ТЦ Ходынский")).toBeVisible();

  // The remembered store's stock doesn't come: nothing is promised meanwhile.
  await shop.page.route(pathOf(api.queryPickupStockDetail), (route) => route.abort(), { times: 2 });
  await openDress(shop, { comeStore: "3" });
  await expect(level).toHaveText("В наличии");
  await pickup.click();
  // Without the store's stock, buying has to stay off, though the level for the courier was good a
  // moment ago.
  await expect(button("БЫСТРЫЙ ЗАКАЗ")).toBeDisabled();
  await page.locator("#delivery").getByRole("button", { name: "ПОВТОРИТЬ" }).click();
  await expect(level).toHaveText("Нет в наличии");
  await quantity.fill("11");
  await expect(toastOf(shop, overStock)).toBeVisible();
  await quantity.fill("3");
  await expect(level).toHaveText("Будет доставлен со склада");

  const lines = sentTo(shop, api.productInsert.path);
  await page.getByRole("radio", { name: "Доставка" }).click();
  await expect(level).toHaveText("В наличии");
  await productOf(shop).add.click();
  await expect(toastOf(shop, "Товар добавлен в корзину")).toBeVisible();
  // The store is still remembered, but a line for the courier must carry no trace of it: name and
  // id are empty. toEqual also rejects further fields that have a value.
  const courier = { ...dress, quantity: "3", storeName: "", distribution: "EXPRESS", distributionId: "" };
  expect(lines).toEqual([[{ ...courier, address: expect.anything() }]]);

  await pickup.click();
  // Choosing pick-up again brings the remembered store back without the chooser. Three pieces need
  // a transfer there, hence the "Y".
  await button("БЫСТРЫЙ ЗАКАЗ").click();
  await collect(shop, "ТЦ Ходынский", "Y");
});

test("others around the module give the product page a store, or have it read the remembered one", async ({ shop }) => {
  await openDress(shop);
  const { button, pickup, quantity, level } = productOf(shop);
  await quantity.fill("3");
  await tellPages(shop, "commodity_details_win", "storeInfo", { storeId: 9004, storeName: "ТЦ Войковский" });
  // A store given from outside sets the quantity back, here from 3 to 1.
  await expect(quantity).toHaveValue("1");
  await pickup.click();
  await expect(button("ТЦ Войковский")).toBeVisible();
  await expect(level).toHaveText("Количество товара ограничено");
  // The id came as a number but is remembered as JSON text, quotes included, the same form that
  // the next step writes.
  expect(await shop.page.evaluate(() => localStorage.getItem("shared storeCode"))).toBe('"9004"');

  await shop.page.evaluate(() => localStorage.setItem("shared storeCode", '"9003"'));
  // Changing the stored value alone isn't relied on to reach the page; this message has it read
  // the store again. The level shows it: scarce in 9004, by transfer in 9003.
  await tellPages(shop, "commodity_details_win", "getStore");
  await expect(level).toHaveText("Будет доставлен со склада");
});

test("an entrance that hands nothing out leads to all ways of delivery", async ({ shop }) => {
  await openDress(shop, { storeId: "9005", addressId: "", showAddress: "ТЦ Кутузовский" });
  const { page, button, pickup } = productOf(shop);
  await expect(pickup).toBeDisabled();
  // The sizes are off as well, so nothing can be bought here until all ways of delivery are
  // opened.
  await expect(button("S")).toBeDisabled();
  await button("Смотреть все способы доставки").click();
  await expect(page.getByRole("radio", { name: "Доставка" })).toBeEnabled();
  await expect(pickup).toBeEnabled();
});

test("a cart line moves to a store, is let wait for a transfer, and goes back to the courier", async ({ shop }) => {
  const updates = sentTo(shop, api.updateDelivery.path);
  await openDress(shop);
  await productOf(shop).page.getByRole("radio", { name: "Доставка" }).click();
  await fillCart(shop);
  const { page, moveTo } = cartOf(shop);
  const { card, choose, title } = chooserOf(shop);
  const tick = page.getByRole("checkbox", { name: "Платье с запахом" });
  await moveTo("Забрать в магазине");
  await allowLocation(shop);
  await choose("Войковский").click();
  await expect(page.getByText("ТЦ Войковский")).toBeVisible();

  await page.getByRole("textbox", { name: "Количество" }).fill("6");
  await page.getByRole("textbox", { name: "Количество" }).blur();
  // Six pieces are more than the store has, so the line can no longer be ticked for an order until
  // its delivery is settled anew.
  await expect(tick).toHaveCount(0);
  // The same store is chosen a second time, now with a transfer accepted. The location isn't asked
  // for again.
  await moveTo("Забрать в магазине");
  await expect(title).toHaveText("Город Москва г Москва");
  await expect(card("Войковский")).toContainText("будет доставлен со склада");
  await choose("Войковский").click();
  await expect(tick).toBeVisible();
  const line = { cartId: expect.any(String), address: [] };
  const store = { storeName: "ТЦ Войковский", distribution: "PICKUP", distributionId: "9004" };
  // The tick is awaited above because updates is read just once here. The last request must name
  // the store and carry the consent to wait.
  expect(updates.at(-1)).toEqual({ ...line, ...store, noStockPickup: "Y" });

  await moveTo("Доставка");
  await expect(page.getByText("ТЦ Войковский")).toHaveCount(0);
  // Back with the courier, the store's name and id are emptied and noStockPickup is gone
  // altogether; a "Y" left over would make toEqual fail.
  expect(updates.at(-1)).toEqual({ ...line, storeName: "", distribution: "EXPRESS", distributionId: "" });
});
