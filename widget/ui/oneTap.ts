import { tapsInRow } from "../script/doubleTap";

/**
 * A click handler that takes a double tap for one. The loading cover alone can't: a quick reply has lifted it before the
 * finger comes down again.
 */
export const oneTap = (act: () => void) => (): void => {
  if (tapsInRow() !== 2) act();
};
