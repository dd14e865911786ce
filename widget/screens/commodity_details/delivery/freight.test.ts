/*
 * Checks which address sets the freight region, and what stands in when no address is the default.
 */
import { expect, test } from "vitest";
import { freightRegion } from "./freight";

const address = (isDefault: "Y" | "N", stateCode: string) => ({ isDefault, stateCode, stateName: `край ${stateCode}` });

test("freight goes by the default address, and by the usual region without one", () => {
  const book = [address("N", "1"), address("Y", "2"), address("N", "3")];
  expect(freightRegion(book)).toEqual({ code: "2", name: "край 2" });
  // With two defaults, "2" and then "4", the later one in the book wins, because the search runs
  // from the end.
  expect(freightRegion([...book, address("Y", "4")]).code).toBe("4");
  expect(freightRegion([address("N", "1")])).toEqual({ code: "810000", name: "" });
  expect(freightRegion([])).toEqual({ code: "810000", name: "" });
});
