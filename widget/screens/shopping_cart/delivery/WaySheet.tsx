/** The choice of a line's way of delivery: one sheet serves all lines. */
import { signal } from "@preact/signals";
import { app } from "../../../script/app";
import { t } from "../../../script/texts/ru_RU/shop_cart";
import { Choice } from "../../../ui/fields/Choice";
import { Sheet } from "../../../ui/overlays/Sheet";
import { type CartItem, cart } from "../cartState";
import { toCourier, toStore } from "./changeWay";
import "./delivery.css";

/** The line stays known while the sheet sinks. */
const sheet = signal<{ item?: CartItem; open: boolean }>({ open: false });

/**
 * Only `open` changes here. The handler of the cart's signal also runs once at subscription, when
 * there is no item yet, so this has to work without one.
 */
function close(): void {
  sheet.value = { item: sheet.peek().item, open: false };
}

// Lines that were read anew are other ones.
cart.subscribe(close);

export function ChangeWay({ item }: { item: CartItem }) {
  const open = () => {
    sheet.value = { item, open: true };
  };
  return (
    <button type="button" class="link change-way" onClick={open}>
      {t.edit_distribution_mode}
    </button>
  );
}

function chooseWay(way: "EXPRESS" | "PICKUP"): void {
  const { item, open } = sheet.value;
  // A tap that comes after close() finds `open` false and is dropped, so one opening can't start
  // two changes.
  if (!item || !open) return;
  // Returning before close() leaves the sheet open, and the customer can still choose the courier.
  if (way === "PICKUP" && item.line.productDetail.summaryInfo.isPickup === "N") {
    app.alert(t.good_not_support_pickup, t.confirm_sigleBtn, t.confirm_title);
    return;
  }
  close();
  // The two ways differ on purpose: choosing the store again for a PICKUP line runs toStore once
  // more, which lets the customer pick another store, while the courier for an EXPRESS line
  // changes nothing.
  if (way === "PICKUP") toStore(item);
  else if (item.line.distribution !== "EXPRESS") toCourier(item);
}

export function WaySheet() {
  const { item, open } = sheet.value;
  // Before the first opening there is no item, so this is false and the optional reads below
  // matter.
  const byCourier = item?.line.distribution === "EXPRESS";
  return (
    <Sheet open={open} title={t.distribution_mode} onClose={close}>
      <div role="radiogroup" aria-label={t.distribution_mode}>
        <Choice state={byCourier ? "chosen" : "free"} onChoose={() => chooseWay("EXPRESS")}>
          {t.express_distribution}
        </Choice>
        {app.shared.get("storePickUpSwitch") !== "N" && (
          <Choice state={byCourier ? "free" : "chosen"} onChoose={() => chooseWay("PICKUP")}>
            {t.store_pickup}
            {!byCourier && <span class="quiet way-store">{item?.line.storeName}</span>}
          </Choice>
        )}
      </div>
    </Sheet>
  );
}
