/** One record shows a product in every list. */
import type { ColorChip, ProductCard } from "../../../widget/records/goods";
import { isPresale } from "../onSale";
import { rating } from "../reviews/review";
import { anywhere } from "../stock";
import { flag, type Product, skusOf, type World } from "../world";
import { productFacts } from "./records";

const picturePath = "pelma/test";

/** Address of a product picture below the data files' base. */
export const picture = ({ code }: Pick<Product, "code">, rest: string): string => `/${picturePath}/${code}/${rest}.jpg`;

export function colourChips(world: World, product: Product): ColorChip[] {
  // The Map leaves one entry for each colour number, in the order in which the SKUs first show it.
  const colours = new Map(skusOf(world, product.code).map(({ colour }) => [colour.no, colour.name]));
  return [...colours].map(([colorNo, styleText]) => ({
    colorNo,
    styleText,
    chipPic: picture(product, `chip/22/${colorNo}`),
  }));
}

export const presaleName = (world: World, product: Product, now: number): string =>
  isPresale(world, product, now) ? "Предзаказ" : "";

export function productCard(world: World, product: Product, now: number): ProductCard {
  const skus = skusOf(world, product.code);
  // Filtering the product's own run keeps its order, on which `minSize` and `maxSize` rely. With a
  // run of S, M, L, XL and SKUs in S, M and XL, L drops out and the card says S to XL.
  const sizes = product.sizes.filter((size) => skus.some((sku) => sku.size === size));
  // One SKU with a positive count is enough for the whole product.
  const inStock = flag(skus.some(({ id }) => anywhere(world, id) > 0));
  const chips = colourChips(world, product);
  const { score, evaluationCount } = rating(world, product.code);
  // The facts are spread first, so a field written below replaces one of the same name.
  return {
    ...productFacts(world, product, now),
    gender4zhHK: "",
    minSize: sizes[0] ?? "",
    maxSize: sizes.at(-1) ?? "",
    timeLimitedBegin: product.offerFromAt ?? 0,
    score,
    evaluationCount,
    mainPic: picture(product, "main/first/561/1"),
    chipPic: chips.map(({ chipPic }) => chipPic),
    colorPic: [],
    colorList: chips,
    stock: inStock,
    hasStock: inStock,
    preSaleName: presaleName(world, product, now),
  };
}
