import { app } from "../../script/app";

interface ProductOpening {
  /** Where the customer comes from, as analytics name it. */
  fromList?: string;
  /** The SKU to show chosen. */
  skuCode?: string;
  /** All three together bind the page to a store. */
  storeId?: string;
  addressId?: string;
  showAddress?: string;
}

/** Each product gets a window of its own name: a product page further down stays on the way back. */
export function openProduct(productCode: string, opening: ProductOpening): void {
  const name = `${Date.now()}_win`;
  app.open("commodity_details_win", { key1: productCode, ...opening }, { as: name });
  app.shared.set("CDetailRoot", "NO");
  app.shared.set("CDetailName", name);
}
