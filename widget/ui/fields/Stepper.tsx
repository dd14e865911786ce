import { t } from "../../script/texts/fixed/controls";
import "../../script/page/keyboard";
import { typedNumber, wholeNumber } from "./wholeNumber";
import "./Stepper.css";

interface StepperProps {
  /** A text where the field may stand empty while it is typed in. */
  value: number | string;
  onStep: (by: 1 | -1) => void;
  /** A whole number typed in, 0 for an emptied field; whoever holds the value decides what becomes of it. */
  onType?: (value: number) => void;
  /** Hears every key and says what the field keeps; by default a number, from which a comma or point takes nothing. */
  onText?: (text: string) => string;
  /** At these the buttons turn grey. */
  least?: number;
  most?: number;
  disabled?: boolean;
}

const numberOnly = (text: string) => typedNumber(text.replace(/[^\d.,]/g, ""));

/** Minus, number, plus. It knows no rule of its own. */
export function Stepper(props: StepperProps) {
  const { value, onStep, onType, onText = numberOnly, least = -Infinity, most = Infinity, disabled } = props;
  const leave = (field: HTMLInputElement) => {
    const typed = Number(wholeNumber(field.value));
    field.value = String(value);
    if (typed !== Number(value)) onType?.(typed);
  };
  return (
    <div class="stepper">
      <button
        type="button"
        aria-label={t.less}
        disabled={disabled || Number(value) <= least}
        onClick={() => onStep(-1)}
      >
        −
      </button>
      <input
        inputMode="numeric"
        aria-label={t.quantity}
        disabled={disabled}
        value={value}
        onFocus={({ currentTarget }) => currentTarget.select()}
        onInput={({ currentTarget }) => {
          currentTarget.value = onText(currentTarget.value);
        }}
        onKeyDown={({ key, currentTarget }) => key === "Enter" && currentTarget.blur()}
        onBlur={({ currentTarget }) => leave(currentTarget)}
      />
      <button type="button" aria-label={t.more} disabled={disabled || Number(value) >= most} onClick={() => onStep(1)}>
        +
      </button>
    </div>
  );
}
