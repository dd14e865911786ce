/*
 * Draws the lines of one bundle offer under a sentence on how far the customer is from it. The
 * count of lacking pieces decides both the sentence and whether a link to the offer's other goods
 * follows.
 */
import { app } from "../../script/app";
import { t } from "../../script/texts/ru_RU/shop_cart";
import { type CartItem, lacking } from "./cartState";
import type { BundledLines } from "./groupLines";
import { LineCard } from "./LineCard";

/** Before a line is ticked it invites, then it says how many pieces lack or that the offer holds. */
function lead(pieces: number | undefined): string {
  // `undefined` is not zero here: it means that `lacking` has no entry for this bundle, while 0
  // means that the offer holds.
  if (pieces === undefined) return t.bind_noteH;
  return pieces > 0 ? `${t.bind_haicha} ${pieces} ${t.bind_jianmz}` : t.bind_manzu;
}

/** Lines that are cheaper together. */
export function BundleBlock({ bundle: { id, name, products, items } }: { bundle: BundledLines<CartItem> }) {
  const pieces = lacking.value.get(id);
  const showAll = () =>
    app.open("list_of_goods_win", { bind: "Y", productCodeList: products }, { as: "list_of_goods" });
  // The link stays away only at 0, or where the app has no such window. It is also there before a
  // line is ticked.
  return (
    <li class="bundle">
      <p class="offer">
        {lead(pieces)}
        {name}
        {t.bind_noteE}
        {pieces !== 0 && app.has("list_of_goods_win") && (
          <>
            {`${t.bind_douhao} `}
            <button type="button" class="link" onClick={showAll}>
              {t.bind_coudan}
            </button>
          </>
        )}
      </p>
      <ul>
        {items.map((item) => (
          <LineCard key={item.id} item={item} />
        ))}
      </ul>
    </li>
  );
}
