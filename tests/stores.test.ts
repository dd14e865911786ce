/*
 * Drives the store chooser, the store finder and the stock search as a customer would, and checks
 * both what they show and what they ask of host and back end. A test first prepares its device,
 * listeners and failing routes, then opens a screen, since faults set later would miss the first
 * requests. After that it answers the location question and works through locators. The lists
 * behind `asked` and `queries` grow while the pages run, so they are polled, or read once
 * something on screen shows that the request is out.
 */
import * as api from "../widget/script/backend/endpoints";
import { answer, signInAs, toastOf } from "./steps/customer";
import { tellPages, watchDevice } from "./steps/host";
import { once, pathOf, sentTo } from "./steps/network";
import { anna, expect, gleb, type Opening, type Shop, test, vera } from "./steps/road";
import { allowLocation, chooserOf, dress } from "./steps/stores";

/**
 * `more` is spread last, so a test can replace the usual values, as one does with `productId`, or
 * add a city or a system.
 */
const openChooser = (shop: Shop, more: Opening = {}) =>
  shop.enter({ open: "near_store_win", ...dress, type: "2", quantity: "1", ...more });

/**
 * The options belong to the host's page, not to the frame that asked for them. `ok` differs by
 * screen: the chooser's picker says ПРОДОЛЖИТЬ, that of the finder and the stock search СОХРАНИТЬ.
 */
async function pick(shop: Shop, province: string, ok: string): Promise<void> {
  await shop.page.getByRole("option", { name: province }).click();
  await answer(shop, ok);
}

/**
 * `details` takes the first card's button, so a test that means a certain store has to narrow the
 * list to it beforehand.
 */
function finderOf(shop: Shop) {
  const page = shop.screen("near_storeList_frm");
  return {
    page,
    cards: page.getByRole("listitem"),
    region: page.getByRole("button", { name: /^Регион/ }),
    field: page.getByRole("textbox"),
    details: page.getByRole("button", { name: "Информация о магазине" }).first(),
  };
}

test("the chooser shows what each store can do, finds by region and name, and leads to a store", async ({ shop }) => {
  const asked = await watchDevice(shop);
  const queries = sentTo(shop, api.querySites.path);
  await openChooser(shop, { provinceCode: "7700", cityCode: "7701" });
  await allowLocation(shop);
  const { page, cards, card, choose, title, field, pins } = chooserOf(shop);
  await expect(toastOf(shop, "Магазин найден")).toBeVisible();
  // Two queries for the same city and size, type 4 before type 3; a third one or another order
  // fails here.
  expect(queries).toEqual(
    ["4", "3"].map((type) => ({ areaId: "7701", type, productCode: dress.productCode, skuCode: dress.productId })),
  );
  await expect(title).toHaveText("Город Москва г Москва");
  const region = { city: "", pCode: "7700", cCode: "7701", aCode: "", pcaData: "" };
  // The region is told twice with the same codes: first without a province name, then with the one
  // found.
  await expect
    .poll(() => asked("unifiedData_near_store"))
    .toEqual(["", "Москва, Россия"].map((province) => ({ province, ...region })));
  // One store is out of service and one hands nothing out: they are on the map all the same.
  await expect(cards).toHaveCount(10);
  // Ten cards and the two stores without one make twelve pins. The customer's own mark has another
  // class and is counted apart.
  await expect(pins).toHaveCount(12);
  await expect(shop.page.locator(".map-user")).toHaveCount(1);
  // One piece is wanted. By the counts noted at `dress`, 5 reads as limited, 0 as coming from the
  // warehouse and 2 as not in stock, so the words don't simply follow the number.
  await expect(card("Войковский")).toContainText("Количество товара ограничено");
  await expect(card("Курский")).toContainText("будет доставлен со склада");
  await expect(card("Ходынский")).toContainText("Нет в наличии");
  // Forced, because Playwright would otherwise wait until the button counts as enabled; the tap
  // has to be answered with a reason either way.
  await choose("Кутузовский").click({ force: true });
  await expect(toastOf(shop, "Закрыт")).toBeVisible();

  // The store is suspended after the list was drawn, so its button can still be tapped and the
  // refusal has to come at the moment of choosing.
  await shop.panel("change", { what: "store", id: "9001", to: "SUSPENDED" });
  await choose("ТЦ Киевский").click();
  await expect(toastOf(shop, "Этот магазин сейчас не выдаёт")).toBeVisible();

  await title.click();
  await pick(shop, "Область Тверская", "ПРОДОЛЖИТЬ");
  // A list with one pattern also demands exactly one card.
  await expect(cards).toHaveText([/Волжский/]);
  await expect(pins).toHaveCount(1);

  await field.fill("Водный");
  await field.press("Enter");
  await expect(page.getByText("Товар недоступен в данном магазине")).toBeVisible();
  // Part of a name in small letters is enough, and the search isn't bound to the region just
  // picked: Лиговский lies in city 7801, not in Тверская.
  await field.fill("лигов");
  await field.press("Enter");
  await card("Лиговский").click();
  await shop.screen("store_details_frm").getByRole("button", { name: "Маршрут" }).click();
  // The host gets both ends of the route: the customer's position, then the store's own
  // coordinates.
  await expect
    .poll(() => asked("mapInfo"))
    .toEqual([{ latitude: 55.75582, longitude: 37.61729, storeLat: 59.9275, storeLon: 30.3607 }]);

  await answer(shop, "Закрыть");
  await shop.screen("store_details_win").getByRole("button", { name: "Назад" }).click();
  // Two quick taps must count as one choice: the list matched below has a single entry, and a
  // second `backStoreInfo` would make it too long.
  await choose("Лиговский").dblclick();
  await expect(shop.home).toBeVisible();
  expect(asked("backStoreInfo")).toMatchObject([{ storeId: "9013", stockStatus: "В наличии", cityId: "7801" }]);
  expect(asked("closeAmap")).toHaveLength(1);
});

test("the chooser goes on without map, thresholds and city file, and each can be had again", async ({ shop }) => {
  // One map fails to open, so the retry further down gets a working one.
  await watchDevice(shop, { brokenMaps: 1 });
  for (const lost of [api.geoGoogleCode, api.querySites, api.queryStoreCity]) {
    await once(shop, pathOf(lost), (route) => route.abort());
  }
  // Two failures, not one: the thresholds must still be missing after the first retry, so that the
  // retry meant for them has something to bring.
  await shop.page.route(pathOf(api.stocklevelJson), (route) => route.abort(), { times: 2 });
  await openChooser(shop);
  await expect(toastOf(shop, "Не удалось загрузить список регионов")).toBeVisible();
  await allowLocation(shop);
  const { page, card, choose, title, pins } = chooserOf(shop);
  // Finds the notice by part of its text and taps the button in it. The text must fit a single
  // notice, as Playwright refuses to click when several buttons match.
  const again = (of: string) => page.locator(".retry, .empty").filter({ hasText: of }).getByRole("button").click();

  await again("Не удалось загрузить");
  // Waiting for the enabled button shows that the stores are back, so the missing stock words on
  // the next line aren't just a list that hasn't loaded. A store can be chosen before its
  // thresholds are known.
  await expect(choose("ТЦ Киевский")).toBeEnabled();
  await expect(card("ТЦ Киевский")).not.toContainText("В наличии");
  await again("сколько товара");
  await expect(card("ТЦ Киевский")).toContainText("В наличии");
  await again("карту");
  // This opening names no city, and 14 stores are on the map, against 12 for city 7701 in the test
  // before.
  await expect(pins).toHaveCount(14);
  // The city file failed at opening; a tap on the title has to fetch it again, or the picker would
  // have no provinces.
  await title.click();
  await expect(shop.page.getByRole("option", { name: "Область Тверская" })).toBeVisible();
});

test("Android: a region picked while the position is awaited stays, and nothing waits for ever", async ({ shop }) => {
  // Installed before the screen opens, so that the page's timers run on the clock that is moved
  // forward below.
  await shop.page.clock.install();
  const asked = await watchDevice(shop, { unanswered: ["openGps"] });
  await openChooser(shop, { system: "android", cityCode: "7701" });
  await allowLocation(shop);
  const { cards, title, field } = chooserOf(shop);
  await title.click();
  await pick(shop, "Область Тверская", "ПРОДОЛЖИТЬ");
  await expect(field).toBeVisible();
  // The wait for a position gives up within these ten seconds. City 7701 from the opening must not
  // then replace the region picked meanwhile.
  await shop.page.clock.fastForward(10_000);
  await expect(cards).toHaveText([/Волжский/]);

  // This time nothing is picked, so the city of the opening decides once the wait is over.
  await openChooser(shop, { system: "android", cityCode: "7801" });
  await allowLocation(shop);
  // The first opening asked once, so the second request must be out before the clock jumps. A jump
  // made too early would pass before the new wait had begun and wouldn't shorten it.
  await expect.poll(() => asked("openGps")).toHaveLength(2);
  await shop.page.clock.fastForward(10_000);
  await expect(cards).toHaveText([/Лиговский/]);

  await openChooser(shop, { system: "android" });
  // A refusal on Android closes the chooser, while the finder goes on without a position.
  await answer(shop, "Запретить");
  await expect(shop.home).toBeVisible();
});

test("the finder lists by position, province and name, and only the newest answer", async ({ shop }) => {
  const asked = await watchDevice(shop);
  await shop.enter({ open: "shopping_cart_win", user: gleb });
  await shop.screen("shopping_cart_frm").getByRole("button", { name: "МАГАЗИНЫ" }).click();
  await allowLocation(shop);
  const { page, cards, region, field, details } = finderOf(shop);
  await expect(cards.first()).toContainText(/ТЦ Курский.*от вас 2.6km/);
  await expect(page.getByRole("button", { name: "Москва, Россия" })).toBeVisible();

  // Starts as an empty function because TypeScript doesn't see that the promise's callback assigns
  // it at once.
  let release = () => {};
  const held = new Promise<void>((resolve) => {
    release = resolve;
  });
  // The list for the province is held back while a search by name, made later, gets its answer.
  // When the older answer arrives at last, it must not push Лиговский out.
  await once(shop, pathOf(api.querySpeedOthers), (route) => held.then(() => route.continue()));
  await region.click();
  await pick(shop, "Область Тверская", "СОХРАНИТЬ");
  await field.fill("Лиговский");
  await field.press("Enter");
  await expect(cards).toHaveText([/Лиговский/]);
  // Listening starts before the release; otherwise the answer could pass unnoticed and the wait
  // would run out.
  const late = shop.page.waitForResponse(/speed\/mobile/);
  release();
  await late;

  await details.click();
  const store = shop.screen("store_details_frm");
  await expect(store.getByRole("heading", { name: "ТЦ Лиговский" })).toBeVisible();
  await expect(store.getByRole("link", { name: "Позвонить" })).toHaveAttribute("href", "tel:+7 800 555-01-01");
  await expect(store.getByText("МУЖСКАЯ КОЛЛЕКЦИЯ • ЖЕНСКАЯ КОЛЛЕКЦИЯ • ДЕТСКАЯ")).toBeVisible();
  // Pins are looked for in whichever window is in front, so the chooser's locator serves for the
  // map of a store's details too.
  await expect(chooserOf(shop).pins).toHaveCount(1);
  expect(asked("gaEvent")).toMatchObject([
    { event: "storeLocatorSearch", eventLabel: "Лиговский" },
    { event: "storeLocatorSearchResult", eventLabel: { storeId: "9013", storeName: "ТЦ Лиговский" } },
  ]);
  // Back closes the details and leaves the finder with its search as it was.
  await shop.page.goBack();
  await expect(cards).toHaveText([/Лиговский/]);
  await page.getByRole("button", { name: "Очистить" }).click();
  // Twelve, as the position alone gives, so clearing the name doesn't lead back to the province
  // picked earlier.
  await expect(cards).toHaveCount(12);
  await shop.page.goBack();
  await expect(shop.screen("shopping_cart_frm").getByRole("heading", { name: /КОРЗИНА/ })).toBeVisible();
  expect(asked("closeAmap")).toHaveLength(1);
});

test("the finder as first window takes a new token, and lists the province of a saved address", async ({ shop }) => {
  const queries = sentTo(shop, api.querySpeedOthers.path);
  await shop.enter({ open: "near_storeList_win", hideBack: "Y" });
  await allowLocation(shop);
  const { page, cards } = finderOf(shop);
  await expect(cards).toHaveCount(12);

  // Without the provinces an address can't be placed: they are asked for again when one is chosen.
  await once(shop, /provinces\.json/, (route) => route.abort());
  const { ectoken } = await shop.panel("token", { phone: vera });
  // The token comes by an event to the open window, not by a new opening. While the address can't
  // be placed the list isn't narrowed to a province, hence 14 cards instead of 12.
  await tellPages(shop, "near_storeList_win", "freshNearStore", { ectoken, env: "cloud" });
  await expect(cards).toHaveCount(14);
  await page.getByRole("button", { name: "Москва, Россия" }).click();
  await shop.screen("new_choice_address_frm").getByRole("button", { name: "СОХРАНИТЬ", exact: true }).click();
  await expect(cards).toHaveCount(12);
  // The last query is for the province of the address, 7700, not for a city such as 7701.
  expect(queries.at(-1)).toMatchObject({ address: "Город Москва", areaId: "7700", type: 2 });
});

test("the finder goes on without a position, whatever the reason", async ({ shop }) => {
  await shop.page.clock.install();
  await watchDevice(shop, { noFix: true });
  const queries = sentTo(shop, api.querySpeedOthers.path);
  // Coordinates that go out in place of a position when none is known.
  const usual = { oriLatitude: 32.05908626224195, oriLongitude: 118.62788681381366 };
  // One set of locators serves the three openings below, since nothing is looked up until it is
  // used.
  const { page, cards, field } = finderOf(shop);

  await shop.enter({ open: "near_storeList_win", system: "ios" });
  // On iOS a refusal is followed by a notice that has to be closed; on Android the refusal is the
  // whole talk.
  await answer(shop, "Не разрешать");
  await answer(shop, "Понятно");
  await expect(cards).toHaveCount(14);
  await field.fill("Волжский");
  await field.press("Enter");
  await expect(cards).toHaveText([/Волжский/]);

  await shop.enter({ open: "near_storeList_win", system: "android" });
  await answer(shop, "Запретить");
  await expect(cards).toHaveCount(14);
  // Exactly two queries for two openings, so the search by name between them didn't use this
  // endpoint. The systems differ in the area they send.
  expect(queries).toMatchObject([
    { areaId: "810200", ...usual },
    { areaId: "", ...usual },
  ]);

  await once(shop, pathOf(api.allStoreJsonUrl), (route) => route.abort());
  await shop.enter({ open: "near_storeList_win", system: "android" });
  // The question must be on screen before time moves on, so that the twelve seconds pass while it
  // stands unanswered.
  await expect(shop.page.getByRole("button", { name: "Запретить" })).toBeVisible();
  await shop.page.clock.fastForward(12_000);
  await expect(page.getByText("Пожалуйста, выберите адрес")).toBeVisible();
  // A late yes still counts: the position is tried, and its failure is told, though the page
  // already asks for an address.
  await allowLocation(shop);
  await expect(toastOf(shop, "Не удалось определить местоположение")).toBeVisible();
  await expect(page.getByRole("button", { name: "ПОВТОРИТЬ" })).toBeVisible();
  await page.getByRole("button", { name: "ВЫБРАТЬ РЕГИОН" }).click();
  await pick(shop, "Город Санкт-Петербург", "СОХРАНИТЬ");
  await expect(cards).toHaveText([/Лиговский/]);
});

test("without a position no store is near, until the customer names her address", async ({ shop }) => {
  await watchDevice(shop, { noFix: true });
  await openChooser(shop, { system: "ios", productId: "", cityCode: "7701" });
  await allowLocation(shop);
  const chooser = chooserOf(shop);
  await expect(chooser.card("Курский")).toContainText("Выбрать");
  // Read after a card is known to be there, since a count of zero would also hold on an empty
  // page.
  await expect(chooser.page.getByText("от вас")).toHaveCount(0);

  // One store, said to be very far away. The same reply serves before and after the address is
  // named, so the distance that appears on the card later isn't due to a change in this reply.
  const away = { success: true, resp: [{ code: "1", distance: 6_640_000, latitude: 55.7575, longitude: 37.6591 }] };
  await shop.page.route(pathOf(api.querySpeedOthers), (route) => route.fulfill({ json: away }));
  await shop.enter({ open: "near_storeList_win", system: "android", user: vera });
  await answer(shop, "Запретить");
  const { page, cards } = finderOf(shop);
  await expect(cards).toHaveCount(1);
  await expect(cards).not.toContainText("от вас");
  await page.getByRole("button", { name: "Невозможно определить" }).click();
  await shop.screen("new_choice_address_frm").getByRole("button", { name: "СОХРАНИТЬ", exact: true }).click();
  await expect(cards).toContainText(/от вас \d\.\dkm/);
});

test("the finder keeps its search when the same customer signs in again", async ({ shop }) => {
  await shop.enter({ open: "near_storeList_win", user: vera });
  await allowLocation(shop);
  const { cards, field } = finderOf(shop);
  await expect(cards).toHaveCount(12);
  // The back end turns down one search as not signed in. After signing in, the search has to run
  // again by itself, as nobody presses Enter a second time.
  await once(shop, pathOf(api.searchStoreNameList), (route) => route.fulfill({ status: 401 }));
  await field.fill("Лиговский");
  await field.press("Enter");
  await signInAs(shop, vera);
  await expect(cards).toHaveText([/Лиговский/]);
  await expect(field).toHaveValue("Лиговский");
});

test("the search nearby says when it has no position, and the next tap tries again", async ({ shop }) => {
  const asked = await watchDevice(shop, { noFix: true });
  await shop.enter({ open: "query_stock_win", key1: dress.productCode, system: "android" });
  const nearMe = shop.screen("query_stock_frm").getByRole("button", { name: "Поиск в ближайшем магазине" });
  await nearMe.click();
  await allowLocation(shop);
  await expect(toastOf(shop, "Не удалось определить местоположение")).toBeVisible();
  // The filter stays off after the failure, so the next tap means another try and not switching it
  // off.
  await expect(nearMe).toHaveAttribute("aria-pressed", "false");
  await nearMe.click();
  await expect.poll(() => asked("LocationPermissions")).toHaveLength(2);
});

test("a customer who has ordered lately is asked for a rating, once", async ({ shop }) => {
  await shop.page.clock.install();
  const asked = await watchDevice(shop);
  const checks = sentTo(shop, api.selectAppOrder.path);
  await shop.enter({ open: "near_storeList_win", user: anna });
  // Set up before the location is allowed, because the record may follow right after that answer.
  const recorded = shop.page.waitForResponse(/addAppIsOpenScoreWindow/);
  await allowLocation(shop);
  await recorded;
  // Going back must leave the finder itself open, as the search below is made in it.
  await shop.page.goBack();
  const { cards, field } = finderOf(shop);
  await field.fill("Курский");
  await field.press("Enter");
  await expect(cards).toHaveCount(1);
  await shop.page.clock.fastForward(1000);
  await finderOf(shop).details.click();
  await expect(shop.screen("store_details_frm").getByText("Маршрут")).toBeVisible();
  // Counted after a search and a second window, so a rating or an order check repeated on the way
  // would show as 2.
  expect([asked("showRatingPop").length, checks.length]).toEqual([1, 1]);
});

test("from a product to the stores that have its size, five at a time", async ({ shop }) => {
  const queries = sentTo(shop, api.searchStoreWithStock.path);
  await shop.enter({ open: "commodity_details_win", key1: dress.productCode, skuCode: dress.productId });
  const product = shop.screen("commodity_details_frm");
  // The size comes along as `skuCode` and is already pressed.
  await expect(product.getByRole("button", { name: "S", pressed: true })).toBeVisible();
  await product.getByRole("button", { name: "НАЛИЧИЕ В МАГАЗИНЕ" }).click();
  await product.getByRole("dialog", { name: "УВЕДОМЛЕНИЕ" }).getByRole("button", { name: "ПРОДОЛЖИТЬ" }).click();

  const page = shop.screen("query_stock_frm");
  const button = (name: string) => page.getByRole("button", { name, exact: true });
  const cards = page.locator(".store-card");
  // Tapping the chosen size takes it off, and without a size there is nothing to search for; the
  // second tap puts it back.
  await button("S").click();
  await expect(button("ПОИСК")).toBeDisabled();
  await button("S").click();
  await page.getByRole("textbox").fill("Нигде");
  await button("ПОИСК").click();
  await expect(page.getByText("магазины не найдены")).toBeVisible();
  await expect(button("Регион Город")).toHaveCount(0);

  const nearMe = button("Поиск в ближайшем магазине");
  await nearMe.click();
  // The first tap leads through the permission and leaves the filter off. It takes the next tap to
  // turn it on.
  await answer(shop, "НАСТРОИТЬ");
  await allowLocation(shop);
  await nearMe.click();
  await expect(nearMe).toHaveAttribute("aria-pressed", "true");
  await page.getByRole("textbox").fill("");
  await button("ПОИСК").click();
  await expect(cards).toHaveCount(5);
  // Here the unit is written in Cyrillic and stands before "от вас"; the finder writes it in Latin
  // letters after those words.
  await expect(cards.first()).toContainText(/Курский.*2.6км от вас.*Нет в наличии/);
  // Scrolling to the button at the end brings the next five: 5, then 10, then the last four, which
  // makes 14.
  for (const count of [10, 14]) {
    await button("ВЕРНУТЬСЯ К СТРАНИЦЕ ТОВАРА").scrollIntoViewIfNeeded();
    await expect(cards).toHaveCount(count);
  }

  await button("Регион Город").click();
  await pick(shop, "Область Тверская", "СОХРАНИТЬ");
  await expect(cards).toHaveText([/Волжский.*В наличии/]);
  const position = { oriLatitude: "55.75582", oriLongitude: "37.61729" };
  const paging = { page: 1, pageSize: 100 };
  // The query asks for up to 100 stores at once, so showing five at a time is the page's own
  // doing. `productCode` carries the id of the size here, and the coordinates go as texts, unlike
  // the numbers in `mapInfo`.
  expect(queries.at(-1)).toEqual({
    productCode: dress.productId,
    displayName: "",
    ...position,
    ...paging,
    areaId: "6901",
    type: 3,
  });
  await button("ТЦ Волжский").click();
  await expect(shop.screen("store_details_frm").getByText("пр-кт Калинина")).toBeVisible();
});
