/*
 * Draws the bar at the foot of the cart from two signals. `editing` switches between ordering and
 * the actions on ticked lines, and the state of `price` decides what stands as the total, whether
 * ordering is possible, and whether a failure is reported. The components only read the state:
 * taps go to functions of the cart, which change it.
 */
import { formatMoney } from "../../script/formats";
import { t as own } from "../../script/texts/fixed/cart";
import { t } from "../../script/texts/ru_RU/shop_cart";
import { editing, everythingTicked, price, reprice, tap } from "./cartState";
import { order, ordering } from "./checkout";
import { deleteTicked, moveTicked } from "./removal";
import { Tick } from "./Tick";

/**
 * One of four states is shown at a time. "none" reads as a sum of zero, but a failed one gets a
 * dash, so that it can't be taken for a real amount.
 */
function Total() {
  const sum = price.value;
  return (
    <span class="total" aria-live="polite">
      <span>
        {t.total} {sum.state === "working" && <i>{own.working_out}</i>}
        {sum.state === "failed" && <i>—</i>}
        {sum.state === "none" && <b>{formatMoney(0)}</b>}
        {sum.state === "known" && <b>{formatMoney(sum.total)}</b>}
      </span>
      <small>{t.no_carriage}</small>
    </span>
  );
}

/**
 * Disabled while a sum is being worked out, so no order starts from an outdated one, and while
 * `ordering` is set, so a second tap does nothing. A known sum of zero can't be ordered either.
 */
function OrderButton() {
  const sum = price.value;
  const ready = sum.state === "known" && sum.total > 0 && !ordering.value;
  return (
    <button type="button" class="button" disabled={!ready} onClick={order}>
      {t.settlement}
    </button>
  );
}

/** Without its sum the order can't be placed: the customer may ask for it again. */
function PriceFailure() {
  return price.value.state === "failed" ? (
    <p class="price-failure" role="alert">
      {own.no_price}
      <button type="button" class="link" onClick={reprice}>
        {own.again}
      </button>
    </p>
  ) : null;
}

/** What is done with the ticked lines: ordered, or in edit mode deleted and moved to the favourites. */
export function CartBar() {
  // The notice of a failed price stands outside the switch, so it shows in edit mode too, where
  // the total is hidden.
  return (
    <div class="bar cart-bar">
      <PriceFailure />
      <label for="all">
        <Tick id="all" ticked={everythingTicked} onTap={() => tap("all")} />
        <span class="all">{t.all_check}</span>
        {!editing.value && <Total />}
      </label>
      {editing.value ? (
        <>
          <button type="button" class="button second" onClick={moveTicked}>
            {t.move_to_collection}
          </button>
          <button type="button" class="button" onClick={deleteTicked}>
            {t.delete}
          </button>
        </>
      ) : (
        <OrderButton />
      )}
    </div>
  );
}
