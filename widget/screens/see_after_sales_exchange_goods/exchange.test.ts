/*
 * Pins down which leg gives the label and which actions stay open. A replacement that is packing,
 * sent or finished outweighs the way back, while a closed one leaves the wording to certain
 * way-back statuses. A status without a label reads as unknown and allows nothing.
 */
import { expect, test } from "vitest";
import { exchangeStatus } from "./exchange";

test.each([
  ["UNUPLOAD_EXPR", "WAIT_BACK", "PENDING FOR TRACKING NO. UPDATE", true, true],
  ["UNCONFIRM_RCV", "WAIT_CONFIRM", "Pending For Receipt by Seller", false, true],
  ["INBOUND", "WAIT_CONFIRM", "Return/Exchange Stored", false, false],
  ["UNUPLOAD_EXPR", "WAIT_SHIP", "Packing", false, false],
  ["INBOUND", "SHIPPED", "DISPATCHED", false, false],
  ["CANCELLED", "FINISHED", "Completed", false, false],
  ["UNUPLOAD_EXPR", "CLOSED", "CLOSE", false, false],
  ["CANCELLED", "CLOSED", "Change cancellation", false, false],
  ["CLOSED", "CLOSED", "Expired", false, false],
  ["TIME_CLOSED", "WAIT_BACK", "Unknown Status", false, false],
])("goods in %s and their replacement in %s read %j", (back, order, label, toSend, cancel) => {
  expect(exchangeStatus(back, order)).toEqual({ label, toSend, cancel });
});
