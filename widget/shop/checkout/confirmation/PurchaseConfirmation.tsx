/*
 * Fills the shared confirmation layout with the goods, coupon chooser, amounts and bar of a new
 * order. The caller supplies the sections above the goods and what happens on placing, while the
 * coupon choice and the stored order come from the confirmation module. Its `direct` flag decides
 * between the place bar and the layout's `done` button.
 */
import type { ComponentChildren } from "preact";
import type { TempOrder } from "../../../records/checkout";
import { app } from "../../../script/app";
import { formatMoney } from "../../../script/formats";
import { CouponChooser, type CouponTexts } from "../../coupons/CouponChooser";
import { AreaTip } from "../AreaTip";
import { type AmountRow, type AmountTexts, amountRows } from "../amounts";
import { type GoodsTexts, OrderedGoods } from "../OrderedGoods";
import { PlaceBar, type PlaceBarTexts } from "../PlaceBar";
import { partOf } from "../tempOrders/readOrders";
import {
  ConfirmationPage,
  type ConfirmationPageProps,
  type ConfirmationParts,
  type ConfirmationTexts,
} from "./ConfirmationPage";
import { chooseCoupon, direct, stored } from "./confirmation";

/**
 * One `t` has to satisfy the layout and the components below, since it is passed to them whole.
 */
type PurchaseTexts = ConfirmationTexts & AmountTexts & GoodsTexts & CouponTexts & PlaceBarTexts;

interface PurchaseProps extends Pick<ConfirmationPageProps, "children" | "done" | "onLoad"> {
  t: PurchaseTexts;
  /** Free goods that go with the order. */
  gifts?: ComponentChildren;
  /** The amount rows, if they differ from the usual ones. */
  amounts?: (order: TempOrder) => AmountRow[];
  onPlace: () => void;
}

/**
 * Read once when the module loads. The list reaches the chooser only if a checkout opened the
 * page; an order placed here gets an empty one.
 */
const { usedCoupons = [] } = app.params("order_details_ems_win");

/** The confirmation of a new order, for the courier or a store: it places the order, unless a checkout opened it. */
export function PurchaseConfirmation({ t, children, gifts, amounts, done, onLoad, onPlace }: PurchaseProps) {
  // This is a function because the layout calls it only once an order is loaded. When `direct` is
  // false, `placeBar` is false too, and the layout shows its own bar.
  const parts = (order: TempOrder): ConfirmationParts => ({
    goods: (
      <>
        <OrderedGoods lines={partOf(order).products} t={t} />
        {gifts}
        <AreaTip />
      </>
    ),
    coupon: (
      <CouponChooser
        order={order}
        occupied={direct ? [] : usedCoupons}
        t={t}
        onChoose={chooseCoupon}
        onRedeem={() => stored.read()}
      />
    ),
    amounts: amounts?.(order) ?? amountRows(order.price, t),
    placeBar: direct && (
      <PlaceBar stored={stored} toPay={formatMoney(order.price.account)} t={t} onPlace={onPlace} onLoad={onLoad} />
    ),
  });
  return (
    <ConfirmationPage t={t} parts={parts} done={done} onLoad={onLoad}>
      {children}
    </ConfirmationPage>
  );
}
