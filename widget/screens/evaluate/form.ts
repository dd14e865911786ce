/** The cards of the form, and the way of their reviews to the back end. */

import { type Signal, signal } from "@preact/signals";
import type { ReviewCandidate } from "../../records/orders";
import type { ReviewSubmission } from "../../records/reviews";
import { app } from "../../script/app";
import * as api from "../../script/backend/endpoints";
import { filled } from "../../script/backend/filled";
import { newDataRequest } from "../../script/backend/requests";
import { oneAtATime } from "../../script/oneAtATime";
import { t } from "../../script/texts/ru_RU/evaluate";
import { submitClaim } from "../../shop/aftersales/submitClaim";
import { loadOrder } from "../../shop/orders/details/facts";
import { PhotoList } from "../../shop/photos/photoList";
import { reviewPhotos } from "../../shop/photos/policies";
import { wearer } from "../../shop/reviews/wearer";
import { ScrollToControl } from "../../ui/fields/ScrollToControl";
import { reading } from "../../ui/loading/reading";
import { type Draft, firstGap, isRated, namesSex, type Row, submission } from "./review";

export interface Card {
  line: ReviewCandidate;
  lists: ReturnType<typeof wearer>;
  shoes: boolean;
  /**
   * Replaced as a whole on each change; setting a field inside it would redraw nothing.
   */
  draft: Signal<Draft>;
  /** Rows that a check has asked for; they stand out until they are answered. */
  asked: Signal<Row[]>;
  photos: PhotoList;
}

/**
 * Here productCode is a list of order lines, not one code. The other two go back unchanged with
 * the refresh event.
 */
const { productCode: lines = [], searchCriteria, pageNum } = app.params("evaluate_win");

const blankProduct = { productCode: "", sex: "", isShoesOrSocks: "" };

/**
 * Looks through the photos of all cards, and is false until the cards are loaded. Each photo list
 * gets it as a function, so it is worked out at the time of asking.
 */
const photosUnderWay = (): boolean => cards.value.value?.some(({ photos }) => photos.busy.value) ?? false;

/**
 * A line without a product gets the blank one: no shoe size is asked, and the choices are those
 * for an empty sex.
 */
function newCard(line: ReviewCandidate, product = blankProduct): Card {
  const lists = wearer(product.sex);
  const untold = { sex: lists.sex[0] ?? "", ageGroup: "", userHeight: "", userWeight: "", shoeSize: "" };
  return {
    line,
    lists,
    shoes: product.isShoesOrSocks === "Y",
    draft: signal({ answers: {}, comment: "", wearer: untold }),
    asked: signal([]),
    photos: new PhotoList({ policy: reviewPhotos, t, othersBusy: photosUnderWay }),
  };
}

/**
 * Undefined stands for a failed or empty reply, an empty array for an order with nothing to
 * review. Lines are left out only after the matching: with a gift first and shoes second, the
 * shoes must still take products[1].
 */
export const cards = reading<Card[]>(async () => {
  const body = lines.map(({ productCode }) => productCode);
  const reply = await newDataRequest(api.recentlyViewed, { body, auth: false, overlay: "none" });
  if (!reply?.resp.length) return undefined;
  const products = reply.resp.map((sent) => filled(blankProduct, sent));
  // One product comes for each line, in their order; where one is left out, the places tell nothing.
  const productOf = (line: ReviewCandidate, at: number) =>
    products.length === lines.length
      ? products[at]
      : products.find(({ productCode }) => productCode === line.productCode);
  return lines.flatMap((line, at) =>
    line.status === "FINISHED" && line.isGift === "N" ? [newCard(line, productOf(line, at))] : [],
  );
});

export const controlId = ({ line }: Card, control: Row | "sex"): string => `${control}-${line.detailId}`;

/**
 * The row is marked before the alert, and the page scrolls once the alert is closed. Without a
 * card only the alert comes.
 */
async function askFor(card: Card | undefined, control: Row | "sex"): Promise<void> {
  // A new array, as a signal tells its readers nothing when its old array grows.
  if (card && control !== "sex") card.asked.value = [...card.asked.value, control];
  await app.alert(t.fill_required_fields, t.confirm, t.tips);
  if (card) ScrollToControl(controlId(card, control));
}

/** Once an attempt has had it, no later one asks for it. */
let sexNamed = false;
let published = false;

function showPublished(): void {
  published = true;
  app.events.send("refresh", { searchCriteria, pageNum, evaluateSuccessInfo: t.evalute_success });
  app.close();
}

/**
 * True when the order shows at least one of these lines as reviewed, false when none, undefined
 * when the order did not load. Only the order of the first review is read.
 */
async function catchUp(reviews: ReviewSubmission[]): Promise<boolean | undefined> {
  // The customer may leave before the outcome is known.
  app.events.send("refresh", { searchCriteria, pageNum });
  const order = await loadOrder(reviews[0]?.orderId ?? "");
  const taken = order?.details.some(
    ({ detailId, isCommented }) => isCommented === "Y" && reviews.some(({ orderLineId }) => orderLineId === detailId),
  );
  if (taken) showPublished();
  return taken;
}

export const publishEvaluate = oneAtATime(async (all: Card[]): Promise<void> => {
  if (published) return;
  if (photosUnderWay()) return app.toast(t.uploading, { place: "bottom" });
  // Taken from all cards, the untouched ones too, because gap.card is a place in that full list
  // and not among the rated.
  const drafts = all.map(({ draft }) => draft.value);
  const rated = all.filter(({ draft }) => isRated(draft.value));
  // Stands before the check for gaps, so a sex on a complete card counts even if another card
  // stops this attempt.
  sexNamed ||= namesSex(drafts);
  const gap = firstGap(drafts);
  if (gap) return askFor(all[gap.card], gap.row);
  // There is a rated card here: with none, firstGap has already asked for the first score.
  if (!sexNamed) return askFor(rated[0], "sex");
  const body = rated.map(({ line, draft, photos }) => submission(line, draft.value, photos.paths.value));
  await submitClaim({
    write: () => ({ to: api.addCommodityEvaluate, body }),
    done: showPublished,
    catchUp: () => catchUp(body),
  });
});
