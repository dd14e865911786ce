/*
 * Shows one temporary order with its goods, promotions, coupons and amounts, and a bar at the
 * bottom. The order comes from the shared state in `./confirmation`, and the callers supply the
 * texts, the delivery part and the handlers. `direct` picks the bar: one that places the order, or
 * one whose button leads back. Until an order has been read, `Missing` stands in for the page.
 */
import type { ComponentChildren } from "preact";
import type { TempOrder } from "../../records/checkout";
import { app } from "../../script/app";
import { formatMoney } from "../../script/formats";
import { Missing } from "../../ui/Loaded";
import { CouponChooser, type CouponTexts } from "../coupons/CouponChooser";
import { Amounts } from "./Amounts";
import { AreaTip } from "./AreaTip";
import { type AmountRow, type AmountTexts, amountRows } from "./amounts";
import { chooseCoupon, direct, order, stored } from "./confirmation";
import { type GoodsTexts, OrderedGoods } from "./OrderedGoods";
import { isStale, NotUpdated, PlaceBar, type PlaceBarTexts } from "./PlaceBar";
import { Promotions } from "./Promotions";
import { placing } from "./placing/placeOrder";
import { partOf } from "./readOrders";
import "./checkout.css";

export interface ConfirmationTexts extends AmountTexts, GoodsTexts, CouponTexts, PlaceBarTexts {
  goods_information: string;
  promotion_information: string;
  order_amount: string;
  sure: string;
}

interface ConfirmationPageProps {
  t: ConfirmationTexts;
  /** What this way of delivery asks of the customer, above the goods. */
  children: ComponentChildren;
  /** Free goods that go with the order. */
  gifts?: ComponentChildren;
  /** Where the page writes its amounts in a way of its own. */
  amounts?: (order: TempOrder) => AmountRow[];
  /** The button that leads back to a checkout; by default "OK", once all choices have come through. */
  done?: { text: string; onTap: () => void };
  /**
   * Reads the order again: offered by `Missing` while there is none, and by the bar when the one
   * shown is out of date.
   */
  onLoad: () => void;
  /**
   * Reached only through `PlaceBar`, so only when `direct` holds.
   */
  onPlace: () => void;
}

/**
 * Read once as the module loads. These coupons are held as occupied only when the page isn't
 * `direct`.
 */
const { usedCoupons = [] } = app.params("order_details_ems_win");

/**
 * Waits for the choices under way; if `settled` gives a falsy answer, the page stays open.
 */
async function close(): Promise<void> {
  if (await stored.settled()) app.close();
}

/** One order to check, settle and place. */
export function ConfirmationPage(page: ConfirmationPageProps) {
  // Reading the signal during rendering makes the page follow it, so a newly read order is drawn
  // without further calls.
  const shown = order.value;
  if (shown) return <Order {...page} order={shown} />;
  return <Missing progress={stored.progress.value} onAgain={page.onLoad} />;
}

function Order(page: ConfirmationPageProps & { order: TempOrder }) {
  // From here on `order` is the prop, which hides the imported signal of the same name. `done`
  // matters only for the bar that leads back.
  const { t, children, gifts, amounts, done = { text: t.sure, onTap: close }, onPlace, onLoad, order } = page;
  return (
    <>
      <main inert={placing.value === "done"}>
        {children}
        <section class="card">
          <h2 class="heading">{t.goods_information}</h2>
          <OrderedGoods lines={partOf(order).products} t={t} />
          {gifts}
          <AreaTip />
        </section>
        <Promotions class="card" order={order} heading={t.promotion_information} />
        <CouponChooser
          order={order}
          occupied={direct ? [] : usedCoupons}
          t={t}
          onChoose={chooseCoupon}
          onRedeem={() => stored.read()}
        />
        <section class="card">
          <h2 class="heading">{t.order_amount}</h2>
          <Amounts rows={amounts?.(order) ?? amountRows(order.price, t)} />
        </section>
      </main>
      {direct ? (
        <PlaceBar stored={stored} toPay={formatMoney(order.price.account)} t={t} onPlace={onPlace} onLoad={onLoad} />
      ) : (
        <div class="bar place-bar">
          <NotUpdated stored={stored} onLoad={onLoad} />
          <button type="button" class="button" disabled={isStale(stored)} onClick={done.onTap}>
            {done.text}
          </button>
        </div>
      )}
    </>
  );
}
