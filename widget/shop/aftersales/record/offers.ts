/** What the customer may do with a return or a refund, and what its record shows, by its status. */
import type { RefundStatus } from "../../../records/aftersales";
import type { Claim } from "./claim";

const among = (status: string, ...codes: RefundStatus[]) => codes.some((code) => code === status);

/** The shop has approved a return, and the goods are still with the customer. */
const goodsAwaited = (status: string) => among(status, "WAIT_SEND_WH", "WAIT_SEND_STORE", "WAIT_RETURN_STORE");

export const mayCancelReturn = (status: string): boolean => status === "RETURN_UNAPPROVED" || goodsAwaited(status);

type Review = { refundStatus: string; approvedFlag: string };

/** Until the back office has looked at it. */
export const mayCancelRefund = ({ refundStatus, approvedFlag }: Review): boolean =>
  refundStatus === "REFUND_UNAPPROVED" && approvedFlag === "N";

/** The goods have arrived, or will not be sent. With these statuses a record also gets the button that leads back. */
const pastSending: RefundStatus[] = [
  "WAIT_CONFIRM",
  "REFUND_UNAPPROVED",
  "REFUSED",
  "SUCCESS",
  "CLOSED",
  "FAILED",
  "OFFLINE_SUCCESS",
];

function tracking({ refundStatus, returnWay, logisticsNumber }: Claim): "form" | "stored" | undefined {
  const toSend = among(refundStatus, "WAIT_SEND_WH", "WAIT_SEND_STORE");
  if (toSend && (returnWay === "EXPR_WAREHOUSE" || returnWay === "EXPR_STORE")) return "form";
  return logisticsNumber && (toSend || among(refundStatus, ...pastSending)) ? "stored" : undefined;
}

export type CourierCost = "free" | "paid";

function receiver({ distribution, returnWay, refundReceiver, address }: Claim): string {
  const toWarehouse = distribution === "EXPRESS" || (distribution === "SITE_SEND" && returnWay === "EXPR_WAREHOUSE");
  return toWarehouse ? refundReceiver : address.displayName;
}

function courier(claim: Claim): CourierCost | undefined {
  const { refundStatus, isReasonFreight } = claim;
  if (!receiver(claim) || !(goodsAwaited(refundStatus) || refundStatus === "WAIT_CONFIRM")) return undefined;
  if (isReasonFreight === "Y") return "free";
  return isReasonFreight === "N" ? "paid" : undefined;
}

export function returnOffers(claim: Claim) {
  const status = claim.refundStatus;
  return {
    deadline: claim.timeOut !== 0 && among(status, "BUYER_UNCONFIRMED", "WAIT_RETURN_STORE"),
    tracking: tracking(claim),
    courier: courier(claim),
    courierInstructions: goodsAwaited(status) ? courier(claim) : undefined,
    cancel: mayCancelReturn(status),
    back: among(status, "RETURN_UNAPPROVED", "WAIT_SEND_WH", "BUYER_UNCONFIRMED", "TIME_CLOSED", ...pastSending),
  };
}

/** After an answer was sent, the claim can be withdrawn until it is reviewed or closed, whatever its status. */
export function refundOffers(claim: Claim, answered: boolean) {
  const open = claim.approvedFlag === "N" && claim.refundStatus !== "CLOSED";
  return {
    deadline: claim.timeOut !== 0 && claim.refundStatus === "BUYER_UNCONFIRMED",
    cancel: mayCancelRefund(claim) || (answered && open),
    back: !mayCancelRefund(claim),
  };
}

const day = 24 * 60 * 60 * 1000;

/** A day that has begun counts. */
export const daysLeft = (deadline: number, now: number): number => Math.floor((deadline - now) / day) + 1;
