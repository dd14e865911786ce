/** The record of an exchange: where it stands, the parcel that comes, and both its legs. */

import { render } from "preact";
import { useMemo } from "preact/hooks";
import { app } from "../../script/app";
import * as api from "../../script/backend/endpoints";
import { newDataRequest } from "../../script/backend/requests";
import { formatDate } from "../../script/formats";
import { t as fixed } from "../../script/texts/fixed/returns";
import { t } from "../../script/texts/ru_RU/see_after_sales_exchange_goods";
import { Deadline } from "../../shop/aftersales/record/AfterSalesRecord";
import { deadlineLabel } from "../../shop/aftersales/record/deadlineLabel";
import { RecordButtons } from "../../shop/aftersales/record/RecordButtons";
import { TrackingForm } from "../../shop/aftersales/record/TrackingForm";
import { readParcel } from "../../shop/orders/order";
import { ParcelTrace } from "../../shop/orders/ParcelTrace";
import { Fact, Facts } from "../../ui/Facts";
import { Missing } from "../../ui/loading/Loaded";
import { reading } from "../../ui/loading/reading";
import { type Exchange, exchangeStatus } from "./exchange";
import { Replacement, WayBack } from "./Legs";
import { cancelExchange, newTrackingForm, record } from "./record";

/**
 * The no-break space keeps date and time on one line.
 */
const minutes = "YYYY-MM-DD\u00a0HH:mm";

/**
 * Undefined means that no reply came, while an empty list means that the order has no parcels yet.
 */
async function parcelsOf(orderId: string) {
  const reply = await newDataRequest(api.queryConsignmentLinkInfo, {
    path: orderId,
    overlay: "none",
  });
  return reply?.resp.map(readParcel);
}

/** One piece travels in one parcel; of several, none is known to be this one. */
function Parcel({ orderId }: { orderId: string }) {
  // Kept per order, so that a new render does not ask for the parcels again.
  const parcels = useMemo(() => reading(() => parcelsOf(orderId)), [orderId]);
  const [parcel, another] = parcels.value.value ?? [];
  // Nothing is shown while the parcels load, after a failure, for an empty list or for two and
  // more. With two parcels `another` is set and the whole section stays away; no message tells of
  // it, as the record reads well without it.
  if (!parcel || another) return null;
  return (
    <section class="card">
      <h2 class="heading">{t.package_info}</h2>
      <h3 class="quiet">{t.package}</h3>
      <Facts>
        <Fact label={t.express_info}>
          {parcel.logisticsCompanies} {parcel.logisticsNumber}
        </Fact>
      </Facts>
      <ParcelTrace parcel={parcel} t={t} pattern={minutes} />
    </section>
  );
}

/**
 * The statuses of both legs decide what the page offers. With the way back in UNUPLOAD_EXPR and
 * the order in WAIT_BACK, both flags are true: the tracking form appears with its submit button
 * and the cancel button. In UNCONFIRM_RCV only cancelling is left, and in INBOUND only the way
 * back to the list.
 */
function ExchangeRecord({ exchange: { renewal, back, reason, replaceDesc } }: { exchange: Exchange }) {
  const { label, toSend, cancel } = exchangeStatus(back.b_status, renewal.r_status);
  // Made once while the record stays on the page, even if the form is not shown. The fields in
  // `WayBack` and the submit button below have to share this one object, or the button would send
  // another form than the one filled in.
  const tracking = useMemo(newTrackingForm, []);
  // A `b_timeOut` of 0 is the blank value for a missing date, so no deadline is shown for it. The
  // exchange list is offered only when cancelling is not, and an empty order id leaves out the
  // parcel section.
  return (
    <>
      {toSend && back.b_timeOut !== 0 && (
        <Deadline
          label={deadlineLabel(back.b_timeOut, t.expire_date, fixed.exchange_valid_until)}
          at={back.b_timeOut}
          pattern="YYYY-MM-DD HH:mm"
        />
      )}
      <section class="card">
        <Facts>
          <Fact label={t.exchange_status}>
            <b>{label}</b>
          </Fact>
          <Fact label={t.apply_time}>{formatDate(back.b_creationTime, minutes)}</Fact>
          <Fact label={t.exchange_reason}>{reason}</Fact>
          <Fact label={t.exchange_instruct}>{replaceDesc}</Fact>
        </Facts>
      </section>
      {renewal.r_orderId && <Parcel orderId={renewal.r_orderId} />}
      <Replacement renewal={renewal} />
      <WayBack back={back} form={toSend && <TrackingForm form={tracking} />} />
      <RecordButtons
        of={[
          toSend && { text: t.submit_express_info, act: tracking.submit, main: true },
          cancel && { text: t.cancel_return, act: cancelExchange },
          !cancel && { text: t.back, act: () => app.open("swap_order_list_win", {}) },
        ]}
      />
    </>
  );
}

/**
 * Reads both signals, so it renders again when either changes. The record shows only when there is
 * a value and progress is "ready"; in any other state `Missing` takes its place, and the record
 * that follows starts with a new tracking form.
 */
function Page() {
  const exchange = record.value.value;
  const progress = record.progress.value;
  return (
    <main class="record">
      {exchange && progress === "ready" ? (
        <ExchangeRecord exchange={exchange} />
      ) : (
        <Missing progress={progress} onAgain={record.read} />
      )}
    </main>
  );
}

render(<Page />, document.body);
