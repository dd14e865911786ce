/*
 * Plays through the member service as a shop's client would: signing in by password or code,
 * passing the slider, asking for codes and meeting an overload. Requests are signed and passwords
 * digested with the widget's own functions, so client and service are checked against each other.
 * A step that depends on an earlier one must use the same `Visitor`, since keys and codes are
 * remembered between its calls.
 */
import { expect, test } from "vitest";
import { sliderpass } from "../../../widget/shop/account/codeForm/sliderpass";
import { buildSign, codeDigest, md5Sign } from "../../../widget/shop/account/digests";
import { setting } from "../../settings";
import type { EndpointKey } from "../operations";
import { Visitor } from "../visitor";

const time = "1700000000";
/**
 * The signature covers the platform, the address and the time, so changing any one of them without
 * signing again makes it wrong.
 */
const signed = {
  platform: "android",
  macAddress: "",
  time,
  sign: buildSign("android", "", time, setting("SHOP_MEMBER_APP_SECRET")),
};
const login = (password: string) => ({
  userName: "+79123456789",
  password: md5Sign(password, setting("SHOP_PASSWORD_SALT")),
});

test("a password opens a session of the shop", async () => {
  const visitor = new Visitor();
  const reply = await visitor.call("pswLogin", { headers: signed, body: login("secret1") });
  expect(await reply.json()).toMatchObject({ result: 0, userInfo: { memberid: "900001" } });

  // The token from the sign-in header must open a call of the shop itself, which shows that the
  // session is known outside the member service.
  const headers = { Authorization: `bearer${reply.headers.get("ec_token")}` };
  expect(await (await visitor.call("getUserId", { headers })).json()).toMatchObject({ mobileNumber: "+79123456789" });
});

// The second case keeps the right password but alters the time after signing. The signature is
// checked before the password, hence 403 and not 109.
test.each([
  ["a wrong password", signed, "secret2", 109],
  ["a wrong signature", { ...signed, time: "1700000001" }, "secret1", 403],
])("%s opens none", async (_, headers, password, result) => {
  const reply = await new Visitor().call("pswLogin", { headers, body: login(password) });
  expect(await reply.json()).toMatchObject({ result });
  expect(reply.headers.get("ec_token")).toBeNull();
});

test("some numbers have to pass a slider", async () => {
  const ask = (phone: string) => new Visitor().call("getcaptcha", { headers: signed, body: { phone } });
  expect((await ask("+79123456780")).headers.has("slider")).toBe(true);
  expect((await ask("+79123456789")).headers.has("slider")).toBe(false);
});

const ask = async (visitor: Visitor, key: EndpointKey, body: object) =>
  (await visitor.call(key, { headers: signed, body })).json();

type Drag = Parameters<typeof sliderpass>[0];

/**
 * Only the horizontal places vary; time, height and the other measures stay fixed, so a different
 * result comes from the path alone.
 */
const along = (...places: number[]): Drag => ({
  beganAt: 1000,
  endedAt: 2000,
  left: 24,
  width: 342,
  points: places.map((x) => [x, 200]),
});

// The optional last value replaces the key that was issued, so a drag that passes under its own
// key fails under another.
test.each<[string, Drag, number, string?]>([
  ["a drag", along(44, 150, 330), 200],
  ["a jump", along(44, 330), 651],
  ["one that stops short", along(44, 150, 300), 651],
  ["one that begins beside the knob", along(100, 150, 330), 651],
  ["a drag under another key", along(44, 150, 330), 651, "0".repeat(32)],
])("the slider's proof of %s", async (_, drag, result, otherKey) => {
  const visitor = new Visitor();
  const phone = "+79123456780";
  const { key } = await ask(visitor, "getcaptcha", { phone });
  const check = () => ask(visitor, "checkhk", { phone, sliderpass: sliderpass(drag, otherKey ?? key) });
  expect(await check()).toMatchObject({ result });
  // The first try uses up the key whether it passed or not, so the second finds none and gets 600.
  expect(await check()).toMatchObject({ result: 600 });
  // Only a passed slider lets this number ask for a code; after a failed one the service answers
  // 119.
  const sms = await ask(visitor, "getvalidatecode", { phoneNum: phone, type: 5 });
  expect(sms).toMatchObject({ result: result === 200 ? 0 : 119 });
});

test("a code serves its own purpose, once", async () => {
  const visitor = new Visitor();
  const phone = "+79123456789";
  await ask(visitor, "getvalidatecode", { phoneNum: phone, type: 5 });
  const [code = ""] = await visitor.panel("sms", {});
  const digest = codeDigest(code);
  const results = [
    await ask(visitor, "forgetPassword", { userName: phone, validateCode: digest, password: "x" }),
    await ask(visitor, "codeLogin", { phone, verifyCode: digest }),
    await ask(visitor, "codeLogin", { phone, verifyCode: digest }),
  ];
  // The code was sent for signing in, so recovery refuses it with 102. That failed try does not
  // use it up: the first sign-in succeeds, and only the second finds it spent.
  expect(results.map(({ result }) => result)).toEqual([102, 0, 102]);
});

test("overload is told in a header, or by the status", async () => {
  const visitor = new Visitor();
  const overloaded = async (to: string) => {
    await visitor.panel("change", { what: "outage", id: "busy", to });
    return visitor.call("pswLogin", { headers: signed, body: login("secret1") });
  };
  expect((await overloaded("header")).headers.get("Ec-Over-Limit")).toBe("503");
  expect((await overloaded("status")).status).toBe(503);
  // The last change ends the outage, and the same sign-in works again.
  expect((await overloaded("")).headers.has("ec_token")).toBe(true);
});
