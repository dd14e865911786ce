/** A record as the list has it, and what its card makes of it. */
import { filled } from "../../script/backend/filled";
import { t } from "../../script/texts/ru_RU/chargeback_list";
import { mayCancelRefund, mayCancelReturn } from "../../shop/aftersales/record/offers";

/**
 * Holds the value each field has when nothing usable was sent. The amount is NaN so that a missing
 * one differs from a refund of 0, while 0 in `timeOut` means that there is no deadline.
 */
const blankListed = {
  refundId: "",
  refundType: "",
  refundStatus: "",
  approvedFlag: "",
  orderId: "",
  originalOrderId: "",
  distribution: "",
  productId: "",
  productCode: "",
  colorCode: "",
  name: "",
  styleText: "",
  sizeText: "",
  refundAmount: Number.NaN,
  creationTime: 0,
  timeOut: 0,
};

/**
 * Taken from the blank record, so a field added there is typed and given its default in one step.
 */
export type Listed = typeof blankListed;

export const readListed = (sent: unknown): Listed => filled(blankListed, sent);

/** Its name on the card, and the window of its record with that window's title. */
const kinds = [
  { code: "REFUND_UNSHIPPED", name: t.refund, page: "see_refund_win", title: t.refund, sourceType: "onlyRefund" },
  {
    code: "REFUND_SHIPPED",
    name: t.refund_shipped,
    page: "see_after_sales_only_refund_win",
    title: t.refund,
    sourceType: "refund",
  },
  {
    code: "REFUND_RETURN",
    name: t.salse_return_type,
    page: "see_after_sales_express_win",
    title: t.salse_return_type,
    sourceType: "return",
  },
  {
    code: "REFUND_DEPOSIT",
    name: t.advance_charge,
    page: "see_refund_win",
    title: t.advance_charge,
    sourceType: "onlyRefund",
  },
] as const;

/**
 * Gives undefined for a type outside the table. Callers must allow for that: the card leaves the
 * name out, and `openDetails` opens nothing.
 */
export const kindOf = ({ refundType }: Listed) => kinds.find(({ code }) => code === refundType);

/**
 * `||` is needed and not `??`, as a record without an original order has "" there, not null.
 */
export const orderNumber = ({ originalOrderId, orderId }: Listed): string => originalOrderId || orderId;

/**
 * A return is judged by its state alone, a refund of shipped goods by the whole record, since the
 * review flag counts too: at "REFUND_UNAPPROVED" it may be cancelled with "N" but not with "Y".
 * Other types cannot be cancelled from the list.
 */
export function mayCancel(record: Listed): boolean {
  if (record.refundType === "REFUND_RETURN") return mayCancelReturn(record.refundStatus);
  return record.refundType === "REFUND_SHIPPED" && mayCancelRefund(record);
}

/**
 * Both parts are needed. "WAIT_SEND_WH" with a time set shows nothing, and so does
 * "BUYER_UNCONFIRMED" with the time at 0.
 */
export const showsDeadline = ({ timeOut, refundStatus }: Listed): boolean =>
  timeOut !== 0 && ["WAIT_SEND_STORE", "WAIT_RETURN_STORE", "BUYER_UNCONFIRMED"].includes(refundStatus);
