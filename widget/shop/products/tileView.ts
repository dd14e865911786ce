/** What the tile of a product shows. Every list draws the same tile; all that differs between them is decided here. */
import { formatDate, formatMoney, formatRange } from "../../script/formats";
import type { Card } from "./card";
import { getPicUrl, pictureAddress } from "./pictures";

/** A product, and the list that it stands in. */
export type Listed = { card: Card } & (
  | { list: "grid" | "rows" | "search" | "recommended" }
  | { list: "favourites"; colour: string | undefined; valid: boolean }
  /** Stock and offer are those of the product's data file. */
  | { list: "similar"; file: Card }
  /** Paths of the chips that the product page has kept. */
  | { list: "recent" | "recentInCart"; chips: string[] }
);

/** Each page brings the wordings of its own text group. */
export interface TileTexts {
  concessional_rate: string;
  time_doptimal: string;
  new_product: string;
  pre_sale?: string;
  sell_out: string;
  /** In place of the price of a favourite that is not to be had. */
  disable?: string;
  /** Before the last day of an offer. */
  jiezhi: string;
  Initial_listing_price?: string;
}

export interface TileView {
  picture: string;
  soldOut: boolean;
  /** The pictures of each colour, one over the other. */
  swatches: string[][];
  moreColours: boolean;
  kind: string;
  sizes: string;
  title: string;
  label: string;
  labelTone: "sale" | "ink" | "quiet";
  listPrice: string;
  price: string;
  priceColour: string;
  /** In place of the price. */
  gone: string;
  offerEnd: string;
  /** The search knows no score. */
  rating: { score?: number; count: number } | undefined;
}

interface Setting {
  t: TileTexts;
  now: number;
  /** What the label `active_tags` reads. */
  campaign: string;
}

const swatchesAtMost = 7;
const limitedOffer = "time_doptimal";
const reduced = ["concessional_rate", limitedOffer];
const offSale = ["DELIST", "AUTODELIST", "WAITINGLIST"];

function getLabel(code: string, { t, campaign }: Setting): string {
  if (code === "concessional_rate" || code === limitedOffer || code === "new_product") return t[code];
  return code === "active_tags" ? campaign : "";
}

const colours = (all: string[][]) => ({
  swatches: all.slice(0, swatchesAtMost),
  moreColours: all.length > swatchesAtMost,
});

const chipsAt = (paths: string[]) => colours(paths.map((path) => [pictureAddress(path)]));

/** The listing lays the SKU's picture over its chip: the five characters before ".jpg" name both. */
function listingSwatches({ productCode, chipPic, colorPic }: Card) {
  const swatch = (path: string) => {
    const key = /(.{5})\.jpg/.exec(path)?.[1];
    const sku = key && pictureAddress(`pelma/test/${encodeURIComponent(productCode)}/sku/285/${encodeURI(key)}.jpg`);
    return sku ? [pictureAddress(path), sku] : [pictureAddress(path)];
  };
  return colours((chipPic.length > 0 ? chipPic : colorPic).map(swatch));
}

function priceOf({ minPrice, maxPrice }: Card, how?: Parameters<typeof formatRange>[2]): string {
  if (Number.isNaN(minPrice)) return "";
  return formatRange(minPrice, Number.isNaN(maxPrice) ? minPrice : maxPrice, how);
}

const listPriceOf = ({ label, originPrice }: Card, caption: string) =>
  label === limitedOffer && originPrice > 0 ? caption + formatMoney(originPrice) : "";

function runningOffer({ label, timeLimitedBegin, timeLimitedEnd }: Card, { t, now }: Setting): string {
  const runs = label === limitedOffer && timeLimitedBegin < now && now < timeLimitedEnd;
  return runs ? `${t.jiezhi}\u00a0${formatDate(timeLimitedEnd, "DD.MM")}` : "";
}

/** A recommended product: the other lists tell how theirs differ from it. */
function usual(card: Card, setting: Setting): TileView {
  return {
    picture: getPicUrl(1, card.productCode, 1000),
    soldOut: card.hasStock === "N",
    ...colours(card.colorList.map(({ colorNo }) => [getPicUrl(2, card.productCode, colorNo)])),
    kind: card.sex,
    sizes: [...new Set([card.minSize, card.maxSize])].filter(Boolean).join("-"),
    title: `${card.name} ${card.code}`.trim(),
    label: getLabel(card.label, setting),
    labelTone: [...reduced, "active_tags"].includes(card.label) ? "sale" : "quiet",
    listPrice: "",
    price: priceOf(card, { currency: "each", break: true }),
    priceColour: card.priceColor,
    gone: "",
    offerEnd: runningOffer(card, setting),
    rating: card.evaluationCount >= 1 ? { score: card.score, count: card.evaluationCount } : undefined,
  };
}

function inListing(card: Card, label: string, setting: Setting): Partial<TileView> {
  const lastDay = label === limitedOffer && formatDate(card.timeLimitedEnd, "DD.MM");
  return {
    ...(card.mainPic && { picture: pictureAddress(card.mainPic) }),
    soldOut: card.stock === "N",
    ...listingSwatches(card),
    label: getLabel(label, setting),
    labelTone: reduced.includes(card.label) ? "sale" : "ink",
    price: priceOf(card),
    offerEnd: lastDay ? `${setting.t.jiezhi}\u00a0${lastDay}` : "",
  };
}

function differences(listed: Listed, setting: Setting): Partial<TileView> {
  const { card } = listed;
  const { pre_sale = "", disable = "", Initial_listing_price: caption = "" } = setting.t;
  switch (listed.list) {
    case "recommended":
      return {};
    case "grid":
      return inListing(card, card.labelCode, setting);
    case "rows":
      return { ...inListing(card, card.label, setting), listPrice: listPriceOf(card, `${caption}：`) };
    case "search":
      return {
        ...inListing(card, card.label, setting),
        kind: card.name.split(" ")[0] ?? "",
        rating: { count: card.evaluationCount },
      };
    case "favourites":
      return {
        ...(listed.colour && { picture: getPicUrl(0, card.productCode, listed.colour, 1000) }),
        ...chipsAt(card.chipPic),
        kind: "",
        title: card.fullName,
        label: getLabel(card.labelCode, setting),
        labelTone: reduced.includes(card.labelCode) || card.preSaleName ? "sale" : "quiet",
        price: priceOf(card),
        gone: offSale.includes(card.approval) || card.enabledFlag === "N" || !listed.valid ? disable : "",
        offerEnd: "",
        rating: undefined,
      };
    case "similar":
      return {
        picture: getPicUrl(1, card.productCode, 561),
        soldOut: listed.file.hasStock === "N",
        ...(card.preSaleName && { label: pre_sale }),
        labelTone: card.label === "new_product" ? "quiet" : "sale",
        price: priceOf(card),
        offerEnd: runningOffer(listed.file, setting),
      };
    case "recent":
    case "recentInCart":
      return {
        soldOut: card.stock !== "Y",
        ...chipsAt(listed.chips),
        // No more than seven are kept, so seven may stand for more.
        moreColours: listed.chips.length >= swatchesAtMost,
        title: card.fullName,
        ...(card.label === "active_tags" && { priceColour: "var(--sale)" }),
        ...(listed.list === "recentInCart" && { listPrice: listPriceOf(card, `${caption} `) }),
      };
  }
}

export const tileView = (listed: Listed, setting: Setting): TileView => ({
  ...usual(listed.card, setting),
  ...differences(listed, setting),
});
