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

/** `another` keeps a product page that is open already: the customer went from one product to the next. */
export function openProduct(productCode: string, opening: ProductOpening, how: { another?: true } = {}): void {
  const name = how.another ? `${Date.now()}_win` : "commodity_details_win";
  app.open("commodity_details_win", { key1: productCode, ...opening }, { as: name });
  app.shared.set("CDetailRoot", "NO");
  if (how.another) app.shared.set("CDetailName", name);
}
