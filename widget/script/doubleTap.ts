/** Longer than any system lets pass between the touches of a double tap. */
const longest = 1000;

const controlAt = ({ x, y }: { x: number; y: number }) =>
  document.elementFromPoint(x, y)?.closest("button, a, label, input");

/**
 * The first touch of a double tap may close a sheet or open a screen. The second would then press whatever has come to
 * lie under the finger, so it counts only while the control that the first one pressed is still in its place.
 */
export function dropStrayTaps(): void {
  let last: { x: number; y: number; at: number; control: Element | null | undefined } | undefined;

  function watch(tap: MouseEvent): void {
    const { clientX: x, clientY: y, timeStamp: at, detail: touches } = tap;
    // Without a recent tap here, the first touch went to another page.
    const nothingMoved = () => last && at - last.at < longest && controlAt(last) === last.control;
    if (touches < 2 || nothingMoved()) {
      last = { x, y, at, control: controlAt({ x, y }) };
      return;
    }
    tap.preventDefault();
    tap.stopImmediatePropagation();
  }
  addEventListener("click", watch, true);
}
