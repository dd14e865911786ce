import { app } from "./app";

/**
 * For a page that opens screens which may change what it shows. Gives `mark`, to call when such a screen opens: the
 * next time the page comes into view it loads, once. `resumed` counts the return from a screen of the host as well.
 */
export function reloadMark(load: () => unknown, { resumed = false } = {}): () => void {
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
  if (resumed) app.events.on("onResume", loadIfMarked);
  return () => {
    marked = true;
  };
}
