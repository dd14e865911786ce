/** What a store can do for the goods that the customer wants to collect. */
import type { NearbyStore } from "../../records/stores";
import { t as fixed } from "../../script/texts/fixed/stores";
import { t } from "../../script/texts/ru_RU/near_store";
import { pickupSupply } from "../../shop/stock/pickupSupply";
import { type StockLevel, stockLevel, type Thresholds } from "../../shop/stock/stockLevel";

type Level = StockLevel | "transfer" | "suspended";

export interface Wish {
  quantity: number;
  /** Colour and size are chosen. */
  sku: boolean;
  /** Nothing when their file did not come. */
  thresholds: Thresholds | undefined;
}

export interface StoreOffer {
  level?: Level;
  /** The level in words, or "". */
  text: string;
  /** The last two are grey, and a tap tells why. */
  button?: "active" | "lacking" | "suspended";
}

const levels: Record<Level, Required<Omit<StoreOffer, "level">>> = {
  plenty: { text: t.adequate_stock, button: "active" },
  limited: { text: t.short_of_stock, button: "active" },
  transfer: { text: t.Out_of_dh, button: "active" },
  none: { text: fixed.out_of_stock, button: "lacking" },
  suspended: { text: t.Out_of_Service, button: "suspended" },
};

const withoutSku = new Map<string, StoreOffer["button"]>([
  ["Y", "active"],
  ["N", "suspended"],
]);

const offerAt = (level: Level): StoreOffer => ({ level, ...levels[level] });

/** The words in which the back end may give a level in place of a count. */
const backEndWords = new Map<string, Level>([
  ["库存充足", "plenty"],
  ["库存紧张", "limited"],
  ["库存缺货", "none"],
  ["暂停服务", "suspended"],
  [t.adequate_stock, "plenty"],
  [t.short_of_stock, "limited"],
  [t.Out_of_dh, "transfer"],
  [t.Out_of_Service, "suspended"],
]);

function offerInWords(text: string): StoreOffer {
  // That text says "closed for good", of a store that merely lacks the goods.
  if (text === t.low_stocks) return offerAt("none");
  const level = backEndWords.get(text);
  return level ? { ...offerAt(level), text } : { text };
}

/** A count that the reply leaves out hides no store. */
export function hasCard({ shopStatus, isPickup, siteStock, skuExpressStock }: NearbyStore, quantity: number): boolean {
  const least = Math.max(quantity, 1);
  return shopStatus === "ONLINE" && isPickup === "Y" && !(siteStock < least && skuExpressStock < least);
}

export function storeOffer(store: NearbyStore, { quantity, sku, thresholds }: Wish): StoreOffer {
  const { pickupLimit, siteStock, skuExpressStock } = store;
  if (!sku) return { text: "", button: withoutSku.get(pickupLimit) };
  if (pickupLimit === "N") return offerAt("suspended");
  if (Number.isNaN(siteStock)) return offerInWords(store.stockLevel);

  const supply = pickupSupply({ wanted: quantity, store: siteStock, warehouse: skuExpressStock });
  if (supply === "transfer") return offerAt("transfer");
  if (thresholds) return offerAt(stockLevel(siteStock, thresholds));
  // No word for the stock then; the back end's check has the last one anyway.
  return supply === "store" ? { text: "", button: "active" } : offerAt("none");
}
