/** The customer's favourites, as far as they have been read. */
import { app } from "../../script/app";
import * as api from "../../script/backend/endpoints";
import { filled } from "../../script/backend/filled";
import { newDataRequest } from "../../script/backend/requests";
import { onOthersChange } from "../../script/page/changes";
import { reloadMark } from "../../script/page/reloadMark";
import { t } from "../../script/texts/ru_RU/collection";
import { changeFavourite, tellOthers } from "../../shop/favourites/changeFavourite";
import { onChangeElsewhere } from "../../shop/favourites/marks";
import { type Card, readCard } from "../../shop/products/card";
import { pagedList } from "../../ui/loading/pagedList";

export interface Favourite {
  card: Card;
  /** "" where the customer kept the product, and no certain SKU of it. */
  skuId: string;
  colour: string;
  status: string;
}

/**
 * `readFavourite` takes its parameter type from this object, so a field of the reply has to stand
 * here before it can be read there.
 */
const blank = {
  summaryInfo: {},
  productDetailInfo: { productId: "", colorNo: "" },
  status: "",
  chipPic: [""],
  preSaleName: "",
};

function readFavourite({ summaryInfo, productDetailInfo, status, chipPic, preSaleName }: typeof blank): Favourite {
  const card = readCard({ ...summaryInfo, chipPic, preSaleName });
  return { card, skuId: productDetailInfo.productId, colour: productDetailInfo.colorNo, status };
}

const pageSize = 100;

export const favourites = pagedList({
  size: pageSize,
  key: ({ card }: Favourite) => card.productCode,
  async load(page) {
    const body = { page, pageSize, type: "mobile" };
    const reply = await newDataRequest(api.queryCollectionList, { body, overlay: "none" });
    if (!reply) return undefined;
    const items = filled([blank], reply.resp).map(readFavourite);
    // An entry without a product code has no key and is left out. The fallback for a missing or
    // zero total counts before that: three entries, one of them without a code, give two items and
    // a total of 3.
    return { items: items.filter(({ card }) => card.productCode), total: reply.total || items.length };
  },
  onPage: ({ total }) => app.events.send("collectCount", { total }),
});

function dropRow(productCode: string): void {
  // A product that is not among the rows read so far changes neither list nor count, and no event
  // goes out.
  if (!favourites.items.value.some(({ card }) => card.productCode === productCode)) return;
  favourites.remove(productCode);
  app.events.send("collectCount", { total: favourites.total.value ?? 0 });
}

/**
 * The row goes only after the backend has agreed. A refusal shows its message and keeps the row;
 * without a reply nothing changes here.
 */
export async function removeFavourite(productCode: string): Promise<void> {
  const reply = await changeFavourite({ productCode, on: false, sku: "", page: "collection" });
  if (!reply) return;
  if (!reply.success) return app.toast(reply.msg, { ms: 2500 });
  dropRow(productCode);
  setTimeout(() => app.toast(t.cancel_collect_success, { ms: 2500 }), 500);
  tellOthers(productCode, false);
}

// The customer comes back from a product page to a list that agrees with its hearts.
const readAgain = reloadMark(() => favourites.restart(), { atOnce: true });
onOthersChange("favourites", readAgain);
// A new favourite comes as a code alone, without the card that a row needs, so the list is read
// again; a removed one just loses its row.
onChangeElsewhere((productCode, on) => (on ? readAgain() : dropRow(productCode)));
