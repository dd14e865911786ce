import type { ProductCard } from "./goods";

export type Rank = "overall" | "new" | "sales" | "priceDesc" | "priceAsc";

/** What a listing is narrowed by. A price bound of 0 is none. */
export interface ListingConditions {
  sex: string[];
  color: string[];
  size: string[];
  material: string[];
  insiteDescription: string;
  season: string[];
  rank: Rank;
  identity: string[];
  priceRange: { low: number; high: number };
}

export interface ListingQuery extends ListingConditions {
  pageInfo: { page: number; pageSize: number };
  storeCode?: string;
  productCodeList?: string[];
  categoryCode?: string;
}

export interface ColourOption {
  colorName: string;
  background: string;
  fontColor: string;
}

export interface SizeOption {
  sizeCode: string;
  sizeValue: string;
}

/** A product mark: the code that is sent, and the name that is shown. */
export interface MarkOption {
  name_en: string;
  name_zh: string;
}

interface Group<T> {
  name: string;
  item: T[];
}

/** `resp` of the four listing operations: what there is to filter by, the products of the page, and the sums. */
export type ListingPage = [
  groups: [
    colours: Group<ColourOption>,
    sizeRows: Group<SizeOption[]>,
    seasons: Group<string>,
    materials: Group<string>,
    marks: Group<MarkOption>,
    sexes: Group<string>,
  ],
  products: ProductCard[],
  summary: { storeName: string; productSum: number; pageSize: number },
];

/** A product as the search by keyword gives it. */
export type FoundProduct = Pick<
  ProductCard,
  "productCode" | "mainPic" | "label" | "minSize" | "maxSize" | "evaluationCount"
> & { productName: string; price: number };

/** `resp` of the search by keyword. */
export type SearchPage = [
  groups: [colours: Group<string>, sizes: Group<string>, seasons: Group<string>, materials: Group<string>],
  products: FoundProduct[],
  summary: { productSum: number },
];
