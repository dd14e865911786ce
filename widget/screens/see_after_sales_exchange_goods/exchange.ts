/** An exchange has two legs, the goods that go back and the order that replaces them; one of them tells its status. */
import { filled } from "../../script/backend/filled";
import { t } from "../../script/texts/ru_RU/see_after_sales_exchange_goods";
import { wayBackLabels } from "../../shop/aftersales/refundStatus";
import type { StatusLabels } from "../../shop/orders/orderStatus";

const blankPlace = { state: "", city: "", district: "", address: "" };

const blankLegs = {
  renewal: {
    r_status: "",
    r_orderId: "",
    r_name: "",
    r_style: "",
    r_size: "",
    r_productCode: "",
    r_colorCode: "",
    r_address: { ...blankPlace, consignee: "", mobilenumber: "", fixednumber: "" },
  },
  back: {
    b_status: "",
    b_replaceId: "",
    b_creationTime: 0,
    b_timeOut: 0,
    b_name: "",
    b_style: "",
    b_size: "",
    b_productCode: "",
    b_colorCode: "",
    b_logisticsCompanies: "",
    b_logisticsNumber: "",
    b_replaceAddr: { ...blankPlace, type: "", displayName: "", contactNumber: "" },
  },
};

export function readExchange([legs, application]: unknown[]) {
  const { renewal, back } = filled(blankLegs, legs);
  const { reason, replaceDesc } = filled({ reason: "", replaceDesc: "" }, application);
  return { renewal, back, reason, replaceDesc };
}

export type Exchange = ReturnType<typeof readExchange>;
export type Place = typeof blankPlace;

const underWay: StatusLabels = {
  WAIT_SHIP: t.pending_delivery,
  SHIPPED: t.already_shipped,
  FINISHED: t.successful_trade,
};

/** What the new order says, once it has something to say. Why it was closed, the way back may know better. */
function orderSays(back: string, order: string): string | undefined {
  if (order !== "CLOSED") return underWay[order];
  return ["INBOUND", "UNUPLOAD_EXPR", "UNCONFIRM_RCV"].includes(back) ? t.transaction_closure : undefined;
}

/** `toSend`: the shop waits for the tracking number. */
export function exchangeStatus(back: string, order: string): { label: string; toSend: boolean; cancel: boolean } {
  const label = orderSays(back, order);
  if (label) return { label, toSend: false, cancel: false };
  const toSend = back === "UNUPLOAD_EXPR";
  return { label: wayBackLabels(t)[back] ?? t.unknown_status, toSend, cancel: toSend || back === "UNCONFIRM_RCV" };
}

/** A city that is its own province is named once. */
export const regionCodes = ({ state, city, district }: Place): string[] => [...new Set([state, city, district])];
