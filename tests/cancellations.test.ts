/** Undoing what has not been shipped: a cash order, an order paid online, one line, a deposit. */
import type { FrameLocator } from "@playwright/test";
import { annasLine, annasOrder } from "../demo/backend/orders/numbers";
import { answer, button, fact, goBack, toast } from "./steps/customer";
import { enterWithPanel, toldHost } from "./steps/host";
import { once, sentTo } from "./steps/network";
import { findOrder, listOf, openDetails } from "./steps/orders";
import { anna, expect, type Shop, test } from "./steps/road";

/**
 * Picks a reason by the words that the customer reads. What goes to the back end is a code: «Заказ
 * больше не нужен» is sent as CHANGED_MIND, «Слишком долгий срок доставки» as SLOW_DELIVERY.
 */
const because = (form: FrameLocator, label: string) => form.getByRole("combobox").selectOption({ label });

/** It has forgotten the search for one order. */
const reloadedList = (shop: Shop) => expect(listOf(shop).count).toHaveText(/：\d\d$/);

/**
 * Moves an application on through the demo's panel. It takes the number that the application's
 * record shows, so a test has to read it there while the record is in front.
 */
async function grant(shop: Shop, id: string) {
  await shop.panel("step", { id, step: "grant" });
}

test("a cash order is cancelled on its first line, and closes as a whole", async ({ shop }) => {
  // Listening has to begin before the taps: the comparison below then also shows that the press
  // without a reason sent nothing.
  const sent = sentTo(shop, "/refundNotDeliver");
  // The host launches the list as the first window, and does not say so.
  await shop.enter({ open: "my_order_form_win", user: anna, system: "android" });
  await button(await findOrder(shop, 5), "ОТМЕНИТЬ ЗАКАЗ").click();
  const form = shop.screen("cancel_order_frm");
  await button(form, "Отправить").click();
  await toast(shop, "Пожалуйста, выберите причину возврата");
  await because(form, "Заказ больше не нужен");
  // The sign № and the bar are dropped on the way, while the guillemets stay. The spaces on both
  // sides of the bar remain, so the body below has two of them in a row.
  await form.getByRole("textbox").fill("Заказ №5 | «лишний»");
  // Two quick presses must make one application: the list of bodies below has room for one.
  await button(form, "Отправить").dblclick();
  await answer(shop, "ОТПРАВИТЬ");

  // A locator is resolved anew at each use, so this one serves both for the record that follows
  // the sending and for the one opened later from the list.
  const record = shop.screen("see_cancel_order_frm");
  await expect(fact(record, "Статус")).toHaveText("Ожидает отправки на склад");
  expect(sent).toEqual([
    {
      compensateMoney: "0",
      detailId: annasLine(5, 0),
      orderId: annasOrder(5),
      productId: "1001020901",
      refundDesc: "Заказ 5  «лишний»",
      refundReason: "CHANGED_MIND",
      refundMoney: 1,
    },
  ]);
  await shop.page.goBack();
  await reloadedList(shop);
  await button(await findOrder(shop, 5), "СТАТУС ОТМЕНЫ ЗАКАЗА").click();
  await grant(shop, await fact(record, "Номер заявки").innerText());
  await button(record, "Назад").click();

  await reloadedList(shop);
  await expect(await findOrder(shop, 5)).toContainText("Закрыт");
});

test("an order paid online is cancelled once, and its record is found under its lines", async ({ shop }) => {
  const sent = sentTo(shop, "/wholeRefund/");
  await shop.enter({ open: "order_management_win", user: anna, system: "ios" });
  await shop.screen("order_management_frm").getByRole("button").first().click();
  // One tap brings back both the order and the reasons.
  await once(shop, "**/wholeRefundInfo/**", (route) => route.abort());
  // Both requests fail just once, so the repeated ones go through. If the tap fetched one of them
  // alone, the lines or the reasons would be missing below.
  await once(shop, "**/notdeliverReason/**", (route) => route.abort());
  await button(await findOrder(shop, 3), "ОТМЕНИТЬ ЗАКАЗ").click();
  const form = shop.screen("whole_cancel_order_frm");
  // A list of texts also fixes the number of elements: until its data has come, the form has no
  // button but the one that repeats.
  await expect(form.getByRole("button")).toHaveText(["ПОВТОРИТЬ"]);
  await button(form, "ПОВТОРИТЬ").click();
  await expect(form.getByRole("listitem")).toHaveText([/1791\.00/, /719\.10/, /Количество:1$/]);
  await because(form, "Слишком долгий срок доставки");
  await button(form, "ПОДТВЕРДИТЬ").click();
  await answer(shop, "ПОДТВЕРДИТЬ");

  const record = shop.screen("see_whole_cancel_order_frm");
  await expect(fact(record, "Статус")).toHaveText("Ожидает одобрения");
  // The label ends in a full stop here, unlike the one on the record of a cash order. The new
  // status is read further down, when the record is opened again.
  await grant(shop, await fact(record, "Номер заявки.").innerText());
  // The swipe takes away the record alone.
  await shop.page.goBack();
  await expect(button(form, "Заявка отправлена.")).toBeDisabled();
  expect(sent).toEqual([
    { orderId: annasOrder(3), refundReason: "SLOW_DELIVERY", refundDesc: "", refundAmount: "4601.10" },
  ]);

  await goBack(shop, "whole_cancel_order_win");
  // The list still shows what was found for order 3, so its card is used without another search.
  await expect(button(listOf(shop).cards, /УДАЛИТЬ/)).toBeVisible();
  await openDetails(listOf(shop).cards);
  // The button can stand beside several lines, and a click needs a single element. The first one
  // leads to the record of the whole order.
  await button(shop.screen("my_order_details_express_frm"), "СТАТУС ОТМЕНЫ ЗАКАЗА").first().click();
  await expect(fact(record, "Статус")).toHaveText("Возврат одобрен");
  await expect(fact(record, "Сумма возврата")).toContainText("4601.10");
  await goBack(shop, "see_whole_cancel_order_win");
  await reloadedList(shop);
});

test("the panel opens the refund of a line and of a deposit", async ({ shop }) => {
  const lines = sentTo(shop, "/refundNotDeliver");
  const deposits = sentTo(shop, "/refundDeposit");
  const requests = await enterWithPanel(shop, `open=see_cancel_order_win&user=${anna}&detailId=${annasLine(6, 0)}`);
  await expect(fact(shop.screen("see_cancel_order_frm"), "Комментарий")).toHaveText("Заказала по ошибке.");
  const fitting = (order: number) =>
    shop.page
      .getByRole("list", { name: "Refundable lines" })
      .getByRole("listitem")
      .filter({ hasText: annasOrder(order) });
  await button(fitting(4), "Refund").click();
  const form = shop.screen("apply_for_refund_frm");
  await because(form, "Цена на товар снизилась");
  await button(form, "Отправить").click();
  await answer(shop, "ОТПРАВИТЬ");
  const record = shop.screen("see_refund_frm");
  await toast(shop, "Запрос на возврат выполнен успешно");
  await expect(record.getByText("1290.00")).toBeVisible();
  // Other fields are ignored, but another body would fail this. The cash order's cancellation uses
  // the same address with a number as its sum; here the sum is text and the compensation is empty.
  expect(lines).toMatchObject([{ orderId: annasOrder(4), refundMoney: "1290.00", compensateMoney: "" }]);
  await goBack(shop, "see_refund_win");
  await expect(shop.page.locator('iframe[name="apply_for_refund_frm"]')).toHaveCount(0);
  // A cancellation's windows report their end, and never their start.
  expect((await toldHost(requests, "TdPageEnd"))[0]).toEqual({ pageName: "see_cancel_order" });
  // The cancellation's record was opened first, so a start reported by it would stand in this
  // place.
  expect((await toldHost(requests, "TdPageStart"))[0]).toEqual({ pageName: "ВОЗВРАТ ДЕНЕЖНЫХ СРЕДСТВ" });

  await button(fitting(26), "Deposit refund").click();
  const deposit = shop.screen("apply_for_deposit_frm");
  await because(deposit, "Цена на товар снизилась");
  await button(deposit, "SUBMIT").click();
  await toast(shop, "Please enter a correct compensation fee");
  const compensation = deposit.getByLabel("Compensation Fee");
  await compensation.fill("5000");
  await button(deposit, "SUBMIT").click();
  await toast(shop, "cannot be greater than");
  // 5000 is over the limit, and the field is set to 299.90 instead of being emptied. The single
  // body expected below shows that neither refused press sent anything.
  await expect(compensation).toHaveValue("299.90");
  await because(deposit, "Заказ больше не нужен");
  await button(deposit, "SUBMIT").click();
  await answer(shop, "ОТПРАВИТЬ");
  await expect(shop.screen("see_refund_win").getByRole("heading")).toHaveText("Refund Only");
  // The field held 299.90 before the reason was changed. With the new reason no compensation goes
  // out.
  expect(deposits).toMatchObject([{ detailId: annasLine(26, 0), refundMoney: "300", compensateMoney: "" }]);
});

test("a compensation goes out as it was typed where the line names no limit", async ({ shop }) => {
  const sent = sentTo(shop, "/refundDeposit");
  await shop.page.route("**/refundInfo/**", async (route) => {
    const json = await (await route.fetch()).json();
    // Takes the limit out of the real answer and leaves the rest as it was. The route is set
    // before the window opens, so that the form never sees a limit.
    delete json.resp[0].maxCompensateRation;
    await route.fulfill({ json });
  });
  const line = { refundApply_orderNum: annasOrder(26), refundApply_detailId: annasLine(26, 0) };
  await shop.enter({ open: "apply_for_deposit_win", user: anna, ...line });
  const form = shop.screen("apply_for_deposit_frm");
  await because(form, "Цена на товар снизилась");
  // Typed key by key, where fill would set the text at once. The 50 goes out as 50.00.
  await form.getByLabel("Compensation Fee").pressSequentially("50");
  await button(form, "SUBMIT").click();
  await answer(shop, "ОТПРАВИТЬ");
  await expect.poll(() => sent).toMatchObject([{ compensateMoney: "50.00" }]);
});
