/*
 * Runs polling against a scripted back end and compares the order of its calls with an expected
 * story. The answers are used up one by one, and questions, pauses and endings go into one shared
 * list, so the text shows how they interleave. The first table runs sequences one after the other,
 * the second runs two at once.
 */
import { expect, test } from "vitest";
import { polling } from "./polling";

function backEnd(answers: (boolean | undefined)[]) {
  const story: string[] = [];
  const poll = polling({
    async isPaid() {
      story.push("ask");
      // Once the list is used up, shift gives undefined, which polling takes as no answer.
      return answers.shift();
    },
    pause() {
      story.push("pause");
      // A real timer, so that a second sequence can go on while the first one waits.
      return new Promise((resolve) => setTimeout(resolve));
    },
    paid: () => story.push("paid"),
    failed: () => story.push("failed"),
  });
  return { poll, story: () => story.join(" ") };
}

test.each([
  ["paid at once", [true], 1, "ask paid"],
  ["paid a little later", [false, true], 1, "ask pause ask paid"],
  ["a failure starts the count anew", [false, false, false, true], 2, "ask pause ask failed ask pause ask paid"],
  ["a lost answer keeps the count", [false, undefined, false], 2, "ask pause ask ask failed"],
])("%s", async (_, answers, sequences, told) => {
  const { poll, story } = backEnd(answers);
  for (let left = sequences; left > 0; left--) await poll();
  expect(story()).toBe(told);
});

// Both first answers are false: one sequence counts 1 and pauses, the other counts 2 and tells the
// failure. The paused one then gets `last`.
test.each([
  ["tell a failure once", false, "ask ask pause failed ask"],
  ["still find a late payment", true, "ask ask pause failed ask paid"],
])("two sequences side by side %s", async (_, last, told) => {
  const { poll, story } = backEnd([false, false, last, false]);
  await Promise.all([poll(), poll()]);
  expect(story()).toBe(told);
});
