/*
 * Runs a window's start-up against a fake host and checks what it leaves in the shared store. The
 * tests start on iOS unless they say otherwise, and play the host's answers and the failing files
 * through `world`.
 */
import { beforeEach, expect, test, vi } from "vitest";
import { app, world } from "../app.fake";
import { testjiami } from "../cipher";
import { saveToeknAndEnv, storeRootSiteData, storeSiteData } from "./startUp";

vi.mock("../app", () => import("../app.fake"));

beforeEach(() => {
  world.forget();
  app.device.system = "ios";
});

// Without `ecid`, `takeSession` returns before it writes `env`. An empty one skips only
// `keepToken`, so `env` changes and the old token stays.
test("a launch without a token leaves the session alone, one with an empty token only the token", () => {
  app.shared.set("ectoken", testjiami("one"));
  saveToeknAndEnv({ env: "cloud" });
  expect(app.shared.get("env")).toBeUndefined();
  saveToeknAndEnv({ ecid: "", env: "cloud" });
  expect([app.shared.get("ectoken"), app.shared.get("env")]).toEqual([testjiami("one"), "cloud"]);
});

test("Android keeps asking the host: an answer without a token signs out", async () => {
  app.device.system = "android";
  saveToeknAndEnv({ ecid: "one", env: "idc" });
  expect(world.asks("requestECId")).toBe(1);
  await world.happens("ECIdSuccess", { ectoken: "two", env: "cloud" });
  expect([app.shared.get("ectoken"), app.shared.get("env")]).toEqual([testjiami("two"), "cloud"]);
  await world.happens("ECIdSuccess", { env: "cloud" });
  expect(app.shared.has("ectoken")).toBe(false);
});

test("without the switch file everything is off but the case service, however late the pictures' path is", async () => {
  app.shared.set("isBigPromotion", "Y");
  storeSiteData();
  // Only the request for the switches is ended. The one for the pictures stays open, so the
  // switches must be stored without waiting for it.
  await world.sent.find(({ url }) => url.includes("switch"))?.fail({ reason: "timeout" });
  expect(["isBigPromotion", "caseServiceSwitch", "storePickUpSwitch"].map(app.shared.get)).toEqual(["N", "Y", "N"]);
  expect(world.asks("TdEvent")).toBe(1);
});

test("the start page turns the pick points on and leaves the stores' switch alone", async () => {
  app.shared.set("storePickUpSwitch", "Y");
  storeRootSiteData();
  await world.sent.find(({ url }) => url.includes("switch"))?.fail({ reason: "timeout" });
  // `storeCommonSwitches` doesn't touch `storePickUpSwitch`, so its "Y" survives a missing file,
  // which `storeSwitches` would turn into "N".
  expect(["pickUpPointSwitch", "storePickUpSwitch", "newMemberSwitch"].map(app.shared.get)).toEqual(["Y", "Y", "N"]);
});
