import { expect, test } from "vitest";
import { getPCAStrWithCode } from "./getPCAStrWithCode";

test("codes become names; codes of Russian addresses none", () => {
  expect(getPCAStrWithCode(["810000", "810100", "810101"])).toBe("香港香港島中西區");
  expect(getPCAStrWithCode(["77", "7700000000000"])).toBe("");
});
