import { leaveField } from "../../../ui/fields/leaveField";

/** On a checkout, a swipe in any direction puts the keyboard away. A touch that hardly moves is a tap. */
const shortestSwipe = 2;

/** Not the `Touch` itself, which iOS may use again for the next position. */
let start: { x: number; y: number } | undefined;

document.addEventListener("touchstart", ({ touches: [first] }) => {
  start = first && { x: first.pageX, y: first.pageY };
});

document.addEventListener("touchend", ({ changedTouches }) => {
  const end = changedTouches[0];
  if (!start || !end) return;
  const moved = Math.max(Math.abs(end.pageX - start.x), Math.abs(end.pageY - start.y));
  if (moved >= shortestSwipe) leaveField();
});
