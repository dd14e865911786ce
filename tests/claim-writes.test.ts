/** Every write of after-sales and the review: while it is on its way, and when its answer never comes. */
import type { FrameLocator, Locator, Route } from "@playwright/test";
import { annasClaim, annasExchange } from "../demo/backend/aftersales/numbers";
import { annasLine, annasOrder } from "../demo/backend/orders/numbers";
import type { Endpoint } from "../widget/script/backend/endpoint";
import * as api from "../widget/script/backend/endpoints";
import { button, fact, goBack, signInAs, toast, toastOf } from "./steps/customer";
import { tellPages } from "./steps/host";
import { lost, once, sentTo, unheard } from "./steps/network";
import { findOrder, listOf, rate } from "./steps/orders";
import { confirmed, openRecord, recordOf } from "./steps/records";
import { anna, expect, type Opening, type Shop, test } from "./steps/road";

/**
 * One row of the tables below, from which the tests are made. `stem` names both halves of a
 * screen: "cancel_order" opens as cancel_order_win and is read in cancel_order_frm.
 */
interface Write {
  stem: string;
  opening: Opening;
  /**
   * Runs once the page is open and before the button is pressed. The withdrawals of a single
   * record leave it out, as they have nothing to enter.
   */
  fill?: (page: FrameLocator, shop: Shop) => Promise<unknown>;
  /** The button, and the yes to its question. */
  taps: [button: string, yes?: string];
  /**
   * The request that the tests hold back, refuse or lose. Another endpoint here would leave the
   * real write untouched and the waiting tests without their route.
   */
  to: Endpoint;
  /** What the page asks when the answer is lost. */
  asks: Endpoint;
  /** Stands there once the page knows that the write was taken. */
  result: (shop: Shop) => Locator;
}

/**
 * Takes the label first and the page later, so that a row can name its reason before a page
 * exists. The page must show a single combobox, since Playwright refuses to act on several
 * matches.
 */
const because = (label: string) => (page: FrameLocator) => page.getByRole("combobox").selectOption({ label });
/**
 * The frame is named apart from the row's stem, because a form's result stands on the screen that
 * follows it: after_sales is sent, see_after_sales_express_frm is read.
 */
const says = (frame: string, text: string) => (shop: Shop) => shop.screen(frame).getByText(text, { exact: true });
/**
 * The return and the refund start from this same line of order 8; what they fill in and the
 * endpoint they write to set them apart.
 */
const shirts = { detailId: annasLine(8, 0), orderNum: annasOrder(8) };
const lineOf = (order: number) => ({
  refundApply_orderNum: annasOrder(order),
  refundApply_detailId: annasLine(order, 0),
});

/**
 * These rows go through both loops below, those of `records` just through the second. Seven forms
 * on two systems make 14 tests there, and with the five records 12 more.
 */
const forms: Record<string, Write> = {
  "a return": {
    stem: "after_sales",
    opening: shirts,
    fill: because("Не подошел размер"),
    taps: ["ОТПРАВИТЬ", "ОТПРАВИТЬ"],
    to: api.shippingRefunds,
    asks: api.seeRelatedProductsAndOrderDetails,
    result: says("see_after_sales_express_frm", "Заявка рассматривается"),
  },
  "a refund": {
    stem: "after_sales",
    opening: shirts,
    // `because` gives back a function, so it is called here by hand with the page once the radio
    // has been chosen.
    async fill(page) {
      await page.getByRole("radio", { name: "ЗАКАЗ НЕ БЫЛ ПОЛУЧЕН" }).click();
      await because("Посылка не пришла")(page);
    },
    taps: ["ОТПРАВИТЬ", "ОТПРАВИТЬ"],
    to: api.refunds,
    asks: api.seeRelatedProductsAndOrderDetails,
    result: says("see_after_sales_only_refund_frm", "Ожидает одобрения"),
  },
  "a refund before shipment": {
    stem: "apply_for_refund",
    opening: lineOf(4),
    fill: because("Заказ больше не нужен"),
    taps: ["Отправить", "ОТПРАВИТЬ"],
    to: api.refundNotDeliver,
    asks: api.queryOneOrderDetails,
    result: says("see_refund_frm", "Заказ больше не нужен"),
  },
  "a deposit's refund": {
    stem: "apply_for_deposit",
    opening: lineOf(26),
    fill: because("Заказ больше не нужен"),
    taps: ["SUBMIT", "ОТПРАВИТЬ"],
    to: api.refundDeposit,
    asks: api.queryOneOrderDetails,
    result: says("see_refund_frm", "Заказ больше не нужен"),
  },
  "a cash order's cancellation": {
    stem: "cancel_order",
    opening: { detailId: annasLine(5, 0) },
    fill: because("Заказ больше не нужен"),
    taps: ["Отправить", "ОТПРАВИТЬ"],
    to: api.refundNotDeliver,
    asks: api.queryOneOrderDetails,
    result: says("see_cancel_order_frm", "Заказ больше не нужен"),
  },
  "a paid order's cancellation": {
    stem: "whole_cancel_order",
    opening: { orderId: annasOrder(3), detailId: annasLine(3, 0) },
    fill: because("Заказ больше не нужен"),
    taps: ["ПОДТВЕРДИТЬ", "ПОДТВЕРДИТЬ"],
    to: api.wholeRefund,
    asks: api.queryOneOrderDetails,
    result: says("see_whole_cancel_order_frm", "Ожидает одобрения"),
  },
  "a review": {
    stem: "evaluate",
    opening: { open: "my_order_form_win" },
    // The review is reached through the order list: `opening.open` replaces the evaluate_win made
    // from the stem, and the button on order 15 leads on to the form. `page` already points at
    // evaluate_frm, which works because a locator looks for its frame when it is used.
    async fill(page, shop) {
      await button(await findOrder(shop, 15), "ОСТАВИТЬ ОТЗЫВ").click();
      const jacket = page.getByRole("region", { name: "Куртка детская" });
      await rate(jacket);
      await jacket.getByRole("combobox", { name: "Пол" }).selectOption("Мужской");
    },
    taps: ["ОТПРАВИТЬ"],
    to: api.addCommodityEvaluate,
    asks: api.queryOneOrderDetails,
    // Read from a toast, unlike the other rows, which look for the result in a screen or a list.
    result: (shop) => toastOf(shop, "Спасибо за ваш отзыв!"),
  },
};

const records: Record<string, Write> = {
  "a tracking code": {
    stem: "see_after_sales_express",
    opening: { id: annasClaim(16, 1) },
    // The code typed here is the very text that `result` looks for, so the two must change
    // together.
    fill: (page) => page.getByLabel("Код отслеживания").fill("RA1"),
    taps: ["ОБНОВИТЬ ЗАЯВКУ", "ОТПРАВИТЬ"],
    to: api.uploadLogisticsInfo,
    asks: api.seeChargebackDetail,
    result: says("see_after_sales_express_frm", "RA1"),
  },
  "an answer to a proposal": {
    stem: "see_after_sales_only_refund",
    opening: { id: annasClaim(16, 12) },
    fill: (page) => page.getByLabel("Комментарий").fill("Не согласна"),
    taps: ["Отправить", "СОХРАНИТЬ"],
    to: api.submitInformationConsultation,
    asks: api.seeChargebackDetail,
    // Sought within the fact of that name, so that the same words elsewhere on the screen don't
    // pass for the saved comment.
    result: (shop) => fact(shop.screen("see_after_sales_only_refund_frm"), "Комментарий").getByText("Не согласна"),
  },
  "a withdrawal": {
    stem: "see_after_sales_express",
    opening: { id: annasClaim(16, 1) },
    taps: ["ОТМЕНИТЬ ВОЗВРАТ", "ПОДТВЕРДИТЬ"],
    to: api.cancelRequestRefund,
    asks: api.seeChargebackDetail,
    result: says("see_after_sales_express_frm", "Заявка отменена"),
  },
  "a withdrawal in the list": {
    stem: "chargeback_list",
    opening: {},
    // Nothing is entered for the write itself: this narrows the list to one status, so that the
    // withdrawal button is pressed on a claim that can still be withdrawn.
    async fill(page) {
      await page.getByRole("button", { name: /^Заказов/ }).click();
      await page.getByLabel("По статусу").selectOption("RETURN_UNAPPROVED");
      await button(page, "НАЙТИ").click();
    },
    taps: ["Отменить возврат", "ПОДТВЕРДИТЬ"],
    to: api.cancelRequestRefund,
    asks: api.seeChargebackDetail,
    result: (shop) => listOf(shop, "chargeback_list_frm").cards.getByText("Заявка отменена"),
  },
  "an exchange's withdrawal": {
    stem: "see_after_sales_exchange_goods",
    opening: { id: annasExchange(18) },
    taps: ["CANCEL THE APPLICATION", "CONFIRM"],
    to: api.cannelReplaceApplication,
    asks: api.querySwapOrderDetailsByReplaceId,
    result: says("see_after_sales_exchange_goods_frm", "Change cancellation"),
  },
};

/**
 * Opens the row's page and fills it in, but sends nothing. `opening` is spread last, so a row's
 * own `open` wins over the window made from the stem.
 */
async function filledIn(shop: Shop, { stem, opening, fill, taps: [name, yes] }: Write) {
  await shop.enter({ open: `${stem}_win`, user: anna, ...opening });
  const page = shop.screen(`${stem}_frm`);
  await fill?.(page, shop);
  const submit = button(page, name);
  // `send` is a function because the lost-request test presses the same button three times on one
  // filled page. With a `yes` it also answers the question; the review has none and is sent by the
  // bare click.
  return { page, submit, send: () => (yes ? confirmed(shop, page, name, yes) : submit.click()) };
}

/**
 * Drops a closing slash and puts one back, so "a/b" and "a/b/" both give "a/b/". That slash ends
 * the name: a pattern for "a/refund" doesn't catch "a/refundDeposit/".
 */
const addressOf = ({ path }: Endpoint) => new RegExp(`${path.replace(/\/$/, "")}/`);

for (const system of ["android", "ios"] as const) {
  for (const [name, write] of Object.entries(forms)) {
    test(`${name} can't be left while it is on its way, on ${system}`, async ({ shop }) => {
      // Set before `filledIn` opens the page, so that the page starts on the right system.
      shop.system = system;
      const { submit, send } = await filledIn(shop, write);
      // The handler just hands its route over and doesn't answer it, which keeps the write on its
      // way. Awaiting the promise here would hang the test, since the request is made by `send`
      // below.
      const onItsWay = new Promise<Route>((resolve) => once(shop, addressOf(write.to), resolve));
      await send();
      const request = await onItsWay;
      await expect(button(shop.screen(`${write.stem}_win`), "Назад")).toBeHidden();
      // The browser's own back and then a message to the window; the submit button checked
      // afterwards shows that the form is still there.
      await shop.page.goBack();
      await tellPages(shop, `${write.stem}_win`, "closePhotoBrowser");
      await expect(submit).toBeVisible();
      // Now the held write goes on to the backend. Its result must still appear, so the attempts
      // to leave haven't cost the page its answer.
      await request.continue();
      await expect(write.result(shop)).toBeVisible();
    });
  }
}

// The names in the two tables differ, so the spread loses no row. A row added under a name already
// taken would silently replace the other.
for (const [name, write] of Object.entries({ ...forms, ...records })) {
  test(`${name} outlives a sign-in and a lost request, and is found when only its answer was lost`, async ({
    shop,
  }) => {
    const { page, submit, send } = await filledIn(shop, write);
    await once(shop, addressOf(write.to), (route) => route.fulfill({ status: 401 }));
    await send();
    // The form isn't filled in again after the sign-in: the next `send` relies on what was entered
    // before the 401.
    await signInAs(shop, anna);

    // The handler above is used up, so a new one is set for the second attempt. After the toast
    // the same button has to work once more.
    await once(shop, addressOf(write.to), lost);
    await send();
    await toast(shop, "Ошибка запроса");

    // Both handlers are set before sending, because the page may ask what became of the write as
    // soon as its answer fails. Losing that question too brings up the retry button.
    await once(shop, addressOf(write.to), unheard);
    await once(shop, addressOf(write.asks), lost);
    await send();
    await expect(button(page, "ПОВТОРИТЬ")).toBeVisible();
    // While the outcome is unknown the write can't be sent a second time.
    await expect(submit).toBeHidden();
    // Repeats the question, not the write. The lost `asks` was for one request, so this one gets
    // through and finds the result.
    await button(page, "ПОВТОРИТЬ").click();
    await expect(write.result(shop)).toBeVisible();
  });
}

test("a record and the list each learn of a withdrawal in the other", async ({ shop }) => {
  // Counting starts before the record opens, so the record's own read is the first.
  const reads = sentTo(shop, api.seeChargebackDetail.path);
  const record = await openRecord(shop, "return", annasClaim(16, 0));
  const { cards, scrollTo } = listOf(shop, "chargeback_list_frm");
  const card = (at: number) => cards.filter({ hasText: annasClaim(16, at) });
  await button(record.page, "НАЗАД").click();
  await scrollTo(20);
  await button(card(0), "Отменить возврат").click();
  // The question stands outside the list's frame, hence the search on the page itself.
  await button(shop.page, "ПОДТВЕРДИТЬ").click();
  await expect(card(0)).toContainText("Заявка отменена");
  // Still the one read made for the record: the list showed the withdrawal without asking for the
  // details.
  expect(reads).toHaveLength(1);
  await goBack(shop, "chargeback_list_win");
  await expect(record.status).toHaveText("Заявка отменена");
  // The list form also checks the count: one button is left, and no withdrawal is on offer any
  // more.
  await expect(record.buttons).toHaveText(["НАЗАД"]);

  // By way of the order, which the list itself doesn't read anew for.
  await button(record.page, "НАЗАД").click();
  await scrollTo(20);
  await button(card(9), "ДЕТАЛИ ЗАКАЗА").click();
  const order = shop.screen("my_order_details_express_frm");
  // `nth` counts from zero, so this is the tenth button, for the claim that `card(9)` shows in the
  // list.
  await button(order, "ИНФОРМАЦИЯ О ВОЗВРАТЕ").nth(9).click();
  await order.getByRole("button", { name: "Ожидает одобрения" }).click();
  const refund = recordOf(shop, "refund");
  await confirmed(shop, refund.page, "ОТМЕНИТЬ ВОЗВРАТ", "ПОДТВЕРДИТЬ");
  await expect(refund.status).toHaveText("Заявка отменена");
  // The way back has two steps, from the refund to the order and from the order to the list, where
  // the card must have changed.
  await refund.arrow.click();
  await goBack(shop, "my_order_details_express_win");
  await expect(card(9)).toContainText("Заявка отменена");
});
