/*
 * Drives `newDataRequest`, `latest` and `inOrder` against a fake app whose `world` records
 * requests, toasts, alerts and host calls. A test starts requests, settles them by hand in an
 * order of its choice, and then checks the replies and what was shown. The modules are loaded
 * once, so their state outlives a test; the outer `beforeEach` clears the records between tests,
 * not every flag inside the modules.
 */
import { beforeEach, describe, expect, test, vi } from "vitest";
import { world } from "../app.fake";
import { handPageOver } from "../customer/pageOwner";
import { keepOwner, storedCustomer } from "../customer/storedCustomer";
import * as api from "./endpoints";
import { inOrder, latest, newDataRequest } from "./requests";

vi.mock("../app", () => import("../app.fake"));
vi.mock("../page/lostScripts", () => ({}));
/**
 * `vi.mock` factories are lifted above the imports, so what they share must be lifted too; a plain
 * constant would not be initialised yet.
 */
const cover = vi.hoisted(() => ({ wanted: new Set<object>() }));
vi.mock("../page/loadingCover", () => ({
  coverPage() {
    // A fresh object for each cover lets the set count overlapping ones, and releasing one twice
    // can't remove another's.
    const mine = {};
    cover.wanted.add(mine);
    return () => cover.wanted.delete(mine);
  },
}));
const covered = () => cover.wanted.size > 0;

const { app } = await import("../app");
const { shared } = app;

/** The host's answer, and then the back end's word on whose token that is. */
async function signIn(token: string, id = "anna"): Promise<void> {
  await world.happens("LoginSuccess", { ectoken: token, env: "idc" });
  const owner = { fingerprint: storedCustomer(shared)?.fingerprint ?? "", id };
  // The owner is stored before `customerKnown` goes out, so whoever hears the event finds it in
  // `shared`.
  keepOwner(shared, owner);
  await world.happens("customerKnown", owner);
}
/**
 * Counts from 0 in the order of sending. While the customer is the same, `newDataRequest` reaches
 * `app.http` without waiting, so its request can be fetched here at once.
 */
const request = (at: number) => {
  const sent = world.sent[at];
  if (!sent) throw new Error(`No request ${at}`);
  return sent;
};

const done = { success: true, resp: [], msg: "", msgCode: "", total: 0 };

const comeBack = async () => {
  await world.happens("disappear");
  await world.happens("appear");
};

beforeEach(async () => {
  await comeBack();
  // Comes after `comeBack()`, so that whatever those two events set off is forgotten as well.
  world.forget();
  cover.wanted.clear();
  handPageOver();
});

test.each([".", ".."])("the promo code %s is not sent: it would name another operation", async (path) => {
  expect(await newDataRequest(api.exchangeCoupon, { path })).toBeUndefined();
  expect(world.sent).toEqual([]);
});

describe("the cover", () => {
  test("stays until the last of several answers", async () => {
    newDataRequest(api.cart);
    newDataRequest(api.isFavorite);
    // The second request is settled first: two covers become one, and the failure of the other
    // takes off the last.
    await request(1).answer(done);
    expect(covered()).toBe(true);
    await request(0).fail({ reason: "timeout" });
    expect(covered()).toBe(false);
  });

  test("stays when a request without one is answered", async () => {
    newDataRequest(api.productInsert);
    newDataRequest(api.expressFee, { overlay: "none" });
    await request(1).answer(done);
    expect(covered()).toBe(true);
  });
});

test.each([
  ["no reply", { reason: "offline" }],
  ["a time-out", { reason: "timeout" }],
  ["status 500", { status: 500 }],
  ["no JSON", { status: 200, reason: "form", text: '{"phone":"9123456789' }],
] as const)("%s gives one toast, one report without query or body, and nothing else", async (_, failure) => {
  const reply = newDataRequest(api.promotionList, { path: "u1", query: { phone: "9123456789" } });
  // The last row's `text` holds the phone number too; `reportFailure` passes on only `status` and
  // `reason`, so it must not turn up in the report.
  await request(0).fail(failure);
  expect(await reply).toBeUndefined();
  expect(world.toasts).toEqual(["Ошибка запроса"]);
  expect(world.asked).toHaveLength(1);
  expect(world.asked[0]).toMatchObject({
    request: "TdEvent",
    payload: { eventId: "400000", parames: { url: expect.stringMatching(/optionByProductCode\/ru_RU$/) } },
  });
  expect(JSON.stringify(world.asked)).not.toContain("9123456789");
});

test.each([
  [null, undefined],
  [[], undefined],
  [{ resp: [] }, undefined],
  [{ success: true, resp: { orderId: "1" } }, undefined],
  [{ success: true, resp: null }, done],
  [{ success: true }, done],
  [
    { success: false, resp: null, msg: null },
    { ...done, success: false },
  ],
] as const)("the reply %j is read as %j", async (body, read) => {
  // With the default "toast" the refusal in the last row would be shown and give `undefined`, just
  // like a malformed reply.
  const reply = newDataRequest(api.toFormalOrder, { refused: "return" });
  await request(0).answer(body);
  expect(await reply).toEqual(read);
  expect([world.toasts.length, world.asks("TdEvent")]).toEqual(read ? [0, 0] : [1, 1]);
});

test("a refusal is shown, or left to the caller", async () => {
  const refusal = { success: false, resp: [], msg: "Нет в наличии", msgCode: "X", total: 0 };
  const shown = newDataRequest(api.productInsert);
  const returned = newDataRequest(api.productInsert, { refused: "return" });
  await request(0).answer(refusal);
  await request(1).answer(refusal);
  expect(await shown).toBeUndefined();
  expect(await returned).toEqual(refusal);
  expect(world.toasts).toEqual(["Нет в наличии"]);
});

describe("a customer", () => {
  beforeEach(() => signIn("old"));

  test("whose token the host renews: the refused request goes out again, covered all the time, and once", async () => {
    const reply = newDataRequest(api.vornPayOrder);
    expect(request(0).headers?.Authorization).toBe("bearerold");
    await request(0).fail({ status: 401 });
    // The first call awaits the repeated one inside its `catch`, so its `finally` lifts the cover
    // only after both have ended.
    expect(covered()).toBe(true);
    await signIn("new");
    expect(request(1).headers?.Authorization).toBe("bearernew");
    expect(request(1).url).toContain(`access_token=${encodeURIComponent(shared.get("ectoken") ?? "")}`);
    expect(covered()).toBe(true);
    // The repeat runs with `again` false: a second 401 gives `undefined` instead of a third
    // request, and an ended session skips both toast and report.
    await request(1).fail({ status: 401 });
    expect(await reply).toBeUndefined();
    expect([covered(), world.sent.length, world.toasts, world.asks("TdEvent")]).toEqual([false, 2, [], 0]);
  });

  test("whom another one follows: nothing is sent in their name", async () => {
    await world.happens("LoginSuccess", { ectoken: "new", env: "idc" });
    // Held back at `sameCustomer()` while the token's owner is unknown; the next one is held
    // because the owner is now somebody else.
    newDataRequest(api.productInsert);
    await signIn("new", "boris");
    newDataRequest(api.productInsert);
    expect(world.sent).toEqual([]);
  });

  test("whom another one follows: a late answer reaches nobody", async () => {
    const heard = vi.fn();
    newDataRequest(api.cart).then(heard);
    // What the test before held back goes out here too.
    const sent = world.sent.find(({ url }) => url.includes(api.cart.path));
    expect(sent).toBeDefined();
    // The owner changes between sending and answering, so it is the second check, after
    // `app.http`, that keeps the answer back.
    await signIn("new", "boris");
    await sent?.answer(done);
    expect(heard).not.toHaveBeenCalled();
  });
});

describe("the member service", () => {
  const member = () => newDataRequest(api.pswLogin, { reply: "full", auth: false });

  // `overLimitShown` is never reset, so the marked replies must come first and no earlier test may
  // provoke one. The two of them give one alert, and status 503 ignores the flag and gives the
  // second; each alert closes the window once.
  test("is over its limit: said once a page for a marked reply, each time for status 503", async () => {
    const replies = [member(), member(), member()];
    await request(0).answer({}, { "ec-over-limit": "503" });
    await request(1).answer({}, { "ec-over-limit": "503" });
    expect(world.alerts).toHaveLength(1);
    await request(2).fail({ status: 503 });
    expect([world.alerts.length, world.closed]).toEqual([2, 2]);
    expect(await Promise.all(replies)).toEqual([undefined, undefined, undefined]);
  });

  test("refuses a password: nobody is asked to sign in", async () => {
    member();
    // Without `auth`, a 401 to a "full" request does not end the session, and `showFailure`
    // returns before toast and report.
    await request(0).fail({ status: 401 });
    expect([world.asked, world.toasts]).toEqual([[], []]);
  });
});

test("an overtaken reply is dropped", async () => {
  const newest = latest();
  const first = newest(newDataRequest(api.searchStoreNameList));
  const second = newest(newDataRequest(api.searchStoreNameList));
  // The newer request is answered first, yet the older reply that arrives last still gives
  // `undefined`.
  await request(1).answer({ ...done, total: 2 });
  await request(0).answer({ ...done, total: 1 });
  expect(await Promise.all([first, second])).toEqual([undefined, { ...done, total: 2 }]);
});

test("writes wait for one another, and a failed one does not hold up the next", async () => {
  const write = inOrder();
  const written = [write(() => newDataRequest(api.updateAGood)), write(() => newDataRequest(api.updateAGood))];
  // `inOrder` starts even the first write through `then`, so nothing is sent until the promise
  // queue has had a turn.
  await Promise.resolve();
  expect(world.sent).toHaveLength(1);
  await request(0).fail({ reason: "offline" });
  await request(1).answer(done);
  expect(await Promise.all(written)).toEqual([false, true]);
});
