/** The data file that every product has: its card as of now. */
import { computed, type ReadonlySignal, signal } from "@preact/signals";
import * as api from "../../script/backend/endpoints";
import { newDataRequest } from "../../script/backend/requests";
import { type Card, readCards } from "./card";

async function productFile(productCode: string): Promise<Card | undefined> {
  const file = await newDataRequest(api.prodInfo, { path: `${productCode}.json`, auth: false, overlay: "none" });
  return readCards([file])[0];
}

/**
 * Asks for several at once and puts what `take` makes of each into the place of its code, or null if it is lost. One that
 * is late or lost holds up no other. `anyCame` comes with the first that is taken, or as false when none is.
 */
export function arrivingFiles<T>(codes: string[], take: (file: Card) => T | undefined) {
  const places = signal<(T | null | undefined)[]>(codes.map(() => undefined));
  const anyCame = new Promise<boolean>((resolve) => {
    const asked = codes.map(async (code, place) => {
      const file = await productFile(code);
      const taken = (file && take(file)) ?? null;
      places.value = places.value.with(place, taken);
      if (taken !== null) resolve(true);
    });
    Promise.all(asked).then(() => resolve(false));
  });
  return { places, anyCame };
}

/** The same for a list that leaves out what doesn't come. */
export function productFiles<T>(codes: string[], take: (file: Card) => T | undefined): ReadonlySignal<T[]> {
  const { places } = arrivingFiles(codes, take);
  return computed(() => places.value.filter((taken) => taken !== undefined && taken !== null));
}
