/*
 * Draws the sort buttons of a listing and marks the one that fits the current `rank`. It holds no
 * state: a tap only hands the button's name to `onSort`, and the marks move when a new `rank`
 * comes in.
 */
import type { Rank } from "../../records/listing";
import { t as own } from "../../script/texts/fixed/listing";
import { t } from "../../script/texts/ru_RU/list_of_goods";
import { Sign } from "../../ui/Sign";
import type { SortButton } from "./sorting";

const plain = [
  ["overall", t.comprehensive],
  ["new", t.newProduct],
  ["sales", t.sales_volume],
] as const;

const directions = {
  priceDesc: { sign: "falling", text: own.dearest_first },
  priceAsc: { sign: "rising", text: own.cheapest_first },
} as const;

export function SortBar({ rank, onSort }: { rank: Rank; onSort: (button: SortButton) => void }) {
  // TypeScript narrows `rank` through this constant, so `directions[rank]` compiles only behind
  // it. The button itself sends "price"; `sorted` picks the direction.
  const byPrice = rank === "priceDesc" || rank === "priceAsc";
  return (
    <fieldset class="tabs" aria-label={own.sort}>
      {plain.map(([button, text]) => (
        <button key={button} type="button" aria-pressed={rank === button} onClick={() => onSort(button)}>
          {text}
        </button>
      ))}
      <button type="button" aria-pressed={byPrice} onClick={() => onSort("price")}>
        {t.price}
        <Sign of={byPrice ? directions[rank].sign : "unsorted"} />
        {byPrice && <span class="sr-only">{directions[rank].text}</span>}
      </button>
    </fieldset>
  );
}
