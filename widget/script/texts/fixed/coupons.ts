/**
 * Texts about coupons for stores and online, with a sample coupon's name and terms.
 */
export const t = {
  in_stores: "МАГАЗИН ZELVAN",
  online: "ОНЛАЙН ZELVAN",
  check_failed: "Проверка не пройдена.",
  sample_name: "300 руб. на любой заказ",
  sample_terms: "Один купон на один заказ.",
};
