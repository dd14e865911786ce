/*
 * Walks the customer anna through pickup vouchers in a browser, with orders 12 and 13 as fixtures.
 * Each test enters the shop once, and its later steps build on the screen and the back-end state
 * that the earlier ones left. Request recorders start before the entry, so that the first query
 * counts too. Failing answers are put in place just before the tap that meets them. Expected texts
 * are the Russian ones that the customer reads.
 */
import { annasOrder } from "../demo/backend/orders/numbers";
import * as api from "../widget/script/backend/endpoints";
import { button, fact, goBack, signInAs } from "./steps/customer";
import { lost, once, pathOf, refusing, sentTo, sessionOver, unheard } from "./steps/network";
import { findOrder, listOf, openDetails } from "./steps/orders";
import { anna, expect, type Shop, test } from "./steps/road";
import { scanQrCode } from "./steps/scanner";

const qrCode = "QR-код для получения заказа";

test("a store order: ready, its code scanned, a new one for another phone, collected", async ({ page, shop }) => {
  // Moves order 12 on at the back end while the page stays open, so a screen has to be read again
  // to show the new state.
  const step = (name: string) => shop.panel("step", { id: annasOrder(12), step: name });
  const searches = sentTo(shop, api.searchOrderInfoThreeMonths.path);
  await shop.enter({ open: "my_order_form_win", user: anna });
  const card = await findOrder(shop, 12);
  await openDetails(card);
  const details = shop.screen("my_order_details_pickup_frm");
  await expect(fact(details, "Статус")).toHaveText("Собирается");
  // The status is awaited first: on a screen still loading, a count of 0 would pass at once and
  // prove nothing.
  await expect(button(details, "ЗАБРАТЬ ЗАКАЗ")).toHaveCount(0);
  await step("ready");
  await goBack(shop, "my_order_details_pickup_win");
  await button(card, "ЗАБРАТЬ ЗАКАЗ").click();

  const voucher = shop.screen("pick_proof_details_frm");
  const codes = voucher.getByRole("listitem");
  await expect(fact(voucher, "Адрес магазина")).toHaveText(/^Город Москва г Москва ул Большая/);
  const first = await scanQrCode(codes.getByRole("img", { name: qrCode }));
  // The number read from the image must equal the printed one, and the array of one entry also
  // demands that there is a single voucher.
  await expect(codes).toHaveText([`Готов к получениюКод：${first}`]);

  const change = async (phone: string) => {
    // `pressSequentially` adds to what the field holds, so the number of an earlier attempt is
    // cleared first.
    await voucher.getByRole("textbox").fill("");
    await voucher.getByRole("textbox").pressSequentially(phone);
    await button(voucher, "ПРОДОЛЖИТЬ").click();
  };
  await button(voucher, "ОТПРАВИТЬ КОД ПОВТОРНО").click();
  // Ten digits, one short of the eleven in 89990001122.
  await change("8999000112");
  await expect(page.getByText("Пожалуйста, введите правильный номер телефона.")).toBeVisible();
  // The refusal is used up by the next attempt, so the same number goes through when it is sent
  // again below.
  await once(shop, pathOf(api.updatePickupPhone), refusing("Номер занят"));
  await change("89990001122");
  await expect(page.getByText("Введенный вами номер мобильного телефона")).toBeVisible();
  await button(voucher, "ОТПРАВИТЬ КОД ПОВТОРНО").click();
  await change("89990001122");
  // The new voucher stands on top, and the one below still carries the number scanned before, now
  // as invalid.
  await expect(codes).toHaveText([/^Готов к получению/, new RegExp(`^НедействительныйКод：${first}`)]);
  // Typed with a leading 8, shown with +7: 89990001122 becomes +79990001122.
  await expect(fact(voucher, "Тел.").first()).toHaveText("+79990001122");
  await button(voucher, qrCode).click();
  await expect(voucher.getByRole("dialog", { name: qrCode }).locator("img")).toHaveCSS("width", "390px");
  await button(voucher, "Закрыть").click();

  // A voucher changes nothing in the order list.
  await step("collect");
  await goBack(shop, "pick_proof_details_win");
  await button(card, "ЗАБРАТЬ ЗАКАЗ").click();
  await expect(fact(voucher, "Статус заказа")).toHaveText("Выдан");
  // The pattern covers both the button that sends a new code and the one that enlarges the QR
  // code.
  await expect(button(voucher, /ПОВТОРНО|QR/)).toHaveCount(0);
  // Counted from the entry on, so a search set off by going back from the voucher would make a
  // third.
  expect(searches).toHaveLength(2);
  await button(voucher, "ТЦ Киевский").click();
  await expect(shop.screen("store_details_frm").getByText("ТЦ Киевский").first()).toBeVisible();
});

/** Opens the voucher of an order that waits in its store, and types another phone for it. */
async function typeNewPhone(shop: Shop) {
  await shop.enter({ open: "my_order_form_win", user: anna });
  await button(await findOrder(shop, 13), "ЗАБРАТЬ ЗАКАЗ").click();
  const voucher = shop.screen("pick_proof_details_frm");
  await button(voucher, "ОТПРАВИТЬ КОД ПОВТОРНО").click();
  await voucher.getByRole("textbox").fill("+79990001122");
  // Nothing is sent yet: the caller first sets up its failing answers, then taps ПРОДОЛЖИТЬ.
  return voucher;
}

// The phone is written before the code is made. Without the first answer no code is asked for, so
// one voucher remains; without the second there are two. The write itself takes effect in both
// rows, as the new phone shows after the reread.
for (const [name, write, codes] of [
  ["updatePickupPhone", api.updatePickupPhone, [/^Готов к получению/]],
  ["createNewCode", api.createNewCode, [/^Готов к получению/, /^Недействительный/]],
] as const) {
  test(`without the answer of ${name}, no code and no phone is shown until the voucher is read again`, async ({
    page,
    shop,
  }) => {
    const voucher = await typeNewPhone(shop);
    await page.route(pathOf(write), unheard);
    // Set after the voucher was opened, or that first read would use it up. It spoils the reread
    // that follows the unanswered write; the tap on ПОВТОРИТЬ then gets a real answer.
    await once(shop, pathOf(api.queryForPickupCode), lost);
    await button(voucher, "ПРОДОЛЖИТЬ").click();
    await expect(voucher.getByRole("button")).toHaveText(["ПОВТОРИТЬ"]);
    await button(voucher, "ПОВТОРИТЬ").click();
    await expect(voucher.getByRole("listitem")).toHaveText([...codes]);
    await expect(fact(voucher, "Тел.").first()).toHaveText("+79990001122");
  });
}

test("a phone that was typed for a new code outlasts a sign-in", async ({ shop }) => {
  const voucher = await typeNewPhone(shop);
  await once(shop, pathOf(api.updatePickupPhone), sessionOver);
  await button(voucher, "ПРОДОЛЖИТЬ").click();
  await signInAs(shop, anna);
  // The phone isn't typed again: this second tap sends what the field kept through the sign-in.
  await button(voucher, "ПРОДОЛЖИТЬ").click();
  await expect(voucher.getByRole("listitem")).toHaveCount(2);
  await expect(fact(voucher, "Тел.").first()).toHaveText("+79990001122");
});

test("the voucher list searches by one thing, and starts afresh only after a voucher", async ({ page, shop }) => {
  const queries = sentTo(shop, api.queryForUserCodes.path);
  await shop.enter({ open: "pick_proof_win", user: anna });
  const list = listOf(shop, "pick_proof_frm");
  // One of the two has not reached its store yet.
  await expect(list.count).toHaveText("Всего самовывозов 2");
  await expect(list.cards).toHaveCount(1);

  await list.search(() => list.page.getByRole("combobox", { name: "Статус заказа" }).selectOption("По статусу"));
  await list.scrollTo(20);
  await list.page.getByRole("combobox", { name: "Искать" }).selectOption("По номеру заказа");
  // The sign and the space before the number are dropped: the query expected at the end holds the
  // bare number.
  await list.search(() => list.page.getByRole("searchbox").fill(`№ ${annasOrder(13)}`));
  await expect(list.cards).toHaveText([/Готов к выдаче/]);
  // Changing the field brings a prompt for a store name and no request; the query goes out on
  // Enter.
  await list.search(() => list.page.getByRole("combobox", { name: "Искать" }).selectOption("По названию магазина"));
  await expect(page.getByText("Введите название магазина")).toBeVisible();
  await list.page.getByRole("searchbox").fill("Войковский");
  await list.page.getByRole("searchbox").press("Enter");
  await expect(list.cards).toHaveText([/Истек срок выдачи/]);

  await button(list.cards, "ПОДРОБНОЕ ОПИСАНИЕ").click();
  await expect(fact(shop.screen("my_order_details_pickup_frm"), "Статус")).toHaveText("Закрыт");
  await goBack(shop, "my_order_details_pickup_win");
  await button(list.cards, /Войковский/).click();
  await expect(fact(shop.screen("pick_proof_details_frm"), "Статус заказа")).toHaveText("Истек срок выдачи");
  await goBack(shop, "pick_proof_details_win");
  // Back from the voucher, the store search is gone and the waiting order is listed again.
  await expect(list.cards).toHaveText([/Готов к выдаче/]);
  const nothing = { orderId: "", status: "", storeName: "" };
  const waiting = { ...nothing, status: "UNPICKED" };
  const searches = [
    { ...nothing, orderId: annasOrder(13) },
    { ...nothing, storeName: "Войковский" },
  ];
  // The entry asks for waiting vouchers, and lifting the status and scrolling send three empty
  // filters. Each search then fills one field and blanks the others. Going back from the order
  // details adds no query; going back from the voucher adds the last one, equal to the first.
  expect(queries).toEqual([waiting, {}, {}, {}, ...searches, waiting]);
});
