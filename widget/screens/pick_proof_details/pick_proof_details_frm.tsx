/** One voucher: where and until when the order waits, and the codes to show there, the current one first. */

import { render } from "preact";
import { t as list } from "../../script/texts/ru_RU/pick_proof";
import { t } from "../../script/texts/ru_RU/pick_proof_details";
import { hoursOnLines, orderDate } from "../../shop/orders/order";
import type { StatusLabels } from "../../shop/orders/orderStatus";
import { StoreNotice } from "../../shop/stores/StoreNotice";
import { VoucherCode } from "../../shop/vouchers/VoucherCode";
import type { Code, Voucher } from "../../shop/vouchers/voucher";
import { Fact, Facts } from "../../ui/Facts";
import { Missing } from "../../ui/loading/Loaded";
import { didNotCome } from "../../ui/loading/reading";
import { Sign } from "../../ui/Sign";
import { details, openStoreDetails, phone, storeAddress } from "./details";
import { PhoneChange } from "./PhoneChange";
import "./pick_proof_details.css";

// This group calls a collected code invalid and an expired one collected; the list has the right words.
const labels: StatusLabels = {
  UNPICKED: t.wait_verification,
  PICKED: list.already_verification,
  EXPIRED: list.expired,
  INVALID: t.failed,
};

/**
 * The first code decides the status shown and whether a new code can be asked for, which is
 * possible only while it is UNPICKED. A voucher without codes gets an empty status and no button.
 * The phone and the address come from signals and not from the voucher: the phone changes as soon
 * as the back end has taken it, and the address is found after the voucher is there.
 */
function OrderFacts({ voucher }: { voucher: Voucher }) {
  const { receivingInfo: store, codes } = voucher;
  return (
    <section class="card">
      <h2 class="heading">{t.delivery_information}</h2>
      <Facts>
        <Fact label={t.order_number}>{voucher.orderId}</Fact>
        <Fact label={t.state.trim()}>{labels[codes[0]?.status ?? ""]}</Fact>
        <Fact label={t.validity}>
          {orderDate(voucher.startDate)} {t.to} {orderDate(voucher.expiredDate)}
        </Fact>
        <Fact label={t.consignee}>{store.name}</Fact>
        <Fact label={t.contact_information}>{phone.value}</Fact>
        <Fact label={t.delivery_shop}>
          <button type="button" class="link to-store" onClick={() => openStoreDetails(voucher)}>
            {store.storeName}
            <Sign of="pin" />
          </button>
        </Fact>
      </Facts>
      <StoreNotice notice={store.notice} />
      <Facts>
        <Fact label={t.store_address}>{storeAddress.value}</Fact>
        <Fact label={t.business_hours}>{hoursOnLines(store.businessTime)}</Fact>
        <Fact label={t.contact_number}>{store.storePhone}</Fact>
      </Facts>
      {codes[0]?.status === "UNPICKED" && <PhoneChange />}
    </section>
  );
}

/**
 * A code that is no longer UNPICKED stays in the list but can't be enlarged. The line of history
 * appears only where `opration` has a text.
 */
const CodeEntry = ({ code }: { code: Code }) => (
  <li class="code-entry">
    <div>
      <p class="quiet">{labels[code.status]}</p>
      <p>
        {t.pick_up_code}：<b>{code.msgCode}</b>
      </p>
    </div>
    <VoucherCode code={code} faded={0.2} zooms={code.status === "UNPICKED"} />
    {code.opration && <p class="quiet history">{code.opration}</p>}
  </li>
);

/**
 * Keeps the order in which the voucher holds its codes, the same order from which OrderFacts takes
 * the first as the current one. Without codes the heading goes as well.
 */
function Codes({ voucher }: { voucher: Voucher }) {
  if (voucher.codes.length === 0) return null;
  return (
    <section class="card">
      <h2 class="heading">{t.pick_up_code_details}</h2>
      <ul>
        {voucher.codes.map((code) => (
          <CodeEntry key={code.msgCode} code={code} />
        ))}
      </ul>
    </section>
  );
}

/** The voucher is read again only after a change: its old codes may be dead, and must not be shown in the store. */
function VoucherDetails() {
  // The voucher and the progress are looked at separately, because a voucher from an earlier
  // reading can still be there while a new one is under way.
  const voucher = details.value.value;
  const progress = details.progress.value;
  // Used in two places: instead of the whole voucher, or only where the codes would stand. Its
  // onAgain starts the same reading that a change of the phone does.
  const missing = <Missing progress={progress} onAgain={details.read} />;
  // Without a voucher, or after a reading that failed, nothing of the voucher is shown, not even
  // facts from before. Past this line there is a voucher and the reading is either ready or still
  // going on. After a change of the phone, for example, the facts stay in place while `missing`
  // takes the place of the codes, and these return once the progress is "ready".
  if (!voucher || didNotCome(progress)) return missing;
  return (
    <>
      <OrderFacts voucher={voucher} />
      {progress === "ready" ? <Codes voucher={voucher} /> : missing}
    </>
  );
}

render(
  <main>
    <VoucherDetails />
  </main>,
  document.body,
);
