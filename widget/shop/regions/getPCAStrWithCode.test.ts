/*
 * Checks that codes become names in the app's language, run together without a space; `ru_RU` gets
 * the traditional Chinese ones.
 */
import { expect, test, vi } from "vitest";
import { app } from "../../script/app.fake";
import { getPCAStrWithCode } from "./getPCAStrWithCode";

vi.mock("../../script/app", () => import("../../script/app.fake"));

test.each([
  ["ru_RU", "香港香港島中西區"],
  ["zh_CN", "香港香港岛中西区"],
  ["en_GB", "Hong KongHong Kong IslandCentral and Western"],
])("in %s codes become names; codes of Russian addresses none", (language, names) => {
  app.texts.set("language", language);
  expect(getPCAStrWithCode(["810000", "810100", "810101"])).toBe(names);
  // Neither code is among the packaged regions, so each adds an empty string.
  expect(getPCAStrWithCode(["77", "7700000000000"])).toBe("");
});
