/** The on-screen keyboard covers the lower end of the page: the browser tells it by what is left in sight. */
export function watchKeyboard(box: HTMLElement, changed: (height: number) => void): void {
  const view = window.visualViewport;
  if (!view) return;
  let height = 0;
  const look = () => {
    // Somebody who looks closer sees less as well: the scale makes up for it.
    const covered = Math.round(document.documentElement.clientHeight - view.height * view.scale);
    const now = covered > 100 ? covered : 0;
    // The browser may have moved the page up to show a field; the screen follows what is in sight.
    box.style.translate = now ? `0 ${view.offsetTop}px` : "";
    if (now === height) return;
    height = now;
    box.style.setProperty("--keyboard", `${height}px`);
    changed(height);
  };
  view.addEventListener("resize", look);
  view.addEventListener("scroll", look);
}
