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
 * Asks for several at once and keeps those that `take` makes something of, in the order of the codes. One that is
 * late or lost holds up no other. `anyCame` comes with the first that is kept, or as false when none is.
 */
export function arrivingFiles<T>(codes: string[], take: (file: Card, place: number) => T | undefined) {
  const places = signal<(T | undefined)[]>(codes.map(() => undefined));
  const anyCame = new Promise<boolean>((resolve) => {
    const asked = codes.map(async (code, place) => {
      const file = await productFile(code);
      const taken = file && take(file, place);
      if (taken === undefined) return;
      places.value = places.value.with(place, taken);
      resolve(true);
    });
    Promise.all(asked).then(() => resolve(false));
  });
  return { kept: computed(() => places.value.filter((taken) => taken !== undefined)), anyCame };
}

/** The same for a list that is left out where nothing comes. */
export const productFiles = <T>(codes: string[], take: (file: Card) => T | undefined): ReadonlySignal<T[]> =>
  arrivingFiles(codes, take).kept;
