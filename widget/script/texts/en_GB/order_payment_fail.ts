/**
 * English texts for a failed payment, to be paid now or later; `year` and `month` hold hyphens,
 * which separate the parts of a date.
 */
export const t = {
  payment_fail: "The payment failed. Please try again later.",
  order_fail: "Order No.:",
  remind: "REMINDER：",
  msg: "Your session will expire in",
  immediate_payment: "PAY NOW",
  pay_later: "PAY LATER",
  year: "-",
  month: "-",
  day: "",
  payment_fail_page: "Payment failed",
  kefu: "HELP",
};
