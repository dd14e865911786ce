/*
 * Drives the favourites page, the product page's heart and the similar products as a customer
 * would, and checks the screen as well as what goes out to the back end and the host. favouritesOf
 * gives the locators of the favourites page, and secondTap plays a tap that comes late. A fault is
 * laid over the network before the step that is to meet it, and recorders of requests start before
 * the screen is entered, so that nothing early is missed. The number in the page's title is the
 * common measure of what was added or removed.
 */
import type { Locator } from "@playwright/test";
import { button, doubleTap, goBack, scrollToEnd, signInAs, toast } from "./steps/customer";
import { dragByFinger } from "./steps/drag";
import { enterWithPanel, toldHost } from "./steps/host";
import { hold, holdFirst, lost, once, refusing, sentTo, unheard } from "./steps/network";
import { anna, boris, expect, gleb, type Shop, test } from "./steps/road";
import { heartOf, tileOf } from "./steps/tiles";

/** The second half of a double tap, which has come after the reply to the first. */
const secondTap = (control: Locator) =>
  control.evaluate((element) => element.dispatchEvent(new MouseEvent("click", { detail: 2 })));

/**
 * Locators are looked up afresh at each use, so they can be made before the page is there and
 * still hold after another enter.
 */
function favouritesOf(shop: Shop) {
  const page = shop.screen("collection_frm");
  return {
    page,
    rows: page.getByRole("article"),
    title: shop.screen("collection_win").getByRole("heading"),
    sheet: page.getByRole("dialog"),
  };
}

test("Anna's favourites go into the cart directly or through the sheet, and out by heart or swipe", async ({
  shop,
}) => {
  const inserted = sentTo<object>(shop, "cart/cart/insert");
  await shop.enter({ open: "collection_win", user: anna });
  const { page, rows, title, sheet } = favouritesOf(shop);
  await expect(title).toHaveText("ИЗБРАННОЕ(5)");
  await expect(page.getByText("НЕТ В НАЛИЧИИ")).toHaveCount(2);
  // The third row is one of the two that are sold out, and it offers no way into the cart.
  await expect(button(rows.nth(2), "В КОРЗИНУ")).toHaveCount(0);

  await button(rows.first(), "В КОРЗИНУ").click();
  await toast(shop, "Товар добавлен в корзину");
  // A click whose detail is 2 is the second of a pair. The toast shows that the first request is
  // done, so a guard that lasts only while a request runs would not stop this one.
  await secondTap(button(rows.first(), "В КОРЗИНУ"));
  // One request with one item: the late tap has sent nothing. The SKU is known for this row, so no
  // sheet was needed.
  expect(inserted).toEqual([
    [{ productCode: "M100101", productId: "1001010902", quantity: 1, distribution: "EXPRESS", distributionId: "" }],
  ]);

  await button(tileOf(page, "кроссовки"), "В КОРЗИНУ").click();
  await expect(button(sheet, "Белый")).toHaveAttribute("aria-pressed", "false");
  await button(sheet, "25cm").click();
  // Tried with a size but no colour: the sheet asks for the rest and keeps the size, since only
  // the colour is added afterwards.
  await button(sheet, "СОХРАНИТЬ").click();
  await toast(shop, "Пожалуйста, выберите цвет и размер");
  await button(sheet, "Белый").click();
  // A lost request leaves the sheet open with its choice, so saving can simply be tapped again.
  // The refusal further down closes it.
  await once(shop, "**/cart/cart/insert/**", (route) => route.abort());
  await button(sheet, "СОХРАНИТЬ").click();
  await toast(shop, "Ошибка запроса");
  await expect(sheet).toContainText("3490.00");
  const refusal = { success: false, msg: "Корзина полна" };
  await once(shop, "**/cart/cart/insert/**", (route) => route.fulfill({ json: refusal }));
  await button(sheet, "СОХРАНИТЬ").click();
  await toast(shop, "Корзина полна");
  await expect(sheet).toBeHidden();

  await heartOf(rows.nth(2)).click();
  await toast(shop, "Вы удалили этот товар из Избранного.");
  // nth(2) is looked up again. Once the removed row is gone it means the row that has moved up,
  // and a late tap must not remove that neighbour too.
  await secondTap(heartOf(rows.nth(2)));
  await expect(button(page, "УДАЛИТЬ")).toHaveCount(0);
  // The finger moves left from 170 to 90, which uncovers the button that was not there a line
  // before.
  await dragByFinger(shop.page, rows.first(), [170, 130, 90]);
  await button(page, "УДАЛИТЬ").click();
  // Five less one by heart and one by swipe; a late tap that counted would have made it 2.
  await expect(title).toHaveText("ИЗБРАННОЕ(3)");

  // With force Playwright doesn't check whether something else lies over the picture.
  await rows.first().locator(".picture").click({ force: true });
  const heart = heartOf(shop.screen("commodity_details_frm").locator(".gallery"));
  await expect(heart).toHaveAttribute("aria-pressed", "true");
  await heart.click();
  await expect(heart).toHaveAttribute("aria-pressed", "false");
  await goBack(shop, "commodity_details_win");
  // The heart was taken back on the product page, so the list beneath has to follow from 3 to 2
  // without being opened anew.
  await expect(title).toHaveText("ИЗБРАННОЕ(2)");
  await expect(rows).toHaveCount(2);
});

test("of 101 favourites none is left out when one goes before the second page", async ({ shop }) => {
  await shop.enter({ open: "collection_win", user: boris });
  const { page, rows, title } = favouritesOf(shop);
  await expect(title).toHaveText("ИЗБРАННОЕ(101)");
  // The first page brings 100 rows; the 101st comes once the end is reached.
  await expect(rows).toHaveCount(100);
  await scrollToEnd(page);
  await expect(rows).toHaveCount(101);
  // Kept to recognise the same product after the list has been opened again.
  const last = (await rows.last().textContent()) ?? "";

  await shop.enter({ open: "collection_win", user: boris });
  await heartOf(rows.first()).click();
  await expect(title).toHaveText("ИЗБРАННОЕ(100)");
  // With one gone from the first page, the 101st product becomes the 100th, at index 99. A second
  // page counted by position would start behind it and leave it out, so the text is compared and
  // not just the number.
  await expect(rows.nth(99)).toHaveText(last);
});

test("without favourites the shop recommends, and a heart there leaves the page as it is", async ({ shop }) => {
  // The recommendations have to show their seven rows although this product's file doesn't come.
  await shop.page.route("**/prodInfo/**/M100107.json", (route) => route.abort());
  const requests = await enterWithPanel(shop, `open=collection_win&user=${gleb}`);
  const { page, rows, title } = favouritesOf(shop);
  await expect(rows).toHaveCount(7);
  await heartOf(tileOf(page, "100104")).click();
  await toast(shop, "ДОБАВИТЬ В СПИСОК УСПЕШНЫХ");
  // The favourite is stored, but the title stays at 0 until the page is entered again; there it
  // says 1.
  await expect(title).toHaveText("ИЗБРАННОЕ(0)");
  expect(await toldHost(requests, "insertCollection")).toEqual([
    { action: "添加", spu: "M100104", sku: "", page: "collection" },
  ]);

  await shop.enter({ open: "collection_win", user: gleb });
  await expect(title).toHaveText("ИЗБРАННОЕ(1)");
  // Not awaited yet: the wait must be running before the tap, or the request could be gone before
  // anyone looks.
  const removal = shop.page.waitForRequest("**/favorite/delete/**");
  await heartOf(rows).click();
  expect((await removal).headers()["content-type"]).toBeUndefined();
  await expect(page.getByText("В вашем Избранном пока нет товаров.")).toBeVisible();
});

test("the product's heart asks for a SKU, and acts once after a sign-in", async ({ shop }) => {
  const added = sentTo<object>(shop, "favorite/insert");
  const requests = await enterWithPanel(shop, "open=commodity_details_win&key1=M100101");
  const page = shop.screen("commodity_details_frm");
  const heart = heartOf(page.locator(".gallery"));
  const pop = page.getByRole("dialog");
  await heart.click();
  await button(pop, "Тёмно-синий").click();
  await button(pop, "XL").click();
  await button(pop, "Добавить в Избранное").click();
  // Turning down the sign-in leaves the sheet and its choice in place, so the same button works
  // again without choosing anew.
  await button(shop.screen("login_win"), "Отменить").click();
  await button(pop, "Добавить в Избранное").click();
  await signInAs(shop, gleb);
  await expect(heart).toHaveAttribute("aria-pressed", "true");
  await expect(pop).toBeHidden();
  // A single entry although the button was tapped twice: the attempt without a sign-in sent
  // nothing, and the one after it was sent once.
  expect(added).toEqual([{ productCode: "M100101", skuCode: "1001016904" }]);
  // The size chosen for the heart doesn't carry over to the product page itself.
  await expect(button(page, "XL")).toHaveAttribute("aria-pressed", "false");

  await heart.click();
  await expect(heart).toHaveAttribute("aria-pressed", "false");
  // Adding tells the host the SKU, while taking back names only the product and leaves sku empty.
  expect(await toldHost(requests, "insertCollection")).toEqual([
    { action: "添加", spu: "M100101", sku: "1001016904", page: "商品详情页" },
    { action: "取消", spu: "M100101", sku: "", page: "商品详情页" },
  ]);

  await shop.enter({ open: "commodity_details_win", key1: "M100102", user: boris });
  await heart.click();
  await button(pop, "Горчичный").click();
  await button(pop, "Добавить в Избранное").click();
  // Even a product with "Один размер" wants its size tapped; it isn't chosen by itself.
  await toast(shop, "Пожалуйста, выберите размер");
  await button(pop, "Один размер").click();
  await button(pop, "Добавить в Избранное").click();
  await toast(shop, "Вы добавили максимум товаров в Избранное.");
  // The back end's refusal leaves the sheet open, whereas a successful adding closes it.
  await expect(pop).toBeVisible();
});

test("the second touch of a double tap doesn't reach the tab bar beneath the sheet", async ({ shop }) => {
  await shop.enter({ open: "collection_win", user: anna });
  const { page, sheet } = favouritesOf(shop);
  await button(tileOf(page, "кроссовки"), "В КОРЗИНУ").click();
  await button(sheet, "25cm").click();
  await button(sheet, "Белый").click();
  // The condition says that the sheet and the loading cover are gone, which is when a touch at
  // this place can fall on what lies beneath.
  await doubleTap(shop, button(sheet, "СОХРАНИТЬ"), () =>
    expect(page.locator("dialog, .loading-cover")).toHaveCount(0),
  );
  await toast(shop, "Товар добавлен в корзину");
  // A touch that got through to the tab bar would have opened a second window.
  await expect(shop.page.locator(".window")).toHaveCount(1);
});

test("a removal that is refused says why, and one whose answer is lost shows what became of it", async ({ shop }) => {
  await shop.enter({ open: "collection_win", user: anna });
  const { rows, title } = favouritesOf(shop);
  await once(shop, "**/favorite/delete/**", refusing("Сейчас нельзя"));
  await heartOf(rows.first()).click();
  await toast(shop, "Сейчас нельзя");
  await expect(rows).toHaveCount(5);

  // The page gets no answer, yet the count goes down to 4, so it has to find out for itself what
  // became of the removal.
  await once(shop, "**/favorite/delete/**", unheard);
  await heartOf(rows.first()).click();
  await expect(title).toHaveText("ИЗБРАННОЕ(4)");
});

test("a product is left while its heart is on the way: the list beneath follows, and so does the host", async ({
  shop,
}) => {
  const requests = await enterWithPanel(shop, `open=collection_win&user=${anna}`);
  const { rows, title } = favouritesOf(shop);
  await rows.first().locator(".picture").click({ force: true });
  const heart = heartOf(shop.screen("commodity_details_frm").locator(".gallery"));
  await expect(heart).toHaveAttribute("aria-pressed", "true");
  // Left without await: the promise is fulfilled by the request that the tap below sends, and
  // waiting for it here would never end.
  const held = holdFirst(shop, "**/favorite/delete/**");
  await heart.click();
  const removal = await held;
  // The list asks on return while the removal is still held, so this answer is out of date.
  // Waiting for it makes sure that the 5 below is seen after it and not before.
  const askedTooEarly = shop.page.waitForResponse("**/isFavorite/**");
  await goBack(shop, "commodity_details_win");
  await askedTooEarly;
  await expect(title).toHaveText("ИЗБРАННОЕ(5)");

  await removal.continue();
  // Nothing is tapped here: the late end of the removal alone has to correct the title.
  await expect(title).toHaveText("ИЗБРАННОЕ(4)");
  await expect.poll(() => toldHost(requests, "insertCollection")).toMatchObject([{ action: "取消", spu: "M100101" }]);
});

test("similar products wait neither for a file that hangs or is lost nor for the favourites", async ({ shop }) => {
  // The function that would let this file go is not kept, so it hangs until the test ends; the one
  // for the favourites is called further down.
  await hold(shop, "**/prodInfo/**/M100102.json");
  await shop.page.route("**/prodInfo/**/M100104.json", lost);
  const favourites = await hold(shop, "**/favorite/list/**");
  await shop.enter({ open: "shopping_cart_win", user: anna });
  await button(shop.screen("shopping_cart_frm"), "ИСКАТЬ ПОХОЖЕЕ").click();
  const page = shop.screen("similar_page_frm");
  // Counted while the favourites are still held back, so the tiles can't have waited for them.
  await expect(page.locator("article:not([inert])")).toHaveCount(18);
  await expect(page.getByRole("article").nth(2)).toContainText("100103");
  await expect(tileOf(page, "100103")).toContainText("Нет в наличии");
  favourites();
  // The heart matches only when it is pressed, so the tap waits until the favourites have arrived.
  // Earlier it would have added the product instead of removing it.
  await heartOf(tileOf(page, "100101")).and(page.locator("[aria-pressed=true]")).click();
  await toast(shop, "Успешно удалено из Избранного.");
});
