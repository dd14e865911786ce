/*
 * Finds the first pre-sale of a product whose deposit period has not ended and sends its terms,
 * with prices and deposits per SKU and as ranges over all SKUs.
 */
import type { PresaleInfo } from "../../../widget/records/goods";
import { answer, type Handler } from "../call";
import { type Presale, roubles } from "../world";

function presaleInfo(presale: Presale): PresaleInfo {
  // The keys of `prices` are SKU codes. Amounts are converted by `roubles` here, once, so the
  // ranges below are in the same unit as the rows.
  const skus = Object.entries(presale.prices).map(([skuCode, { price, deposit }]) => ({
    skuCode,
    skuPreSalePrice: roubles(price),
    skuEarnest: roubles(deposit),
  }));
  // `Math.min` of nothing is Infinity, so a pre-sale needs at least one priced SKU for these
  // ranges to mean anything.
  const prices = skus.map(({ skuPreSalePrice }) => skuPreSalePrice);
  const deposits = skus.map(({ skuEarnest }) => skuEarnest);
  return {
    preSaleId: presale.id,
    warmDateBegin: presale.warmFromAt,
    warmDateEnd: presale.warmToAt,
    preDateEnd: presale.depositToAt,
    finalDateBegin: presale.balanceFromAt,
    finalDateEnd: presale.balanceToAt,
    preSalePriceMin: Math.min(...prices),
    preSalePriceMax: Math.max(...prices),
    earnestMin: Math.min(...deposits),
    earnestMax: Math.max(...deposits),
    spuEarnest: Math.min(...deposits),
    skuInfo: skus,
    timeType: presale.promise.timeType,
    beginDeliveryTime: presale.promise.deliveryAt ?? 0,
    afterPayDay: presale.promise.days,
  };
}

/** The one reply whose `resp` is null where there is nothing to tell. */
export const presaleTerms: Handler = ({ world, now, query }) => {
  const product = query.get("productCode");
  // Only the end of the deposits is tested, so a pre-sale still in its warm-up is found too. At
  // `depositToAt` itself it is no longer found.
  const presale = world.presales.find((one) => one.product === product && now < one.depositToAt);
  return presale
    ? answer([presaleInfo(presale)])
    : Response.json({ success: true, resp: null, msg: "", msgCode: "", total: 0 });
};
