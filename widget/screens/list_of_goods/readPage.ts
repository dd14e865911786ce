import { filled } from "../../script/backend/filled";
import type { ProductsPage } from "../../shop/listing/browsing";
import { readCards } from "../../shop/products/card";

/**
 * Reads a `ListingPage`. Its parts, and the groups of the first, are told by their places. Nothing where the products
 * are missing; an empty reply says that there are none.
 */
export function readPage(sent: unknown[]): ProductsPage | undefined {
  const [groups, products, summary] = sent;
  const group = <T>(place: number, blank: T) =>
    filled({ name: "", item: [blank] }, Array.isArray(groups) ? groups[place] : undefined);
  const { productSum, pageSize, storeName } = filled({ productSum: Number.NaN, pageSize: 0, storeName: "" }, summary);
  if (sent.length > 0 && !Array.isArray(products) && productSum !== 0) return undefined;
  const sexes = group(5, "");
  return {
    items: readCards(products),
    total: productSum,
    ...(pageSize > 0 && { size: pageSize }),
    storeName,
    options: {
      colours: group(0, { colorName: "", background: "", fontColor: "" }).item.filter((colour) => !("error" in colour)),
      sizeRows: group(1, [{ sizeCode: "", sizeValue: "" }]).item,
      seasons: group(2, "").item,
      materials: group(3, "").item.filter(Boolean),
      marks: group(4, { name_en: "", name_zh: "" }).item,
      sexHeading: sexes.name,
      sexes: sexes.item,
    },
  };
}
