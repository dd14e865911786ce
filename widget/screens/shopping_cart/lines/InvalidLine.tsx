import { t } from "../../../script/texts/ru_RU/shop_cart";
import type { CartItem } from "../cartState";
import { DeleteButton, Goods } from "./Goods";

const reasons = { soldOut: t.has_sell_out, offSale: t.sold_out, invalid: t.disabled, waiting: "", normal: "" };

/** A line that can't be had any more: what it was, why it has gone, and the way to be rid of it. */
export function InvalidLine({ item }: { item: CartItem }) {
  return (
    <li class="cart-line">
      <Goods item={item}>
        <p class="quiet">{item.line.distribution === "PICKUP" ? t.store_pickup : t.express_distribution}</p>
        <div class="actions">
          <p class="reason">{reasons[item.status.peek().level]}</p>
          <DeleteButton item={item} />
        </div>
      </Goods>
    </li>
  );
}
