/*
 * Lists the refundable lines of the signed-in customer and opens the form that fits each. The
 * lines name their customer by phone while the session knows the member, so the customers in world
 * serve as the bridge between the two. A press turns the line into page parameters and hands them
 * to openWindow.
 */
import type { LineRefundParams } from "../../../widget/script/contracts/pages";
import type { RefundableLine } from "../../panel";
import { session } from "../account/session";
import { openWindow } from "../phone/phone";
import { Section } from "./Section";
import { world } from "./world";

/**
 * Both forms take the same three parameters; deposit decides only which window opens.
 */
function open({ deposit, orderId, productId, detailId }: RefundableLine): void {
  const params: LineRefundParams = {
    refundApply_orderNum: orderId,
    refundApply_productId: productId,
    refundApply_detailId: detailId,
  };
  openWindow(deposit ? "apply_for_deposit_win" : "apply_for_refund_win", params);
}

/** The two forms that no order screen leads to, for the lines of the signed-in customer that they fit. */
export function RefundsSection() {
  const { customers = [], refundable = [] } = world.value ?? {};
  // If the session has member "7", the customer with member "7" gives the phone, and only lines
  // with that phone stay. Without a match phone is undefined, and a line that carries a phone does
  // not fit.
  const phone = customers.find(({ member }) => member === session()?.member)?.phone;
  const lines = refundable.filter(({ customer }) => customer === phone);
  if (lines.length === 0) return null;
  return (
    <Section title="Refunds before shipment">
      <ul class="list" aria-label="Refundable lines">
        {lines.map((line) => (
          <li key={line.detailId}>
            <span>
              {line.name}
              <small>order {line.orderId}</small>
            </span>
            <button type="button" onClick={() => open(line)}>
              {line.deposit ? "Deposit refund" : "Refund"}
            </button>
          </li>
        ))}
      </ul>
    </Section>
  );
}
