/**
 * Russian texts of the checkout: payment, delivery, the checks of name and phone, and the question
 * before an order paid on delivery. Labels such as `fee` end in a blank so that a value can follow
 * directly: "Стоимость - " and "300" give "Стоимость - 300". The `cash_` lines repeat texts of
 * `cashOrder.ts` word for word, so a change in one place has to be made in the other too.
 */
export const t = {
  payment_method: "Способ оплаты",
  pay_online: "Онлайн-оплата картой",
  pay_cash: "Оплата при получении",
  prepaid_only: "*Ваш заказ содержит товар, доступный только по предоплате",
  choose_payment: "Выберите способ оплаты",

  delivery_details: "Детали доставки",
  delivery_method: "Способ доставки",
  choose_delivery: "Выберите способ доставки",
  choose_carrier: "Выберите курьерскую службу",
  fee: "Стоимость - ",
  delivery_dates: "Ориентировочная дата доставки: ",
  no_carriers: "Для выбранного адреса нет доступных способов доставки.",
  pickup_dates: "Дата выдачи заказ：",
  quantity: "Количество: ",

  last_name_empty: "Введите фамилию",
  first_name_empty: "Введите имя",
  special_characters: "Это поле не может содержать специальных символов.",
  phone_empty: "Номер телефона не может быть пустым",
  phone_invalid: "Пожалуйста, введите правильный номер телефона",

  /** The lines of the question before an order that is paid on delivery. */
  cash_payment: "Способ оплаты: Оплата при получении ",
  cash_carrier: " Способ доставки: ",
  cash_dates: " Ориентировочная дата доставки: ",
  cash_freight: " Доставка: ",
  cash_total: " Итого: ",
  cash_no_fitting:
    "Напоминаем вам, что услуга примерки товара при получении на данный момент не предоставляется.Частичный выкуп товар также невозможен.",
  continue: "ПРОДОЛЖИТЬ",
  ok: "OK",

  orders: "Заказы:",
};
