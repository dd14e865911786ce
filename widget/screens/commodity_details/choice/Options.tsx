/*
 * Lets the customer choose colour, size, quantity and way of delivery for one product. All of it
 * works on the `selection` handed down from `Options`: the parts read its signals and call its
 * functions, and keep no state of their own. A tap or a typed text goes to `change`,
 * `chooseDelivery` or the chips' `choice`, and the new values come back through the signals.
 */
import type { ProductSummary } from "../../../records/goods";
import { app } from "../../../script/app";
import { t as fixed } from "../../../script/texts/fixed/product";
import { t } from "../../../script/texts/ru_RU/commodity_details";
import { colourChips } from "../../../shop/sku/colourChips";
import { SizeHelp } from "../../../shop/sku/SizeHelp";
import { SkuChips } from "../../../shop/sku/SkuChips";
import { levelTexts } from "../../../shop/stock/levelTexts";
import { Choice } from "../../../ui/fields/Choice";
import { leaveField } from "../../../ui/fields/leaveField";
import { Stepper } from "../../../ui/fields/Stepper";
import { PickupChoice, StoreLine } from "../pickup/Pickup";
import { entrance, store } from "../pickup/pickupStore";
import { bundle, pictures } from "../product";
import { reportSizeChart } from "../reports";
import type { Selection } from "./selection";
import "./choice.css";

/**
 * The line needs both figures; with only one of them it is left out whole.
 */
function Model({ modelHeight, modelSize }: ProductSummary) {
  if (!modelHeight || !modelSize) return null;
  return (
    <p class="quiet">
      {t.model}: {t.height.toLowerCase()} {modelHeight}, {t.size.toLowerCase()} {modelSize}
    </p>
  );
}

/** The goods that are sold in sets, and the way to the others of the set. */
function BundleLine() {
  if (!bundle.value) return null;
  const { bundledName, line } = bundle.value;
  const productCodeList = line.map((product) => product.spuCode);
  const open = () => app.open("list_of_goods_win", { bind: "Y", productCodeList }, { as: "list_of_goods" });
  return (
    <p class="bundle">
      {t.participates_in_Number}【{bundledName}】{" "}
      <button type="button" class="link" onClick={open}>
        {t.gotothe_order}
      </button>
    </p>
  );
}

function Quantity({ selection }: { selection: Selection }) {
  // The field shows `typed`, not `quantity`: after "1,5" the one still holds the comma, while the
  // other is the whole number 1.
  const { typed, quantity, limit, supply, change, leaveQuantity } = selection;
  // While a chosen store's stock is unknown, `supply` reports the level `none`. That is no finding
  // yet, so the store's own status text takes the place of the level below.
  const { level } = supply.value;
  /** Leaving an emptied field fills it, and a plus would make two of that: for a step the focus stays. */
  const keepFocus = (event: MouseEvent) => {
    // The press may land on something inside the button, so the search goes up from the target.
    const steps = event.target instanceof Element && event.target.closest(".stepper button");
    // Focus moves on mousedown, before the click. Cancelling it holds back `leaveQuantity`, so a
    // plus counts from nothing to 1 and not from a filled-in 1 to 2.
    if (steps && quantity.value === "") event.preventDefault();
  };
  const step = (by: 1 | -1) => {
    // The step has to be counted before the field is left, while an empty field is still empty.
    change(by > 0 ? "plus" : "minus");
    leaveField();
  };
  return (
    // biome-ignore lint/a11y/noStaticElementInteractions: the buttons within take the taps
    <section class="quantity" onMouseDown={keepFocus} onFocusOut={leaveQuantity}>
      <h2 class="quiet">
        {t.buy_number}
        {limit.value > 0 && ` (${t.Home_purchase_restrictions} ${limit} ${t.piece})`}
      </h2>
      <Stepper value={typed.value} onStep={step} onText={(text) => change("typing", text)} />
      {selection.waitsForStore.value ? (
        <output class="level">{store.value.stockStatus}</output>
      ) : (
        <output class={`level ${level}`}>{levelTexts[level]}</output>
      )}
      <BundleLine />
    </section>
  );
}

function Delivery({ selection }: { selection: Selection }) {
  const { way, delivered, chooseDelivery, supply } = selection;
  // `off` beside a level other than `none` means that there are goods, but none that the warehouse
  // can send: then the note about stores appears. A page bound to a store leaves this choice out
  // altogether.
  const state = way.value === "EXPRESS" ? "chosen" : delivered.value ? "free" : "off";
  return (
    <div id="delivery">
      <div role="radiogroup" aria-labelledby="delivery-title">
        <h2 class="quiet" id="delivery-title">
          {t.Distribution_mode}
        </h2>
        {!entrance && (
          <Choice state={state} onChoose={chooseDelivery}>
            {t.express}
            {state === "off" && supply.value.level !== "none" && <span class="note"> {fixed.only_in_stores}</span>}
          </Choice>
        )}
        <PickupChoice selection={selection} />
      </div>
      <StoreLine selection={selection} />
    </div>
  );
}

/** Colour, size, quantity and the way to the customer. */
export function Options({ selection }: { selection: Selection }) {
  // Sold out implies locked. So a sold-out product keeps its chips and size help only; one that
  // just the bound store lacks also gets a message and the delivery part, but no quantity.
  const { product, choice, colours, sizes, soldOut, locked } = selection;
  // `colours` is a signal, because order and swatches may change when the picture file arrives;
  // `sizes` is a plain list that stays.
  const chips = colourChips(product.productCode, colours.value);
  return (
    <div class="options">
      <div id="choice">
        <SkuChips choice={choice} colours={chips} sizes={sizes} t={{ color: t.color, size: t.size }} locked={locked} />
        <Model {...product} />
        <SizeHelp chart={pictures.value.mMeasurementPic[0]} onChart={() => reportSizeChart(product)} />
      </div>
      {!locked && <Quantity selection={selection} />}
      {locked && !soldOut && <p class="wrong">{fixed.not_in_this_store}</p>}
      {!soldOut && <Delivery selection={selection} />}
    </div>
  );
}
