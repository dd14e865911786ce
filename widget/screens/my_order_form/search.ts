/** What the filter asks of the back end. */
import type { OrderQuery, SearchCriteria } from "../../records/orders";
import type { Endpoint } from "../../script/backend/endpoint";
import * as api from "../../script/backend/endpoints";
import { periodQuery } from "../../shop/orders/periods";
import { wordsToSend } from "../../shop/orders/wordsToSend";

export interface Search {
  operation: Endpoint<"gateway">;
  body: OrderQuery;
}

/** Only what is filled in is sent. */
export function searchFor(filter: SearchCriteria): Search {
  // The field named `distribution` holds the pay method, hence the renaming.
  const { distribution: payMethod, orderStatus: status, timeZone } = filter;
  const orderId = wordsToSend(filter.orderId);
  // Spreading an empty string adds no key, so an unfilled field is left out. `onPage` relies on
  // this when it counts the keys of the query.
  const body = { ...(orderId && { orderId }), ...(payMethod && { payMethod }), ...(status && { status }) };
  // A period decides the operation whatever else is filled in. "2024" adds `timeZone` "YEAR" and
  // `yearNumber` "2024".
  if (timeZone) return { operation: api.searchOrderInfoOfTheThreeMonths, body: { ...body, ...periodQuery(timeZone) } };
  return { operation: orderId || payMethod || status ? api.searchOrderInfoThreeMonths : api.queryForUserOrders, body };
}
