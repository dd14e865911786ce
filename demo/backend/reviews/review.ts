/** What customers write about goods. */
import type { Wearer } from "../../../widget/records/reviews";
import { bookOf } from "../customers/addresses";
import type { Sent } from "../sent";
import { type Customer, newId, skuOf, type World } from "../world";

export interface Review {
  id: string;
  product: string;
  sku: string;
  /** Ten digits. */
  phone: string;
  /** Id of the reviewer's province, or "". */
  province: string;
  /** As the review form writes it. */
  wearer: Wearer;
  stars: number;
  /** Each from -2 to 2. */
  marks: { size: number; fabric: number; design: number; workmanship: number };
  text: string;
  photos: string[];
  /** Ids of the customers who found it useful. */
  likes: string[];
  reply: string;
  writtenAt: number;
}

export interface Question {
  product: string;
  text: string;
  /** "" until the retailer has answered. */
  answer: string;
}

export const reviewsOf = (world: World, product: string): Review[] =>
  world.reviews.filter((review) => review.product === product);

/** Takes one entry of the review form; the product page shows it at once. */
export function addReview(world: World, customer: Customer, sent: Sent, now: number): void {
  const mark = (name: string) => sent.number(name) || 0;
  const sku = sent.text("skuCode");
  world.reviews.push({
    id: newId(world),
    product: skuOf(world, sku)?.product ?? sent.text("productCode"),
    sku,
    phone: customer.phone,
    province: bookOf(world, customer).find(({ isDefault }) => isDefault)?.province.id ?? "",
    wearer: {
      sex: sent.text("sex"),
      ageGroup: sent.text("ageGroup"),
      userHeight: sent.text("userHeight"),
      userWeight: sent.text("userWeight"),
      shoeSize: sent.text("shoeSize"),
    },
    stars: mark("score"),
    marks: {
      size: mark("sizeScore"),
      fabric: mark("fabricScore"),
      design: mark("designScore"),
      workmanship: mark("workmanshipScore"),
    },
    text: sent.text("comments"),
    photos: sent.list("picPaths").map((path) => path.asText()),
    likes: [],
    reply: "",
    writtenAt: now,
  });
}

/** What a product's records say of its reviews. */
export function rating(world: World, product: string) {
  const reviews = reviewsOf(world, product);
  const mean = (of: (review: Review) => number) =>
    Math.round((10 * reviews.reduce((sum, review) => sum + of(review), 0)) / (reviews.length || 1)) / 10;
  return {
    evaluationCount: reviews.length,
    score: mean(({ stars }) => stars),
    sizeScore: mean(({ marks }) => marks.size),
    fabricScore: mean(({ marks }) => marks.fabric),
    designScore: mean(({ marks }) => marks.design),
    workmanshipScore: mean(({ marks }) => marks.workmanship),
    levels: [5, 4, 3, 2, 1].map((level) => reviews.filter(({ stars }) => stars === level).length),
  };
}
