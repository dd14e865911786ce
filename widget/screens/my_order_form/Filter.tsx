/*
 * Draws the search panel above the order list. Its fields write straight into the shared signals
 * of `filter`, and nothing is requested by that alone. `search` is handed to the panel, and when
 * it runs it builds one query from everything the signals hold then. The period field also depends
 * on the list of years, which loads apart from the orders.
 */
import type { Signal } from "@preact/signals";
import { t } from "../../script/texts/ru_RU/my_order_form";
import { PeriodSelect } from "../../shop/orders/PeriodSelect";
import { CountPanel, SearchField } from "../../ui/CountPanel";
import { Select } from "../../ui/fields/Select";
import { Retry } from "../../ui/loading/Retry";
import type { Reading } from "../../ui/loading/reading";
import { filter, orders, search } from "./orders";

/**
 * The chosen value travels through `criteria` under the name `distribution`, and `searchFor` sends
 * it as `payMethod`.
 */
const payMethods = [
  { value: "", text: t.all_delivery_modes1 },
  { value: "online", text: t.express_distribution1 },
  { value: "cash", text: t.pickup_use1 },
];

/**
 * Not every status that `cardButtons` knows can be chosen here: `WAIT_REST_PAY`, for one, is
 * missing.
 */
const statuses = [
  { value: "", text: t.all_order_state },
  { value: "UNPAID", text: t.pending_payment },
  { value: "WAIT_SHIP", text: t.pending_delivery },
  { value: "PARTIAL_SHIP", text: t.partial_shipments },
  { value: "SHIPPED", text: t.already_shipped },
  { value: "WAIT_PICK", text: t.ready_receive },
  { value: "FINISHED", text: t.successful_trade },
  { value: "CANCELLED", text: t.transaction_cancel },
  { value: "CLOSED", text: t.transaction_closure },
];

const into = (field: Signal<string>) => (value: string) => {
  field.value = value;
};

/** Without the years there is no choice of the period. */
function Period({ years }: { years: Reading<string[]> }) {
  // Years that are known win over the progress, so the choice stays while they are there.
  const known = years.value.value;
  if (known) return <PeriodSelect period={filter.period} shortest="" years={known} t={t} />;
  // Without years, any progress but "loading" ends in the offer to read them again.
  return years.progress.value === "loading" ? null : <Retry onAgain={years.read}>{t.query_fail}</Retry>;
}

export function Filter({ years }: { years: Reading<string[]> }) {
  const { words, payMethod, status } = filter;
  return (
    <CountPanel label={t.totals} list={orders} search={t.search} onSearch={search}>
      <SearchField label={t.input_order_id} value={words.value} onInput={into(words)} />
      <div class="side-by-side">
        <Select label={t.all_delivery_modes1} value={payMethod.value} options={payMethods} onChange={into(payMethod)} />
        <Select label={t.all_order_state} value={status.value} options={statuses} onChange={into(status)} />
      </div>
      <Period years={years} />
    </CountPanel>
  );
}
