/** Where the goods would go, and what that costs. The page shows neither; the cart and other screens use both. */

import { effect, type ReadonlySignal, signal } from "@preact/signals";
import type { ShippingAddress } from "../../../records/customer";
import { app } from "../../../script/app";
import * as api from "../../../script/backend/endpoints";
import { latest, newDataRequest } from "../../../script/backend/requests";
import { signedIn } from "../../../script/session";
import { freightRegion, type Region, usualRegion } from "./freight";

const region = signal<Region>();
let search: Promise<Region | undefined> | undefined;
let pickedByHand = false;

/** Nothing when the address book doesn't come. */
async function readRegion(): Promise<Region | undefined> {
  if (!signedIn()) return usualRegion;
  const reply = await newDataRequest<ShippingAddress>(api.choiceAddress, {
    overlay: "none",
    refused: "return",
  });
  return reply && (reply.success ? freightRegion(reply.resp ?? []) : usualRegion);
}

/** From the address book, unless the customer has picked one. */
export async function findRegion(): Promise<Region | undefined> {
  if (pickedByHand) return search;
  const begun = readRegion();
  search = begun;
  const found = await begun;
  if (begun !== search) return search;
  if (!found) return undefined;
  app.shared.set("localProvince", found.name);
  region.value = found;
  return found;
}

/** The customer has picked a region; the picker has stored its name. */
export function takeRegion(picked: Region): void {
  pickedByHand = true;
  search = Promise.resolve(picked);
  region.value = picked;
}

/** For a cart line: waits for an address book that is on its way, and asks once more for one that was lost. */
export const deliveryRegion = async (): Promise<Region> => (await search) ?? (await findRegion()) ?? usualRegion;

/** Several taps on plus are one question. */
const pause = 400;

/** Keeps the price of delivery in step with region and quantity. */
export function followFreight(freightTemplateId: string, quantity: ReadonlySignal<string>): void {
  if (!freightTemplateId) return;
  const newest = latest();

  async function ask(city: string, pieces: number): Promise<void> {
    const products = [{ freightTemplateId, quantity: pieces }];
    const order = { orderNum: 1, additionalCost: 0, expressCompany: "DEFAULT", city, areaType: 2, products };
    const options = { body: { orders: [order] }, overlay: "none", refused: "return" } as const;
    const reply = await newest(newDataRequest<{ freightAmount: number }>(api.expressFee, options));
    const amount = reply?.success ? reply.resp?.[0]?.freightAmount : undefined;
    if (amount !== undefined) app.shared.set("localPrice", amount);
  }

  effect(() => {
    const city = region.value?.code;
    const pieces = Number(quantity.value);
    if (city === undefined || pieces === 0) return;
    const timer = setTimeout(() => ask(city, pieces), pause);
    return () => clearTimeout(timer);
  });
}
