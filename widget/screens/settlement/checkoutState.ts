/** The checkout's state: the orders as the back end holds them, and the choices that are sent only with the placing. */
import { computed, signal } from "@preact/signals";
import type { OrderInvoice } from "../../records/checkout";
import type { ShippingAddress } from "../../records/customer";
import type { GiftChoice } from "../../records/goods";
import { app } from "../../script/app";
import { addressStore } from "../../shop/addresses/addressStore";
import { noInvoice } from "../../shop/checkout/placing/formalOrder";
import { startedOrders, tempOrders } from "../../shop/checkout/tempOrders/tempOrders";
import { appliedCoupon } from "../../shop/coupons/appliedCoupon";
import { cardsOf, type ToldCarrier } from "./cards";

export const params = app.params("settlement_win");
export const stored = tempOrders(startedOrders(params.resp));

/** Only courier and pick-up orders get a card, so only these are summed and placed. */
export const orders = computed(() =>
  stored.orders.value.filter(({ distribution }) => distribution === "EXPRESS" || distribution === "PICKUP"),
);

const carriers = signal<ReadonlyMap<string, ToldCarrier>>(new Map());
export const cards = computed(() => cardsOf(orders.value, carriers.value, Date.now()));

export const gifts = signal<readonly GiftChoice[]>(params.selectedGifts ?? []);
export const invoice = signal<OrderInvoice>(noInvoice);
/** Passed to the courier's page, which reads the book itself if it has not come here. */
export const addressBook = signal<ShippingAddress[]>();
/** Orders whose coupon the customer has just taken away. */
export const declined = signal<readonly string[]>([]);

export function setCarrier(tempId: string, told: ToldCarrier | undefined): void {
  const next = new Map(carriers.peek());
  if (told) next.set(tempId, told);
  else next.delete(tempId);
  carriers.value = next;
}

/** Reads the orders anew; coupons, gifts and carriers stay as they were chosen. */
export async function refreshOrders(): Promise<void> {
  if (!(await stored.read())) return;
  for (const order of orders.peek()) {
    if (appliedCoupon(order)) stored.keepCoupon(order.tempId, order.couponId);
  }
}

/** Like `refreshOrders`, and also forgets which coupons were just removed. */
export function readOrders(): Promise<void> {
  declined.value = [];
  return refreshOrders();
}

export function decline(tempId: string): void {
  declined.value = [...declined.peek(), tempId];
}

export async function loadAddresses(): Promise<void> {
  addressBook.value = await addressStore.load();
}

export async function removeCoupon(tempId: string): Promise<void> {
  if (await stored.setCoupon(tempId, "")) decline(tempId);
}
