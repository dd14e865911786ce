import type { StockLevelThresholds } from "../../records/goods";

/** What the shop says of a stock in words. */
export type StockLevel = "plenty" | "limited" | "none";

export interface Thresholds {
  low: number;
  high: number;
}

export function thresholdsOf(list: StockLevelThresholds[] | undefined): Thresholds | undefined {
  const first = list?.[0];
  return first && { low: Number(first.lowStock_moreThan), high: Number(first.highStock_moreThan) };
}

/** A count that equals a threshold has reached it; an unknown count is no stock. */
export function stockLevel(count: number | undefined, { low, high }: Thresholds): StockLevel {
  const pieces = count ?? 0;
  if (pieces >= high) return "plenty";
  return pieces >= low ? "limited" : "none";
}
