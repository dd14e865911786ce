/** Reviews and questions: everybody reads them, customers like and ask. */
import type { QuestionRecord, ReviewRecord } from "../../../widget/records/reviews";
import { sameBucket } from "../../../widget/shop/reviews/sameBucket";
import { answer, forCustomer, type Handlers, refuse } from "../call";
import { pageOf } from "../orders/paging";
import type { Sent } from "../sent";
import { flag, productOf, skuOf, type World } from "../world";
import { type Review, reviewsOf } from "./review";

/**
 * Found anywhere in the text, inside longer words too, in capitals or small letters.
 */
const forbiddenWords = /дурак|идиот/i;

/**
 * Joins a review with its sku and hides the middle of the phone: "9161234567" becomes
 * "916***4567". The reader's id decides whether the like is shown as their own.
 */
function reviewRecord(world: World, review: Review, reader: string): ReviewRecord {
  const sku = skuOf(world, review.sku);
  return {
    commentId: review.id,
    commentDate: review.writtenAt,
    score: review.stars,
    comments: review.text,
    picPaths: review.photos,
    replaceMobileNumber: `${review.phone.slice(0, 3)}***${review.phone.slice(-4)}`,
    ...review.wearer,
    colorAlias: sku?.colour.name ?? "",
    sizeAlias: sku?.size ?? "",
    areaName: review.province,
    likeNum: review.likes.length,
    likeStatus: flag(review.likes.includes(reader)),
    replyContent: review.reply,
  };
}

function matches(review: ReviewRecord, query: Sent): boolean {
  // An empty field or "-" sets no condition.
  const asks = (field: string, fits: (value: string) => boolean) =>
    ["", "-"].includes(query.text(field)) || fits(query.text(field));
  // All conditions must hold. A review with a shoe size is compared by bucket, any other by the
  // exact size of its sku.
  return (
    asks("score", (score) => Number(score) === review.score) &&
    asks("userHeight", (bucket) => sameBucket(review.userHeight, bucket)) &&
    asks("userWeight", (bucket) => sameBucket(review.userWeight, bucket)) &&
    asks("ageGroup", (bucket) => sameBucket(review.ageGroup, bucket)) &&
    asks("sizeNo", (size) => (review.shoeSize ? sameBucket(review.shoeSize, size) : review.sizeAlias === size))
  );
}

const onePage = (all: unknown[], query: Sent) =>
  pageOf(all, [query.text("page"), query.text("pageSize")], (one) => one);

export const reviewHandlers: Handlers = {
  // The list stays empty; the number of reviews goes in the second argument.
  evaluateCount: ({ world, args: [product = ""] }) => answer([], reviewsOf(world, product).length),

  evaluate: ({ world, body }) => {
    // Anything but "commentDate" sorts by likes.
    const order = body.text("orderBy") === "commentDate" ? "commentDate" : "likeNum";
    // Records are made before the filter because matches() reads their fields. Higher values come
    // first, and equal likes fall back to the newer review.
    const found = reviewsOf(world, body.text("productCode"))
      .map((review) => reviewRecord(world, review, body.text("userId")))
      .filter((review) => matches(review, body))
      .sort((one, other) => other[order] - one[order] || other.commentDate - one.commentDate);
    return onePage(found, body);
  },

  likeOperate: forCustomer(({ world, customer, body }) => {
    const review = world.reviews.find(({ id }) => id === body.text("commentId"));
    if (!review) return refuse("", "Отзыв не найден.");
    // Removing the customer first makes a repeated like count once, and the same line serves to
    // take a like back.
    review.likes = review.likes.filter((id) => id !== customer.id);
    if (body.flag("likeStatus")) review.likes.push(customer.id);
    return answer([]);
  }),

  consult: ({ world, body }) => {
    const asked = world.questions.filter(({ product }) => product === body.text("productCode"));
    const records = asked.map((one): QuestionRecord => ({ purchaseAdvice: one.text, reply: one.answer }));
    return onePage(records, body);
  },

  writeConsult: forCustomer(({ world, body }) => {
    const [product, text] = [body.text("productCode"), body.text("purchaseAdvice")];
    // An empty text or unknown product is refused before the words are checked, so it gets the
    // general message.
    if (!text || !productOf(world, product)) return refuse("", "Не удалось принять вопрос.");
    if (forbiddenWords.test(text)) return refuse("COMMENT_01", "Текст содержит недопустимые слова.");
    // Put in front, so the newest question opens the first page of consult, with an empty reply.
    world.questions.unshift({ product, text, answer: "" });
    return answer([]);
  }),
};
