/** Frame and window together: what the one holds, and what the other then does with a tap on the way back. */
import { beforeEach, expect, test, vi } from "vitest";
import { world } from "./app.fake";
import { longestRequest, longestWait } from "./oneRequest";
import { goBack } from "./page/wayBack";
import { requireSignIn } from "./session";
import { beforeLeaving, withoutWayBack } from "./withoutWayBack";

// Vitest lifts these mocks above the imports, so the guards already load with the fake app.
vi.mock("./app", () => import("./app.fake"));
// Without a real cover, whileCovered just runs the write and uncovering does nothing; only the
// count and its messages are under test.
vi.mock("./page/loadingCover", () => ({ coverPage: () => () => {}, whileCovered: (work: () => unknown) => work() }));

/**
 * Must outlast the timer without delay in which a finished write lowers its count.
 */
const aMoment = () => new Promise((resolve) => setTimeout(resolve, 5));
const left = vi.fn();
beforeEach(() => void left.mockClear());

/** Starts a write, and gives its answer. */
async function start(guard: typeof withoutWayBack): Promise<() => Promise<unknown>> {
  // Does nothing until the guard calls the write, whose promise then puts its own resolve here.
  let answer = () => {};
  const written = guard(
    () =>
      new Promise<void>((resolve) => {
        answer = resolve;
      }),
  );
  await aMoment();
  return () => {
    answer();
    // The wait comes after the write has settled, because only then is the timer set that lowers
    // the count.
    return written.then(aMoment);
  };
}

test("overlapping writes hold the way back until the last has ended", async () => {
  const [first, second] = [await start(withoutWayBack), await start(withoutWayBack)];
  await first();
  // One of two writes is still open, so this tap is dropped and not kept: the end of the second
  // write doesn't carry it out either.
  goBack(left);
  await second();
  expect(left).not.toHaveBeenCalled();
  goBack(left);
  expect(left).toHaveBeenCalledOnce();
});

test("a tap during a silent save is carried out after it, once", async () => {
  const saved = await start(beforeLeaving);
  goBack(left);
  goBack(left);
  await aMoment();
  expect(left).not.toHaveBeenCalled();
  await saved();
  expect(left).toHaveBeenCalledOnce();
});

test("behind a silent save that hangs the later ones still go out, and then nobody waits any longer", async () => {
  const hangs = await start(beforeLeaving);
  const behind = await start(beforeLeaving);
  vi.useFakeTimers();
  goBack(left);
  await vi.advanceTimersByTimeAsync(longestRequest / 2);
  goBack(left);
  await vi.advanceTimersByTimeAsync(longestRequest / 2);
  // Not awaited: the moment it waits for runs on the fake clock, which only the next line moves
  // on.
  hangs();
  await vi.advanceTimersByTimeAsync(1000);
  expect(left).not.toHaveBeenCalled();
  // Since the first tap longestWait plus 1000 ms have now passed, and the second save still has no
  // answer.
  await vi.advanceTimersByTimeAsync(longestWait - longestRequest);
  expect(left).toHaveBeenCalledOnce();
  vi.useRealTimers();
  // Ends the second save, so that its count doesn't reach into the next test.
  behind();
});

test("a write that waits for a sign-in holds nobody", async () => {
  const written = await start(withoutWayBack);
  // The write still counts as one, but the way back is held only while no sign-in is asked for.
  requireSignIn();
  await aMoment();
  goBack(left);
  expect(left).toHaveBeenCalledOnce();
  await world.happens("onResume");
  await written();
});

test("a frame that starts anew during a write frees its window", async () => {
  await start(withoutWayBack);
  // The next import gets a fresh module whose count is zero, and which sends popClose on loading,
  // though the old write never ends.
  vi.resetModules();
  await import("./withoutWayBack");
  await aMoment();
  goBack(left);
  expect(left).toHaveBeenCalledOnce();
});
