/*
 * Exercises the product page in a browser: choice of colour and size, quantity, delivery, cart and
 * quick order, pictures, the turning view, and behaviour with slow, failing or incomplete replies.
 * The tests reach the page through the locators of productOf and prepare the network before they
 * enter the shop, since the page starts reading as soon as it opens. Held requests fix the order
 * of events: a test acts while a reply is pending, releases it, and then looks at the outcome.
 * Recorded requests show that nothing was sent twice or for the wrong region.
 */
import * as api from "../widget/script/backend/endpoints";
import { t as requestTexts } from "../widget/script/texts/fixed/requests";
import { goBack, signInAs } from "./steps/customer";
import { enterWithPanel, tellPages } from "./steps/host";
import { hold, holdFirst, once, sentTo, sessionOver, unheard } from "./steps/network";
import { anna, expect, gleb, type Shop, test } from "./steps/road";
import { allowLocation, chooserOf } from "./steps/stores";

/**
 * The tests that open this dress with skuCode 1001011004 get it in "Шалфейный", size XL, at
 * 2490.00.
 */
const dress = "M100101";

/** The product page as its customer uses it. */
function productOf(shop: Shop) {
  // Controls are looked up inside the product's frame, messages in the outer page, because toasts
  // are shown there and not in the frame.
  const page = shop.screen("commodity_details_frm");
  return {
    page,
    // The name must match exactly. By default Playwright accepts a part of a name in either case,
    // so "M" or "S" would match many other buttons.
    chip: (name: string) => page.getByRole("button", { name, exact: true }),
    delivery: page.getByRole("radio", { name: "Доставка" }),
    quantity: page.getByRole("textbox", { name: "Количество" }),
    more: page.getByRole("button", { name: "Больше" }),
    add: page.getByRole("button", { name: "В КОРЗИНУ" }),
    toast: (text: string) => shop.page.getByText(text),
  };
}

test("a customer chooses, fills the cart and finds the goods there", async ({ shop }) => {
  await shop.enter({ open: "commodity_details_win", key1: dress, user: gleb });
  const { page, chip, delivery, more, add, toast } = productOf(shop);
  await expect(page.getByText("1990.00 руб. - 2490.00 руб.")).toBeVisible();
  await expect(add).toBeDisabled();

  await chip("Тёмно-синий").click();
  await chip("XL").click();
  // The exact text keeps out the range "1990.00 руб. - 2490.00 руб.", which ends in the same
  // price, and the search within main keeps out the bar with the cart button.
  await expect(page.getByRole("main").getByText("2490.00 руб.", { exact: true })).toBeVisible();
  // With colour and size chosen the button is enabled, though a press without a way of delivery
  // only brings the request to choose one.
  await add.click();
  await expect(toast("Пожалуйста, выберите способ доставки")).toBeVisible();

  await delivery.click();
  await more.click();
  // The button shows quantity and unit price, 2 × 2490.00, and not their product.
  await expect(add).toContainText("2 × 2490.00 руб.");
  await add.click();
  await expect(toast("Товар добавлен в корзину")).toBeVisible();

  await page.getByRole("button", { name: "КОРЗИНА" }).click();
  const cart = shop.screen("shopping_cart_frm");
  // The heading and the badge count pieces and not lines: one line with quantity 2 gives 2.
  await expect(cart.getByRole("heading", { name: "(2)" })).toBeVisible();
  await expect(cart.getByRole("navigation").getByText("2", { exact: true })).toBeVisible();
  await expect(cart.getByText("Платье с запахом")).toBeVisible();
});

test("a chosen size is released by a second tap and greys what it doesn't come in", async ({ shop }) => {
  // The real reply is passed on with one stock set to zero, that of the dress in "Шалфейный", size
  // S. The two must then exclude each other whichever is chosen first: S greys the colour, and
  // later the colour greys S.
  await shop.page.route("**/stock/stock/query/**", async (route) => {
    const response = await route.fetch();
    const reply = await response.json();
    reply.resp[0].skuStocks["1001011001"] = 0;
    // Passing the response along keeps its status and headers, while json replaces the body.
    await route.fulfill({ response, json: reply });
  });
  await shop.enter({ open: "commodity_details_win", key1: dress });
  const { chip, add } = productOf(shop);
  await chip("S").click();
  await expect(chip("Шалфейный")).toBeDisabled();
  await chip("M").click();
  await expect(chip("Шалфейный")).toBeEnabled();
  // Two taps in quick succession count as one.
  await shop.page.waitForTimeout(300);
  // The second tap on M releases it. With a colour but no size the cart button is disabled again
  // at the end.
  await chip("M").click();
  await expect(chip("M")).toHaveAttribute("aria-pressed", "false");
  await chip("Шалфейный").click();
  await expect(chip("S")).toBeDisabled();
  await expect(add).toBeDisabled();
});

test("a page opened for one SKU shows it chosen, and fills the cart for a region that was picked", async ({ shop }) => {
  const lines = sentTo(shop, api.productInsert.path);
  // The insert is answered here and never reaches the back end, so the customer's cart stays as it
  // was. The recorder above still sees the request.
  await shop.page.route(`**/${api.productInsert.path}/*`, (route) => route.fulfill({ json: { success: true } }));
  await shop.enter({ open: "commodity_details_win", key1: dress, skuCode: "1001011004", user: anna });
  const { page, chip, add, delivery, toast } = productOf(shop);
  await expect(chip("Шалфейный")).toHaveAttribute("aria-pressed", "true");
  await expect(chip("XL")).toHaveAttribute("aria-pressed", "true");
  await expect(page.getByRole("main").getByText("2490.00 руб.", { exact: true })).toBeVisible();
  await expect(page.getByRole("button", { name: / \/ 6$/ })).toBeVisible();

  // Opens the region window from within the product's frame, using the runtime that the outer
  // shell holds for that frame, so the picked region is returned to this page.
  await page.locator("body").evaluate(() => {
    const runtime = window.parent.appShell?.page(window) as { open(page: string, params: object): void };
    runtime.open("region_win", {});
  });
  const regions = shop.screen("region_frm");
  await expect(regions.getByRole("radio", { name: "Город Москва" })).toBeChecked();
  await regions.getByRole("radio", { name: "Область Тверская" }).click();
  await delivery.click();
  await add.click();
  await expect(toast("Товар добавлен в корзину")).toBeVisible();
  // One request with one line, for region 6900, the one picked, although Moscow was checked when
  // the list opened.
  expect(lines).toMatchObject([[{ address: ["6900", "", ""] }]]);
});

test("when a gift has run out, buy now offers the cart, which shows the line once it has arrived", async ({ shop }) => {
  const refusal = { success: false, msgCode: "OD_DROOL_GIFT_ACTIVITY_CHANGE" };
  await shop.page.route(`**/${api.balance.path}/*`, (route) => route.fulfill({ json: refusal }));
  // hold returns a function that lets the request go. Until it is called, the line that "В
  // КОРЗИНУ" sends is under way but hasn't arrived.
  const insert = await hold(shop, `**/${api.productInsert.path}/*`);
  await shop.enter({ open: "commodity_details_win", key1: dress, skuCode: "1001011004", comeStore: "3", user: gleb });
  const { chip, delivery } = productOf(shop);
  await delivery.click();
  await chip("БЫСТРЫЙ ЗАКАЗ").click();
  // The offer to use the cart appears in the outer page, so the button is sought there and not
  // through the product's locators.
  await shop.page.getByRole("button", { name: "В КОРЗИНУ" }).click();
  const cart = shop.screen("shopping_cart_frm");
  await expect(cart.getByRole("navigation")).toBeVisible();
  // Released only after the cart has been drawn, so the cart has to take up a line that arrives
  // later than its own first display.
  insert();
  await expect(cart.getByText("Платье с запахом")).toBeVisible();
});

test("back from what the model wears, the first product is read again", async ({ shop }) => {
  // The product code is part of the path, so only readings of the dress are counted and not those
  // of the trainers opened over it.
  const reads = sentTo(shop, `${api.goodsInfo.path}${dress}`);
  await shop.enter({ open: "commodity_details_win", key1: dress });
  const { page } = productOf(shop);
  await page.getByRole("tab", { name: "О ТОВАРЕ" }).click();
  await page.getByRole("button", { name: "РЕКОМЕНДУЕМЫЙ СТИЛЬ, " }).click();
  await expect(page.getByRole("heading", { name: "кроссовки" })).toBeVisible();
  await goBack(shop, "commodity_details_win");
  // One reading at the opening and one on the return make two. The count is polled because the
  // second request may leave a moment after the page is back.
  await expect.poll(() => reads.length).toBe(2);
});

test("a store chosen for shoes is the dress's too, which asks nothing of it over the shoes", async ({ shop }) => {
  const asked = sentTo<{ productCode: string; skuCode?: string }>(shop, api.Stock.path);
  await shop.enter({ open: "commodity_details_win", key1: dress, skuCode: "1001011004" });
  const { page, chip } = productOf(shop);
  const pickup = page.getByRole("radio", { name: "Забрать в магазине" });
  await page.getByRole("tab", { name: "О ТОВАРЕ" }).click();
  await page.getByRole("button", { name: "РЕКОМЕНДУЕМЫЙ СТИЛЬ, " }).click();
  await chip("Белый").click();
  await chip("24.5cm").click();
  await pickup.click();
  await allowLocation(shop);
  await chooserOf(shop).choose("ТЦ Киевский").click();
  await expect(chip("ТЦ Киевский")).toBeVisible();
  // Requests with a skuCode ask about one chosen article. The dress beneath was opened with a SKU
  // too, yet only the shoes may have asked when the store was chosen.
  expect(asked.filter(({ skuCode }) => skuCode).map(({ productCode }) => productCode)).toEqual(["M100104"]);
  await goBack(shop, "commodity_details_win");
  await pickup.click();
  // The store is already set for the dress: the location isn't asked for and no store is chosen a
  // second time.
  await expect(chip("ТЦ Киевский")).toBeVisible();
});

test("buy now leads straight to the order, for shoes after their notice", async ({ shop }) => {
  await shop.enter({ open: "commodity_details_win", key1: "M100104", comeStore: "1", user: anna });
  const { page, chip, delivery, toast } = productOf(shop);
  const buy = page.getByRole("button", { name: "СОХРАНИТЬ" });
  await buy.click();
  await expect(toast("Пожалуйста, выберите цвет и размер")).toBeVisible();

  await chip("Белый").click();
  await chip("24.5cm").click();
  await delivery.click();
  await buy.click();
  // Cancelling the notice for shoes leaves the customer on the page and isn't remembered as
  // consent: the next press brings the notice again, and only "ПРОДОЛЖИТЬ" leads to the order.
  await page.getByRole("button", { name: "ОТМЕНИТЬ" }).click();
  await buy.click();
  await page.getByRole("button", { name: "ПРОДОЛЖИТЬ" }).click();
  await expect(shop.screen("order_details_ems_frm").getByText("Кроссовки").first()).toBeVisible();
});

test("a purchase limit holds the quantity, however it is entered", async ({ shop }) => {
  await shop.enter({ open: "commodity_details_win", key1: "M100115" });
  const { page, chip, quantity, more, toast } = productOf(shop);
  // Five is entered before a colour is chosen. The choice brings in the limit of 3 and cuts the
  // quantity down to it; "Больше" can't pass it either.
  await quantity.fill("5");
  await chip("Коралловый").click();
  await expect(page.getByText("(не более 3 шт)")).toBeVisible();
  await expect(quantity).toHaveValue("3");
  await more.click();
  await expect(toast("Превышено количество товаров")).toBeVisible();
  await expect(quantity).toHaveValue("3");

  await quantity.press("End");
  // Typed key by key so that the field handles each one. A letter after the 3 empties the field,
  // and leaving it empty turns it into 1.
  await quantity.pressSequentially("a");
  await expect(quantity).toHaveValue("");
  await quantity.blur();
  await expect(quantity).toHaveValue("1");

  await quantity.fill("");
  // Tapping "Больше" also leaves the empty field. The outcome is 1 and not 2, so the two effects
  // of a single tap don't add up.
  await more.tap();
  await expect(quantity).toHaveValue("1");
  await quantity.tap();
  await quantity.pressSequentially("2,5");
  // The fraction stays as typed while the field has the focus and is settled only on leaving it;
  // together with the tap on "Больше" it ends as 3, a whole number within the limit.
  await expect(quantity).toHaveValue("2,5");
  await more.tap();
  await expect(quantity).toHaveValue("3");
});

test("sold-out goods show what they came in, and nothing to press", async ({ shop }) => {
  await shop.enter({ open: "commodity_details_win", key1: "M100103" });
  const { page, chip, delivery, add } = productOf(shop);
  await expect(page.getByText("Нет в наличии").first()).toBeVisible();
  await expect(chip("M")).toBeDisabled();
  await expect(add).toBeDisabled();
  // For sold-out goods the delivery choice is absent altogether. Goods that only stores have show
  // it disabled instead, as the next test checks.
  await expect(delivery).toHaveCount(0);
});

test("goods that only stores have are in stock, but aren't delivered", async ({ shop }) => {
  await shop.enter({ open: "commodity_details_win", key1: "M100116" });
  const { page, delivery } = productOf(shop);
  await expect(delivery).toBeDisabled();
  await expect(page.getByText("В наличии", { exact: true })).toBeVisible();
});

test("goods that are no longer sold can still be looked at", async ({ shop }) => {
  await shop.enter({ open: "commodity_details_win", key1: "M100109" });
  const { page, add, chip, delivery } = productOf(shop);
  await expect(page.getByRole("heading", { name: "Юбка" })).toBeVisible();
  await expect(chip("M")).toBeVisible();
  await expect(delivery).toBeVisible();
  // Goods no longer sold keep their sizes and delivery choice on view; what is missing is the cart
  // button, which is absent and not merely disabled.
  await expect(page.getByText("Товар больше не доступен для заказа").last()).toBeVisible();
  await expect(add).toHaveCount(0);
});

test("an inactive product leads home, an invalid one back to where the customer was", async ({ shop }) => {
  await shop.enter({ open: "commodity_details_win", key1: "M100108" });
  const { page } = productOf(shop);
  await expect(page.getByRole("heading", { name: "Ошибка страницы" })).toBeVisible();
  await expect(page.getByRole("button", { name: "На главную" })).toBeVisible();

  await shop.enter({ open: "commodity_details_win", key1: "M100110" });
  await expect(shop.page.getByText("Товар больше не доступен для заказа").first()).toBeVisible();
  // The invalid product's frame is gone from the outer page, whereas the inactive one above keeps
  // its page and shows an error with a way home.
  await expect(shop.page.locator("iframe[name=commodity_details_frm]")).toHaveCount(0);
});

test("without a connection the customer can try again, and loads only what is missing", async ({ shop }) => {
  const [product, stock] = ["**/product/spu/**", "**/stock/stock/query/**"];
  for (const address of [product, stock]) await shop.page.route(address, (route) => route.abort());
  await shop.enter({ open: "commodity_details_win", key1: dress });
  const { page, chip } = productOf(shop);
  const again = page.getByRole("button", { name: "ПОВТОРИТЬ" });
  await expect(page.getByText("Не удалось загрузить")).toBeVisible();
  // The product is let through while stock still fails, so the retry gets half of what it needs
  // and the message changes to the one about stock.
  await shop.page.unroute(product);
  await again.click();
  await expect(page.getByText("Не удалось узнать, что есть в наличии.")).toBeVisible();

  await shop.page.unroute(stock);
  // Now the product is blocked again and only stock is free. The sizes appear only if the second
  // retry keeps the product it already has; reading both afresh would fail.
  await shop.page.route(product, (route) => route.abort());
  await again.click();
  await expect(chip("XL")).toBeVisible();
});

test("pictures follow one another without end, and open full screen where they stand", async ({ shop }) => {
  await shop.enter({ open: "commodity_details_win", key1: "M100102" });
  const page = shop.screen("commodity_details_frm");
  const picture = (place: number) => page.getByRole("button", { name: `Объёмный шарф с бахромой, ${place} / 3` });
  // boundingBox measures from the outer page's viewport, as the mouse does, although the picture
  // is inside a frame. If it gives null, the width of 0 makes the drags go nowhere and the checks
  // below fail.
  const { width, y } = (await picture(1).boundingBox()) ?? { width: 0, y: 0 };
  const drag = async (from: number, to: number) => {
    await shop.page.mouse.move(width * from, y + 100);
    await shop.page.mouse.down();
    // Several steps give the page a movement to follow and not a single jump, and the ten pixels
    // downwards make the drag slightly slanted.
    await shop.page.mouse.move(width * to, y + 110, { steps: 5 });
    await shop.page.mouse.up();
  };
  // Dragging right from picture 1 of 3 goes backwards round the end to 3, and dragging left
  // returns to 1. The arrow key then moves on to 2, where the full screen view must open.
  await drag(0.2, 0.8);
  await expect(picture(3)).toBeVisible();
  await drag(0.8, 0.2);
  await expect(picture(1)).toBeVisible();
  await shop.page.keyboard.press("ArrowRight");
  await picture(2).click();
  await expect(page.getByText("2 / 3")).toBeVisible();
  await expect(async () => {
    // While it opens it can't be closed yet.
    await shop.page.keyboard.press("Escape");
    // The short timeout ends a failed round quickly, so that Escape is pressed again by the next
    // one.
    await expect(page.getByText("2 / 3")).toHaveCount(0, { timeout: 500 });
  }).toPass();
});

test("on a slow line the picture in view comes before its neighbours", async ({ shop }) => {
  const neighbours: string[] = [];
  // Collects the large pictures numbered 2 to 9; the first is left out because the test holds it
  // back itself.
  shop.page.on("request", (request) => /first\/1000\/[2-9]/.test(request.url()) && neighbours.push(request.url()));
  const first = await hold(shop, "**/main/first/1000/1.jpg");
  await shop.enter({ open: "commodity_details_win", key1: dress });
  await expect(productOf(shop).page.getByRole("button", { name: / 1 \/ 6$/ })).toBeVisible();
  // The button of picture 1 is visible while its file is still held, and no other large picture
  // may have been asked for by then. After the release exactly two of the other five follow.
  expect(neighbours).toEqual([]);
  first();
  await expect.poll(() => neighbours.length).toBe(2);
});

test("slow files hold back neither choice nor zoom, and double nothing that is bought", async ({ shop }) => {
  // The function that would release these files is dropped, so they stay pending through the whole
  // test and choice, zoom and purchase must do without them.
  await hold(shop, "**/data/products/**");
  const addressBook = await hold(shop, `**/${api.choiceAddress.path}/**`);
  const switches = await hold(shop, "**/big_promotion_switch.json*");
  const [lines, orders] = [sentTo(shop, api.productInsert.path), sentTo(shop, api.balance.path)];
  await shop.enter({ open: "commodity_details_win", key1: dress, skuCode: "1001011004", comeStore: "3", user: anna });
  const { page, delivery, add, toast } = productOf(shop);

  // A double click must open a single viewer. Counting the .pswp elements would reveal a second
  // one lying over the first.
  await page.getByRole("button", { name: "Платье миди с запахом и поясом" }).dblclick();
  await expect(page.locator(".pswp")).toHaveCount(1);
  await shop.page.keyboard.press("Escape");

  await delivery.click();
  // Both taps fall in the time when the address book is still pending, so the page has to remember
  // that an insert is waiting. After the release one line goes out, with region 7700.
  await add.dblclick();
  addressBook();
  await expect(toast("Товар добавлен в корзину")).toBeVisible();
  expect(lines).toMatchObject([[{ address: ["7700", "", ""] }]]);

  // The same is checked for the quick order: two taps while the switches are pending lead to one
  // balance request.
  await page.getByRole("button", { name: "БЫСТРЫЙ ЗАКАЗ" }).dblclick();
  switches();
  await expect(shop.screen("order_details_ems_frm").getByText("Платье").first()).toBeVisible();
  expect(orders).toHaveLength(1);
});

test("a line on its way keeps the page covered, and the cart beneath shows it though the answer is lost", async ({
  shop,
}) => {
  await shop.enter({ open: "shopping_cart_win", user: anna });
  const trainers = shop.screen("shopping_cart_frm").getByRole("listitem").filter({ hasText: "Кроссовки" });
  const title = shop.screen("shopping_cart_frm").getByRole("heading", { level: 1 });
  // The count in brackets has to be there before it is read. Without this wait the title could
  // lack digits, and Number of an empty string is 0.
  await expect(title).toContainText("(");
  const pieces = Number((await title.innerText()).replace(/\D/g, ""));
  const limit = await hold(shop, `**/${api.limitProduct.path}/**`);
  await trainers.getByRole("button", { name: "Кроссовки" }).first().click();
  const { page, chip, delivery, add } = productOf(shop);
  await chip("Белый").click();
  await chip("25cm").click();
  await delivery.click();
  const held = holdFirst(shop, `**/${api.productInsert.path}/**`);
  await add.click();
  const line = await held;
  // The wait for the reply is set up before the limit request is released, because a reply that
  // came in between would be missed.
  const limitCame = shop.page.waitForResponse((reply) => reply.url().includes(api.limitProduct.path));
  limit();
  await (await limitCame).finished();
  // The limit's reply has fully arrived while the insert is still held. Its end must not lift the
  // cover or bring back the arrow, as the line is still on its way.
  await expect(shop.screen("commodity_details_win").getByRole("button", { name: "Назад" })).toBeHidden();
  await expect(page.locator(".loading-cover")).toHaveCount(1);

  // The page gets no answer to its insert, but the line has been stored: a cart titled "(4)"
  // before must read "(5)" after the way back.
  await unheard(line);
  await goBack(shop, "commodity_details_win");
  await expect(title).toContainText(`(${pieces + 1})`);
});

test("who signs in again keeps her colour, size, quantity and the region that she picked", async ({ shop }) => {
  const lines = sentTo(shop, api.productInsert.path);
  await shop.enter({ open: "commodity_details_win", key1: dress, skuCode: "1001011004", user: anna });
  const { delivery, more, add, toast } = productOf(shop);
  await delivery.click();
  await more.click();
  // Stands in for the region window: the event brings the page the code and name of a region as if
  // they had been picked.
  await tellPages(shop, "commodity_details_win", "returnAdd", { key1: 6900, key2: "Тверская область" });
  // Only the first insert is answered as a session that has ended. The one after signing in
  // reaches the back end.
  await once(shop, `**/${api.productInsert.path}/**`, sessionOver);
  await add.click();
  await signInAs(shop, anna);
  // A second tap counts only after a pause.
  await shop.page.waitForTimeout(1500);
  await add.click();
  await expect(toast("Товар добавлен в корзину")).toBeVisible();
  // Index 1 is the second request, the first being the refused one. It carries the SKU, quantity 2
  // and region 6900, all chosen before the sign-in.
  expect(lines[1]).toMatchObject([{ productId: "1001011004", quantity: "2", address: ["6900", "", ""] }]);
});

test("fields that replies leave out stop nothing, and a lost read is told", async ({ shop }) => {
  const lacking = ["minPrice", "maxPrice", "sizeList", "productDesc", "levels", "skuStocks", "subPics"];
  for (const address of ["**/product/spu/**", "**/stock/stock/query/**", "**/data/products/**"]) {
    await shop.page.route(address, async (route) => {
      const reply = await (await route.fetch()).text();
      // The second argument of JSON.parse visits each property at every depth, and returning
      // undefined removes it. So the listed fields vanish wherever they occur in the reply, and
      // the rest passes unchanged.
      await route.fulfill({ json: JSON.parse(reply, (name, value) => (lacking.includes(name) ? undefined : value)) });
    });
  }
  await shop.page.route(`**/${api.limitProduct.path}/**`, (route) => route.abort());
  await shop.enter({ open: "commodity_details_win", key1: dress });
  const { page, chip, toast } = productOf(shop);
  // The range is shown although minPrice and maxPrice were removed from the replies.
  await expect(page.getByText("1990.00 руб. - 2490.00 руб.")).toBeVisible();
  await chip("Тёмно-синий").click();
  await chip("XL").click();
  // The expected words come from the program's own texts, so a change of wording there doesn't
  // break this check. The lost read here is that of the purchase limit.
  await expect(toast(requestTexts.request_error)).toBeVisible();
  await shop.page.mouse.wheel(0, 2000);
  await expect(page.getByText("РЕКОМЕНДУЕМЫЙ СТИЛЬ")).toBeAttached();
});

test("the dress turns by mouse and keys, and starts afresh at each opening", async ({ shop }) => {
  // A set of addresses, so a view that is requested again counts once.
  const views = new Set<string>();
  shop.page.on("request", (request) => request.url().includes("/turned/") && views.add(request.url()));
  await shop.enter({ open: "commodity_details_win", key1: dress });
  const { page, chip } = productOf(shop);
  const canvas = page.locator("canvas");
  // The canvas content as a data URL: two equal strings mean that the same picture is drawn, which
  // is how the turning is observed below.
  const picture = () => canvas.evaluate((view: HTMLCanvasElement) => view.toDataURL());
  const open = async () => {
    await chip("360°").click();
    // The loading text must be seen first. Checking only that it is hidden would succeed before
    // the loading had begun.
    await expect(page.getByText("Loading . . .")).toBeVisible();
    await expect(page.getByText("Loading . . .")).toBeHidden({ timeout: 20_000 });
  };
  await expect(chip("360°")).toBeVisible();
  // The views are many, so none may be fetched until the customer opens the turning; then all 72
  // are asked for.
  expect(views.size).toBe(0);
  await open();
  expect(views.size).toBe(72);
  const front = await picture();

  await canvas.press("ArrowRight");
  await expect.poll(picture).not.toBe(front);
  await canvas.press("ArrowLeft");
  await expect.poll(picture).toBe(front);
  await shop.page.mouse.move(20, 300);
  await shop.page.mouse.down();
  // The drag covers 350 pixels in 35 steps of 10. The button is still down when the note is
  // checked, and released only after that, so the note has to show during the turn.
  await shop.page.mouse.move(370, 300, { steps: 35 });
  await expect(page.getByText("Карманы в швах")).toHaveCSS("opacity", "1");
  await shop.page.mouse.up();
  // Sets the dress turning by itself through the keyboard. The end of the test checks that this
  // state isn't carried over to the next opening.
  await chip("Вращать").press("Enter");

  await chip("Шалфейный").click();
  // Choosing a colour hides the canvas, yet "360°" stays pressed: the turning is set aside and not
  // closed. Tapping the colour again brings it back.
  await expect(canvas).toBeHidden();
  await expect(chip("360°")).toHaveAttribute("aria-pressed", "true");
  // Repeated because a tap that follows too closely on the last one doesn't count. The timeout of
  // 400 ms also spaces the attempts.
  await expect(async () => {
    await chip("Шалфейный").click();
    await expect(canvas).toBeVisible({ timeout: 400 });
  }).toPass();

  await chip("360°").click();
  await open();
  await expect(chip("Вращать")).toHaveAttribute("aria-pressed", "false");
  // Comparing with the picture taken at the first opening proves that the dress faces front again
  // after all the turning in between.
  expect(await picture()).toBe(front);
});

test("down the page: each depth is told once, outfits lead to their page, and the goods are shared", async ({
  shop,
}) => {
  // Enters with the panel beside the shop. Its list of requests is what the test reads to see what
  // the page reported.
  const requests = await enterWithPanel(shop, `open=commodity_details_win&key1=${dress}`);
  const { page, chip, toast } = productOf(shop);
  const told = requests.getByRole("listitem");
  await chip("Поделиться").click();
  await shop.page.getByRole("button", { name: "Отправить сообщением" }).click();
  await expect(toast("Делиться успехом")).toBeVisible();

  await page.getByRole("tab", { name: "О ТОВАРЕ" }).click();
  await chip("Образ 1").scrollIntoViewIfNeeded();
  // The way down is made twice, and the second pass must report nothing new. Waiting for "Наверх"
  // to hide makes sure the page is at the top before it goes down again.
  for (const _ of ["once", "again"]) {
    await page.locator("body").evaluate((body) => scrollTo(0, body.scrollHeight));
    await chip("Наверх").click();
    await expect(chip("Наверх")).toBeHidden();
  }
  // The list is matched in order, the latest report first: 25 was told first and stands last, 100
  // stands at the top.
  await expect(told.filter({ hasText: "pageScrroll" })).toContainText(['"100"', '"75"', '"50"', '"25"']);
  // Four reports after two passes: each of the depths 25, 50, 75 and 100 was told once.
  await expect(told.filter({ hasText: "pageScrroll" })).toHaveCount(4);

  await chip("Образ 2").click();
  await expect(told.filter({ hasText: "GoNativeWeb" })).toContainText("/looks/100101-10");
});
