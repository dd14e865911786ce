/**
 * Russian texts of the cart, covering loading, being signed out, and a sum that is still being
 * worked out or could not be.
 */
export const t = {
  loading: "Корзина загружается",
  signed_out: "Войдите, чтобы увидеть свою корзину.",
  not_loaded: "Не удалось загрузить корзину. Проверьте подключение к интернету.",
  working_out: "считаем…",
  no_price: "Не удалось рассчитать сумму.",
  extras: "Акции и подарки",
  deleted: "Удалено",
  /** The limit follows, with the currency. */
  over_limit: "Сумма заказа не может превышать ",
};
