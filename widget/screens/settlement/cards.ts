/** The checkout's rules: the order of its cards, the carrier of each, and what keeps the orders from being placed. */
import type { CarrierOption, TempOrder, TempSubOrder } from "../../records/checkout";
import type { GiftChoice, GiftOffer } from "../../records/goods";
import { t } from "../../script/texts/ru_RU/settlement";
import { carrierDates, destinationOf, plannedDates } from "../../shop/checkout/carriers/carriers";
import { collectorOf, goesToPoint, hasAddress, lacksPointRecipient } from "../../shop/checkout/several/receiver";
import { partOf } from "../../shop/checkout/tempOrders/readOrders";
import { appliedCoupon } from "../../shop/coupons/appliedCoupon";
import { missingGift } from "../../shop/gifts/gifts";

/** The carrier that an order's own page has stored. */
export interface ToldCarrier {
  option: CarrierOption;
  /** The destination that it was chosen for. */
  destination: string | undefined;
}

export interface Card {
  order: TempOrder;
  part: TempSubOrder;
  inStore: boolean;
  /** Its place on the page, from 1. */
  number: number;
  title: string;
  carrier: { code: string; dates: string } | undefined;
}

/**
 * The carrier to show on a card. A pick-up point has a fixed one. For a home address it is the one that the order's
 * page reported, as long as the order still has that carrier and that address; otherwise the customer must choose
 * again.
 */
function carrierOf(part: TempSubOrder, told: ToldCarrier | undefined, now: number): Card["carrier"] {
  const code = part.planExpressCompany;
  if (!code || !hasAddress(part)) return undefined;
  if (goesToPoint(part)) return { code, dates: plannedDates(part) };
  if (told?.option.expressCompany !== code || told.destination !== destinationOf(part)) return undefined;
  return { code, dates: carrierDates(told.option, now) };
}

/** Stores first, then the courier. */
export function cardsOf(orders: readonly TempOrder[], told: ReadonlyMap<string, ToldCarrier>, now: number): Card[] {
  const sent = (way: string) => orders.filter(({ distribution }) => distribution === way);
  return [...sent("PICKUP"), ...sent("EXPRESS")].map((order, at, all) => {
    const part = partOf(order);
    const inStore = order.distribution === "PICKUP";
    const way = inStore ? t.private_store : t.express_deliveryTitle;
    const transfer = inStore && part.noStockPickup === "Y" ? ` | ${t.diaohuo}` : "";
    return {
      order,
      part,
      inStore,
      number: at + 1,
      title: all.length === 1 ? way : `${t.order}${at + 1} - ${way}${transfer}`,
      carrier: inStore ? undefined : carrierOf(part, told.get(order.tempId), now),
    };
  });
}

export type Gap = { at: "address" | "carrier" | "person"; tempId: string } | { at: "gift"; offer: GiftOffer };

/** The first thing that keeps the orders from being placed. */
export function firstGap(cards: readonly Card[], gifts: readonly GiftChoice[]): Gap | undefined {
  const byCourier = cards.filter(({ inStore }) => !inStore);
  const lacking = [
    ["address", byCourier.find(({ part }) => !hasAddress(part))],
    ["carrier", byCourier.find(({ carrier }) => !carrier)],
    ["person", cards.find(({ inStore, part }) => (inStore ? !collectorOf(part) : lacksPointRecipient(part)))],
  ] as const;
  for (const [at, card] of lacking) if (card) return { at, tempId: card.order.tempId };
  const offers = byCourier.flatMap(({ order }) => order.giftActivities);
  const offer = missingGift(offers, gifts);
  return offer && { at: "gift", offer };
}

/** Coupons that the other orders hold. */
export function couponsBeside(tempId: string, orders: readonly TempOrder[]): string[] {
  const others = orders.filter((order) => order.tempId !== tempId);
  return others.flatMap((order) => appliedCoupon(order)?.id ?? []);
}
