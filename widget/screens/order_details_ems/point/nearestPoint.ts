/** The pick-up point that is offered while the order goes home: the nearest to that address. */
import { computed, signal } from "@preact/signals";
import type { PickPoint } from "../../../records/addresses";
import * as api from "../../../script/backend/endpoints";
import { latest } from "../../../script/backend/requests";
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

async function findNearest(): Promise<PickPoint | "none" | "failed"> {
  const position = await homePosition();
  const body = position && { longitude: position.longitude, latitude: position.latitude };
  const points = body && (await pointsAround(api.newPickUpSiteList, body));
  if (!points) return "failed";
  if (!points[0]) return "none";
  // A distance from a stand-in position is not "from you".
  return position === moscow || !position.latitude ? { ...points[0], distance: null } : points[0];
}

const newest = latest();

/** The point that was found before is dropped at once: it may lie near another address. */
export async function searchNearest(): Promise<void> {
  nearest.value = "searching";
  const found = await newest(findNearest());
  if (found) nearest.value = found;
}

/** A key that changes with the home address; nothing until the order is read, and while it goes to a point. */
const searchedFrom = computed(() => {
  const address = home.value ?? {};
  if (!order.value || atPoint.value) return undefined;
  return [confirmed.value, addressWithFlat(address), address.latitude, address.longitude].join();
});

export function followHome(): void {
  searchedFrom.subscribe((place) => place !== undefined && searchNearest());
}
