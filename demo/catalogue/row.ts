/** A row of the range: what a buyer of the shop would write down about a product. */
import type { Department, Product } from "../backend/world";
import type { ColourName } from "./colours";
import type { Garment } from "./garment";
import type { Texture } from "./pictures/cloth";

interface Colourway {
  /** Two digits, the product's own. */
  no: string;
  colour: ColourName;
  /** Print or weave. */
  print?: Texture;
}

export interface Row {
  /** Six digits; with "M" before it the product code. */
  short: string;
  garment: Garment;
  department: Department;
  name: string;
  fullName: string;
  /** Roubles; a size may have its own price. */
  price: number;
  sizePrices?: Record<string, number>;
  colours: Colourway[];
  sizes: string[];
  /** Sizes that are made, where not the whole run is. */
  made?: string[];
  /** "colour size" of a pair that is not made, though both exist. */
  missing?: string;
  season: string;
  material: string;
  subtitle?: string;
  introduce: string;
  /** Paragraph and points of the description. */
  story: string;
  points: string[];
  /** What the product cost when it was new, told beside an offer. */
  launchPrice?: string;
  /** What differs from an ordinary product. */
  facts?: Partial<Product>;
  limit?: number;
  /** Codes of what the model wears with it. */
  wornWith?: string[];
}

export const codeOf = ({ short }: Row): string => `M${short}`;

/** Short code, colour, and place in the run of sizes. */
export const skuId = (row: Row, colour: string, size: string): string =>
  `${row.short}${colour}${String(row.sizes.indexOf(size) + 1).padStart(2, "0")}`;
