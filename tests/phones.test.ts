/** Every field for a phone takes what people in Russia type or paste, key by key. */
import type { Locator } from "@playwright/test";
import { annasOrder } from "../demo/backend/orders/numbers";
import type { TempOrder } from "../widget/records/checkout";
import type { ReplyEnvelope } from "../widget/records/envelope";
import { formOf } from "./steps/addressForm";
import { balancePageOf, openBalance } from "./steps/balance";
import { confirm, confirmationOf, confirmPickup, dresses, inKievsky, scarf } from "./steps/confirmation";
import { button } from "./steps/customer";
import { findOrder } from "./steps/orders";
import { anna, boris, expect, type Shop, test } from "./steps/road";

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
  await shop.page.waitForFunction(() => Object.keys(localStorage).some((key) => key.endsWith("pickUpPointSwitch")));
  await confirm(shop, [scarf], boris);
  return confirmationOf(shop).page.getByRole("textbox", { name: "Номер телефона" });
}

async function ofBalance(shop: Shop) {
  await shop.page.route("**/queryForTempOrders/*", async (route) => {
    const json: ReplyEnvelope<TempOrder> = await (await route.fetch()).json();
    await route.fulfill({ json: { ...json, resp: json.resp.map((order) => ({ ...order, distribution: "PICKUP" })) } });
  });
  await shop.enter({ user: anna });
  const { card } = await openBalance(shop, [annasOrder(25)]);
  await card("Pick-up").getByRole("button").first().click();
  return balancePageOf(shop).page.getByLabel("Тел.");
}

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

for (const [name, open, shown] of fields) {
  test(`${name}: a phone is taken as it is typed or pasted`, async ({ page, shop }) => {
    const field = await open(shop);
    for (const typed of ["9123456780", "89123456780", "79123456780", "+7 (912) 345-67-80"]) {
      await field.fill("");
      await field.press("End");
      await field.pressSequentially(typed);
      await expect.soft(field, `${typed} typed`).toHaveValue(shown);
      await field.press("ControlOrMeta+a");
      await field.pressSequentially(typed);
      await expect.soft(field, `${typed} typed over it`).toHaveValue(shown);
    }
    for (const pasted of ["8 912 345-67-80", "\u202a+7 912 345\u201167\u201180\u202c"]) {
      await field.fill(pasted);
      await expect.soft(field, `${pasted} pasted over it`).toHaveValue(shown);
      await field.fill("");
      await field.press("End");
      await page.keyboard.insertText(pasted);
      await expect.soft(field, `${pasted} pasted`).toHaveValue(shown);
    }

    await field.press("End");
    for (const _ of "780") await field.press("ArrowLeft");
    await field.press("5");
    await field.press("Backspace");
    await field.press("6");
    await expect.soft(field, "one digit replaced in the middle").toHaveValue(shown);
  });
}
