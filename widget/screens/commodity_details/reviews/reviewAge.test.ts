/*
 * Checks the texts for a review's age at the edges between them.
 */
import { expect, test } from "vitest";
import { reviewAge } from "./reviewAge";

/**
 * A review from 23:05 the evening before is under two hours old, yet reads as a day.
 */
const justAfterMidnight = new Date(2026, 8, 20, 0, 30).getTime();

test.each([
  [0, "23:05:09"],
  [1, "День назад"],
  [2, "День назад"],
  [3, "Три дня назад"],
  [13, "Неделю назад"],
  [30, "Месяц назад"],
  [179, "Три месяцв назад"],
  [180, "Полгода назад"],
  [-1, "23:05:09"],
  [-5, "Пять дней назад"],
])("late in the evening %i days ago reads %s", (days, text) => {
  // Date carries days below 1 into earlier months; negative ages lie ahead.
  expect(reviewAge(new Date(2026, 8, 20 - days, 23, 5, 9).getTime(), justAfterMidnight)).toBe(text);
});
