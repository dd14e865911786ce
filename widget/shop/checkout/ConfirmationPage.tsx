import type { ComponentChildren } from "preact";
import type { TempOrder } from "../../records/checkout";
import { app } from "../../script/app";
import { formatMoney } from "../../script/formats";
import { t as own } from "../../script/texts/fixed/checkout";
import { Missing } from "../../ui/Loaded";
import { Retry } from "../../ui/Retry";
import { CouponChooser, type CouponTexts } from "../coupons/CouponChooser";
import { Amounts } from "./Amounts";
import { AreaTip } from "./AreaTip";
import type { AmountTexts } from "./amounts";
import { chooseCoupon, direct, order, stored } from "./confirmation";
import { type GoodsTexts, OrderedGoods } from "./OrderedGoods";
import { placing } from "./placing/placeOrder";
import "./checkout.css";

export interface ConfirmationTexts extends AmountTexts, GoodsTexts, CouponTexts {
  goods_information: string;
  promotion_information: string;
  order_amount: string;
  total_payable: string;
  place_order: string;
  sure: string;
}

interface ConfirmationPageProps {
  t: ConfirmationTexts;
  /** What this way of delivery asks of the customer, above the goods. */
  children: ComponentChildren;
  /** Free goods that go with the order. */
  gifts?: ComponentChildren;
  onLoad: () => void;
  onPlace: () => void;
}

const { usedCoupons = [] } = app.params("order_details_ems_win");

/** One order to check, settle and place. */
export function ConfirmationPage(page: ConfirmationPageProps) {
  const shown = order.value;
  if (shown) return <Order {...page} order={shown} />;
  return <Missing progress={stored.progress.value} onAgain={page.onLoad} />;
}

function Order({ t, children, gifts, onPlace, onLoad, order }: ConfirmationPageProps & { order: TempOrder }) {
  const activities = order.activities ?? [];
  return (
    <>
      <main>
        {children}
        <section class="card">
          <h2 class="heading">{t.goods_information}</h2>
          <OrderedGoods lines={order.orders[0]?.products ?? []} t={t} />
          {gifts}
        </section>
        <AreaTip />
        {activities.length > 0 && (
          <section class="card">
            <h2 class="heading">{t.promotion_information}</h2>
            <ul class="promotions">
              {activities.map(({ id, activityName }) => (
                <li key={id}>{activityName}</li>
              ))}
            </ul>
          </section>
        )}
        <CouponChooser
          order={order}
          occupied={direct ? [] : usedCoupons}
          t={t}
          onChoose={chooseCoupon}
          onRedeem={() => stored.read()}
        />
        <section class="card">
          <h2 class="heading">{t.order_amount}</h2>
          <Amounts price={order.price} t={t} />
        </section>
        {!direct && (
          <div class="end">
            <NotUpdated onLoad={onLoad} />
            <button type="button" class="button" onClick={() => app.close()}>
              {t.sure}
            </button>
          </div>
        )}
      </main>
      {direct && <PlaceBar order={order} t={t} onPlace={onPlace} onLoad={onLoad} />}
    </>
  );
}

/** A placed order is gone from where these are read: nothing is wrong with it then. */
const isStale = () => stored.stale.value && placing.value !== "done";

function NotUpdated({ onLoad }: Pick<ConfirmationPageProps, "onLoad">) {
  if (!isStale()) return null;
  return <Retry onAgain={onLoad}>{own.not_updated}</Retry>;
}

type PlaceBarProps = Pick<ConfirmationPageProps, "t" | "onPlace" | "onLoad"> & { order: TempOrder };

function PlaceBar({ order, t, onPlace, onLoad }: PlaceBarProps) {
  return (
    <div class="bar place-bar">
      <NotUpdated onLoad={onLoad} />
      <p class="to-pay">
        <span class="quiet">{t.total_payable}:</span>
        <output class="price">{formatMoney(order.price.account)}</output>
      </p>
      <button type="button" class="button" disabled={isStale() || placing.value === "underWay"} onClick={onPlace}>
        {placing.value === "underWay" ? own.placing : t.place_order}
      </button>
    </div>
  );
}
