/** The ids of the orders that a world is born with, by their number in `rows.ts`. */
export const annasOrder = (no: number): string => String(6_100_000_000 + no);

/** Lines count from 0. */
export const annasLine = (no: number, line: number): string => String(6_200_000_000 + no * 100 + line);

export const isBornOrder = (id: string): boolean => id.startsWith("61");
