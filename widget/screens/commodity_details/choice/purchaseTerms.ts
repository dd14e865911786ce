import { computed, effect, type ReadonlySignal, signal } from "@preact/signals";
import type { ProductDetail, SpuStock } from "../../../records/goods";
import { app } from "../../../script/app";
import { t } from "../../../script/texts/ru_RU/commodity_details";
import { thresholdsOf } from "../../../shop/stock/stockLevel";
import { reportQuantity } from "../reports";
import { limitOf } from "./limits";
import { changeQuantity, type Notice, type Trigger } from "./quantity";
import { type Supply, stockInForce, supplyOf, type Terms, type Way } from "./supply";

/** How many the customer wants, and how they get there. */
export interface PurchaseTerms {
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

/** `sku` is the id of the chosen SKU. */
export function createPurchaseTerms(
  { summary, stockLevel }: ProductDetail,
  stock: SpuStock,
  sku: ReadonlySignal<string | undefined>,
): PurchaseTerms {
  const quantity = signal("1");
  const way = signal<Way>("");
  const limit = limitOf(sku);
  const delivered = computed(() => stockInForce("EXPRESS", sku.value, stock) >= 1);
  const terms = computed<Terms>(() => ({
    ...thresholdsOf(stockLevel),
    way: way.value,
    sku: sku.value !== undefined,
    store: false,
    stock: stockInForce(way.value, sku.value, stock),
    warehouse: stockInForce("EXPRESS", sku.value, stock),
    limit: limit.value,
  }));

  effect(() => {
    if (!delivered.value && way.value === "EXPRESS") way.value = "";
  });
  effect(() => {
    if (limit.value > 0 && Number(quantity.value) > limit.value) quantity.value = String(limit.value);
  });

  function change(by: Trigger["by"], text = quantity.value): string {
    const effects = changeQuantity({ by, text }, terms.value);
    quantity.value = effects.text;
    for (const notice of effects.notices) app.toast(notices[notice], { ms: 3000, place: "bottom" });
    if (effects.reported) reportQuantity(summary);
    return effects.text;
  }

  return {
    quantity,
    change,
    leaveQuantity() {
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
