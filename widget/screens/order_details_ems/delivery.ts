/**
 * How the order is paid and who brings it. The two hang together: not every carrier takes money at the door, and what
 * one costs depends on it. Both are stored in one go, and shown once the back end has them.
 */

import { computed, signal } from "@preact/signals";
import type { CarrierOption, PayMethod } from "../../records/checkout";
import { app } from "../../script/app";
import * as api from "../../script/endpoints";
import { newDataRequest } from "../../script/requests";
import { askCarriers } from "../../shop/checkout/carrierOffer";
import { isPlanned, offeredCarriers } from "../../shop/checkout/carriers";
import { direct, order, reportAmounts, stored } from "../../shop/checkout/confirmation";
import { home } from "./homeAddress";

interface Known {
  state: "known";
  /** The carriers that bring the order when it is paid this way. */
  payMethod: PayMethod;
  carriers: CarrierOption[];
  dpdId: string;
}

type Offer = { state: "asking" } | { state: "failed" } | Known;

export const offer = signal<Offer>({ state: "asking" });
/** Something in the order can't be paid on delivery. */
export const prepaidOnly = signal(false);

/** How the customer wants to pay: stored with the order as soon as it has a carrier for that. */
export const payMethod = computed(() => {
  const method = offer.value.state === "known" ? offer.value.payMethod : order.value?.payMethod;
  return method === "cash" ? "cash" : "online";
});

/** The carrier that the order has, as it is offered now. */
export const carrier = computed(() => {
  const shown = order.value;
  if (offer.value.state !== "known" || shown?.payMethod !== payMethod.value) return undefined;
  return offer.value.carriers.find(({ expressCompany }) => expressCompany === shown.orders[0]?.planExpressCompany);
});

const { queryStock } = app.params("order_details_ems_win");
let newest = 0;
/** The carrier that the order had last: it comes back with the first offer that has it again. */
let last = "";

/**
 * Asks who brings the order when it is paid this way, and keeps its carrier if it is among them. False when that did not
 * come through and all is as before; nothing when a newer question has taken over.
 */
async function settle(method: PayMethod): Promise<boolean | undefined> {
  const shown = order.peek();
  const part = shown?.orders[0];
  if (!shown || !part) return false;
  const question = ++newest;
  const overlay = offer.peek().state === "known" || "own";
  const answer = await askCarriers({ order: shown, payMethod: method, products: queryStock, overlay });
  if (question !== newest) return undefined;
  if (!answer) return false;

  const carriers = offeredCarriers(answer.options, shown, method);
  last = part.planExpressCompany || last;
  const kept = carriers.find(({ expressCompany }) => expressCompany === last);
  const unchanged = method === shown.payMethod && isPlanned(kept, part, Date.now());
  if (!unchanged && !(await store(method, kept, answer.dpdId))) return question === newest ? false : undefined;
  if (question !== newest) return undefined;
  offer.value = { state: "known", payMethod: method, carriers, dpdId: answer.dpdId };
  if (!kept) app.events.send("unSelDelivery");
  report(kept);
  return true;
}

function store(method: PayMethod, chosen: CarrierOption | undefined, dpdId: string): Promise<boolean> {
  const { tempId = "" } = order.peek() ?? {};
  const zipCode = home.peek()?.zipcode ?? "";
  return stored.setDelivery(tempId, { payMethod: method, carrier: chosen, dpdId, zipCode });
}

/** A checkout hears who brings the order, and reads it again: address and fee may be new as well. */
function report(chosen?: CarrierOption): void {
  reportAmounts();
  if (!direct) app.events.send("addressInfo", chosen ? { carryersModel: chosen } : {});
}

/** After the order was read, and whenever it goes to another place. */
export async function refreshOffer(): Promise<void> {
  if (!home.peek()) return;
  if (offer.peek().state === "failed") offer.value = { state: "asking" };
  const through = await settle(payMethod.peek());
  if (through !== false) return;
  offer.value = { state: "failed" };
  report();
}

export async function choosePayment(method: PayMethod): Promise<void> {
  if (method === payMethod.peek()) return;
  const through = await settle(method);
  // The carriers shown so far still hold, if there are any.
  if (through === false && offer.peek().state === "asking") offer.value = { state: "failed" };
}

export async function chooseCarrier(chosen: CarrierOption): Promise<void> {
  const known = offer.peek();
  if (known.state !== "known" || chosen === carrier.peek()) return;
  if (!(await store(known.payMethod, chosen, known.dpdId))) return;
  last = chosen.expressCompany;
  report(chosen);
}

/** One product that must be paid before is enough; an order that was to be paid on delivery is then paid online. */
export async function checkCash(): Promise<void> {
  const codes = order.peek()?.orders[0]?.products.map(({ productCode }) => productCode) ?? [];
  const reply = await newDataRequest<{ isCod?: boolean }>(api.supportCod, {
    body: [...new Set(codes)],
    overlay: "own",
    refused: "return",
    quiet: true,
  });
  if (!reply?.success || reply.resp.every(({ isCod }) => isCod)) return;
  prepaidOnly.value = true;
  await choosePayment("online");
}
