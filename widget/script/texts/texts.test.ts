/*
 * Compares the English and Chinese text tables with the Russian ones, which set the keys and the
 * places to fill. All tables are loaded at once and flattened to names such as
 * "similar_page.title", so that the same text can be found in each language. The tables in `fixed`
 * are not among them.
 */
import { expect, test } from "vitest";
import { dataTrans } from "./dataTrans";

/**
 * File path to table, then key to text.
 */
type Tables = Record<string, Record<string, string>>;

/**
 * `eager` loads the modules at once, and `import: "t"` makes each value the table itself instead
 * of its module.
 */
const russian: Tables = import.meta.glob("./ru_RU/*.ts", { eager: true, import: "t" });
/**
 * `texts` cuts every path by the length of "./ru_RU/", so a further language folder needs a name
 * of five characters too.
 */
const carried: Tables = import.meta.glob(["./en_GB/*.ts", "./zh_HK/*.ts"], { eager: true, import: "t" });

/** Each text under the name "group.key". */
const texts = (tables: Tables) =>
  Object.entries(tables).flatMap(([path, t]) =>
    Object.entries(t).map(([key, text]) => ({ name: `${path.slice("./ru_RU/".length, -3)}.${key}`, text })),
  );

/** Keys that came with the English and Chinese tables, and that no page reads. */
const carriedOnly = [
  "apply_for_deposit.tips",
  "collection.no_reason_to_return",
  "collection.not_no_reason_to_return",
  "collection.pre_sale",
  "commodity_details.Browsers_do_not_support",
  "commodity_details.hongkong",
  "commodity_details.yuan",
  "edit_address.chinese_mainland",
  "list_of_goods.add",
  "near_store.home_shop1",
  "near_store.nearby1",
  "near_store.select_store",
  "new_address.chinese_mainland",
  "order_details_stage2.detail",
  "order_details_zt.redeem_code_invalid",
  "pick_proof_details.overseas",
  "settlement.day",
  "settlement.month",
  "settlement.redeem_code_invalid",
  "settlement.today",
  "settlement.tomorrow",
  "shop_cart.tip",
  "similar_page.cancel_collect",
];

// The compiler checks the Russian keys, since pages import them; nothing else would notice a misspelt translation.
test("the carried languages spell their keys as the Russian table does", () => {
  const known = new Set([...texts(russian).map(({ name }) => name), ...carriedOnly]);
  // Comparing the leftovers with an empty list makes a failure print the names at fault.
  expect(texts(carried).filter(({ name }) => !known.has(name))).toEqual([]);
});

test("no text would show the customer a brace, or a setting that is missing", () => {
  // Without data `dataTrans` empties each place it recognises, so a brace still there belongs to
  // one it can't fill, such as "{день}". The word "undefined" would come from a missing setting
  // built into a text.
  const broken = [...texts(russian), ...texts(carried)].filter(({ text }) => /[{}]|undefined/.test(dataTrans(text)));
  expect(broken).toEqual([]);
});

test("a translation keeps the places that are filled in the Russian text", () => {
  // The default covers the `carriedOnly` keys, which have no Russian text and so require no
  // places.
  const places = (text = "") => [...text.matchAll(/\{\s*(\w+)\s*\}/g)].map(([, place]) => place);
  const originals = new Map(texts(russian).map(({ name, text }) => [name, text]));
  // Only a place lost in translation counts; one that the translation adds goes unreported.
  const lacking = texts(carried).filter(({ name, text }) =>
    places(originals.get(name)).some((place) => !places(text).includes(place)),
  );
  expect(lacking).toEqual([]);
});
