/*
 * Drives the shopping cart in a browser and checks that its sums, quantities, ticks and gifts
 * agree with what the back end holds. A test usually enters as one of the demo's customers, takes
 * its locators from cartOf, acts on a line and waits for the sum through settled. Failures are
 * staged by routes that refuse, delay or lose an answer, and these, like the listeners for
 * requests, have to be set before the tap that they concern. Exact sums such as 16185.10 rest on
 * the demo's data.
 */
import type { Locator, Route } from "@playwright/test";
import { ask, inKhodynsky } from "./steps/confirmation";
import { answer, button, scrollToEnd, signInAs, toast } from "./steps/customer";
import { watchDevice } from "./steps/host";
import { phoneKeyboard } from "./steps/keyboard";
import { hold, lost, once, sentTo, sessionOver, unheard } from "./steps/network";
import { anna, boris, expect, gleb, type Shop, test } from "./steps/road";
import { allowLocation, chooserOf } from "./steps/stores";

/** The cart as its customer reads it. */
function cartOf(shop: Shop) {
  // Nothing is looked up yet: the locators are resolved at each use, so they go on working after a
  // reload or a new sign-in.
  const page = shop.screen("shopping_cart_frm");
  return {
    page,
    /** What comes together: "Доставка", or the name of a store. */
    group: (name: string) => page.locator("section").filter({ has: page.locator("header", { hasText: name }) }),
    // A name alone isn't enough to find a line. Anna has a «Платье» both under «Киевский» and
    // under «Ходынский», and an action on two matches fails.
    lineIn: (group: Locator, name: string) => group.getByRole("listitem").filter({ hasText: name }),
    total: page.getByRole("status"),
    order: page.getByRole("button", { name: "ПРОДОЛЖИТЬ" }),
    all: page.getByRole("checkbox", { name: "ВЫБРАТЬ ВСЕ" }),
  };
}

const quantity = (line: Locator) => line.getByRole("textbox", { name: "Количество" });
const more = (line: Locator) => line.getByRole("button", { name: "Больше" });

/** The sum, once it is worked out. */
async function settled(total: Locator): Promise<string> {
  // While a price is on its way the total says «считаем», without the currency. Right after a
  // change the old sum may still stand and would be returned, so wait for a sign of the change
  // first where that matters.
  await expect(total).toContainText("руб.");
  return total.innerText();
}

test("everything is ticked as the cart opens, and the sum follows each tick", async ({ shop }) => {
  await shop.enter({ open: "shopping_cart_win", user: anna });
  const { group, total, all, order } = cartOf(shop);
  await expect(total).toHaveText("16185.10 руб.");
  await expect(all).toBeChecked();

  const store = group("Киевский");
  await store.getByRole("checkbox", { name: "Платье" }).uncheck();
  // The first box of a group is the one in its header, and it loses its tick along with its line.
  await expect(store.getByRole("checkbox").first()).not.toBeChecked();
  await expect(all).not.toBeChecked();
  // The dress costs 1990.00, and 16185.10 − 1990.00 = 14195.10.
  await expect(total).toHaveText("14195.10 руб.");

  // One line is unticked at this point, so the box for everything first has to fill the gap; the
  // second tap then clears the whole cart.
  await all.check();
  await all.uncheck();
  await expect(total).toHaveText("0.00 руб.");
  await expect(order).toBeDisabled();
});

test("a quantity is priced and kept, up to what there is", async ({ shop }) => {
  await shop.enter({ open: "shopping_cart_win", user: boris });
  const { group, lineIn, total } = cartOf(shop);
  const dress = lineIn(group("Доставка"), "Платье");
  const before = await settled(total);
  // Leading zeros go when the quantity is confirmed: 003 becomes 3.
  await quantity(dress).fill("003");
  await quantity(dress).press("Enter");
  await expect(quantity(dress)).toHaveValue("3");
  // Without this wait settled could return the sum from before the change, and the comparison
  // after the reload would be made with the wrong one.
  await expect(total).not.toHaveText(before);
  const priced = await settled(total);
  await shop.page.reload();
  await expect(quantity(dress)).toHaveValue("3");
  await expect(total).toHaveText(priced);

  await quantity(dress).fill("");
  // What is typed stays untouched until Enter; then the fraction is cut off, not rounded up: 2,5
  // becomes 2.
  await quantity(dress).pressSequentially("2,5");
  await expect(quantity(dress)).toHaveValue("2,5");
  await quantity(dress).press("Enter");
  await expect(quantity(dress)).toHaveValue("2");

  await quantity(dress).fill("99");
  await quantity(dress).press("Enter");
  await expect(shop.page.getByText("Нет в наличии")).toBeVisible();
  // Too large a quantity ends at 1, not at the 2 that stood there before.
  await expect(quantity(dress)).toHaveValue("1");
});

test("on Android a quantity is kept as the keyboard closes", async ({ shop }) => {
  const showKeyboard = await phoneKeyboard(shop.page);
  const updates = sentTo(shop, "/cart/update");
  await shop.enter({ open: "shopping_cart_win", user: boris, system: "android" });
  const { group, lineIn } = cartOf(shop);
  const dress = quantity(lineIn(group("Доставка"), "Платье"));
  await dress.focus();
  // The order matters: the field has focus, the keyboard rises by 300, the text changes, and the
  // keyboard goes down. Enter is never pressed, so its closing is what must save the quantity.
  await showKeyboard(300);
  await dress.fill("3");
  await showKeyboard(0);
  await expect.poll(() => updates).toMatchObject([{ quantity: "3" }]);
});

test("a refused quantity gives way to the one that the cart holds", async ({ shop }) => {
  await shop.enter({ open: "shopping_cart_win", user: boris });
  const { group, lineIn, total } = cartOf(shop);
  const dress = lineIn(group("Доставка"), "Платье");
  const before = await settled(total);
  const held = await quantity(dress).inputValue();
  // A refusal comes as an ordinary answer with success set to false. Its msg is what the customer
  // reads, and both the field and the sum go back to what they were.
  await shop.page.route("**/cart/cart/update/**", (route) =>
    route.fulfill({ json: { success: false, resp: [], msg: "Столько купить нельзя", msgCode: "", total: 0 } }),
  );
  await more(dress).click();
  await expect(shop.page.getByText("Столько купить нельзя")).toBeVisible();
  await expect(quantity(dress)).toHaveValue(held);
  await expect(total).toHaveText(before);

  await shop.page.unroute("**/cart/cart/update/**");
  // Listening starts after the refused write, so that it isn't among the differences counted
  // below.
  const updates = sentTo(shop, "/cart/cart/update/");
  const last = String(Number(held) + 3);
  // Recognises the last of the three writes by the end of its body, where the quantity stands as
  // text: with 1 in the cart the body ends in "4"}. This breaks if another field comes after the
  // quantity.
  const saved = shop.page.waitForResponse((reply) => Boolean(reply.request().postData()?.endsWith(`"${last}"}`)));
  await more(dress).click({ clickCount: 3 });
  await saved;
  // Each tap is written, in order, as a whole quantity and not as a step: from 1 the cart is sent
  // 2, 3 and 4.
  expect(updates.map((update) => Number(update.quantity) - Number(held))).toEqual([1, 2, 3]);
  await shop.page.reload();
  await expect(quantity(dress)).toHaveValue(last);
});

test("after a write whose answer is lost the cart shows what it holds, or that it doesn't know", async ({ shop }) => {
  await shop.enter({ open: "shopping_cart_win", user: anna });
  const { page, group, lineIn, total } = cartOf(shop);
  const inStore = group("Киевский").getByRole("checkbox", { name: "Платье" });
  const trainers = lineIn(group("Доставка"), "Кроссовки");
  await inStore.uncheck();
  // The back end carries the write out though the page never hears of it. That is why the cart,
  // once read again, shows 2.
  await shop.page.route("**/cart/cart/update/**", unheard);
  const readAgain = shop.page.waitForResponse(/cart\/query/);
  await more(trainers).click();
  await readAgain;
  await settled(total);
  await expect(quantity(trainers)).toHaveValue("2");
  // This group has a line that can't be ticked.
  await expect(group("Доставка").getByRole("checkbox", { name: "Доставка", exact: true })).toBeChecked();

  await shop.page.route("**/cart/cart/delete/**", unheard);
  // The deletion's answer is lost, and so is the first reading after it. The page can't tell what
  // the cart holds then, and offers to repeat.
  await once(shop, /cart\/query/, lost);
  await button(trainers, "УДАЛИТЬ").click();
  await answer(shop, "Да, удалить");
  await button(page, "ПОВТОРИТЬ").click();
  // The reading that follows must keep her ticks: the box she cleared stays clear and the other
  // store's stays ticked, while the deleted line is gone.
  await expect(inStore).not.toBeChecked();
  await expect(group("Ходынский").getByRole("checkbox", { name: "Платье" })).toBeChecked();
  await expect(trainers).toHaveCount(0);
});

test("the way back waits for quantities that are still to be saved", async ({ shop }) => {
  await shop.enter({ open: "shopping_cart_win", user: anna });
  const { page, group, lineIn } = cartOf(shop);
  const updates = sentTo(shop, "/cart/cart/update/");
  const release = await hold(shop, "**/cart/cart/update/**");
  // Two taps make two writes, 2 and 3, and both are held while she taps the way back. Leaving
  // early could lose the second one.
  await more(lineIn(group("Доставка"), "Кроссовки")).dblclick();
  await button(page, "Назад").click();
  release();
  await expect(shop.home).toBeVisible();
  expect(updates.map((update) => update.quantity)).toEqual(["2", "3"]);
});

test("who signs in again finds her quantity, ticks and gift as she left them", async ({ shop }) => {
  await shop.enter({ open: "shopping_cart_win", user: anna });
  const { page, group, lineIn, total, order } = cartOf(shop);
  const inStore = group("Киевский").getByRole("checkbox", { name: "Платье" });
  const trainers = lineIn(group("Доставка"), "Кроссовки");
  await inStore.uncheck();
  await settled(total);
  await once(shop, "**/cart/cart/update/**", sessionOver);
  await more(trainers).click();
  // Waits for a write that succeeded, so the one that met the ended session doesn't count. It is
  // set before the sign-in, because the write may be repeated as soon as that is done.
  const saved = shop.page.waitForResponse((reply) => reply.url().includes("cart/update") && reply.ok());
  await signInAs(shop, anna);
  await expect(quantity(trainers)).toHaveValue("2");
  await saved;
  const sum = await settled(total);

  await page.getByRole("button", { name: "Пожалуйста, выберите цвет и размер" }).click();
  const sheet = page.getByRole("dialog");
  await button(sheet, "M").click();
  await sheet.locator("fieldset").first().getByRole("button").last().click();
  await button(sheet, "СОХРАНИТЬ").click();
  // The session ends a second time, now on the way to the order. After the sign-in she is still in
  // the cart, with the sum, the cleared tick and the chosen gift in place.
  await once(shop, "**/createTempOrders/**", sessionOver);
  await order.click();
  await answer(shop, "ПРОДОЛЖИТЬ");
  await signInAs(shop, anna);
  await expect(order).toBeEnabled();
  await expect(total).toHaveText(sum);
  await expect(inStore).not.toBeChecked();
  await expect(page.getByRole("button", { name: /^Цвет：.*, Размер：M$/ })).toBeVisible();
});

test("a gift is chosen with a colour and a size that go together, and asked for anew after a tick", async ({
  shop,
}) => {
  await shop.enter({ open: "shopping_cart_win", user: anna });
  const { page, all } = cartOf(shop);
  const open = page.getByRole("button", { name: "Пожалуйста, выберите цвет и размер" });
  await open.click();
  const sheet = page.getByRole("dialog");
  const confirm = sheet.getByRole("button", { name: "СОХРАНИТЬ" });
  await confirm.click();
  // The match is exact because a longer text, which asks for the size as well, begins with the
  // same words.
  await expect(shop.page.getByText("Пожалуйста, выберите цвет", { exact: true })).toBeVisible();

  await sheet.getByRole("button", { name: "L", exact: true }).click();
  // With L chosen, one button of the sheet can't be pressed. The size is changed to M before a
  // colour is taken.
  await expect(sheet.getByRole("button", { disabled: true })).toHaveCount(1);
  await sheet.getByRole("button", { name: "M", exact: true }).click();
  await sheet.locator("fieldset").first().getByRole("button").last().click();
  await confirm.click();
  await expect(page.getByRole("button", { name: /^Цвет：.*, Размер：M$/ })).toBeVisible();

  // Clearing and setting the ticks again forgets the chosen gift, so the button that asks for a
  // choice is back.
  await all.uncheck();
  await all.check();
  await expect(open).toBeVisible();
});

test("a gift that comes and goes moves no line, nor does it at the end of the page", async ({ shop }) => {
  await shop.enter({ open: "shopping_cart_win", user: boris });
  const { page, group, lineIn } = cartOf(shop);
  const dress = lineIn(group("Доставка"), "Платье");
  const gift = page.getByText("Подарочная сумка");
  const less = button(dress, "Меньше");
  const height = () => page.locator("html").evaluate((root) => root.scrollHeight);
  await expect(less).toBeVisible();
  const before = await height();
  // Each round adds a dress, which brings the gift, and takes it off again. The second round runs
  // at the end of the page, where a page that gets shorter would pull its content down under her
  // finger.
  for (const scroll of [() => Promise.resolve(), () => scrollToEnd(page)]) {
    await more(dress).click();
    await expect(gift).toBeVisible();
    await scroll();
    // Measured after the scrolling and with the gift still there, so that a difference can come
    // from nothing but its going.
    const place = await less.boundingBox();
    await less.click();
    await expect(gift).toHaveCount(0);
    expect(await less.boundingBox()).toEqual(place);
  }

  await page.locator("html").evaluate((root) => root.scrollTo(0, 0));
  // Space may be kept below the lines while she is at the end. Once she is at the top the page has
  // to return to its first height, which may take a moment.
  await expect.poll(height, "no ground is left empty").toBe(before);
});

test("a line deleted at the end of the cart leaves no empty ground there", async ({ shop }) => {
  await shop.enter({ open: "shopping_cart_win", user: anna });
  const { page, total } = cartOf(shop);
  await settled(total);
  // The gift adds to the height, so it has to be there before the page is scrolled to its end.
  await expect(page.getByText("Подарок").first()).toBeVisible();
  await scrollToEnd(page);
  await button(page, "УДАЛИТЬ").last().click();
  await answer(shop, "Да, удалить");
  await expect(total).toHaveText("0.00 руб.");
  const height = () => page.locator("html").evaluate((root) => root.scrollHeight);
  const before = await height();
  // Whatever ground was kept empty goes as she scrolls up.
  await page.locator("html").evaluate((root) => root.scrollTo(0, 0));
  // The height is expected not to change, so there is nothing to poll for: a fixed wait gives the
  // space time to go, if there was any.
  await shop.page.waitForTimeout(300);
  expect(await height()).toBe(before);
});

test("a quantity that one store can't supply goes along to another one", async ({ shop }) => {
  // The warehouse has none of these belts.
  const belt = { productCode: "M100116", productId: "1001160901", quantity: 1, ...inKhodynsky };
  await ask(shop, gleb, "cart/cart/insert", [belt]);
  await shop.enter({ open: "shopping_cart_win", user: gleb });
  const { page, group } = cartOf(shop);
  await quantity(group("Ходынский")).fill("6");
  await quantity(group("Ходынский")).press("Enter");
  await expect(page.getByText("Данного товара нет в наличии.")).toBeVisible();
  await button(page, "Изменить способ доставки").click();
  await page.getByRole("radio", { name: "Забрать в магазине" }).click();
  await allowLocation(shop);
  // Starts here so that the attempt with the first store isn't counted. The last write must then
  // carry both the new store and the 6 that the first one couldn't supply.
  const updates = sentTo(shop, "/cart/cart/update/");
  await chooserOf(shop).choose("Киевский").click();
  await expect(quantity(group("Киевский"))).toHaveValue("6");
  await expect.poll(() => updates.at(-1)).toMatchObject({ distributionId: "9001", quantity: "6" });
});

test("a quantity that the courier can't supply either leaves the line as the cart holds it", async ({ shop }) => {
  const dresses = { productCode: "M100101", productId: "1001010902", quantity: 2, ...inKhodynsky };
  await ask(shop, gleb, "cart/cart/insert", [dresses]);
  // The cart holds 2, she asks for 6, and 4 are left for the courier. The line moves to «Доставка»
  // all the same, with the 2 that it held, neither 6 nor 4.
  await shop.panel("change", { what: "stock", id: dresses.productId, to: 4 });
  await shop.enter({ open: "shopping_cart_win", user: gleb });
  const { page, group } = cartOf(shop);
  await quantity(group("Ходынский")).fill("6");
  await quantity(group("Ходынский")).press("Enter");
  await button(page, "Изменить способ доставки").click();
  await page.getByRole("radio", { name: "Доставка" }).click();
  await toast(shop, "Нет в наличии");
  await expect(quantity(group("Доставка"))).toHaveValue("2");
});

test("a tick that a quantity takes comes back with it, unless another tick has changed since", async ({ shop }) => {
  await shop.enter({ open: "shopping_cart_win", user: boris });
  const { page, group, total } = cartOf(shop);
  const store = group("Киевский");
  const scarf = store.getByRole("checkbox", { name: "Шарф" });
  const less = button(store, "Меньше");
  // 12 is the most that this store can supply. One more brings the note and takes the box away;
  // one less brings both back to what they were.
  await quantity(store).fill("12");
  await quantity(store).press("Enter");
  const before = await settled(total);
  const place = await less.boundingBox();

  await more(store).click();
  await expect(store.getByText("выберите магазин ещё раз")).toBeVisible();
  await expect(scarf).toHaveCount(0);
  expect(await less.boundingBox()).toEqual(place);
  await less.click();
  await expect(scarf).toBeChecked();
  await expect(total).toHaveText(before);

  const saved = shop.page.waitForResponse(/\/cart\/cart\/update/);
  await more(store).click();
  await saved;
  // The cart is loaded with 13 scarves and no box to tick. Taking one off still restores the tick,
  // so its memory must outlive the page.
  await shop.page.reload();
  await less.click();
  await expect(scarf).toBeChecked();

  await more(store).click();
  // A tick changed elsewhere in the meantime makes the remembered one void: the scarf comes back
  // unticked, and so does its store.
  await page.getByRole("checkbox", { name: "Платье" }).uncheck();
  await less.click();
  await expect(scarf).not.toBeChecked();
  await expect(store.getByRole("checkbox", { name: "Киевский" })).not.toBeChecked();
});

test("at the end of the cart, a note that goes moves no button while the sum is on its way", async ({ shop }) => {
  await shop.enter({ open: "shopping_cart_win", user: boris });
  const { page, group, total } = cartOf(shop);
  const store = group("Киевский");
  const less = button(store, "Меньше");
  const note = store.getByText("выберите магазин ещё раз");
  await quantity(store).fill("13");
  await quantity(store).press("Enter");
  await expect(note).toBeVisible();
  // The sum has to be there before the scrolling, or the page could still change its height after
  // the button's place was measured.
  await settled(total);
  await scrollToEnd(page);
  const place = await less.boundingBox();
  // Holds back the new price, so that the place is compared while the sum is unknown. It is
  // released only after the comparison.
  const release = await hold(shop, "**/getOrderListByCart/**");
  await less.click();
  await expect(note).toHaveCount(0);
  expect(await less.boundingBox()).toEqual(place);
  release();
});

test("lines are deleted one by one and together, or move to the favourites", async ({ shop }) => {
  await shop.enter({ open: "shopping_cart_win", user: anna });
  const { page, group, lineIn, total } = cartOf(shop);
  const trainers = lineIn(group("Доставка"), "Кроссовки");
  await trainers.getByRole("button", { name: "УДАЛИТЬ" }).click();
  await answer(shop, "Нет, оставить");
  await trainers.getByRole("button", { name: "УДАЛИТЬ" }).click();
  await answer(shop, "Да, удалить");
  await expect(trainers).toHaveCount(0);
  // The dresses are still in the cart, yet the sum is 0.00: after this deletion no line is ticked.
  // The steps below therefore tick what they need.
  await expect(total).toHaveText("0.00 руб.");

  await page.getByRole("button", { name: "ИЗМЕНИТЬ", exact: true }).click();
  await group("Киевский").getByRole("checkbox", { name: "Платье" }).check();
  await page.getByRole("button", { name: "Добавить в Избранное" }).click();
  await expect(group("Киевский")).toHaveCount(0);
  await expect(shop.page.getByText("УСПЕШНО ДОБАВЛЕНО В ИЗБРАННОЕ")).toBeVisible();

  await group("Ходынский").getByRole("checkbox", { name: "Платье" }).check();
  // The lines have delete buttons of their own; the last one on the page acts on the ticked lines.
  await page.getByRole("button", { name: "УДАЛИТЬ" }).last().click();
  await answer(shop, "Да, удалить");
  await expect(group("Ходынский")).toHaveCount(0);
  await expect(page.getByRole("button", { name: "Добавить в Избранное" })).toBeVisible();
});

test("an emptied cart counts nothing any more", async ({ shop }) => {
  await shop.enter({ open: "shopping_cart_win", user: boris });
  const { page, total } = cartOf(shop);
  await settled(total);
  await page.getByRole("button", { name: "ИЗМЕНИТЬ", exact: true }).click();
  // Nothing is ticked first: the ticks from the opening of the cart still stand, so one deletion
  // takes everything.
  await page.getByRole("button", { name: "УДАЛИТЬ" }).last().click();
  await answer(shop, "Да, удалить");
  await expect(page.getByText("Ваша корзина пуста.")).toBeVisible();
  await expect(page.getByRole("heading", { name: "КОРЗИНА (0)" })).toBeVisible();
});

test("without its price an order can't be placed, and the customer can ask for it again", async ({ shop }) => {
  await shop.enter({ open: "shopping_cart_win", user: anna });
  const { page, group, total, order } = cartOf(shop);
  await expect(order).toBeEnabled();
  await expect(page.getByText("Подарок").first()).toBeVisible();
  // The answer claims success but holds no price. It has to count as a failure, and the gift that
  // depended on the price goes too.
  await shop.page.route("**/getOrderListByCart/**", (route) => route.fulfill({ json: { success: true, resp: [{}] } }));
  await group("Киевский").getByRole("checkbox", { name: "Платье" }).uncheck();
  await expect(page.getByText("Не удалось рассчитать сумму.")).toBeVisible();
  await expect(order).toBeDisabled();
  await expect(page.getByText("Подарок")).toHaveCount(0);

  await shop.page.unroute("**/getOrderListByCart/**");
  await page.getByRole("button", { name: "ПОВТОРИТЬ" }).click();
  await expect(total).toHaveText("14195.10 руб.");
  await expect(order).toBeEnabled();
});

test("only the newest price counts, however late an older one comes", async ({ shop }) => {
  await shop.enter({ open: "shopping_cart_win", user: anna });
  const { group, total, all } = cartOf(shop);
  await expect(total).toHaveText("16185.10 руб.");
  let answered: () => void = () => {};
  const late = new Promise<void>((resolve) => {
    answered = resolve;
  });
  // The real answer is fetched at once but handed over only when the test says so. It is therefore
  // older than the one that follows it and arrives later.
  await once(shop, "**/getOrderListByCart/**", async (route) => {
    const response = await route.fetch();
    await late;
    await route.fulfill({ response });
  });
  await all.uncheck();
  await group("Киевский").getByRole("checkbox", { name: "Платье" }).check();
  await expect(total).toContainText("считаем");
  await group("Ходынский").getByRole("checkbox", { name: "Платье" }).check();
  const newest = await settled(total);
  // The newest answer is already in, so the next one to arrive is the late one. The wait is set
  // before the release, or the answer could slip past it.
  const arrived = shop.page.waitForResponse("**/getOrderListByCart/**");
  answered();
  await arrived;
  await expect(total).toHaveText(newest);
});

test("a line without its goods stops no other line, and the analytics don't hear of it", async ({ shop }) => {
  await shop.page.route(/\/cart\/cart\/query/, async (route) => {
    const json = await (await route.fetch()).json();
    // The store's line loses its product, and with it its 1990.00: the sum is that of the other
    // lines.
    json.resp.find(({ storeName }: { storeName: string }) => storeName === "ТЦ Киевский").productDetail = null;
    await route.fulfill({ json });
  });
  const asked = await watchDevice(shop);
  await shop.enter({ open: "shopping_cart_win", user: anna });
  await expect(cartOf(shop).total).toHaveText("14195.10 руб.");
  await expect.poll(() => asked("gaCheckoutFlow")).toHaveLength(1);
  expect(JSON.stringify(asked("gaCheckoutFlow"))).not.toContain('"name":""');
});

test("purchases that are stopped without a text are stopped in words all the same", async ({ shop }) => {
  // The switch stops the purchases but brings no text, so the page has to use words of its own.
  await shop.page.route("**/big_promotion_switch.json", (route) => route.fulfill({ json: { saleTextSwitch: "Y" } }));
  await shop.enter({ open: "shopping_cart_win", user: anna });
  const { page, order } = cartOf(shop);
  await order.click();
  await expect(page.getByText("Оформление заказов временно приостановлено.")).toBeVisible();
});

test("an order of the ticked lines opens its confirmation", async ({ shop }) => {
  await shop.enter({ open: "shopping_cart_win", user: anna });
  const { group, all, order } = cartOf(shop);
  await all.uncheck();
  await group("Доставка").getByRole("checkbox", { name: "Кроссовки" }).check();
  await order.click();
  await answer(shop, "ПРОДОЛЖИТЬ");
  await expect(shop.screen("order_details_ems_frm").getByText("Кроссовки").first()).toBeVisible();
});

test("goods come into the cart once, however often she taps until she has read that they did", async ({ shop }) => {
  const inserted = sentTo<{ productId: string }[]>(shop, "/cart/cart/insert");
  await shop.enter({ open: "commodity_details_win", key1: "M100101", user: gleb });
  const page = shop.screen("commodity_details_frm");
  const add = button(page, /^В КОРЗИНУ/);
  await button(page, "Тёмно-синий").click();
  await button(page, "XL").click();
  await page.getByRole("radio", { name: "Доставка" }).click();
  const slowly = (route: Route) => new Promise((resolve) => setTimeout(resolve, 1200)).then(() => route.continue());
  await once(shop, "**/cart/cart/insert/**", slowly);
  await add.evaluate(async (pressed: HTMLButtonElement) => {
    // Goes on tapping until 800 ms have passed without the loading cover; whenever the cover is
    // seen, the 800 ms start anew. With an answer delayed by 1200 ms, the taps fall before, during
    // and after the write. They are made inside the page because an ordinary click would wait for
    // the cover to go.
    let read = performance.now() + 800;
    while (performance.now() < read) {
      if (document.querySelector(".loading-cover")) read = performance.now() + 800;
      pressed.click();
      await new Promise((resolve) => setTimeout(resolve, 100));
    }
  });
  await toast(shop, "Товар добавлен в корзину");
  await button(page, "M").click();
  await add.click();
  // The whole series of taps gave one insertion, and the other size gave the second without any
  // pause.
  await expect.poll(() => inserted.length).toBe(2);
  const [first, second] = inserted.map(([line]) => line?.productId);
  expect(first).not.toBe(second);

  // After the pause the same size may be added again: the taps are held off for a time, not for
  // good.
  await shop.page.waitForTimeout(1600);
  await add.click();
  await expect.poll(() => inserted.length).toBe(3);
});
