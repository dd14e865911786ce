import { filled } from "../../script/backend/filled";
import { t } from "../../script/texts/fixed/search";
import type { ProductsPage } from "../../shop/listing/browsing";
import { readCards } from "../../shop/products/card";

/** The search names no marks and no sexes of its own. */
const marks = (["time_doptimal", "concessional_rate", "new_product", "pickup"] as const).map((code) => ({
  name_en: code,
  name_zh: t[code],
}));

/**
 * Reads a `SearchPage` into what a listing shows. Nothing where the products are missing; an empty reply says that
 * there are none.
 */
export function readFound(sent: unknown[]): ProductsPage | undefined {
  const [groups, products, summary] = sent;
  const total = filled({ productSum: Number.NaN }, summary).productSum;
  if (sent.length > 0 && !Array.isArray(products) && total !== 0) return undefined;
  const texts = (place: number) => filled({ item: [""] }, Array.isArray(groups) ? groups[place] : undefined).item;
  const found = filled([{ productName: "", price: Number.NaN }], products);
  const items = readCards(found.map((product) => ({ ...product, name: product.productName, minPrice: product.price })));
  return {
    items,
    total,
    options: {
      colours: texts(0).map((colorName) => ({ colorName, background: "", fontColor: "" })),
      sizeRows: [texts(1).map((size) => ({ sizeCode: size, sizeValue: size }))],
      seasons: texts(2),
      materials: texts(3),
      marks,
      sexHeading: t.sex,
      sexes: [t.women, t.men],
    },
  };
}
