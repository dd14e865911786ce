/*
 * Walks the address screens as a customer does: adding an address on the way to payment, filling
 * the manual form while the suggestions are down, and keeping the address book. The helpers at the
 * top lead to a screen and give locators for it; the tests then act through these and check both
 * what is shown and what was sent. Requests are collected with `sentTo`, which has to be in place
 * before the step whose requests count. Troubles are laid the same way: a route for the next
 * request first, then the tap that sends it. Several tests go on after the trouble, to show that
 * the customer can finish without entering everything again.
 */
import type { Route } from "@playwright/test";
import { formOf } from "./steps/addressForm";
import { chooseCarrier, confirm, confirmationOf, ordersOf, scarf } from "./steps/confirmation";
import { answer, button, goBack, signInAs, toast } from "./steps/customer";
import { phoneKeyboard } from "./steps/keyboard";
import { holdFirst, lost, once, refusing, sentTo } from "./steps/network";
import { anna, expect, gleb, type Shop, test } from "./steps/road";

/**
 * Needs a customer without any address, since it waits for the confirmation to ask for one. The
 * handle it returns is for `new_address` only; when the app moves on to the manual form, a test
 * must take a new handle for `new_address_old`.
 */
async function startNewAddress(shop: Shop) {
  const order = await confirm(shop, [scarf], gleb);
  await expect(order.page.getByText("*Пожалуйста, добавьте адрес доставки")).toBeVisible();
  await order.button("Изменить").click();
  await order.button("ДОБАВИТЬ АДРЕС").click();
  return formOf(shop, "new_address");
}

/**
 * Looks at the order itself after the success screen, so a payment that was only shown but not
 * recorded fails. It asks for Gleb's orders and reads the first, so it suits only roads that were
 * started as him.
 */
async function payFor(shop: Shop, carrier: string): Promise<void> {
  await chooseCarrier(shop, carrier);
  await confirmationOf(shop).place.click();
  await shop.page.getByRole("button", { name: /^Оплатить/ }).click();
  await expect(shop.screen("order_payment_success_frm").getByRole("heading").first()).toBeVisible();
  expect((await ordersOf(shop, gleb))[0]?.status).toBe("WAIT_SHIP");
}

/**
 * These are locators, looked up afresh at each use, so one book serves a whole test though its
 * list is loaded again. `card` matches any item that contains the text; an action on it needs a
 * text that stands in one card alone.
 */
function bookOf(shop: Shop) {
  const page = shop.screen("address_book_frm");
  const card = (text: string) => page.getByRole("listitem").filter({ hasText: text });
  return { page, card, add: page.getByRole("button", { name: "ДОБАВИТЬ АДРЕС" }) };
}

/** The back end takes the request, and its answer never arrives. */
const unanswered = (route: Route) => route.fetch().then(() => route.abort());

test("a new customer picks his house from the suggestions and pays", async ({ shop }) => {
  const asked = sentTo(shop, "suggest/address");
  const saved = sentTo(shop, "address/insert");
  const form = await startNewAddress(shop);
  await form.introduce();
  // Puts the cursor behind the name already there, so the next text is added to it. The digit and
  // the outer blank typed with it must not be sent: "Глеб" and " Пётр1 " go out as "Глеб Пётр".
  await form.field("Имя").press("End");
  await form.field("Имя").pressSequentially(" Пётр1 ");

  await form.line.pressSequentially("тверская");
  await expect(shop.screen("new_address_win").getByRole("button", { name: "Назад" })).toBeHidden();
  await form.row("г Москва, ул Тверская").click();
  // Eight letters typed one by one must end in a single request with the whole word, not one for
  // each letter.
  expect(asked).toEqual([{ query: "тверская", count: 5 }]);
  await expect(form.popup).toContainText("Номер дома не был распознан. К сожалению");
  await form.popup.getByRole("button", { name: "ПОПРОБОВАТЬ СНОВА" }).click();
  // A street without a house is no address yet: the save answers with a popup, and `saved` further
  // down counts no request for it.
  await form.save.click();
  await expect(form.popup).toContainText("литер а");
  await form.popup.getByRole("button", { name: "Закрыть" }).click();

  await form.pick("Укажите адрес", "тверская 7", "г Москва, ул Тверская, д 7");
  // This house brings its postcode along, and the field is locked. Other houses, such as Лесная 9
  // in the tests below, leave it to be typed.
  await expect(form.postcode).toHaveValue("125009");
  await expect(form.postcode).toBeDisabled();
  await form.flat.fill("12");

  // There is no way back until it is known what came of the save.
  const back = shop.screen("new_address_win").getByRole("button", { name: "Назад" });
  // The check runs inside the route, while the request is held: only then is the save certain to
  // be under way. The request is dropped after the button has been seen to be hidden.
  const lose = (route: Route) =>
    expect(back)
      .toBeHidden()
      .then(() => route.abort());
  await once(shop, "**/address/insert/**", lose);
  await form.save.click();
  await toast(shop, "Ошибка запроса");
  await expect(back).toBeVisible();
  // Two quick taps must make one request. With the lost one before it `saved` comes to two
  // entries, and a third would mean that the second tap got through.
  await form.save.dblclick();
  await expect(confirmationOf(shop).page.getByText("г Москва, ул Тверская, д 7, 12")).toBeVisible();
  expect(saved).toHaveLength(2);
  expect(saved[1]).toEqual(saved[0]);
  expect(saved[1]).toMatchObject({ firstName: "Глеб Пётр", city: "7701", zipcode: "125009", fiasLevel: "8" });
  await payFor(shop, "DPD");
});

test("the keyboard's return leads down the form and saves at its end, whatever blanks and dashes were typed", async ({
  shop,
}) => {
  const saved = sentTo(shop, "address/insert");
  await shop.enter({ open: "new_address_win", user: gleb });
  const form = formOf(shop, "new_address");
  const { keyboard } = shop.page;
  await form.field("Фамилия").focus();
  // Only the first field is focused by hand. Each text goes to wherever the return has led, so a
  // field skipped or visited twice puts the names in the wrong places and fails the comparison at
  // the end.
  for (const typed of ["Орлов", "Глеб", "", "9123456786"]) {
    await keyboard.type(typed);
    await keyboard.press("Enter");
  }
  await expect(form.line).toBeFocused();
  await keyboard.type("лесная 9");
  await form.row("г Москва, ул Лесная, д 9").click();
  await expect(form.flat).toBeFocused();
  // A long dash and a blank at the end, as a phone's keyboard may put them: "12–14 " must go out
  // as "12-14".
  await keyboard.type("12–14 ");
  await keyboard.press("Enter");
  await expect(form.postcode).toBeFocused();
  // Arrives in one piece and without key events, like a pasted text, so the blank can't be stopped
  // at a key press; "127 055" must go out as "127055".
  await keyboard.insertText("127 055");
  await keyboard.press("Enter");
  const names = { lastName: "Орлов", firstName: "Глеб", middleName: "", mobilenumber: "+79123456786" };
  // The last return only starts the save, hence the polling. The list has one entry, so a second
  // request seen by then would not match. The ten digits of the mobile number go out with +7
  // before them.
  await expect.poll(() => saved).toMatchObject([{ ...names, address: "12-14", zipcode: "127055" }]);
});

test("the found addresses outlast Android's keyboard, and a text that was not picked is searched for again", async ({
  shop,
}) => {
  const showKeyboard = await phoneKeyboard(shop.page);
  await shop.enter({ open: "new_address_win", user: gleb, system: "android" });
  const form = formOf(shop, "new_address");
  const house = form.row("г Москва, ул Тверская, д 7");
  await form.line.click();
  await showKeyboard(300);
  await form.line.pressSequentially("тверская 7");
  await expect(house).toBeVisible();
  await showKeyboard(0);
  await form.page.getByRole("button", { name: "Закрыть" }).click();
  await form.popup.getByRole("button", { name: "ПОПРОБОВАТЬ СНОВА" }).click();
  // Nothing is typed after this tap: the house can be picked only if the text left in the line is
  // searched for again.
  await form.line.click();
  await house.click();
  await expect(form.flat).toBeFocused();
});

test("with the suggestions down the manual form takes the address level by level", async ({ shop }) => {
  // Must come before any typing, so that the first search already fails and its popup offers the
  // way to the manual form.
  await shop.panel("change", { what: "outage", id: "suggestions", to: true });
  const first = await startNewAddress(shop);
  await first.line.fill("тверь");
  await first.popup.getByRole("button", { name: "ОБНОВИТЬ" }).click();

  const form = formOf(shop, "new_address_old");
  await form.introduce();
  // The levels open from the top down: without a region there is no city to search for.
  await expect(form.search("Город")).toBeDisabled();
  await form.save.click();
  await toast(shop, "Пожалуйста, введите регион");
  await form.field("Регион").click();
  await shop.page.getByRole("option", { name: "Область Тверская" }).click();
  await answer(shop, "СОХРАНИТЬ");
  await form.pick("Город", "тве", "г Тверь");
  await form.pick("Улица", "сме", 'ул Газеты "Смена"');
  await form.pick("Дом", "3", "д 3");
  await expect(form.postcode).toHaveValue("170002");

  // A look at a field changes nothing; a street that is typed over and not picked goes, and its house with it.
  await form.search("Улица").click();
  await form.search("Улица").press("Escape");
  await expect(form.search("Дом")).toHaveValue("д 3");
  // One letter in place of the chosen street, left without a pick, is enough to drop the house,
  // which belonged to the old street.
  await form.search("Улица").fill("с");
  await form.search("Улица").press("Escape");
  await expect(form.search("Дом")).toHaveValue("");
  await form.search("Улица").fill("сов");
  await expect(form.row("ул Советская")).toBeVisible();
  // Picks by keyboard alone. The row has to be visible first, or the arrow would have nothing to
  // move to.
  await form.search("Улица").press("ArrowDown");
  await form.search("Улица").press("Enter");
  await form.pick("Дом", "5", "д 5");
  await expect(form.postcode).toHaveValue("170100");
  // A dash is accepted where there is no flat number: the save goes through with it.
  await form.flat.fill("-");
  await form.save.click();

  await expect(confirmationOf(shop).page.getByText("Область Тверская, г Тверь, ул Советская, д 5")).toBeVisible();
  await payFor(shop, "Почта");
});

test("the address book: default, edit, delete", async ({ shop }) => {
  const saved = sentTo(shop, "address/update");
  await shop.enter({ open: "address_book_win", user: anna });
  const book = bookOf(shop);
  await expect(book.page.getByText("Максимальное количество адресов -15")).toBeVisible();
  await expect(book.card("Лесная")).toContainText("8495-1234567");
  // The new default must also move to the top of the list, so the first card is the one to check.
  await book.card("Норильск").getByRole("button", { name: "Выбрать по умолчанию" }).click();
  await expect(book.page.getByRole("listitem").first()).toContainText(/Норильск.*Адрес по умолчанию/);

  await book.card("Ромашково").getByRole("button", { name: "УДАЛИТЬ" }).click();
  await answer(shop, "ПОДТВЕРДИТЬ");
  await expect(book.page.getByRole("listitem")).toHaveCount(4);

  await book.card("ул Тверская").getByRole("button", { name: "ИЗМЕНИТЬ" }).click();
  const form = formOf(shop, "edit_address");
  await expect(form.flat).toHaveValue(/12$/);
  await form.field("Фамилия").fill("Sokolova");
  await expect(form.page.getByText("Пишите русскими буквами")).toBeVisible();
  await form.field("Фамилия").fill("Соколова");
  await expect(form.page.getByText("Пишите русскими буквами")).toHaveCount(0);
  await form.field("Фамилия").press("Enter");
  await expect(form.field("Имя")).toBeFocused();

  // A look at the address changes nothing; one that is typed over must be picked again.
  const close = form.page.getByRole("button", { name: "Закрыть" });
  await form.line.click();
  await close.click();
  await expect(form.flat).toHaveValue(/12$/);
  await expect(form.postcode).toHaveValue("125009");
  await form.line.fill("лесная 9");
  await close.click();
  await expect(form.popup).toContainText("Выберите адрес из списка");
  await form.popup.getByRole("button", { name: "ПОПРОБОВАТЬ СНОВА" }).click();
  // Flat and postcode belonged to the old house, so they go with it once the line is typed over;
  // keeping them would join "12" and "125009" to another street.
  await expect(form.flat).toHaveValue("");
  await expect(form.postcode).toHaveValue("");
  await form.pick("Укажите адрес", "лесная 9", "г Москва, ул Лесная, д 9");
  await form.flat.fill("5");
  await form.postcode.fill("127055");

  // Once a wrong number is mended, the first tap saves.
  await form.mobile.fill("+7912");
  // Leaving the field is what raises the complaint here; nothing has been saved yet.
  await form.flat.click();
  await toast(shop, "Пожалуйста, введите корректный номер телефона.");
  await form.mobile.fill("+79120000000");
  // This tap also takes the focus from the mended field. It has to count as a save all the same:
  // there is no second tap, and `saved` must hold exactly one request.
  await form.save.click();
  await expect(book.card("Соколова Анна Сергеевна")).toContainText("г Москва, ул Лесная, д 9, 5");
  expect(saved).toMatchObject([{ consignee: "Соколова Анна Сергеевна", building: "77010209", zipcode: "127055" }]);
});

test("a stored name and area code that are longer than one types today are mended letter by letter", async ({
  shop,
}) => {
  const person = { lastName: "Константинопольская-Дулина", areaCode: "84842", fixednumber: "212345" };
  // Lets the back end answer and replaces only the fields in `person`, so the rest of the address
  // stays real. It must be in place before the edit opens and reads the address.
  await shop.page.route("**/address/6001/**", async (route) => {
    const response = await route.fetch();
    const { resp, ...envelope } = await response.json();
    await route.fulfill({ json: { ...envelope, resp: [{ ...resp[0], ...person }] } });
  });
  await shop.enter({ open: "address_book_win", user: anna });
  await bookOf(shop).card("ул Тверская").getByRole("button", { name: "ИЗМЕНИТЬ" }).click();
  const form = formOf(shop, "edit_address");
  const { keyboard } = shop.page;
  const surname = form.field("Фамилия");
  await surname.click();
  // The 22nd character is the "у" of "Дулина". Backspace takes it out, and the "о" brings the name
  // from 25 characters back to 26, so the field must take a letter although the name stays over
  // its usual length.
  await surname.evaluate((input: HTMLInputElement) => input.setSelectionRange(22, 22));
  await keyboard.press("Backspace");
  await keyboard.insertText("о");
  await expect(surname).toHaveValue("Константинопольская-Долина");

  const areaCode = form.field("Домашний телефон");
  await areaCode.click();
  await keyboard.press("End");
  await keyboard.press("Backspace");
  await keyboard.press("Backspace");
  // Two digits off the end of 84842 would leave 848; the field is expected to show 48, without the
  // leading 8.
  await expect(areaCode).toHaveValue("48");
  // The address is there: its search stays closed.
  await keyboard.press("Enter");
  await keyboard.press("Enter");
  await expect(form.save).toBeVisible();
});

test("an edit that can't be read again stays open; then it goes on by hand", async ({ shop }) => {
  await shop.panel("change", { what: "outage", id: "suggestions", to: true });
  await shop.enter({ open: "address_book_win", user: anna });
  await bookOf(shop).card("Норильск").getByRole("button", { name: "ИЗМЕНИТЬ" }).click();
  const first = formOf(shop, "edit_address");
  await first.line.fill("москва");
  const refusal = { success: false, msg: "Адрес занят" };
  // Laid only after the edit has opened, so it meets the second reading of the address and not the
  // first. The refusal comes with status 200 and says so in its body, so the status alone would
  // not reveal it.
  await once(shop, "**/address/6005/**", (route) => route.fulfill({ json: refusal }));
  await first.popup.getByRole("button", { name: "ОБНОВИТЬ" }).click();
  await toast(shop, "Адрес занят");
  // The same button again, now with a real answer: the refusal must have left the popup in place.
  // The names are carried over to the manual form, while the address is chosen anew from the
  // region down.
  await first.popup.getByRole("button", { name: "ОБНОВИТЬ" }).click();

  const form = formOf(shop, "edit_address_old");
  await expect(form.field("Фамилия")).toHaveValue("Королёва");
  await form.field("Регион").click();
  await shop.page.getByRole("option", { name: "Край Красноярский" }).click();
  await answer(shop, "СОХРАНИТЬ");
  await form.pick("Город", "нор", "г Норильск");
  await form.pick("Улица", "тал", "ул Талнахская");
  await form.pick("Дом", "2", "д 2");
  await form.flat.fill("8");
  await form.save.click();
  await expect(bookOf(shop).card("Норильск")).toContainText("Край Красноярский, г Норильск, ул Талнахская, д 2, 8");
});

test("twenty addresses are the limit, in the book and on the confirmation", async ({ shop }) => {
  const { ectoken } = await shop.panel("token", { phone: anna });
  const data = { lastName: "А", firstName: "Б", mobilenumber: "+79120000000", state: "7700", streetName: "ул Лесная" };
  // Anna starts with five addresses, so counting from 5 to 19 adds fifteen and makes twenty. They
  // go straight to the back end with a token from the panel, which spares filling the form fifteen
  // times.
  for (let count = 5; count < 20; count++) {
    const headers = { Authorization: `bearer${ectoken}` };
    await shop.page.request.post("/ru/estore/pelma-ur-service/customer/address/insert", { data, headers });
  }
  const order = await confirm(shop, [scarf]);
  await order.button("Изменить").click();
  await expect(order.button("ПОКАЗАТЬ ЕЩЕ")).toBeVisible();
  // The confirmation hides the button at the limit; the book keeps it, disabled, and explains why.
  await expect(order.button("ДОБАВИТЬ АДРЕС")).toBeHidden();

  await shop.enter({ open: "address_book_win", user: anna });
  const book = bookOf(shop);
  await expect(book.page.getByText("Вы добавили максимальное количество адресов.")).toBeVisible();
  await expect(book.add).toBeDisabled();
  // One deletion leaves nineteen, and the button must come back without the book being opened
  // again.
  await book.card("Норильск").getByRole("button", { name: "УДАЛИТЬ" }).click();
  await answer(shop, "ПОДТВЕРДИТЬ");
  await expect(book.add).toBeEnabled();
});

test("after an edit of the order's address its carrier is stored anew", async ({ shop }) => {
  const order = await confirm(shop, [scarf]);
  await chooseCarrier(shop);
  await order.button("Изменить").click();
  await order.button("Изменить").first().click();
  // Starts after the first choice of a carrier, so the request of that choice is not counted.
  const stored = sentTo(shop, "updateTempOtherInfo");
  const form = formOf(shop, "edit_address");
  await form.pick("Укажите адрес", "невский 1", "г Санкт-Петербург, Невский пр-кт, д 1");
  await form.flat.fill("3");
  await form.save.click();
  await expect(order.choice(/Невский/)).toBeChecked();
  // The outer list holds the requests, the inner one is the body of the single request expected.
  // No carrier is tapped after the edit, so the app must send this by itself, with the postcode of
  // the new address.
  await expect
    .poll(() => stored)
    .toMatchObject([[{ planExpressCompany: "DPD", zipCode: "191186", dpdId: "49694167" }]]);
});

test("the book waits for its writes, and shows nothing as true that one may have changed", async ({ shop }) => {
  await shop.enter({ open: "address_book_win", user: anna });
  const { page, card } = bookOf(shop);
  const cards = page.getByRole("listitem");
  // Not awaited here: the promise settles only when the deletion is sent, which takes the taps
  // below. Until the test lets the request go, the book stays in the middle of its write.
  const deletion = holdFirst(shop, "**/address/delete/**");
  await button(card("Ромашково"), "УДАЛИТЬ").click();
  await answer(shop, "ПОДТВЕРДИТЬ");
  await expect(button(shop.screen("address_book_win"), "Назад")).toBeHidden();
  await unanswered(await deletion);
  // The deletion was carried out but its answer was lost. Four cards can only come from reading
  // the list again.
  await expect(cards).toHaveCount(4);

  await once(shop, "**/address/default/**", unanswered);
  // The reading that follows the lost answer fails too. The book then can't know which address is
  // the default, so it must show no cards rather than the old ones.
  await once(shop, "**/address/list/**", lost);
  await button(card("Норильск"), "Выбрать по умолчанию").click();
  await expect(cards).toHaveCount(0);
  await button(page, "ПОВТОРИТЬ").click();
  await expect(cards.first()).toContainText(/Норильск.*Адрес по умолчанию/);

  await once(shop, "**/address/update/**", unanswered);
  await button(card("ул Тверская"), "ИЗМЕНИТЬ").click();
  const form = formOf(shop, "edit_address");
  await form.field("Фамилия").fill("Соколова");
  await form.save.click();
  // The edit never learns that its save succeeded. On the way back the book must still show the
  // new surname, so it can't rely on the edit to report a change.
  await goBack(shop, "edit_address_win");
  await expect(card("ул Тверская")).toContainText("Соколова");
});

test("a new address outlives a refusal, a sign-in and a lost answer, and is saved once", async ({ shop }) => {
  await shop.enter({ open: "address_book_win", user: gleb });
  await bookOf(shop).add.click();
  const form = formOf(shop, "new_address");
  await form.introduce();
  await form.pick("Укажите адрес", "тверская 7", "г Москва, ул Тверская, д 7");
  await form.flat.fill("5");
  // Lays one trouble and taps save into it. Wait for the outcome before the next call, or the new
  // trouble may meet the wrong request.
  async function saveWith(trouble: (route: Route) => Promise<void>): Promise<void> {
    await once(shop, "**/address/insert/**", trouble);
    await form.save.click();
  }

  await saveWith(refusing("Адресов слишком много"));
  await toast(shop, "Адресов слишком много");
  // Answered here without reaching the back end, so nothing is stored. The form must keep its
  // entries through the sign-in, as nothing is filled in again afterwards.
  await saveWith((route) => route.fulfill({ status: 401 }));
  await signInAs(shop, gleb);
  // Unlike the two troubles before, this save is carried out; only the answer is missing. The next
  // tap therefore repeats a save that has already happened.
  await saveWith(unanswered);
  await toast(shop, "Ошибка запроса");
  await form.save.click();
  await toast(shop, "Ваш адрес был успешно сохранен.");
  // A list of patterns also fixes the number of items: a second copy of the address would fail
  // here.
  await expect(bookOf(shop).page.getByRole("listitem")).toHaveText([/Орлов Глеб.*д 7, 5/]);
});
