import type { Store } from "../../runtime";
import type { SharedKeys } from "./contracts/storage";

/** The second touch of a double tap comes within so many ms, and within so many px of the first. */
const pause = 450;
const distance = 30;

/** The `detail` of the click that is being handled. On iOS that says 1 for every touch, so touches are counted here. */
let taps = 0;

/** Which of several quick taps on one spot is being handled: 2 for the second. */
export const tapsInRow = () => taps;

type Spot = Pick<MouseEvent, "screenX" | "screenY" | "clientX" | "clientY">;

/**
 * On the screen, or within their pages: in a web view of its own, iOS may add to a page's place on the screen how far it
 * is scrolled.
 */
const near = (one: Spot, other: Spot) =>
  Math.hypot(one.screenX - other.screenX, one.screenY - other.screenY) < distance ||
  Math.hypot(one.clientX - other.clientX, one.clientY - other.clientY) < distance;

const controlAt = ({ x, y }: { x: number; y: number }) =>
  document.elementFromPoint(x, y)?.closest("button, a, label, input");

/**
 * The first touch of a double tap may close a sheet or open a screen. The second would then press whatever has come to
 * lie under the finger, so it counts only while the control that the first one pressed is still in its place.
 *
 * A screen can take longer to open than a double tap lasts. The function that this gives is therefore to be called when
 * the page has come into view: what was tapped before counts as tapped at that moment.
 */
export function dropStrayTaps(shared: Store<SharedKeys>): () => void {
  let appeared = Number.NEGATIVE_INFINITY;
  let down: PointerEvent | undefined;
  let last: { x: number; y: number; at: number; control: Element | null | undefined } | undefined;

  function begin(event: PointerEvent): void {
    down = event;
  }

  function watch(tap: MouseEvent): void {
    const begun = down;
    down = undefined;
    taps = tap.detail;
    const before = shared.get("lastTap");
    const wasHere = before?.at === last?.at;
    // A key, a script or a tapped label has sent it. Else the finger came down on a page that has gone meanwhile.
    if (!begun && wasHere) return;

    const { screenX, screenY, clientX, clientY, timeStamp } = begun ?? tap;
    // Each page counts its time from its own start, and while the phone sleeps that stands still.
    const at = Date.now() - (performance.now() - timeStamp);
    const spot = { screenX, screenY, clientX, clientY };
    const place = { x: tap.clientX, y: tap.clientY };
    const control = controlAt(place);
    if (begun?.pointerType !== "mouse") {
      // The header's arrow leads back two pages when it is tapped once on each.
      const early = timeStamp - appeared < pause && !control?.matches(".arrow");
      const again = before && near(spot, before) && (early || Math.abs(at - before.at) < pause);
      taps = again ? before.taps + 1 : 1;
    }
    shared.set("lastTap", { ...spot, at, taps });

    if (taps < 2 || (wasHere && last && controlAt(last) === last.control)) {
      last = { ...place, at, control };
      return;
    }
    tap.preventDefault();
    tap.stopImmediatePropagation();
  }
  addEventListener("pointerdown", begin, true);
  addEventListener("click", watch, true);
  return () => {
    appeared = performance.now();
  };
}
