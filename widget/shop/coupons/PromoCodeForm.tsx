import { signal } from "@preact/signals";
import { useState } from "preact/hooks";
import { app } from "../../script/app";
import { FloatingInput } from "../../ui/fields/FloatingInput";
import { type RedeemTexts, redeemCode } from "./redeemCode";
import "./coupons.css";

interface PromoCodeFormProps {
  t: RedeemTexts & { exchange: string };
  label: string;
  /** The most characters that the field takes. */
  max?: number;
  onRedeem: () => void;
  /** No answer has come: the coupon may be there all the same. */
  onUnanswered: () => void;
  /** The back end accepts this code only after a slider check. Without this, that refusal is shown like any other. */
  onChallenge?: (key: string) => void;
  /** Turns the button off, until that slider is passed. */
  held?: boolean;
}

/** Kept outside the component, so that the typed code is still there when its sheet opens again. */
const code = signal("");

/** A field for a code that brings a coupon. */
export function PromoCodeForm({ t, label, max = 60, onRedeem, onUnanswered, onChallenge, held }: PromoCodeFormProps) {
  const [wrong, tell] = useState("");

  async function redeem(event: Event) {
    event.preventDefault();
    tell("");
    const { done, refusal, key } = await redeemCode(code.peek(), t);
    if (done) return onRedeem();
    if (refusal === undefined) return onUnanswered();
    if (!key || !onChallenge) return tell(refusal);
    // Not shown at the field, for the code itself may be right.
    app.toast(refusal);
    onChallenge(key);
  }

  return (
    <form class="code-form" onSubmit={redeem}>
      <FloatingInput
        label={label}
        value={code.value}
        max={max}
        wrong={wrong}
        onInput={(typed) => {
          code.value = typed;
          tell("");
        }}
        field={{ autocomplete: "off", autocapitalize: "characters", enterKeyHint: "done" }}
      />
      <button type="submit" class="button second" disabled={held}>
        {t.exchange}
      </button>
    </form>
  );
}
