/**
 * Russian texts for favourites and for putting one into the cart. `color`, `size` and `chosen` are
 * labels that a value follows, so their closing blank or wide colon matters.
 */
export const t = {
  collect_success: "Товар добавлен в Избранное",
  collect_fail: "Не удалось добавить товар в Избранное",
  cancel_collect_success: "Товар удален из Избранного",

  add_to_cart: "В КОРЗИНУ",
  added_to_cart: "Товар добавлен в корзину",
  color: "Цвет: ",
  size: "Размер: ",
  choose_color_size: "Пожалуйста, выберите цвет и размер",
  chosen: "СЕЙЧАС：",
  confirm: "СОХРАНИТЬ",
  cancel: "ОТМЕНИТЬ",
};
