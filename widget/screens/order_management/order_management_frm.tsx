/** Three ways: to the orders, to the deleted ones, to the pick-up vouchers. */
import { render } from "preact";
import { app } from "../../script/app";
import { t } from "../../script/texts/ru_RU/order_management";

// The keys of this group are one row off: `order_list` names the bin.
const ways = [
  { text: t.my_order_management, page: "my_order_form_win" },
  { text: t.order_list, page: "order_recovery_win" },
  { text: t.delivery_document, page: "pick_proof_win" },
] as const;

render(
  <main class="card" style={{ paddingBlock: 0 }}>
    {ways.map(({ text, page }) => (
      <button key={page} type="button" class="row" onClick={() => app.open(page, {})}>
        {text}
      </button>
    ))}
  </main>,
  document.body,
);
