/** From the application to the money, with the host's panel as the back office. */
import { annasOrder } from "../demo/backend/orders/numbers";
import * as api from "../widget/script/backend/endpoints";
import { button, fact, goBack, toast } from "./steps/customer";
import { once, sentTo } from "./steps/network";
import { listOf, pickPhotos } from "./steps/orders";
import { confirmed, recordOf } from "./steps/records";
import { anna, expect, type Opening, type Shop, test } from "./steps/road";

/** Three shirts at 333.33, the last at 333.34, delivered for 300. */
const threeShirts = { open: "my_order_details_express_win", user: anna, orderNum: annasOrder(8) } satisfies Opening;

/**
 * Gathers the order screen, the application form and the moves between them. Building this touches
 * nothing, since locators search only when used. The moves have an order: apply opens the form
 * from the order, claim and addPhotos fill it in, and send leaves it for the new record. follow
 * needs the order in front again.
 */
function screensOf(shop: Shop) {
  const order = shop.screen("my_order_details_express_frm");
  const form = shop.screen("after_sales_frm");
  return {
    order,
    form,
    apply: () => button(order, "ОФОРМИТЬ ВОЗВРАТ").click(),
    async claim(reason: string, pieces: number) {
      await form.getByLabel("Причина возврата").selectOption(reason);
      await form.locator("#quantity").fill(String(pieces));
      // Filling leaves the focus in the field, so it is left explicitly before the next step
      // relies on the number.
      await form.locator("#quantity").blur();
    },
    async addPhotos(many: number) {
      await button(form, "Добавить фото").click();
      await pickPhotos(shop, many);
      await button(form, "Загрузить изображение").click();
      // Waits for the last photo by its number, for example «Фото 2 загружено» for two, so that
      // send does not start while pictures are still under way.
      await expect(form.getByRole("img", { name: `Фото ${many} загружено` })).toBeVisible();
    },
    // The same word stands on the form's button and on the one that confirms it.
    send: () => confirmed(shop, form, "ОТПРАВИТЬ", "ОТПРАВИТЬ"),
    /** Opens the line's one record, which says so in its sheet. */
    async follow(status: string) {
      await button(order, "ИНФОРМАЦИЯ О ВОЗВРАТЕ").click();
      // The button is looked up by the status, so this step also checks it: under any other status
      // the click finds nothing and the test fails.
      await order.getByRole("button", { name: status }).click();
    },
  };
}

test("a return with photos is approved, sent, received and paid", async ({ shop }) => {
  const parcels = sentTo(shop, api.uploadLogisticsInfo.path);
  await shop.enter(threeShirts);
  const { apply, claim, addPhotos, send, follow } = screensOf(shop);
  await apply();
  await claim("WRONG_GOODS", 3);
  await addPhotos(2);
  await send();

  const { page, title, status, buttons, arrow } = recordOf(shop, "return");
  await expect(status).toHaveText("Заявка рассматривается");
  await expect(title).toHaveText("ВОЗВРАТ");
  // Three shirts make 333.33 + 333.33 + 333.34 = 1000.00, and the 300 for delivery comes back on
  // top.
  await expect(fact(page, "Сумма возврата")).toHaveText("1300.00 руб.");
  await expect(fact(page, "Фото").getByRole("button")).toHaveCount(2);
  // The number is given out when the claim is made, so it has to be read from the record before
  // the panel can be told which claim to move on.
  const id = await fact(page, "Номер заявки").innerText();

  // The arrow leads past the application to the order.
  await arrow.click();
  await shop.panel("step", { id, step: "approve" });
  await follow("Ожидает отправки на склад");
  // A single space counts as no code at all.
  await page.getByLabel("Код отслеживания").fill(" ");
  await button(page, "ОБНОВИТЬ ЗАЯВКУ").click();
  await toast(shop, "Пожалуйста, введите код отслеживания.");
  await page.getByLabel("Способ доставки").selectOption("Отправка Почтой России");
  await page.getByLabel("Код отслеживания").fill("RA123456789RU");
  // The first attempt breaks off on the network. The second follows without new input, so the code
  // and the way of delivery must outlast the failure.
  await once(shop, `**/${api.uploadLogisticsInfo.path}/**`, (route) => route.abort());
  await confirmed(shop, page, "ОБНОВИТЬ ЗАЯВКУ", "ОТПРАВИТЬ");
  await toast(shop, "Ошибка запроса");
  await confirmed(shop, page, "ОБНОВИТЬ ЗАЯВКУ", "ОТПРАВИТЬ");
  await expect(status).toHaveText("Ожидает получения и обработки на складе");
  await expect(fact(page, "Код отслеживания")).toHaveText("RA123456789RU");
  await expect(buttons).toHaveText(["ВЫЗВАТЬ КУРЬЕРА", "НАЗАД"]);
  // The aborted attempt may be in the array as well, so the newest entry is compared.
  expect(parcels.at(-1)).toMatchObject({ code: id, codeType: "RF", logisticsCompanies: "Отправка Почтой России" });

  await shop.panel("step", { id, step: "receive" });
  await shop.panel("step", { id, step: "pay" });
  // The record on screen still shows the state before the last two steps. Leaving it leads to the
  // list, where the paid claim must stand first.
  await button(page, "НАЗАД").click();
  const newest = listOf(shop, "chargeback_list_frm").cards.first();
  await expect(newest).toContainText(id);
  await expect(newest).toContainText("Возврат одобрен");
  await expect(newest).toContainText("1300.00 руб.");
});

test("a refund meets a proposal, is answered with another sum, and paid", async ({ shop }) => {
  await shop.enter(threeShirts);
  const { form, apply, claim, addPhotos, send, follow } = screensOf(shop);
  await apply();
  // For goods that never arrived the claim becomes a refund and not a return, and the same three
  // shirts bring 1000.00 without the delivery.
  await form.getByRole("radio", { name: "ЗАКАЗ НЕ БЫЛ ПОЛУЧЕН" }).click();
  await claim("NOT_ACCEPTED", 3);
  await addPhotos(1);
  await send();

  const { page, status, arrow } = recordOf(shop, "refund");
  await expect(fact(page, "Сумма")).toHaveText("1000.00 руб.");
  const id = await fact(page, "Номер заявки").innerText();
  await arrow.click();
  await shop.panel("step", { id, step: "propose" });
  await follow("Ожидает подтверждения покупателем");
  await expect(page.getByText("максимальная 1000.00 руб.")).toBeVisible();
  // The proposal is 500.00, and the customer may go up to the 1000.00 first asked for. 750 lies
  // between them and is the sum that is paid in the end.
  await expect(page.getByLabel("Сумма")).toHaveValue("500.00");
  await page.getByLabel("Сумма").fill("750");
  await confirmed(shop, page, "Отправить", "СОХРАНИТЬ");
  await expect(status).toHaveText("Ожидает одобрения");

  await arrow.click();
  await shop.panel("step", { id, step: "pay" });
  await follow("Возврат одобрен");
  await expect(fact(page, "Сумма")).toHaveText("750.00 руб.");
  // The answer was sent without touching the photos, so the one from the application must still be
  // there.
  await expect(fact(page, "Фото").getByRole("button")).toHaveCount(1);
});

test("an open application holds its line; withdrawn, it frees all of it for the next", async ({ shop }) => {
  await shop.enter({ ...threeShirts, system: "android" });
  const { form, apply, claim, send, follow } = screensOf(shop);
  // These locators are made before any record exists and serve both applications, because they
  // look for the record anew at each use.
  const { page, status, buttons } = recordOf(shop, "return");
  await apply();
  await claim("WRONG_GOODS", 1);
  await send();
  // One shirt at 333.33 and the whole 300 for delivery.
  await expect(fact(page, "Сумма возврата")).toHaveText("633.33 руб.");

  // The back key takes the application along too.
  await shop.page.goBack();
  // Two of the three shirts are not part of the claim, but an open claim blocks the whole line, so
  // the form does not accept a second one.
  await apply();
  await expect(form.getByText("Заявка оформлена не полностью")).toBeVisible();
  await goBack(shop, "after_sales_win");

  await follow("Заявка рассматривается");
  await confirmed(shop, page, "ОТМЕНИТЬ ВОЗВРАТ", "ПОДТВЕРДИТЬ");
  await toast(shop, "Вы отменили заявку на возврат.");
  await expect(status).toHaveText("Заявка отменена");
  await expect(buttons).toHaveText(["НАЗАД"]);
  await shop.page.goBack();

  await apply();
  // All three can be claimed again: the withdrawn shirt is back, and the sum is the full 1300.00.
  await claim("WRONG_GOODS", 3);
  await send();
  await expect(status).toHaveText("Заявка рассматривается");
  await expect(fact(page, "Сумма возврата")).toHaveText("1300.00 руб.");
});

test("the panel shows a new claim by itself, says whom it waits for, and keeps it to its end", async ({ shop }) => {
  await shop.page.setViewportSize({ width: 1440, height: 900 });
  await shop.enter({ ...threeShirts, panel: "yes" });
  const { apply, claim, send, follow } = screensOf(shop);
  await apply();
  await claim("WRONG_SIZE", 1);
  await send();
  const { page, arrow } = recordOf(shop, "return");
  // Relies on a new claim being put at the head of the list. No other is made in this test, so the
  // row means the same claim to the end.
  const row = shop.page.getByRole("list", { name: "Claims" }).getByRole("listitem").first();
  await expect(row).toContainText(await fact(page, "Номер заявки").innerText());
  // These buttons do by hand what the other tests ask of shop.panel.
  await button(row, "approve").click();
  await expect(row).toContainText("Waits for the customer to enter a tracking code");

  await arrow.click();
  await follow("Ожидает отправки на склад");
  await page.getByLabel("Способ доставки").selectOption("Отправка Почтой России");
  await page.getByLabel("Код отслеживания").fill("123");
  await confirmed(shop, page, "ОБНОВИТЬ ЗАЯВКУ", "ОТПРАВИТЬ");
  await expect(row).toContainText("WAIT_CONFIRM");
  await button(row, "receive").click();
  await button(row, "pay").click();
  // The order number and the status sit in neighbouring elements, and their texts are joined
  // without a space when compared.
  await expect(row).toContainText(`order ${threeShirts.orderNum}SUCCESS`);
});
