/** The balance of pre-sale orders, as its customer reaches and reads it. */
import { confirmationOf } from "./confirmation";
import { answer } from "./customer";
import { expect, type Shop } from "./road";

export function balanceOf(shop: Shop) {
  const checkout = confirmationOf(shop, "settlement_stage2_frm");
  const sheet = checkout.page.getByRole("dialog");
  // `place` must stay below the spread: it replaces the «Продолжить» button that `confirmationOf`
  // gives.
  return {
    ...checkout,
    sheet,
    place: checkout.button("SUBMIT ORDER"),
    card: (name: string) => checkout.page.getByRole("article", { name }),
    async chooseGift() {
      await checkout.button("Please select color and size").click();
      await sheet.getByRole("button", { name: "Молочный" }).click();
      // Without `exact`, "M" would match CONFIRM as well, because names are otherwise compared by
      // substring and regardless of case.
      await sheet.getByRole("button", { name: "M", exact: true }).click();
      await sheet.getByRole("button", { name: "CONFIRM" }).click();
    },
  };
}

export const balancePageOf = (shop: Shop) => confirmationOf(shop, "order_details_stage2_frm");

/** From the app's home through its menu to the checkout of these orders. */
export async function openBalance(shop: Shop, orderIds: string[]) {
  await shop.home.getByRole("button", { name: "Меню" }).click();
  await shop.page.getByRole("button", { name: "Оплата остатка" }).click();
  const offer = shop.page.getByRole("region", { name: "Оплата остатка" });
  // `all()` below doesn't wait for anything; run before the region shows, it could find no boxes
  // and leave ticks standing.
  await expect(offer).toBeVisible();
  // Clears every box first, so that just the orders in `orderIds` go to the checkout, whatever was
  // ticked beforehand. Boxes already clear stay so.
  for (const tick of await offer.getByRole("checkbox").all()) await tick.uncheck();
  for (const id of orderIds) await offer.getByRole("checkbox", { name: id }).check();
  await answer(shop, "Продолжить");
  return balanceOf(shop);
}
