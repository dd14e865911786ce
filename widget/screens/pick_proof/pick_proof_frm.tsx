/** The vouchers for orders that are collected in a store; at first those that wait there. */

import { render } from "preact";
import { t as fixed } from "../../script/texts/fixed/orders";
import { t } from "../../script/texts/ru_RU/pick_proof";
import { openOrder } from "../../shop/orders/openOrder";
import { orderDate } from "../../shop/orders/order";
import type { StatusLabels } from "../../shop/orders/orderStatus";
import { StoreNotice } from "../../shop/stores/StoreNotice";
import { openVoucher } from "../../shop/vouchers/openVoucher";
import { VoucherCode } from "../../shop/vouchers/VoucherCode";
import { isSpent, type Voucher } from "../../shop/vouchers/voucher";
import { CountPanel, SearchField } from "../../ui/CountPanel";
import { Select } from "../../ui/fields/Select";
import { Empty } from "../../ui/loading/Empty";
import { ListEnd } from "../../ui/loading/ListEnd";
import { fields, prompts, type SearchKind, searchBy, searchOrder, vouchers } from "./vouchers";
import "./pick_proof.css";

/**
 * The words for a code's status. VoucherCard shows t.unknown_state for a status that is not listed
 * here.
 */
const labels: StatusLabels = {
  UNPICKED: t.wait_verification,
  PICKED: t.already_verification,
  EXPIRED: t.expired,
  INVALID: t.failed,
};

/**
 * The values are the keys of `fields`, so the chosen kind picks its field directly. A new kind
 * needs an entry in `nothing` too, from which SearchKind is derived.
 */
const kinds: { value: SearchKind; text: string }[] = [
  { value: "orderId", text: t.order_id },
  { value: "status", text: t.state },
  { value: "storeName", text: t.store_name },
];

/**
 * The empty value stands for all states: searchOrder then sends a body without any condition.
 * INVALID has a label above but can't be searched for here.
 */
const statuses = [
  { value: "", text: t.all_state },
  { value: "UNPICKED", text: t.wait_verification },
  { value: "PICKED", text: t.already_verification },
  { value: "EXPIRED", text: t.expired },
];

/**
 * Choosing and typing change only `searchBy` and `fields`. The list stays as it is until
 * searchOrder turns them into a query.
 */
function Search() {
  const kind = searchBy.value;
  const choose = (chosen: string) => {
    // The select hands over a plain string. Looking it up in `kinds` makes it a SearchKind again,
    // and an unknown value leaves the present kind.
    searchBy.value = kinds.find(({ value }) => value === chosen)?.value ?? kind;
  };
  const enter = (value: string) => {
    // A new object is needed, since a signal doesn't notice a change inside the old one. With the
    // kind "storeName" and the input "A", only storeName becomes "A"; orderId and status keep what
    // they held.
    fields.value = { ...fields.value, [kind]: value };
  };
  // Status has a fixed set of values and so gets a select. The other branch reads prompts[kind],
  // which has no entry for "status", so the check must stay.
  return (
    <CountPanel label={t.total} list={vouchers} search={t.query} onSearch={searchOrder} staysOpen>
      <Select label={fixed.search_by} value={kind} options={kinds} onChange={choose} />
      {kind === "status" ? (
        <Select label={t.state} value={fields.value.status} options={statuses} onChange={enter} />
      ) : (
        <SearchField label={prompts[kind]} value={fields.value[kind]} onInput={enter} />
      )}
    </CountPanel>
  );
}

const Row = ({ label, children }: { label: string; children: string }) => (
  <span>
    <span class="quiet">{label}: </span>
    <b>{children}</b>
  </span>
);

/**
 * The facts are one large button that opens the voucher. The code stands beside that button, not
 * in it, so a tap on the code is separate from opening; it zooms only while the code is not spent.
 * The button below leads to the order instead of the voucher.
 */
function VoucherCard({ voucher }: { voucher: Voucher }) {
  const { code, orderId } = voucher;
  return (
    <article class="card voucher-card">
      <div>
        <button type="button" class="voucher-facts" onClick={() => openVoucher(voucher)}>
          <Row label={t.delivery_shop}>{voucher.receivingInfo.storeName}</Row>
          <StoreNotice notice={voucher.notice} />
          <Row label={t.state}>{labels[code.status] ?? t.unknown_state}</Row>
          <Row label={t.validity}>
            {orderDate(voucher.startDate) + fixed.voucher_until + orderDate(voucher.expiredDate)}
          </Row>
          <Row label={t.order_num}>{orderId}</Row>
        </button>
        <VoucherCode code={code} faded={0.5} zooms={!isSpent(code)} />
      </div>
      <button type="button" class="button second" onClick={() => openOrder("PICKUP", orderId)}>
        {t.query_oreder}
      </button>
    </article>
  );
}

/**
 * The notice of an empty list depends on the total, not on the rows. The list leaves out vouchers
 * that are not visible: with a total of 3 and none of them visible there are no rows, yet the
 * notice doesn't claim that nothing was found.
 */
const Vouchers = () => (
  <main>
    <Search />
    {vouchers.items.value.map((voucher) => (
      <VoucherCard key={voucher.pickupId} voucher={voucher} />
    ))}
    <ListEnd list={vouchers} empty={vouchers.total.value === 0 && <Empty>{t.query_null}</Empty>} />
  </main>
);

// The first query uses the waiting vouchers, which is also what the search fields show at the
// start.
vouchers.more();
render(<Vouchers />, document.body);
