/*
 * Tests the deposit order from the request it sends to the window it opens. The fake `app` records
 * requests in `world.sent`; each test answers the recorded one by hand and then looks at what was
 * opened or shown.
 */
import { expect, test, vi } from "vitest";
import type { PresaleInfo } from "../../records/goods";
import { app, world } from "../../script/app.fake";
import { payPay } from "./payPay";

vi.mock("../../script/app", () => import("../../script/app.fake"));
vi.mock("../../script/page/loadingCover", () => ({ coverPage: () => () => {} }));
vi.mock("../../script/page/lostScripts", () => ({}));

/**
 * Size M has a deposit of its own, 150; any other size falls back to the product's 100.
 */
const terms = { preSaleId: "81", spuEarnest: 100, skuInfo: [{ skuCode: "M", skuEarnest: 150 }] } as PresaleInfo;
const resp = [{ tempIds: ["7"] }];

test.each([
  ["EXPRESS", "M", 150, [["order_details_ems_win", { resp, source: 3 }]]],
  ["PICKUP", "S", 100, []],
] as const)("a deposit for %s of %s costs %i", async (distribution, productId, price, opened) => {
  world.forget();
  const open = vi.fn();
  Object.assign(app, { open });
  // Not awaited, because the promise can't finish before the request is answered below; the
  // request itself must be recorded by the next line.
  payPay({ productCode: "M1", productId, quantity: 2, distribution, store: "" }, terms);
  const [sent] = world.sent;
  expect(sent?.body).toMatchObject({ map: { fromSiteId: "", products: [{ price, presaleActivityId: "81" }] } });
  // The field that `buyNowOrder` calls `formSiteId` must go out as `fromSiteId` only.
  expect(sent?.body).not.toHaveProperty("map.formSiteId");
  await sent?.answer({ success: true, resp });
  expect(open.mock.calls).toEqual(opened);
});

test("without a temporary order no confirmation opens", async () => {
  world.forget();
  const open = vi.fn();
  Object.assign(app, { open });
  // Sent by courier, the one way that can open a window, so only the missing order keeps it shut
  // here.
  payPay({ productCode: "M1", productId: "M", quantity: 1, distribution: "EXPRESS", store: "" }, terms);
  await world.sent[0]?.answer({ success: true, resp: null });
  expect(open).not.toHaveBeenCalled();
  expect(world.toasts).toEqual(["Ошибка запроса"]);
});
