import { reportDepth } from "../reports";
import { depthsReached } from "./depth";

/** Tells analytics of each depth once. It starts when the page has its whole length; gives the way to stop. */
export function followDepth(): () => void {
  const reported = new Set<number>();
  function measure(): void {
    const { scrollHeight, clientHeight } = document.documentElement;
    for (const depth of depthsReached({ content: scrollHeight, visible: clientHeight, offset: scrollY })) {
      if (!reported.has(depth)) reportDepth(depth);
      reported.add(depth);
    }
  }
  if (scrollY > 0) measure();
  addEventListener("scroll", measure);
  return () => removeEventListener("scroll", measure);
}
