import type { FormalOrderInfo, FormalOrderRequest, OrderInvoice, TempOrder } from "../../../records/checkout";
import type { GiftChoice } from "../../../records/goods";
import { kopecks } from "../../../script/formats";
import { giftLine } from "../../gifts/gifts";

/** This edition offers no invoice: every order says so. */
export const noInvoice: OrderInvoice = {
  type: "N",
  title: "",
  content: "",
  taxpayerId: "",
  needInvoice: false,
  isCreate: false,
};

/** What an order says in the customer's name; each page has its own. */
type OrderNotes = Pick<FormalOrderInfo, "buyerMessage" | "buyerMemo" | "markDesc"> &
  Partial<Pick<FormalOrderInfo, "deliveryDate" | "saleChannel">>;

export const noNotes: OrderNotes = { buyerMessage: "", buyerMemo: "", markDesc: "", deliveryDate: "" };

/** One temporary order as the request to place it names it. Address, carrier and payment are those stored with it. */
export function formalOrderInfo(order: TempOrder, gifts: readonly GiftChoice[], notes: OrderNotes): FormalOrderInfo {
  return {
    tempId: order.tempId,
    couponsId: String(order.couponId ?? ""),
    currency: "CNY",
    saleChannel: "APP",
    ...notes,
    deliveryTime: "",
    activities: order.activities ?? [],
    gifts: order.distribution === "EXPRESS" ? gifts.map(courierGift) : [],
  };
}

const courierGift = (gift: GiftChoice) => ({ distribution: "EXPRESS" as const, distributionId: "", ...giftLine(gift) });

/** What is to pay for all of them: "3882.00". */
export function totalAccount(orders: readonly TempOrder[]): string {
  return (orders.reduce((sum, { price }) => sum + kopecks(price.account), 0) / 100).toFixed(2);
}

interface Placing {
  orders: readonly TempOrder[];
  infos: FormalOrderInfo[];
  invoice: OrderInvoice;
  /** The ordered lines leave the cart. */
  flashCart: boolean;
  now: number;
}

export function formalOrder({ orders, infos, invoice, flashCart, now }: Placing): FormalOrderRequest {
  return {
    orderInfos: infos,
    invoice,
    creationTime: now,
    totalAccount: totalAccount(orders),
    flashCart,
  };
}
