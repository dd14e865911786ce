/**
 * A page is not left while a write runs whose result the page beneath needs: nobody would hear the answer. The frame
 * counts its writes here, and tells its window, which owns the way back (`page/wayBack.ts`).
 */
import { computed, effect, signal } from "@preact/signals";
import { app } from "./app";
import { coverPage, whileCovered } from "./page/loadingCover";
import { signInAsked } from "./session";

const holds = signal(0);
const silentSaves = signal(0);

// The way back is free while a sign-in is asked for: the host may never answer.
const held = computed(() => holds.value > 0 && !signInAsked.value);
const saving = computed(() => silentSaves.value > 0 && !signInAsked.value);

// Both are also sent when the page starts, so a frame that was reloaded during a write frees its window.
effect(() => app.messages.send(held.value ? "popOpen" : "popClose"));
effect(() => app.messages.send("silentSave", saving.value));

// The customer has tapped the way back during a silent save: the cover shows why the page is still there.
app.messages.on("waitingToLeave", () => {
  if (!saving.peek()) return;
  const uncover = coverPage();
  const stop = effect(() => {
    if (saving.value) return;
    uncover();
    stop();
  });
});

async function counted<T>(writes: typeof holds, write: () => Promise<T>): Promise<T> {
  writes.value++;
  try {
    return await write();
  } finally {
    // The caller first gets to tell the other pages of the result, or to start its next write.
    setTimeout(() => writes.value--);
  }
}

/** Covers the page and takes the way back away until the write has ended. Ask the customer before it, not within. */
export const withoutWayBack = <T>(write: () => Promise<T>): Promise<T> => counted(holds, () => whileCovered(write));

/** For a save that the customer doesn't notice: the page stays in use, and a tap on the way back waits for its end. */
export const beforeLeaving = <T>(save: () => Promise<T>): Promise<T> => counted(silentSaves, save);

/** Takes the way back away while something is open; gives the function that ends it, to call once. */
export function holdWayBack(): () => void {
  holds.value++;
  return () => void holds.value--;
}
