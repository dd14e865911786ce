/**
 * Russian labels for a cancelled order. Translations must repeat the keys letter by letter,
 * `redund_status` and `redund_no` included, because `texts.test.ts` compares them exactly.
 */
export const t = {
  title: "ОТМЕНИТЬ",
  cancel_order: "Номер заказа ：",
  order_date: "Дата заказа：",
  redund_status: "Статус：",
  refund_no: "Номер заявки：",
  date_and_time: "Время подачи заявки：",
  reason_for_refund: "Причина возврата：",
  comment: "Комментарий：",
  goto_previous_page: "Назад",
  redund_no: "Номер заявки：",
  Pending_for_cancel: "Ожидает отправки на склад",
};
