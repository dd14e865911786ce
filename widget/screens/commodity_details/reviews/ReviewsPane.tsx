/*
 * Puts the reviews together: the summary and filters above, the list with its button for more
 * below. Summary and filters appear only if the product's record counts at least one review, while
 * the list is there in either case.
 */
import { useEffect } from "preact/hooks";
import type { ProductDetail } from "../../../records/goods";
import { onSignIn } from "../../../script/session";
import { t } from "../../../script/texts/ru_RU/commodity_details";
import { reportMoreReviews } from "../reports";
import { MoreByTap } from "../tabs/MoreByTap";
import { Filters } from "./Filters";
import { RatingSummary } from "./RatingSummary";
import { Review } from "./Review";
import { meetReader, reviews } from "./reviews";
import "./reviews.css";

/** What others say of the goods. */
export function ReviewsPane({ detail }: { detail: ProductDetail }) {
  // The reader comes first: meetReader sets it before its first await, so the first page can
  // already wait for the user's id. Signing in later runs it again, until the cleanup from
  // onSignIn is called.
  useEffect(() => {
    meetReader();
    reviews.restart();
    return onSignIn(meetReader);
  }, []);
  const rated = detail.summary.evaluationCount > 0;
  return (
    <div class="reviews">
      {rated && <RatingSummary product={detail.summary} />}
      {rated && <Filters detail={detail} />}
      <div class={rated ? "review-list" : ""}>
        {reviews.items.value.map((review, place) => (
          <Review key={place} review={review} />
        ))}
        <MoreByTap
          list={reviews}
          none={t.No_commodity_has_been_evaluated_yet}
          end={t.No_more_comments}
          onTap={() => reportMoreReviews("clicked")}
        />
      </div>
    </div>
  );
}
