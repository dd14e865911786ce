/** What the customer chooses on this page: SKU, quantity and way of delivery, and what follows from them. */
import { computed, effect, type ReadonlySignal, signal } from "@preact/signals";
import type { ProductDetail, ProductPictureSet, ProductSummary, SkuRow, SpuStock } from "../../records/goods";
import { app } from "../../script/app";
import { t } from "../../script/texts/ru_RU/commodity_details";
import { type SkuChoice, type SkuOption, skuChoice } from "../../shop/sku/skuChoice";
import { thresholdsOf } from "../../shop/stock/stockLevel";
import { limitOf } from "./limits";
import { type Offer, offerOf } from "./offer";
import { changeQuantity, type Notice, type Trigger } from "./quantity";
import { reportQuantity } from "./reports";
import { type Supply, stockInForce, supplyOf, type Terms, type Way } from "./supply";

export interface Selection extends Offer {
  product: ProductSummary;
  /** None is left anywhere. */
  soldOut: boolean;
  choice: SkuChoice<SkuRow & SkuOption>;
  /** What the field shows: digits, or nothing while the customer types. */
  quantity: ReadonlySignal<string>;
  change(by: Trigger["by"], text?: string): string;
  /** An empty field means one piece as soon as it is left. */
  leaveQuantity(): void;
  way: ReadonlySignal<Way>;
  /** The warehouse has the chosen SKU, or some of the product while none is chosen. */
  delivered: ReadonlySignal<boolean>;
  chooseDelivery(): void;
  /** The most that one purchase may hold; 0 for no limit. */
  limit: ReadonlySignal<number>;
  supply: ReadonlySignal<Supply>;
}

const notices: Record<Notice, string> = {
  stock: t.Purchases_exceed_stock_levels,
  limit: t.Exceed_the_limit_of_purchase,
};

/** The SKU that the page was opened with, as far as it is offered; else a size that is the only one. */
function startOf({ colours, sizes }: Offer, named: SkuOption | undefined): SkuOption {
  const colour = colours.find(({ colorNo }) => colorNo === named?.colour)?.colorNo ?? "";
  return { colour, size: sizes.find((size) => size === named?.size || sizes.length === 1) ?? "" };
}

export function createSelection(
  detail: ProductDetail,
  stock: SpuStock,
  pictures: Partial<ProductPictureSet>,
  skuCode?: string,
): Selection {
  const product = detail.summary;
  const soldOut = stock.hasStock === "N";
  const inStock = (sku: SkuRow) => (stock.skuStocks[sku.productId] ?? 0) > 0;
  const offer = offerOf(detail, pictures.colorList, soldOut ? undefined : inStock);
  const rows = detail.rows.map((row) => ({ ...row, colour: row.colorNo, size: row.sizeText }));
  const named = rows.find((row) => row.productId === skuCode);
  const choice = skuChoice(rows, { available: inStock, start: soldOut ? {} : startOf(offer, named) });

  const quantity = signal("1");
  const way = signal<Way>("");
  const skuId = computed(() => choice.sku.value?.productId);
  const delivered = computed(() => stockInForce("EXPRESS", skuId.value, stock) >= 1);
  const limit = limitOf(skuId);
  const terms = computed<Terms>(() => ({
    ...thresholdsOf(detail.stockLevel),
    way: way.value,
    sku: skuId.value !== undefined,
    store: false,
    stock: stockInForce(way.value, skuId.value, stock),
    warehouse: stockInForce("EXPRESS", skuId.value, stock),
    limit: limit.value,
  }));

  function change(by: Trigger["by"], text = quantity.value): string {
    const effects = changeQuantity({ by, text }, terms.value);
    quantity.value = effects.text;
    for (const notice of effects.notices) app.toast(notices[notice], { ms: 3000 });
    if (effects.reported) reportQuantity(product);
    return effects.text;
  }

  effect(() => {
    if (!delivered.value && way.value === "EXPRESS") way.value = "";
  });
  effect(() => {
    if (limit.value > 0 && Number(quantity.value) > limit.value) quantity.value = String(limit.value);
  });

  return {
    ...offer,
    product,
    soldOut,
    choice,
    quantity,
    change,
    leaveQuantity: () => {
      quantity.value ||= "1";
    },
    way,
    delivered,
    chooseDelivery() {
      if (way.value === "EXPRESS" || !delivered.value) return;
      way.value = "EXPRESS";
      change("delivery");
    },
    limit,
    supply: computed(() => supplyOf(terms.value, Number(quantity.value))),
  };
}
