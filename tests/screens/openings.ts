/** Every screen of the module, and how to get there with data. The tests, the budgets and the gallery go by it. */
import { annasClaim, annasExchange } from "../../demo/backend/aftersales/numbers";
import { annasLine, annasOrder } from "../../demo/backend/orders/numbers";
import { formOf } from "../steps/addressForm";
import { balanceOf, openBalance } from "../steps/balance";
import {
  checkOut,
  chooseCarrier,
  confirm,
  confirmationOf,
  confirmPickup,
  dresses,
  inKhodynsky,
  scarf,
} from "../steps/confirmation";
import { answer, button } from "../steps/customer";
import { findOrder } from "../steps/orders";
import { anna, boris, type Opening, type Shop } from "../steps/road";
import { allowLocation, dress } from "../steps/stores";

/**
 * The result is awaited and then dropped, so a step may end in a click, a launch, or a plain
 * `true`, as the one in `store_details` does on Android.
 */
type Step = (shop: Shop) => Promise<unknown>;

/**
 * `show` calls `reach`, then polls until the names of the open pages equal `pages` and their
 * joined text matches `shows`. The order of `pages` does not matter to that comparison, but an
 * extra or absent page keeps it waiting until the timeout fails it.
 */
export interface Screen {
  /**
   * Also the title of the test, together with the system, so two screens cannot share a name:
   * Playwright refuses duplicate titles in one file.
   */
  name: string;
  /** The window page, then the module's frames in it. */
  pages: string[];
  /** Stands on the screen only once its data have come. */
  shows: RegExp;
  /** What stands there when the window has just opened. */
  first: RegExp;
  /**
   * Returns after its last action without waiting for the final page. `show` does that waiting,
   * and it listens for requests before calling this.
   */
  reach: Step;
}

/**
 * All of it is optional: `collection` gives none of it, and so opens `collection_win` for Анна and
 * takes no further step.
 */
interface Way {
  /** Without it the host launches the window for Анна, with `params`. */
  from?: Step;
  /**
   * Read only when `from` is absent; a way that gives both would lose these without a word.
   */
  params?: Opening;
  /** What she does next. */
  steps?: Step[];
  /** Where they are not `<name>_win` and `<name>_frm`. */
  pages?: string[];
  /** Where it is not yet what the screen shows in the end. */
  first?: RegExp;
}

/**
 * `params` is spread last so that it can replace the user. A key that is present with the value
 * `undefined` replaces Анна too.
 */
const launch =
  (open: string, params?: Opening): Step =>
  (shop) =>
    shop.enter({ open, user: anna, ...params });

/**
 * Playwright refuses to click when several elements match, so `first()` settles on one where a
 * list repeats its button. The frame is looked up when the step runs, not when the table below is
 * built.
 */
const tap =
  (page: string, name: string | RegExp): Step =>
  (shop) =>
    button(shop.screen(page), name).first().click();

function screen(name: string, shows: RegExp, way: Way = {}): Screen {
  // Defaults are evaluated from left to right, so `pages` and `params` must stand before `from`,
  // which uses both. For `draw`, `pages` is `["draw_win"]`, and the launch opens `draw_win` with
  // its `drawUrl`.
  const { pages = [`${name}_win`, `${name}_frm`], params, from = launch(pages[0] ?? "", params), steps = [] } = way;
  async function reach(shop: Shop) {
    // One after the other, because each step acts on what the one before it opened.
    for (const step of [from, ...steps]) await step(shop);
  }
  return { name, pages, shows, first: way.first ?? shows, reach };
}

/**
 * The key has to be there: with an empty object, `launch` would keep Анна as the user.
 */
const visitor = { user: undefined };
/** Анна would be asked to rate a store. */
const unasked = { user: boris };
/**
 * Matches inside a longer amount: `1290.00` passes by its `0.00`, a bare `1290` does not. It shows
 * that some amount has come, not that it is the right one.
 */
const price = /\d\.\d\d/;

/**
 * Stops right after the order is placed. What comes next is left to the caller, such as the
 * `answer` steps of the payment screens.
 */
const placeScarf =
  (payment?: string): Step =>
  async (shop) => {
    const { choice, place } = await confirm(shop, [scarf]);
    await chooseCarrier(shop);
    // Without an argument the payment method that the page has already chosen stays.
    if (payment) await choice(payment).click();
    await place.click();
  };

/**
 * The edition is switched before the order is placed. The same scarf order then leads to
 * `order_payment`, which is where `payBy` picks up.
 */
const otherEditionsPayment: Step = async (shop) => {
  await shop.otherEdition();
  await placeScarf()(shop);
};

/**
 * Needs `order_payment_frm` to be open already, so it can only follow `otherEditionsPayment`.
 */
const payBy =
  (channel: string): Step =>
  async (shop) => {
    const { choice, button } = confirmationOf(shop, "order_payment_frm");
    await choice(channel).click();
    await button("CONFIRM TO CHECK OUT").click();
  };

const balance: Step = async (shop) => {
  await shop.enter({ user: anna });
  // `map` also passes the index as a second argument, so an optional second parameter added to
  // `annasOrder` would be filled by it.
  await openBalance(shop, [23, 24, 25].map(annasOrder));
};

/**
 * Builds the step only; nothing opens until a screen's `reach` runs it, so the four address forms
 * can share it.
 */
const addressBook = launch("address_book_win");
const addAddress = tap("address_book_frm", "ДОБАВИТЬ АДРЕС");
const editAddress = tap("address_book_frm", "ИЗМЕНИТЬ");

/** The forms that are filled in by hand come when the suggestions fail. */
const byHand =
  (name: "new_address" | "edit_address"): Step =>
  async (shop) => {
    // Comes before the line is filled, so that the suggestions already fail when the form asks for
    // them. Nothing here ends the outage, so it still holds for whatever follows in the same shop.
    await shop.panel("change", { what: "outage", id: "suggestions", to: true });
    const { line, popup } = formOf(shop, name);
    await line.fill("тверь");
    await button(popup, "ОБНОВИТЬ").click();
  };

/**
 * Typed in lower case, while the screen waits for `Невский` with a capital. Text typed into a
 * field is not part of `textContent` either, so only a result can satisfy it.
 */
const searchPlace: Step = async (shop) => {
  const bar = shop.screen("search_site").getByRole("textbox");
  await bar.fill("невский");
  await bar.press("Enter");
};

const searchStock: Step = async (shop) => {
  await shop.screen("query_stock_frm").getByRole("textbox").fill("Киевский");
  await tap("query_stock_frm", "ПОИСК")(shop);
};

/**
 * Looks for the button inside order 15 alone, since other orders in the list may offer the same
 * one. The list must be open first.
 */
const reviewOrder: Step = async (shop) => button(await findOrder(shop, 15), "ОСТАВИТЬ ОТЗЫВ").click();

const lineToRefund = (no: number, productId: string) => ({
  refundApply_orderNum: annasOrder(no),
  refundApply_detailId: annasLine(no, 0),
  refundApply_productId: productId,
});

/**
 * The window page has to stay first, because `screen` launches `pages[0]`. `search_site_associate`
 * therefore adds its own page at the end.
 */
const pointsMap = ["near_store_site_win", "near_store_site_frm", "search_site", "search_site_btn"];

/**
 * Together the `pages` must cover exactly what the build lists, so a page added to or removed from
 * the build needs a change here. A page may occur in several screens, as those of `pointsMap` do;
 * duplicates are dropped before comparing. The steps run later, but order and claim numbers are
 * worked out on import. For `loading`, `/^/` matches even empty text, so only the page name and
 * the finished requests decide there.
 */
export const screens: Screen[] = [
  // Goods
  screen("list_of_goods", price, { params: { category: "WOMEN", type: "2" } }),
  screen("search_result", price, { params: { keyword: "платье" } }),
  screen("commodity_details", price, { params: { key1: dress.productCode } }),
  screen("collection", price),
  screen("similar_page", price, {
    from: launch("shopping_cart_win"),
    steps: [tap("shopping_cart_frm", "ИСКАТЬ ПОХОЖЕЕ")],
  }),

  // Stores
  screen("near_storeList", /ТЦ Киевский/, { params: unasked, steps: [allowLocation] }),
  screen("near_store", /ТЦ Киевский/, {
    params: { ...dress, type: "2", quantity: "1" },
    steps: [allowLocation],
    pages: ["near_store_win", "near_store_frm", "search"],
  }),
  screen("store_details", /ТЦ Киевский/, {
    params: { storeId: "9001" },
    // On Android the opener has asked for the location.
    steps: [async (shop) => shop.system === "android" || allowLocation(shop)],
  }),
  screen("query_stock", /ТЦ Киевский/, {
    params: { key1: dress.productCode, productId: dress.productId },
    steps: [searchStock],
    first: /Терракотовый/,
  }),

  // Ordering
  screen("shopping_cart", price),
  screen("order_details_ems", /DPD/, { from: (shop) => confirm(shop, [dresses, scarf]), first: price }),
  screen("order_details_zt", price, { from: (shop) => confirmPickup(shop, { ...dresses, ...inKhodynsky }) }),
  screen("settlement", price, { from: (shop) => checkOut(shop, [scarf, { ...dresses, ...inKhodynsky, quantity: 1 }]) }),
  screen("settlement_stage2", price, { from: balance }),
  screen("order_details_stage2", price, {
    from: balance,
    steps: [(shop) => balanceOf(shop).card("ORDER1").getByRole("button", { name: "Shipping Address" }).click()],
  }),
  screen("near_store_site", /Постамат/, { steps: [allowLocation], pages: pointsMap }),
  screen("search_site_associate", /Невский/, {
    steps: [allowLocation, searchPlace],
    first: /Постамат/,
    pages: [...pointsMap, "search_site_associate"],
  }),

  // Paying
  screen("order_payment_success", /1290/, { from: placeScarf(), steps: [(shop) => answer(shop, "Оплатить")] }),
  screen("order_payment_fail", /\d{6}/, { from: placeScarf(), steps: [(shop) => answer(shop, "Отказаться")] }),
  screen("order_cash_success", /\d{6}/, {
    from: placeScarf("Оплата при получении"),
    steps: [(shop) => answer(shop, "ПРОДОЛЖИТЬ")],
  }),
  screen("order_payment", /1290\.00/, { from: otherEditionsPayment }),
  screen("union_payment", /Отказаться/, {
    from: otherEditionsPayment,
    steps: [payBy("UnionPay")],
    pages: ["union_payment_win"],
  }),
  screen("cmb_payment", /Отказаться/, {
    from: otherEditionsPayment,
    steps: [payBy("China Merchants Bank Card")],
    pages: ["cmb_payment_win"],
  }),

  // Addresses
  screen("address_book", /Тверская/),
  screen("new_choice_address", /Тверская/, { params: { addressId: "6001" }, steps: [allowLocation] }),
  screen("new_address", /Фамилия/, { from: addressBook, steps: [addAddress] }),
  screen("new_address_old", /Регион/, { from: addressBook, steps: [addAddress, byHand("new_address")] }),
  screen("edit_address", /Фамилия/, { from: addressBook, steps: [editAddress] }),
  screen("edit_address_old", /Регион/, { from: addressBook, steps: [editAddress, byHand("edit_address")] }),

  // Orders
  screen("order_management", /MY ORDERS/),
  screen("my_order_form", price),
  screen("order_recovery", price),
  screen("my_order_details_express", price, { params: { orderNum: annasOrder(7) } }),
  screen("my_order_details_pickup", price, { params: { orderNum: annasOrder(13) } }),
  screen("evaluate", /Кроссовки/, { from: launch("my_order_form_win"), steps: [reviewOrder] }),
  screen("pick_proof", /Ходынский/),
  screen("pick_proof_details", /Код/, { from: launch("pick_proof_win"), steps: [tap("pick_proof_frm", /Ходынский/)] }),

  // After the sale
  screen("after_sales", price, {
    params: { detailId: annasLine(8, 0), orderNum: annasOrder(8), distribution: "EXPRESS" },
  }),
  screen("apply_for_refund", price, { params: lineToRefund(4, scarf.productId) }),
  screen("apply_for_deposit", price, { params: lineToRefund(26, "1001140901") }),
  screen("cancel_order", /Заказ больше не нужен/, { params: { detailId: annasLine(5, 0) } }),
  screen("whole_cancel_order", price, { params: { orderId: annasOrder(3), detailId: annasLine(3, 0) } }),
  screen("see_cancel_order", /по ошибке/, { params: { detailId: annasLine(6, 0) } }),
  screen("see_whole_cancel_order", price, { params: { orderId: annasOrder(20), wholeRefundId: annasClaim(20) } }),
  screen("chargeback_list", price),
  screen("swap_order_list", /record\(s\)/),
  screen("see_refund", price, { params: { id: annasClaim(6), refundType: "ВОЗВРАТ ДЕНЕЖНЫХ СРЕДСТВ" } }),
  screen("see_after_sales_express", price, { params: { id: annasClaim(16, 1), refundType: "ВОЗВРАТ" } }),
  screen("see_after_sales_only_refund", price, { params: { id: annasClaim(16, 12), refundType: "ВОЗВРАТ" } }),
  screen("see_after_sales_exchange_goods", /размер больше/, { params: { id: annasExchange(18), refundType: "ОБМЕН" } }),

  // The account
  screen("login", /ВОЙТИ/, { params: visitor }),
  screen("login_cmc", /Получить код/i, { params: { ...visitor, phoneNum: anna } }),
  screen("register", /Получить код/i, { params: { ...visitor, phoneNum: "9991112233" } }),
  screen("forgetpswd", /Получить код/i, { params: { ...visitor, phoneNum: anna } }),
  screen("setPswd", /Повторите пароль/, { params: { ...visitor, openType: "1", userNum: anna } }),
  screen("international", /\+7/, { params: visitor }),
  screen("region", /Москва/, { params: visitor }),
  screen("my_zelvan", /\d{6}/, { params: unasked }),
  screen("mem_card", /\d{4}/),
  screen("member_numcard", /\d{4}/),
  screen("coupon", /на любой заказ/),
  screen("coupon_details", /Условия использования/, {
    from: launch("coupon_win"),
    steps: [tap("coupon_frm", "ПОДРОБНЕЕ")],
  }),

  // Pages from outside in a window of ours
  screen("guide", /pickup-guide/, {
    params: { type: "3", url: "/home/pickup-guide", title: "Самовывоз" },
    pages: ["guide_win"],
  }),
  screen("goList", /страница сайта/, { params: { h5Link: "/home/sale" }, pages: ["goList_win"] }),
  screen("draw", /lottery/, { params: { drawUrl: "/outside/lottery" }, pages: ["draw_win"] }),

  // Samples and helpers
  screen("my_mail", /./),
  screen("my_mail_details", /./, { pages: ["my_mail_details_win", "my_mail_details"] }),
  screen("coupon_sample", /2020/, { pages: ["coupon_details"] }),
  screen("index", /collection_win/, { pages: ["index", "test"] }),
  screen("loading", /^/, { pages: ["loading"] }),
];
