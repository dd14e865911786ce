const size = new ResizeObserver((changes) => {
  for (const { borderBoxSize } of changes) {
    const height = borderBoxSize[0]?.blockSize;
    // A bar that has gone, or is hidden while the customer types, has none: the page keeps its place.
    if (height) document.documentElement.style.setProperty("--bar-height", `${height}px`);
  }
});

/** For the `ref` of a `.bar` that can become higher than one button: the page then ends above it all the same. */
export function barHeight(bar: Element | null): void {
  if (bar) size.observe(bar);
}
