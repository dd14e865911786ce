/** A window's way back, which its frame can hold or put off during a write (`withoutWayBack.ts`). */
import { signal } from "@preact/signals";
import { app } from "../app";
import { longestWait } from "../oneRequest";

export const held = signal(false);
let saving = false;
/** The way back that was taken during a silent save. */
let putOff: (() => void) | undefined;
let patience: ReturnType<typeof setTimeout> | undefined;

/**
 * Leaves now, or when the silent saves have ended, or when that takes too long. While the way back is held, not at all.
 */
export function goBack(leave: () => void): void {
  if (held.value) return;
  putOff = leave;
  if (saving) waitForSaves();
  else leaveIfFree();
}

function waitForSaves(): void {
  app.messages.send("waitingToLeave");
  patience ??= setTimeout(() => {
    saving = false;
    leaveIfFree();
  }, longestWait);
}

function leaveIfFree(): void {
  if (held.value || saving) return;
  clearTimeout(patience);
  patience = undefined;
  const leave = putOff;
  putOff = undefined;
  leave?.();
}

app.messages.on("popOpen", () => {
  held.value = true;
});
app.messages.on("popClose", () => {
  held.value = false;
  leaveIfFree();
});
app.messages.on("silentSave", (underWay) => {
  saving = underWay;
  leaveIfFree();
});
