/*
 * Draws one review with its stars, age, text, photos, wearer, like button and the shop's reply.
 * Photos, like button and reply appear only if the record has them. Likes and the table of
 * provinces are signals kept in reviews.ts, so an accepted like or a table that arrives late
 * redraws the parts that read them.
 */
import type { ReviewRecord } from "../../../records/reviews";
import { t as fixed } from "../../../script/texts/fixed/product";
import { t } from "../../../script/texts/ru_RU/commodity_details";
import { regionName } from "../../../shop/regions/regions";
import { Stars } from "../../../ui/fields/Stars";
import { PhotoViewer } from "../../../ui/overlays/PhotoViewer";
import { Sign } from "../../../ui/Sign";
import { reviewAge } from "./reviewAge";
import { likeOf, likeOperate, provinceTable } from "./reviews";

function Photos({ addresses }: { addresses: string[] }) {
  // Without this a review without photos would leave an empty frame.
  if (addresses.length === 0) return null;
  // The viewer gets all the photos and the place to open at, not just the one that was tapped.
  const photos = addresses.map((src) => ({ src }));
  return (
    <div class="review-photos">
      {addresses.map((address, place) => (
        <button
          key={place}
          type="button"
          class="picture"
          aria-label={`${fixed.review_photo} ${place + 1}`}
          onClick={() => PhotoViewer.open(photos, addresses.indexOf(address))}
        >
          <img src={address} alt="" loading="lazy" />
        </button>
      ))}
    </div>
  );
}

/**
 * An empty or missing text disappears together with its separator: "a", "" and "b" give "・a・b".
 */
const parts = (...texts: (string | undefined)[]) => texts.map((text) => (text ? `・${text}` : "")).join("");

/** Who wears it, and in which colour and size. */
const Reviewer = ({ review }: { review: ReviewRecord }) => (
  <p class="quiet">
    <b>{review.replaceMobileNumber}</b>
    {parts(review.sex, review.ageGroup, review.userHeight, review.userWeight)}
    {review.colorAlias && t.diangouru + review.colorAlias}
    {parts(review.sizeAlias, review.shoeSize, regionName(provinceTable.value, review.areaName))}
  </p>
);

function Like({ review }: { review: ReviewRecord }) {
  // The record itself isn't changed by a tap; likeOf adds what was said since. A review with
  // status "N" and 4 likes shows 5 once the like is accepted.
  const { liked, count } = likeOf(review);
  return (
    <button type="button" class="like quiet" aria-pressed={liked} onClick={() => likeOperate(review)}>
      {liked ? t.Thank_you_for_your_comment : t.This_evaluation_is_useful_for_you}
      <span>
        {count} <Sign of="thumb" />
      </span>
    </button>
  );
}

/**
 * Empty photo paths are dropped first, so a list of one empty path shows no photos. The like
 * button needs a likeStatus: likeOf takes everything but "N" for liked, so a review without the
 * mark would look liked already.
 */
export const Review = ({ review }: { review: ReviewRecord }) => (
  <article class="said">
    <header>
      <Stars value={review.score} />
      <span class="quiet">{reviewAge(review.commentDate, Date.now())}</span>
    </header>
    <p>{review.comments}</p>
    <Photos addresses={review.picPaths.filter(Boolean)} />
    <Reviewer review={review} />
    {review.likeStatus && <Like review={review} />}
    {review.replyContent && (
      <p class="reply">
        <b>{t.Business_reply}</b>
        {review.replyContent}
      </p>
    )}
  </article>
);
