import { app } from "../../script/app";

export interface ProductOpening {
  /** Where the customer comes from, as analytics name it. */
  fromList: string;
  /** The SKU to show chosen. */
  skuCode?: string;
}

export function openProduct(productCode: string, opening: ProductOpening): void {
  app.open("commodity_details_win", { key1: productCode, ...opening });
}
