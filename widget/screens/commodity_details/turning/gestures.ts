/** Fingers, mouse and keys, told to the turntable in its own units. */
import { type Input, type Point, side } from "./turntable";

const middle: Point = { x: side / 2, y: side / 2 };
const [closer, further] = [1.15, 0.85];
/**
 * 100 units. Enlarged, an arrow key moves the photo by this much; otherwise just the sign of x
 * counts, so left and right turn one photo and up and down do nothing.
 */
const stride = side / 10;

const keys: Record<string, Input> = {
  ArrowLeft: { is: "nudge", by: { x: -stride, y: 0 } },
  ArrowRight: { is: "nudge", by: { x: stride, y: 0 } },
  ArrowUp: { is: "nudge", by: { x: 0, y: -stride } },
  ArrowDown: { is: "nudge", by: { x: 0, y: stride } },
  "+": { is: "zoom", about: middle, factor: closer },
  "=": { is: "zoom", about: middle, factor: closer },
  "-": { is: "zoom", about: middle, factor: further },
};

/**
 * Aborting the signal removes all these listeners at once. They are not passive, because the wheel
 * handler must be able to keep the page from scrolling.
 */
export function hearGestures(view: HTMLElement, tell: (input: Input) => void, signal: AbortSignal): void {
  const pointers = new Map<number, Point>();
  const on = <Name extends keyof HTMLElementEventMap>(name: Name, then: (event: HTMLElementEventMap[Name]) => void) =>
    view.addEventListener(name, then, { signal, passive: false });

  function pointOf({ clientX, clientY }: MouseEvent): Point {
    const { left, top, width } = view.getBoundingClientRect();
    // Both axes are scaled by the width, so the view has to be shown square. In one 500 pixels
    // wide, 125 pixels from the left become 250 units.
    return { x: ((clientX - left) * side) / width, y: ((clientY - top) * side) / width };
  }

  on("pointerdown", (event) => {
    view.setPointerCapture(event.pointerId);
    pointers.set(event.pointerId, pointOf(event));
    // A second finger cancels the press, so that a pinch leaves neither a flick nor half a double
    // tap behind.
    tell(pointers.size === 1 ? { is: "press", at: pointOf(event), time: event.timeStamp } : { is: "cancel" });
  });
  on("pointermove", (event) => {
    const before = pointers.get(event.pointerId);
    if (!before) return;
    const at = pointOf(event);
    // The other finger is found by identity, so this must come before the new point is stored;
    // afterwards the moving finger would find itself.
    const other = [...pointers.values()].find((point) => point !== before);
    pointers.set(event.pointerId, at);
    tell(other ? pinch(other, before, at) : { is: "move", at });
  });
  on("pointerup", ({ pointerId }) => pointers.delete(pointerId) && tell({ is: "release" }));
  on("pointercancel", ({ pointerId }) => pointers.delete(pointerId) && tell({ is: "cancel" }));
  on("wheel", (event) => {
    event.preventDefault();
    if (event.deltaY !== 0) tell({ is: "zoom", about: pointOf(event), factor: event.deltaY < 0 ? closer : further });
  });
  on("keydown", (event) => {
    const input = keys[event.key];
    if (!input) return;
    event.preventDefault();
    tell(input);
  });
}

/** One finger rests while the other moves. */
function pinch(resting: Point, from: Point, to: Point): Input {
  // Fingers on the same spot count as 1 apart, which avoids a division by zero. Going from 200 to
  // 400 units apart gives a factor of 2.
  const spread = ({ x, y }: Point) => Math.hypot(x - resting.x, y - resting.y) || 1;
  const about = { x: (resting.x + to.x) / 2, y: (resting.y + to.y) / 2 };
  return { is: "zoom", about, factor: spread(to) / spread(from) };
}
