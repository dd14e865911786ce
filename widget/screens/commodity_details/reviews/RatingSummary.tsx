/*
 * Draws the product's score, a row for each number of stars, and the scales for size, fabric,
 * design and workmanship. The figures come from the product's summary, and the shares are measured
 * against reviewCount. Only the star rows can be tapped: they read the shared filter and change
 * its score through refine, which restarts the list of reviews.
 */
import type { ProductSummary } from "../../../records/goods";
import { t } from "../../../script/texts/ru_RU/commodity_details";
import { Stars } from "../../../ui/fields/Stars";
import { filter, refine, reviewCount } from "./reviews";

/**
 * Both lists need five texts in rising order, because Scale picks one by an index from 0 to 4.
 */
const fits = [t.Very_small, t.Small, t.appropriate, t.Large, t.very_big];
const marks = [t.Very_dissatisfied, t.dissatisfied, t.commonly, t.Satisfied, t.very_Satisfied];

/** Where the reviewers' marks lie on average, from -2 to 2. */
function Scale({ title, value, steps }: { title: string; value: number; steps: string[] }) {
  // The value is held within -2 to 2 and moved to 0 to 4. So -0.6 gives 1.4: the label names step
  // 1, and the marker's place is 0.35.
  const place = Math.min(Math.max(value, -2), 2) + 2;
  return (
    <div class="scale" role="img" aria-label={`${title}: ${steps[Math.round(place)]}`}>
      <b>{title}</b>
      <div class="scale-track" style={{ "--place": place / 4 }} />
      <ol class="note">
        {steps.map((step) => (
          <li key={step}>{step}</li>
        ))}
      </ol>
    </div>
  );
}

/** How many gave these stars; a tap shows their reviews alone, another one all again. */
function StarRow({ stars, count }: { stars: number; count: number }) {
  // The filter holds the score as text, so the number is converted before comparing. In the share
  // below, 30 of 120 reviews give 25%, and a count of 0 is replaced by 1 to avoid dividing by
  // zero.
  const chosen = filter.value.score === String(stars);
  return (
    <button
      type="button"
      class="star-row"
      aria-pressed={chosen}
      onClick={() => refine({ score: chosen ? undefined : String(stars) })}
    >
      <Stars value={stars} />
      <span class="star-share" style={{ "--share": `${(100 * count) / (reviewCount.value || 1)}%` }} />
      <span class="quiet">{count}</span>
    </button>
  );
}

/**
 * The levels must start with the five-star count: place 0 becomes 5 stars, place 4 becomes 1.
 */
export const RatingSummary = ({ product }: { product: ProductSummary }) => (
  <>
    <p class="rating">
      <b>{t.Commodity_score}</b>
      <Stars value={product.score} />
      <span class="price">{product.score.toFixed(1)}</span>
    </p>
    <section>
      <h2 class="heading">{t.Customer_evaluation}</h2>
      {product.levels.map((count, place) => (
        <StarRow key={place} stars={5 - place} count={count} />
      ))}
    </section>
    <Scale title={t.size} value={product.sizeScore} steps={fits} />
    <div class="scales">
      <Scale title={t.Fabric} value={product.fabricScore} steps={marks} />
      <Scale title={t.Design} value={product.designScore} steps={marks} />
      <Scale title={t.Workmanship_quality} value={product.workmanshipScore} steps={marks} />
    </div>
  </>
);
