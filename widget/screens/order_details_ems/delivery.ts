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

type Offer = { state: "asking" } | { state: "failed" } | { state: "known"; carriers: CarrierOption[]; dpdId: string };

export const offer = signal<Offer>({ state: "asking" });
/** Something in the order can't be paid on delivery. */
export const prepaidOnly = signal(false);

/** Where the order goes, if anywhere yet. */
export const home = computed(() => {
  const address = order.value?.orders[0]?.address;
  return address?.address === undefined ? undefined : address;
});

/** The carrier that the order has, as it is offered now. */
export const carrier = computed(() => {
  const planned = order.value?.orders[0]?.planExpressCompany;
  return offer.value.state === "known"
    ? offer.value.carriers.find(({ expressCompany }) => expressCompany === planned)
    : undefined;
});

const { queryStock } = app.params("order_details_ems_win");
let newest = 0;

/**
 * Asks who brings the order when it is paid this way, and keeps the carrier planned so far if it is among them. False
 * when that did not come through and all is as before; nothing when a newer question has taken over.
 */
async function settle(payMethod: PayMethod, planned: string | undefined): Promise<boolean | undefined> {
  const shown = order.peek();
  const part = shown?.orders[0];
  if (!shown || !part) return false;
  const question = ++newest;
  const overlay = offer.peek().state === "known" || "own";
  const answer = await askCarriers({ order: shown, payMethod, products: queryStock, overlay });
  if (question !== newest) return undefined;
  if (!answer) return false;

  const carriers = offeredCarriers(answer.options, shown, payMethod);
  const kept = carriers.find(({ expressCompany }) => expressCompany === planned);
  const unchanged = payMethod === shown.payMethod && isPlanned(kept, part, Date.now());
  if (!unchanged && !(await store(payMethod, kept, answer.dpdId))) return question === newest ? false : undefined;
  if (question !== newest) return undefined;
  offer.value = { state: "known", carriers, dpdId: answer.dpdId };
  if (!kept) app.events.send("unSelDelivery");
  return true;
}

async function store(payMethod: PayMethod, chosen: CarrierOption | undefined, dpdId: string): Promise<boolean> {
  const { tempId = "" } = order.peek() ?? {};
  const zipCode = home.peek()?.zipcode ?? "";
  if (!(await stored.setDelivery(tempId, { payMethod, carrier: chosen, dpdId, zipCode }))) return false;
  reportAmounts();
  if (!direct) app.events.send("addressInfo", chosen ? { carryersModel: chosen } : {});
  return true;
}

/** After the order was read, and whenever it goes to another place. */
export async function refreshOffer(): Promise<void> {
  const shown = order.peek();
  if (!shown || !home.peek()) return;
  if (offer.peek().state === "failed") offer.value = { state: "asking" };
  const through = await settle(shown.payMethod, shown.orders[0]?.planExpressCompany);
  if (through === false) offer.value = { state: "failed" };
}

export async function choosePayment(payMethod: PayMethod): Promise<void> {
  const shown = order.peek();
  if (payMethod === shown?.payMethod) return;
  const through = await settle(payMethod, shown?.orders[0]?.planExpressCompany);
  // The carriers shown so far still hold, if there are any.
  if (through === false && offer.peek().state === "asking") offer.value = { state: "failed" };
}

export async function chooseCarrier(chosen: CarrierOption): Promise<void> {
  const known = offer.peek();
  const shown = order.peek();
  if (known.state !== "known" || !shown || chosen === carrier.peek()) return;
  await store(shown.payMethod, chosen, known.dpdId);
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
