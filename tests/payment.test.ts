/** The other edition, which takes its payments itself. */
import { annasOrder } from "../demo/backend/orders/numbers";
import * as api from "../widget/script/backend/endpoints";
import {
  checkOut,
  chooseCarrier,
  confirm,
  confirmationOf,
  dresses,
  inKhodynsky,
  ordersOf,
  scarf,
} from "./steps/confirmation";
import { answer, button, toast } from "./steps/customer";
import { holdFirst, lost, once, pathOf, sentTo } from "./steps/network";
import { anna, expect, type Opening, type Shop, test } from "./steps/road";
import { lose } from "./steps/session";

// This has to come before a test's first entrance, and does: the shop is entered only within the
// tests, by confirm, checkOut, openUnpaid or enter.
test.beforeEach(({ shop }) => shop.otherEdition());

/**
 * Points the locators of confirmationOf at the payment frame instead of the confirmation's.
 * Nothing is awaited here, so a test may call it before the payment page has come up. payBy
 * chooses and confirms in one go; a test that has to look at the choice in between uses choice and
 * confirm by themselves.
 */
function paymentOf(shop: Shop) {
  const { page, choice, button, toPay } = confirmationOf(shop, "order_payment_frm");
  const confirm = button("CONFIRM TO CHECK OUT");
  async function payBy(channel: string): Promise<void> {
    await choice(channel).click();
    await confirm.click();
  }
  return { page, choice, toPay, confirm, payBy };
}

/**
 * Waits for the total after the carrier is chosen and before the tap that places, so the tests
 * that build on it can rely on an order of exactly 1290.00.
 */
async function placeScarf(shop: Shop) {
  const { place, toPay } = await confirm(shop, [scarf]);
  await chooseCarrier(shop);
  await expect(toPay).toHaveText("1290.00 руб.");
  await place.click();
  return paymentOf(shop);
}

/** An order that was placed earlier. */
async function openUnpaid(shop: Shop, opening: Opening = {}, payIntervalMills = 900_000) {
  // The default of 900,000 ms is 15 minutes, so the timer starts at 00:14 and some seconds. The
  // order travels as JSON text in params, and opening is spread last, which lets a test add the
  // system or replace any of these values.
  const order = { fullname: "Футболка", orderId: annasOrder(1), orderArray: [annasOrder(1)], payIntervalMills };
  await shop.enter({ open: "order_payment_win", user: anna, params: JSON.stringify(order), ...opening });
  return paymentOf(shop);
}

const success = (shop: Shop) => shop.screen("order_payment_success_frm").getByRole("main");
const failure = (shop: Shop) => shop.screen("order_payment_fail_frm").getByRole("main");
/**
 * Leads from the failure page back to the choice of a channel. The channel of the failed try is
 * still chosen there, so the tests can confirm without picking it again.
 */
const payAgain = (shop: Shop) => failure(shop).getByRole("button", { name: "ОПЛАТИТЬ" }).click();

test("a placed order is paid through the test channel, and stands paid in the order list", async ({ shop }) => {
  // Listening starts before the order is placed. The list fills as requests go out, so it is
  // compared only after the success page has come.
  const sent = sentTo(shop, api.vornPayOrder.path);
  const { page, choice, toPay, confirm } = await placeScarf(shop);
  await expect(toPay).toHaveText("руб. 1290.00");
  await expect(page.getByRole("timer")).toHaveText(/^00:59:\d\d$/);
  await expect(choice("UnionPay")).toBeChecked();
  await choice("沃恩支付").click();
  // Two quick taps must make one payment: the comparison of sent below accepts a single request
  // and no second one.
  await confirm.dblclick();

  await expect(success(shop)).toContainText("1290.00 руб.");
  const [order] = await ordersOf(shop);
  expect(order?.status).toBe("WAIT_SHIP");
  // The payment names the parent order, not the order itself, and gives the sum as text. For
  // userId the pattern asks only for a text that isn't empty.
  expect(sent).toEqual([
    { orderId: order?.parentId, acoumt: "1290.00", sourceOfAmount: "FULL_PAY", userId: expect.stringMatching(/./) },
  ]);
  await success(shop).getByRole("button", { name: "ПОСМОТРЕТЬ ЗАКАЗ" }).click();
  await expect(shop.screen("my_order_form_frm").getByRole("article").first()).toContainText(/Собирается.*1290.00/);
});

test("backing out of a bank fails; the second try reaches the bank's result and is paid", async ({ shop }) => {
  const polls = sentTo(shop, "findOrderBatchStatusAndConfirmStatus");
  const { payBy, choice, confirm } = await placeScarf(shop);
  await payBy("China Merchants Bank Card");
  const bank = shop.screen("cmb_payment");
  await expect(bank.getByText("1290.00 руб.")).toBeVisible();
  // The bank's frame must not reach the storage of the page around it: the browser throws a
  // SecurityError when a frame of another origin reads parent.localStorage.
  await expect(bank.locator("body").evaluate(() => parent.localStorage.length)).rejects.toThrow("SecurityError");
  // Only the bank's own frame can say that it has ended: the count of the queries below tells if another was heard.
  await shop.page.evaluate(() => postMessage({ address: "payment_result" }, "*"));
  await expect(bank.getByText("1290.00 руб.")).toBeVisible();
  // Going back from the bank counts as an end without payment, so the failure page follows and not
  // the payment page.
  await shop.screen("cmb_payment_win").getByRole("button", { name: "Назад" }).click();

  const [order] = await ordersOf(shop);
  // The fallback is not an empty text, because that would be found in whatever the page shows.
  await expect(failure(shop)).toContainText(order?.orderId ?? "?");
  await expect(failure(shop)).toContainText(/истекает через \d{4}-/);
  expect(polls).toHaveLength(2);
  await payAgain(shop);
  await expect(choice("China Merchants Bank Card")).toBeChecked();
  await confirm.click();
  await bank.getByRole("button", { name: "Отказаться" }).click();
  // The second failure is left by the window's own way back instead of the button that pays again.
  // It must lead to the payment page too, where another channel is then picked.
  await shop.screen("order_payment_fail_win").getByRole("button", { name: "Назад" }).click();
  expect(polls).toHaveLength(4);

  await payBy("UnionPay");
  await shop.screen("union_payment").getByRole("button", { name: "Оплатить" }).click();
  await expect(success(shop)).toContainText("1290.00 руб.");
  // The two ends without payment took two queries each, the paid one takes a single query: 2, then
  // 4, then 5.
  expect(polls).toHaveLength(5);
  expect((await ordersOf(shop))[0]?.status).toBe("WAIT_SHIP");
});

test("a link can't show a form of its own under a bank's name", async ({ shop }) => {
  for (const open of ["union_payment_win", "cmb_payment_win"]) {
    await shop.enter({ open, user: anna, retHtml: "<label>Номер карты<input></label>" });
    // Home is awaited first, since a count of zero windows would also hold before the shop has
    // opened anything.
    await expect(shop.home).toBeVisible();
    await expect(shop.page.locator(".window")).toHaveCount(0);
  }
});

test("once an order is paid, no way back leads to its payment or the bank", async ({ shop }) => {
  const { payBy } = await placeScarf(shop);
  await payBy("UnionPay");
  await button(shop.screen("union_payment"), "Оплатить").click();
  await button(success(shop), "ПОСМОТРЕТЬ ЗАКАЗ").click();

  // The order just paid waits for shipping, so this button starts the payment of another one in
  // the list. After that is declined, paying again has to end at the list.
  const payFromList = button(shop.screen("my_order_form_frm"), "ОПЛАТИТЬ").first();
  await payFromList.click();
  await answer(shop, "Отказаться");
  await payAgain(shop);
  await expect(payFromList).toBeVisible();
  // The names are matched by their end, which covers order_payment_win, union_payment_win and
  // cmb_payment_win at once, but not order_payment_fail_win.
  await expect(shop.page.locator('iframe[name$="_payment_win"]')).toHaveCount(0);
});

test("the orders of a checkout are paid at once, by a wallet", async ({ shop }) => {
  const checkout = await checkOut(shop, [scarf, { ...dresses, ...inKhodynsky, quantity: 1 }]);
  await checkout.open(2);
  await chooseCarrier(shop);
  // Going back returns to the checkout, whose own button places both orders together. The order
  // details would offer just the one that was opened.
  await shop.screen("order_details_ems_win").getByRole("button", { name: "Назад" }).click();
  await checkout.place.click();

  const { page, payBy } = paymentOf(shop);
  await expect(page.getByText("insufficient stock in the store")).toBeVisible();
  await payBy("AlipayHK");
  await answer(shop, "Оплатить");
  await expect(success(shop)).toBeVisible();
  expect((await ordersOf(shop)).map(({ status }) => status)).toEqual(["WAIT_SHIP", "WAIT_SHIP"]);
});

for (const [system, wallet, rows] of [
  ["ios", "Apple Pay", 6],
  ["android", "WECHAT PAY", 5],
] as const) {
  test(`${wallet} on ${system}: declined, then paid`, async ({ shop }) => {
    const sent = sentTo(shop, api.weixinPayOrder.path);
    const { page, payBy, confirm } = await openUnpaid(shop, { system });
    await expect(page.getByRole("radio")).toHaveCount(rows);
    await payBy(wallet);
    await answer(shop, "Отказаться");
    await payAgain(shop);
    await confirm.click();
    await answer(shop, "Оплатить");
    await expect(success(shop)).toContainText(annasOrder(1));
    // Android sends two requests, one for the declined try and one for the paid one, both with the
    // customer's ip. On iOS the wallet is Apple Pay, so this path must stay unused.
    expect(sent.map(({ ip }) => ip)).toEqual(system === "android" ? ["203.0.113.7", "203.0.113.7"] : []);
  });
}

test("a payment whose answer is lost is asked about, and not offered again until its end is known", async ({
  shop,
}) => {
  const { page, payBy, confirm } = await openUnpaid(shop);
  // The promise is kept and awaited only after payBy. Awaiting it here would hang, because the
  // request it waits for is sent by that tap.
  const payment = holdFirst(shop, `**/${api.vornPayOrder.path}/**`);
  await once(shop, pathOf(api.checkPayResult), lost);
  await payBy("沃恩支付");
  const route = await payment;
  await expect(shop.screen("order_payment_win").getByRole("button", { name: "Назад" })).toBeHidden();
  // fetch lets the back end carry the payment out, and abort then keeps the answer from the page.
  // The money is taken while the page can't know it.
  await route.fetch();
  await route.abort();
  await expect(page.getByText("Не удалось узнать, прошла ли оплата.")).toBeVisible();
  // With the end unknown, a second confirmation could pay twice, so only asking again is offered.
  // The lost reply was for one query, and the repeated one finds the order paid.
  await expect(confirm).toBeHidden();
  await page.getByRole("button", { name: "ПОВТОРИТЬ" }).click();
  await expect(success(shop)).toContainText(annasOrder(1));
});

for (const end of ["before", "after"]) {
  test(`a payment page that the system throws away learns how the bank's page ended, ${end} its new start`, async ({
    shop,
  }) => {
    const { payBy } = await openUnpaid(shop);
    await payBy("UnionPay");
    const payAtBank = button(shop.screen("union_payment"), "Оплатить");
    await expect(payAtBank).toBeVisible();
    // In this case the order is paid while the old page still stands, and the restarted one has to
    // find that out. In the other case the bank ends only after the restart, so the new page must
    // still be told.
    if (end === "before") await shop.panel("pay", { orderIds: [annasOrder(1)], paid: true });
    await lose(shop, "order_payment_win");
    if (end === "after") await payAtBank.click();
    await expect(success(shop)).toContainText(annasOrder(1));
  });
}

test("the time to pay runs on while the device sleeps", async ({ shop }) => {
  const { page } = await openUnpaid(shop);
  await expect(page.getByRole("timer")).toHaveText(/^00:14:/);
  await page.locator("body").evaluate(() => {
    const { now } = Date;
    // The original now is kept aside, or the new one would call itself. The clock jumps by 10
    // minutes without any timer firing, so 00:14 becomes 00:04 only if the page works from the
    // time of day and doesn't count ticks.
    Date.now = () => now() + 600_000;
  });
  await expect(page.getByRole("timer")).toHaveText(/^00:04:/);
});

test("refusals leave the page as it was, until the time is over", async ({ shop }) => {
  const reply = (path: string, body: string) => once(shop, `**/${path}/**`, (route) => route.fulfill({ body }));
  // The clock is replaced before the shop opens, so that the countdown runs on it from the start
  // and can be moved later.
  await shop.page.clock.install();
  await reply(api.queryForOrdersPrice.path, JSON.stringify({ success: false, msg: "Нет суммы" }));
  // 3,725,000 ms are 1 h 2 min 5 s. Five seconds on, the timer passes from 01:02 to 01:01, which
  // is why the pattern below takes both.
  const { page, payBy, confirm } = await openUnpaid(shop, { system: "ios" }, 3_725_000);
  await toast(shop, "Нет суммы");
  await expect(confirm).toBeDisabled();
  await page.getByRole("alert").getByRole("button").click();

  // The stock is checked before a channel is asked for its payment, so this refusal stops the
  // attempt early. Each reply serves one request and is therefore set just before the tap that
  // needs it.
  await reply(api.validateStockBeforePay.path, JSON.stringify({ success: false, msg: "Нет товара" }));
  await payBy("UnionPay");
  await toast(shop, "Нет товара");
  await reply(api.unionpayOrder.path, "ORDER_PAYMENT_TIME_OUT");
  await confirm.click();
  await toast(shop, "ошибка");
  await reply(api.applePayOrder.path, JSON.stringify({ respCode: "01" }));
  await payBy("Apple Pay");
  await toast(shop, "There is a problem with the payment information");

  await expect(page.getByRole("timer")).toHaveText(/^01:0[12]:/);
  // One second less than the whole time: the seconds that the steps above have used make up the
  // rest.
  await shop.page.clock.fastForward(3_724_000);
  await expect(page.getByRole("alert")).toContainText("automatic cancelled");
  await expect(confirm).toBeDisabled();
});
