/** The review form's request: all of its reviews are taken, or none. */
import { answer, forCustomer, refuse } from "../call";
import { addReview } from "../reviews/review";
import { awaitsReview } from "./lines";

/**
 * Takes the form's reviews only when each can be matched to its own line, still awaiting one, in
 * this customer's finished orders. The checks come before addReview and reviewedAt, so a refusal
 * changes nothing.
 */
export const reviewLines = forCustomer(({ world, now, customer, body }) => {
  const open = world.orders
    .filter((order) => order.customer === customer.id && order.status === "FINISHED" && !order.noReviews)
    .flatMap(({ lines }) => lines.filter(awaitsReview));
  const reviews = body.items();
  const lines = open.filter(({ id }) => reviews.some((review) => review.text("orderLineId") === id));
  // Two reviews of one line find a single line, and 1 < 2 refuses both.
  if (lines.length === 0 || lines.length < reviews.length) {
    return refuse("COMMENT_REFUSED", "Отзыв на этот товар уже оставлен или недоступен.");
  }
  for (const review of reviews) addReview(world, customer, review, now);
  for (const line of lines) line.reviewedAt = now;
  return answer([]);
});
