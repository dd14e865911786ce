/*
 * Shows a button back to the top once the page is scrolled 100 pixels or more.
 */
import { signal } from "@preact/signals";
import { t } from "../../../script/texts/fixed/product";
import { Sign } from "../../../ui/Sign";
import "./scrolling.css";

const down = signal(false);
// The signal changes only at the threshold, so further scrolling redraws nothing.
addEventListener("scroll", () => {
  down.value = scrollY >= 100;
});

export function BackTop() {
  if (!down.value) return null;
  return (
    <button type="button" class="round back-top" aria-label={t.to_top} onClick={() => scrollTo(0, 0)}>
      <Sign of="up" />
    </button>
  );
}
