/** The address level by level: each is picked inside the one above, and a pick takes back all below it. */
import type { AreaSuggestion } from "../../../records/addresses";
import type { StoredAddress } from "./fields";

export const searchLevels = ["city", "street", "building"] as const;
export type SearchLevel = (typeof searchLevels)[number];
export type Level = "province" | SearchLevel;

/** A level without a name is still to be picked; its id may serve the search below it all the same. */
export type Levels = Record<Level, AreaSuggestion>;

const none: AreaSuggestion = { id: "", name: "", zip: "" };
const order: Level[] = ["province", ...searchLevels];
const below = (level: Level) => order.slice(order.indexOf(level) + 1);

/** An edit searches inside the stored city and street until others are picked. */
export const startLevels = (stored: StoredAddress | undefined): Levels => ({
  province: none,
  city: { ...none, id: stored?.city ?? "" },
  street: { ...none, id: stored?.street ?? "" },
  building: { ...none, id: stored?.building ?? "" },
});

export function picked(levels: Levels, level: Level, row: AreaSuggestion): Levels {
  const next = { ...levels, [level]: row };
  for (const lower of below(level)) next[lower] = none;
  return next;
}

/** A field that is left without a pick keeps no text, nor do those below it. */
export function left(levels: Levels, level: SearchLevel): Levels {
  const next = { ...levels };
  for (const emptied of [level, ...below(level)]) next[emptied] = { ...levels[emptied], name: "" };
  return next;
}

/** A row without a postcode has that of the level above. */
export const postcodeOf = ({ city, street, building }: Levels): string => building.zip || street.zip || city.zip;

const searches = {
  city: { inside: "province", from: 3, limit: 8 },
  street: { inside: "city", from: 3, limit: 30 },
  building: { inside: "street", from: 1, limit: 30 },
} as const;

/** What to ask the back end; nothing while the text is too short. */
export function searchOf(levels: Levels, type: SearchLevel, query: string, editing: boolean) {
  const { inside, from, limit } = searches[type];
  if (query.length < from) return undefined;
  return { id: levels[inside].id || (editing ? levels[type].id : ""), query, limit, type };
}
