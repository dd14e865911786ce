/** The rules of a balance: which cards its orders get, and what keeps them from being placed. */
import type { TempOrder, TempSubOrder } from "../../records/checkout";
import type { GiftChoice, GiftOffer } from "../../records/goods";
import { t } from "../../script/texts/ru_RU/settlement_stage2";
import { wholeOf } from "../../shop/checkout/balance/presaleOrder";
import { collectorOf } from "../../shop/checkout/several/receiver";
import { missingGift } from "../../shop/gifts/gifts";

type Way = "sameDay" | "store" | "courier";

export interface Card {
  order: TempOrder;
  part: TempSubOrder;
  way: Way;
  title: string;
}

interface Batch {
  /** Same-day delivery first, then stores, then the courier. */
  cards: Card[];
  /** A single courier order is shown in detail instead of as a card. */
  details: TempSubOrder | undefined;
  /** The temporary order whose promotions and shipping time the page shows. */
  courier: TempOrder | undefined;
  giftOffers: GiftOffer[];
  /** The orders that gifts can travel with; none without gifts. */
  giftBearers: TempSubOrder[];
  /** Names of the goods that can't be sent back without a reason. */
  noReturn: string[];
}

function wayOf({ distribution }: TempOrder): Way {
  if (distribution === "EXPRESS") return "courier";
  return distribution === "PICKUP" ? "store" : "sameDay";
}

const wayNames: Record<Way, string> = { sameDay: t.site_send, store: t.private_store, courier: t.express_delivery };
const numbered = (way: Way, at: number) => `${t.order}${at + 1} -${wayNames[way]}`;

/**
 * A courier order gets a card for each of its pre-sale orders, numbered from 1. Any other gets one, numbered by its
 * `place` in the list.
 */
function cardsOf(order: TempOrder, place: number): Card[] {
  const way = wayOf(order);
  if (way !== "courier") return [{ order, part: wholeOf(order), way, title: numbered(way, place) }];
  return order.orders.map((part, at) => ({ order, part, way, title: numbered(way, at) }));
}

export function batchOf(orders: readonly TempOrder[]): Batch {
  const all = orders.flatMap(cardsOf);
  const sent = (by: Way) => all.filter(({ way }) => way === by);
  const parcels = sent("courier").map(({ part }) => part);
  const details = parcels.length === 1 ? parcels[0] : undefined;
  const cards = [...sent("sameDay"), ...sent("store"), ...(details ? [] : sent("courier"))];
  const byCourier = orders.filter((order) => wayOf(order) === "courier");
  const giftOffers = byCourier.flatMap(({ giftActivities }) => giftActivities);
  const bound = all
    .flatMap(({ part }) => part.products)
    .filter(({ summaryInfo }) => summaryInfo.isNoReasonToReturn !== "Y");
  return {
    cards: cards.map((card) => (cards.length === 1 ? { ...card, title: wayNames[card.way] } : card)),
    details,
    courier: byCourier.at(-1),
    giftOffers,
    giftBearers: giftOffers.length > 0 ? parcels : [],
    noReturn: [...new Set(bound.map(({ productDetailInfo }) => productDetailInfo.name))],
  };
}

export const hasPickUp = ({ cards }: Batch): boolean => cards.some(({ way }) => way === "store");

/** What the customer has chosen and ticked on this page. */
export interface Settled {
  gifts: readonly GiftChoice[];
  guideline: boolean;
  noReturn: boolean;
  giftAddress: boolean;
}

export type Gap =
  | { at: "person"; tempId: string }
  | { at: "gift"; offer: GiftOffer }
  | { at: "guideline" | "noReturn" | "giftAddress" };

/** The first thing that keeps the balance from being placed. */
export function firstGap(batch: Batch, settled: Settled): Gap | undefined {
  const nameless = batch.cards.find(({ way, part }) => way === "store" && !collectorOf(part));
  if (nameless) return { at: "person", tempId: nameless.order.tempId };
  const offer = missingGift(batch.giftOffers, settled.gifts);
  if (offer) return { at: "gift", offer };
  if (hasPickUp(batch) && !settled.guideline) return { at: "guideline" };
  if (batch.noReturn.length > 0 && !settled.noReturn) return { at: "noReturn" };
  return batch.giftBearers.length > 1 && !settled.giftAddress ? { at: "giftAddress" } : undefined;
}
