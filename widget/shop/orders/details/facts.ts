/** What both details pages read from an order in the same way. */
import * as api from "../../../script/backend/endpoints";
import { newDataRequest } from "../../../script/backend/requests";
import { type Order, orderDate, readOrder } from "../order";
import { orderStatus, type StatusLabels } from "../orderStatus";

export async function loadOrder(orderNum: string): Promise<Order | undefined> {
  const reply = await newDataRequest(api.queryOneOrderDetails, { path: orderNum, overlay: "none" });
  return reply?.resp[0] ? readOrder(reply.resp[0]) : undefined;
}

/** A closed order was paid back, unless the page knows better. */
export function statusText({ status }: Order, labels: StatusLabels, paidBack: string | false): string {
  const label = orderStatus(status, labels);
  return status === "CLOSED" && paidBack ? `${label}\u00a0\u00a0${paidBack}` : label;
}

export const creationDate = ({ node }: Order): string => orderDate(node.find(({ step }) => step === "STEP_1")?.date);

export const plannedDates = ({ timedDelivery: plan }: Order, dash: string): string =>
  [plan.planMinDeliveryDate, plan.planMaxDeliveryDate].map(orderDate).filter(Boolean).join(dash);

export const recipientPhone = ({ address }: Order): string => address.userPhone || address.fixPhone;
