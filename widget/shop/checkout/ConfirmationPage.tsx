import type { ComponentChildren } from "preact";
import type { TempOrder } from "../../records/checkout";
import { app } from "../../script/app";
import { formatMoney } from "../../script/formats";
import { t as own } from "../../script/texts/fixed/checkout";
import { CouponChooser, type CouponTexts } from "../coupons/CouponChooser";
import { Amounts } from "./Amounts";
import type { AmountTexts } from "./amounts";
import { chooseCoupon, direct, failed, order, placing, stored } from "./confirmation";
import { type GoodsTexts, OrderedGoods } from "./OrderedGoods";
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
  if (!failed.value) return <Skeleton />;
  return (
    <div class="empty">
      <p role="alert">{own.not_loaded}</p>
      <button type="button" class="button" onClick={page.onLoad}>
        {own.again}
      </button>
    </div>
  );
}

function Order({ t, children, gifts, onPlace, onLoad, order }: ConfirmationPageProps & { order: TempOrder }) {
  const activities = order.activities ?? [];
  return (
    <>
      <main class={direct ? "confirmation above-bar" : "confirmation"}>
        {children}
        <section class="card">
          <h2 class="heading">{t.goods_information}</h2>
          <OrderedGoods lines={order.orders[0]?.products ?? []} t={t} />
          {gifts}
        </section>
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
          <button type="button" class="button" onClick={() => app.close()}>
            {t.sure}
          </button>
        )}
      </main>
      {direct && <PlaceBar order={order} t={t} onPlace={onPlace} onLoad={onLoad} />}
    </>
  );
}

type PlaceBarProps = Pick<ConfirmationPageProps, "t" | "onPlace" | "onLoad"> & { order: TempOrder };

function PlaceBar({ order, t, onPlace, onLoad }: PlaceBarProps) {
  const stale = stored.stale.value;
  return (
    <div class="bar place-bar">
      {stale && (
        <p role="alert">
          {own.not_updated}
          <button type="button" class="link" onClick={onLoad}>
            {own.again}
          </button>
        </p>
      )}
      <p class="to-pay">
        <span class="quiet">{t.total_payable}:</span>
        <output class="price">{formatMoney(order.price.account)}</output>
      </p>
      <button type="button" class="button" disabled={stale || placing.value !== "not yet"} onClick={onPlace}>
        {placing.value === "underWay" ? own.placing : t.place_order}
      </button>
    </div>
  );
}

/** The page's own shape while the order is on its way. */
function Skeleton() {
  return (
    <div role="status" aria-label={own.loading}>
      {[2, 3, 3, 4].map((lines, at) => (
        <div key={at} class="card">
          {Array.from({ length: lines }, (_, line) => (
            <div key={line} class="skeleton line" style={{ width: line === 0 ? "40%" : "80%" }} />
          ))}
        </div>
      ))}
    </div>
  );
}
