/** A phone brings the Chinese letters that stand in many texts. A computer may not, so they come from here. */
import letters from "@fontsource-variable/noto-sans-sc/index.css?url";
import { element } from "./element";

/** The letters come in small files, and only those load that a page shows. */
export function bringLetters({ head, documentElement, fonts }: Document): void {
  // Chromium keeps the box that it drew in place of a letter, also for pages opened later, as long as the text's language is
  // the same. So each time it is one that no text had before.
  const drawAgain = () => {
    documentElement.lang = `ru-x-${Math.random().toString(36).slice(2, 10)}`;
  };
  fonts.addEventListener("loadingdone", drawAgain);
  head.append(element("link", { rel: "stylesheet", href: letters, onload: drawAgain }));
}
