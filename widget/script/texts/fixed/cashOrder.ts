/** The lines of the question before an order that is paid on delivery. */
export const t = {
  payment: "Способ оплаты: Оплата при получении ",
  carrier: " Способ доставки: ",
  dates: " Ориентировочная дата доставки: ",
  freight: " Доставка: ",
  total: " Итого: ",
  no_fitting:
    "Напоминаем вам, что услуга примерки товара при получении на данный момент не предоставляется.Частичный выкуп товар также невозможен.",
};
