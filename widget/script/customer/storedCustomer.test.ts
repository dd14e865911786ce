/*
 * Checks that the values stored for a customer follow her from one token to the next, and reach
 * nobody else. The tests share one store, `shared`. Each starts with the first customer named as
 * the owner of the token "first", and with some values stored. `keepToken` then brings a new
 * token, which puts her values aside, and `name` plays the back end's answer, on which `keepOwner`
 * gives them back or drops them. The later tests cover a repeated token, a refusal, a late answer,
 * an owner who was never named, and a sign-out.
 */
import { beforeEach, expect, test, vi } from "vitest";
import { app } from "../app";
import { world } from "../app.fake";
import type { TokenOwner } from "../contracts/storage";
import { keepToken, leave, refused } from "../session";
import { keepOwner, storedCustomer } from "./storedCustomer";

// Vitest hoists this call above the imports, so `app` already comes from the fake module, the one
// that also gives `world`.
vi.mock("../app", () => import("../app.fake"));
const { shared } = app;

/**
 * The fingerprint is left out because `name` takes it from the stored token.
 */
type Answer = Omit<TokenOwner, "fingerprint">;

/**
 * Answers for the token that is stored at this moment, so the fingerprints agree and `keepOwner`
 * doesn't return early. Tests of a late answer have to call `keepOwner` themselves with an older
 * fingerprint.
 */
function name(answer: Answer): void {
  keepOwner(shared, { fingerprint: storedCustomer(shared)?.fingerprint ?? "", ...answer });
}

// The token has to come before `name`, since an owner is stored only for the token at hand. The
// phone number and the address are among the belongings that change hands; "arrData" is not, and
// serves as the value that must stay.
beforeEach(() => {
  world.forget();
  keepToken("first");
  name({ id: "anna" });
  shared.set("UserPhoneNumber", "her phone");
  shared.set("addressId", "12");
  shared.set("arrData", ["100105"]);
});

// Values come back only when the ids are equal. An owner without an id counts as somebody else, so
// the third case loses them as the second does.
test.each<[string, Answer, boolean]>([
  ["the same customer", { id: "anna" }, true],
  ["another customer", { id: "boris" }, false],
  ["somebody whom the back end doesn't name", { id: "" }, false],
])("after a new token of %s", (_, answer, kept) => {
  keepToken("second");
  // Stored after the new token, so it belongs to the new sign-in. `keepOwner` prefers a present
  // value to one put aside, and it has to survive all three answers.
  shared.set("memberid", "of the sign-in");
  // Nothing in this test has called `storedCustomer` since the new token, so the values must have
  // been put aside within `keepToken`.
  expect(shared.get("UserPhoneNumber")).toBeUndefined();

  name(answer);
  expect(shared.get("UserPhoneNumber")).toBe(kept ? "her phone" : undefined);
  expect(shared.get("addressId")).toBe(kept ? "12" : undefined);
  expect(shared.get("memberid")).toBe("of the sign-in");
  expect(shared.get("arrData")).toEqual(["100105"]);
  // What was put aside is removed whatever the answer, so a later sign-in can't bring it back.
  expect(shared.get("formerCustomer")).toBeUndefined();
});

test("a repeated token is no change, and a refusal takes only the credentials", () => {
  shared.set("accesstoken", "secret");
  shared.set("sid", "secret");
  // The same token gives the same fingerprint, so `storedCustomer` returns the stored owner and
  // moves nothing.
  keepToken("first");
  refused({ token: "first", at: Date.now() }, false);
  // The owner outlives the refusal, so that her next token can still be matched with her values.
  expect(storedCustomer(shared)?.id).toBe("anna");
  expect([shared.get("UserPhoneNumber"), shared.get("accesstoken"), shared.get("sid")]).toEqual([
    "her phone",
    undefined,
    undefined,
  ]);
});

test("the answer about a token that was replaced meanwhile gives nothing back", () => {
  keepToken("hers again");
  // Read before the next token comes: this is the fingerprint that the late answer will carry.
  const { fingerprint = "" } = storedCustomer(shared) ?? {};
  keepToken("his");
  // The id is that of the values put aside, yet the fingerprint is no longer the newest one.
  // `keepOwner` returns before it compares ids; otherwise her phone number would turn up under his
  // token.
  keepOwner(shared, { fingerprint, id: "anna" });
  expect(shared.get("UserPhoneNumber")).toBeUndefined();
});

test("what was stored under a token that expired before its owner was named doesn't go to the next customer", () => {
  keepToken("second");
  shared.set("memberid", "hers");
  // Stores an owner with an empty id. When the third token comes, "memberid" is therefore removed
  // without being put aside: there is no id by which it could be given back.
  name({ id: "", refused: true });
  keepToken("third");
  name({ id: "boris" });
  expect(shared.get("memberid")).toBeUndefined();
});

test("a sign-out leaves nothing of her, and what a visitor then chooses survives the sign-in", () => {
  leave();
  expect([shared.get("UserPhoneNumber"), storedCustomer(shared)]).toEqual([undefined, undefined]);
  // "storeCode" is one of the belongings, but after a sign-out no last customer is stored.
  // `storedCustomer` takes values away only from a last customer, so the visitor's choice stays in
  // place when the token comes.
  shared.set("storeCode", "9001");
  keepToken("second");
  name({ id: "boris" });
  expect(shared.get("storeCode")).toBe("9001");
});
