import { useId } from "preact/hooks";
import { kAPP_CURRENCY } from "../../../script/settings";
import "./forms.css";

interface RefundAmountProps {
  label: string;
  /** As it will be sent; "" while it can't be told. */
  amount: string;
  note?: string | false;
}

/** What comes back. The customer never types it. */
export function RefundAmount({ label, amount, note }: RefundAmountProps) {
  const id = useId();
  return (
    <div class="refund-amount">
      <label for={id}>{label}</label>
      <p class="price">
        <output id={id}>{amount}</output>
        {amount ? `\u00a0${kAPP_CURRENCY.trim()}` : "–"}
      </p>
      {note && <p class="note">{note}</p>}
    </div>
  );
}
