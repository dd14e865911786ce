/*
 * Draws the bar at the bottom of the page and turns its taps into purchases. The footer gathers
 * the state of the product, the selection and the pre-sale, has barOf name one bar, and Actions
 * maps that name to buttons. Since all of this is read from signals while rendering, a change of
 * purpose or stock redraws the bar by itself. A tap passes the current selection on to the
 * purchase functions, which check it again.
 */
import { formatDate, formatMoney } from "../../../script/formats";
import { t } from "../../../script/texts/ru_RU/commodity_details";
import { Icon } from "../../../shop/menu/icons";
import { barHeight } from "../../../ui/barHeight";
import type { Selection } from "../choice/selection";
import { InStores } from "../pickup/InStores";
import { Deposit, DepositLine, SignInBar, WarmUp } from "../presale/PresaleBars";
import { anonymous, presale, termsAwaited } from "../presale/presale";
import { opening, selection } from "../product";
import { type Bar, barOf } from "./bar";
import { openLayer, slideType } from "./layer";
import { addToShopCar, buyNow, explainWait, goToShopCar } from "./purchase";
import "./purchase.css";

function CartButton() {
  return (
    <button type="button" class="to-cart" onClick={goToShopCar}>
      <Icon sign="cart" />
      <span>{t.goshoppingCart}</span>
    </button>
  );
}

interface ActionProps {
  text: string;
  /** Grey; a tap then only says what is missing. */
  off: boolean;
  second?: boolean;
  act: (selection: Selection) => unknown;
}

/** What the chosen goods cost: where the choice is made, the price itself may be out of sight. */
function Cost({ choice, quantity }: Selection) {
  // There is no SKU, and so no price, until the choice is complete. The price is that of one
  // piece: a quantity of "3" puts "3 × " before it and doesn't multiply it.
  const price = choice.sku.value?.price;
  const pieces = Number(quantity.value);
  if (!price || presale.value) return null;
  return (
    <small>
      {pieces > 1 && `${pieces} × `}
      {formatMoney(price)}
    </small>
  );
}

function Action({ text, off, second, act }: ActionProps) {
  const chosen = selection.value;
  const press = () => {
    if (!chosen || chosen.soldOut) return;
    // The button is marked with aria-disabled and not with disabled, which would swallow the click
    // that has to arrive here.
    if (off) explainWait(chosen);
    else act(chosen);
  };
  return (
    <button type="button" class={second ? "button second" : "button"} aria-disabled={off} onClick={press}>
      {text}
      {chosen && !second && <Cost {...chosen} />}
    </button>
  );
}

function Actions({ bar }: { bar: Exclude<Bar, "delisted" | "signIn"> }) {
  const chosen = selection.value;
  const off = !chosen || chosen.soldOut || !chosen.supply.value.ready;
  switch (bar) {
    case "normal":
      return (
        <>
          <InStores />
          <Action text={t.Add_to_shopping_cart} off={!chosen?.choice.sku.value} act={addToShopCar} />
        </>
      );
    case "termsAwaited":
      return (
        <>
          <InStores />
          <span class="button skeleton" />
        </>
      );
    case "timed":
      // Opening the layer with purpose 4 makes barOf answer "timedAdd", so this tap only leads to
      // the choice and the next button fills the cart. That is why supply isn't asked for here.
      return <Action text={t.Add_to_shopping_cart} off={!chosen || chosen.soldOut} act={() => openLayer(4)} />;
    case "timedInLayer":
      return <Action text={t.Add_to_shopping_cart} off={off} act={addToShopCar} />;
    case "timedAdd":
    case "confirmAdd":
      return <Action text={t.queding} off={off} act={addToShopCar} />;
    case "confirmBuy":
      return <Action text={t.queding} off={off} act={buyNow} />;
    case "warmUp":
      return <WarmUp />;
    case "deposit":
      return <Deposit />;
    // Exactly one of the two is the main button: the cart on an ordinary sale, buying at once in a
    // pre-sale. When all is sold out, off is true for both.
    case "soldOut":
    case "pay":
      return (
        <>
          <Action text={t.buy_now} off={off} second={!presale.value} act={buyNow} />
          <Action text={t.Add_to_shopping_cart} off={off} second={Boolean(presale.value)} act={addToShopCar} />
        </>
      );
  }
}

/** The way to the goods, always in reach. */
export function Footer() {
  const shown = opening.value?.state === "shown" ? opening.value : undefined;
  // Until the product is shown it counts as openly on sale, which keeps the "delisted" bar from
  // appearing during loading.
  const sale = shown?.sale ?? "open";
  const phase = presale.value?.phase;
  const soldOut = selection.value?.soldOut ?? false;
  const bar = barOf({
    sale,
    soldOut,
    purpose: slideType.value,
    phase,
    anonymous: anonymous.value,
    termsAwaited: termsAwaited.value,
  });
  if (bar === "signIn") return <SignInBar />;
  if (bar === "delisted") return <footer class="bar ended">{t.The_goods_have_been_put_off_shelves}</footer>;
  // The key makes Preact build the actions anew when the bar changes, instead of reusing the
  // buttons of the previous one.
  return (
    <footer class="bar" ref={barHeight}>
      {phase && bar === "pay" && <DepositLine />}
      <CartButton />
      {sale === "announced" && !phase && (
        <p class="opens">
          {t.Open_sale} {formatDate(shown?.detail.summary.planOnDate, "DD.MM HH:mm")}
        </p>
      )}
      <Actions key={bar} bar={bar} />
    </footer>
  );
}
