interface Scrolled {
  content: number;
  visible: number;
  offset: number;
}

/** The quarters of the page, in per cent, whose end the customer has seen. Offsets come in fractions of a pixel. */
export const depthsReached = ({ content, visible, offset }: Scrolled): number[] =>
  [25, 50, 75, 100].filter((depth) => Math.ceil(offset) >= (depth / 100) * content - visible);
