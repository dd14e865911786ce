import { useState } from "preact/hooks";
import type { TempOrder } from "../../records/checkout";
import type { Coupon } from "../../records/customer";
import { CancelOrConfirm, Sheet } from "../../ui/overlays/Sheet";
import { appliedCoupon } from "./appliedCoupon";
import type { CouponChoice } from "./CouponChooser";
import { CouponToTick, type TickTexts } from "./CouponToTick";
import { PromoCodeForm } from "./PromoCodeForm";
import type { RedeemTexts } from "./redeemCode";
import { usable } from "./usable";
import "./coupons.css";

interface BalanceCouponTexts extends TickTexts, RedeemTexts {
  coupon: string;
  delete: string;
  no_coupons: string;
  no_coupons_available: string;
  input_coupon: string;
  exchange: string;
  available: string;
  availableTip: string;
  cancel: string;
  confirm: string;
}

interface BalanceCouponsProps {
  order: TempOrder;
  t: BalanceCouponTexts;
  /** What the link to the sheet says; without it there is none. */
  link: string | undefined;
  /** A tick that was not confirmed is still there when the sheet opens again. */
  keepsTick?: boolean;
  onChoose: (choice: CouponChoice) => void;
  onRedeem: () => void;
  onDetails: (coupon: Coupon) => void;
}

const longestCode = 11;

/** The coupon of a pre-sale's balance, and the sheet in which another one is ticked and confirmed. */
export function BalanceCoupons({ order, t, link, keepsTick, onChoose, onRedeem, onDetails }: BalanceCouponsProps) {
  const [open, show] = useState(false);
  const [tick, setTick] = useState<string>();
  const ticked = tick ?? order.couponId;
  const applied = appliedCoupon(order);
  const listed = order.coupons.filter(({ rangeType }) => usable(rangeType, "EXPRESS"));
  const none = order.coupons.length > 0 && !order.couponId ? t.no_coupons : t.no_coupons_available;

  function choose(id: string) {
    show(false);
    setTick(undefined);
    if (id !== order.couponId) onChoose({ id, name: listed.find((coupon) => String(coupon.id) === id)?.name ?? "" });
  }

  function cancel() {
    show(false);
    if (!keepsTick) setTick(undefined);
  }

  const buttons = <CancelOrConfirm t={t} onCancel={cancel} onConfirm={() => open && choose(ticked)} />;
  return (
    <section class="card coupon-chooser">
      <header class="section-head">
        <h2 class="heading">{t.coupon}</h2>
        {link && (
          <button type="button" class="link" onClick={() => show(true)}>
            {link}
          </button>
        )}
      </header>
      <p class="applied-coupon">
        <span class={applied ? undefined : "quiet"}>{applied?.name ?? none}</span>
        {applied && (
          <button type="button" class="link" onClick={() => choose("")}>
            {t.delete}
          </button>
        )}
      </p>
      <Sheet open={open} onClose={cancel} title={t.coupon} foot={buttons}>
        <PromoCodeForm t={t} label={t.input_coupon} max={longestCode} onRedeem={onRedeem} />
        <p class="coupon-count">
          {t.available} ({listed.length}){t.availableTip}
        </p>
        <ul class="coupon-list">
          {listed.map((coupon) => {
            const id = String(coupon.id);
            return (
              <CouponToTick
                key={id}
                coupon={coupon}
                ticked={id === ticked}
                t={t}
                onTick={() => setTick(id === ticked ? "" : id)}
                onDetails={() => onDetails(coupon)}
              />
            );
          })}
        </ul>
      </Sheet>
    </section>
  );
}
