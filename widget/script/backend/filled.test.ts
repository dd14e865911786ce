/*
 * Each row sends one kind of reply through `filled` with the same defaults and compares the
 * outcome deeply.
 */
import { expect, test } from "vitest";
import { filled } from "./filled";

/**
 * The element in `rows` is a pattern: `{}` becomes `{ stock: NaN }`, while a sent 0 stays 0.
 */
const blank = { id: "", price: { sum: 0 }, rows: [{ stock: Number.NaN }] };
const empty = { id: "", price: { sum: 0 }, rows: [] };

test.each([
  ["nothing", undefined, empty],
  ["no record", "<!doctype html>", empty],
  ["nulls", { id: null, price: null, rows: null }, empty],
  ["other kinds", { id: {}, price: { sum: "" }, rows: "none" }, empty],
  ["numbers and texts mixed up", { id: 7, price: { sum: "12.50" } }, { id: "7", price: { sum: 12.5 }, rows: [] }],
  ["gaps in a list", { rows: [{}, null, { stock: 0 }] }, { ...empty, rows: [{ stock: Number.NaN }, { stock: 0 }] }],
  ["more than is known", { more: [1] }, { ...empty, more: [1] }],
])("%s", (_, sent, read) => {
  expect(filled(blank, sent)).toEqual(read);
});
