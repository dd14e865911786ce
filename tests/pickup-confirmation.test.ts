/*
 * Drives the confirmation of an order that is collected in a store, from the person's name through
 * placing to the payment. Each test opens the page by confirmPickup, then disturbs it with changed
 * data or with replies that are refused or lost, and compares what is shown with the orders that
 * the back end holds afterwards. Replies for a whole stretch are set by page.route, those for one
 * request by once. They have to be in place before the step that sends the request, and the person
 * has to be loaded before a field is changed.
 */
import type { Route } from "@playwright/test";
import { confirmPickup, dresses, inKhodynsky, inKievsky, namePerson, ordersOf } from "./steps/confirmation";
import { answer, signInAs, toast } from "./steps/customer";
import { lost, once, refusing, sentTo, unheard } from "./steps/network";
import { anna, expect, test, vera } from "./steps/road";
import { endableSession } from "./steps/session";

const dress = { ...dresses, quantity: 1 };
/**
 * A complete reply that says no. The tests that need a particular reason spread it and replace
 * msgCode.
 */
const refusal = { success: false, resp: [], msg: "Так нельзя", msgCode: "" };

test("an order for a store names who collects it, and is paid", async ({ shop }) => {
  const placings = sentTo(shop, "/createOrders");
  const { page, section, button, choice, place, toPay } = await confirmPickup(shop, { ...dress, ...inKievsky });
  // The s flag lets the dot run over line breaks between the store and the dates. Each date is ten
  // characters of digits and dots.
  await expect(section("Самовывоз из магазина")).toContainText(/ТЦ Киевский.*Дата выдачи заказ[\d.]{10} - [\d.]{10}/s);

  // Nobody is named yet, so this tap must place nothing and lead to the first field that is
  // missing.
  await place.click();
  await expect(page.getByText("Введите фамилию")).toBeVisible();
  await expect(page.getByLabel("Фамилия получателя")).toBeFocused();
  await namePerson(shop);
  // Nine digits after +7, one too few. On leaving, the field drops them and falls back to the bare
  // +7.
  await page.getByLabel("Тел.").fill("+7900111223");
  await page.getByLabel("Тел.").blur();
  await expect(page.getByText("Пожалуйста, введите ваш номер телефона.")).toBeVisible();
  await expect(page.getByLabel("Тел.")).toHaveValue("+7");

  await button("Не использовать код купона").click();
  await expect(choice("Бесплатная доставка")).toHaveCount(0);
  // The coupon takes 200 off the dress: 1990.00 becomes 1790.00. The one for free delivery isn't
  // offered, as nothing is delivered.
  await choice("200 руб. при самовывозе").click();
  await expect(toPay).toHaveText("1790.00 руб.");

  // The tap that places is also the one that leaves the last field.
  await page.getByLabel("Тел.").fill("+79001112233");
  await place.dblclick();
  await answer(shop, "Оплатить");
  await expect(shop.screen("order_payment_success_frm").getByText("1790.00 руб.")).toBeVisible();
  // An array must match in length too, so this and the check of placings below prove that the
  // double tap placed one order.
  expect(await ordersOf(shop)).toMatchObject([
    { distribution: "PICKUP", address: { name: "Ёлкин Пётр", userPhone: "+79001112233" } },
  ]);
  expect(placings).toMatchObject([
    { flashCart: false, totalAccount: "1790.00", orderInfos: [{ buyerMessage: "", deliveryDate: "", gifts: [] }] },
  ]);
});

test("nothing is placed for a person that could not be stored, and a lost answer is found again", async ({ shop }) => {
  const { page, place } = await confirmPickup(shop, { ...dress, ...inKhodynsky, noStockPickup: "Y" });
  await expect(page.getByRole("heading", { name: "Самовывоз из магазина | Доставка со склада" })).toBeVisible();
  await expect(page.getByLabel("Фамилия получателя")).toHaveValue("Королёва");
  await shop.page.route("**/updateTempOrderAddress/**", (route) => route.fulfill({ json: refusal }));
  // The name is changed so that there is something to store. The refusal of that has to stop the
  // placing, or the order would go to the former person.
  await page.getByLabel("Имя получателя").fill("Алёна");
  await place.click();
  await expect(shop.page.getByText("Так нельзя").first()).toBeVisible();
  expect(await ordersOf(shop)).toEqual([]);

  // Waits for handlers that are still running, so the refusal can't reach the next attempt.
  await shop.page.unrouteAll({ behavior: "wait" });
  await shop.page.route("**/createOrders/**", async (route) => {
    // The back end places the order, but the page hears only a failed request. It must find that
    // order instead of placing another; the list below holds just one.
    await route.fetch();
    await route.abort();
  });
  await place.click();
  await answer(shop, "Оплатить");
  await expect(shop.screen("order_payment_success_frm").getByText("1990.00 руб.")).toBeVisible();
  expect(await ordersOf(shop)).toMatchObject([{ noStockPickup: "Y", address: { name: "Королёва Алёна Сергеевна" } }]);
});

test("an order that the store would ask money for is placed as paid online, or not at all", async ({ shop }) => {
  const updates = "**/updateTempOtherInfo/**";
  const startAsCash = async (route: Route) => {
    const [{ tempId }] = route.request().postDataJSON();
    const address = route.request().url().replace("queryForTempOrders", "updateTempOtherInfo");
    const headers = route.request().headers();
    // The order is turned to cash before the page's first query goes on, so the page reads it that
    // way. Requests made by page.request pass the routes by, so this write doesn't use up the lost
    // reply set below for the same path.
    await shop.page.request.post(address, { headers, data: [{ tempId, payMethod: "cash" }] });
    await route.continue();
  };
  await once(shop, "**/queryForTempOrders/**", startAsCash);
  await once(shop, updates, lost);
  const { page, place } = await confirmPickup(shop, { ...dress, ...inKhodynsky });
  await expect(page.getByLabel("Фамилия получателя")).toHaveValue("Королёва");
  await toast(shop, "Ошибка запроса");

  // The page's first try to switch to online payment was lost, so placing has to try again. When
  // that is refused, no order may arise.
  await once(shop, updates, refusing("Так нельзя"));
  await place.click();
  await toast(shop, "Так нельзя");
  expect(await ordersOf(shop)).toEqual([]);

  await once(shop, "**/createOrders/**", unheard);
  await place.click();
  await answer(shop, "Оплатить");
  await expect(shop.screen("order_payment_success_frm").getByText("1990.00 руб.")).toBeVisible();
  expect(await ordersOf(shop)).toMatchObject([{ payMethod: "online" }]);
});

test("an order that names no way to pay is placed, though the back end stores none without a carrier", async ({
  shop,
}) => {
  await shop.page.route("**/queryForTempOrders/**", async (route) => {
    const json = await (await route.fetch()).json();
    json.resp[0].payMethod = "";
    await route.fulfill({ json });
  });
  const noCarrier = { ...refusal, msgCode: "OD_EMPTY_VAL" };
  // Every attempt to store the way to pay is refused with this code. As the order names no way at
  // all, and so not cash either, the refusal must not hold it up.
  await shop.page.route("**/updateTempOtherInfo/**", (route) => route.fulfill({ json: noCarrier }));
  const { page, place } = await confirmPickup(shop, { ...dress, ...inKhodynsky });
  await expect(page.getByLabel("Фамилия получателя")).toHaveValue("Королёва");
  await place.click();
  await answer(shop, "Оплатить");
  await expect(shop.screen("order_payment_success_frm").getByText("1990.00 руб.")).toBeVisible();
});

test("a sign-in that comes between may take long: the order is placed after it", async ({ shop }) => {
  await shop.page.clock.install();
  const endSession = endableSession(shop);
  const { page, place } = await confirmPickup(shop, { ...dress, ...inKhodynsky });
  await expect(page.getByLabel("Фамилия получателя")).toHaveValue("Королёва");
  await endSession();
  // The changed name has to be stored before placing, so the tap on place runs into the ended
  // session.
  await page.getByLabel("Имя получателя").fill("Алёна");
  await place.click();
  await expect(shop.screen("login_frm").getByLabel("Номер телефона")).toBeVisible();
  // A minute passes while the sign-in stands open. The placing that waits behind it must not give
  // up, as nobody taps place again afterwards.
  await shop.page.clock.fastForward(60_000);
  await signInAs(shop, anna);
  await answer(shop, "Оплатить");
  await expect(shop.screen("order_payment_success_frm").getByText("1990.00 руб.")).toBeVisible();
});

test("a new price is shown, a closed store is named, goods that are gone lead back", async ({ shop }) => {
  const { place, toPay } = await confirmPickup(shop, { ...dress, ...inKhodynsky });
  await expect(toPay).toHaveText("1990.00 руб.");
  // The price changes behind the open page, which still shows 1990.00. The tap on place brings the
  // news, and the total follows once that is answered.
  await shop.panel("change", { what: "price", id: dress.productId, to: 2090 });
  await place.click();
  await answer(shop, "СОХРАНИТЬ");
  await expect(toPay).toHaveText("2090.00 руб.");

  await shop.panel("change", { what: "store", id: inKhodynsky.distributionId, to: "SUSPENDED" });
  await place.click();
  await expect(shop.page.getByText("Магазин：ТЦ Ходынский")).toBeVisible();
  await answer(shop, "СОХРАНИТЬ");

  const gone = { ...refusal, msgCode: "OD_INVENTORY_EMPTY" };
  await shop.page.route("**/createOrders/**", (route) => route.fulfill({ json: gone }));
  await place.click();
  await answer(shop, "ПОДТВЕРДИТЬ");
  // The button is gone and not just disabled: the confirmation itself has been left.
  await expect(place).toHaveCount(0);
});

test("for a customer who may not order the button turns grey", async ({ shop }) => {
  const { place } = await confirmPickup(shop, { ...dress, ...inKievsky }, vera);
  await namePerson(shop);
  await place.click();
  // The grey button is awaited first; by then the refusal has arrived, and the empty list of
  // orders means something.
  await expect(place).toBeDisabled();
  expect(await ordersOf(shop, vera)).toEqual([]);
});
