/*
 * Shows a rating as one labelled picture, or as five buttons when it can be changed. The rating
 * stays with the caller, who must pass the new `value` back in.
 */
import "./Stars.css";

/** Up to five stars. With `onChange` the customer gives them. */
export function Stars({ value, onChange }: { value: number; onChange?: (value: number) => void }) {
  // A star counts for 20%, so 3.5 gives a share of 70%.
  if (!onChange) {
    return <span class="stars" role="img" aria-label={`${value} из 5`} style={{ "--share": `${value * 20}%` }} />;
  }
  return (
    <fieldset class="stars-choice" aria-label="Оценка">
      {[1, 2, 3, 4, 5].map((star) => (
        <button
          key={star}
          type="button"
          class={star <= value ? "given" : ""}
          aria-label={`${star} из 5`}
          aria-pressed={star === value}
          onClick={() => onChange(star)}
        />
      ))}
    </fieldset>
  );
}
