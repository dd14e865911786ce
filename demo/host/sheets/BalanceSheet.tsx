/*
 * Lets the customer choose which due balances to pay and hands the chosen ones to the caller. All
 * of them start ticked, and unticking the last one disables the button. The caller's `pay` decides
 * what follows: an empty answer closes the sheet, while text stays on it as an alert and allows
 * another try.
 */
import { useState } from "preact/hooks";
import { formatMoney } from "../../../widget/script/formats";
import type { DueBalance } from "../../panel";
import { Sheet } from "./Sheet";

interface BalanceSheetProps {
  due: DueBalance[];
  /** Gives back what was in the way, or "". */
  pay: (chosen: DueBalance[]) => Promise<string>;
  onClose: () => void;
}

/** The pre-sale orders that wait for their balance: the ticked ones are paid together. */
export function BalanceSheet({ due, pay, onClose }: BalanceSheetProps) {
  const [chosen, choose] = useState(due);
  const [busy, setBusy] = useState(false);
  const [trouble, setTrouble] = useState("");

  // Flips one tick and keeps the order of `due`. With A, B, C due and A, B chosen, turning B keeps
  // A, drops B and leaves C out. Entries are compared by identity, so `due` must keep the same
  // objects while the sheet is open.
  const turn = (balance: DueBalance) => choose(due.filter((one) => chosen.includes(one) !== (one === balance)));

  async function goOn() {
    setBusy(true);
    const inTheWay = await pay(chosen);
    // `busy` stays set here, so the button can't be pressed again while the sheet closes.
    if (!inTheWay) return onClose();
    setTrouble(inTheWay);
    setBusy(false);
  }

  return (
    <Sheet title="Оплата остатка" onClose={onClose}>
      <div class="payment">
        <div>
          {due.map((balance) => (
            <label class="row balance" key={balance.orderId}>
              <input type="checkbox" checked={chosen.includes(balance)} onChange={() => turn(balance)} />
              <span>
                {balance.name}
                <span class="quiet">Заказ {balance.orderId}</span>
              </span>
              {formatMoney(balance.rest)}
            </label>
          ))}
        </div>
        {trouble && (
          <p class="wrong" role="alert">
            {trouble}
          </p>
        )}
        <button type="button" class="button" disabled={busy || chosen.length === 0} onClick={goOn}>
          Продолжить
        </button>
      </div>
    </Sheet>
  );
}
