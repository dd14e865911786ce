/**
 * How the order is paid and who brings it. The two hang together: not every carrier takes money at the door, and what
 * one costs depends on it. Both are stored in one go, and shown once the back end has them.
 */

import { batch, computed, signal } from "@preact/signals";
import type { CarrierOption, PayMethod } from "../../records/checkout";
import type { ShippingAddress } from "../../records/customer";
import { app } from "../../script/app";
import { whileCovered } from "../../script/page/loadingCover";
import { isPrepaidOnly } from "../../shop/cart/isPrepaidOnly";
import { askCarriers } from "../../shop/checkout/carriers/carrierOffer";
import { offeredCarriers } from "../../shop/checkout/carriers/carriers";
import { direct, order, reportAmounts, stored } from "../../shop/checkout/confirmation/confirmation";
import type { Written } from "../../shop/checkout/tempOrders/tempOrders";
import { atPoint, confirmed, home, pointMissing } from "./homeAddress";

type Offer =
  | { state: "asking" | "failed" }
  /** The carriers that bring the order to its present address when it is paid as the customer wants. */
  | { state: "known"; carriers: CarrierOption[]; dpdId: string };

export const offer = signal<Offer>({ state: "asking" });
/** Something in the order can't be paid on delivery. */
export const prepaidOnly = signal(false);

const wanted = signal<PayMethod>();
/** How the customer wants to pay: stored with the order as soon as it has a carrier for that. */
export const payMethod = computed(() => {
  const method = (atPoint.value ? undefined : wanted.value) ?? order.value?.payMethod;
  return method === "cash" ? "cash" : "online";
});

/** The carrier that the order has, as it is offered now. */
export const carrier = computed(() => {
  const shown = order.value;
  if (offer.value.state !== "known" || shown?.payMethod !== payMethod.value) return undefined;
  return offer.value.carriers.find(({ expressCompany }) => expressCompany === shown.orders[0]?.planExpressCompany);
});

const { queryStock } = app.params("order_details_ems_win");
/** The newest question for carriers: only its answer counts. */
let newest: { method: PayMethod } | undefined;
/** The carrier that the order had last: it comes back with the first offer that has it again. */
let last = "";

/**
 * Asks who brings the order when it is paid this way, and stores its carrier anew if it is among them: days, postcode and
 * city may be others now. False when that did not come through; nothing when a newer question has taken over.
 */
async function settle(method: PayMethod): Promise<boolean | undefined> {
  const shown = order.peek();
  if (!shown) return false;
  const question = { method };
  newest = question;
  const overlay = offer.peek().state === "known" ? "cover" : "none";
  const answer = await askCarriers({ order: shown, payMethod: method, products: queryStock, overlay });
  if (question !== newest) return undefined;
  if (!answer) return false;

  const carriers = offeredCarriers(answer.options, shown, method);
  last = shown.orders[0]?.planExpressCompany || last;
  const kept = carriers.find(({ expressCompany }) => expressCompany === last);
  const show = () =>
    batch(() => {
      wanted.value = method;
      offer.value = { state: "known", carriers, dpdId: answer.dpdId };
    });
  // Where nothing is chosen, nothing is shown too early, and the customer may choose meanwhile.
  const nothingNew = !kept && method === shown.payMethod;
  if (nothingNew) show();
  const written = await store(method, kept, answer.dpdId, nothingNew ? "silently" : undefined);
  if (question !== newest) return undefined;
  if (written === "failed" && !nothingNew) return false;
  show();
  if (!kept) app.events.send("unSelDelivery");
  if (written === "stored") report(kept);
  return true;
}

function store(
  method: PayMethod,
  chosen: CarrierOption | undefined,
  dpdId: string,
  how?: "silently",
): Promise<Written> {
  const { tempId = "" } = order.peek() ?? {};
  const zipCode = home.peek()?.zipcode ?? "";
  return stored.setDelivery(tempId, { payMethod: method, carrier: chosen, dpdId, zipCode }, how);
}

/** A checkout hears who brings the order, and reads it again: address and fee may be new as well. */
function report(chosen?: CarrierOption): void {
  reportAmounts();
  if (!direct) app.events.send("addressInfo", chosen ? { carryersModel: chosen } : {});
}

/** A point has its own carrier: none that is still being asked for may be stored after it. True if one was. */
export function dropOffer(): boolean {
  newest = undefined;
  return offer.peek().state === "asking";
}

/** The customer wants a point and has none: without its carrier the order can't go home unnoticed. */
export async function withdrawCarrier(): Promise<void> {
  dropOffer();
  app.events.send("unSelDelivery");
  const known = offer.peek();
  last = order.peek()?.orders[0]?.planExpressCompany || last;
  const dpdId = known.state === "known" ? known.dpdId : "";
  if ((await store(payMethod.peek(), undefined, dpdId, "silently")) === "stored") report();
}

/** The carriers shown so far are no choice any more, whatever comes of the new question. */
export function refreshOffer(): void {
  cashCheck = checkCash();
  offer.value = { state: "asking" };
  dropOffer();
  offerAsked = askOffer();
}

async function askOffer(): Promise<void> {
  if (!home.peek() || pointMissing.peek()) return;
  const through = await settle(prepaidOnly.peek() ? "online" : payMethod.peek()).catch(() => false);
  if (through === false) offer.value = { state: "failed" };
}

/** All that carriers and their fees depend on; nothing until the order is read. */
const destination = computed(() => {
  const { city, zipcode, cityKladrId } = home.value ?? {};
  return order.value && [atPoint.value || confirmed.value, city, zipcode, cityKladrId].join();
});

/** Whichever reading shows that the order goes to another place, also one after a lost answer, its carriers follow. */
export function followDestination(): void {
  destination.subscribe((place) => place !== undefined && refreshOffer());
}

/** Asks for carriers again after a reading or write, unless `followDestination` has just done so for a new place. */
async function withNewOffer(request: () => Promise<boolean>): Promise<boolean> {
  const before = destination.peek();
  const through = await request();
  if (through && destination.peek() === before) refreshOffer();
  return through;
}

export const readAnew = () => withNewOffer(() => stored.read());

/** Also to the address that it has already: who receives it there may have been edited since. */
export const sendHome = (address: ShippingAddress) =>
  withNewOffer(() => stored.setHome(order.peek()?.tempId ?? "", address));

export async function choosePayment(method: PayMethod): Promise<void> {
  if (method !== payMethod.peek()) await payBy(method);
}

async function payBy(method: PayMethod): Promise<void> {
  const shown = order.peek();
  if (shown && atPoint.peek()) {
    if (await stored.payOnlineAtPoint(shown)) report();
    return;
  }
  const through = await settle(method).catch(() => false);
  // The carriers shown so far still hold, if there are any.
  if (through === false && offer.peek().state === "asking") offer.value = { state: "failed" };
}

export async function chooseCarrier(chosen: CarrierOption): Promise<void> {
  const known = offer.peek();
  if (known.state !== "known" || chosen === carrier.peek()) return;
  if ((await store(payMethod.peek(), chosen, known.dpdId)) !== "stored") return;
  last = chosen.expressCompany;
  report(chosen);
}

let offerAsked: Promise<void> | undefined;
let cashCheck: Promise<void> | undefined;

/**
 * Covers the page until it is known whether the order's carrier still serves it and, for cash, whether its goods may
 * be paid on delivery.
 */
export const deliveryKnown = (): Promise<void> =>
  whileCovered(async () => {
    if (!pointMissing.peek() && order.peek()?.orders[0]?.planExpressCompany) await offerAsked;
    if (payMethod.peek() === "cash") await cashCheck;
  });

/** One product that must be paid before is enough: cash, chosen or still on its way, then gives way to online. */
async function checkCash(): Promise<void> {
  const codes = order.peek()?.orders[0]?.products.map(({ productCode }) => productCode) ?? [];
  await Promise.all([...new Set(codes)].map(async (code) => (await isPrepaidOnly(code)) && refuseCash()));
}

function refuseCash(): void {
  prepaidOnly.value = true;
  if ((newest?.method ?? payMethod.peek()) === "cash") payBy("online");
}
