/** The site's region files. Each reader gives nothing when its file does not come or is no such file. */
import type { AreaNode } from "../../records/site";
import * as api from "../../script/backend/dataFiles";
import type { Endpoint } from "../../script/backend/endpoint";
import { newDataRequest } from "../../script/backend/requests";
import { siteData } from "../../script/backend/siteData";
import { areasOf, namesOf, type Region, regionsOf } from "./regions";

type Codes = (string | number | undefined)[];

/** A lost connection is shown; the page sees to its own cover. */
const read = (file: Endpoint<"data">, path?: string) =>
  newDataRequest<unknown>(file, { path, auth: false, overlay: "none" });

export const provinces = async (): Promise<Region[] | undefined> => regionsOf(await read(api.cdnProvince));

export const cities = async (province: string): Promise<Region[] | undefined> =>
  regionsOf(await read(api.provinceCities, `${province}.json`));

/** The places that have stores. A failure says nothing: the caller tells what it means. */
export const storeAreas = async (file: Endpoint<"data"> = api.storeCity): Promise<AreaNode[] | undefined> =>
  areasOf(await siteData.fileAsNamed(file));

/** Names of a store's province, city and district, one for each code. */
export async function storeAreaNames(codes: Codes): Promise<string[] | undefined> {
  const areas = await storeAreas();
  return areas && namesOf(areas, codes);
}

/** The same from the list of all places. */
export async function areaNames(codes: Codes): Promise<string[] | undefined> {
  const areas = areasOf(await read(api.nearStoreJsonUrl));
  return areas && namesOf(areas, codes);
}
