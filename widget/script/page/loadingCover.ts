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
export function startLoading(): void {
  const above = [...document.querySelectorAll("dialog[open]")].at(-1) ?? document.body;
  above.append(cover);
}

export function completeLoading(): void {
  cover.remove();
}

/** A dialog has opened or closed: a cover that is there stays on top. */
export function liftCover(): void {
  if (cover.isConnected) startLoading();
}
