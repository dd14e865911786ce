/** The gateway to the map service: the name of a position, and the position of an address. */

import { metresBetween } from "../../../widget/shop/location/metresBetween";
import type { Handler } from "../call";
import type { Town, World } from "../world";

/** Farther from every town than this, a position has no name. */
const townRadius = 60_000;

const nothing = (more: object = {}) => Response.json({ status: "ZERO_RESULTS", results: [], ...more });
const found = (result: object) => Response.json({ status: "OK", results: [result] });

/** Without its kind: "Тверская" of "Область Тверская". */
const bare = (name: string) => name.replace(/^\S+ /, "");

function nameOf(world: World, latlng: string): Response {
  const [latitude = "", longitude = ""] = latlng.split(",");
  const away = (town: Town) => metresBetween({ latitude, longitude }, town);
  const [nearest] = world.towns.filter((town) => away(town) < townRadius).sort((a, b) => away(a) - away(b));
  const province = world.provinces.find(({ id }) => id === nearest?.province);
  if (!province) return nothing({ plus_code: { compound_code: "QJ4V+8F Вдали от наших городов" } });
  return found({ formatted_address: `${bare(province.name)}, Россия` });
}

/** As exact as the town that the address names. */
function positionOf(world: World, address: string): Response {
  const town = world.towns.findLast(({ name }) => address.replace(/\s/g, "").includes(bare(name).replace(/\s/g, "")));
  if (!town) return nothing();
  return found({ geometry: { location: { lat: Number(town.latitude), lng: Number(town.longitude) } } });
}

export const geocode: Handler = ({ world, body }) =>
  body.has("latlng") ? nameOf(world, body.text("latlng")) : positionOf(world, body.text("address"));
