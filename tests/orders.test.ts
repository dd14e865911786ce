/*
 * Takes a customer's orders from payment to deletion and through what can go wrong between. The
 * tests act as the customer on the list, the details, the review and the bin, while the host panel
 * plays the back office, ages orders or pays them elsewhere. Recorders for back-end requests and
 * host calls show what really went out. Held, lost or refused requests check that a screen never
 * offers what may no longer be true. Faults and recorders are set up before the tap that needs
 * them, and page and back end must be moved on in time together.
 */
import { annasLine, annasOrder } from "../demo/backend/orders/numbers";
import * as api from "../widget/script/backend/endpoints";
import { ask, chooseCarrier, confirm, ordersOf } from "./steps/confirmation";
import { answer, button, fact, goBack, toast, toastOf } from "./steps/customer";
import { dragByFinger } from "./steps/drag";
import { watchDevice } from "./steps/host";
import { holdFirst, lost, once, pathOf, sentTo, unheard } from "./steps/network";
import { findOrder, listOf, openDetails, pickPhotos, rate } from "./steps/orders";
import { recordOf } from "./steps/records";
import { anna, expect, gleb, test } from "./steps/road";

/**
 * Two pieces at 590 make 1180; the order's total further down is 1480, so 300 comes on top of the
 * goods.
 */
const rompers = { productId: "1001190902", productCode: "M100119", quantity: 2, price: 590 };
const refusal = { json: { success: false, msg: "Отказано" } };

test("an order's whole life: paid from the list, sent in two parcels, reviewed, deleted and restored", async ({
  page,
  shop,
}) => {
  // Triples the time limit, since this one test walks through every stage of an order.
  test.slow();
  const asked = await watchDevice(shop);
  const { place } = await confirm(shop, [rompers]);
  await chooseCarrier(shop);
  await place.click();
  // The first payment is declined, which leaves an order that still waits and can be paid from the
  // list.
  await answer(shop, "Отказаться");
  // The defaults let a missing order yield empty numbers, so the test fails at a step that looks
  // for the order and not while taking the values apart.
  const [{ orderId = "", parentId = "" } = {}] = await ordersOf(shop);

  await page.setViewportSize({ width: 1300, height: 900 });
  await page.goto(`/?user=${anna}`);
  const panel = page.getByRole("complementary", { name: "Host panel" });
  // Moves the order on as the shop's staff would. The panel is hovered first, and the row is
  // picked by the order's number, since other orders stand there too.
  const backOffice = async (step: string) => {
    await panel.hover();
    await button(panel.getByRole("listitem").filter({ hasText: `Order ${orderId}` }), step).click();
  };
  await button(shop.home, "Заказы").click();
  const card = listOf(shop).cards.filter({ hasText: "Комбинезон" });
  // An order has an hour to be paid, and a few seconds of it have passed by now.
  await expect(card.getByRole("timer")).toHaveText(/00:59:\d\d/);

  // The list learns of a payment that only the second try brought about.
  await button(card, "ОПЛАТИТЬ").click();
  // Declined once more, so that the payment succeeds from the failure screen and not directly from
  // the list. The list still has to show the new state.
  await answer(shop, "Отказаться");
  await button(shop.screen("order_payment_fail_frm"), "ОПЛАТИТЬ").click();
  await answer(shop, "Оплатить");
  await button(shop.screen("order_payment_success_frm"), "ПОСМОТРЕТЬ ЗАКАЗ").click();
  await expect(card).toContainText("Собирается");
  // Written out as text, because the host gets these parameters encoded and the order of the keys
  // counts. It ends in an open comma since further fields follow.
  const told = `{"orderId":["${orderId}"],"parentId":"${parentId}","totalAmount":1480,"hasPickUp":false,"codeFlag":true,`;
  expect(asked("vornH5Pay")[1]).toEqual({
    orderPayParams: expect.stringContaining(encodeURIComponent(told)),
    totalAmount: 1480,
    isfromMyorder: "1",
  });

  const details = shop.screen("my_order_details_express_frm");
  // Sent while the list is open. The details that are opened next must show one parcel and a tab
  // for what is still to come.
  await backOffice("ship part");
  await openDetails(card);
  await expect(details.getByRole("tab")).toHaveText(["ЗАКАЗ1", "Не отправлен"]);
  await backOffice("ship");
  await backOffice("receive");
  await goBack(shop, "my_order_details_express_win");

  await button(card, "ОСТАВИТЬ ОТЗЫВ").click();
  const form = shop.screen("evaluate_frm");
  await rate(form.getByRole("region"));
  await form.getByRole("textbox").fill("Мягкий и тёплый 👍！");
  await form.getByRole("combobox", { name: "Пол" }).selectOption("Женский");
  await button(form, "Добавить фото").click();
  await pickPhotos(shop, 2);
  await expect(button(form, /^Фото \d$/)).toHaveCount(2);
  // Waits for the uploads to end; the buttons for the photos are counted separately and don't tell
  // that.
  await expect(form.locator(".under-way")).toHaveCount(0);
  await button(form, "ОТПРАВИТЬ").click();
  await expect(page.getByText("Спасибо за ваш отзыв!")).toBeVisible();
  // The full row of buttons is compared, which also proves that a second review is no longer
  // offered.
  await expect(card.getByRole("button")).toHaveText([/Получен/, "Комбинезон", "ПОВТОРИТЬ ЗАКАЗ", "УДАЛИТЬ"]);

  await openDetails(card);
  await expect(details.getByRole("tab")).toHaveText(["ЗАКАЗ1", "ЗАКАЗ2"]);
  await button(details, "Комбинезон").click();
  const product = shop.screen("commodity_details_frm");
  // The product has no reviews at the start, so the one counted here is hers. The end of the
  // pattern keeps numbers such as 12 from matching.
  await button(product, /Отзывов: 1$/).click();
  // An exact match: the emoji and the wide exclamation mark that she typed have been dropped from
  // the review.
  await expect(product.getByText("Мягкий и тёплый", { exact: true })).toBeVisible();
  const photos = product.locator('img[src*="/uploads/"]');
  await expect(photos).toHaveCount(2);
  // A width of 900 is known only once the picture has really loaded, so a broken link would not
  // pass.
  await expect(photos.first()).toHaveJSProperty("naturalWidth", 900);
  await goBack(shop, "commodity_details_win");
  await goBack(shop, "my_order_details_express_win");

  await button(card, "УДАЛИТЬ").click();
  await answer(shop, "УДАЛИТЬ");
  await expect(card).toHaveCount(0);
  await shop.enter({ open: "order_management_win" });
  const hub = shop.screen("order_management_frm");
  await button(hub, "DELETED ORDER").click();
  const deleted = listOf(shop, "order_recovery_frm").cards.filter({ hasText: "Комбинезон" });
  await button(deleted, "Переместить в Мои заказы").click();
  await answer(shop, "ОК");
  // Restoring takes the order out of the bin; the last lines then find it in her list again, still
  // as received.
  await expect(deleted).toHaveCount(0);
  await goBack(shop, "order_recovery_win");
  await button(hub, "MY ORDERS").click();
  await expect(card).toContainText("Получен");
});

test("the list pages and searches; a lost page, a refused search and a deletion cost it no order", async ({ shop }) => {
  const searches = sentTo(shop, api.searchOrderInfoOfTheThreeMonths.path);
  // Only the first request for the second page is broken, so the retry in the list can succeed.
  await once(shop, "**/queryForUserOrders/2/10/**", (route) => route.abort());
  await once(shop, pathOf(api.acquireBeforeYear), (route) => route.abort());
  await shop.enter({ open: "my_order_form_win", user: anna });
  const list = listOf(shop);
  await expect(list.count).toHaveText("Всего заказов：29");
  await list.cards.nth(9).scrollIntoViewIfNeeded();
  await button(list.page, "ПОВТОРИТЬ").click();
  await expect(list.cards).toHaveCount(20);

  await once(shop, pathOf(api.searchOrderInfoThreeMonths), (route) => route.fulfill(refusal));
  await list.search(() => list.page.getByRole("combobox", { name: "Статус заказа" }).selectOption("Получен"));
  await toast(shop, "Отказано");
  // All 29 orders can still be reached: the refused search has not replaced the list or stopped
  // its paging.
  await list.scrollTo(29);

  await list.search(async () => {
    await button(list.page.getByRole("alert"), "ПОВТОРИТЬ").click();
    await list.page.getByRole("combobox", { name: "Период" }).selectOption("Последние 6 месяцев");
  });
  await expect(list.count).toHaveText("Всего заказов：10");
  // The longer period uses another endpoint than the refused search. The status chosen before is
  // still in force, so both conditions go out in a single request.
  expect(searches).toEqual([{ status: "FINISHED", timeZone: "SIX_MONTH" }]);
  const inStore = list.cards.filter({ hasText: "Забрать в магазине" });
  await button(inStore.first(), "Больше").click();
  await button(inStore.last(), "Больше").click();
  // Two menus were opened but only one delete button is visible, since opening the second closes
  // the first.
  await expect(button(inStore, "УДАЛИТЬ")).toHaveCount(1);

  await shop.enter({ open: "order_recovery_win" });
  const bin = listOf(shop, "order_recovery_frm");
  await button(bin.cards.first(), "УДАЛИТЬ").click();
  await answer(shop, "ОК");
  await expect(bin.count).toHaveText("Всего заказов: 11");
  // Another one goes elsewhere, and the last one takes its place on the page that has been read.
  await ask(shop, anna, `${api.deleteOrder.path}${annasOrder(203)}`);
  await bin.scrollTo(11);
  // Eleven less the one that was deleted elsewhere. The total follows the back end and is not
  // merely counted down by her own deletions.
  await expect(bin.count).toHaveText("Всего заказов: 10");
  await bin.search(() => bin.page.getByRole("combobox", { name: "Период" }).selectOption("Последние 6 месяцев"));
  await expect(bin.count).toHaveText("Всего заказов: 11");
  await expect(bin.count).toHaveAttribute("aria-expanded", "true");
});

test("a count-down stays true over a sleep; its end shows the order run out, once she is there", async ({
  page,
  shop,
}) => {
  // Installed before the launch, so that the page's timers run on this clock from the start.
  await page.clock.install();
  await shop.enter({ open: "my_order_form_win", user: anna });
  const { cards, scrollTo } = listOf(shop);
  await expect(cards.first().getByRole("timer")).toHaveText(/00:54:\d\d/);
  await scrollTo(29);
  // The back end and the page are moved on by the same ten minutes. Moving only one would leave
  // the deadline and the display at odds.
  await shop.panel("age", { ms: 10 * 60_000 });
  await page.clock.fastForward("10:00");
  // 54 minutes less 10 leave 44, with all 29 orders still loaded.
  await expect(cards.first().getByRole("timer")).toHaveText(/00:44:\d\d/);
  await expect(cards).toHaveCount(29);
  // The third order ran out meanwhile, but it is redrawn only once it has been scrolled into view.
  await cards.nth(2).scrollIntoViewIfNeeded();
  await expect(cards.nth(2)).toContainText("Срок оплаты истек");
  await expect(cards.first().getByRole("timer")).toHaveText(/00:44:\d\d/);

  // In a deep sleep only the wall clock goes on, and the network is not back at once.
  const sleep = async (minutes: number) =>
    page.clock.setSystemTime((await page.evaluate(() => Date.now())) + minutes * 60_000);
  // Twenty minutes asleep: 44 becomes 24, because the rest is worked out from the deadline.
  await sleep(20);
  await expect(cards.first().getByRole("timer")).toHaveText(/00:24:\d\d/);
  await page.route(pathOf(api.queryForUserOrders), (route) => route.abort());
  await cards.first().scrollIntoViewIfNeeded();
  // Thirty more minutes exceed the 24 left, so the order has ended and the list is read again. As
  // that fails, only the retry remains and no outdated card.
  await sleep(30);
  await expect(button(listOf(shop).page, "ПОВТОРИТЬ")).toBeVisible();
  await expect(cards).toHaveCount(0);
});

test("only an order that still waits is handed to the payment, and one is cancelled on a yes", async ({
  page,
  shop,
}) => {
  const asked = await watchDevice(shop);
  await shop.enter({ open: "my_order_form_win", user: anna });
  const { cards } = listOf(shop);
  const [paidElsewhere, deposit] = [cards.first(), cards.nth(1)];
  await expect(paidElsewhere).toContainText("Ожидает оплаты");
  // Paid in the back end while the page still shows the order as waiting. The tap has to check
  // this first and then correct the card.
  await shop.panel("pay", { orderIds: [annasOrder(1)], paid: true });
  await button(paidElsewhere, "ОПЛАТИТЬ").click();
  await expect(page.getByText("Этот заказ сейчас нельзя оплатить.")).toBeVisible();
  await expect(paidElsewhere).toContainText("Собирается");

  // Two clicks in one go, before the page can redraw. Only one payment may be opened.
  await button(deposit, "ОПЛАТИТЬ").evaluate((pay: HTMLElement) => [pay.click(), pay.click()]);
  await answer(shop, "Отказаться");
  // The whole array is compared, so it also shows that the order paid elsewhere was never handed
  // to the host.
  expect(asked("vornH5Pay")).toMatchObject([{ orderPayParams: expect.stringContaining("DEPOSIT"), totalAmount: 300 }]);

  await shop.enter({ open: "my_order_form_win" });
  await button(deposit, "ОТМЕНИТЬ ЗАКАЗ").click();
  // A no has to leave the order alone: the same button is still there for the second try.
  await answer(shop, "Нет");
  await button(deposit, "ОТМЕНИТЬ ЗАКАЗ").click();
  await answer(shop, "Да");
  await expect(deposit).toContainText("Срок оплаты истек");
});

test("a second tap while the host opens its payment opens no other one", async ({ shop }) => {
  const asked = await watchDevice(shop, { unanswered: ["vornH5Pay"] });
  await shop.enter({ open: "my_order_form_win", user: anna });
  const pay = button(listOf(shop).cards.first(), "ОПЛАТИТЬ");
  await pay.click();
  // Makes sure that the host has been asked before the second tap, so that it falls into the time
  // without an answer.
  await expect.poll(() => asked("vornH5Pay")).toHaveLength(1);
  await pay.click();
  // That something doesn't happen can't be awaited, so a second call is given half a second to
  // show up.
  await shop.page.waitForTimeout(500);
  expect(asked("vornH5Pay")).toHaveLength(1);
});

test("a cancelled order can't be paid while the list is read again, nor when that fails", async ({ page, shop }) => {
  await shop.enter({ open: "my_order_form_win", user: anna });
  const list = listOf(shop);
  await button(list.cards.first(), "ОТМЕНИТЬ ЗАКАЗ").click();
  // Set after the list was first loaded and before the yes, so that what it catches is the reading
  // that follows the cancellation.
  const reading = holdFirst(shop, pathOf(api.queryForUserOrders));
  await answer(shop, "Да");
  const held = await reading;
  // No card stays visible while the reading is held, because the cancelled order would still carry
  // its button to pay.
  await expect(list.cards).toHaveCount(0);
  await held.abort();
  await button(list.page, "ПОВТОРИТЬ").click();
  await expect(list.cards.first()).toContainText("Срок оплаты истек");

  // Nor an order that was paid on a screen above the list.
  await button(list.cards.nth(1), "ОПЛАТИТЬ").click();
  await expect(button(page, "Оплатить")).toBeVisible();
  // From here every reading fails. The paid order lies beneath the payment's screens, and on the
  // way back the list must show a retry and not its old state.
  await page.route(pathOf(api.queryForUserOrders), lost);
  await answer(shop, "Оплатить");
  await button(shop.screen("order_payment_success_frm"), "ПОСМОТРЕТЬ ЗАКАЗ").click();
  await expect(button(list.page, "ПОВТОРИТЬ")).toBeVisible();
  await expect(list.cards).toHaveCount(0);
});

// Each row gives the screen, the write, the button, the yes and the result. The totals are one
// less than before: 29 orders in the list become 28 and 12 in the bin become 11. A restored order
// leaves the bin as a deleted one does.
for (const [screen, write, tap, yes, after] of [
  ["my_order_form", api.cannelOrder, "ОТМЕНИТЬ ЗАКАЗ", "Да", "Срок оплаты истек"],
  ["my_order_form", api.delOrderRecord, "УДАЛИТЬ", "УДАЛИТЬ", "Всего заказов：28"],
  ["order_recovery", api.deleteOrder, "УДАЛИТЬ", "ОК", "Всего заказов: 11"],
  ["order_recovery", api.reductionOrder, "Переместить в Мои заказы", "ОК", "Всего заказов: 11"],
] as const) {
  test(`${screen}: "${tap}" holds the way back, and without its answer the list is read again`, async ({ shop }) => {
    await shop.enter({ open: `${screen}_win`, user: anna });
    const list = listOf(shop, `${screen}_frm`);
    // Loads the whole list, so that a card which can be deleted is there wherever it stands.
    if (write === api.delOrderRecord) await list.scrollTo(29);
    const writing = holdFirst(shop, pathOf(write));
    await button(list.cards, tap).first().click();
    await answer(shop, yes);
    const held = await writing;
    await expect(button(shop.screen(`${screen}_win`), "Назад")).toBeHidden();
    // The write is carried out and only its answer is dropped. The screen can't know the outcome,
    // so it has to read the list and show what is stored.
    await unheard(held);
    await expect(write === api.cannelOrder ? list.cards.first() : list.count).toContainText(after);
  });
}

test("a list that is read again stands at its top if it has shrunk, and says what its filter has found", async ({
  shop,
}) => {
  await shop.enter({ open: "my_order_form_win", user: anna });
  const list = listOf(shop);
  await list.scrollTo(29);
  await openDetails(list.cards.nth(24));
  // Looks for the window in front by leaving out the inert ones. The name is matched at both ends
  // because the details have different names for a parcel and for a pickup.
  await button(
    shop.page.frameLocator('.window:not([inert]) iframe[name^="my_order_details"][name$="_win"]'),
    "Назад",
  ).click();
  // The 25th card was opened, but the list read again holds only its first page. It must therefore
  // stand at the top and not at a place that no longer exists.
  await expect(list.cards).toHaveCount(10);
  await expect(list.count).toBeInViewport();
  await list.scrollTo(29);

  const wrongNumber = toastOf(shop, "Неправильный номер заказа");
  await list.search(() => list.page.getByRole("combobox", { name: "Статус заказа" }).selectOption("Ожидает оплаты"));
  await expect(list.cards).toHaveCount(3);
  await openDetails(list.cards.first());
  // Two hours are longer than the hour an order has for its payment, so all three that waited have
  // run out and the filter finds nothing.
  await shop.panel("age", { ms: 2 * 60 * 60_000 });
  await goBack(shop, "my_order_details_express_win");
  await expect(list.page.getByText("По заданным параметрам заказы не найдены.")).toBeVisible();
  // Asked once without waiting: an empty result after a repeated reading must not be taken for a
  // mistyped number. The short search below shows that the message does exist.
  expect(await wrongNumber.count()).toBe(0);
  await list.search(() => list.page.getByRole("searchbox").fill("42"));
  await expect(wrongNumber).toBeVisible();
});

test("buying again takes one piece of what was bought, and says why it can't", async ({ page, shop }) => {
  const inserted = sentTo(shop, api.productInsert.path);
  await shop.enter({ open: "my_order_form_win", user: anna });
  const again = button(await findOrder(shop, 3), "ПОВТОРИТЬ ЗАКАЗ");
  // One of the two products is taken out of sale, and that already stops the whole repetition.
  await shop.panel("change", { what: "state", id: "M100105", to: "DELIST" });
  await again.click();
  await expect(page.getByText("Товар больше не доступен для заказа.")).toBeVisible();
  await once(shop, pathOf(api.productInsert), (route) => route.fulfill(refusal));
  await again.click();
  await expect(page.getByText("Не удалось добавить товар в корзину")).toBeVisible();
  await shop.panel("change", { what: "state", id: "M100105", to: "LIST" });
  await again.click();
  await expect(shop.screen("shopping_cart_frm").getByRole("heading", { name: /КОРЗИНА/ })).toBeVisible();
  // What both lines have in common. The quantity is one piece, whatever the old order held.
  const line = {
    quantity: 1,
    storeName: "",
    address: ["7700", "7701", ""],
    distribution: "EXPRESS",
    distributionId: "",
  };
  // The last insert is the one that succeeded after the refusal; it carries both products in one
  // request.
  expect(inserted.at(-1)).toEqual([
    { productCode: "M100101", productId: "1001010902", ...line },
    { productCode: "M100105", productId: "1001050902", ...line },
  ]);
});

test("a list that the checkout opened reminds to pay and leaves by the host; an empty one leads to the shop", async ({
  page,
  shop,
}) => {
  // The host is left silent on both calls, so the page stays open and the test can tap again after
  // the first.
  const asked = await watchDevice(shop, { unanswered: ["goRoot", "goShopMall"] });
  await shop.enter({ open: "my_order_form_win", user: gleb, params: '{"isFromSettlement":true}' });
  await expect(page.getByText("Теперь необходимо оплатить каждый заказ отдельно.")).toBeVisible();
  await answer(shop, "ПРОДОЛЖИТЬ");
  await goBack(shop, "my_order_form_win");
  await button(listOf(shop).page, "Нажмите здесь, чтобы перейти к покупкам.").click();
  // One call of each kind: the way back leaves through the host instead of just closing the
  // window, and the link in the empty list goes to the shop.
  await expect.poll(() => [asked("goRoot").length, asked("goShopMall").length]).toEqual([1, 1]);
});

test("the details tell where an order goes and what has left", async ({ page, shop }) => {
  // Needed since the copied number is read back from the clipboard further down.
  await page.context().grantPermissions(["clipboard-read", "clipboard-write"]);
  const asked = await watchDevice(shop, { unanswered: ["OpenNativeWeb"] });
  const details = shop.screen("my_order_details_express_frm");
  const open = (no: number) =>
    shop.enter({ open: "my_order_details_express_win", user: anna, orderNum: annasOrder(no) });

  await open(7);
  await expect(details.getByRole("tab")).toHaveText(["ЗАКАЗ1", "ЗАКАЗ2", "Не отправлен"]);
  const parcel = details.getByRole("tabpanel");
  await expect(parcel.getByRole("listitem").first()).toContainText("Передан в службу доставки");
  await button(parcel, "КОПИРОВАТЬ").click();
  await expect(page.getByText("СКОПИРОВАНО")).toHaveCount(1);
  // The clipboard's content has to be exactly what stands between the carrier's name and the
  // button.
  await expect(parcel).toContainText(`DPD ${await page.evaluate(() => navigator.clipboard.readText())}КОПИРОВАТЬ`);
  await details.getByRole("tab", { name: "Не отправлен" }).click();
  await expect(parcel.getByRole("img")).toHaveAccessibleName("Футболка");
  await button(parcel, "https://dpd.example/tracking").click();
  await expect.poll(() => asked("OpenNativeWeb")).toEqual([{ webUrl: "https://dpd.example/tracking", title: "" }]);

  await open(18);
  await button(details, "ИНФОРМАЦИЯ О ВОЗВРАТЕ").click();
  const records = details.getByRole("dialog");
  await expect(button(records, /Подробнее$/)).toHaveText([/^Обмен/, /^ВОЗВРАТ/, /^ВОЗВРАТ/, /^Возврат денежных/]);
  await expect(records).toContainText("курьерской службой DPD");

  // The carrier's name needs no other file of the site.
  await page.route(pathOf(api.pictureJson), (route) => route.abort());
  await open(10);
  await expect(fact(details, "Пункт выдачи")).toHaveText("Boxberry на Тверской");
  // With pickup points switched off the same order names only the carrier and shows no line for
  // the point.
  await shop.panel("change", { what: "switch", id: "pickUpPointSwitch", to: "N" });
  await open(10);
  await expect(fact(details, "Способ доставки")).toHaveText(["Доставить по выбранному адресу", "Boxberry"]);
  await expect(fact(details, "Пункт выдачи")).toHaveCount(0);

  // From a store, to an address that was typed by hand, with a carrier's page that is none.
  await page.route(/cms-mobile-config/, (route) =>
    route.fulfill({ json: { expressUrl: { DPD: "javascript:alert(1)" } } }),
  );
  await open(11);
  await expect(fact(details, "Статус")).toHaveText("Отправлен");
  await expect(fact(details, "Адрес доставки")).toHaveText(/^Город Москва, г Москва, ул Лесная, д 3, .*4$/);
  await expect(fact(details, "Тел. получателя")).toHaveText(/495-1234567$/);
  await expect(fact(details, "Способ доставки").last()).toBeEmpty();
  // A carrier's address that begins with javascript must not become a button, so copying is all
  // that the parcel offers.
  await expect(parcel.getByRole("button")).toHaveText(["КОПИРОВАТЬ"]);
});

test("the details lead into after-sales, and are read again once after what may have changed them", async ({
  shop,
}) => {
  test.slow();
  const reads = sentTo(shop, api.queryOneOrderDetails.path);
  const details = shop.screen("my_order_details_express_frm");
  await shop.enter({ open: "order_management_win", user: anna });
  await button(shop.screen("order_management_frm"), "MY ORDERS").click();

  await openDetails(await findOrder(shop, 18));
  // Each kind of record is opened from the same dialog and left by its own arrow, which has to
  // lead back to the details.
  for (const [row, kind] of [
    [/^Обмен/, "exchange"],
    [/^ВОЗВРАТ Ожидает/, "return"],
    [/^Возврат денежных/, "refund"],
  ] as const) {
    await button(details, "ИНФОРМАЦИЯ О ВОЗВРАТЕ").click();
    await button(details.getByRole("dialog"), row).click();
    await expect(recordOf(shop, kind).status).not.toBeEmpty();
    await recordOf(shop, kind).arrow.click();
  }
  await button(details, "Футболка").click();
  await goBack(shop, "commodity_details_win");
  await goBack(shop, "my_order_details_express_win");
  // One reading for the opening and one after each of the three records. The visit to the product
  // changes nothing and adds none.
  expect(reads).toHaveLength(4);

  await openDetails(await findOrder(shop, 6));
  await button(details, "СМОТРЕТЬ").click();
  await expect(recordOf(shop, "unshipped").title).toHaveText("Возврат денежных средств");
  await expect(recordOf(shop, "unshipped").status).not.toBeEmpty();
  await recordOf(shop, "unshipped").arrow.click();
  await goBack(shop, "my_order_details_express_win");

  // The way back from a whole cancellation leads past the details.
  await openDetails(await findOrder(shop, 20));
  await button(details, "СТАТУС ОТМЕНЫ ЗАКАЗА").first().click();
  await expect(shop.screen("see_whole_cancel_order_frm").getByText("Шарф с бахромой")).toBeVisible();
  await goBack(shop, "see_whole_cancel_order_win");
  await expect(listOf(shop).count).toHaveText("Всего заказов：29");

  // An order that could not be read again offers nothing of what it was.
  await shop.panel("step", { id: annasOrder(13), step: "collect" });
  await openDetails(await findOrder(shop, 13));
  const inStore = shop.screen("my_order_details_pickup_frm");
  await button(inStore, "ОФОРМИТЬ ВОЗВРАТ").first().click();
  await expect(shop.screen("after_sales_frm").getByText("Платье с запахом")).toBeVisible();
  // Only the reading after the return is broken. The old buttons must go, because the return may
  // have changed what the order allows; the retry brings it back.
  await once(shop, pathOf(api.queryOneOrderDetails), (route) => route.abort());
  await goBack(shop, "after_sales_win");
  await expect(inStore.getByRole("button")).toHaveText(["ПОВТОРИТЬ"]);
  await button(inStore, "ПОВТОРИТЬ").click();
  await expect(fact(inStore, "Статус")).toHaveText("Получен");
});

test("an order of which little has come breaks no screen", async ({ page, shop }) => {
  const faults: string[] = [];
  // Faults thrown inside the page don't fail a test by themselves, so they are gathered and
  // checked at the end.
  page.on("pageerror", (fault) => faults.push(fault.message));
  // The number is not a text, and prices, dates and pictures are missing. The same answer serves
  // the list and the details.
  const bare = {
    orderId: 5,
    status: "FINISHED",
    distribution: "EXPRESS",
    details: [{ name: "Шарф" }],
    consignmentLinkInfo: [{}],
  };
  await page.route(/queryForUserOrders|queryForOrderDetails/, (route) =>
    route.fulfill({ json: { success: true, total: 1, resp: [bare] } }),
  );
  await shop.enter({ open: "my_order_form_win", user: anna });
  const { cards } = listOf(shop);
  // Traces of missing values: a sum without a price becomes NaN, and a date made from nothing
  // falls into 1970.
  await expect(cards).not.toContainText(/NaN|undefined|1970/);
  await openDetails(cards);
  const details = shop.screen("my_order_details_express_frm");
  await expect(button(details, "Шарф")).toBeVisible();
  await expect(details.getByRole("main")).not.toContainText(/NaN|undefined|1970/);
  expect(faults).toEqual([]);
});

test("a review asks for what is missing, waits for its photos and sends only rated cards, once", async ({
  page,
  shop,
}) => {
  const posted = sentTo(shop, api.addCommodityEvaluate.path);
  let letThrough = () => {};
  // The resolver is handed out of the promise, so that every upload waits until the test lets them
  // all through together.
  const held = new Promise<void>((resolve) => (letThrough = resolve));
  await page.route(pathOf(api.uploadImgs), (route) => held.then(() => route.continue()));
  await shop.enter({ open: "my_order_form_win", user: anna, system: "android" });
  await button(await findOrder(shop, 15), "ОСТАВИТЬ ОТЗЫВ").click();
  const form = shop.screen("evaluate_frm");
  const send = button(form, "ОТПРАВИТЬ");
  const jacket = form.getByRole("region", { name: "Куртка детская" });
  await expect(form.getByRole("region")).toHaveCount(3);
  await expect(
    form.getByRole("region", { name: "Кроссовки" }).getByRole("combobox", { name: "Размер обуви" }),
  ).toBeVisible();
  await expect(jacket.getByRole("combobox", { name: "Размер обуви" })).toHaveCount(0);
  // A sign that is dropped leaves the caret where it was.
  const text = form.getByRole("textbox").first();
  await text.fill("оценки");
  await text.press("Home");
  // The bar is not allowed and is dropped in the middle of the word. If the caret jumped to the
  // end at that moment, the rest would land there and give "Беоценкиз " instead of "Без оценки".
  await text.pressSequentially("Бе|з ");
  await expect(text).toHaveValue("Без оценки");

  // Only the jacket gets stars. The other two cards stay unrated and must be missing from what is
  // sent.
  await button(jacket, "4 из 5").click();
  await send.click();
  await answer(shop, "ОТПРАВИТЬ");
  // The focus shows which answer is missing first; once the marks are given, the next attempt
  // moves on to the wearer's sex.
  await expect(jacket.getByRole("group", { name: "Размер" })).toBeFocused();
  await rate(jacket);
  await send.click();
  await answer(shop, "ОТПРАВИТЬ");
  await expect(jacket.getByRole("combobox", { name: "Пол" })).toBeFocused();
  await jacket.getByRole("combobox", { name: "Пол" }).selectOption("Мужской");
  await jacket.getByRole("combobox", { name: "Рост" }).selectOption("100~110см");

  await button(jacket, "Добавить фото").click();
  await pickPhotos(shop, 2);
  // Removed while both uploads are still held, so just one path may be sent in the end.
  await button(jacket, "Удалить фото 1").click();
  await send.click();
  await expect(page.getByText("Загрузите изображение, пожалуйста, подождите...")).toBeVisible();
  letThrough();
  await expect(async () => {
    // The button may be gone after a successful round, so a failed click is ignored and only the
    // message below decides whether to try again.
    await send.evaluate((one: HTMLElement) => [one.click(), one.click()], undefined, { timeout: 500 }).catch(() => {});
    await expect(page.getByText("Спасибо за ваш отзыв!")).toBeVisible({ timeout: 1000 });
  }).toPass();
  const ids = { orderLineId: annasLine(15, 2), orderId: annasOrder(15), skuCode: "1001180901", productCode: "M100118" };
  const marks = { score: "4", sizeScore: 0, fabricScore: 2, designScore: 2, workmanshipScore: 2 };
  const wearer = { sex: "Мужской", ageGroup: "", userHeight: "100~110см", userWeight: "", shoeSize: "" };
  // The jacket's own box was left empty, and this sentence is sent in its place.
  const said = { comments: "Пользователь не заполнил комментарий", picPaths: [expect.stringContaining("/uploads/")] };
  // One request with one card, although the button was clicked twice and possibly in several
  // rounds.
  expect(posted).toEqual([[{ ...ids, ...marks, ...wearer, ...said }]]);

  // The product's filters spell the height differently.
  await shop.enter({ open: "commodity_details_win", key1: ids.productCode });
  const product = shop.screen("commodity_details_frm");
  await product.getByRole("tab", { name: "ОТЗЫВЫ" }).click();
  await product.getByRole("combobox", { name: "Фильтр" }).selectOption("Рост");
  await product.getByRole("combobox", { name: "Рост" }).selectOption("100~110cm");
  await expect(product.getByRole("article").filter({ hasText: said.comments })).toContainText("Мужской・100~110см");
});

test("a word that the keyboard is still composing outlasts a drag elsewhere in the review", async ({ page, shop }) => {
  await shop.enter({ open: "my_order_form_win", user: anna });
  await button(await findOrder(shop, 15), "ОСТАВИТЬ ОТЗЫВ").click();
  const card = shop.screen("evaluate_frm").getByRole("region").first();
  const text = card.getByRole("textbox");
  await text.focus();
  // A session on the browser's debugging protocol, which Chromium offers, because ordinary typing
  // in Playwright leaves no unfinished word.
  const keyboard = await page.context().newCDPSession(page);
  // Puts the word in as still being composed, with the caret behind its seven letters. Nothing has
  // confirmed it yet.
  await keyboard.send("Input.imeSetComposition", { text: "удобные", selectionStart: 7, selectionEnd: 7 });
  const marks = card.getByRole("group", { name: "Качество" }).getByRole("radio");
  await dragByFinger(page, marks.first());
  await expect(marks.last()).toBeChecked();
  // If the drag redrew the text box from the last confirmed text, the unfinished word would be
  // lost here.
  await expect(text).toHaveValue("удобные");
});
