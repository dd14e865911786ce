/** The provinces that have stores. */
import type { Region } from "../../shop/regions/regions";

/** In the order of their first stores; `states` are the stores' province codes. */
export const provincesOf = (states: string[], all: Region[]): Region[] =>
  [...new Set(states)].flatMap((state) => all.find(({ id }) => id === state) ?? []);

const alphabet = [..."АБВГДЕЁЖЗИЙКЛМНОПРСТУФХЦЧШЩЪЫЬЭЮЯ"];

/** Most names begin with their kind, "Область Тверская": the second word's capital decides. The others come last. */
export function byLetter(provinces: Region[]): Region[] {
  const sorted = alphabet.flatMap((letter) => provinces.filter(({ name }) => name.split(" ")[1]?.startsWith(letter)));
  return [...sorted, ...provinces.filter((province) => !sorted.includes(province))];
}
