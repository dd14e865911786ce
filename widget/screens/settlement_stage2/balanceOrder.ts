/** The request that places a balance. */
import type { FormalOrderRequest, TempOrder, TempOrderAddress } from "../../records/checkout";
import type { GiftChoice } from "../../records/goods";
import { amountText } from "../../script/formats";
import { leftToPay } from "../../shop/checkout/balance/balanceAmounts";
import { giftAddressOf } from "../../shop/checkout/balance/giftAddress";
import { formalOrderInfo } from "../../shop/checkout/placing/formalOrder";
import { appliedCoupon } from "../../shop/coupons/appliedCoupon";
import { spentCoupon } from "../../shop/coupons/spentCoupons";

export const grandTotal = (orders: readonly TempOrder[]): number => leftToPay(...orders.map(({ price }) => price));

/** The coupon that an order has, else the best that it is offered. */
export const heldCoupon = (order: TempOrder): string => appliedCoupon(order)?.id ?? order.optimumCoupon.couponId;

interface Choices {
  gifts: readonly GiftChoice[];
  giftAddress: TempOrderAddress | undefined;
  /** The customer has chosen a coupon or none, so the best one on offer is not spent by default. */
  couponChosen: boolean;
}

export function balanceOrder(orders: readonly TempOrder[], choices: Choices, now: number): FormalOrderRequest {
  const { gifts, giftAddress, couponChosen } = choices;
  const orderInfos = orders.map((order, at) => ({
    ...formalOrderInfo(order, gifts, { buyerMessage: "", buyerMemo: "", markDesc: "" }),
    couponsId: spentCoupon(order, couponChosen),
    ...(at === 0 && giftAddress && { giftAddress: giftAddressOf(giftAddress) }),
  }));
  return { orderInfos, creationTime: now, totalAccount: amountText(grandTotal(orders)), flashCart: false };
}
