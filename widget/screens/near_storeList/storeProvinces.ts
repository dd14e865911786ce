/** The provinces that have stores. */
import type { Region } from "../../shop/regions/regions";

/** In the order of their first stores; `states` are the stores' province codes. */
export const provincesOf = (states: string[], all: Region[]): Region[] =>
  [...new Set(states)].flatMap((state) => all.find(({ id }) => id === state) ?? []);

const alphabet = [..."АБВГДЕЁЖЗИЙКЛМНОПРСТУФХЦЧШЩЪЫЬЭЮЯ"];

/** A name begins with its kind, "Область Тверская": the second word's capital decides. Other names are left out. */
export const byLetter = (provinces: Region[]): Region[] =>
  alphabet.flatMap((letter) => provinces.filter(({ name }) => name.split(" ")[1]?.startsWith(letter)));
