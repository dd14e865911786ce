/** The pick-up point that is offered while the order goes home: the nearest to that address. */
import { computed, signal } from "@preact/signals";
import type { PickPoint } from "../../../records/addresses";
import * as api from "../../../script/backend/endpoints";
import { addressWithFlat, asSent } from "../../../shop/addresses/addressLine";
import { order } from "../../../shop/checkout/confirmation/confirmation";
import type { Degrees } from "../../../shop/location/position";
import { positionOfAddress } from "../../../shop/location/positionOfAddress";
import { pointsAround } from "../../../shop/points/pointsAround";
import { atPoint, book, confirmed, home } from "../homeAddress";

export const nearest = signal<PickPoint | "searching" | "none" | "failed">("searching");

/** For a customer who has no address yet. */
const moscow = { latitude: "55.7553172", longitude: "37.5942631" };

async function homePosition(): Promise<Degrees | undefined> {
  const address = home.peek();
  if (!address) return moscow;
  const inBook = book.peek()?.find(({ addressId }) => addressId === confirmed.peek());
  const known = [address, inBook].find((place) => place?.latitude && place.longitude);
  const found = known ?? (await positionOfAddress(addressWithFlat(address, asSent), address));
  return found === "unknown" ? { latitude: "", longitude: "" } : found;
}

let newest = 0;

/** The point found for another address is no offer any more, whatever comes of this search. */
export async function searchNearest(): Promise<void> {
  const turn = ++newest;
  nearest.value = "searching";
  const position = await homePosition();
  const body = position && { longitude: position.longitude, latitude: position.latitude };
  const points = body && (await pointsAround(api.newPickUpSiteList, body));
  if (turn === newest) nearest.value = points ? (points[0] ?? "none") : "failed";
}

/** All that the nearest point depends on; nothing until the order is read, and while it goes to a point. */
const searchedFrom = computed(() => {
  const address = home.value ?? {};
  if (!order.value || atPoint.value) return undefined;
  return [confirmed.value, addressWithFlat(address), address.latitude, address.longitude].join();
});

export function followHome(): void {
  searchedFrom.subscribe((place) => place !== undefined && searchNearest());
}
