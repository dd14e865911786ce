/*
 * Shows the names of a line group's promotions in a ticker, or nothing when there are none;
 * reading the signal draws them again after a new pricing.
 */
import type { CartLine } from "../../../records/cart";
import { Ticker } from "../../../ui/Ticker";
import { promotions } from "../cartState";
import { activitiesOf } from "./promotions";
import "./promotions.css";

/** The promotions that hold for the group of this line. */
export function Activities({ line }: { line: CartLine }) {
  const names = activitiesOf(promotions.value, line).map(({ activityName }) => activityName);
  return names.length > 0 ? (
    <div class="activities">
      <Ticker key={names.join()} items={names} every={2500} />
    </div>
  ) : null;
}
