/** Collection from a store among the ways of delivery, and what a page shows that is bound to one store. */
import { app } from "../../../script/app";
import { t as fixed } from "../../../script/texts/fixed/product";
import { t } from "../../../script/texts/ru_RU/commodity_details";
import { Choice } from "../../../ui/fields/Choice";
import { Retry } from "../../../ui/loading/Retry";
import { Sign } from "../../../ui/Sign";
import type { Selection } from "../choice/selection";
import { params } from "../product";
import { slideType } from "../purchase/layer";
import "./pickup.css";
import { offersPickup } from "./pickupOffer";
import { askShelf, entrance, selectStore, shelfMissing, store } from "./pickupStore";

const openChooser = ({ product, choice, quantity }: Selection) =>
  selectStore(product, choice.sku.value?.productId ?? "", Number(quantity.value));

/** Who knows what they want and has no store yet is led on, once they have seen their tap taken. */
function choosePickup(selection: Selection): void {
  if (selection.way.value === "PICKUP") return;
  selection.choosePickup();
  const timer = setTimeout(() => {
    stay();
    if (selection.way.value === "PICKUP" && selection.choice.sku.value && !store.value.storeId) openChooser(selection);
  }, 500);
  const stay = app.on("disappear", () => clearTimeout(timer));
}

export function PickupChoice({ selection }: { selection: Selection }) {
  const offered = offersPickup(selection.product);
  const chosen = selection.way.value === "PICKUP";
  if (!offered && !chosen && !entrance) return null;
  return (
    <Choice state={chosen ? "chosen" : offered ? "free" : "off"} onChoose={() => choosePickup(selection)}>
      {t.pickup}
    </Choice>
  );
}

function openAllWays({ product }: Selection): void {
  const opening = { key1: product.productCode, comeStore: slideType.value, fromList: params.fromList };
  app.open("commodity_details_win", { ...opening, fromStore: "Y" }, { as: "defaultcomm" });
}

/** Beneath the ways of delivery: the chosen store, or the way out of the one that the page is bound to. */
export function StoreLine({ selection }: { selection: Selection }) {
  if (entrance) {
    return (
      <button type="button" class="link" onClick={() => openAllWays(selection)}>
        {fixed.all_delivery_modes}
      </button>
    );
  }
  if (selection.way.value !== "PICKUP") return null;
  return (
    <>
      <button type="button" class="row store-line" onClick={() => openChooser(selection)}>
        <Sign of="pin" />
        <span>{store.value.storeName || t.chooseStore}</span>
      </button>
      {shelfMissing.value && <Retry onAgain={askShelf}>{fixed.stock_not_loaded}</Retry>}
    </>
  );
}

export const EntranceBanner = () =>
  entrance?.showAddress ? (
    <p class="entrance">
      <Sign of="pin" />
      {entrance.showAddress}
    </p>
  ) : null;
