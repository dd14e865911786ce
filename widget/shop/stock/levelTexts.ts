import { t } from "../../script/texts/ru_RU/commodity_details";
import type { StockLevel } from "./stockLevel";

/** A product's stock in words. */
export const levelTexts: Record<StockLevel | "transfer", string> = {
  plenty: t.keep_a_large_stock_of_goods,
  limited: t.Inventory_tension,
  none: t.Out_of_stock,
  transfer: t.diaohuo,
};
