/*
 * Filters the reviews by one field at a time, "-" asking for nothing, and checks the full count
 * along with a first page of at most ten.
 */
import { expect, test } from "vitest";
import type { ReviewRecord } from "../../../widget/records/reviews";
import { Visitor } from "../visitor";

test.each([
  ["M100101", { userWeight: "-" }, 25],
  ["M100101", { userHeight: "161~165cm", score: "5" }, 4],
  ["M100101", { sizeNo: "XL" }, 8],
  ["M100104", { sizeNo: "24.5cm" }, 1],
])("reviews of %s with %o: %i", async (productCode, filter, total) => {
  const reply = await new Visitor().ask<ReviewRecord>("evaluate", { productCode, page: 1, pageSize: 10, ...filter });
  expect([reply.total, reply.resp.length]).toEqual([total, Math.min(total, 10)]);
});
