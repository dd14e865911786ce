/*
 * Checks what the shop shows around its goods: recently viewed products, promotional blocks,
 * recommendations and descriptions that bring their own markup. Most tests open a product through
 * `visit`, then act in its frame and follow where the tap leads. Where the demo backend's answer
 * doesn't fit the case, a route changes it, and such a route must be in place before the page that
 * asks is opened. Messages to the host app are read from the requests that `enterWithPanel`
 * returns.
 */
import { goodsInfo, productInsert } from "../widget/script/backend/endpoints";
import { button, goBack, scrollToEnd, signInAs, toast } from "./steps/customer";
import { enterWithPanel, toldHost } from "./steps/host";
import { hold, pathOf, sentTo } from "./steps/network";
import { anna, expect, gleb, type Shop, test } from "./steps/road";
import { heartOf, tileOf } from "./steps/tiles";

/** Opens a product, and waits for the last thing that its page asks of the content system. */
async function visit(shop: Shop, key1: string, user = gleb) {
  // The wait is set up before the page opens and awaited after it; set up later, it could miss a
  // quick answer and run into its timeout.
  const asked = shop.page.waitForResponse("**/product.json");
  await shop.enter({ open: "commodity_details_win", key1, user });
  await asked;
  return shop.screen("commodity_details_frm");
}

test("product page and empty cart show what was viewed last; in a big promotion its hearts stand still", async ({
  shop,
}) => {
  await expect((await visit(shop, "M100107")).getByText(/Только До\s+\d\d\.\d\d/)).toBeVisible();
  await visit(shop, "M100103");
  const page = await visit(shop, "M100106");
  await expect(page.getByText("Собери пару")).toBeVisible();
  await scrollToEnd(page);
  const strip = page.getByRole("region", { name: "НЕДАВНО ПРОСМОТРЕННЫЕ" }).getByRole("article");
  // An array of one pattern also demands exactly one tile, which keeps the product now open out of
  // the strip.
  await expect(strip).toHaveText([/джемпер/]);
  // The strip leaves the price out, while the cart's tile for the same jumper shows it further
  // down.
  await expect(strip).not.toContainText("2490.00");
  await heartOf(strip).click();
  await expect(heartOf(strip)).toHaveAttribute("aria-pressed", "true");
  await strip.click();
  await expect(page.getByRole("heading", { name: "Вязаный джемпер" })).toBeVisible();
  await goBack(shop, "commodity_details_win");
  await expect(page.getByText("Собери пару")).toBeVisible();

  // Switched before the cart is opened, so that the cart starts in the promotion.
  await shop.panel("change", { what: "switch", id: "isBigPromotion", to: "Y" });
  await shop.enter({ open: "shopping_cart_win", user: gleb });
  const cart = shop.screen("shopping_cart_frm");
  await expect(cart.getByRole("article")).toHaveCount(2);
  const jumper = tileOf(cart, "джемпер");
  await expect(jumper).toContainText("ЦЕНА 2490.00");
  await expect(heartOf(jumper)).toHaveAttribute("aria-pressed", "true");
  const removed = shop.page.waitForResponse("**/favorite/delete/**");
  await heartOf(jumper).click();
  // Without this wait the two checks below could pass before the removal had even reached the
  // backend. Once it has answered, the heart must still look pressed and no status message may
  // stand there.
  await removed;
  await expect(cart.getByRole("status")).toHaveCount(0);
  await expect(heartOf(jumper)).toHaveAttribute("aria-pressed", "true");
});

test("a visitor who taps a heart there and signs in keeps what she has chosen, and sees her favourites", async ({
  shop,
}) => {
  // The empty string means nobody is signed in. It isn't undefined, so it isn't replaced by the
  // default user of `visit`.
  await visit(shop, "M100107", "");
  const page = await visit(shop, "M100101", "");
  // Chosen before the tap that leads to the sign-in, so that the last line can tell whether the
  // choice survived.
  await button(page, "Шалфейный").click();
  await heartOf(page.getByRole("region", { name: "НЕДАВНО ПРОСМОТРЕННЫЕ" })).click();
  await signInAs(shop, anna);
  // The heart tapped was that of another product in the strip. This one belongs to the product
  // itself and shows what Anna's account already holds.
  await expect(heartOf(page.locator(".gallery"))).toHaveAttribute("aria-pressed", "true");
  await expect(button(page, "Шалфейный")).toHaveAttribute("aria-pressed", "true");
});

test("content blocks and the cart's banner lead where they say, and the token only to the web shop", async ({
  shop,
}) => {
  const page = await visit(shop, "M100102");
  await scrollToEnd(page);
  // `ec` must have a value, `ecenv` may be empty, and the path follows the last parameter
  // directly: "?ec=a&ecenv=&type=ios&lan=ru_RU/home/summer" fits.
  const shown = shop.page.waitForRequest(/\?ec=.+&ecenv=.*&type=ios&lan=ru_RU\/home\/summer$/);
  await button(page, "Предложение магазина 2").click();
  await shown;
  await expect(shop.screen("goList_frm").getByText("/home/summer")).toBeVisible();

  const foreign = "https://other.example/ru/sale";
  const requests = await enterWithPanel(shop, `open=goList_win&user=${gleb}&h5Link=${foreign}`);
  // `toEqual` takes no extra fields and no longer address, so a token added to the foreign link
  // would fail here.
  await expect.poll(() => toldHost(requests, "GoNativeWeb")).toEqual([{ webUrl: foreign, type: 63, title: "" }]);

  const banner = button(shop.screen("shopping_cart_frm"), "Предложение магазина");
  await enterWithPanel(shop, `open=shopping_cart_win&user=${gleb}`);
  await banner.click();
  await expect.poll(() => toldHost(requests, "GoNativeWeb")).toMatchObject([{ webUrl: "/ru/estore/home/gift" }]);

  // Stands in for the cart's whole content, with a link that names a product. The same banner then
  // opens product M100104 inside the app and not a web page.
  const section01 = { componentType: "banner", urlPath: "/cms/gift.jpg", link: "/product?from=cart&pid=M100104" };
  await shop.page.route("**/cart.json", (route) => route.fulfill({ json: { section01 } }));
  await enterWithPanel(shop, `open=shopping_cart_win&user=${gleb}`);
  await banner.click();
  // `page` comes from the first visit, yet finds the product opened now, because a frame locator
  // is resolved anew at each use.
  await expect(page.getByRole("heading", { name: "кроссовки" })).toBeVisible();
});

test("the other edition's empty cart recommends what the configuration names", async ({ shop }) => {
  await shop.otherEdition();
  const asked = sentTo<string[]>(shop, "selectHasTotalStock");
  // Lets the backend answer and takes one product out of the stock, so M100107 is still
  // recommended but must be marked as sold out.
  await shop.page.route("**/selectHasTotalStock/**", async (route) => {
    const json = await (await route.fetch()).json();
    delete json.resp[0].M100107;
    await route.fulfill({ json });
  });
  const requests = await enterWithPanel(shop, `open=shopping_cart_win&user=${gleb}`);
  const cart = shop.screen("shopping_cart_frm");
  await expect(cart.getByRole("region", { name: "ВАМ МОЖЕТ ПОНРАВИТЬСЯ" }).getByRole("article")).toHaveCount(8);
  await expect(tileOf(cart, "Нет в наличии")).toContainText(["100107"]);
  // A single stock request serves all eight tiles.
  expect(asked).toHaveLength(1);

  // The heart adds the product to the favourites without opening it; the tap on the tile does that
  // two steps later.
  await heartOf(tileOf(cart, "100104")).click();
  await toast(shop, "Товар добавлен в Избранное");
  await tileOf(cart, "100104").click();
  await expect(shop.screen("commodity_details_frm").getByRole("heading", { name: "кроссовки" })).toBeVisible();
  expect(await toldHost(requests, "insertCollection")).toMatchObject([{ spu: "M100104", page: "cart" }]);
  expect(await toldHost(requests, "GAProClicked2")).toMatchObject([
    { currencyCode: "RUB", click: { products: [{ id: "M100104", price: 3490, position: 2 }] } },
  ]);
});

test("markup in a description neither takes a tap outside its box nor leads our page away", async ({ shop }) => {
  // The first link would cover the whole screen if it got out of its box, and the others climb
  // above their surroundings by z-index. The map's default area makes the entire picture a link.
  const markup = `<a href="https://elsewhere.example/all" style="position:fixed;inset:0;z-index:9998"></a>
    <a href="https://elsewhere.example/all" style="position:relative;z-index:9999"><table><tr><td>
    <a href="tel:1" style="-webkit-user-modify:read-write">Позвонить</a></td></tr></table></a>
    <img usemap="#sizes" alt="Мерки" src="/sizes.jpg" style="position:relative;z-index:9999;width:200px">
    <map name="sizes"><area shape="default" href="https://elsewhere.example/sizes" alt="Таблица"></map>`;
  await shop.page.route("**/sizes.jpg", (route) => route.fulfill({ path: "docs/shop.jpg" }));
  await shop.page.route(pathOf(goodsInfo), async (route) => {
    const json = await (await route.fetch()).json();
    json.resp[0].summary.productDesc.hInstruction = markup;
    await route.fulfill({ json });
  });
  const page = await visit(shop, "M100106");
  await scrollToEnd(page);
  // Playwright clicks when the text itself would receive the click, so a link lying over it would
  // make this step time out.
  await page.getByText("Позвонить").click();
  // Forced, because Playwright takes the picture's area for something in the way.
  await page.getByAltText("Мерки").click({ force: true });
  // The address is shown as text on our page, which has therefore not been left for it.
  await expect(shop.page.getByText("https://elsewhere.example/sizes")).toBeVisible();
  await shop.page.goBack();
  // Proves that the page's own button can still be reached after the foreign links were tapped.
  await button(page, "КОРЗИНА").click();
  await expect(shop.screen("shopping_cart_frm").getByRole("navigation")).toBeVisible();
});

test("markup in a description neither presses a control of ours nor catches the loading cover", async ({ shop }) => {
  await shop.page.route(pathOf(goodsInfo), async (route) => {
    const json = await (await route.fetch()).json();
    // The label names the id of one of our tabs, and the open dialog is there for a loading cover
    // that might look for any dialog.
    json.resp[0].summary.productDesc.hInstruction = `<label for="reviews-tab">Состав</label><dialog open></dialog>`;
    await route.fulfill({ json });
  });
  await shop.enter({ open: "commodity_details_win", key1: "M100101", skuCode: "1001011004", user: gleb });
  const page = shop.screen("commodity_details_frm");
  await page.getByRole("radio", { name: "Доставка" }).click();
  await scrollToEnd(page);
  // Sent straight to the label, so it arrives even if something lies above. The selected tab must
  // stay the same.
  await page.locator("label", { hasText: "Состав" }).dispatchEvent("click");
  await expect(page.getByRole("tab", { selected: true })).toHaveText(/о товаре/i);

  // The request is kept waiting, otherwise the cover might be gone before the check.
  await hold(shop, `**/${productInsert.path}/**`);
  await page.getByRole("button", { name: "В КОРЗИНУ" }).click();
  // A direct child of the body, so a cover that ended up within the description's dialog wouldn't
  // count.
  await expect(page.locator("body > .loading-cover")).toBeVisible();
});
