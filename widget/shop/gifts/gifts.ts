import type { TempOrderGift } from "../../records/checkout";
import type { GiftChoice, GiftOffer, GiftSku } from "../../records/goods";

/** Defaults for the fields that an offer lacks. */
export const blankOffer: GiftOffer = {
  activityId: "",
  productCode: "",
  productName: "",
  giftAll: [{ productId: "", productName: "", colorCode: "", colorAlias: "", sizeAlias: "", quantity: 1 }],
};

/** Colours are compared by their name without white space, for the back end writes one name in several ways. */
export const colourKey = (name: string) => name.replace(/\s+/g, "");

/** One gift is chosen for each activity and product. Ids arrive as texts and as numbers. */
const sameGift = (a: Pick<GiftOffer, "activityId" | "productCode">, b: Pick<GiftOffer, "activityId" | "productCode">) =>
  String(a.activityId) === String(b.activityId) && String(a.productCode) === String(b.productCode);

export function chosenGift(offer: GiftOffer, chosen: readonly GiftChoice[]): GiftChoice | undefined {
  return chosen.find((choice) => sameGift(choice, offer));
}

/** The choice of this SKU from the offer; `picture` shows its colour. */
export function takeGift(offer: GiftOffer, sku: GiftSku, picture: string): GiftChoice {
  return {
    activityId: offer.activityId,
    productId: sku.productId,
    productCode: offer.productCode,
    giftName: sku.productName || offer.productName,
    quantity: sku.quantity,
    oldSize: sku.sizeAlias,
    oldColor: colourKey(sku.colorAlias),
    imgUrl: picture,
    giftAll: offer.giftAll,
  };
}

/** The list with this choice in the place of an earlier one for the same gift. */
export function upsertGift(chosen: readonly GiftChoice[], choice: GiftChoice): GiftChoice[] {
  const place = chosen.findIndex((other) => sameGift(other, choice));
  return place < 0 ? [...chosen, choice] : chosen.with(place, choice);
}

/** A chosen gift as the request that places the order lists it. */
export function giftLine({ activityId, productId, productCode, quantity }: GiftChoice): TempOrderGift {
  return { activityId, productId, productCode, quantity };
}

/** The gift that the customer should be led to: the first while none is chosen, else the last one left open. */
export function missingGift(offers: readonly GiftOffer[], chosen: readonly GiftChoice[]): GiftOffer | undefined {
  const open = offers.filter((offer) => !chosenGift(offer, chosen));
  return open.length === offers.length ? open[0] : open.at(-1);
}
