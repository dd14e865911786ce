/** Finding an address by what is typed: the outside service in one line, the shop's own search level by level. */
import type { AddressSuggestion, AreaSuggestion } from "../../../widget/records/addresses";
import { setting } from "../../settings";
import { answer, type Handlers } from "../call";
import type { Town, World } from "../world";
import { provinceOf } from "./gazetteer";
import { type House, housesOf, type Street, streetsOf } from "./streets";

/**
 * Runs of letters and digits in small letters; all else separates. 'ул Газеты "Смена"' gives "ул",
 * "газеты", "смена", and "пр-кт" gives "пр" and "кт". Text without either gives an empty list, not
 * null.
 */
const words = (text: string): string[] => text.toLowerCase().match(/[\p{L}\d]+/gu) ?? [];

/** Every word that was typed begins a word of the name. */
export function fits(name: string, query: string): boolean {
  const known = words(name);
  // The order of the words does not matter: "3 твер" fits "ул Тверская, д 3". A query without
  // words fits every name, which lets areaSearchList show a whole level before anything is typed.
  return words(query).every((typed) => known.some((word) => word.startsWith(typed)));
}

/** "Область Тверская" begins an address as "Тверская обл"; a city that is a province is named once. */
function provinceInLine(name: string): string {
  const [kind, own] = name.split(" ");
  return kind === "Город" ? "" : `${own} ${kind === "Край" ? "край" : "обл"}`;
}

/**
 * Describes a street, or one house in it. Parts of the line that are empty or missing fall out
 * before the join. A house without a postcode yields null and does not borrow that of its street,
 * because the house is chosen before its zip is read. A street has no position of its own and
 * takes the town's.
 */
function suggestion(world: World, town: Town, street: Street, house?: House): AddressSuggestion {
  const province = provinceOf(world, town.id)?.name ?? "";
  const [kind = "", ...name] = town.name.split(" ");
  // A place whose name starts with "г" fills the city fields, any other the settlement fields; the
  // other group is null.
  const city = kind === "г";
  return {
    value: [provinceInLine(province), town.name, street.name, house && `д ${house.number}`].filter(Boolean).join(", "),
    data: {
      postal_code: (house ?? street).zip || null,
      city_kladr_id: town.kladr || null,
      region_fias_id: town.province,
      region_with_type: province,
      city_fias_id: city ? town.id : null,
      city_with_type: city ? town.name : null,
      settlement_fias_id: city ? null : town.id,
      settlement_type: city ? null : kind,
      settlement: city ? null : name.join(" "),
      street_fias_id: street.name ? street.id : null,
      street_with_type: street.name || null,
      house_fias_id: house?.id ?? null,
      house_type: house ? "д" : null,
      house: house ? String(house.number) : null,
      block_type: null,
      block: null,
      fias_level: house ? "8" : "7",
      geo_lat: (house ?? town).latitude,
      geo_lon: (house ?? town).longitude,
    },
  };
}

/** Each street, and then its houses. */
export const allAddresses = (world: World): AddressSuggestion[] =>
  world.towns.flatMap((town) =>
    streetsOf(town).flatMap((street) => [
      ...(street.name ? [suggestion(world, town, street)] : []),
      ...housesOf(town, street).map((house) => suggestion(world, town, street, house)),
    ]),
  );

/**
 * The meaning of the parent follows the type: a province for "city", a town for "street", and a
 * street for anything else, which lists houses. An unknown parent gives an empty list.
 */
function placesIn(world: World, type: string, parent: string): AreaSuggestion[] {
  if (type === "city") return world.towns.filter((town) => town.province === parent);
  return world.towns.flatMap((town) => {
    // A street without a name is left out, as there would be nothing to show or to match.
    if (type === "street") return town.id === parent ? streetsOf(town).filter(({ name }) => name) : [];
    const street = streetsOf(town).find(({ id }) => id === parent);
    return street ? housesOf(town, street).map(({ id, number, zip }) => ({ id, name: `д ${number}`, zip })) : [];
  });
}

export const suggestionHandlers: Handlers = {
  suggestAddress: ({ world, headers, body }) => {
    // Checked before the token, so during an outage even a caller with a wrong token gets 503.
    if (world.outages.suggestions) return new Response(null, { status: 503 });
    if (headers.get("Authorization") !== `Token ${setting("SHOP_SUGGESTIONS_TOKEN")}`) {
      return new Response(null, { status: 403 });
    }
    const query = body.text("query");
    // Without this check an empty query would fit every address.
    const found = words(query).length > 0 ? allAddresses(world).filter(({ value }) => fits(value, query)) : [];
    return Response.json({ suggestions: found.slice(0, body.number("count")) });
  },

  // The last map copies three fields, so the other fields of a town stay out of the reply.
  areaSearchList: ({ world, body }) =>
    answer(
      placesIn(world, body.text("type"), body.text("id"))
        .filter(({ name }) => fits(name, body.text("query")))
        .slice(0, body.number("limit"))
        .map(({ id, name, zip }) => ({ id, name, zip })),
    ),
};
