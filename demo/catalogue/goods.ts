/** The goods of the demo shop. */
import type { Product, Sku, World } from "../backend/world";

type Goods = Pick<World, "products" | "skus" | "stock" | "bundles" | "presales" | "switches">;

const rouble = 100;

const dress: Product = {
  code: "M100101",
  short: "100101",
  name: "Платье",
  fullName: "Платье из вискозы",
  department: "WOMEN",
  kind: "dress",
  state: "LIST",
  inactive: false,
  label: "",
  pickup: true,
  express: true,
  cash: true,
  shoes: false,
  returns: "Y",
  template: "1",
  sizes: ["S", "M", "L", "XL"],
  season: "",
  material: "",
  subtitle: "",
  introduce: "",
  description: { defined: "", marketPrice: "", instruction: "", sizeAndTryOn: "" },
};

const colours = [
  { no: "09", name: "Черный" },
  { no: "10", name: "Розовый" },
  { no: "69", name: "Темно-синий" },
];

const dressSkus: Sku[] = colours.flatMap((colour) =>
  ["S", "M", "XL"].map((size, index) => ({
    id: `${dress.short}${colour.no}0${index + 1}`,
    product: dress.code,
    colour,
    size,
    price: (size === "XL" ? 2490 : 1990) * rouble,
    priceGroup: "",
    limit: 0,
  })),
);

export const bornGoods = (_now: number): Goods => ({
  products: [structuredClone(dress)],
  skus: structuredClone(dressSkus),
  stock: {},
  bundles: [],
  presales: [],
  switches: {},
});
