/*
 * Checks how the owner of a new token is looked up, with a fake app whose queued requests each
 * test answers or fails by hand. The table runs through lost answers and refusals; the last test
 * covers a stored customer whose token is gone.
 */
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import type { HttpFailure } from "../../../runtime";
import { app } from "../app";
import { world } from "../app.fake";
import { testjiami } from "../cipher";
import { identifyCustomer } from "./identify";

vi.mock("../app", () => import("../app.fake"));

beforeEach(() => {
  vi.useFakeTimers({ shouldAdvanceTime: true, advanceTimeDelta: 1 });
  world.forget();
});
afterEach(() => void vi.useRealTimers());

const offline: Partial<HttpFailure> = { reason: "offline" };

test.each<[string, Partial<HttpFailure>[], object]>([
  ["named at once", [], { id: "anna" }],
  ["named after a lost answer", [offline], { id: "anna" }],
  ["not named in two tries", [offline, offline], { id: "" }],
  ["refused", [{ status: 401 }], { id: "", refused: true }],
  ["refused after a lost answer", [offline, { status: 401 }], { id: "", refused: true }],
])("the owner of a token is %s", async (name, failures, owner) => {
  app.shared.set("ectoken", testjiami(name) ?? "");
  identifyCustomer();
  for (const failure of failures) {
    await world.sent.shift()?.fail(failure);
    // Lets the one-second pause before the second try run out, so that the next round finds a
    // request to settle.
    await vi.advanceTimersByTimeAsync(1000);
  }
  // After a 401 or two lost answers nothing is queued, so `?.` skips this.
  await world.sent.shift()?.answer({ userId: "anna" });
  expect(app.shared.get("customer")).toMatchObject(owner);
  expect(world.sent).toEqual([]);
});

test("a token that is gone again belongs to nobody known, and is not asked for", async () => {
  app.shared.set("customer", { fingerprint: "of a refused token" });
  identifyCustomer();
  // No time need pass: this only lets the pending promises settle.
  await vi.advanceTimersByTimeAsync(0);
  expect(app.shared.get("customer")).toEqual({ fingerprint: "of a refused token", id: "" });
  expect(world.sent).toEqual([]);
});
