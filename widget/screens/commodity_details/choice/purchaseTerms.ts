import { computed, effect, type ReadonlySignal, signal, untracked } from "@preact/signals";
import type { ProductDetail, SpuStock } from "../../../records/goods";
import { app } from "../../../script/app";
import { t } from "../../../script/texts/ru_RU/commodity_details";
import { thresholdsOf } from "../../../shop/stock/stockLevel";
import { wholeNumber } from "../../../ui/fields/wholeNumber";
import { offersPickup } from "../pickup/pickupOffer";
import { askShelf, entrance, shelf, store } from "../pickup/pickupStore";
import { reportQuantity } from "../reports";
import { limitOf } from "./limits";
import { atStore, changeQuantity, type Notice, type Trigger } from "./quantity";
import { type Supply, stockInForce, supplyOf, type Terms, transferable, type Way } from "./supply";

/** How many the customer wants, and how they get there. */
export interface PurchaseTerms {
  /** What the field shows. */
  typed: ReadonlySignal<string>;
  /** Its whole number: digits, or nothing while the customer types. */
  quantity: ReadonlySignal<string>;
  change(by: Trigger["by"], text?: string): string;
  /** An empty field means one piece as soon as it is left. */
  leaveQuantity(): void;
  way: ReadonlySignal<Way>;
  /** The warehouse has the chosen SKU, or some of the product while none is chosen. */
  delivered: ReadonlySignal<boolean>;
  chooseDelivery(): void;
  choosePickup(): void;
  /** A store is chosen whose stock is not known yet: nothing can be promised or bought. */
  waitsForStore: ReadonlySignal<boolean>;
  /** The most that one purchase may hold; 0 for no limit. */
  limit: ReadonlySignal<number>;
  supply: ReadonlySignal<Supply>;
}

const notices: Record<Notice, { text: string; ms: number }> = {
  stock: { text: t.Purchases_exceed_stock_levels, ms: 3000 },
  store: { text: t.Purchases_exceed_stock_levels, ms: 2500 },
  limit: { text: t.Exceed_the_limit_of_purchase, ms: 3000 },
};

function tell(told: Notice[]): void {
  for (const { text, ms } of told.map((notice) => notices[notice])) app.toast(text, { ms });
}

/** `sku` is the id of the chosen SKU. */
export function createPurchaseTerms(
  { summary, stockLevel }: ProductDetail,
  stock: SpuStock,
  sku: ReadonlySignal<string | undefined>,
): PurchaseTerms {
  const typed = signal("1");
  const quantity = computed(() => wholeNumber(typed.value));
  const way = signal<Way>(entrance && offersPickup(summary) ? "PICKUP" : "");
  const limit = limitOf(sku);
  const delivered = computed(() => stockInForce("EXPRESS", sku.value, stock) >= 1);
  const terms = computed<Terms>(() => ({
    ...thresholdsOf(stockLevel),
    way: way.value,
    sku: sku.value !== undefined,
    store: shelf.value !== undefined,
    stock: stockInForce(way.value, sku.value, stock, shelf.value),
    warehouse: transferable(sku.value, stock.expressSkuStocks, shelf.value),
    limit: limit.value,
  }));

  effect(() => {
    if (!delivered.value && way.value === "EXPRESS") way.value = "";
  });
  effect(() => {
    if (limit.value > 0 && Number(quantity.value) > limit.value) typed.value = String(limit.value);
  });

  effect(() => {
    if (sku.value !== undefined) untracked(() => tell(atStore(Number(quantity.value), terms.value)));
  });
  app.events.on("storeInfo", () => {
    typed.value = "1";
  });
  const waitsForStore = computed(() => way.value === "PICKUP" && store.value.storeId !== "" && !shelf.value);

  function change(by: Trigger["by"], text = quantity.value): string {
    const effects = changeQuantity({ by, text }, terms.value);
    typed.value = effects.text;
    tell(effects.notices);
    if (effects.reported) reportQuantity(summary);
    return effects.text;
  }

  return {
    typed,
    quantity,
    change,
    leaveQuantity() {
      typed.value = quantity.value || "1";
    },
    way,
    delivered,
    chooseDelivery() {
      if (way.value === "EXPRESS" || !delivered.value) return;
      way.value = "EXPRESS";
      change("delivery");
    },
    choosePickup() {
      way.value = "PICKUP";
      if (store.value.storeId) askShelf();
      else change("pickup");
    },
    waitsForStore,
    limit,
    supply: computed(() =>
      waitsForStore.value ? { level: "none", ready: false } : supplyOf(terms.value, Number(quantity.value)),
    ),
  };
}
