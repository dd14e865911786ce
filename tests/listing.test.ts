/*
 * Drives the goods listing and the search results as a shopper would, and checks both the tiles
 * she sees and the requests that brought them. Recording with sentTo starts before the shop is
 * entered, so that the first page's request is counted too; the recorded queries are compared at
 * the end, in order. Locators from listingOf are resolved at each use and therefore outlive
 * reloads, other windows and even a second entry. Several tests replace or hold back a reply, and
 * the route for that must be in place before the tap or scroll that sends the request.
 */
import type { Route } from "@playwright/test";
import type { ListingQuery } from "../widget/records/listing";
import { button, goBack, scrollToEnd, signInAs, toast } from "./steps/customer";
import { enterWithPanel, toldHost } from "./steps/host";
import { once, sentTo } from "./steps/network";
import { anna, boris, expect, type Shop, test } from "./steps/road";
import { heartOf, tileOf } from "./steps/tiles";

const searches = "pelma-sc-service/search/";

/**
 * Serves both screens, as the search results share the listing's tiles and filter dialog; only the
 * frame's name differs. The tiles are found by role, so they leave out articles hidden from the
 * accessibility tree.
 */
function listingOf(shop: Shop, name = "list_of_goods_frm") {
  const page = shop.screen(name);
  return { page, tiles: page.getByRole("article"), layer: page.getByRole("dialog", { name: "УСЛОВИЯ ПОИСКА" }) };
}

test("from the home through a whole department: no page twice, none skipped, and the place is kept", async ({
  shop,
}) => {
  const sent = sentTo<ListingQuery>(shop, searches);
  await shop.enter({ user: anna });
  await button(shop.home, "Женщинам").click();
  const { page, tiles } = listingOf(shop);
  await expect(heartOf(tileOf(page, "100101"))).toHaveAttribute("aria-pressed", "true");
  // All but the digits is dropped from the label, so "ТОВАРОВ: 116" would give 116. This is the
  // number the tiles must reach.
  const total = Number((await page.getByText("ТОВАРОВ:").textContent())?.replace(/\D/g, ""));

  await once(shop, `**/${searches}**`, (route) => route.abort());
  await scrollToEnd(page);
  await expect(button(page, "ПОВТОРИТЬ")).toBeVisible();
  // A reply that claims success but holds only nulls must count as a failed page: the button to
  // retry has to be there for the second tap.
  const hollow = { success: true, resp: [null, null, null] };
  await once(shop, `**/${searches}**`, (route) => route.fulfill({ json: hollow }));
  await button(page, "ПОВТОРИТЬ").click();
  await button(page, "ПОВТОРИТЬ").click();
  // One scroll brings at most the next page and count() doesn't wait, so scroll and count are
  // repeated together. Equality with the total rules out both a repeated and a missing tile.
  await expect(async () => {
    await scrollToEnd(page);
    expect(await tiles.count()).toBe(total);
  }).toPass();
  // Page 2 is asked for three times: the aborted request, the hollow reply and the one that
  // succeeds. A failure must not move the page number on.
  expect(sent.map(({ pageInfo }) => pageInfo.page)).toEqual([1, 2, 2, 2, 3, 4, 5]);

  // Index 40 is the forty-first tile. At sixteen to a page it sits on the third, so a listing that
  // started again on return would not have it at once.
  const tile = tiles.nth(40);
  await heartOf(tile).click();
  await expect(heartOf(tile)).toHaveAttribute("aria-pressed", "true");
  await tile.click();
  const heart = heartOf(shop.screen("commodity_details_frm").locator(".gallery"));
  await expect(heart).toHaveAttribute("aria-pressed", "true");
  await heart.click();
  await expect(heart).toHaveAttribute("aria-pressed", "false");
  // Frames are recorded from just before the way back; if the listing were loaded anew, its name
  // would appear here.
  const loaded: string[] = [];
  shop.page.on("frameattached", (frame) => loaded.push(frame.name()));
  await goBack(shop, "commodity_details_win");
  // The list of loaded frames is compared once, without retrying, so the closing of the product
  // has to be complete first.
  await expect(shop.page.locator('iframe[name="commodity_details_frm"]')).toHaveCount(0);
  expect(loaded, "pages loaded on the way back").toEqual([]);
  await expect(tile).toBeInViewport();
  // The heart was cleared in the product's window, and the tile must follow although the listing
  // was not reloaded.
  await expect(heartOf(tile)).toHaveAttribute("aria-pressed", "false");
  await button(page, "ВИД").click();
  await expect(page.locator(".rows")).toBeVisible();
  await expect(async () => {
    await scrollToEnd(page);
    await expect(shop.page.getByText("Все данные были загружены")).toBeVisible({ timeout: 500 });
  }).toPass();
  // Still the seven requests from before: neither the heart, the way back, the other view nor
  // scrolling at the end asks for goods again.
  expect(sent).toHaveLength(7);
});

test("sorts and the keyword start again, and the host hears of each", async ({ shop }) => {
  const sent = sentTo<ListingQuery>(shop, searches);
  const requests = await enterWithPanel(shop, "open=list_of_goods_win&storeId=9001");
  const { page, tiles } = listingOf(shop);
  await expect(page.getByText("ТЦ Киевский")).toBeVisible();
  await button(page, "ВСЕ").click();
  await page.getByRole("button", { name: /^ЦЕНА/ }).click();
  await expect(tiles.first()).toContainText("8990.00");
  // The leading space is deliberate input: it is kept in the query, and the expected "overall
  // шарф" below is the rank joined to " шарф".
  await page.getByRole("searchbox").fill(" шарф");
  await page.getByRole("searchbox").blur();
  await button(page, "ВСЕ").click();
  await expect(tiles).toHaveCount(1);
  await page.getByRole("searchbox").fill("");
  await page.getByRole("searchbox").press("Enter");
  await page.getByRole("button", { name: /^ЦЕНА/ }).click();
  await expect(tiles.first()).toContainText("290.00");

  // The first tap on "ВСЕ" sends nothing, as that order already applies. Leaving the search field
  // sends nothing either; the keyword travels with the next tap. The price turns from descending
  // to ascending on its second tap, even with other searches between.
  expect(sent.map(({ rank, insiteDescription }) => rank + insiteDescription)).toEqual([
    "overall",
    "priceDesc",
    "overall шарф",
    "overall",
    "priceAsc",
  ]);
  expect((await toldHost(requests, "gaEvent")).slice(0, 6).map((told) => `${told.event}: ${told.eventLabel}`)).toEqual([
    "filter: recommend",
    "header clicks: recommend",
    "filter: recommend",
    "filter: price",
    "sort: price high to low",
    "header clicks: price",
  ]);
  // The array must match in length, so the host hears of one search only: the empty one sent with
  // Enter, not the keyword left by blur.
  expect(await toldHost(requests, "goodSearch")).toMatchObject([{ keyword: "" }]);
});

test("every choice in the filter layer asks at once, and a late reply changes nothing", async ({ shop }) => {
  const sent = sentTo<ListingQuery>(shop, searches);
  await shop.enter({ open: "list_of_goods_win" });
  const { page, tiles, layer } = listingOf(shop);
  await expect(tiles).toHaveCount(16);
  await scrollToEnd(page);
  await expect(tiles).toHaveCount(32);

  await button(page, "ФИЛЬТР").click();
  await layer.getByRole("tab", { name: "Цвет" }).click();
  const held: Route[] = [];
  // The first request is kept unanswered and later ones pass, so the reply for blue can be made to
  // arrive after the reply for the reset.
  await shop.page.route(`**/${searches}**`, (route) => (held.length ? route.continue() : held.push(route)));
  await button(layer, "Синий").click();
  // Without this wait the reset could be tapped before the request for blue was caught, and the
  // wrong one might be held.
  await expect.poll(() => held.length).toBe(1);
  await button(layer, "СБРОСИТЬ").click();
  // Counted by tag and not by role, so that tiles hidden from the accessibility tree while the
  // dialog is open are included.
  await expect(page.locator("article")).toHaveCount(16);
  await held[0]?.continue();
  // The late reply must have arrived in full before the total is checked; 116 then shows that it
  // was ignored.
  await (await held[0]?.request().response())?.finished();

  await layer.getByRole("tab", { name: "Стиль" }).click();
  await expect(layer.getByText("ТОВАРОВ: 116")).toBeVisible();
  await layer.getByLabel("Шерсть").check();
  await layer.getByRole("tab", { name: "Цена" }).click();
  // Typed key by key, because each accepted digit searches at once: 3, then 30. The x, the comma
  // and the 5 send no request.
  await layer.getByRole("textbox", { name: "до" }).pressSequentially("x30,5");
  await expect(layer.getByText("ТОВАРОВ: 0")).toBeVisible();
  await layer.getByRole("tab", { name: "Стиль 1" }).click();
  // With nothing found, the material is no longer offered, yet the choice still stands: the tab
  // counts 1.
  await expect(layer.getByLabel("Шерсть")).toHaveCount(0);
  await button(layer, "ПРИМЕНИТЬ").click();
  await expect(page.getByText("Ничего не нашлось")).toBeVisible();
  // The first two requests were the pages loaded by scrolling. Exactly five follow, so applying
  // the filter sends none of its own.
  expect(sent.slice(2)).toMatchObject([
    { pageInfo: { page: 1 }, color: ["Синий"] },
    { pageInfo: { page: 1 }, color: [] },
    { material: ["Шерсть"] },
    { priceRange: { low: 0, high: 3 } },
    { priceRange: { low: 0, high: 30 }, material: ["Шерсть"] },
  ]);
});

test("the cart's bundle and the side menu's store open their listings; a heart leads through the sign-in", async ({
  shop,
}) => {
  await shop.enter({});
  await button(shop.home, "Меню").click();
  await shop.page.getByRole("button", { name: "Товары магазина" }).click();
  const { page, tiles } = listingOf(shop);
  await expect(page.getByText("ТЦ Киевский")).toBeVisible();
  await page.getByRole("searchbox").fill("платье");
  await page.getByRole("searchbox").press("Enter");
  await expect(tileOf(page, "100102")).toHaveCount(0);
  await heartOf(tiles.nth(1)).click();
  await signInAs(shop, anna);
  await expect(heartOf(tileOf(page, "100101"))).toHaveAttribute("aria-pressed", "true");
  // The tap that led to the sign-in only opens it; the tile she tapped is not marked afterwards.
  await expect(heartOf(tiles.nth(1))).toHaveAttribute("aria-pressed", "false");
  await expect(tileOf(page, "100102"), "she still sees what she has searched").toHaveCount(0);

  await shop.enter({ open: "shopping_cart_win", user: anna });
  await button(shop.screen("shopping_cart_frm"), "Больше")
    .and(shop.screen("shopping_cart_frm").locator(".link"))
    .click();
  await expect(tiles).toContainText(["100105", "100106"]);
  // Matching a list of texts tolerates further tiles, so the count is checked separately.
  await expect(tiles).toHaveCount(2);

  await shop.enter({ open: "commodity_details_win", key1: "M100105", user: anna });
  const product = shop.screen("commodity_details_frm");
  await button(product.locator(".bundle"), "Больше").click();
  await heartOf(tileOf(page, "100105")).click();
  await expect(heartOf(tileOf(page, "100105"))).toHaveAttribute("aria-pressed", "true");
  await goBack(shop, "list_of_goods_win");
  // The opposite direction to the first test: a heart set in the listing shows on the product
  // already open beneath it.
  await expect(heartOf(product.locator(".gallery"))).toHaveAttribute("aria-pressed", "true");
});

test("from one product of a bundle to the other, and back the same way", async ({ shop }) => {
  await shop.enter({ open: "list_of_goods_win", user: boris });
  const { page } = listingOf(shop);
  const product = shop.screen("commodity_details_frm");
  await tileOf(page, "100105").click();
  await button(product.locator(".bundle"), "Больше").click();
  await tileOf(page, "100106").click();
  await expect(product.getByRole("heading", { level: 1 })).toContainText(/брюки/i);
  await goBack(shop, "commodity_details_win");
  await goBack(shop, "list_of_goods_win");
  // Both products use the same frame name, so going back has to bring the first one's content
  // back, not merely uncover a window.
  await expect(product.getByRole("heading", { level: 1 })).toContainText(/футболка/i);
});

test("a heart that is refused says why", async ({ shop }) => {
  await shop.enter({ open: "search_result_win", keyword: "шарф", user: boris });
  await heartOf(tileOf(listingOf(shop, "search_result_frm").page, "100102")).click();
  await toast(shop, "В избранном нет места");
});

test("search results come six at a time, and their filter asks when it is done", async ({ shop }) => {
  const sent = sentTo<object>(shop, searches);
  await shop.enter({ open: "search_result_win", keyword: "платье" });
  const { page, tiles, layer } = listingOf(shop, "search_result_frm");
  await expect(tiles.first()).toBeVisible();
  await scrollToEnd(page);
  // Six on the first page and five on the second make eleven.
  await expect(tiles).toHaveCount(11);
  await button(page, "ФИЛЬТР").click();
  await button(layer, "XL").click();
  // Compared exactly, so the body may hold no other fields. Choosing XL has added no request; only
  // applying the filter does.
  expect(sent).toEqual([1, 2].map((page) => ({ pageInfo: { page, pageSize: 6 }, description: "платье" })));
  await button(layer, "ПРИМЕНИТЬ").click();
  await expect(tiles).toHaveCount(1);
  await tiles.click();
  await expect(shop.screen("commodity_details_frm").getByRole("heading", { name: "Платье миди" })).toBeVisible();
});
