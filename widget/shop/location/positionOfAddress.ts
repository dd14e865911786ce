/** Where an address lies that was saved without its position. */
import type { ShippingAddress } from "../../records/customer";
import * as api from "../../script/backend/endpoints";
import { filled } from "../../script/backend/filled";
import { newDataRequest } from "../../script/backend/requests";
import type { Degrees } from "./position";

export const blankPlaces = {
  status: "",
  results: [{ name: "", geometry: { location: { lat: Number.NaN, lng: Number.NaN } } }],
};

/** "unknown" where the map service does not know it; nothing when no answer came. */
async function geocode(text: string): Promise<Degrees | "unknown" | undefined> {
  const body = { address: text.replace(/\s/g, "") };
  const reply = await newDataRequest<unknown>(api.getLatAndLng, { body, reply: "bare", overlay: "none" });
  if (!reply) return undefined;
  const { status, results } = filled(blankPlaces, reply);
  if (status !== "OK") return "unknown";
  const { lat = Number.NaN, lng = Number.NaN } = results[0]?.geometry.location ?? {};
  return Number.isNaN(lat + lng) ? undefined : { latitude: String(lat), longitude: String(lng) };
}

type Street = Partial<Pick<ShippingAddress, "provinceName" | "cityName" | "streetName">>;

/** By its whole line, else by its street alone. */
export async function positionOfAddress(line: string, { provinceName, cityName, streetName }: Street) {
  const exact = await geocode(line);
  return exact === "unknown" ? geocode([provinceName, cityName, streetName].join(" ")) : exact;
}
