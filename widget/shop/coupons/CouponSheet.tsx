import { useState } from "preact/hooks";
import type { Coupon } from "../../records/customer";
import { FloatingInput } from "../../ui/FloatingInput";
import { Sheet } from "../../ui/Sheet";
import type { CouponTexts } from "./CouponChooser";
import { CouponList } from "./CouponList";
import { changeCouponModel } from "./couponModel";
import { redeemCode } from "./redeemCode";

interface CouponSheetProps {
  open: boolean;
  coupons: Coupon[];
  t: CouponTexts;
  onRedeem: () => void;
  onClose: () => void;
}

const longestCode = 60;

/** All coupons that the customer has, and a field for a code that brings another one. Nothing is chosen here. */
export function CouponSheet({ open, coupons, t, onRedeem, onClose }: CouponSheetProps) {
  const models = coupons.map((coupon) => changeCouponModel({ ...coupon, status: "STATUS_01" }));
  return (
    <Sheet open={open} onClose={onClose} title={t.coupon}>
      <CodeForm t={t} onRedeem={onRedeem} />
      <p class="coupon-count">
        {t.available} ({coupons.length}){t.availableTip}
      </p>
      <CouponList models={models} empty={t.no_info} pageTitle={t.coupon} />
    </Sheet>
  );
}

function CodeForm({ t, onRedeem }: Pick<CouponSheetProps, "t" | "onRedeem">) {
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
