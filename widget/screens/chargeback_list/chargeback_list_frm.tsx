/** The customer's returns and refunds, five to a page. */
import { render } from "preact";
import type { RefundStatus } from "../../records/aftersales";
import { t } from "../../script/texts/ru_RU/chargeback_list";
import { refundStatus } from "../../shop/aftersales/refundStatus";
import { TabBar } from "../../shop/menu/TabBar";
import { OrderShape } from "../../shop/orders/OrderCard";
import { CountPanel } from "../../ui/CountPanel";
import { Select } from "../../ui/fields/Select";
import { Empty } from "../../ui/loading/Empty";
import { ListEnd } from "../../ui/loading/ListEnd";
import { RecordCard } from "./RecordCard";
import { filter, records, search } from "./records";

/**
 * The values are those sent as `refundType`, and "" stands for no restriction, which is also what
 * `filter` starts with.
 */
const kinds = [
  { value: "", text: t.all_type },
  { value: "REFUND", text: t.refund },
  { value: "RETURN", text: t.salse_return_type },
];

/** The retailer offers no search for the three that wait for the customer until a deadline. */
const searchable: RefundStatus[] = [
  "RETURN_UNAPPROVED",
  "WAIT_SEND_WH",
  "WAIT_CONFIRM",
  "REFUND_UNAPPROVED",
  "REFUSED",
  "SUCCESS",
  "CLOSED",
  "FAILED",
  "OFFLINE_SUCCESS",
  "TIME_CLOSED",
];

/**
 * The labels come from the same `refundStatus` that the cards use, so a state reads alike in the
 * filter and in the list.
 */
const statuses = [
  { value: "", text: t.all_state },
  ...searchable.map((value) => ({ value, text: refundStatus(value, t) })),
];

/**
 * Binds one field of the filter to a select. A choice only changes `filter`; the list stays as it
 * is until `search` takes the choices over.
 */
const choice = (field: keyof typeof filter.value) => ({
  value: filter.value[field],
  // A new object is needed: a signal tells its readers of a change only when its value is
  // replaced, and `records` may keep the old object as the running search.
  onChange(value: string) {
    filter.value = { ...filter.value, [field]: value };
  },
});

/**
 * `choice` is called while drawing, so the component reads `filter` there and is drawn again after
 * each choice. The refund id as key keeps a card with its record as pages are added.
 */
const RecordList = () => (
  <>
    <main>
      <CountPanel label={t.refund_num} list={records} search={t.query} onSearch={search} staysOpen>
        <Select label={t.refund_type} options={kinds} {...choice("refundType")} />
        <Select label={t.all_state} options={statuses} {...choice("refundStatus")} />
      </CountPanel>
      {records.items.value.map((record) => (
        <RecordCard key={record.refundId} record={record} />
      ))}
      <ListEnd list={records} empty={<Empty>{t.query_null}</Empty>} shape={<OrderShape />} />
    </main>
    <TabBar page="chargeback_list" />
  </>
);

// Asks for the first page before anything is drawn. No search has been made yet, so the request
// body is the empty one.
records.more();
render(<RecordList />, document.body);
