/** What the terms of a pre-sale mean for the customer, now and for the chosen SKU. */
import type { PresaleInfo } from "../../../records/goods";
import { formatDate } from "../../../script/formats";
import { t } from "../../../script/texts/ru_RU/commodity_details";

export type Phase = "warmUp" | "deposit";

export const phaseAt = ({ warmDateEnd }: PresaleInfo, now: number): Phase => (now > warmDateEnd ? "deposit" : "warmUp");

export type Range = [lowest: number, highest: number];

/** The SKU's own amounts; without one, or for one that the terms don't name, those of the product. */
export function amountsOf(terms: PresaleInfo, sku: string | undefined): { price: Range; deposit: Range } {
  const own = terms.skuInfo.find(({ skuCode }) => skuCode === sku);
  if (own) return { price: [own.skuPreSalePrice, own.skuPreSalePrice], deposit: [own.skuEarnest, own.skuEarnest] };
  return { price: [terms.preSalePriceMin, terms.preSalePriceMax], deposit: [terms.earnestMin, terms.earnestMax] };
}

/** When the balance is to be paid; "" where the terms don't say. */
export const balanceWindow = ({ finalDateBegin, finalDateEnd }: PresaleInfo): string =>
  [finalDateBegin, finalDateEnd]
    .map((date) => formatDate(date, "YYYY.MM.DD HH:mm"))
    .filter(Boolean)
    .join(" - ");

/** When the goods will be sent; "" where nothing is promised. */
export function deliveryPromise({ timeType, beginDeliveryTime, afterPayDay }: PresaleInfo): string {
  if (timeType === "FIXED_TIME" && beginDeliveryTime) {
    return `${t.since} ${formatDate(beginDeliveryTime, "YYYY.MM.DD")} ${t.Start_delivery}`;
  }
  return timeType === "RELATIVE_TIME" ? `${t.After_payment_is_completed} ${afterPayDay} ${t.day_Start_delivery}` : "";
}

export const blankTerms: PresaleInfo = {
  preSaleId: "",
  warmDateBegin: 0,
  warmDateEnd: 0,
  preDateEnd: 0,
  finalDateBegin: 0,
  finalDateEnd: 0,
  preSalePriceMin: 0,
  preSalePriceMax: 0,
  earnestMin: 0,
  earnestMax: 0,
  spuEarnest: 0,
  skuInfo: [{ skuCode: "", skuPreSalePrice: 0, skuEarnest: 0 }],
  timeType: "NOTHING",
  beginDeliveryTime: 0,
  afterPayDay: 0,
};
