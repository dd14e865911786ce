import { expect, test } from "vitest";

type Group = Record<string, string>;

const tables = {
  ru_RU: import.meta.glob<Group>("./ru_RU/*.ts", { eager: true, import: "t" }),
  en_GB: import.meta.glob<Group>("./en_GB/*.ts", { eager: true, import: "t" }),
  zh_HK: import.meta.glob<Group>("./zh_HK/*.ts", { eager: true, import: "t" }),
};
type Language = keyof typeof tables;

const groups = (language: Language): Record<string, Group> =>
  Object.fromEntries(Object.entries(tables[language]).map(([path, t]) => [path.slice("./ru_RU/".length, -3), t]));

const texts = (language: Language) =>
  Object.entries(groups(language)).flatMap(([group, t]) =>
    Object.entries(t).map(([key, text]) => ({ name: `${group}.${key}`, text })),
  );

/** How many keys a group has in Russian, English and Chinese. */
const sizes: Record<string, [ru: number, en: number, zh: number]> = {
  coupon: [24, 22, 21],
  coupon_detail: [23, 3, 3],
  similar_page: [11, 11, 11],
  collection: [19, 21, 21],
  address_book: [16, 16, 16],
  new_address: [34, 35, 33],
  edit_address: [34, 35, 33],
  new_choice_address: [18, 18, 18],
  shop_cart: [106, 104, 97],
  chargeback_list: [45, 44, 44],
  choice_address: [8, 8, 8],
  qox_countrynum: [4, 4, 4],
  my_order_details_express: [118, 113, 106],
  my_order_details_pickup: [75, 72, 72],
  my_order_form: [127, 124, 121],
  order_details_ems: [134, 123, 117],
  order_details_stage2: [98, 98, 99],
  order_management: [5, 5, 5],
  order_payment_fail: [13, 11, 11],
  order_payment_success: [22, 22, 22],
  order_recovery: [39, 39, 39],
  pick_proof_details: [39, 39, 40],
  pick_proof: [23, 23, 23],
  carried_cart: [19, 19, 19],
  swap_order_list: [51, 51, 51],
  near_store: [32, 35, 35],
  near_store_site: [34, 33, 33],
  commodity_details: [147, 149, 149],
  list_of_goods: [41, 42, 42],
  international: [3, 3, 3],
  region: [3, 3, 3],
  near_storeList: [31, 31, 31],
  see_after_sales_express: [148, 142, 128],
  my_zelvan: [25, 19, 19],
  settlement_stage2: [125, 125, 125],
  settlement: [118, 108, 120],
  order_payment: [20, 20, 20],
  order_details_zt: [155, 143, 146],
  see_after_sales_exchange_goods: [84, 84, 84],
  see_after_sales_only_refund: [84, 84, 70],
  see_refund: [32, 32, 32],
  apply_for_deposit: [28, 28, 27],
  apply_for_refund: [29, 29, 28],
  after_sales: [156, 154, 115],
  member_numcard: [4, 4, 4],
  mem_card: [4, 4, 4],
  evaluate: [166, 166, 161],
  error_code: [57, 57, 57],
  store_details: [25, 25, 25],
  searchPage: [1, 1, 0],
  searchSitePage: [1, 1, 0],
  cancel_order: [20, 20, 20],
  whole_cancel_order: [24, 24, 24],
  see_whole_cancel_order: [29, 29, 29],
  see_cancel_order: [11, 11, 11],
};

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

test.each([
  ["ru_RU", 0],
  ["en_GB", 1],
  ["zh_HK", 2],
] as const)("%s has every group with all its keys", (language, column) => {
  const found = Object.entries(groups(language)).map(([group, t]) => [group, Object.keys(t).length]);
  const expected = Object.entries(sizes).map(([group, counts]) => [group, counts[column]]);
  expect(Object.fromEntries(found)).toEqual(Object.fromEntries(expected.filter(([, count]) => count !== 0)));
});

test("the carried languages spell their keys as the Russian table does", () => {
  const names = (language: Language) => texts(language).map(({ name }) => name);
  const russian = new Set(names("ru_RU"));
  const strangers = [...names("en_GB"), ...names("zh_HK")].filter((name) => !russian.has(name));
  expect(new Set(strangers)).toEqual(new Set(carriedOnly));
});

test.each([
  ["ru_RU", 96],
  ["en_GB", 36],
  ["zh_HK", 23],
] as const)("%s says nothing in %i places", (language, count) => {
  expect(texts(language).filter(({ text }) => text === "")).toHaveLength(count);
});

test("only these texts have places to fill", () => {
  const places = (language: Language) =>
    texts(language).flatMap(({ name, text }) => [...text.matchAll(/\{.*?\}/g)].map(([place]) => `${name} ${place}`));
  const mostItems = "after_sales.return_num_can_not_bigger_than {num}";
  const mostItemsOfRecord = "see_after_sales_express.return_num_can_not_bigger_than {num}";
  const timeLeft = [
    "see_after_sales_express.consultation_info_msg",
    "see_after_sales_express.express_info_msg",
    "see_after_sales_express.send_store_msg",
    "see_after_sales_only_refund.consultation_info_msg",
  ].flatMap((name) => [`${name} {day1}`, `${name} { day2}`]);
  expect(places("ru_RU")).toEqual([mostItems]);
  expect(places("en_GB").toSorted()).toEqual([mostItems, mostItemsOfRecord]);
  expect(places("zh_HK").toSorted()).toEqual([mostItems, mostItemsOfRecord, ...timeLeft].toSorted());
});
