import type { Store } from "../../runtime";
import type { SharedKeys } from "./contracts/storage";

/** The two touches of a double tap are closer than this, in ms and in px. */
const pause = 450;
const distance = 30;

const controlAt = ({ x, y }: { x: number; y: number }) =>
  document.elementFromPoint(x, y)?.closest("button, a, label, input");

/** What a mouse says by `detail`, which is always 1 for a touch on iOS. */
let taps = 0;

/** Which of several quick taps on one spot is being handled: 2 for the second. */
export const tapsInRow = () => taps;

/**
 * The first touch of a double tap may close a sheet or open a screen. The second would then press whatever has come to
 * lie under the finger, so it counts only while the control that the first one pressed is still in its place.
 */
export function dropStrayTaps(shared: Store<SharedKeys>): void {
  let down: PointerEvent | undefined;
  let last: { x: number; y: number; at: number; control: Element | null | undefined } | undefined;

  function watch(tap: MouseEvent): void {
    const begun = down;
    down = undefined;
    const before = shared.get("lastTap");
    const wasHere = before?.at === last?.at;
    taps = tap.detail;
    // Sent by a key, a script or the label that was tapped. Else the finger came down on a page that has gone since.
    if (!begun && wasHere) return;

    const { screenX: x, screenY: y, timeStamp } = begun ?? tap;
    const at = performance.timeOrigin + timeStamp;
    if (begun?.pointerType !== "mouse") {
      const again = before && at - before.at < pause && Math.hypot(x - before.x, y - before.y) < distance;
      taps = again ? before.taps + 1 : 1;
    }
    shared.set("lastTap", { x, y, at, taps });

    if (taps < 2 || (wasHere && last && controlAt(last) === last.control)) {
      const place = { x: tap.clientX, y: tap.clientY };
      last = { ...place, at, control: controlAt(place) };
      return;
    }
    tap.preventDefault();
    tap.stopImmediatePropagation();
  }
  function begin(event: PointerEvent): void {
    down = event;
  }
  addEventListener("pointerdown", begin, true);
  addEventListener("click", watch, true);
}
