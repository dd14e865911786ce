/*
 * Checks what the host is asked when a product is shared, with a fake in place of the app.
 */
import { beforeEach, expect, test, vi } from "vitest";
import { world } from "../../../script/app.fake";
import { share } from "./share";

vi.mock("../../../script/app", () => import("../../../script/app.fake"));
// The shared addresses are made whole with this origin.
vi.stubGlobal("location", { origin: "https://shop.example" });
// All cases use the same fake, so its record is emptied before each.
beforeEach(() => world.forget());

test.each([
  ["facebookapp", 0, []],
  ["weiBo", "3", []],
  ["lineapp", "5", [{ event: "socialSharing", eventAction: "line", eventLabel: "M1:Шарф" }]],
] as const)("%s goes out as type %o, after its report", async (channel, type, reports) => {
  await share(channel, { productCode: "M1", name: "Шарф" });
  const shared = { type, spu: "M1", shareURL: expect.stringMatching(/\w\/product\?pid=M1$/) };
  // The order counts: a report comes before the share.
  expect(world.asked.map(({ payload }) => payload)).toMatchObject([...reports, shared]);
  expect(world.toasts).toEqual([]);
});
