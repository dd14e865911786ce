import { useState } from "preact/hooks";
import type { TempOrder } from "../../records/checkout";
import type { Coupon } from "../../records/customer";
import { app } from "../../script/app";
import { Choice } from "../../ui/fields/Choice";
import { appliedCoupon } from "./appliedCoupon";
import { CouponSheet } from "./CouponSheet";
import type { RedeemTexts } from "./redeemCode";
import { usable } from "./usable";
import "./coupons.css";

export interface CouponTexts extends RedeemTexts {
  /** The page's title, also given to the web page with a store coupon's details. */
  title?: string;
  coupon: string;
  exchange: string;
  no_coupons: string;
  /** Shown when the order has no coupon to choose from. */
  no_coupons_available: string;
  coupon_occupancy: string;
  input_coupon: string;
  available: string;
  availableTip: string;
  no_info: string;
}

/** The id is "" for none. */
export interface CouponChoice {
  id: string;
  name: string;
}

interface CouponChooserProps {
  order: TempOrder;
  /** Coupons that other orders of the same checkout hold. */
  occupied: readonly string[];
  t: CouponTexts;
  onChoose: (choice: CouponChoice) => void;
  /** A promo code has brought a coupon, or may have if its answer was lost: read the coupons again. */
  onRedeem: () => void;
}

const choiceOf = ({ id, name }: Coupon): CouponChoice => ({ id: String(id), name: name ?? "" });

/** A row with the chosen coupon, which unfolds to choose another, and a link to the sheet with all coupons. */
export function CouponChooser({ order, occupied, t, onChoose, onRedeem }: CouponChooserProps) {
  const [unfolded, unfold] = useState(false);
  const { coupons } = order;
  const applied = appliedCoupon(order);
  const offered = coupons.filter(({ rangeType }) => usable(rangeType, order.distribution)).map(choiceOf);
  const choices: CouponChoice[] = [
    ...(applied && !offered.some(({ id }) => id === applied.id) ? [applied] : []),
    ...offered,
    { id: "", name: t.no_coupons },
  ];

  function choose(choice: CouponChoice) {
    const { id } = choice;
    if (id && id !== applied?.id && occupied.map(String).includes(id)) return app.toast(t.coupon_occupancy);
    unfold(false);
    onChoose(choice);
  }

  return (
    <section class="card coupon-chooser">
      <header class="section-head">
        <h2 class="heading">{t.coupon}</h2>
        <AllCoupons coupons={coupons} t={t} onRedeem={onRedeem} />
      </header>
      <button type="button" class="row chosen-coupon" aria-expanded={unfolded} onClick={() => unfold(!unfolded)}>
        {applied?.name ?? (coupons.length === 0 ? t.no_coupons_available : t.no_coupons)}
      </button>
      {unfolded && (
        <div role="radiogroup" aria-label={t.coupon}>
          {choices.map((choice) => (
            <Choice
              key={choice.id}
              state={choice.id === (applied?.id ?? "") ? "chosen" : "free"}
              onChoose={() => choose(choice)}
            >
              {choice.name}
            </Choice>
          ))}
        </div>
      )}
    </section>
  );
}

type AllCouponsProps = Pick<CouponChooserProps, "t" | "onRedeem"> & { coupons: Coupon[] };

function AllCoupons(sheet: AllCouponsProps) {
  const [open, show] = useState(false);

  return (
    <>
      <button type="button" class="link" onClick={() => show(true)}>
        {sheet.t.exchange}
      </button>
      <CouponSheet {...sheet} open={open} onClose={() => show(false)} />
    </>
  );
}
