/** The windows that the host opens itself, and what each may be given. */
import type { LaunchParams, Pages } from "../../../widget/script/contracts/pages";
import { annasClaim } from "../../backend/aftersales/numbers";
import { annasLine, annasOrder } from "../../backend/orders/numbers";

/** Pages that stand in a window of their own; the others are shown inside one. */
export const isWindow = (page: string): boolean => /_win$|^(?:index|loading|coupon_details)$/.test(page);

/** Parameters that the panel offers to fill in, with a value to start from. */
export const launchKeys: { [P in keyof Pages]?: { [K in Exclude<keyof Pages[P], keyof LaunchParams>]?: string } } = {
  commodity_details_win: { key1: "M100101", storeId: "", addressId: "", showAddress: "" },
  near_storeList_win: { hideBack: "" },
  coupon_win: { fromRegister: "" },
  my_order_form_win: { isOderRoot: "" },
  my_order_details_express_win: { orderNum: annasOrder(7) },
  my_order_details_pickup_win: { orderNum: annasOrder(13) },
  after_sales_win: { detailId: annasLine(8, 0), orderNum: annasOrder(8) },
  cancel_order_win: { detailId: annasLine(5, 0) },
  see_cancel_order_win: { detailId: annasLine(6, 0) },
  whole_cancel_order_win: { orderId: annasOrder(3), detailId: annasLine(3, 0) },
  see_whole_cancel_order_win: { orderId: annasOrder(20), wholeRefundId: annasClaim(20) },
  order_payment_win: {
    fullname: "Футболка",
    orderId: annasOrder(1),
    orderArray: annasOrder(1),
    payIntervalMills: "900000",
  },
  order_payment_success_win: { isfromMyorder: "" },
  list_of_goods_win: { category: "", type: "", storeId: "" },
};
