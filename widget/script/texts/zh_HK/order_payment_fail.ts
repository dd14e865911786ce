/**
 * Traditional Chinese texts for a failed payment; year and month hold hyphens, which separate the
 * parts of a date.
 */
export const t = {
  payment_fail: "付款失敗，請稍後再試。",
  order_fail: "訂單編號：",
  remind: "提示：",
  msg: "請於以下時間內完成付款",
  immediate_payment: "立即付款",
  pay_later: "稍後付款",
  year: "-",
  month: "-",
  day: "日",
  payment_fail_page: "付款失敗",
  kefu: "客服",
};
