import "./Stars.css";

/** Up to five stars. With `onChange` the customer gives them. */
export function Stars({ value, onChange }: { value: number; onChange?: (value: number) => void }) {
  const share = { "--share": `${value * 20}%` };
  if (!onChange) return <span class="stars" role="img" aria-label={`${value} из 5`} style={share} />;
  return (
    <fieldset class="stars-choice" aria-label="Оценка">
      <span class="stars" style={share} />
      {[1, 2, 3, 4, 5].map((star) => (
        <button
          key={star}
          type="button"
          aria-label={`${star} из 5`}
          aria-pressed={star === value}
          onClick={() => onChange(star)}
        />
      ))}
    </fieldset>
  );
}
