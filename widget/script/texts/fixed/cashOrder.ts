/** An order that is paid on delivery: the lines of the question before it, and its result. */
export const t = {
  payment: "Способ оплаты: Оплата при получении ",
  carrier: " Способ доставки: ",
  dates: " Ориентировочная дата доставки: ",
  freight: " Доставка: ",
  total: " Итого: ",
  no_fitting:
    "Напоминаем вам, что услуга примерки товара при получении на данный момент не предоставляется.Частичный выкуп товар также невозможен.",

  placed: "Заказ оформлен",
  thanks: "Спасибо! Ваш заказ оформлен.",
  pay_on_delivery: "Оплата при получении.",
};
