/** The goods of a new world. */

import { stores } from "../backend/places/stores";
import { warehouse } from "../backend/stock";
import type { Product, Sku, World } from "../backend/world";
import { day, minute } from "../durations";
import { basicRange } from "./basics";
import { colours } from "./colours";
import { descriptionOf } from "./descriptions";
import { bornPresales } from "./presales";
import { range } from "./range";
import { codeOf, type Row, skuId } from "./row";
import { switches } from "./switches";

/**
 * The order counts: `rowOf` takes the first match, so a row of `range` would win over a basic with
 * the same code. Products and SKUs of a new world come in this order as well.
 */
export const catalogue: Row[] = [...range, ...basicRange];

export const rowOf = (code: string): Row | undefined => catalogue.find((row) => codeOf(row) === code);

/**
 * Rounded because a fraction times 100 can miss the whole number: 19.99 * 100 is a little less
 * than 1999 in floating point.
 */
const kopecks = (roubles: number) => Math.round(roubles * 100);

/** What depends on the hour of the world's birth. */
const timed = (now: number): Record<string, Partial<Product>> => ({
  M100107: { offerFromAt: now - 6 * day, offerToAt: now + day, wasPrice: kopecks(2490) },
  M100112: { opensAt: now + 2 * minute },
});

/**
 * The values up to `description` are defaults or come straight from the row. `facts` are spread
 * last and win, which is how the mark of a basic replaces the empty label.
 */
const productOf = (row: Row): Product => ({
  code: codeOf(row),
  short: row.short,
  name: row.name,
  fullName: row.fullName,
  department: row.department,
  kind: row.garment,
  state: "LIST",
  inactive: false,
  label: "",
  pickup: true,
  express: true,
  cash: true,
  shoes: false,
  returns: "Y",
  template: "1",
  sizes: row.sizes,
  season: row.season,
  material: row.material,
  subtitle: row.subtitle ?? "",
  introduce: row.introduce,
  description: descriptionOf(row),
  ...row.facts,
});

/**
 * One SKU for each colour in each size that is made. A size with a price of its own takes that
 * one, the others take the row's price.
 */
const skusOf = (row: Row, reduced: boolean): Sku[] =>
  row.colours.flatMap(({ no, colour }) => {
    // `made` narrows the sizes that have SKUs, while the product still lists all of `sizes`.
    // `missing` takes out one pair of colour and size, written like "09 M".
    const sizes = (row.made ?? row.sizes).filter((size) => `${no} ${size}` !== row.missing);
    return sizes.map((size) => ({
      id: skuId(row, no, size),
      product: codeOf(row),
      colour: { no, name: colours[colour].name },
      size,
      price: kopecks(row.sizePrices?.[size] ?? row.price),
      priceGroup: reduced ? "VaryPriceGroup" : "",
      limit: row.limit ?? 0,
    }));
  });

/** Every place has its usual number of each SKU, but for these. */
function exceptions(skus: Sku[]): World["stock"] {
  const inWarehouse = (pieces: number) => ({ [warehouse]: pieces });
  // A zero for each store has to be written out, since a place that is not named keeps its usual
  // number. So M100116 is gone from the warehouse only, and M100117 has five pieces there and none
  // in the stores.
  const inNoStore = Object.fromEntries(stores.map(({ code }) => [code, 0]));
  const soldOut = { ...inWarehouse(0), ...inNoStore };
  const stockOf = ({ product, colour }: Sku) => {
    if (product === "M100103") return soldOut;
    if (product === "M100116") return inWarehouse(0);
    if (product === "M100117") return { ...inWarehouse(5), ...inNoStore };
    if (product === "M100118" && colour.no === "57") return soldOut;
    return undefined;
  };
  return Object.fromEntries(
    skus.flatMap((sku) => {
      // SKUs without an exception get no entry at all, which leaves them their usual numbers.
      const stock = stockOf(sku);
      return stock ? [[sku.id, stock]] : [];
    }),
  );
}

type Goods = Pick<World, "products" | "skus" | "stock" | "bundles" | "presales" | "switches">;

/**
 * The timed facts are looked up by code twice: they are laid over the product last, and a
 * `wasPrice` among them puts the SKUs of that product into the reduced price group. The switches
 * are copied, so that a world can flip its own.
 */
export function bornGoods(now: number): Goods {
  const facts = timed(now);
  const products = catalogue.map((row) => ({ ...productOf(row), ...facts[codeOf(row)] }));
  const skus = catalogue.flatMap((row) => skusOf(row, facts[codeOf(row)]?.wasPrice !== undefined));
  return {
    products,
    skus,
    stock: exceptions(skus),
    bundles: [{ id: "8001", name: "Пара", products: ["M100105", "M100106"], number: 2 }],
    presales: bornPresales(now),
    switches: { ...switches },
  };
}
