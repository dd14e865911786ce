import { app } from "../app";

/**
 * For a page whose records other screens may change. Gives `mark`, to call when such a screen opens or tells of a
 * change: the next time the page comes into view it loads, once. The event `alsoOn` counts as coming into view as well.
 * With `atOnce`, a mark that is set while the page is in view doesn't wait.
 */
export function reloadMark(
  load: () => unknown,
  { alsoOn, atOnce = false }: { alsoOn?: "onResume" | "pickPoofOperation"; atOnce?: boolean } = {},
): () => void {
  let marked = false;
  // A frame can start anew while its window is covered; in view, it hears `appear` at once.
  let covered = true;
  const loadIfMarked = () => {
    if (!marked || covered) return;
    marked = false;
    load();
  };
  app.on("disappear", () => {
    covered = true;
  });
  app.on("appear", () => {
    covered = false;
    loadIfMarked();
  });
  if (alsoOn) app.events.on(alsoOn, loadIfMarked);
  return () => {
    marked = true;
    if (atOnce) loadIfMarked();
  };
}
