/**
 * The browser's own ways back, which count as the system's: the back button, and a swipe from the left edge on iOS.
 *
 * The browser skips history entries that were added without a tap. So there is always a reserve of entries ahead, filled
 * up while the customer taps; one added in answer to the back button would let the next click leave the app.
 */
const edge = 24;
const distance = 60;
/** On iOS the browser may answer a swipe too. */
const sameGesture = 400;

type Source = "button" | "swipe";

function stepOf(state: unknown): number {
  return state && typeof state === "object" && "step" in state && typeof state.step === "number" ? state.step : 0;
}

export class WayBack {
  readonly #reserve: () => number;
  readonly #back: () => void;
  #step = stepOf(history.state);
  #last: { from: Source; at: number } = { from: "button", at: Number.NEGATIVE_INFINITY };

  /** `reserve` tells how often the customer could go back from here. */
  constructor(reserve: () => number, back: () => void) {
    this.#reserve = reserve;
    this.#back = back;
    window.addEventListener("popstate", ({ state }) => {
      const backwards = stepOf(state) < this.#step;
      this.#step = stepOf(state);
      if (backwards) this.#go("button");
    });
  }

  watchTaps(page: Window): void {
    const fill = () => {
      while (this.#step < this.#reserve()) history.pushState({ step: ++this.#step }, "");
    };
    page.addEventListener("click", fill, { capture: true });
  }

  watchSwipes(page: Window, frame: HTMLIFrameElement): void {
    // Not the `Touch` itself, which iOS may use again for the next position.
    let start: { x: number; y: number } | undefined;
    page.addEventListener(
      "touchstart",
      ({ touches: [first, second] }) => {
        const atEdge = first && !second && first.clientX + frame.offsetLeft < edge;
        start = atEdge ? { x: first.clientX, y: first.clientY } : undefined;
      },
      { capture: true, passive: true },
    );
    page.addEventListener("touchend", ({ changedTouches: [end] }) => {
      if (!start || !end) return;
      const across = end.clientX - start.x;
      if (across > distance && Math.abs(end.clientY - start.y) < across / 2) this.#go("swipe");
      start = undefined;
    });
  }

  #go(from: Source): void {
    const at = performance.now();
    if (from !== this.#last.from && at - this.#last.at < sameGesture) return;
    this.#last = { from, at };
    this.#back();
  }
}
