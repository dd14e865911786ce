/*
 * Draws the bar that acts on the ticked lines, in one of two forms that `editing` chooses: moving
 * and deleting, or the sum with the order button. The `price` signal drives the sum, the button
 * and the offer to ask again after a failure, so the three change together. A tap on the button
 * runs the checkout, and `ordering` keeps the button disabled until that has ended.
 */
import { signal } from "@preact/signals";
import { formatMoney } from "../../../script/formats";
import { t as own } from "../../../script/texts/fixed/cart";
import { t } from "../../../script/texts/ru_RU/shop_cart";
import { barHeight } from "../../../ui/barHeight";
import { Retry } from "../../../ui/loading/Retry";
import { changeTicks, reprice } from "../cartRequests";
import { cart, editing, everythingTicked, price } from "../cartState";
import { deleteTicked, moveTicked } from "../lines/removal";
import { Tick } from "../ticks/Tick";
import { setTicks } from "../ticks/ticks";
import { startCheckout } from "./checkout";
import "./order.css";

function Total() {
  const sum = price.value;
  return (
    <label for="all" class="total">
      {t.total}
      <output>
        {sum.state === "none" && formatMoney(0)}
        {sum.state === "working" && <i>{own.working_out}</i>}
        {sum.state === "known" && formatMoney(sum.total)}
        {sum.state === "failed" && "—"}
      </output>
    </label>
  );
}

/**
 * Kept outside the component: edit mode takes the button off the page, and when it comes back
 * during a checkout it must still be disabled.
 */
const ordering = signal(false);

async function order(): Promise<void> {
  ordering.value = true;
  try {
    await startCheckout();
  } finally {
    // In `finally`, because the checkout can return early or throw, and the button has to work
    // again after either.
    ordering.value = false;
  }
}

function OrderButton() {
  const sum = price.value;
  // A known sum of 0 doesn't do: `totalOf` also gives 0 when an amount is no number.
  const ready = sum.state === "known" && sum.total > 0 && !ordering.value;
  return (
    <button type="button" class="button" disabled={!ready} onClick={order}>
      {t.settlement}
    </button>
  );
}

/** Without its sum the order can't be placed: the customer may ask for it again. */
function PriceFailure() {
  return price.value.state === "failed" ? <Retry onAgain={reprice}>{own.no_price}</Retry> : null;
}

/** What is done with the ticked lines: ordered, or in edit mode deleted and moved to the favourites. */
export function CartBar() {
  return (
    <div class="bar cart-bar" ref={barHeight}>
      {!editing.value && <PriceFailure />}
      <label for="all" class="all">
        <Tick id="all" ticked={everythingTicked} onTap={(on) => changeTicks(() => setTicks(cart.peek().groups, on))} />
        <span>{t.all_check}</span>
        {!editing.value && <small>{t.no_carriage}</small>}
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
        <>
          <Total />
          <OrderButton />
        </>
      )}
    </div>
  );
}
