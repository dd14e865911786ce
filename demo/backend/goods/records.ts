/** The records of goods that every topic sends: product pages, cart lines and orders alike. */
import type { ProductApproval, ProductSummary, SkuRow } from "../../../widget/records/goods";
import { isOpen, isPresale, isValid } from "../onSale";
import { rating } from "../reviews/review";
import { flag, type Product, roubles, type Sku, skusOf, type World } from "../world";

/**
 * The keys are the department codes that products carry and category listings match against.
 * `gDeptValue` is also searched as text and offered as a filter, where "МУЖЧИНЫ" becomes
 * "Мужчины", so changing a value here changes both.
 */
export const departments = {
  WOMEN: { sex: "ЖЕНЩИНЫ", gDeptValue: "ЖЕНЩИНЫ" },
  MEN: { sex: "ЛЮДИ", gDeptValue: "МУЖЧИНЫ" },
  CHILDREN: { sex: "ДЕТИ", gDeptValue: "ДЕТИ" },
  BABIES: { sex: "МАЛЫШИ", gDeptValue: "МАЛЫШИ" },
};

/** Lowest and highest price of a product's SKUs, in roubles. */
export function priceRange(world: World, { code }: Product): { min: number; max: number } {
  const prices = skusOf(world, code).map((sku) => roubles(sku.price));
  // Without SKUs this gives Infinity and -Infinity, and such a product then fails every price test
  // in the listings.
  return { min: Math.min(...prices), max: Math.max(...prices) };
}

/**
 * Only the presence of an earlier price decides the colour; the two prices are not compared.
 */
const priceColour = ({ wasPrice }: Product): string => (wasPrice === undefined ? "#1b1b1b" : "#e00000");

/**
 * Until `isOpen` holds, the product's own state is hidden behind the coming-soon value.
 */
const approval = (product: Product, now: number): ProductApproval =>
  isOpen(product, now) ? product.state : "BE_GOING_TO_LIST";

/** What the summary of a product and its card in a list say alike. */
export function productFacts(world: World, product: Product, now: number) {
  // Without an earlier price `originPrice` falls back to the lowest current one: a product at 900
  // to 1200 then reports 900 for both `minPrice` and `originPrice`.
  const { min, max } = priceRange(world, product);
  return {
    productCode: product.code,
    code: product.short,
    name: product.name,
    fullName: product.fullName,
    ...departments[product.department],
    gDept: product.department,
    isShoesOrSocks: flag(product.shoes || product.kind === "socks"),
    minPrice: min,
    maxPrice: max,
    originPrice: product.wasPrice === undefined ? min : roubles(product.wasPrice),
    priceColor: priceColour(product),
    label: product.label,
    labelCode: product.label,
    timeLimitedEnd: product.offerToAt ?? 0,
    approval: approval(product, now),
    enabledFlag: flag(isValid(product)),
  };
}

/**
 * The shared facts come first and the page's own fields after them, so a field repeated below
 * would win, as would one returned by `rating` over those above it. Optional values are sent as 0,
 * an empty text or an empty list, so the fields are present even when the product lacks them.
 */
export function productSummary(world: World, product: Product, now: number): ProductSummary {
  return {
    ...productFacts(world, product, now),
    intenCode: product.kind,
    planOnDate: product.opensAt ?? 0,
    inactive: flag(product.inactive),
    isPickup: flag(product.pickup),
    isExpress: flag(product.express),
    isNoReasonToReturn: product.returns,
    isShoesFlag: flag(product.shoes),
    deliveryTemplateId: product.template,
    presaleServiceSwitch: flag(isPresale(world, product, now)),
    ...rating(world, product.code),
    modelSize: product.model?.size ?? "",
    modelHeight: product.model?.height ?? "",
    subtitle: product.subtitle,
    mobileSubtitleUrl: product.subtitleUrl ?? "",
    introduce: product.introduce,
    oms_productCode: product.short,
    listYearSeason: product.season,
    material: product.material,
    productDesc: {
      hDefined: product.description.defined,
      hMarketPrice: product.description.marketPrice,
      hInstruction: product.description.instruction,
      hSizeAndTryOn: product.description.sizeAndTryOn,
    },
    productLabel: product.turnLabels ?? [],
  };
}

/**
 * The price is the SKU's own, not the product's range, and the name comes from `product`, so
 * callers must pass the product that the SKU belongs to. Both colour fields carry the same number.
 */
export const skuRow = (sku: Sku, product: Product): SkuRow => ({
  productId: sku.id,
  productCode: sku.product,
  name: product.name,
  sizeText: sku.size,
  styleText: sku.colour.name,
  colorNo: sku.colour.no,
  colorCode: sku.colour.no,
  price: roubles(sku.price),
  priceType: sku.priceGroup,
});
