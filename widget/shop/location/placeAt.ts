import type { Position } from "../../../runtime";
import * as api from "../../script/backend/endpoints";
import { filled } from "../../script/backend/filled";
import { newDataRequest } from "../../script/backend/requests";
import { settings } from "../../script/settings";

interface Place {
  /** Its district or city, "Москва, Россия"; absent where the map service knows none. */
  address?: string;
  /** What lies near a position without an address. */
  vicinity?: string;
}

const blank = { status: "", results: [{ formatted_address: "" }], plus_code: { compound_code: "" } };

/** A compound code is a short plus code of this length, followed by the name of a place. */
const plusCode = 7;

/** What a position is called; nothing when no answer came. The page sees to its own cover. */
export async function placeAt({ latitude, longitude }: Position): Promise<Place | undefined> {
  const reply = await newDataRequest<unknown>(api.geoGoogleCode, {
    body: {
      latlng: `${latitude},${longitude}`,
      key: settings.SHOP_MAP_KEY,
      language: "ru",
      result_type: "administrative_area_level_2",
    },
    reply: "bare",
    auth: false,
    overlay: "none",
  });
  if (!reply) return undefined;
  const { status, results, plus_code } = filled(blank, reply);
  const address = results[0]?.formatted_address;
  if (status === "OK" && address) return { address };
  const vicinity = plus_code.compound_code.slice(plusCode).trim();
  return vicinity ? { vicinity } : {};
}
