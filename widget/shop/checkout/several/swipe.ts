import { leaveField } from "../../../ui/fields/leaveField";

/** On a checkout, a swipe in any direction puts the keyboard away. A touch that hardly moves is a tap. */
const shortestSwipe = 2;

let start: Touch | undefined;

document.addEventListener("touchstart", ({ touches }) => {
  start = touches[0];
});

document.addEventListener("touchend", ({ changedTouches }) => {
  const end = changedTouches[0];
  if (!start || !end) return;
  const moved = Math.max(Math.abs(end.pageX - start.pageX), Math.abs(end.pageY - start.pageY));
  if (moved >= shortestSwipe) leaveField();
});
