import { app } from "../app";

/**
 * For a page that opens screens which may change what it shows. Gives `mark`, to call when such a screen opens: the
 * next time the page comes into view it loads, once. The event `alsoOn` counts as coming into view as well.
 */
export function reloadMark(
  load: () => unknown,
  { alsoOn }: { alsoOn?: "onResume" | "pickPoofOperation" } = {},
): () => void {
  let marked = false;
  let covered = false;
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
  };
}
