import type { StoreDetails } from "../../records/stores";
import { t } from "../../script/texts/ru_RU/store_details";

/** Flag, the text where it stands first, and the text after another. */
const collections = [
  ["men", t.Men, t.Men],
  ["women", t.Womens, t.WomensD],
  ["kids", t.kids, t.kidsD],
  ["baby", t.babys, t.babysD],
  ["maternity", t.Pregnant_woman, t.Pregnant_womanD],
] as const;

/** The collections that a store sells, in one text. */
export const salesScope = (store: StoreDetails): string =>
  collections
    .filter(([flag]) => store[flag] === "Y")
    .map(([, first, following], at) => (at === 0 ? first : following))
    .join("");
