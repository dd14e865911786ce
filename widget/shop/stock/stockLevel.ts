import type { StockLevelThresholds } from "../../records/goods";

/** What the shop says of a stock in words. */
export type StockLevel = "plenty" | "limited" | "none";

export interface Thresholds {
  low: number;
  high: number;
}

/** Where none are given, a single piece is plenty. */
export function thresholdsOf(list: StockLevelThresholds[] | undefined): Thresholds {
  const { lowStock_moreThan = 1, highStock_moreThan = 1 } = list?.[0] ?? {};
  return { low: Number(lowStock_moreThan), high: Number(highStock_moreThan) };
}

/** A count that equals a threshold has reached it; an unknown count is no stock. */
export function stockLevel(count: number | undefined, { low, high }: Thresholds): StockLevel {
  const pieces = count ?? 0;
  if (pieces >= high) return "plenty";
  return pieces >= low ? "limited" : "none";
}
