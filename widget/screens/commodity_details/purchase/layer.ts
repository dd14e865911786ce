/** The choice is always on the page. To "open" it for a purpose changes the bar below it, and the way back. */
import { signal } from "@preact/signals";
import { app } from "../../../script/app";
import { params } from "../product";

/** 1 to buy at once, 2 to fill the cart, 3 either of them, 4 to fill the cart with goods that are only announced. */
export type Purpose = 1 | 2 | 3 | 4;

const purposes: Purpose[] = [1, 2, 3, 4];

/** Nothing on an ordinary visit. Once given it stays: closing takes no bar away. */
export const slideType = signal(purposes.find((purpose) => purpose === Number(params.comeStore)));
let open = Boolean(params.comeStore);

export function openLayer(purpose: Purpose | undefined): void {
  slideType.value = purpose;
  open = true;
  leadTo("choice");
}

/** Brings it to its own end of the screen: the rest of the choice stays in view, and a toast covers neither. */
export function leadTo(place: "choice" | "delivery"): void {
  document.getElementById(place)?.scrollIntoView({ behavior: "smooth", block: place === "choice" ? "start" : "end" });
}

export function closeLayer(): void {
  open = false;
}

// The first press of the back key closes the choice, the next one the page.
app.on("back", (by) => {
  if (!open || by !== "key") return false;
  closeLayer();
  return true;
});
