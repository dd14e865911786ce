/** A window's way back, which its frame can hold or put off during a write (`withoutWayBack.ts`). */
import { signal } from "@preact/signals";
import { app } from "../app";

export const held = signal(false);
let saving = false;
/** The way back that was taken during a silent save. */
let putOff: (() => void) | undefined;

/** Leaves now, or when a silent save has ended; while the way back is held, not at all. */
export function goBack(leave: () => void): void {
  if (held.value) return;
  putOff = leave;
  if (saving) app.messages.send("waitingToLeave");
  else leaveIfFree();
}

function leaveIfFree(): void {
  if (held.value || saving) return;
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
