/** The main screens, opened by name as the host would. */
import type { Key } from "../../../runtime";
import { app } from "../../script/app";
import type { Pages } from "../../script/contracts/pages";
import { settings } from "../../script/settings";

/**
 * One button of the root page, which opens the page with these parameters when tapped.
 */
export interface Launch {
  text: string;
  /**
   * Typed by the known pages, so a misspelt name does not compile.
   */
  page: Key<Pages>;
  /** Name of the window where it differs from its page's. */
  as?: string;
  /**
   * Called on each tap and not when the list is built, so that an address made here has the values
   * stored at that moment.
   */
  params?: () => object;
}

/** The web shop's prize draw; it takes the token as it is stored. */
function lotteryAddress(): string {
  // A value that is not stored goes into the address as the word null, as in "ecenv=null".
  const stored = (key: "env" | "ectoken") => app.shared.get(key) ?? "null";
  return `${settings.SHOP_SERVER_H5}home/lottery?ecenv=${stored("env")}&ec=${stored("ectoken")}&type=${app.device.system}`;
}

/**
 * The texts must differ from each other, as the root page uses them as keys; pages may repeat, as
 * lottery_win does with and without an address.
 */
export const launches: Launch[] = [
  { text: "我的订单", page: "my_order_form_win" },
  { text: "退货退款", page: "chargeback_list_win" },
  { text: "我的换货", page: "swap_order_list_win" },
  { text: "提货凭证", page: "pick_proof_win" },
  { text: "订单回收", page: "order_recovery_win" },
  { text: "附近门店", page: "near_store_win" },
  { text: "门店入口", page: "near_storeList_win", as: "near_store_win" },
  { text: "购物车", page: "shopping_cart_win" },
  { text: "收藏夹", page: "collection_win" },
  { text: "地址簿", page: "address_book_win", as: "address" },
  { text: "优惠券", page: "coupon_win", as: "address" },
  { text: "登录", page: "login_win", as: "login" },
  { text: "L4", page: "commodity_details_win", as: "L4" },
  { text: "用webBrowser模块打开抽奖页面", page: "lottery_win" },
  { text: "首页抽奖", page: "lottery_win", params: () => ({ url: lotteryAddress() }) },
  {
    text: "测试登录",
    page: "after_sales_win",
    // Fixed values, the same on every tap; nothing is looked up.
    params: () => ({
      detailId: "10112167",
      commodityNum: "",
      realPayMoney: "3327",
      orderNum: "2019061401330504611",
      productId: "u0000000000065004",
      distribution: "EXPRESS",
      productCode: "1",
      nowApproval: "LIST",
      nowInactive: "N",
    }),
  },
];
