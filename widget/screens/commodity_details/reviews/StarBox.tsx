import { t } from "../../../script/texts/ru_RU/commodity_details";
import { Stars } from "../../../ui/fields/Stars";
import { goToComment } from "../tabs/tabs";
import { reviewCount } from "./reviews";
import "./reviews.css";

/** The rating at a glance, and the way to the reviews. */
export function StarBox({ score }: { score: number }) {
  if (reviewCount.value === 0) return null;
  return (
    <button type="button" class="star-box" onClick={goToComment}>
      <Stars value={score} />
      <span class="quiet">
        {t.strip}: {reviewCount}
      </span>
    </button>
  );
}
