/*
 * Checks that a plain relative path comes back split at its slashes, and that the listed other
 * inputs give undefined.
 */
import { expect, test } from "vitest";
import { areaTipPath } from "./areaTipPath";

test("a plain relative path is followed", () => {
  expect(areaTipPath("tips/area_1.json")).toEqual(["tips", "area_1.json"]);
});

test.each([
  undefined,
  "",
  "/a.json",
  "../a.json",
  "a/../../b",
  "//host/a",
  "https://host/a",
  "a\\b",
  "%2e%2e/a",
  "a?b",
])("%j is not", (path) => expect(areaTipPath(path)).toBeUndefined());
