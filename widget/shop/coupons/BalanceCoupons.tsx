import { useState } from "preact/hooks";
import type { TempOrder } from "../../records/checkout";
import type { Coupon } from "../../records/customer";
import { CancelOrConfirm, Sheet } from "../../ui/overlays/Sheet";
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
  /** Its coupons are listed in the sheet. */
  order: TempOrder;
  /** The coupons that the placing will spend. */
  spent: CouponChoice[];
  t: BalanceCouponTexts;
  /** The label of the link that opens the sheet; without a label there is no link. */
  link: string | undefined;
  /** A tick that was not confirmed is still there when the sheet opens again. */
  keepsTick?: boolean;
  onChoose: (choice: CouponChoice) => void;
  onRemove: (couponId: string) => void;
  /** A promo code has brought a coupon, or may have if its answer was lost: read the coupons again. */
  onRedeem: () => void;
  onDetails: (coupon: Coupon) => void;
}

const longestCode = 11;

/** The coupons of a pre-sale's balance, and the sheet in which another one is ticked and confirmed. */
export function BalanceCoupons(props: BalanceCouponsProps) {
  const { order, spent, t, link, keepsTick, onChoose, onRemove, onRedeem, onDetails } = props;
  const [open, show] = useState(false);
  const [tick, setTick] = useState<string>();
  const ticked = tick ?? (order.couponId || spent[0]?.id);
  const listed = order.coupons.filter(({ rangeType }) => usable(rangeType, "EXPRESS"));
  const none = order.coupons.length > 0 && !order.couponId ? t.no_coupons : t.no_coupons_available;

  function confirm() {
    show(false);
    setTick(undefined);
    if (tick === undefined || (tick === order.couponId && spent.every(({ id }) => id === tick))) return;
    onChoose({ id: tick, name: listed.find((coupon) => String(coupon.id) === tick)?.name ?? "" });
  }

  function remove(id: string) {
    setTick(undefined);
    onRemove(id);
  }

  function cancel() {
    show(false);
    if (!keepsTick) setTick(undefined);
  }

  const buttons = <CancelOrConfirm t={t} onCancel={cancel} onConfirm={() => open && confirm()} />;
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
      {spent.length === 0 && <p class="applied-coupon quiet">{none}</p>}
      {spent.map(({ id, name }) => (
        <p key={id} class="applied-coupon">
          <span>{name}</span>
          <button type="button" class="link" onClick={() => remove(id)}>
            {t.delete}
          </button>
        </p>
      ))}
      <Sheet open={open} onClose={cancel} title={t.coupon} foot={buttons}>
        <PromoCodeForm t={t} label={t.input_coupon} max={longestCode} onRedeem={onRedeem} onUnanswered={onRedeem} />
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
