/** The state of a page on which the customer sorts, narrows down and scrolls through products. */
import { signal } from "@preact/signals";
import type { ColourOption, ListingConditions, MarkOption, SizeOption } from "../../records/listing";
import { onSignIn, signedIn } from "../../script/session";
import { type PagedList, pagedList } from "../../ui/loading/pagedList";
import { askMarks } from "../favourites/marks";
import type { Card } from "../products/card";
import { conditionsOf, noFilters } from "./filters";
import { firstSorting } from "./sorting";

/** What the filter layer offers. */
export interface FilterOptions {
  colours: ColourOption[];
  sizeRows: SizeOption[][];
  seasons: string[];
  materials: string[];
  marks: MarkOption[];
  sexHeading: string;
  sexes: string[];
}

export interface ProductsPage {
  items: Card[];
  /** `NaN` where the back end has left it out. */
  total: number;
  /** The page size that the back end has used, if it tells. */
  size?: number;
  options: FilterOptions;
  storeName?: string;
}

const noOptions: FilterOptions = {
  colours: [],
  sizeRows: [],
  seasons: [],
  materials: [],
  marks: [],
  sexHeading: "",
  sexes: [],
};

const herFavourites = { page: 1, pageSize: 1000 };

export function browsing(
  size: number,
  ask: (conditions: ListingConditions, page: number) => Promise<ProductsPage | undefined>,
) {
  /** What stands in the field goes with every query, sent off or not. */
  const keyword = signal("");
  const sorting = signal(firstSorting);
  const filters = signal(noFilters);
  /** What the last first page told: it stays in view while the next one is on its way. */
  const found = signal({ options: noOptions, storeName: "" });

  const list: PagedList<Card, ProductsPage> = pagedList({
    size,
    key: (card: Card) => card.productCode,
    async load(page) {
      const reply = await ask(conditionsOf(filters.value, keyword.value, sorting.value.rank), page);
      if (!reply || !Number.isNaN(reply.total)) return reply;
      return { ...reply, total: list.total.value ?? reply.items.length };
    },
    onPage({ options, storeName = "" }, page) {
      const before = found.value.options;
      const sexes = options.sexes.length > 0 ? options.sexes : before.sexes;
      found.value = { options: page === 1 ? { ...options, sexes } : before, storeName };
      if (signedIn()) askMarks(herFavourites, page === 1);
    },
  });

  onSignIn(() => askMarks(herFavourites, true));

  return {
    keyword,
    sorting,
    filters,
    found,
    list,
    view: signal<"grid" | "rows">("grid"),
    layerOpen: signal(false),
    /** Starts again from the first page, with all that is chosen now. */
    query(): void {
      list.restart();
      scrollTo(0, 0);
    },
  };
}

export type Browsing = ReturnType<typeof browsing>;
