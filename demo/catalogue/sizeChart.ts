/** Measures of the body by size, in centimetres, as the size table and its picture show them. */
import type { Row } from "./row";

export interface SizeChart {
  caption: string;
  columns: string[];
  rows: { size: string; values: string[] }[];
}

/**
 * The order of these headings is the order of the values in the four body tables below; the two
 * must change together.
 */
const girths = ["Грудь", "Талия", "Бёдра"];

const women: Record<string, string[]> = {
  S: ["84–88", "66–70", "90–94"],
  M: ["88–92", "70–74", "94–98"],
  L: ["92–98", "74–80", "98–104"],
  XL: ["98–106", "80–88", "104–112"],
};
const men: Record<string, string[]> = {
  S: ["88–92", "76–80", "90–94"],
  M: ["92–98", "80–86", "94–100"],
  L: ["98–106", "86–94", "100–106"],
  XL: ["106–114", "94–102", "106–112"],
};
const children: Record<string, string[]> = { "110": ["57", "53", "60"], "120": ["61", "55", "64"] };
const babies: Record<string, string[]> = {
  "60": ["43", "42", "44"],
  "66": ["45", "44", "46"],
  "73": ["47", "46", "48"],
};
/**
 * The keys must match the size names of a row letter for letter, with a point in "24.5cm"; the
 * comma in "24,5" is only for show.
 */
const feet: Record<string, string[]> = { "24cm": ["37", "24"], "24.5cm": ["38", "24,5"], "25cm": ["39", "25"] };

const byDepartment = { WOMEN: women, MEN: men, CHILDREN: children, BABIES: babies };

/** Nothing for goods of one size. */
export function sizeChart({ department, sizes, facts }: Row): SizeChart | undefined {
  // Shoes take the foot table whatever their department is.
  const table = facts?.shoes ? feet : byDepartment[department];
  // The rows keep the order of the product's sizes, and a size without measures drops out: women's
  // S and XXL would give the row of S alone.
  const rows = sizes.flatMap((size) => {
    const values = table[size];
    return values ? [{ size, values }] : [];
  });
  if (!rows.length) return undefined;
  return facts?.shoes
    ? { caption: "Размер обуви", columns: ["Российский", "Стопа, см"], rows }
    : { caption: "Обхваты тела, см", columns: girths, rows };
}
