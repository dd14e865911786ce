/** A phone brings the Chinese letters that stand in many texts. A computer may not, so they come from here. */
import sheet from "@fontsource-variable/noto-sans-sc/index.css?inline";
import { element } from "./element";

const isChinese = /^U\+[3-9f][\da-f?]{3}/i;

/** The font has other letters too, but those stay the system's: in place of their ranges stands one without letters. */
const chineseOnly = sheet.replace(/U\+[\da-f?-]+/gi, (range) => (isChinese.test(range) ? range : "U+10ffff"));

/** The letters lie in small files, and only those load that a page shows. */
export const bringLetters = ({ head }: Document) => head.append(element("style", { textContent: chineseOnly }));
