/*
 * Shows the lines of one bundle under a sentence about its offer. The block's id is looked up in
 * the shared `lacking` map, and the number found there picks the sentence and decides whether the
 * link to the bundle's products follows it. The lines themselves are drawn by LineCard, just as
 * outside a bundle.
 */
import type { CartBundle } from "../../../records/cart";
import { app } from "../../../script/app";
import { t } from "../../../script/texts/ru_RU/shop_cart";
import { type CartItem, lacking } from "../cartState";
import { LineCard } from "./LineCard";

/** Before a line is ticked it invites, then it says how many pieces lack or that the offer holds. */
function lead(pieces: number | undefined): string {
  if (pieces === undefined) return t.bind_noteH;
  return pieces > 0 ? `${t.bind_haicha} ${pieces} ${t.bind_jianmz}` : t.bind_manzu;
}

/** Lines that are cheaper together. */
export function BundleBlock({ id, bundle, items }: { id: string; bundle: CartBundle; items: CartItem[] }) {
  // Undefined and 0 mean different things here: undefined invites and keeps the link, 0 says that
  // the offer holds and drops it.
  const pieces = lacking.value.get(id);
  const showAll = () => {
    const productCodeList = bundle.line.map(({ spuCode }) => spuCode);
    app.open("list_of_goods_win", { bind: "Y", productCodeList }, { as: "list_of_goods" });
  };
  return (
    <li class="bundle">
      <p class="offer">
        {lead(pieces)}
        {bundle.bundledName}
        {t.bind_noteE}
        {pieces !== 0 && (
          <>
            {`${t.bind_douhao} `}
            <button type="button" class="link in-text" onClick={showAll}>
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
