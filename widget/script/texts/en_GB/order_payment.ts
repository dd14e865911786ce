/**
 * English texts for paying an order: the amount, the ways to pay, the time limit and what happens
 * when it runs out. No text has a `{name}` place, so a number or a time has to be joined on by the
 * code that shows it. Read the text before reusing a key, since `pay_success` says "MY ACCOUNT".
 */
export const t = {
  title: "PAY",
  confirm_pay: "CONFIRM TO CHECK OUT",
  order_num: "Order No.",
  amount_payable: "Total Amount",
  complete_payment_soon: "Please complete your payment accordingly",
  complete_payment_msg:
    "In order to avoid the inability to pick up the goods in time due to insufficient stock in the store",
  remind: "",
  please_start: "Please",
  please_end:
    "Your session will expire in. Failure to complete your payment on time will result in an automatic cancellation of your order.",
  order_failure: "Failure to complete your payment on time that the order was automatic cancelled!",
  alipay: "AlipayHK",
  wechat_pay: "WECHAT PAY",
  unionpay: "UnionPay",
  cards: "China Merchants Bank Card",
  select_pay_way: "Please select payment method",
  pay_success: "MY ACCOUNT",
  pay_info_error: "There is a problem with the payment information",
  tip: "REMINDER",
  confirm: "CONFIRM",
  kefu: "HELP",
};
