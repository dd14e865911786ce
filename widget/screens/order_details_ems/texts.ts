/** What the shop's shared parts say on this screen. Each text is named, so that the page loads no others. */
import { t } from "../../script/texts/ru_RU/order_details_ems";
import type { AddressListTexts } from "../../shop/addresses/AddressList";
import type { ConfirmationTexts } from "../../shop/checkout/ConfirmationPage";
import type { PlacingTexts } from "../../shop/checkout/placeOrder";
import type { GiftTexts } from "../../shop/gifts/GiftPicker";

/**
 * The joined type asks for the texts of all four shared parts at once, so a required text added to
 * one of them fails type checking here until it is mapped. The left side is the name a shared part
 * reads, the right side this screen's own name for it. They mostly agree, but color takes
 * t.colour, as colour does, and confirm takes t.sure, as sure does. To change a wording for one of
 * such a pair, give it a text of its own.
 */
export const texts: ConfirmationTexts & AddressListTexts & GiftTexts & PlacingTexts = {
  goods_information: t.goods_information,
  colour: t.colour,
  size: t.size,
  bindInfo: t.bindInfo,
  promotion_information: t.promotion_information,

  gift: t.gift,
  select_color_size: t.select_color_size,
  color: t.colour,
  select_gift_color: t.select_gift_color,
  select_gift_size: t.select_gift_size,
  cancel: t.cancel,
  confirm: t.sure,

  coupon: t.coupon,
  exchange: t.exchange,
  no_coupons: t.no_coupons,
  coupon_occupancy: t.coupon_occupancy,
  input_coupon: t.input_coupon,
  input_redeem_code: t.input_redeem_code,
  exchange_success: t.exchange_success,
  available: t.available,
  availableTip: t.availableTip,
  no_info: t.no_info,

  order_amount: t.order_amount,
  goods_amount: t.goods_amount,
  discount: t.discount,
  additional_discount: t.additional_discount,
  freight: t.freight,
  total_order: t.total_order,
  total_payable: t.total_payable,
  place_order: t.place_order,
  sure: t.sure,

  already_chosen: t.already_chosen,
  choice: t.choice,
  edit: t.edit,
  del: t.del,
  look_more: t.look_more,
  put_more: t.put_more,
  add_receipt_address: t.add_receipt_address,

  goods: t.goods,
  store: t.store,
  site_not_support_pickup: t.site_not_support_pickup,
  tips: t.tips,
};
