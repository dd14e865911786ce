import type { ComponentChildren } from "preact";
import type { TempOrder } from "../../../records/checkout";
import { barHeight } from "../../../ui/barHeight";
import { Missing } from "../../../ui/loading/Loaded";
import { Amounts } from "../Amounts";
import type { AmountRow } from "../amounts";
import { isStale, NotUpdated } from "../PlaceBar";
import { Promotions } from "../Promotions";
import { placing } from "../placing/placeOrder";
import { order, stored } from "./confirmation";
import "../checkout.css";

export interface ConfirmationTexts {
  goods_information: string;
  promotion_information: string;
  order_amount: string;
}

/** What the page shows of its order, from top to bottom. */
export interface ConfirmationParts {
  goods: ComponentChildren;
  coupon: ComponentChildren;
  amounts: AmountRow[];
  below?: ComponentChildren;
  /** Given when the page places the order itself; otherwise the bar holds the `done` button. */
  placeBar?: ComponentChildren;
}

export interface ConfirmationPageProps {
  t: ConfirmationTexts;
  /** The sections above the goods: address, carrier, who collects the order. */
  children: ComponentChildren;
  parts: (order: TempOrder) => ConfirmationParts;
  /** The button that leads back to the checkout that places the order. */
  done: { text: string; onTap: () => void };
  onLoad: () => void;
}

/** The layout of a page on which the customer checks one order and makes the choices for it. */
export function ConfirmationPage({ t, children, parts, done, onLoad }: ConfirmationPageProps) {
  const shown = order.value;
  if (!shown) return <Missing progress={stored.progress.value} onAgain={onLoad} />;
  const { goods, coupon, amounts, below, placeBar } = parts(shown);
  return (
    <>
      <main inert={placing.value === "done"}>
        {children}
        <section class="card">
          <h2 class="heading">{t.goods_information}</h2>
          {goods}
        </section>
        <Promotions class="card" order={shown} heading={t.promotion_information} />
        {coupon}
        <section class="card">
          <h2 class="heading">{t.order_amount}</h2>
          <Amounts rows={amounts} />
        </section>
        {below}
      </main>
      {placeBar || (
        <div class="bar place-bar" ref={barHeight}>
          <NotUpdated stored={stored} onLoad={onLoad} />
          <button type="button" class="button" disabled={isStale(stored)} onClick={done.onTap}>
            {done.text}
          </button>
        </div>
      )}
    </>
  );
}
