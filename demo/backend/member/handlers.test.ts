import { expect, test } from "vitest";
import { buildSign, md5Sign } from "../../../widget/shop/account/digests";
import { setting } from "../../settings";
import { Visitor } from "../visitor";

const time = "1700000000";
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

  const headers = { Authorization: `bearer${reply.headers.get("ec_token")}` };
  expect(await (await visitor.call("getUserId", { headers })).json()).toMatchObject({ mobileNumber: "+79123456789" });
});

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

test("overload is told in a header, or by the status", async () => {
  const visitor = new Visitor();
  const overloaded = async (to: string) => {
    await visitor.panel("change", { what: "outage", id: "busy", to });
    return visitor.call("pswLogin", { headers: signed, body: login("secret1") });
  };
  expect((await overloaded("header")).headers.get("Ec-Over-Limit")).toBe("503");
  expect((await overloaded("status")).status).toBe(503);
  expect((await overloaded("")).headers.has("ec_token")).toBe(true);
});
