import { t as own } from "../../script/texts/fixed/checkout";
import { barHeight } from "../../ui/barHeight";
import { Retry } from "../../ui/loading/Retry";
import { placing } from "./placing/placeOrder";
import type { TempOrders } from "./tempOrders/tempOrders";

/** Once the orders are placed, the back end may drop the temporary ones: a failed reading is no fault then. */
export const isStale = (stored: TempOrders) => stored.stale.value && placing.value !== "done";

interface NotUpdatedProps {
  stored: TempOrders;
  onLoad: () => void;
}

export function NotUpdated({ stored, onLoad }: NotUpdatedProps) {
  return isStale(stored) ? <Retry onAgain={onLoad}>{own.not_updated}</Retry> : null;
}

export interface PlaceBarTexts {
  total_payable: string;
  place_order: string;
}

interface PlaceBarProps extends NotUpdatedProps {
  /** The formatted amount, with its currency. */
  toPay: string;
  t: PlaceBarTexts;
  onPlace: () => void;
}

/** What is to pay, and the button that places the orders as they are shown. */
export function PlaceBar({ stored, toPay, t, onPlace, onLoad }: PlaceBarProps) {
  const underWay = placing.value === "underWay";
  const off = underWay || placing.value === "barred" || isStale(stored);
  return (
    <div class="bar place-bar" ref={barHeight}>
      <NotUpdated stored={stored} onLoad={onLoad} />
      <p class="to-pay">
        <span class="quiet">{t.total_payable}:</span>
        <output class="price">{toPay}</output>
      </p>
      <button type="button" class="button" disabled={off} onClick={onPlace}>
        {underWay ? own.placing : t.place_order}
      </button>
    </div>
  );
}
