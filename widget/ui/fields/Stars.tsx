/*
 * Shows a rating as a picture, or as five buttons when `onChange` is there; both take their labels
 * from one translated text. The caller keeps the rating.
 */
import { dataTrans } from "../../script/texts/dataTrans";
import { t } from "../../script/texts/fixed/controls";
import "./Stars.css";

const starsText = (given: number) => dataTrans(t.stars, { given });

/** Up to five stars. With `onChange` the customer gives them. */
export function Stars({ value, onChange }: { value: number; onChange?: (value: number) => void }) {
  // Fractions show only here: 4.5 gives a share of 90%, while the buttons would mark four stars
  // and press none.
  if (!onChange) {
    return <span class="stars" role="img" aria-label={starsText(value)} style={{ "--share": `${value * 20}%` }} />;
  }
  return (
    <fieldset class="stars-choice" aria-label={t.rating}>
      {[1, 2, 3, 4, 5].map((star) => (
        <button
          key={star}
          type="button"
          class={star <= value ? "given" : ""}
          aria-label={starsText(star)}
          aria-pressed={star === value}
          onClick={() => onChange(star)}
        />
      ))}
    </fieldset>
  );
}
