import { signal } from "@preact/signals";
import { app } from "../../../script/app";
import { formatDate, formatMoney } from "../../../script/formats";
import { t } from "../../../script/texts/ru_RU/commodity_details";
import { Icon } from "../../../shop/menu/icons";
import type { Selection } from "../choice/selection";
import type { Sale } from "../opening";
import { opening, params, selection } from "../product";
import { addToShopCar, buyNow, explainWait, goToShopCar } from "./purchase";

/** What the customer came for: 1 to buy at once, 2 to fill the cart, 3 either of them. Else an ordinary visit. */
const purpose = signal(Number(params.comeStore) || undefined);

// The first way back leaves the purpose, the next one the page.
app.on("back", () => {
  if (purpose.value === undefined) return false;
  purpose.value = undefined;
  return true;
});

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
  off?: boolean;
  second?: boolean;
  act: (selection: Selection) => Promise<void>;
}

/** What the chosen goods cost: where the choice is made, the price itself may be out of sight. */
function Cost({ choice, quantity }: Selection) {
  const sku = choice.sku.value;
  const pieces = Number(quantity.value);
  if (!sku) return null;
  return (
    <small>
      {pieces > 1 && `${pieces} × `}
      {formatMoney(sku.price)}
    </small>
  );
}

function Action({ text, off, second, act }: ActionProps) {
  const chosen = selection.value;
  const press = async () => {
    if (!chosen || chosen.soldOut) return;
    if (off) explainWait(chosen);
    else await act(chosen);
  };
  return (
    <button type="button" class={second ? "button second" : "button"} aria-disabled={off} onClick={press}>
      {text}
      {chosen && !second && <Cost {...chosen} />}
    </button>
  );
}

async function add(chosen: Selection): Promise<void> {
  if (await addToShopCar(chosen)) purpose.value = undefined;
}

const Buy = ({ off }: { off: boolean }) => <Action text={t.buy_now} off={off} second act={buyNow} />;
const Add = ({ off }: { off: boolean }) => <Action text={t.Add_to_shopping_cart} off={off} act={add} />;

function Actions({ sale, chosen }: { sale: Sale | undefined; chosen: Selection | undefined }) {
  if (chosen?.soldOut) {
    return (
      <>
        <Buy off />
        <Add off />
      </>
    );
  }
  const ready = chosen?.supply.value.ready ?? false;
  if (purpose.value === undefined || sale === "announced") return <Add off={!chosen?.choice.sku.value} />;
  if (purpose.value === 3) {
    return (
      <>
        <Buy off={!ready} />
        <Add off={!ready} />
      </>
    );
  }
  return <Action text={t.queding} off={!ready} act={purpose.value === 1 ? buyNow : add} />;
}

/** The way to the goods, always in reach. */
export function Footer() {
  const shown = opening.value?.state === "shown" ? opening.value : undefined;
  if (shown?.sale === "ended" || shown?.sale === "invalid") {
    return <footer class="bar ended">{t.The_goods_have_been_put_off_shelves}</footer>;
  }
  return (
    <footer class="bar">
      <CartButton />
      {shown?.sale === "announced" && (
        <p class="opens">
          {t.Open_sale} {formatDate(shown.detail.summary.planOnDate, "DD.MM HH:mm")}
        </p>
      )}
      <Actions sale={shown?.sale} chosen={selection.value} />
    </footer>
  );
}
