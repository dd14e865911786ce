/** Provinces, cities and districts as the data files give them, and what can be looked up there. */
import type { ListEntry } from "../../../runtime";
import type { AreaNode } from "../../records/site";
import { isRecord } from "../../script/backend/filled";

/** With `sub`, the places inside it. */
export type Region = ListEntry;

/** A name file, walked as any object is: whole numbers first and rising, then the rest. Nothing if it is none. */
export const regionsOf = (file: unknown): Region[] | undefined =>
  isRecord(file) ? Object.entries(file).map(([id, name]) => ({ id, name: String(name ?? "") })) : undefined;

/** A flat list of places, in the file's order, with codes as texts. Nothing if it is none. */
export function areasOf(file: unknown): AreaNode[] | undefined {
  if (!Array.isArray(file)) return undefined;
  return file.filter(isRecord).map(({ value, name, parent }) => ({
    value: String(value ?? ""),
    name: String(name ?? ""),
    parent: String(parent ?? ""),
  }));
}

/** "" for an id that is not there. */
export const regionName = (regions: Region[], id: string | number | undefined): string =>
  regions.find((region) => region.id === String(id))?.name ?? "";

const words = (text: string): string[] => text.toLowerCase().match(/\p{L}[\p{L}-]*/gu) ?? [];

const kind = /^(?:город|г|область|обл|край|республика|респ|автономн..|округ|ао)$/;
/** "тверская" of "Область Тверская". */
const ownName = ({ name }: Region) => words(name).find((word) => !kind.test(word));

/** A district may bear the name of another province: "Красноярский р-н, Самарская обл." */
const districts = /[^,]*(?:р-н|район|муниц)[^,]*/gi;

/** Addresses write the kind of a province as they like, and name streets after others: "г Москва, ул Тверская". */
function namedFirst(regions: Region[], text: string): Region | undefined {
  const named = words(text.replace(districts, "")).map((word) => regions.find((one) => ownName(one) === word));
  return named.find(Boolean);
}

/** Word by word: Ростов, a town of another province, does not lie in "Область Ростовская". */
const contains = ({ name }: Region, part: string) =>
  ` ${words(name).join(" ")} `.includes(` ${words(part).join(" ")} `);

/** Of the province that has this name, or that an address names; "" without a match. */
export function regionIdByName(regions: Region[], name: string): string {
  if (!name) return "";
  const region = regions.find((one) => contains(one, name)) ?? namedFirst(regions, name);
  return region?.id ?? "";
}

/** One name for each code, "" for an unknown one. */
export const namesOf = (areas: AreaNode[], codes: (string | number | undefined)[]): string[] =>
  codes.map((code) => areas.findLast(({ value }) => value !== "" && value === String(code))?.name ?? "");

/** Provinces with their cities, in the file's order or by rising codes. */
export function areaTree(areas: AreaNode[], order: "file" | "codes" = "file"): Region[] {
  const inside = (parent: string): Region[] => {
    const found = areas.filter((area) => (area.parent ?? "") === parent);
    if (order === "file") return found.map(({ value, name }) => ({ id: value, name }));
    return regionsOf(Object.fromEntries(found.map(({ value, name }) => [value, name]))) ?? [];
  };
  return inside("").map((province) => ({ ...province, sub: inside(province.id) }));
}
