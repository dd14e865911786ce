/** Where the shop delivers, and what that costs. */
import type { Province, Town, World } from "../world";

/**
 * Holds the provinces with their delivery fees and the towns with their carriers, and finds either
 * by id. The lists are data for a world; the look-ups read the world's own lists, so a fee changed
 * there is the one they return. Fees are kept in hundredths of a rouble, so 300 * rouble is 30000.
 */
const rouble = 100;

/** An unknown region costs as much as the first. */
export const provinces: Province[] = [
  { id: "7700", name: "Город Москва", fee: 300 * rouble },
  { id: "7800", name: "Город Санкт-Петербург", fee: 350 * rouble },
  { id: "6900", name: "Область Тверская", fee: 350 * rouble },
  { id: "5000", name: "Область Московская", fee: 350 * rouble },
  { id: "2400", name: "Край Красноярский", fee: 900 * rouble },
];

/**
 * Each province here must be an id from the list above, or provinceOf finds nothing for the town.
 * Coordinates are texts, and a town may have no carriers at all.
 */
export const towns: Town[] = [
  {
    id: "7701",
    province: "7700",
    name: "г Москва",
    zip: "101000",
    latitude: "55.7558",
    longitude: "37.6173",
    kladr: "7700000000000",
    delivery: "49694102",
    carriers: ["DPD", "BOXBERRY", "RUPOST"],
  },
  {
    id: "7801",
    province: "7800",
    name: "г Санкт-Петербург",
    zip: "190000",
    latitude: "59.9386",
    longitude: "30.3141",
    kladr: "7800000000000",
    delivery: "49694167",
    carriers: ["DPD", "RUPOST"],
  },
  {
    id: "6901",
    province: "6900",
    name: "г Тверь",
    zip: "170000",
    latitude: "56.8587",
    longitude: "35.9176",
    kladr: "6900000100000",
    delivery: "",
    carriers: ["BOXBERRY", "RUPOST"],
  },
  {
    id: "5001",
    province: "5000",
    name: "с Ромашково",
    zip: "143025",
    latitude: "55.7372",
    longitude: "37.3361",
    kladr: "",
    delivery: "",
    carriers: ["RUPOST"],
  },
  {
    id: "2401",
    province: "2400",
    name: "г Норильск",
    zip: "663300",
    latitude: "69.3490",
    longitude: "88.2010",
    kladr: "2400000300000",
    delivery: "49453582",
    carriers: [],
  },
];

export const townOf = (world: World, id: string): Town | undefined => world.towns.find((town) => town.id === id);

/** By the id of a province or of a town in it. */
export const provinceOf = (world: World, region: string): Province | undefined => {
  // Town "7801" leads to province "7800"; "7800" itself is no town and is used as it stands. An id
  // that is neither ends as undefined.
  const id = townOf(world, region)?.province ?? region;
  return world.provinces.find((province) => province.id === id);
};
