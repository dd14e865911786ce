/** Brings a field into view, up or down, and puts the customer into it. */
export function ScrollToControl(id: string): void {
  const control = document.getElementById(id);
  const still = matchMedia("(prefers-reduced-motion: reduce)").matches;
  control?.scrollIntoView({ behavior: still ? "auto" : "smooth", block: "center" });
  control?.focus({ preventScroll: true });
}
