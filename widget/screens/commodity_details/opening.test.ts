/*
 * Feeds a table of reply envelopes to openingOf and compares the state, message and sale of the
 * result. toMatchObject looks just at the fields a row names, so the detail that comes along is
 * not compared.
 */
import { expect, test } from "vitest";
import type { ReplyEnvelope } from "../../records/envelope";
import type { ProductApproval, ProductDetail } from "../../records/goods";
import { openingOf } from "./opening";

function reply(
  success: boolean,
  msgCode: string,
  summary?: { approval?: ProductApproval; inactive?: "Y" | "N" },
): ReplyEnvelope<ProductDetail> {
  // Without a summary resp is empty, which openingOf answers with "unknown" and the msg below. The
  // cast lets two summary fields stand for a whole record.
  const resp = summary ? [{ summary, rows: [], sizeList: [], stockLevel: [] } as unknown as ProductDetail] : [];
  return { success, msgCode, msg: "нет такого", resp, total: 0 };
}

/**
 * With success true the msgCode plays no part, and DELIST still gives "open". On a refusal the
 * code is looked at before approval: PD_PRODUCT_01 with DELIST is "invalid", not "ended".
 */
const openings: [why: string, given: ReplyEnvelope<ProductDetail> | undefined, opening: object][] = [
  ["no answer", undefined, { state: "unreachable" }],
  ["no record", reply(false, "PD_PRODUCT_09"), { state: "unknown", message: "нет такого" }],
  ["inactive, though on sale", reply(true, "", { approval: "LIST", inactive: "Y" }), { state: "inactive" }],
  ["on sale", reply(true, "", { approval: "AUTOLIST" }), { state: "shown", sale: "open" }],
  ["announced", reply(true, "", { approval: "BE_GOING_TO_LIST" }), { state: "shown", sale: "announced" }],
  ["a success that says delisted", reply(true, "", { approval: "DELIST" }), { state: "shown", sale: "open" }],
  ["delisted by code", reply(false, "PD_PRODUCT_02", { approval: "LIST" }), { state: "shown", sale: "ended" }],
  ["delisted by state", reply(false, "", { approval: "DELIST" }), { state: "shown", sale: "ended" }],
  ["invalid", reply(false, "PD_PRODUCT_01", { approval: "DELIST" }), { state: "shown", sale: "invalid" }],
  ["invalid, the other code", reply(false, "PD_PRODUCT_03", {}), { state: "shown", sale: "invalid" }],
  ["refused for another reason", reply(false, "PD_PRODUCT_07", {}), { state: "shown", sale: "open" }],
];

test.each(openings)("%s", (_, given, opening) => {
  expect(openingOf(given, "M1")).toMatchObject(opening);
});
