/*
 * Drives the shop in a browser to check delivery to a pick-up point, from the choice between home
 * and point to the map, the recipient's name and the way of payment. Except for the test of the
 * map's search, each test runs offerPoints before it opens an order, directly or through
 * confirmWithPoints. The recorders that sentTo returns fill up as requests leave, so they are made
 * before the step they watch. Routes likewise stand before the click whose request they answer. A
 * test then compares what the screen shows with the recorded requests or with the orders read
 * back.
 */
import { formOf } from "./steps/addressForm";
import {
  checkOut,
  chooseCarrier,
  confirm,
  confirmationOf,
  dresses,
  heldOrder,
  inKhodynsky,
  namePerson,
  ordersOf,
  pickupOf,
  scarf,
} from "./steps/confirmation";
import { answer, button, goBack, toast } from "./steps/customer";
import { tellPages, watchDevice } from "./steps/host";
import { holdFirst, once, sentTo } from "./steps/network";
import { anna, boris, expect, gleb, type Shop, test } from "./steps/road";

/** The switch that offers points is stored by a window that the host has launched. */
async function offerPoints(shop: Shop, user: string): Promise<void> {
  // The address book is opened only for what its launch leaves in localStorage. The callers go on
  // to a checkout or a confirmation straight afterwards.
  await shop.enter({ open: "address_book_win", user });
  // The key is matched by its ending, so whatever stands before it doesn't matter. Without this
  // wait the next window could open before the switch is stored, and no point would be on offer.
  await shop.page.waitForFunction(() => Object.keys(localStorage).some((key) => key.endsWith("pickUpPointSwitch")));
}

/**
 * Extends what confirm returns with locators for the delivery choices. A locator looks its element
 * up at each use, so these outlast the redrawing between home and point. The title of carriers
 * also occurs, but for its capital, within the title of ways, and last() takes the later match.
 */
async function confirmWithPoints(shop: Shop, user: string) {
  await offerPoints(shop, user);
  const order = await confirm(shop, [scarf], user);
  return {
    ...order,
    home: order.choice("Доставить по выбранному адресу"),
    point: order.choice("Доставить в пункт выдачи"),
    cash: order.choice("Оплата при получении"),
    ways: order.section("Выберите способ доставки"),
    carriers: order.section("Способ доставки").last(),
    field: (name: string) => order.page.getByRole("textbox", { name }),
  };
}

/**
 * Wraps the map's frame. The back button isn't in here: a test that leaves the map looks for it in
 * near_store_site_win, the window around the frame.
 */
function mapOf(shop: Shop) {
  const page = shop.screen("near_store_site_frm");
  return {
    page,
    rows: page.getByRole("listitem"),
    async choose(name: string): Promise<void> {
      await page.getByRole("button", { name }).click();
      // The double click presses the button twice on purpose of the check in the first test, which
      // expects a single updateTempOrderAddress after it. A map that saved once per tap would fail
      // there.
      await page.getByRole("button", { name: "Выбрать" }).dblclick();
    },
  };
}

/**
 * Opens the order's list of addresses, picks the one that matches and confirms it. Opening the
 * list already switches a point order to home delivery, so one call can cause two writes: the way
 * home, then the new address.
 */
async function changeAddress(shop: Shop, to: RegExp): Promise<void> {
  const order = confirmationOf(shop);
  await order.button("Изменить").click();
  await order.choice(to).click();
  await order.button("ОК").click();
}

test("another point from the map, a recipient, paid", async ({ shop }) => {
  // The three recorders start before the order is opened, so requests that the opening itself
  // makes would be caught too.
  const carriersAsked = sentTo(shop, "queryExpressCompanyAndFees");
  const carriersStored = sentTo(shop, "updateTempOtherInfo");
  const written = sentTo(shop, "updateTempOrderAddress");
  const order = await confirmWithPoints(shop, boris);
  await expect(order.point).toBeChecked();
  await expect(order.cash).toBeDisabled();
  await expect(order.field("Фамилия")).toHaveValue("Лебедев");

  await order.button("Найти пункт на карте").click();
  await answer(shop, "Разрешить");
  await mapOf(shop).choose("Постамат на Арбате");
  await expect(order.ways).toContainText("г Москва, ул Арбат, д 10");
  await expect(order.carriers).toContainText(/DPD.*200\.00/);
  // One write in all: opening the order with its point already checked stores nothing, and the
  // double click in choose adds one, not two.
  expect(written).toHaveLength(1);

  // A number that is cut short is refused when the order is placed, and the customer stays on the
  // page to correct it.
  await order.field("Номер телефона").fill("+7912");
  await order.place.click();
  await expect(order.page.getByText("Пожалуйста, введите правильный номер телефона")).toBeVisible();
  await order.field("Номер телефона").fill("+79120000000");
  // The space inside the field is dropped: "Пётр Глеб" is stored as "ПётрГлеб", so in the full
  // name below a space only parts surname from first name.
  await order.field("Имя").fill("Пётр Глеб");
  await order.place.click();
  await shop.page.getByRole("button", { name: /^Оплатить/ }).click();
  await expect(shop.screen("order_payment_success_frm").getByRole("heading").first()).toBeVisible();
  // The orders are read after the success heading is visible, because the status becomes that of a
  // paid order only through the payment. The first entry is taken as the order just placed.
  expect((await ordersOf(shop, boris))[0]).toMatchObject({
    status: "WAIT_SHIP",
    shipType: "SHIP_TO_POINT",
    address: { siteName: "Постамат на Арбате", name: "Лебедев ПётрГлеб", userPhone: "+79120000000" },
  });
  // From opening to payment no carrier was asked for or stored by these requests: the carrier
  // shown above came along with the point.
  expect([carriersAsked, carriersStored]).toEqual([[], []]);
});

test("home and point: cash excludes the point, a refusal changes nothing, Тверь has none", async ({ shop }) => {
  const written = sentTo(shop, "updateTempOrderAddress");
  const order = await confirmWithPoints(shop, anna);
  // The s flag lets the dot match line breaks too, so the name of the point and its distance in
  // metres may stand on different lines.
  await expect(order.ways).toContainText(/Boxberry на Тверской.*От вас: \d+м/s);
  await chooseCarrier(shop);
  // Cash and point exclude each other in both directions: here cash disables the point, and
  // further down a chosen point disables cash. Going back to online payment frees the point again.
  await order.cash.click();
  await expect(order.point).toBeDisabled();
  await expect(order.ways).toContainText("Возможна только онлайн-оплата заказа.");
  await order.choice("Онлайн-оплата").click();

  const refusal = { success: false, msg: "Пункт переполнен" };
  // Only the first write is refused. The second click on the point goes through to the back end,
  // so the same step is seen failing and then succeeding.
  await once(shop, "**/updateTempOrderAddress/**", (route) => route.fulfill({ json: refusal }));
  // This is click and not check, since Playwright's check fails when the box isn't checked
  // afterwards, and here the refusal has to leave home delivery selected.
  await order.point.click();
  await toast(shop, "Пункт переполнен");
  await expect(order.home).toBeChecked();

  await order.point.click();
  await expect(order.field("Фамилия")).toHaveValue("Королёва");
  await expect(order.cash).toBeDisabled();
  await expect(order.ways).toContainText("ул Тверская, д 7");
  // With a point, distributionId is the point's id and the customer's own address travels as
  // originAddress. With home delivery, as in the write checked below, distributionId is the
  // address id itself, 6001.
  expect(written.at(-1)).toMatchObject({
    distributionId: "9101",
    shipType: "SHIP_TO_POINT",
    originAddress: { addressId: "6001" },
    contact: { name: "Королёва Анна Сергеевна", userPhone: "+79123456789" },
  });

  // The link to the addresses leads home as well.
  await changeAddress(shop, /Тверь/);
  // The last but one write is the switch to home for the old address, made when the list was
  // opened. The write for the newly picked address comes after it.
  expect(written.at(-2)).toMatchObject({ distributionId: "6001", shipType: "SHIP_TO_HOME", contact: {} });
  await chooseCarrier(shop, "Почта");
  await expect(order.ways).toContainText("В этом районе нет услуги самовывоза");
  // The line above has already waited for the new region's text, so this negative check can't pass
  // merely because the section is still to be redrawn.
  await expect(order.ways).not.toContainText(/Boxberry|только онлайн-оплата/);
  // The point can be selected even where there is none. The refusal comes at placing, and
  // meanwhile the carrier chosen for home is not held for the order.
  await order.point.click();
  await order.place.click();
  await toast(shop, "В этом районе нет услуги самовывоза");
  await expect(order.carriers).toContainText("нет доступных способов доставки");
  expect((await heldOrder(shop)).planExpressCompany).toBeFalsy();

  await order.home.click();
  // The carrier picked for home delivery is selected again on the way back, without a new choice.
  await expect(order.choice(/Почта/)).toBeChecked();
  expect(written.at(-1)).toMatchObject({ shipType: "SHIP_TO_HOME" });
});

test("a friend who is named at a point stays its recipient after a look at home delivery", async ({ shop }) => {
  const order = await confirmWithPoints(shop, anna);
  await order.point.click();
  await order.field("Имя").fill("Вера");
  await order.home.click();
  // Waiting here lets the switch to home finish before the point is clicked again; otherwise the
  // two changes could overlap.
  await expect(order.home).toBeChecked();
  await order.point.click();
  await expect(order.field("Имя")).toHaveValue("Вера");
  // Only the first name was typed over. Surname and patronymic still come from the customer's own
  // address, and the three are joined by spaces.
  expect((await heldOrder(shop)).userName).toBe("Королёва Вера Сергеевна");
});

test("one order of a checkout goes to a point, which brings its own carrier", async ({ shop }) => {
  await offerPoints(shop, anna);
  // The later spreads win, so quantity: 1 overrides a quantity that the earlier objects may carry.
  // The two lines become two orders, and open and card count them from one.
  const checkout = await checkOut(shop, [scarf, { ...dresses, ...inKhodynsky, quantity: 1 }]);
  await checkout.open(2);
  const order = confirmationOf(shop);
  await order.choice("Доставить в пункт выдачи").click();
  await order.page.getByRole("textbox", { name: "Имя" }).fill("Вера");
  await order.button("ОК").click();
  await expect(checkout.card(2)).toContainText("ул Тверская, д 3");
  await checkout.place.click();
  await expect(shop.screen("my_order_form_frm").getByRole("article").first()).toBeVisible();
  // The checkout places several orders at once and the customer may have older ones, so the order
  // is found by status and delivery type and not by its position.
  const placed = (await ordersOf(shop)).find(
    ({ status, shipType }) => status === "UNPAID" && shipType === "SHIP_TO_POINT",
  );
  expect(placed?.address).toMatchObject({ name: "Королёва Вера Сергеевна" });
});

test("a touch on the arrow waits for the save that it starts by leaving a recipient's field", async ({ shop }) => {
  await offerPoints(shop, anna);
  const checkout = await checkOut(shop, [scarf, { ...dresses, ...inKhodynsky, quantity: 1 }]);
  await checkout.open(2);
  const order = confirmationOf(shop);
  await order.choice("Доставить в пункт выдачи").click();
  const firstName = order.page.getByRole("textbox", { name: "Имя" });
  await firstName.tap();
  await firstName.fill("Вера");
  // The promise isn't awaited yet, because it settles only when the request comes, and that
  // request is caused by the tap below, which takes the focus from the field.
  const save = holdFirst(shop, "**/updateTempOrderAddress/**");
  await button(shop.screen("order_details_ems_win"), "Назад").tap();
  await expect(order.page.locator(".loading-cover")).toBeVisible();
  // The save was held until the cover had been seen. Once it goes on, the touch on the arrow
  // completes and the card shows the new name.
  await (await save).continue();
  await expect(checkout.card(2)).toContainText("Королёва Вера");
});

test("a checkout's point order without its recipient is neither confirmed nor placed", async ({ shop }) => {
  const placings = sentTo(shop, "/createOrders");
  await offerPoints(shop, gleb);
  const checkout = await checkOut(shop, [scarf, { ...dresses, ...inKhodynsky, quantity: 1 }], gleb);
  await checkout.open(1);
  // The first order is completed properly, so that the second is the only one lacking a recipient
  // when the checkout is placed.
  await namePerson(shop);
  await pickupOf(shop).button("ПРОДОЛЖИТЬ").click();
  await checkout.open(2);
  const order = confirmationOf(shop);
  await order.choice("Доставить в пункт выдачи").click();
  await expect(order.page.getByRole("textbox", { name: "Фамилия" })).toBeVisible();
  await order.button("ОК").click();
  await expect(order.page.getByText("Введите фамилию")).toBeVisible();
  await expect(order.page.getByRole("textbox", { name: "Фамилия" })).toBeFocused();

  // Going back is allowed where "ОК" was refused, but the order stays incomplete: its card is
  // marked, and placing is stopped before a createOrders request leaves.
  await goBack(shop, "order_details_ems_win");
  await expect(checkout.card(2).locator(".wrong")).toBeVisible();
  await checkout.place.click();
  await toast(shop, "Пожалуйста, введите имя получателя и контактный номер.");
  expect(placings).toEqual([]);
});

test("an order that came to a point with cash asks how it is to be paid", async ({ shop }) => {
  let paidOnline = false;
  // The real reply is fetched and only the first order's payment method is changed. The flag is
  // read at each request, so setting it later lets the stored value through.
  await shop.page.route("**/queryForTempOrders/**", async (route) => {
    const json = await (await route.fetch()).json();
    if (!paidOnline) json.resp[0].payMethod = "cash";
    await route.fulfill({ json });
  });
  const stored = sentTo(shop, "updateTempOtherInfo");
  const order = await confirmWithPoints(shop, boris);
  await order.place.click();
  await toast(shop, "Выберите способ оплаты");
  await answer(shop, "ОК");
  // This has to come before the click, since a reading of the order after the save would otherwise
  // report cash again and undo the choice on the screen.
  paidOnline = true;
  await order.choice("Онлайн-оплата").click();
  await expect(order.choice("Онлайн-оплата")).toBeChecked();
  // The outer list holds the requests and the inner one the orders of a request. Both lengths must
  // match, so there was one save, for one order, with the carrier sent along.
  expect(stored).toMatchObject([[{ payMethod: "online", planExpressCompany: "BOXBERRY" }]]);
});

test("without an address the point near the centre is offered, and asks for its recipient", async ({ shop }) => {
  const order = await confirmWithPoints(shop, gleb);
  await expect(order.ways).toContainText("Постамат на Арбате");
  await expect(order.ways).not.toContainText("От вас");
  await order.button("Найти пункт на карте").click();
  // Refusing the location doesn't empty the map: it still lists five points. Leaving it without a
  // choice keeps the point that was selected before.
  await answer(shop, "Не разрешать");
  await expect(mapOf(shop).rows).toHaveCount(5);
  await shop.screen("near_store_site_win").getByRole("button", { name: "Назад" }).click();
  await expect(order.point).toBeChecked();
  await order.place.click();
  await expect(order.page.getByText("Введите фамилию")).toBeVisible();
  await order.home.click();
  await expect(order.home).toBeChecked();
  await order.place.click();
  await toast(shop, "Пожалуйста, добавьте адрес доставки");
});

test("an address that is added behind the map is known to the order, also when the way home is refused", async ({
  shop,
}) => {
  const order = await confirmWithPoints(shop, gleb);
  await expect(order.ways).toContainText("Постамат на Арбате");
  await order.button("Найти пункт на карте").click();
  await answer(shop, "Разрешить");
  await mapOf(shop)
    .page.getByRole("button", { name: /Москва/ })
    .click();
  const chooser = shop.screen("new_choice_address_frm");
  await chooser.getByRole("button", { name: "ДОБАВИТЬ АДРЕС" }).click();
  const form = formOf(shop, "new_address");
  await form.introduce();
  await form.pick("Укажите адрес", "тверская 7", "г Москва, ул Тверская, д 7");
  await form.flat.fill("1");
  await form.save.click();
  await chooser.getByRole("button", { name: "СОХРАНИТЬ" }).click();
  await mapOf(shop).choose("Boxberry на Тверской");
  // The flat number after the house is what tells the customer's new address from the point, which
  // stands in the same house.
  await expect(order.ways).toContainText("ул Тверская, д 7, 1");

  const refusal = { success: false, msg: "Адрес не подходит" };
  // Opening the list of addresses tries to switch to home, and that write is the one refused. The
  // list opens all the same, and the point stays selected.
  await once(shop, "**/updateTempOrderAddress/**", (route) => route.fulfill({ json: refusal }));
  await order.button("Изменить").click();
  await expect(order.choice(/Орлов Глеб/)).toBeChecked();
  await expect(order.point).toBeChecked();
  // A click on the point that is already selected closes the list of addresses.
  await order.point.click();
  await expect(order.choice(/Орлов Глеб/)).toBeHidden();
});

test("the map's search moves to a named place, a saved address and the device", async ({ shop }) => {
  // The watch on the device starts before the map is opened. Its function returns the messages of
  // a given name, which the last line uses to see that the map was closed once.
  const sent = await watchDevice(shop);
  await shop.enter({ open: "near_store_site_win", user: anna, system: "android" });
  await answer(shop, "Разрешить");
  const map = mapOf(shop);
  await expect(map.rows).toHaveCount(5);

  const bar = shop.screen("search_site").getByRole("textbox");
  await bar.fill("марс");
  await bar.press("Enter");
  await toast(shop, "НЕТ РЕЗУЛЬТАТОВ");
  await bar.fill("невский 3");
  await bar.press("Enter");
  await shop.screen("search_site_associate").getByRole("button").click();
  // An array given to toHaveText fixes number and order, so exactly one row is left, and its
  // numbering starts from 1.
  await expect(map.rows).toHaveText(["1. Постамат на Невском"]);
  await expect(bar).toHaveValue("г Санкт-Петербург, Невский пр-кт, д 3");

  const chooser = shop.screen("new_choice_address_frm");
  const unknown = { status: "ZERO_RESULTS", results: [] };
  await map.page.getByRole("button", { name: /Невский пр-кт/ }).click();
  await chooser.getByRole("radio", { name: /Тверь/ }).click();
  await chooser.getByRole("button", { name: "СОХРАНИТЬ" }).click();
  await expect(map.page.getByText("В выбранной вами области нет пунктов выдачи.")).toBeVisible();

  // A place that has no name leaves the chooser open; one that has reaches the map.
  await once(shop, "**/google/geocode/**", (route) => route.fulfill({ json: unknown }));
  await map.page.getByRole("button", { name: /Тверь/ }).click();
  await expect(chooser.getByText("Пожалуйста, включите таргетинг")).toBeVisible();
  await chooser.getByRole("button", { name: "ИЗМЕНИТЬ" }).first().click();
  await expect(map.page.getByRole("button", { name: "Москва, Россия" })).toBeVisible();
  await expect(map.rows).toHaveCount(5);

  // An address that nobody can place moves nothing.
  await shop.page.route("**/google/geocode/**", (route) => route.fulfill({ json: unknown }), { times: 2 });
  // The map gets the event directly, without the chooser. The route above answers two geocoding
  // requests with no result and then expires, so the map must keep its place through both.
  await tellPages(shop, "near_store_site_frm", "newSelAddress", { addressId: "1", streetName: "ул Марсианская" });
  await toast(shop, "НЕТ РЕЗУЛЬТАТОВ");
  await expect(map.page.getByRole("button", { name: "Москва, Россия" })).toBeVisible();

  await once(shop, "**/selectRoundPoints/**", (route) => route.abort());
  await shop.screen("search_site_btn").getByRole("button", { name: "Поиск в радиусе" }).click();
  // The click waits for the button, which appears because the first search in the radius was
  // aborted. The second one reaches the back end and brings the five rows back.
  await map.page.getByRole("button", { name: "ПОВТОРИТЬ" }).click();
  await expect(map.page.getByRole("button", { name: "ПОВТОРИТЬ" })).toBeHidden();
  await expect(map.rows).toHaveCount(5);

  await shop.page.goBack();
  await expect.poll(() => sent("closeAmap")).toHaveLength(1);
});
