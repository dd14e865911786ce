/*
 * Checks which ways storeWays leaves open as single flags of the store or the product turn to "N".
 */
import { expect, test } from "vitest";
import { storeWays } from "./storeWays";

test.each<[...Parameters<typeof storeWays>, boolean, boolean]>([
  [{}, {}, true, true],
  [{ pickupLimit: "N" }, {}, false, true],
  [{ pickupFlag: "N", topspeedFlag: "N" }, {}, false, false],
  [{ supportSpeedFlag: "N" }, { isPickup: "N" }, false, false],
  [{}, { isExpress: "N" }, true, false],
  [{ pickupAvailable: "N" }, {}, false, false],
  [{ siteStatus: undefined }, {}, false, false],
])("store %o, product %o", (site, product, pickup, sameDay) => {
  // The row is spread last, so its explicit undefined replaces "ONLINE".
  expect(storeWays({ siteStatus: "ONLINE", ...site }, product)).toEqual({ pickup, sameDay });
});
