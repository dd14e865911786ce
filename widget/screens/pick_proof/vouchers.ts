/** The customer's vouchers, and the search in them: by one thing at a time. */
import { signal } from "@preact/signals";
import { app } from "../../script/app";
import * as api from "../../script/backend/endpoints";
import { newDataRequest } from "../../script/backend/requests";
import { reloadMark } from "../../script/page/reloadMark";
import { t } from "../../script/texts/ru_RU/pick_proof";
import { wordsToSend } from "../../shop/orders/wordsToSend";
import { readVoucher, type Voucher } from "../../shop/vouchers/voucher";
import { pagedList } from "../../ui/loading/pagedList";

const pageSize = 10;
/**
 * All the keys that a search can send, empty. SearchKind is taken from them.
 */
const nothing = { orderId: "", status: "", storeName: "" };
const waiting = { ...nothing, status: "UNPICKED" };

export type SearchKind = keyof typeof nothing;

export const searchBy = signal<SearchKind>("status");
/** Each keeps what it holds while another is shown. */
export const fields = signal(waiting);

/**
 * What the list was last searched for. Further pages are loaded with this and not with `fields`,
 * which may have been edited since.
 */
let query: Partial<typeof nothing> = waiting;

export const vouchers = pagedList<Voucher>({
  size: pageSize,
  key: ({ pickupId }) => pickupId,
  async load(page) {
    const reply = await newDataRequest(api.queryForUserCodes, {
      path: [page, pageSize],
      body: query,
      overlay: "none",
    });
    // The filter works on one page after it has come, while the total stays the back end's. So a
    // page may hold fewer than pageSize rows, and the total may exceed the rows shown.
    return reply && { items: reply.resp.map(readVoucher).filter(({ visible }) => visible === "Y"), total: reply.total };
  },
  onPage({ total }) {
    if (total === 0) app.toast(t.query_null);
  },
});

/**
 * Status has no prompt, because an empty status is a valid search for all states.
 */
export const prompts = { orderId: t.input_order_id, storeName: t.input_store_name };

export function searchOrder(): void {
  const kind = searchBy.value;
  const typed = fields.value[kind];
  // Only order numbers go through wordsToSend. The check for emptiness comes after it, so it
  // judges what would be sent.
  const value = kind === "orderId" ? wordsToSend(typed) : typed;
  if (!value && kind !== "status") {
    app.toast(prompts[kind]);
    return;
  }
  // The store name "Nord" gives { orderId: "", status: "", storeName: "Nord" }, so texts left in
  // the other fields have no effect. An empty status gives {}.
  query = value ? { ...nothing, [kind]: value } : {};
  vouchers.restart();
}

/**
 * The field and the query are set together, so that the status shown matches the list. Texts typed
 * for the other kinds stay.
 */
function showWaiting(): void {
  fields.value = { ...fields.value, status: waiting.status };
  query = waiting;
  vouchers.restart();
}

// A voucher may have got a new code, whichever screen had opened it.
app.events.on("pickProofDetailsBack", reloadMark(showWaiting, { alsoOn: "pickPoofOperation" }));
