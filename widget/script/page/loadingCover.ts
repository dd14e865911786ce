import { t } from "../texts/fixed/controls";

/** One cover a page: it takes every tap while something must not be touched, and shows its ring if that lasts. */
const cover = document.createElement("div");
cover.className = "loading-cover";
cover.setAttribute("role", "status");
cover.setAttribute("aria-label", t.loading);

/** Keys reach what lies below: a form sent by its "Go" key would go out twice. */
function hold(event: Event): void {
  const byKey = event.type === "submit" || (event instanceof MouseEvent && event.detail === 0);
  if (!byKey || !cover.isConnected) return;
  event.preventDefault();
  event.stopImmediatePropagation();
}
addEventListener("click", hold, true);
addEventListener("submit", hold, true);

/** An open dialog lies above all else and would leave a cover of the page beneath it. */
function layOnTop(): void {
  const above = [...document.querySelectorAll("dialog[open]")].at(-1) ?? document.body;
  above.append(cover);
}

/** One entry for each caller that wants the page covered. */
const wanted = new Set<object>();

/** Covers the page and gives the function that ends it. The cover goes when nobody wants it any more. */
export function coverPage(): () => void {
  const mine = {};
  wanted.add(mine);
  if (!cover.isConnected) layOnTop();
  return () => {
    wanted.delete(mine);
    if (wanted.size === 0) cover.remove();
  };
}

/** Shows that the page is busy, and takes no tap, until the work has ended. */
export async function whileCovered<T>(work: () => Promise<T>): Promise<T> {
  const uncover = coverPage();
  try {
    return await work();
  } finally {
    uncover();
  }
}

/** A dialog has opened or closed: a cover that is there stays on top. */
export function keepCoverOnTop(): void {
  if (wanted.size > 0) layOnTop();
}
