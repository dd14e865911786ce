/** The records of goods that every topic sends: product pages, cart lines and orders alike. */
import type { ProductSummary, SkuRow } from "../../../widget/records/goods";
import { type Product, roubles, type Sku, skusOf, type World } from "../world";

const departments = {
  WOMEN: { sex: "ЖЕНЩИНЫ", gDeptValue: "ЖЕНЩИНЫ" },
  MEN: { sex: "ЛЮДИ", gDeptValue: "МУЖЧИНЫ" },
  CHILDREN: { sex: "ДЕТИ", gDeptValue: "ДЕТИ" },
  BABIES: { sex: "МАЛЫШИ", gDeptValue: "МАЛЫШИ" },
};

const flag = (holds: boolean) => (holds ? "Y" : "N");

export function productSummary(world: World, product: Product, now: number): ProductSummary {
  const prices = skusOf(world, product.code).map((sku) => roubles(sku.price));
  const notYet = product.opensAt !== undefined && product.opensAt > now;
  return {
    productCode: product.code,
    code: product.short,
    name: product.name,
    fullName: product.fullName,
    ...departments[product.department],
    gDept: product.department,
    intenCode: product.kind,
    minPrice: Math.min(...prices),
    maxPrice: Math.max(...prices),
    originPrice: roubles(product.wasPrice ?? 0),
    priceColor: "",
    label: product.label,
    labelCode: product.label,
    timeLimitedEnd: product.offerToAt ?? 0,
    approval: notYet ? "BE_GOING_TO_LIST" : product.state,
    planOnDate: product.opensAt ?? 0,
    enabledFlag: "Y",
    inactive: flag(product.inactive),
    isPickup: flag(product.pickup),
    isExpress: flag(product.express),
    isNoReasonToReturn: product.returns,
    isShoesFlag: flag(product.shoes),
    isShoesOrSocks: flag(product.shoes),
    deliveryTemplateId: product.template,
    presaleServiceSwitch: "N",
    evaluationCount: 0,
    score: 0,
    sizeScore: 0,
    fabricScore: 0,
    designScore: 0,
    workmanshipScore: 0,
    levels: [0, 0, 0, 0, 0],
    modelSize: "",
    modelHeight: "",
    subtitle: product.subtitle,
    mobileSubtitleUrl: "",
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
    productLabel: [],
  };
}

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
