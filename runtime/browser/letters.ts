/** A phone brings the Chinese letters that stand in many texts. A computer may not, so they come from here. */
import letters from "@fontsource/noto-sans-sc/files/noto-sans-sc-chinese-simplified-400-normal.woff2";
import { element } from "./element";

/**
 * The font comes in a hundred small files too. But every text asks the `@font-face` of each, and a page would take twice
 * as long to open. This one loads only where a page shows such a letter, or a wide sign like the colon in "Цвет：".
 */
const chineseOnly = `@font-face {
  font-family: "Chinese letters";
  font-display: swap;
  src: url("${letters}");
  unicode-range: U+2e80-9fff, U+ff00-ffef;
}`;

export const bringLetters = ({ head }: Document) => head.append(element("style", { textContent: chineseOnly }));
