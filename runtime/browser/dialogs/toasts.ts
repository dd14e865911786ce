/** Short notices over everything; each stays for its own time, and a screen reader hears them. */
import type { Runtime } from "../../index";
import { element } from "../element";

export type Toast = Runtime<never>["toast"];

export function toasts(place: HTMLElement): Toast {
  const stacks = {
    middle: element("div", { className: "toasts middle", role: "status" }),
    bottom: element("div", { className: "toasts bottom", role: "status" }),
  };
  place.append(stacks.middle, stacks.bottom);
  return (text, { ms = 2000, place = "middle" } = {}) => {
    if (!text) return;
    // Requests that fail together say the same thing: once is enough.
    for (const shown of [...stacks[place].children]) if (shown.textContent === text) shown.remove();
    const toast = element("p", { textContent: text });
    stacks[place].append(toast);
    setTimeout(() => toast.remove(), ms);
  };
}
