import { t } from "../../script/texts/ru_RU/shop_cart";
import type { CartItem } from "./cartState";
import { DeleteButton, Goods } from "./LineCard";
import type { LineLevel } from "./lineStatus";

const reasons: Partial<Record<LineLevel, string>> = {
  soldOut: t.has_sell_out,
  offSale: t.sold_out,
  invalid: t.disabled,
};

/** A line that can't be had any more: what it was, why it has gone, and the way to be rid of it. */
export function InvalidLine({ item }: { item: CartItem }) {
  return (
    <li class="cart-line">
      <p class="disabled">
        <b>{t.disable}</b> {item.line.distribution === "PICKUP" ? t.store_pickup : t.express_distribution}
      </p>
      <Goods item={item} />
      <div class="below actions">
        <p class="quiet">{reasons[item.status.peek().level]}</p>
        <DeleteButton item={item} />
      </div>
    </li>
  );
}
