/** Large libraries come only when they are needed, and can be lost like any answer; the next tap asks for them again. */
import { app } from "../app";
import { t } from "../texts/fixed/requests";

/** A library and its style sheet fail together, and are told as one. */
const together = 1000;
let told = Number.NEGATIVE_INFINITY;

addEventListener("vite:preloadError", () => {
  if (performance.now() - told > together) app.toast(t.request_error);
  told = performance.now();
});
