/** Every field for a phone takes what people in Russia type or paste, key by key. */
import type { Locator } from "@playwright/test";
import { annasOrder } from "../demo/backend/orders/numbers";
import type { TempOrder } from "../widget/records/checkout";
import type { ReplyEnvelope } from "../widget/records/envelope";
import { formOf } from "./steps/addressForm";
import { balancePageOf, openBalance } from "./steps/balance";
import { confirm, confirmationOf, confirmPickup, dresses, inKhodynsky, inKievsky, scarf } from "./steps/confirmation";
import { button } from "./steps/customer";
import { sentTo } from "./steps/network";
import { findOrder } from "./steps/orders";
import { anna, boris, expect, type Shop, test } from "./steps/road";

/**
 * Returns an opener and not a field, so the table below can list the pages without a shop. The
 * name gives both the window that is entered and the frame that holds the field.
 */
const signInField = (name: string) => async (shop: Shop) => {
  await shop.enter({ open: `${name}_win` });
  return shop.screen(`${name}_frm`).getByLabel("Номер телефона");
};

async function ofVoucher(shop: Shop) {
  await shop.enter({ open: "my_order_form_win", user: anna });
  await button(await findOrder(shop, 13), "ЗАБРАТЬ ЗАКАЗ").click();
  const voucher = shop.screen("pick_proof_details_frm");
  await button(voucher, "ОТПРАВИТЬ КОД ПОВТОРНО").click();
  return voucher.getByRole("textbox");
}

async function ofAddress(shop: Shop) {
  await shop.enter({ open: "address_book_win", user: anna });
  await button(shop.screen("address_book_frm"), "ДОБАВИТЬ АДРЕС").click();
  return formOf(shop, "new_address").mobile;
}

async function ofStore(shop: Shop) {
  const { page } = await confirmPickup(shop, { ...dresses, ...inKievsky });
  return page.getByLabel("Тел.");
}

async function ofPoint(shop: Shop) {
  // The switch that offers points is stored by a window that the host has launched.
  await shop.enter({ open: "address_book_win", user: boris });
  // The key is matched by its end, as it is stored with something before it. Confirming before the
  // switch is there could bring up a page without the field for a point.
  await shop.page.waitForFunction(() => Object.keys(localStorage).some((key) => key.endsWith("pickUpPointSwitch")));
  await confirm(shop, [scarf], boris);
  return confirmationOf(shop).page.getByRole("textbox", { name: "Номер телефона" });
}

/** From now on the back end tells orders to be confirmed as `change` has them. */
const orderedAs = (shop: Shop, change: (order: TempOrder) => TempOrder) =>
  shop.page.route("**/queryForTempOrders/*", async (route) => {
    // The real answer is fetched and only its orders are changed, so the rest of the envelope
    // stays as the back end sent it.
    const json: ReplyEnvelope<TempOrder> = await (await route.fetch()).json();
    await route.fulfill({ json: { ...json, resp: json.resp.map(change) } });
  });

async function ofBalance(shop: Shop) {
  // The change is in place before the balance is opened, so its order is read as one for pick-up
  // and shows the recipient's field.
  await orderedAs(shop, (order) => ({ ...order, distribution: "PICKUP" }));
  await shop.enter({ user: anna });
  const { card } = await openBalance(shop, [annasOrder(25)]);
  await card("Pick-up").getByRole("button").first().click();
  return balancePageOf(shop).page.getByLabel("Тел.");
}

/**
 * The third value is how the field shows one and the same number, 9123456780. The four sign-in
 * pages leave the country code out and group the digits; the other fields show +7 and plain
 * digits.
 */
const fields: [string, (shop: Shop) => Promise<Locator>, string][] = [
  ["sign-in", signInField("login"), "(912) 345-67-80"],
  ["SMS sign-in", signInField("login_cmc"), "(912) 345-67-80"],
  ["registration", signInField("register"), "(912) 345-67-80"],
  ["recovery", signInField("forgetpswd"), "(912) 345-67-80"],
  ["voucher", ofVoucher, "+79123456780"],
  ["address form", ofAddress, "+79123456780"],
  ["recipient in a store", ofStore, "+79123456780"],
  ["recipient at a point", ofPoint, "+79123456780"],
  ["recipient of a balance", ofBalance, "+79123456780"],
];

/**
 * Ten digits alone, with the trunk 8, with the code 7, and fully written out. Each must come to
 * the same number, so a leading 8 or 7 may not be kept as its first digit.
 */
const typed = ["9123456780", "89123456780", "79123456780", "+7 (912) 345-67-80"];
/**
 * The second text has invisible direction marks around it and non-breaking hyphens inside, which
 * can come along when a number is copied.
 */
const pasted = ["8 912 345-67-80", "\u202a+7 912 345\u201167\u201180\u202c"];

for (const [name, open, shown] of fields) {
  test(`${name}: a phone is taken as it is typed or pasted`, async ({ page, shop }) => {
    const field = await open(shop);
    for (const number of typed) {
      await field.fill("");
      await field.pressSequentially(number);
      // Soft checks let the test go on, so one run shows every spelling that a field gets wrong.
      await expect.soft(field, `${number} typed`).toHaveValue(shown);
    }
    await field.selectText();
    await field.pressSequentially("89123456780");
    await expect.soft(field, "typed over a number").toHaveValue(shown);
    for (const number of pasted) {
      await field.fill(number);
      await expect.soft(field, `${number} pasted over a number`).toHaveValue(shown);
      await field.fill("");
      // insertText brings the whole text in one input event without key presses, as pasting does.
      // It goes to the focused element, and the fill before it has left the focus in this field.
      await page.keyboard.insertText(number);
      await expect.soft(field, `${number} pasted`).toHaveValue(shown);
    }

    // The caret goes right behind the 5: position 9 in "(912) 345-67-80" and 8 in "+79123456780".
    const afterFive = shown.indexOf("5") + 1;
    await field.evaluate((input: HTMLInputElement, caret) => input.setSelectionRange(caret, caret), afterFive);
    // The number is already full. With the 0 refused, Backspace removes the 5 and the last key
    // puts it back, provided that the caret has kept its place through all three keys.
    for (const key of ["0", "Backspace", "5"]) await field.press(key);
    await expect.soft(field, "one digit typed anew").toHaveValue(shown);
  });
}

test("an address form sends mobile and landline as they were typed, whatever stood before them", async ({ shop }) => {
  const saved = sentTo(shop, "address/insert");
  const mobile = await ofAddress(shop);
  const form = formOf(shop, "new_address");
  await form.introduce();
  await mobile.fill("");
  await mobile.pressSequentially("89123456780");
  const landline = form.field("Домашний телефон");
  await landline.focus();
  // The keys go to the page and not to the field, because the focus moves on while typing. Of
  // 84951234567 the 8 is dropped, 495 stays in the code and 1234567 lands in the number.
  for (const key of "84951234567") await shop.page.keyboard.press(key);
  await expect(landline).toHaveValue("495");
  await expect(form.page.locator("#landline")).toHaveValue("1234567");
  await form.page.locator("#landline").fill("765-43-21");

  await form.pick("Укажите адрес", "тверская 7", "г Москва, ул Тверская, д 7");
  await form.flat.fill("12");
  await form.save.click();
  // The saving is polled, as the request may leave after the tap has returned. The code gets its 8
  // back, 495 to 8495, and the hyphens of 765-43-21 are taken out.
  await expect
    .poll(() => saved)
    .toMatchObject([{ mobilenumber: "+79123456780", areaCode: "8495", fixednumber: "7654321" }]);
});

// The first phone is shown without its hyphen. The second has a foreign code and must not be
// forced into a Russian number.
for (const [stored, shown] of [
  ["+7-9123456789", "+79123456789"],
  ["+85291234567", "+85291234567"],
] as const) {
  test(`a recipient's phone that is stored as ${stored} is ${shown}, and unchanged`, async ({ shop }) => {
    const written = sentTo(shop, "updateTempOrderAddress");
    await orderedAs(shop, (order) => ({
      ...order,
      orders: order.orders.map((part) => ({ ...part, userPhone: stored })),
    }));
    const { page, place } = await confirmPickup(shop, { ...dresses, ...inKhodynsky });
    // The tap gives the field the focus, so the tap on place takes it away again. That must not
    // write the shown form over the stored one.
    await page.getByLabel("Тел.").click();
    await expect(page.getByLabel("Тел.")).toHaveValue(shown);
    await place.click();
    await expect(button(shop.page, /^Оплатить/)).toBeVisible();
    // Leaving the field has stored the person, with the phone as it was.
    expect(written).toMatchObject([{ contact: { userPhone: stored } }]);
  });
}
