/** What the bottom bar holds during a pre-sale. */
import { formatDate, formatMoney } from "../../../script/formats";
import { requireSignIn } from "../../../script/session";
import { t } from "../../../script/texts/ru_RU/commodity_details";
import { openLayer } from "../purchase/layer";
import { presale, presaleAmounts } from "./presale";
import "./presale.css";

const mandd = (ms: number | undefined) => formatDate(ms, "MM/DD HH:mm");

/**
 * Once the customer has signed in, yushou runs again through onSignIn: it clears anonymous and
 * asks for the terms anew.
 */
export const SignInBar = () => (
  <footer class="bar presale-sign-in">
    <p>
      {t.Unable_to_participate}{" "}
      <button type="button" class="link in-text" onClick={() => requireSignIn()}>
        {t.login}
      </button>{" "}
      {t.Post_view}
    </p>
  </footer>
);

/**
 * Shows the same deadline at which enter turns the phase from "warmUp" to "deposit".
 */
export const WarmUp = () => (
  <p class="phase warm-up">
    <span>{t.Open_sale}</span>
    <b>{mandd(presale.value?.terms.warmDateEnd)}</b>
  </p>
);

const DepositEnd = () => (
  <p class="phase">
    <b>{mandd(presale.value?.terms.preDateEnd)}</b>
    <span>{t.end}</span>
  </p>
);

function DepositAmount() {
  // The empty array covers the time before there are terms. A lowest deposit of 0 counts as none
  // too, so no amount is shown for it.
  const [lowest, highest] = presaleAmounts.value?.deposit ?? [];
  if (!lowest) return null;
  // With a range from 500 to 800 only the 500 is printed, followed by the text of t.rise; from 500
  // to 500 that text is left out.
  return (
    <small class="deposit-amount">
      <span>{formatMoney(lowest)}</span>
      {lowest !== highest && <span>{t.rise}</span>}
    </small>
  );
}

export const Deposit = () => (
  <>
    <DepositEnd />
    <button type="button" class="button deposit" onClick={() => openLayer(3)}>
      {t.Payment_advance}
      <DepositAmount />
    </button>
  </>
);

/** Keeps deadline and deposit in view above the buttons that buy. */
export const DepositLine = () => (
  <div class="deposit-line">
    <DepositEnd />
    <p class="phase">
      {t.Payment_advance}
      <DepositAmount />
    </p>
  </div>
);
