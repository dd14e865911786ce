/*
 * Reports one added cart line to the host, first as a plain cart event and then in the nested form
 * for analytics, with one more report for scanned goods. It expects the line to be in the cart
 * already, as it checks nothing itself.
 */
import type { ProductSummary, SkuRow } from "../../../records/goods";
import { app } from "../../../script/app";
import { reportScan } from "../../../shop/analytics/scans";

/** Tells the host and its analytics of goods that are in the cart now. */
export function reportCartLine(product: ProductSummary, sku: SkuRow, quantity: string, scanned: boolean): void {
  const { productCode, code, name, fullName } = product;
  const { productId, colorNo, sizeText, price } = sku;
  app.host("insertShopCart", { sku: productId, spu: productCode, num: quantity });
  // The numbered dimensions are out of order: 2 carries the size, 3 the colour.
  const line = { id: productCode, dimension1: code, dimension3: colorNo, dimension2: sizeText, price, list: fullName };
  app.host("gaAddToCart", {
    event: "addToCart",
    productSKUAdded: productId,
    productNameAdded: name,
    ecommerce: { currencyCode: "RUB", add: { products: [{ ...line, quantity }] } },
  });
  if (scanned) reportScan("Add to Cart successful", productCode);
}
