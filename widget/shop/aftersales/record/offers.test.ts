/*
 * Checks which actions and details a return or a refund offers in each status, and how the days to
 * a deadline are counted. One claim that has everything an offer can depend on serves as the base,
 * and each case overrides a few of its fields. Two tables compare the whole set of offers as a
 * string of names, while the table of awaited goods looks only at the fields it lists.
 */
import { expect, test } from "vitest";
import { filled } from "../../../script/backend/filled";
import { blankClaim, type Claim } from "./claim";
import { daysLeft, refundOffers, returnOffers } from "./offers";

const sent = filled(blankClaim, {
  distribution: "EXPRESS",
  returnWay: "EXPR_WAREHOUSE",
  refundReceiver: "Склад",
  isReasonFreight: "Y",
  logisticsNumber: "RU1",
  timeOut: 1,
});

/**
 * Names come out in the key order of the returned object, so reordering keys in `returnOffers` or
 * `refundOffers` breaks the expected strings. `tracking` shows its value, "form" or "stored"; a
 * courier shows only its name, whatever the cost.
 */
const offered = (offers: object) =>
  Object.entries(offers)
    .filter(([, value]) => value)
    .map(([name, value]) => (name === "tracking" ? value : name))
    .join(" ");

// The last code is not a known status and must offer nothing, not even the way back.
test.each([
  ["RETURN_UNAPPROVED", "cancel back"],
  ["WAIT_SEND_WH", "form courier courierInstructions cancel back"],
  ["WAIT_SEND_STORE", "form courier courierInstructions cancel"],
  ["WAIT_RETURN_STORE", "deadline courier courierInstructions cancel"],
  ["WAIT_CONFIRM", "stored courier back"],
  ["BUYER_UNCONFIRMED", "deadline back"],
  ...["REFUND_UNAPPROVED", "REFUSED", "SUCCESS", "CLOSED", "FAILED", "OFFLINE_SUCCESS"].map((ended) => [
    ended,
    "stored back",
  ]),
  ["TIME_CLOSED", "back"],
  ["RETURN_RECEIVED", ""],
])("a return in %s offers: %s", (refundStatus = "", offers) => {
  expect(offered(returnOffers({ ...sent, refundStatus }))).toBe(offers);
});

const inStore = { ...sent.address, displayName: "Атриум" };

// The courier needs a named receiver. For "EXPRESS" that is `refundReceiver`, so a named store
// does not help when it is empty; for "PICKUP" the store's `displayName` counts instead.
test.each<[string, Partial<Claim>, Partial<ReturnType<typeof returnOffers>>]>([
  ["brought to a store", { returnWay: "SELF_STORE" }, { tracking: "stored" }],
  ["brought, without a number", { returnWay: "SELF_STORE", logisticsNumber: "" }, { tracking: undefined }],
  ["at the customer's cost", { isReasonFreight: "N" }, { courier: "paid", courierInstructions: "paid" }],
  ["at nobody's cost", { isReasonFreight: "" }, { courier: undefined, courierInstructions: undefined }],
  ["delivered, without a receiver", { refundReceiver: "", address: inStore }, { courier: undefined }],
  [
    "collected: the store receives",
    { distribution: "PICKUP", refundReceiver: "", address: inStore },
    { courier: "free" },
  ],
  ["from a store to the warehouse", { distribution: "SITE_SEND" }, { courier: "free" }],
  ["from a store to a nameless one", { distribution: "SITE_SEND", returnWay: "EXPR_STORE" }, { courier: undefined }],
  ["without a deadline", { refundStatus: "WAIT_RETURN_STORE", timeOut: 0 }, { deadline: false }],
])("goods that are awaited, %s", (_, fields, offers) => {
  expect(returnOffers({ ...sent, refundStatus: "WAIT_SEND_WH", ...fields })).toMatchObject(offers);
});

// `back` is the opposite of the plain right to cancel, so an unknown status has it here, unlike in
// a return. A fresh answer adds `cancel` beside it, but not once the claim is reviewed ("Y") or
// closed.
test.each<[string, Claim["approvedFlag"], boolean, string]>([
  ["REFUND_UNAPPROVED", "N", false, "cancel"],
  ["REFUND_UNAPPROVED", "Y", true, "back"],
  ["BUYER_UNCONFIRMED", "N", false, "deadline back"],
  ["BUYER_UNCONFIRMED", "N", true, "deadline cancel back"],
  ["CLOSED", "N", false, "back"],
  ["CLOSED", "N", true, "back"],
  ["RETURN_RECEIVED", "N", false, "back"],
])("a refund in %s, reviewed %s, just answered %s, offers: %s", (refundStatus, approvedFlag, answered, offers) => {
  expect(offered(refundOffers({ ...sent, refundStatus, approvedFlag }, answered))).toBe(offers);
});

test("36 hours are two days", () => {
  // 36 / 24 is 1.5, rounded down to 1, plus 1 for the day that has begun.
  expect(daysLeft(36 * 3_600_000, 0)).toBe(2);
});
