/** The data file that every product has: its card as of now. */
import { computed, type ReadonlySignal, signal } from "@preact/signals";
import * as api from "../../script/backend/endpoints";
import { newDataRequest } from "../../script/backend/requests";
import { type Card, readCards } from "./card";

export async function productFile(productCode: string): Promise<Card | undefined> {
  const file = await newDataRequest(api.prodInfo, { path: `${productCode}.json`, auth: false, overlay: "none" });
  return readCards([file])[0];
}

/**
 * Asks for several at once and keeps those that `take` makes something of, in the order of the codes. One that is
 * late or lost holds up no other.
 */
export function productFiles<T>(codes: string[], take: (file: Card) => T | undefined): ReadonlySignal<T[]> {
  const places = codes.map((code) => {
    const place = signal<T>();
    productFile(code).then((file) => {
      place.value = file && take(file);
    });
    return place;
  });
  return computed(() => places.map((place) => place.value).filter((taken) => taken !== undefined));
}
