import type { DiallingCode } from "../../records/site";

export interface Section {
  /** "*" for the common countries. */
  mark: string;
  entries: DiallingCode[];
}

/** Common countries first, then by letter; a section without entries is left out. */
export function sectionsOf(codes: DiallingCode[]): Section[] {
  const sorted = codes.toSorted((a, b) => a.sort - b.sort);
  return ["", ..."ABCDEFGHIJKLMNOPQRSTUVWXYZ"]
    .map((group) => ({ mark: group || "*", entries: sorted.filter((code) => code.group === group) }))
    .filter(({ entries }) => entries.length > 0);
}
