import { useState } from "preact/hooks";
import type { TempOrder } from "../../records/checkout";
import type { Coupon } from "../../records/customer";
import { app } from "../../script/app";
import { Choice } from "../../ui/Choice";
import { FloatingInput } from "../../ui/FloatingInput";
import { Sheet } from "../../ui/Sheet";
import { CouponList } from "./CouponList";
import { changeCouponModel, usable } from "./couponModel";
import { type RedeemTexts, redeemCode } from "./redeemCode";
import "./coupons.css";

export interface CouponTexts extends RedeemTexts {
  coupon: string;
  exchange: string;
  no_coupons: string;
  coupon_occupancy: string;
  input_coupon: string;
  available: string;
  availableTip: string;
  no_info: string;
}

interface CouponChooserProps {
  order: TempOrder;
  /** Coupons that other orders of the same checkout hold. */
  occupied: readonly string[];
  t: CouponTexts;
  /** "" for none. */
  onChoose: (couponId: string) => void;
  /** The customer has got a new coupon: the order offers more of them now. */
  onRedeem: () => void;
}

const longestCode = 60;

/** The chosen coupon in a line that unfolds to the others, and the way to the sheet with all of them. */
export function CouponChooser({ order, occupied, t, onChoose, onRedeem }: CouponChooserProps) {
  const [unfolded, unfold] = useState(false);
  const [sheet, showSheet] = useState(false);
  const coupons = order.coupons ?? [];
  const applied = String(order.couponId ?? "");
  const choices = [
    ...coupons.filter(({ rangeType }) => usable(rangeType, order.distribution)).map(choiceOf),
    { id: "", name: t.no_coupons },
  ];

  function choose(id: string) {
    if (id && id !== applied && occupied.map(String).includes(id)) return app.toast(t.coupon_occupancy);
    unfold(false);
    if (id !== applied) onChoose(id);
  }

  return (
    <section class="card coupon-chooser">
      <header>
        <h2 class="heading">{t.coupon}</h2>
        <button type="button" class="link" onClick={() => showSheet(true)}>
          {t.exchange}
        </button>
      </header>
      <button type="button" class="row chosen-coupon" aria-expanded={unfolded} onClick={() => unfold(!unfolded)}>
        {choices.find(({ id }) => id === applied)?.name ?? t.no_coupons}
      </button>
      {unfolded && (
        <div role="radiogroup" aria-label={t.coupon}>
          {choices.map(({ id, name }) => (
            <Choice key={id} state={id === applied ? "chosen" : "free"} onChoose={() => choose(id)}>
              {name}
            </Choice>
          ))}
        </div>
      )}
      <Sheet open={sheet} onClose={() => showSheet(false)} title={t.coupon}>
        <CodeForm t={t} onRedeem={onRedeem} />
        <p class="coupon-count">
          {t.available} ({coupons.length}){t.availableTip}
        </p>
        <CouponList
          models={coupons.map((coupon) => changeCouponModel({ ...coupon, status: "STATUS_01" }))}
          empty={t.no_info}
          pageTitle={t.coupon}
        />
      </Sheet>
    </section>
  );
}

const choiceOf = ({ id, name }: Coupon) => ({ id: String(id), name: name ?? "" });

function CodeForm({ t, onRedeem }: Pick<CouponChooserProps, "t" | "onRedeem">) {
  const [code, type] = useState("");
  const [wrong, tell] = useState("");

  async function redeem(event: Event) {
    event.preventDefault();
    const refusal = await redeemCode(code, t);
    tell(refusal);
    if (!refusal) onRedeem();
  }

  return (
    <form class="code-form" onSubmit={redeem}>
      <FloatingInput
        label={t.input_coupon}
        value={code}
        max={longestCode}
        wrong={wrong}
        onInput={(typed) => {
          type(typed);
          tell("");
        }}
        field={{ autocomplete: "off", autocapitalize: "characters", enterKeyHint: "done" }}
      />
      <button type="submit" class="button second">
        {t.exchange}
      </button>
    </form>
  );
}
