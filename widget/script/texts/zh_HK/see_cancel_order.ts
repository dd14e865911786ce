/**
 * English labels for the details of a cancelled order; most end in a full-width colon, so the
 * value follows directly.
 */
export const t = {
  title: "CANCEL",
  cancel_order: "Order No.：",
  order_date: "Order date：",
  redund_status: "Status：",
  refund_no: "Refund No.：",
  date_and_time: "Date and time：",
  reason_for_refund: "Reason for refund：",
  comment: "Comment：",
  goto_previous_page: "Back",
  redund_no: "Refund No.：",
  Pending_for_cancel: "Pending for return to warehouse",
};
