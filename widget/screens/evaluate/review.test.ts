/*
 * Checks which answer is asked for first and when the wearer's sex counts, on drafts that differ
 * only in these two.
 */
import { expect, test } from "vitest";
import { type Draft, firstGap, namesSex } from "./review";

/**
 * Complete although two answers are 0, so a check that takes 0 for missing would fail.
 */
const all = { score: 4, sizeScore: 0, fabricScore: -2, designScore: 2, workmanshipScore: 0 };
const draft = (answers: Draft["answers"], sex = ""): Draft => ({
  answers,
  comment: "Хорошо",
  wearer: { sex, ageGroup: "", userHeight: "", userWeight: "", shoeSize: "" },
});

// In the last case the untouched second card is skipped, yet the gap keeps its place 2.
test.each([
  [[{}, {}], { card: 0, row: "score" }],
  [[{}, all], undefined],
  [[{ score: 5 }], { card: 0, row: "sizeScore" }],
  [[{ score: 5, sizeScore: 0 }], { card: 0, row: "fabricScore" }],
  [[all, {}, { designScore: -2 }], { card: 2, row: "score" }],
])("cards with the answers %j lack %j", (cards, gap) => {
  expect(firstGap(cards.map((answers) => draft(answers)))).toEqual(gap);
});

test("the wearer's sex counts on a card that is sent, and one is enough", () => {
  expect(namesSex([draft(all), draft({}, "Женский")])).toBe(false);
  expect(namesSex([draft(all), draft(all, "Мужской")])).toBe(true);
});
