/** Which products a listing or a search shows, in what order, and what is left to narrow them by. */
import type { ListingPage } from "../../../widget/records/listing";
import { colours } from "../../catalogue/colours";
import { colourGroups, markNames } from "../../catalogue/filterOptions";
import { isListed } from "../onSale";
import type { Sent } from "../sent";
import { type Product, skusOf, type World } from "../world";
import { departments, priceRange } from "./records";

type Group = "color" | "size" | "season" | "material" | "identity" | "sex";

/** A product with all that it can be found by. */
type Entry = { product: Product; text: string; min: number; max: number } & Record<Group, string[]>;

/**
 * These names are both the fields of an `Entry` and the fields of the request body in which chosen
 * values arrive, so renaming one changes what the service accepts.
 */
const groups: Group[] = ["color", "size", "season", "material", "identity", "sex"];

/**
 * The searched text and the words sought both pass through this, so "зеленый" also finds
 * "Зелёный".
 */
const plain = (text: string) => text.toLowerCase().replaceAll("ё", "е");

/** Every word must stand somewhere in the text. */
const mentions = (text: string, words: string) =>
  plain(words)
    .split(/\s+/)
    .every((word) => text.includes(word));

/**
 * Colours are stored by their filter group, while the searchable text holds the SKUs' own colour
 * names. A size counts only if some SKU has it. The material pattern takes what follows each
 * percent sign up to a comma or semicolon, giving "Хлопок" and "Полиэстер" for the example below.
 */
function entryOf(world: World, product: Product): Entry {
  const skus = skusOf(world, product.code);
  const colourNames = skus.map(({ colour }) => colour.name);
  const sex = departments[product.department].gDeptValue;
  return {
    product,
    text: plain([product.name, product.fullName, product.code, sex, ...colourNames].join(" ")),
    ...priceRange(world, product),
    color: Object.values(colours).flatMap(({ name, group }) => (colourNames.includes(name) ? group : [])),
    size: product.sizes.filter((size) => skus.some((sku) => sku.size === size)),
    season: [product.season],
    // "80% хлопок, 20% полиэстер" is found by either fibre.
    material: [...product.material.matchAll(/%\s*([^,;]+)/g)].map(([, fibre = ""]) => capital(fibre.trim())),
    identity: [product.label, ...(product.pickup ? ["pickup"] : [])],
    sex: [capital(sex.toLowerCase())],
  };
}

const capital = (word: string) => word.charAt(0).toUpperCase() + word.slice(1);

/**
 * If `a` fails the test and `b` passes, the result is 1 - 0 = 1 and `b` goes first. Equal entries
 * keep their order, because sorting is stable.
 */
const first = (comes: (entry: Entry) => boolean) => (a: Entry, b: Entry) => Number(comes(b)) - Number(comes(a));

const orders: Record<string, (a: Entry, b: Entry) => number> = {
  new: first(({ product }) => product.label === "new_product"),
  sales: first(({ product }) => ["time_doptimal", "concessional_rate"].includes(product.label)),
  // Both price orders go by the lowest price: a product at 1000 to 3000 ranks as 1000 either way.
  priceDesc: (a, b) => b.min - a.min,
  priceAsc: (a, b) => a.min - b.min,
};

/** Letters first, in their own order; then rows for children's heights and for shoes. */
function sizeRows(sizes: string[]): string[][] {
  const letters = ["XS", "S", "M", "L", "XL"];
  // Sizes are compared by their leading number; as plain strings "104cm" would come before "98cm".
  const numbers = sizes.filter((size) => /^\d/.test(size)).sort((a, b) => parseFloat(a) - parseFloat(b));
  // Sizes that are neither known letters nor start with a digit follow the letters. Empty rows are
  // dropped, so a row's position does not tell which sort it is.
  return [
    [...letters.filter((size) => sizes.includes(size)), ...sizes.filter((s) => !letters.includes(s) && !/^\d/.test(s))],
    numbers.filter((size) => !size.endsWith("cm")),
    numbers.filter((size) => size.endsWith("cm")),
  ].filter((row) => row.length > 0);
}

/** The page of `among` that the body asks for. */
export function narrowed(world: World, among: (product: Product) => boolean, body: Sent) {
  const low = body.get("priceRange").number("low") || 0;
  // A missing or zero upper price means no upper limit.
  const high = body.get("priceRange").number("high") || Number.POSITIVE_INFINITY;
  // With both fields empty this splits into empty strings, which every text contains, so nothing
  // is filtered out.
  const words = `${body.text("description")} ${body.text("insiteDescription")}`;
  // The price test asks whether the ranges overlap, not whether one lies inside the other: a
  // product at 1000 to 3000 is kept for 2500 to 5000. Words and price narrow the entries before
  // the groups do, so they also limit the options offered.
  const entries = world.products
    .filter((product) => isListed(world, product) && among(product))
    .map((product) => entryOf(world, product))
    .filter(({ text, min, max }) => mentions(text, words) && max >= low && min <= high);

  // Values within one group are alternatives, while `hits` requires all groups at once: blue or
  // red, and also size M. A group with nothing chosen lets everything through.
  const fits = (entry: Entry, group: Group) => {
    const chosen = body.list(group);
    return chosen.length === 0 || chosen.some((value) => entry[group].includes(value.asText()));
  };
  const hits = (but?: Group) => entries.filter((entry) => groups.every((each) => each === but || fits(entry, each)));
  /** A group is narrowed by the others alone: one colour chosen, a second can be added. */
  const offered = (group: Group) => [...new Set(hits(group).flatMap((entry) => entry[group]))];

  // `hits` returns a new array, so sorting in place leaves `entries` alone. An unknown rank keeps
  // the order of `world.products`.
  const all = hits().sort(orders[body.text("rank")] ?? (() => 0));
  const pageSize = body.get("pageInfo").number("pageSize") || 16;
  // Pages count from 1: page 3 of 16 starts at index 32, and a missing page counts as the first.
  const from = ((body.get("pageInfo").number("page") || 1) - 1) * pageSize;
  const [colourNames, marks] = [offered("color"), offered("identity")];
  // The order is part of the contract, as the search handler takes the first four by position.
  const options: ListingPage[0] = [
    { name: "Цвет", item: colourGroups.filter(({ colorName }) => colourNames.includes(colorName)) },
    {
      name: "Размер",
      item: sizeRows(offered("size")).map((row) => row.map((size) => ({ sizeCode: size, sizeValue: size }))),
    },
    { name: "Сезон", item: offered("season").sort() },
    { name: "Материал", item: offered("material").sort() },
    { name: "Другие условия", item: markNames.filter(({ name_en }) => marks.includes(name_en)) },
    { name: "Для кого", item: offered("sex") },
  ];
  const products = all.slice(from, from + pageSize).map(({ product }) => product);
  // `productSum` counts everything found, not just the products on this page.
  return { options, products, productSum: all.length, pageSize };
}
