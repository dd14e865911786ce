/**
 * Traditional Chinese texts for the order list, its recycle bin and pickup vouchers.
 */
export const t = {
  order_list: "我的訂單",
  order_recovery: "訂單回收站",
  delivery_document: "提貨憑證",
  order_management: "訂單管理",
  my_order_management: "我的訂單",
};
