/*
 * Drives the claims list and the separate records of returns, refunds, unshipped lines and
 * exchanges in a real page, then checks both what the customer reads and what is sent. A test
 * enters the shop or opens one record by its claim number, presses controls by their visible
 * names, and awaits the text that should follow. sentTo gives an array that keeps growing while
 * the test runs, and once spoils a single matching request. Both have to be set up before the
 * action that causes the request, or the first one slips past them.
 */
import { annasClaim, annasExchange } from "../demo/backend/aftersales/numbers";
import { annasLine, annasOrder } from "../demo/backend/orders/numbers";
import * as api from "../widget/script/backend/endpoints";
import { answer, button, fact, goBack, toast, toastOf } from "./steps/customer";
import { watchDevice } from "./steps/host";
import { lost, once, pathOf, refusing, sentTo } from "./steps/network";
import { listOf, pickPhotos } from "./steps/orders";
import { confirmed, openRecord, recordOf } from "./steps/records";
import { anna, expect, test } from "./steps/road";

test("the list pages, filters and withdraws, and reads anew only after what may have changed it", async ({ shop }) => {
  // Collecting starts before the shop is entered, because entering already asks for the first
  // page.
  const queries = sentTo(shop, api.seeChargebackInfoList.path);
  // The first request for page 2 is lost, so scrolling down ends in the retry button inside
  // .empty, and the test has to press it before it can reach the twentieth card.
  await once(shop, /refundList\/2\//, lost);
  await shop.enter({ open: "chargeback_list_win", user: anna });
  const { page, cards, scrollTo } = listOf(shop, "chargeback_list_frm");
  const count = page.getByRole("button", { name: /^Заказов/ });
  // Finds a card by the claim number in its text, not by its place, so the same locator still fits
  // after the list is filtered, shortened or read again.
  const card = (at: number) => cards.filter({ hasText: annasClaim(16, at) });
  await expect(count).toHaveText("Заказов：20");
  await expect(card(12)).toContainText(/Срок действия до：\d\d-\d\d-\d{4} \d\d:\d\d/);

  await cards.last().scrollIntoViewIfNeeded();
  await page.locator(".empty").getByRole("button").click();
  await scrollTo(20);
  // The exact length matters as much as the empty filters: one page asked for twice, or a reread
  // that nothing called for, would make a sixth entry.
  expect(queries).toEqual([{}, {}, {}, {}, {}]);
  await expect(button(page, "Отменить возврат")).toHaveCount(6);

  await count.click();
  await page.getByLabel("Тип").selectOption("RETURN");
  await page.getByLabel("По статусу").selectOption("WAIT_SEND_WH");
  await button(page, "НАЙТИ").click();
  await expect(cards).toHaveCount(2);
  // The unfiltered queries from before are still in the array, so the newest entry is the one to
  // look at.
  expect(queries.at(-1)).toEqual({ refundType: "RETURN", refundStatus: "WAIT_SEND_WH" });

  await button(card(1), "ДЕТАЛИ ЗАКАЗА").click();
  await expect(shop.screen("my_order_details_express_frm").getByText(annasOrder(16))).toBeVisible();
  await goBack(shop, "my_order_details_express_win");
  await button(card(1), "Отменить возврат").click();
  await expect(shop.page.getByText("Вы уверены, что хотите отменить заявку")).toBeVisible();
  await answer(shop, "ПОДТВЕРДИТЬ");
  await expect(card(1)).toContainText("Заявка отменена");
  await expect(button(card(1), "Отменить возврат")).toHaveCount(0);
  // The cancelled claim no longer fits the chosen status WAIT_SEND_WH, yet the count stays at 2:
  // withdrawing changes the card in place and does not ask for the list again.
  await expect(count).toHaveText("Заказов：2");

  await button(card(1), "ДЕТАЛИ ВОЗВРАТА").click();
  const record = recordOf(shop, "return");
  await expect(record.status).toHaveText("Заявка отменена");
  await record.arrow.click();
  // Coming back from the claim's own record does read the list anew, with the filter still set.
  // The cancelled claim drops out now, and 2 becomes 1.
  await expect(count).toHaveText("Заказов：1");

  await page.getByLabel("Тип").selectOption("");
  await page.getByLabel("По статусу").selectOption("");
  await button(page, "НАЙТИ").click();
  // Without the filter the total is 20 again and not 19, since a withdrawn claim stays in the list
  // under its new status.
  await expect(count).toHaveText("Заказов：20");

  await button(cards.first(), "ДЕТАЛИ ВОЗВРАТА").click();
  const unshipped = recordOf(shop, "unshipped");
  await expect(fact(unshipped.page, "Сумма")).toHaveText("2399.00 руб.");
  await button(unshipped.page, "НАЗАД").click();
  await button(card(9), "ДЕТАЛИ ВОЗВРАТА").click();
  const refund = recordOf(shop, "refund");
  await expect(refund.buttons).toHaveText(["ОТМЕНИТЬ ВОЗВРАТ"]);
  await confirmed(shop, refund.page, "ОТМЕНИТЬ ВОЗВРАТ", "ПОДТВЕРДИТЬ");
  await expect(refund.status).toHaveText("Заявка отменена");
  await button(refund.page, "Назад").click();
  // This claim was withdrawn inside its record and not on its card, so the card can show the new
  // status only if the list has taken up the change on return.
  await expect(card(9)).toContainText("Заявка отменена");
});

test("Анна's records read right: statuses, buttons, refusals, compensation and payees", async ({ shop }) => {
  const [courier, cancel, away] = ["ВЫЗВАТЬ КУРЬЕРА", "ОТМЕНИТЬ ВОЗВРАТ", "НАЗАД"];
  // A row holds the kind of record, the claim, its status, its buttons in order, and facts to look
  // up by label. With as const the kinds stay literal types and do not widen to string, so they
  // can be handed on to openRecord.
  for (const [kind, id, status, buttons, facts] of [
    ["return", annasClaim(16, 2), "Ожидает доставки в магазин", ["ОБНОВИТЬ ЗАЯВКУ", courier, cancel], {}],
    ["return", annasClaim(16, 3), "Pending for Return to Store by buyer", [courier, cancel], {}],
    ["return", annasClaim(16, 7), "Срок возврата истек", [away], { Фото: "Фото не загружено" }],
    ["return", annasClaim(17, 0), "Возврат платежа при получении одобрен", [away], { БИК: "044500001" }],
    ["refund", annasClaim(16, 10), "Ожидает одобрения", ["Назад"], { "Compensation Fee": "50.00 руб." }],
    ["refund", annasClaim(16, 11), "Заявка отклонена", ["Назад"], { "Причина отказа": /вручена получателю/ }],
    [
      "refund",
      annasClaim(17, 1),
      "Не удалось совершить возврат",
      ["Назад"],
      { "Дата выдачи": /^05.03.2019\s\d\d:00:00$/ },
    ],
  ] as const) {
    const record = await openRecord(shop, kind, id);
    await expect(record.status).toHaveText(status);
    // Given a list, the check wants the same number of buttons in the same order, so a button that
    // should not be offered fails the row just as a missing one does.
    await expect(record.buttons).toHaveText([...buttons]);
    for (const [label, value] of Object.entries(facts)) await expect(fact(record.page, label)).toHaveText(value);
  }

  // Here the record is reached by the order line and not by a claim number. Its title comes from
  // the refundType handed over, and the claim number it shows proves that the right claim was
  // found for the line.
  await shop.enter({ open: "see_refund_win", user: anna, detailId: annasLine(6, 0), refundType: "Prepayments" });
  const ofLine = recordOf(shop, "unshipped");
  await expect(ofLine.title).toHaveText("Prepayments");
  await expect(fact(ofLine.page, "Номер заявки")).toHaveText(annasClaim(6));
});

test("the courier is called at once for a free return, and after a word on its cost for any other", async ({
  shop,
}) => {
  // asked(name) returns the requests of that name made to the host so far, in order. Watching
  // begins before the record opens, so that its page start is caught too.
  const asked = await watchDevice(shop, { unanswered: ["openNativeBrowser", "goMenu"] });
  const paid = await openRecord(shop, "return", annasClaim(16, 1));
  await button(paid.page, "ВЫЗВАТЬ КУРЬЕРА").click();
  await button(paid.page, "ОТМЕНИТЬ").click();
  await button(paid.page, "здесь.").click();
  await button(paid.page, "ВЫЗВАТЬ КУРЬЕРА").click();
  await button(paid.page, "ПОДТВЕРДИТЬ").click();
  // The courier button was pressed twice, but the first question was declined. One request and not
  // two shows that declining sends nothing.
  await expect.poll(() => asked("openNativeBrowser")).toHaveLength(1);

  const free = await openRecord(shop, "return", annasClaim(18, 1));
  await button(free.page, "ВЫЗВАТЬ КУРЬЕРА").click();
  // No question is answered for the free return, so its address must follow from the press alone.
  // The paid request stays first in the list. In each template the first dollar sign is plain text
  // between the two numbers, and the second one opens the placeholder.
  await expect
    .poll(() => asked("openNativeBrowser"))
    .toEqual([
      { url: `/outside/carrier/return.do2?1000000002$${annasOrder(16)}` },
      { url: `/outside/carrier/return.do2?1000000001$${annasOrder(18)}` },
    ]);
  expect(asked("goMenu")).toEqual([{ title: "FAQs", url: "/ru/estore/home/FAQs" }]);
  expect(asked("TdPageStart")).toContainEqual({ pageName: "VIEW RETURN" });
});

test("an answer to a proposal keeps to its limits, waits for its photos and outlives a refusal", async ({ shop }) => {
  const answers = sentTo(shop, api.submitInformationConsultation.path);
  // The list of reasons fails to load once. That is why the first press of the send button
  // complains about a missing reason, and why the alert's button is pressed before any reason can
  // be chosen.
  await once(shop, pathOf(api.salesReturnReason), lost);
  await once(shop, pathOf(api.submitInformationConsultation), refusing("Попробуйте позже"));
  const { page, status, buttons } = await openRecord(shop, "refund", annasClaim(16, 12), { system: "android" });
  const amount = page.getByLabel("Сумма");
  // The limits are applied when the field loses focus, so typing alone would leave the value as
  // typed.
  const leaveWith = async (typed: string) => {
    await amount.fill(typed);
    await amount.blur();
  };
  await button(page, "Отправить").click();
  await toast(shop, "Пожалуйста, выберите причину возврата");
  await page.getByRole("alert").getByRole("button").click();
  await expect(page.getByText("максимальная 1800.00 руб.")).toBeVisible();
  await expect(amount).toHaveValue("1050.00");
  await expect(page.getByText(/^Срок действия до：/)).toBeVisible();

  // 200 lies under the lower limit and is raised to 300.00, with a message that the entry was
  // wrong.
  await leaveWith("200");
  await expect(amount).toHaveValue("300.00");
  await toast(shop, "Информация в заявке некорректна");
  // The field is still focused when the button is tapped. The tap must first bring 2000 down to
  // 1800.00 and must not send anything, or the first recorded answer would carry another sum than
  // the second.
  await amount.fill("2000");
  await button(page, "Отправить").tap();
  await expect(toastOf(shop, "1800")).toBeVisible();
  await expect(amount).toHaveValue("1800.00");
  await page.getByLabel("Причина возврата").selectOption("NOT_ACCEPTED");
  // The limit depends on the reason: with this one at most 1500.00 can be asked, so the 1800.00
  // already in the field is lowered at once.
  await expect(amount).toHaveValue("1500.00");
  await expect(page.getByLabel("Compensation Fee")).toHaveCount(0);
  // A decimal comma and a single decimal are accepted; the answer goes out as 1200.50.
  await leaveWith("1200,5");

  // The back key closes the photo, not the record.
  await button(page, "Фото 2").click();
  await expect(page.getByText("2 / 2")).toBeVisible();
  await shop.page.goBack();
  await expect(page.getByText("2 / 2")).toHaveCount(0);

  // One of the two old photos goes and one new one comes, so the answer must name one path of each
  // sort.
  await button(page, "Удалить фото 1").click();
  await button(page, "Добавить фото").click();
  await button(page, "Галерея").click();
  await pickPhotos(shop, 1);
  await expect(button(page, "Удалить фото 2")).toBeVisible();
  // The new photo is picked but not uploaded yet. Sending is held back until the next press has
  // uploaded it.
  await button(page, "Отправить").click();
  await toast(shop, "Пожалуйста, загрузите выбранные изображения");
  await button(page, "Фото").click();
  await toast(shop, "Ваши изображения успешно загружены.");

  // The first attempt meets the refusal prepared above. The second is made without filling in
  // anything again, so the form must have kept its reason, sum and photos.
  await confirmed(shop, page, "Отправить", "СОХРАНИТЬ");
  await toast(shop, "Попробуйте позже");
  await confirmed(shop, page, "Отправить", "СОХРАНИТЬ");
  await expect(status).toHaveText("Ожидает одобрения");
  await expect(buttons).toHaveText(["ОТМЕНИТЬ ВОЗВРАТ"]);
  await expect(fact(page, "Фото").getByRole("button")).toHaveCount(2);
  // Equal bodies show that the refusal changed nothing in what the customer had entered.
  expect(answers[0]).toEqual(answers[1]);
  expect(answers[1]).toEqual({
    refundType: "REFUND_SHIPPED",
    refundReason: "NOT_ACCEPTED",
    refundDesc: "Коробка промокла, на ткани пятна.",
    refundAmount: "1200.50",
    refundId: annasClaim(16, 12),
    oldPaths: [expect.stringContaining("/sku/")],
    newPaths: [expect.any(String)],
    compensateMoney: "",
    returnWay: "",
    refundAddr: {},
    returnQuantity: "",
  });
});

test("the answer about a return is sent with its way back; a record that has changed offers nothing old", async ({
  shop,
}) => {
  const answers = sentTo(shop, api.submitInformationConsultation.path);
  const { page, status, buttons } = await openRecord(shop, "return", annasClaim(16, 5));
  const quantity = page.getByLabel("Кол-во товаров");
  await expect(page.getByText("Макс. 960.00 руб.")).toBeVisible();
  // An entry that is not a whole number is put back to 1 and named in a message. The confirming
  // button must not appear after it, since the customer has not seen the corrected number yet.
  await quantity.fill("5a");
  await button(page, "Отправить").tap();
  await toast(shop, "укажите корректное количество");
  await expect(quantity).toHaveValue("1");
  await expect(button(shop.page, "ОТПРАВИТЬ")).toHaveCount(0);
  // A quantity that is touched and not changed leaves the amount alone.
  await quantity.focus();

  // The answer itself gets through, but reading the record again afterwards fails. The old buttons
  // belong to the state before the answer, so none may stay; a retry is offered in their place.
  await once(shop, pathOf(api.seeChargebackDetail), lost);
  await confirmed(shop, page, "Отправить", "ОТПРАВИТЬ");
  const again = page.locator(".empty").getByRole("button");
  await expect(again).toBeVisible();
  await expect(buttons).toHaveCount(0);
  await again.click();
  await expect(status).toHaveText("Ожидает одобрения");
  // The array has to match in length too: one entry proves that the retry read the record again
  // and did not send the answer twice. The sum is still 600.00 and has not jumped to the allowed
  // 960.00.
  expect(answers).toMatchObject([
    {
      refundType: "REFUND_RETURN",
      refundReason: "WRONG_SIZE",
      refundAmount: "600.00",
      returnQuantity: "1",
      returnWay: "EXPR_WAREHOUSE",
      refundAddr: { code: "BPL" },
    },
  ]);
});

test("an exchange is followed from its order to its end", async ({ shop }) => {
  const id = annasExchange(18);
  const parcels = sentTo(shop, api.uploadLogisticsInfo.path);
  await shop.enter({ open: "my_order_details_express_win", user: anna, orderNum: annasOrder(18) });
  const order = shop.screen("my_order_details_express_frm");
  const { page, status, buttons, arrow } = recordOf(shop, "exchange");
  // The way from the order's sheet to the exchange is walked again after each step, so the record
  // is opened afresh with the new status.
  const open = async () => {
    await button(order, "ИНФОРМАЦИЯ О ВОЗВРАТЕ").click();
    await order.getByRole("button", { name: /^Обмен/ }).click();
  };
  await open();
  await expect(buttons).toHaveText(["SUBMIT", "CANCEL THE APPLICATION"]);
  await expect(fact(page, "Recipient Address").first()).toHaveText(/Москва.*Тверская/);

  // Choosing Others makes the company's name a field of its own. The missing entries are reported
  // one at a time, the company before the tracking number.
  await page.getByRole("combobox").selectOption("Others");
  await button(page, "SUBMIT").click();
  await toast(shop, "Please enter the logistics company！");
  await page.getByLabel("Please enter the logistics company").fill("СДЭК");
  await button(page, "SUBMIT").click();
  await toast(shop, "Please enter the tracking no！");
  await page.getByLabel("Tracking No.").fill(" 1234");
  await confirmed(shop, page, "SUBMIT", "CONFIRM");
  await toast(shop, "You have confirmed the provided logistics information");
  await expect(status).toHaveText("Pending For Receipt by Seller");
  await expect(fact(page, "Logistics Company")).toHaveText("СДЭК");
  // The tracking number is sent as typed, with its leading space. The time is checked by its form
  // alone, thirteen digits in a string.
  expect(parcels).toEqual([
    {
      code: id,
      codeType: "RP",
      logisticsCompanies: "СДЭК",
      logisticsNumber: " 1234",
      returnTime: expect.stringMatching(/^\d{13}$/),
    },
  ]);

  // Object.entries keeps the order in which these keys are written, and the steps depend on it:
  // received, then shipped, then delivered.
  for (const [step, label] of Object.entries({ receive: "Packing", ship: "DISPATCHED", deliver: "Completed" })) {
    await arrow.click();
    await shop.panel("step", { id, step });
    await open();
    await expect(status).toHaveText(label);
  }
  await expect(page.getByRole("heading", { name: "Parcel Detail" })).toBeVisible();
  await button(page, "GO TO THE PREVIOUS PAGE").click();
  await expect(shop.screen("swap_order_list_frm").getByText("Total exchange record(s)")).toBeVisible();
});

test("an exchange is cancelled, also where its reply lacks a leg's address and its reason", async ({ shop }) => {
  // Takes the real reply and rebuilds its first entry from the two legs alone, so other fields are
  // gone, and the returning leg's address is null. The route stays in place, so the reread after
  // cancelling gets the same thin reply.
  await shop.page.route(pathOf(api.querySwapOrderDetailsByReplaceId), async (route) => {
    const [{ renewal, back: wayBack }] = (await (await route.fetch()).json()).resp;
    await route.fulfill({ json: { success: true, resp: [{ renewal, back: { ...wayBack, b_replaceAddr: null } }] } });
  });
  const { page, status, buttons } = await openRecord(shop, "exchange", annasExchange(18));
  await confirmed(shop, page, "CANCEL THE APPLICATION", "CONFIRM");
  await toast(shop, "You have cancelled your application");
  await expect(status).toHaveText("Change cancellation");
  await expect(buttons).toHaveText(["GO TO THE PREVIOUS PAGE"]);
});
