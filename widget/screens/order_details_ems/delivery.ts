/**
 * How the order is paid and which carrier brings it. They depend on each other: not every carrier takes cash on
 * delivery, and fees differ by the way to pay. One request stores both, and a choice is shown only once it is stored.
 */

import { batch, computed, signal } from "@preact/signals";
import type { CarrierOption, PayMethod } from "../../records/checkout";
import type { ShippingAddress } from "../../records/customer";
import { app } from "../../script/app";
import { whileCovered } from "../../script/page/loadingCover";
import { addressWithFlat } from "../../shop/addresses/addressLine";
import { isPrepaidOnly } from "../../shop/cart/isPrepaidOnly";
import { askCarriers } from "../../shop/checkout/carriers/carrierOffer";
import { type Destination, destinationAt, destinationOf, offeredCarriers } from "../../shop/checkout/carriers/carriers";
import { direct, order, reportAmounts, stored } from "../../shop/checkout/confirmation/confirmation";
import type { Delivery } from "../../shop/checkout/tempOrders/orderUpdates";
import { partOf } from "../../shop/checkout/tempOrders/readOrders";
import type { Written } from "../../shop/checkout/tempOrders/tempOrders";
import { atPoint, confirmed, home, loadAddresses, pointMissing } from "./homeAddress";

/** The address's codes that are stored along with a carrier. */
type PlaceCodes = Pick<Delivery, "dpdId" | "zipCode">;

type Offer =
  | { state: "asking" | "failed" }
  /** The carriers that bring the order to its present address when it is paid as the customer wants. */
  | { state: "known"; carriers: CarrierOption[]; codes: PlaceCodes };

export const offer = signal<Offer>({ state: "asking" });
/** One of the order's goods can't be paid on delivery. */
export const prepaidOnly = signal(false);

const wanted = signal<PayMethod>();
/**
 * The way to pay that is shown as chosen. It can be ahead of the order's own, which the back end may store only with a
 * carrier.
 */
export const payMethod = computed(() => {
  const method = (atPoint.value ? undefined : wanted.value) ?? order.value?.payMethod;
  return method === "cash" ? "cash" : "online";
});

/** The order's carrier, if it is among those on offer for the chosen way to pay. */
export const carrier = computed(() => {
  const shown = order.value;
  if (offer.value.state !== "known" || shown?.payMethod !== payMethod.value) return undefined;
  return offer.value.carriers.find(({ expressCompany }) => expressCompany === shown.orders[0]?.planExpressCompany);
});

const { queryStock } = app.params("order_details_ems_win");
/** The newest request for carriers: answers to older ones are ignored. Its way to pay is kept for `refuseCash`. */
let newest: { method: PayMethod } | undefined;
/** The carrier that the order had last. It is chosen again as soon as an offer includes it. */
let last = "";

/** The address book is asked only for what the order's own address lacks. Gives nothing when that can't be read. */
async function destinationOfHome(): Promise<Destination | undefined> {
  const own = destinationAt(home.peek() ?? {});
  if (Object.values(own).every(Boolean)) return own;
  const all = await loadAddresses();
  if (!all) return undefined;
  const inBook = all.find(({ addressId }) => addressId === confirmed.peek());
  return destinationAt(own, inBook);
}

/**
 * Asks for the carriers for this way to pay. If the order's carrier is among them, it is stored again, because days,
 * postcode or city may have changed. False on a failure. A request that a newer one has overtaken has not failed.
 */
async function settle(method: PayMethod): Promise<boolean> {
  const shown = order.peek();
  if (!shown) return false;
  const question = { method };
  newest = question;
  const overlay = offer.peek().state === "known" ? "cover" : "none";
  const to = await destinationOfHome();
  if (question !== newest) return true;
  if (!to) return false;
  if (!to.city) {
    // The carrier that the order may have is left alone.
    show(method, [], { dpdId: "", zipCode: "" });
    return true;
  }
  const { tempId } = shown;
  const answer = await askCarriers({ tempId, destination: to, payMethod: method, products: queryStock, overlay });
  if (question !== newest) return true;
  if (!answer) return false;

  const codes = { dpdId: answer.dpdId, zipCode: to.zipcode };
  const carriers = offeredCarriers(answer.options, shown, method);
  last = shown.orders[0]?.planExpressCompany || last;
  const kept = carriers.find(({ expressCompany }) => expressCompany === last);
  // With no carrier and the same way to pay, the write changes nothing on screen: the offer can be shown before it.
  const nothingNew = !kept && method === shown.payMethod;
  if (nothingNew) show(method, carriers, codes);
  const written = await store(method, kept, codes, nothingNew ? "silently" : undefined);
  if (question !== newest) return true;
  if (written === "failed" && !nothingNew) return false;
  show(method, carriers, codes);
  if (!kept) app.events.send("unSelDelivery");
  if (written === "stored") report(kept);
  return true;
}

function show(method: PayMethod, carriers: CarrierOption[], codes: PlaceCodes): void {
  batch(() => {
    wanted.value = method;
    offer.value = { state: "known", carriers, codes };
  });
}

async function store(
  method: PayMethod,
  chosen: CarrierOption | undefined,
  codes: PlaceCodes,
  how?: "silently",
): Promise<Written> {
  const { tempId = "" } = order.peek() ?? {};
  const hadBefore = orderHas(method, chosen);
  const written = await stored.setDelivery(tempId, { payMethod: method, carrier: chosen, ...codes }, how);
  // If only the answer was lost, the reading after it shows the change.
  return written === "failed" && !hadBefore && orderHas(method, chosen) ? "stored" : written;
}

function orderHas(method: PayMethod, chosen: CarrierOption | undefined): boolean {
  const shown = order.peek();
  return shown?.payMethod === method && partOf(shown).planExpressCompany === (chosen?.expressCompany ?? "");
}

/** Tells the checkout, if one opened this page, of amounts and carrier. The checkout then reads its orders again. */
function report(chosen?: CarrierOption): void {
  reportAmounts();
  const shown = order.peek();
  if (direct || !shown) return;
  app.events.send("addressInfo", chosen ? { carryersModel: chosen, destination: destinationOf(partOf(shown)) } : {});
}

/**
 * Ignores a running request for carriers, whose answer would overwrite a pick-up point's carrier. True if the page was
 * still waiting for an offer.
 */
export function dropOffer(): boolean {
  newest = undefined;
  return offer.peek().state === "asking";
}

/**
 * For when the customer chose "pick-up point" but no point is known. The order still goes home, so its carrier is
 * removed: without one it can't be placed by mistake.
 */
export async function withdrawCarrier(): Promise<void> {
  dropOffer();
  app.events.send("unSelDelivery");
  const known = offer.peek();
  last = order.peek()?.orders[0]?.planExpressCompany || last;
  const codes = known.state === "known" ? known.codes : { dpdId: "", zipCode: "" };
  if ((await store(payMethod.peek(), undefined, codes, "silently")) === "stored") report();
}

/** Takes the shown carriers away and asks for them again. */
export function refreshOffer(): void {
  cashCheck = checkCash();
  offer.value = { state: "asking" };
  dropOffer();
  offerAsked = askOffer();
}

async function askOffer(): Promise<void> {
  if (!home.peek() || pointMissing.peek()) return;
  const through = await settle(prepaidOnly.peek() ? "online" : payMethod.peek()).catch(() => false);
  if (!through) offer.value = { state: "failed" };
}

/** A key that changes whenever the carriers or their fees may change; nothing until the order is read. */
const destination = computed(() => {
  const { city, zipcode, cityKladrId } = home.value ?? {};
  return order.value && [atPoint.value || confirmed.value, city, zipcode, cityKladrId].join();
});

/** Asks for carriers whenever a reading shows a new destination, also the reading after a lost answer. */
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

/** Also sent for the address that the order has already: its name or phone may have been edited. */
export const sendHome = (address: ShippingAddress) =>
  withNewOffer(async () => {
    const line = addressWithFlat(address);
    const goesThere = () => addressWithFlat(home.peek() ?? {}) === line;
    const wentThere = goesThere();
    const written = await stored.setHome(order.peek()?.tempId ?? "", address);
    // If only the answer was lost, the reading after it shows the change.
    return written || (!wentThere && goesThere());
  });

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
  // After a failure, carriers that are on screen stay valid. Only a page that has none yet shows "try again".
  if (!through && offer.peek().state === "asking") offer.value = { state: "failed" };
}

export async function chooseCarrier(chosen: CarrierOption): Promise<void> {
  const known = offer.peek();
  if (known.state !== "known" || chosen === carrier.peek()) return;
  if ((await store(payMethod.peek(), chosen, known.codes)) !== "stored") return;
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

/**
 * If any product must be paid in advance, cash is turned off, and an order that has or is getting it switches to
 * online.
 */
async function checkCash(): Promise<void> {
  const codes = order.peek()?.orders[0]?.products.map(({ productCode }) => productCode) ?? [];
  await Promise.all([...new Set(codes)].map(async (code) => (await isPrepaidOnly(code)) && refuseCash()));
}

function refuseCash(): void {
  prepaidOnly.value = true;
  if ((newest?.method ?? payMethod.peek()) === "cash") payBy("online");
}
