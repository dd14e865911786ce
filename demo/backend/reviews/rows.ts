/** The reviews and questions of a new world: the catalogue's words, dealt out over wearers, SKUs and a year. */
import { wearer } from "../../../widget/shop/reviews/wearer";
import { asked, type Opinion, opinions } from "../../catalogue/opinions";
import { day } from "../../durations";
import { picture } from "../goods/card";
import { provinces } from "../places/gazetteer";
import { bases } from "../route";
import type { Sku, World } from "../world";
import type { Review } from "./review";

/**
 * Indexed by `turn`, so reviews do not stand in order of time. From the eleventh on, `turn * 15`
 * takes over: turn 10 is 150 days old.
 */
const daysAgo = [12, 0, 33, 1, 6, 95, 3, 200, 20, 8];
const women = wearer("ЖЕНЩИНЫ");

/** Entries in turn, without the first `skipped`. */
const inTurn = (list: string[], turn: number, skipped = 0): string =>
  list[skipped + (turn % (list.length - skipped))] ?? "";

/**
 * Nothing here is random: the same opinion, turn, SKU and `now` give the same review. `fabric` and
 * `workmanship` shift one to five stars onto -2 to 2; `design` lies one higher and is capped, so
 * four and five stars both give 2. Likes fall from 14 at turn 0 to none from turn 14 on.
 */
function review([stars, fit, text, reply = ""]: Opinion, turn: number, sku: Sku, now: number): Review {
  const { product } = sku;
  const shots = [`model/1000/${sku.colour.no}`, `sku/1000/${sku.colour.no}`];
  return {
    id: `${product.slice(1)}${100 + turn}`,
    product,
    sku: sku.id,
    phone: String(9_031_204_817 + turn * 13_370_291),
    province: provinces[turn % provinces.length]?.id ?? "",
    wearer: {
      sex: inTurn(women.sex, 0),
      ageGroup: inTurn(women.ageGroup, turn, 3),
      userHeight: inTurn(women.userHeight, turn + 3, 1),
      userWeight: inTurn(women.userWeight, turn + 4, 1),
      shoeSize: sku.size.endsWith("cm") ? sku.size.replace("cm", "см") : "",
    },
    stars,
    marks: { size: fit, fabric: stars - 3, design: Math.min(stars - 2, 2), workmanship: stars - 3 },
    text,
    photos: turn % 5 === 0 ? shots.map((shot) => `/${bases.data}${picture({ code: product }, shot)}`) : [],
    likes: Array.from({ length: Math.max(14 - turn, 0) }, (_, reader) => `reader ${reader}`),
    reply,
    writtenAt: now - (daysAgo[turn] ?? turn * 15) * day,
  };
}

export const bornReviews = (skus: Sku[], now: number): Pick<World, "reviews" | "questions"> => ({
  reviews: Object.entries(opinions).flatMap(([product, said]) => {
    const own = skus.filter((sku) => sku.product === product);
    return said.flatMap((opinion, turn) => {
      // SKUs come round again: with three, turn 4 takes index 1. With none, `turn % 0` is NaN, the
      // lookup gives undefined and `flatMap` drops the empty array, so the product gets no
      // reviews.
      const sku = own[turn % own.length];
      return sku ? review(opinion, turn, sku, now) : [];
    });
  }),
  questions: Object.entries(asked).flatMap(([product, questions]) =>
    questions.map(([text, answer = ""]) => ({ product, text, answer })),
  ),
});
