import { t } from "../../script/texts/fixed/controls";
import "../../script/page/keyboard";
import "./Stepper.css";

interface StepperProps {
  /** A text where the field may stand empty while it is typed in. */
  value: number | string;
  onStep: (by: 1 | -1) => void;
  /** A whole number typed in, 0 for an emptied field; whoever holds the value decides what becomes of it. */
  onType?: (value: number) => void;
  /** Hears every key and says what the field keeps; by default its digits. */
  onText?: (text: string) => string;
  /** At these the buttons turn grey. */
  least?: number;
  most?: number;
  disabled?: boolean;
}

const digits = (text: string) => text.replace(/\D/g, "");

/** Minus, number, plus. It knows no rule of its own. */
export function Stepper(props: StepperProps) {
  const { value, onStep, onType, onText = digits, least = -Infinity, most = Infinity, disabled } = props;
  const leave = (field: HTMLInputElement) => {
    const typed = Number.parseInt(field.value, 10) || 0;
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
        maxLength={4}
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
