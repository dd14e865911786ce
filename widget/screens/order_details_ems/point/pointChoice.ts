/** Home or pick-up point. Every choice is written at once, and what is shown as chosen is what the order has. */
import { computed } from "@preact/signals";
import type { PickPoint } from "../../../records/addresses";
import type { TempOrderAddressUpdate } from "../../../records/checkout";
import { app } from "../../../script/app";
import { t as common } from "../../../script/texts/fixed/requests";
import { direct, order, stored } from "../../../shop/checkout/confirmation/confirmation";
import { leadToFault } from "../../../shop/checkout/person/PersonForm";
import { partOf } from "../../../shop/checkout/tempOrders/readOrders";
import { isPoint } from "../../../shop/points/pickPoint";
import { followBook } from "../addressChoice";
import { dropOffer, payMethod, refreshOffer, withdrawCarrier } from "../delivery";
import { atPoint, confirmed, loadAddresses, pointChosen, pointMissing, tapped } from "../homeAddress";
import { followHome, nearest } from "./nearestPoint";
import { checkRecipient, followPerson, lastRecipient, recipientFields, recipientStored } from "./recipient";
import { homeUpdate, mapRequest, originOf, pointOfOrder, pointUpdate } from "./updates";

export const pointsOffered = app.shared.get("pickUpPointSwitch") === "Y";

/** Pick-up points take no cash, so the option is off while cash is chosen. */
export const pointOff = computed(() => payMethod.value === "cash" && !pointChosen.value);

/** The order's own point; else the nearest one to its home address, or the state of that search. */
export const shownPoint = computed(() =>
  order.value && atPoint.value ? pointOfOrder(partOf(order.value).address) : nearest.value,
);

async function write(update: TempOrderAddressUpdate, how?: "silently"): Promise<boolean> {
  const through = await stored.setWay(update, how);
  if (through && !direct) app.events.send("addressInfo", undefined);
  return through;
}

function writePoint(pointId: PickPoint["pointId"], how?: "silently"): Promise<boolean> {
  const shown = order.peek();
  if (!shown) return Promise.resolve(false);
  const origin = atPoint.peek() ? originOf(partOf(shown)) : confirmed.peek();
  return write(pointUpdate(shown.tempId, String(pointId), origin, lastRecipient()), how);
}

async function goTo({ pointId }: PickPoint): Promise<void> {
  const carriersAsked = dropOffer();
  const wasMissing = pointMissing.peek();
  await writePoint(pointId);
  pointMissing.value = false;
  // If the write failed, the order still goes home and needs the carriers that were dropped above.
  if (!atPoint.peek() && (carriersAsked || wasMissing)) refreshOffer();
}

export async function choosePoint(): Promise<void> {
  if (pointOff.peek()) return;
  tapped.value = undefined;
  if (pointChosen.peek()) return;
  const point = nearest.peek();
  if (typeof point !== "string") return goTo(point);
  pointMissing.value = true;
  await withdrawCarrier();
}

export async function chooseHome(): Promise<void> {
  const shown = order.peek();
  if (!shown || !pointChosen.peek()) return;
  const origin = originOf(partOf(shown));
  if (!confirmed.peek() && !(await loadAddresses())) return;
  // If no point was ever stored, the destination doesn't change, so nothing else would ask for the carriers again.
  const neverLeft = pointMissing.peek();
  pointMissing.value = false;
  await write(homeUpdate(shown.tempId, confirmed.peek(), origin));
  if (neverLeft) refreshOffer();
}

function takeFromMap({ SiteInfoAll }: { SiteInfoAll: string }): void {
  let point: unknown;
  try {
    point = JSON.parse(SiteInfoAll);
  } catch {
    // The check below shows the error.
  }
  if (!isPoint(point)) app.toast(common.request_error);
  else if (!pointOff.peek()) goTo(point);
}

export function openMap(): void {
  const shown = order.peek();
  if (!shown || pointOff.peek()) return;
  app.events.on("siteInfo", takeFromMap);
  followBook();
  app.host("sitePointH5", mapRequest(partOf(shown)));
  choosePoint();
}

async function storeRecipient(how?: "silently"): Promise<boolean> {
  const point = shownPoint.peek();
  return atPoint.peek() && typeof point !== "string" && checkRecipient() && writePoint(point.pointId, how);
}

/** Called when a field is left. Silent, because a cover would swallow the tap on the next field or the main button. */
export const saveRecipient = () => storeRecipient("silently");

/** True once an order at a point has the recipient that the fields show. Leads to a field that is faulty. */
export async function recipientSaved(): Promise<boolean> {
  if (!pointsOffered || !atPoint.peek()) return true;
  if (checkRecipient()) return recipientStored() || storeRecipient();
  leadToFault(recipientFields);
  return false;
}

export function offerPoints(): void {
  if (!pointsOffered) return;
  followHome();
  followPerson();
  // The customer chose the point option while its point was still being searched for.
  nearest.subscribe((point) => typeof point !== "string" && pointMissing.peek() && goTo(point));
}
