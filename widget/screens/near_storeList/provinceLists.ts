/** All provinces, and those that have stores. The finder goes on without either. */
import { signal } from "@preact/signals";
import * as api from "../../script/backend/endpoints";
import { newDataRequest } from "../../script/backend/requests";
import { provinces } from "../../shop/regions/regionFiles";
import type { Region } from "../../shop/regions/regions";
import { nearbyStores } from "../../shop/stores/nearbyStores";
import { provincesOf } from "./storeProvinces";

interface ProvinceLists {
  all: Region[];
  withStores: Region[];
}

export const listsMissing = signal(false);

async function read(): Promise<ProvinceLists> {
  listsMissing.value = false;
  const [stores, all] = await Promise.all([
    newDataRequest(api.allStoreJsonUrl, { auth: false, overlay: "none", refused: "return" }),
    provinces(),
  ]);
  listsMissing.value = !stores?.success || stores.resp.length === 0 || !all;
  const states = nearbyStores(stores?.resp).map(({ state }) => state);
  return { all: all ?? [], withStores: provincesOf(states, all ?? []) };
}

let lists = read();

export const provinceLists = () => lists;

export function readListsAgain(): void {
  lists = read();
}

/** For a wish of the customer that needs them: lists that did not come are asked for once more. */
export async function neededLists(): Promise<ProvinceLists> {
  await lists;
  if (listsMissing.value) readListsAgain();
  return lists;
}
