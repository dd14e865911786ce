import type { FormalOrderInfo, FormalOrderRequest, OrderInvoice, TempOrder } from "../../../records/checkout";
import type { GiftChoice } from "../../../records/goods";
import { kopecks } from "../../../script/formats";
import { chosenGift, giftLine } from "../../gifts/gifts";

/** The shop offers no invoices, but the request must carry this record. */
export const noInvoice: OrderInvoice = {
  type: "N",
  title: "",
  content: "",
  taxpayerId: "",
  needInvoice: false,
  isCreate: false,
};

/** Fields of the request that each page fills with fixed values of its own. */
type OrderNotes = Pick<FormalOrderInfo, "buyerMessage" | "buyerMemo" | "markDesc"> &
  Partial<Pick<FormalOrderInfo, "deliveryDate" | "saleChannel">>;

export const noNotes: OrderNotes = { buyerMessage: "", buyerMemo: "", markDesc: "", deliveryDate: "" };

/**
 * One order's entry in the request that places it. The back end takes address, carrier and payment from the temporary
 * order.
 */
export function formalOrderInfo(order: TempOrder, gifts: readonly GiftChoice[], notes: OrderNotes): FormalOrderInfo {
  return {
    tempId: order.tempId,
    couponsId: String(order.couponId ?? ""),
    currency: "CNY",
    saleChannel: "APP",
    ...notes,
    deliveryTime: "",
    activities: order.activities ?? [],
    gifts: order.distribution === "EXPRESS" ? offeredGifts(order, gifts).map(courierGift) : [],
  };
}

/** Of all that were chosen, those of this order: another order may offer the rest, or nobody any more. */
const offeredGifts = ({ giftActivities }: TempOrder, gifts: readonly GiftChoice[]) =>
  gifts.filter((gift) => giftActivities.some((offer) => chosenGift(offer, gifts) === gift));

const courierGift = (gift: GiftChoice) => ({ distribution: "EXPRESS" as const, distributionId: "", ...giftLine(gift) });

/** What is to pay for all of them: "3882.00". */
export function totalAccount(orders: readonly TempOrder[]): string {
  return (orders.reduce((sum, { price }) => sum + kopecks(price.account), 0) / 100).toFixed(2);
}

interface RequestParts {
  orders: readonly TempOrder[];
  infos: FormalOrderInfo[];
  invoice: OrderInvoice;
  /** Whether the back end takes the ordered goods out of the cart. */
  flashCart: boolean;
  now: number;
}

export function formalOrder({ orders, infos, invoice, flashCart, now }: RequestParts): FormalOrderRequest {
  return {
    orderInfos: infos,
    invoice,
    creationTime: now,
    totalAccount: totalAccount(orders),
    flashCart,
  };
}
