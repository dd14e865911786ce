/** The list, its filter, and what a card does. */

import { signal } from "@preact/signals";
import { app } from "../../script/app";
import * as api from "../../script/backend/endpoints";
import { newDataRequest } from "../../script/backend/requests";
import { reloadMark } from "../../script/page/reloadMark";
import { t } from "../../script/texts/ru_RU/chargeback_list";
import { cancelApplication } from "../../shop/aftersales/record/cancelApplication";
import { loadClaim } from "../../shop/aftersales/record/loadClaim";
import { pagedList } from "../../ui/loading/pagedList";
import { kindOf, type Listed, orderNumber, readListed } from "./listed";

const pageSize = 5;

/** What the choices show; the list keeps what it was searched for, also when it is read again. */
export const filter = signal({ refundType: "", refundStatus: "" });
/**
 * The body of the running search. Each page is loaded with it and not with `filter`, so choices
 * changed halfway down the list do not mix two searches.
 */
let searched = {};

/** Ids of the records withdrawn since the list was read. */
export const withdrawn = signal<string[]>([]);

export const records = pagedList<Listed>({
  size: pageSize,
  key: ({ refundId }) => refundId,
  async load(page) {
    const reply = await newDataRequest(api.seeChargebackInfoList, {
      path: [page, pageSize],
      body: searched,
      overlay: "none",
    });
    // A missing reply is handed on as it is, so that it is not taken for a page without records.
    return reply && { items: reply.resp.map(readListed), total: reply.total };
  },
});

/**
 * The query must be in place before the restart, because `load` reads it from there. The withdrawn
 * ids are dropped since the records read anew bring their own state.
 */
function startQuery(query: typeof searched): void {
  searched = query;
  withdrawn.value = [];
  records.restart();
}

/**
 * With neither choice made the body is {}, not two empty strings. With one made, both fields go,
 * the other as "".
 */
export function search(): void {
  const { refundType, refundStatus } = filter.value;
  startQuery(refundType || refundStatus ? filter.value : {});
}

/**
 * Repeats the last search and not the present choices, so a return to the list does not apply a
 * filter that was never searched for.
 */
const markForReload = reloadMark(() => startQuery(searched));
app.events.on("claimSent", markForReload);

/**
 * The list is marked before the window opens, as the record may be changed there. The window
 * receives the title as `refundType`, not the record's code.
 */
export function openDetails(record: Listed): void {
  const kind = kindOf(record);
  if (!kind) return;
  const { page, title, sourceType } = kind;
  const { productId, refundId } = record;
  markForReload();
  app.open(page, { orderNum: orderNumber(record), productId, id: refundId, refundType: title, sourceType });
}

/**
 * On success the id joins `withdrawn` and the card closes in place, so the list keeps its pages.
 */
export function withdraw({ refundId, refundStatus }: Listed): void {
  function done(): void {
    withdrawn.value = [...withdrawn.value, refundId];
    app.toast(t.cancel_success);
  }
  cancelApplication(refundId, {
    done,
    // Compares the record as it now stands with the state on the card. If it is closed, the
    // withdrawal counts as done; if it moved on, say from "WAIT_SEND_WH" to "REFUSED", the list is
    // read again; if nothing changed, the card stays.
    async catchUp() {
      const now = await loadClaim(refundId);
      if (!now) return undefined;
      if (now.refundStatus === "CLOSED") done();
      else if (now.refundStatus !== refundStatus) startQuery(searched);
      // True means closed and false means still open, while the undefined above means that the
      // state could not be learned.
      return now.refundStatus === "CLOSED";
    },
  });
}
