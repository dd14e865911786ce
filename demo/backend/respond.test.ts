/*
 * Sends requests through the whole back end and checks what belongs to no single topic: how
 * addresses are read, who counts as signed in, which world a request reaches and what an error
 * does. A Visitor stands for one browser, so two of them do not share changes. Some cases sign in
 * first, and the last one swaps a handler in a shared object and puts it back.
 */
import { expect, test, vi } from "vitest";
import type { ShippingAddress } from "../../widget/records/customer";
import { customerHandlers } from "./customers/handlers";
import { respond, worldCookie } from "./respond";
import { annasPhone, Visitor } from "./visitor";

test("the language stands anywhere in an address, and slashes may repeat", async () => {
  const visitor = new Visitor();
  for (const address of [
    "/ru/estore/product/i/product/spu/h5/query/M100101/ru_RU",
    "/ru/estore/ru_RU//product/i/product/spu/h5/query/M100101",
  ]) {
    const reply = await (await visitor.send(address, "GET")).json();
    expect(reply).toMatchObject({ success: true, resp: [{ summary: { productCode: "M100101" } }] });
  }
});

test("a page of the web shop tells its name, an operation that nobody serves is status 404", async () => {
  const visitor = new Visitor();
  const page = await visitor.send("/ru/estore/product?h5Flag=true&type=ios/home/<b>", "GET");
  // The name from the address comes back with its angle brackets escaped, so it cannot become
  // markup in the page.
  expect(await page.text()).toContain("/home/&#60;b&#62;");
  expect((await visitor.call("guessYour", { body: {} })).status).toBe(404);
});

test.each(["", "undefined", "made-up"])("a caller with the token %j is signed out", async (token) => {
  const visitor = new Visitor();
  const headers = { Authorization: `bearer${token}` };
  expect((await visitor.call("choiceAddress", { headers })).status).toBe(401);
  const user = await visitor.call("getUserId", { headers });
  // No token at all means a guest, who gets an empty id; a token that nobody holds is an error.
  // The message list answers both alike.
  if (token) expect(user.status).toBe(401);
  else expect(await user.json()).toMatchObject({ userId: "" });
  expect(await (await visitor.call("siteMsgList", { headers })).json()).toMatchObject({ success: true, resp: [] });
});

test("a signed-out token is worth nothing, another one of the same customer goes on", async () => {
  // Revoking ends this token, yet the customer stays, and signing in again gives a token that
  // works.
  const phone = await new Visitor().signIn(annasPhone);
  await phone.call("revokeToken", { body: {} });
  expect((await phone.call("choiceAddress")).status).toBe(401);
  await phone.signIn(annasPhone);
  expect((await phone.call("choiceAddress")).status).toBe(200);
});

test("each browser has a world of its own", async () => {
  const [one, other] = [await new Visitor().signIn(annasPhone), await new Visitor().signIn(annasPhone)];
  await one.ask("deleteAddress", undefined, "6002");
  const books = [one, other].map((visitor) => visitor.ask<ShippingAddress>("choiceAddress"));
  // The deletion shows in the first world alone: 4 addresses there, still 5 in the other.
  expect((await Promise.all(books)).map(({ total }) => total)).toEqual([4, 5]);

  const first = await respond(new Request("http://shop/demo/state"));
  expect(first.headers.get("Set-Cookie")).toMatch(/^world=/);
  // A request that already names a world needs no new cookie.
  expect(worldCookie(new Request("http://shop/", { headers: { Cookie: "a=b; world=1234" } }))).toBeUndefined();
});

test("an error in a handler is status 500, and the next request is served", async () => {
  const visitor = new Visitor();
  const { getUserId } = customerHandlers;
  const log = vi.spyOn(console, "error").mockImplementation(() => {});
  // Works because handlers are looked up at each request, not copied at the start. It must be
  // restored below, as the object is shared.
  customerHandlers.getUserId = () => {
    throw new Error("broken");
  };
  expect((await visitor.call("getUserId")).status).toBe(500);
  expect(log).toHaveBeenCalledOnce();
  customerHandlers.getUserId = getUserId;
  log.mockRestore();
  expect((await visitor.call("getUserId")).status).toBe(200);
});
