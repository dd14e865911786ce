/*
 * Checks which source names a label: our own texts, the custom marks or the usual ones.
 */
import { expect, test } from "vitest";
import { labelText } from "./labelText";

/**
 * "none" is null among the custom marks: the key is there, so the usual name isn't tried and the
 * text is empty. "constructor" is merely inherited, which doesn't count.
 */
const config = JSON.parse(`{
  "customCornerMarks": { "both": { "name": "custom" }, "none": null, "new_product": { "name": "custom" } },
  "cornerMark": { "both": { "name": "usual" }, "none": { "name": "usual" }, "one": { "name": "usual" } }
}`);

test.each([
  ["new_product", "Новинка"],
  ["both", "custom"],
  ["one", "usual"],
  ["none", ""],
  ["constructor", ""],
])("the label %s reads %j", (label, text) => {
  expect(labelText(label, config)).toBe(text);
});
