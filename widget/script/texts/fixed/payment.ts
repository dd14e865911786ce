/**
 * Names of ways to pay, and the message for a payment whose outcome is unknown.
 */
export const t = {
  apple_pay: "Apple Pay",
  vorn_pay: "沃恩支付",
  union_payment: "银联支付",
  cmb_payment: "招行支付",
  outcome_unknown: "Не удалось узнать, прошла ли оплата.",
  lottery: "抽奖",
};
