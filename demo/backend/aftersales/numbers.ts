/** The ids of the records that a world is born with, by their order's number in `orders/rows.ts`. */

/** An order's claims count from 0. */
export const annasClaim = (order: number, at = 0): string => String(6_300_000_000 + order * 100 + at);

export const annasExchange = (order: number): string => String(6_400_000_000 + order);
