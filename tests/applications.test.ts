/** Applying for a return or a refund of a shipped line: the sums, the payee, and what goes wrong on the way. */
import { annasLine, annasOrder } from "../demo/backend/orders/numbers";
import type { RefundInfo } from "../widget/records/aftersales";
import { formOf } from "./steps/addressForm";
import { answer, button, fact, goBack, signInAs, toast, toastOf } from "./steps/customer";
import { once, sentTo } from "./steps/network";
import { findOrder, openDetails, pickPhotos } from "./steps/orders";
import { anna, expect, type Opening, type Shop, test } from "./steps/road";

/**
 * Gathers the locators of the application form. A Playwright locator looks its element up at each
 * use, so one returned object keeps working after a tab switch or a reload. `refused` and `send`
 * press the same button and differ in what must follow: a toast, or a question to be answered with
 * a button of the same name.
 */
function applicationOf(shop: Shop) {
  const page = shop.screen("after_sales_frm");
  const field = (name: string) => page.getByRole("textbox", { name, exact: true });
  const submit = button(page, "ОТПРАВИТЬ");
  return {
    page,
    field,
    submit,
    amount: page.getByRole("status", { name: /^Сумма/ }),
    returnTab: page.getByRole("radio", { name: "Я ХОЧУ ОФОРМИТЬ ВОЗВРАТ" }),
    refundTab: page.getByRole("radio", { name: "ЗАКАЗ НЕ БЫЛ ПОЛУЧЕН" }),
    because: (label: string) => page.getByRole("combobox").selectOption({ label }),
    async enter(fields: Record<string, string>) {
      // `fill` leaves the focus in the field, and the form checks a value once the field is left.
      // The `blur` brings that check on before the next field is filled.
      for (const [name, value] of Object.entries(fields)) {
        await field(name).fill(value);
        await field(name).blur();
      }
    },
    async refused(message: string) {
      await submit.click();
      await toast(shop, message);
    },
    async send() {
      await submit.click();
      await answer(shop, "ОТПРАВИТЬ");
    },
  };
}

async function apply(shop: Shop, order: number, line = 0, opening: Opening = {}) {
  const params = { detailId: annasLine(order, line), orderNum: annasOrder(order) };
  // `opening` is spread last so that a test can replace any parameter. An explicit `{ user:
  // undefined }` also replaces `anna`, which is how the first test starts signed out.
  await shop.enter({ open: "after_sales_win", user: anna, ...params, ...opening });
  return applicationOf(shop);
}

/** From now on the line reads as `change` leaves it. */
const changeLine = (shop: Shop, change: (line: Partial<RefundInfo>) => unknown) =>
  shop.page.route("**/refundInfo/**", async (route) => {
    // `route.fetch` gets the back end's own reply and passes by other handlers, and Playwright
    // runs the newest handler first. Several calls of `changeLine` in one test therefore don't add
    // up: the last one starts again from an untouched line.
    const json = await (await route.fetch()).json();
    change(json.resp[0]);
    await route.fulfill({ json });
  });

/**
 * The payee that both kinds of bank and postal application accept. The dash stands in for a
 * patronymic and is shown as entered in the record, as "Королёва Анна -".
 */
const holder = { Фамилия: "Королёва", Имя: "Анна", Отчество: "-", "Тел.": "9123456789" };
const pieces = "Кол-во товаров";

// The line has three pieces worth 1000.00 together, and a defect adds 300.00 to them. Two pieces
// give 666.66 + 300 = 966.66 and one gives 333.33 + 300 = 633.33, so shares are cut to the kopeck
// and not rounded up.
test("the amount follows pieces and reason, and what was sent holds the line", async ({ shop }) => {
  const sent = sentTo(shop, "/shippingRefunds");
  // Who signs in only at the second asking still sends the address that every application names.
  const form = await apply(shop, 8, 0, { user: undefined });
  await button(shop.screen("login_win"), "Отменить").click();
  await button(form.page, "ВОЙТИ").click();
  await signInAs(shop, anna);
  // Without a reason there is no sum at all, not even a zero, because the reason decides whether
  // the 300.00 is included.
  await expect(form.amount).toHaveText("");
  await form.refused("Пожалуйста, выберите причину возврата");
  await form.because("Не подошел размер");
  await expect(form.amount).toHaveText("1000.00");
  await form.because("Товар с браком");
  await expect(form.amount).toHaveText("1300.00");

  await form.enter({ [pieces]: "2" });
  await expect(form.amount).toHaveText("966.66");
  // More pieces than the line has are put back to the highest number, 3, and the sum follows. An
  // emptied field is left empty instead, and only the attempt to send complains about it.
  await form.enter({ [pieces]: "13" });
  await toast(shop, "Пожалуйста, укажите корректное количество возвращаемых товаров");
  await expect(form.field(pieces)).toHaveValue("3");
  await expect(form.amount).toHaveText("1300.00");
  await form.enter({ [pieces]: "" });
  await form.refused("Пожалуйста, укажите количество возвращаемых товаров");
  // A fraction is cut to whole pieces: 1.5 counts as 1, in the sum and in the `returnQuantity`
  // that is sent.
  await form.enter({ [pieces]: "1.5" });
  await expect(form.amount).toHaveText("633.33");
  await form.page.getByLabel("Комментарий").fill("Дыра 😠на шве, 2–3 см");

  // Three attempts follow: one called off at the question, one whose request is aborted, and a
  // double click that must ask and send only once. The aborted and the last one make the two
  // requests counted below.
  await form.submit.click();
  await answer(shop, "ОТМЕНИТЬ");
  await once(shop, "**/shippingRefunds/**", (route) => route.abort());
  await form.send();
  await toast(shop, "Ошибка запроса");
  await form.submit.dblclick();
  await answer(shop, "ОТПРАВИТЬ");
  await expect(fact(shop.screen("see_after_sales_express_frm"), "Сумма возврата")).toContainText("633.33");

  expect(sent).toHaveLength(2);
  // `toMatchObject` overlooks extra fields, so the count of keys is what notices one that was
  // added or dropped. In the text the emoji is gone and the long dash has become a hyphen.
  expect(Object.keys(sent[1] ?? {})).toHaveLength(29);
  expect(sent[1]).toMatchObject({
    returnQuantity: "1",
    refundAmount: "633.33",
    refundReason: "DEFECT",
    refundDesc: "Дыра на шве, 2-3 см",
    isAddFreight: "Y",
    isFullAmount: "Y",
    code: "BPL",
    refundAddr: { code: "BPL", displayName: "Склад интернет-магазина" },
    refundMethod: "BANK_TRANSFER",
    passportDate: "",
    residentialAddress: "Город Москваг Москваул Тверскаяд 7кв\u00a012  125009",
  });

  // Launched by the host, the application is the first window, which no record closes.
  await goBack(shop, "see_after_sales_express_win");
  await expect(form.page.getByRole("main")).toHaveText(/^Заявка оформлена не полностью\..* завки\.$/);
});

test("a cash order's return goes to a bank account that the device keeps no trace of", async ({ shop }) => {
  // The order has to be received before the customer enters, since the return is started from the
  // button on its details screen.
  await shop.panel("step", { id: annasOrder(9), step: "receive" });
  await shop.enter({ open: "my_order_form_win", user: anna });
  await openDetails(await findOrder(shop, 9));
  await button(shop.screen("my_order_details_express_frm"), "ОФОРМИТЬ ВОЗВРАТ").click();

  const addresses: string[] = [];
  // Collects the address of each request from here on, before any bank detail is typed, so that
  // the last check can look for the account in them.
  shop.page.on("request", (request) => addresses.push(request.url()));
  const form = applicationOf(shop);
  await form.because("Не подошел размер");
  await form.refused("Введите название банка");
  await form.enter({ "Название банка": "Городской банк", "Банковский счет": "4081 7810" });
  await expect(form.page.getByText("введите 20 цифр")).toBeVisible();
  await form.refused("введите 20 цифр");
  await form.field("Банковский счет").fill("");
  // `fill` sets a value in one go, while `pressSequentially` sends the keys one by one as a person
  // would. These are 21 digits: the surplus one must be reported and not quietly cut off to make a
  // valid 20.
  await form.field("Банковский счет").pressSequentially("408178105555555555012");
  await form.refused("введите 20 цифр");
  await form.enter({
    "Банковский счет": "4081 7810 5555 5555 5501",
    БИК: "044500001",
    "Корреспондентский счет": "30101810000000000001",
    Фамилия: "Koroleva",
  });
  // A surname in Latin letters counts as missing. The account typed with spaces passes, because
  // its 20 digits are what counts, and the record shows them without the spaces.
  await form.refused("Введите фамилию");
  await form.enter(holder);

  // The other tab has a payee and a method of its own.
  await form.refundTab.click();
  await expect(form.field("Название банка")).toHaveValue("");
  await form.page.getByRole("checkbox").check();
  await form.enter({ Имя: "Anna" });
  await toast(shop, "Исползуйте,пожалуйста,кириллицу");
  // Back on the first tab only the reason is chosen again. The bank details are not typed anew,
  // yet the record shows them, so each tab has kept its own payee.
  await form.returnTab.click();
  await form.because("Не подошел размер");

  // The session has ended meanwhile: all that was entered waits behind the sign-in.
  await once(shop, "**/shippingRefunds/**", (route) => route.fulfill({ status: 401 }));
  await form.send();
  await signInAs(shop, anna);
  await form.send();

  const record = shop.screen("see_after_sales_express_frm");
  await expect(fact(record, "Способ возврата")).toHaveText("Банковский перевод");
  await expect(fact(record, "Банковский счет")).toHaveText("40817810555555555501");
  await expect(fact(record, "Имя")).toHaveText("Королёва Анна -");
  // Reads all three stores in the page itself and joins them into one string, so that a single
  // pattern covers them together with the collected request addresses.
  const stored = await shop.page.evaluate(() => JSON.stringify([localStorage, sessionStorage, document.cookie]));
  expect(stored + addresses.join()).not.toMatch(/40817810|044500001/);
});

test("a postal transfer takes a passport and an address from the book, also one that is new", async ({ shop }) => {
  const sent = sentTo(shop, "/shippingRefunds");
  const form = await apply(shop, 9);
  const { page } = form;
  await page.getByRole("checkbox").check();
  await button(page, "ИЗМЕНИТЬ").click();
  // Leaving the tab and coming back closes the open address list, which is why the button has to
  // be pressed a second time before the list can be read.
  await form.refundTab.click();
  await form.returnTab.click();
  await button(page, "ИЗМЕНИТЬ").click();

  const book = page.getByRole("radiogroup", { name: "Адрес регистрации" }).getByRole("radio");
  await expect(book).toHaveCount(3);
  await button(page, "ДОБАВИТЬ АДРЕС").click();
  const address = formOf(shop, "new_address");
  await address.introduce();
  await address.line.fill("лесная 3");
  await address.page.getByRole("option").first().click();
  await address.flat.fill("77");
  await address.save.click();
  await button(page, "ПОКАЗАТЬ ЕЩЕ").click();
  await expect(book).toHaveCount(6);
  await book.last().click();
  await button(page, "СОХРАНИТЬ").click();
  await button(page, "ИЗМЕНИТЬ").click();
  // The address that was picked at the end of the list comes back at its head with the mark of the
  // current one.
  await expect(book.first()).toHaveText(/Лесная.*77СЕЙЧАС/);
  // What is ticked goes, saved or not.
  await book.nth(1).click();
  await button(page, "СОХРАНИТЬ").click();
  await button(page, "ИЗМЕНИТЬ").click();
  // Another address was saved just before and took the first place, which leaves the new one
  // second. It is ticked here without being saved, and it is the one that the request must carry.
  await book.nth(1).click();

  await form.because("Не подошел размер");
  await form.enter({ ...holder, Серии: "45 00", Номер: "123456", "Место выдачи": "Москва" });
  await form.refused("Пожалуйста, укажите дату выдачи");
  await form.field("Дата выдачи").click();
  await shop.page.getByLabel("Дата", { exact: true }).last().fill("2019-03-05");
  // This answers the date picker, whose button has the same name as the form's. The form itself is
  // sent two steps later.
  await answer(shop, "ОТПРАВИТЬ");
  await expect(form.field("Дата выдачи")).toHaveValue("05-03-2019");
  await form.send();

  await expect(fact(shop.screen("see_after_sales_express_frm"), "Дата выдачи")).toHaveText("05.03.2019");
  // The day leaves as milliseconds at 08:00 Moscow time, which is 05:00 UTC and so the same date
  // in both zones. The series loses its space: "45 00" goes as "4500".
  expect(sent).toMatchObject([
    {
      refundMethod: "POSTAL_TRANSFER",
      seriesNo: "4500",
      passportDate: Date.parse("2019-03-05T08:00+03:00"),
      residentialAddress: expect.stringMatching(/ул Леснаяд\s?3,77 {2}\d{6}$/),
    },
  ]);
});

test("a photo holds the form back, and nothing of a tab that was left comes along", async ({ shop }) => {
  const sent = sentTo(shop, "/refunds");
  const form = await apply(shop, 8, 0, { system: "android" });
  await form.because("Товар с браком");
  await form.page.getByLabel("Комментарий").fill("Брак");
  await button(form.page, /^Добавить/).click();
  await pickPhotos(shop, 1);
  await form.refused("Выбранное изображение еще не было загружено");
  await form.page.getByRole("button", { name: "Фото 1", exact: true }).click();
  await expect(form.page.getByRole("dialog")).toBeVisible();
  // With the photo open, the way back closes only the enlarged picture. The form under it has to
  // stay, with what was entered.
  await shop.page.goBack();
  await expect(form.page.getByRole("dialog")).toHaveCount(0);

  // A tap on the open tab would start it afresh; one that fails takes nothing away.
  await once(shop, "**/refundInfo/**", (route) => route.abort());
  await form.returnTab.click();
  await toast(shop, "Ошибка запроса");
  await expect(form.amount).toHaveText("1300.00");

  // The wait has to begin before the click, or the request could pass unnoticed. The handler then
  // keeps the upload hanging until `letGo` is called, so the tab can be left in the middle of it.
  const held = shop.page.waitForRequest("**/uploadImgs/**");
  let letGo = async () => {};
  await shop.page.route("**/uploadImgs/**", (route) => {
    letGo = () => route.continue();
  });
  await button(form.page, "Загрузить изображение").click();
  const upload = await held;
  await form.refundTab.click();
  await form.because("Посылка не пришла");
  await letGo();
  // The late answer must have arrived before the form is sent. Otherwise the empty `paths` would
  // prove nothing about a photo that finishes after its tab was left.
  await upload.response();

  await form.send();
  await expect(fact(shop.screen("see_after_sales_only_refund_frm"), "Сумма")).toContainText("1300.00");
  expect(Object.keys(sent[0] ?? {})).toHaveLength(27);
  expect(sent).toMatchObject([{ paths: [], refundDesc: "", refundAddr: "", returnWay: "", refundAmount: "1300.00" }]);
  await shop.page.goBack();
  await expect(shop.home).toBeVisible();
});

test("a quantity that had to be corrected ends the tap that would send it", async ({ shop }) => {
  const sent = sentTo(shop, "/refunds");
  const form = await apply(shop, 8);
  for (const [tab, reason] of [
    [form.returnTab, "Не подошел размер"],
    [form.refundTab, "Посылка не пришла"],
  ] as const) {
    // The return tab is open from the start and tapping it would load it afresh, so only the other
    // one is tapped.
    if (tab === form.refundTab) await tab.click();
    await form.because(reason);
    await form.field(pieces).fill("11");
    // The number is still unchecked when the tap comes, as nothing has blurred the field. The tap
    // itself triggers the correction from 11 to 3, and no question may follow, or the customer
    // would confirm a number never typed.
    await form.submit.tap();
    await toast(shop, "укажите корректное количество");
    await expect(form.field(pieces)).toHaveValue("3");
    await expect(button(shop.page, "ОТМЕНИТЬ")).toHaveCount(0);
  }
  await form.field(pieces).fill("1");
  await form.send();
  await toast(shop, "Запрос на возврат выполнен успешно");
  expect(sent).toMatchObject([{ refundAmount: "633.33" }]);
});

test("with nothing left to return the money left is offered, and nothing is not sent", async ({ shop }) => {
  const form = await apply(shop, 16, 8, { system: "android" });
  await expect(form.amount).toHaveText("0.00");
  await expect(form.returnTab).toHaveCount(0);
  await form.because("Посылка не пришла");
  await form.refused("Никакие товары не могут быть возвращены");
  // The order's fee has gone with another claim.
  await expect(form.page.getByText("Включая стоимость доставки")).toBeVisible();

  await changeLine(shop, (line) => Object.assign(line, { shippMoney: 900.1 }));
  // A tap on the open tab loads the line again, and so brings in the changed reply. As 900.1 has
  // no exact binary form, the expected 89.90 also shows that no kopeck is lost in the subtraction.
  await form.refundTab.click();
  await expect(form.amount).toHaveText("89.90");
  await form.because("Посылка не пришла");
  await form.submit.click();
  await answer(shop, "ОТМЕНИТЬ");
  // `count` looks once and doesn't wait. That is enough here, because the question has already
  // been answered and the checks run before it appears.
  expect(await toastOf(shop, "укажите количество").count()).toBe(0);
  await shop.page.goBack();
  await expect(shop.home).toBeVisible();
});

test("what did not come can be asked for again, and a line that changed meanwhile says so", async ({ shop }) => {
  await changeLine(shop, (line) => delete line.notEndNum);
  await once(shop, "**/shippingRefundReason/**", (route) => route.abort());
  const form = await apply(shop, 8);
  await toast(shop, "Ошибка запроса");
  // Takes the place of the earlier change, so `notEndNum` is back and only the list of warehouses
  // is missing. The form opens in that state but can't be sent without an address.
  await changeLine(shop, (line) => delete line.warehouseList);
  await button(form.page, "ПОВТОРИТЬ").click();
  await button(form.page.getByRole("alert"), "ПОВТОРИТЬ").click();
  await form.because("Не подошел размер");
  await form.refused("Пожалуйста, выберите адрес");

  await changeLine(shop, (line) => Object.assign(line, { count: 3 }));
  await form.returnTab.click();
  await expect(form.page.getByText("Никакие товары не могут быть возвращены")).toBeVisible();
  // Again a fresh start from the real line, so the count of 3 set before no longer applies. The
  // message about an unfinished application comes from `notEndNum` alone, and the form loses its
  // button.
  await changeLine(shop, (line) => Object.assign(line, { notEndNum: 1 }));
  await form.refundTab.click();
  await expect(form.page.getByText("Заявка оформлена не полностью")).toBeVisible();
  await expect(form.submit).toHaveCount(0);
});
