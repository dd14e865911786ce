/** A phone brings the Chinese letters that stand in many texts. A computer may not, so they come from here. */
import letters from "@fontsource-variable/noto-sans-sc/index.css?url";
import { element } from "./element";

/** The letters come in small files, and only those load that a page shows. */
export function bringLetters({ head, documentElement, fonts }: Document): void {
  let times = 0;
  // Chromium keeps the box that it drew in place of a letter, until the language of the text changes.
  const drawAgain = () => {
    documentElement.lang = `ru-x-${++times}`;
  };
  fonts.addEventListener("loadingdone", drawAgain);
  head.append(element("link", { rel: "stylesheet", href: letters, onload: drawAgain }));
}
