import { computed, signal } from "@preact/signals";
import type { GiftChoice } from "../../records/goods";
import { app } from "../../script/app";
import { direct, order } from "../../shop/checkout/confirmation/confirmation";
import { missingGift, upsertGift } from "../../shop/gifts/gifts";

/** Gifts chosen here or already in the cart. */
export const gifts = signal<readonly GiftChoice[]>(app.params("order_details_ems_win").selectedGifts ?? []);

export const offers = computed(() => order.value?.giftActivities ?? []);
/** A gift whose colour and size are not chosen yet. */
export const openGift = computed(() => missingGift(offers.value, gifts.value));

export function chooseGift(choice: GiftChoice): void {
  gifts.value = upsertGift(gifts.peek(), choice);
  if (!direct) app.events.send("giftSelChange", { theSelGifts: choice, selectedGifts: [...gifts.peek()] });
}
