/*
 * Draws the payment page: the amount with its countdown, the channels to choose from and the
 * button that pays. The amount and the channels are separate readings, each with its own loading
 * and failure. A tap on a row sets `chosen`, which `confirmPay` reads when the button is tapped.
 * While the outcome of a payment is unknown, a retry stands in place of that button.
 */
import { computed } from "@preact/signals";
import { render } from "preact";
import applepay from "../../image/applepay.svg";
import wx from "../../image/wx.svg";
import yl from "../../image/yl.svg";
import zfb from "../../image/zfb.svg";
import zsyh from "../../image/zsyh.svg";
import { formatDuration, formatMoney } from "../../script/formats";
import { t as controls } from "../../script/texts/fixed/controls";
import { t as fixed } from "../../script/texts/fixed/payment";
import { t } from "../../script/texts/ru_RU/order_payment";
import { Choice } from "../../ui/fields/Choice";
import { Loaded } from "../../ui/loading/Loaded";
import { Retry } from "../../ui/loading/Retry";
import type { Channel } from "./channelOffer";
import { channels, chosen, hasApplePay } from "./channels";
import { confirmPay } from "./goPay";
import { findEarlierPayment, outcomeUnknown, queryPayResult } from "./outcome";
import { amount, hasPickUp, secondsLeft } from "./payment";
import "./payment.css";

/**
 * Typed over all of `Channel`, so a new channel without a row here doesn't compile.
 */
const rows: Record<Channel, { label: string; picture: string }> = {
  wechat: { label: t.wechat_pay, picture: wx },
  unionpay: { label: t.unionpay, picture: yl },
  applepay: { label: fixed.apple_pay, picture: applepay },
  alipay: { label: t.alipay, picture: zfb },
  cmb: { label: t.cards, picture: zsyh },
  vorn: { label: fixed.vorn_pay, picture: zsyh },
};

/**
 * Holds only at exactly 0, so `secondsLeft` must stop there and not run below it.
 */
const expired = computed(() => secondsLeft.value === 0);
/**
 * `formatDuration` is given milliseconds: 90 seconds go in as 90000.
 */
const timeLeft = computed(() => formatDuration(secondsLeft.value * 1000));

function Amount() {
  const due = amount.value.value;
  if (due) return <output>{formatMoney(due.account, { side: "before" })}</output>;
  // No amount means either that it is still loading, shown as a skeleton, or that the reading
  // failed, which offers another try.
  if (amount.progress.value === "loading") return <div class="skeleton" />;
  return <Retry onAgain={amount.read}>{controls.not_loaded}</Retry>;
}

const Bill = () => (
  <section class="card bill">
    <h2 class="quiet">{t.amount_payable}：</h2>
    <Amount />
    <p>
      {t.complete_payment_soon} {hasPickUp && <span class="urgent">({t.complete_payment_msg})</span>}
    </p>
    {expired.value ? (
      <p class="expired" role="alert">
        {t.order_failure}
      </p>
    ) : (
      <p class="quiet">
        {t.remind}
        {t.please_start}{" "}
        <b class="urgent" role="timer">
          {timeLeft}
        </b>{" "}
        {t.please_end}
      </p>
    )}
  </section>
);

/**
 * The tap only sets the signal; every row compares itself with `chosen`, so the earlier choice is
 * released by itself.
 */
function Row({ channel }: { channel: Channel }) {
  const { label, picture } = rows[channel];
  const choose = () => {
    chosen.value = channel;
  };
  return (
    <Choice state={chosen.value === channel ? "chosen" : "free"} onChoose={choose}>
      <img src={picture} alt="" /> {label}
    </Choice>
  );
}

/**
 * Apple Pay is never among `offered`, as no code of the back end maps to it. Its row comes last,
 * once the device has said that it can.
 */
const Channels = ({ offered }: { offered: Channel[] }) => (
  <section class="card channels">
    <div role="radiogroup" aria-label={t.select_pay_way}>
      {offered.map((channel) => (
        <Row key={channel} channel={channel} />
      ))}
      {hasApplePay.value && <Row channel="applepay" />}
    </div>
  </section>
);

function PaymentPage() {
  const due = amount.value.value;
  // The button needs a known amount and time left. With the outcome unknown it is gone altogether,
  // so the customer can only ask for the result and not pay a second time from here.
  return (
    <main>
      <Bill />
      <Loaded from={channels}>{({ offered }) => offered.length > 0 && <Channels offered={offered} />}</Loaded>
      <div class="bar">
        {outcomeUnknown.value ? (
          <Retry onAgain={queryPayResult}>{fixed.outcome_unknown}</Retry>
        ) : (
          <button type="button" class="button" disabled={!due || expired.value} onClick={() => due && confirmPay(due)}>
            {t.confirm_pay}
          </button>
        )}
      </div>
    </main>
  );
}

render(<PaymentPage />, document.body);
// Called after the first render and not awaited, so the page is already visible meanwhile.
findEarlierPayment();
