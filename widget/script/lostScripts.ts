/** Scripts that come only when a tap needs them can be lost like any answer; the next tap asks for them again. */
import { app } from "./app";
import { t } from "./texts/fixed/requests";

/** The touch that fetches a script ahead and the tap itself fail together, and are told as one. */
const together = 1000;
let told = Number.NEGATIVE_INFINITY;

addEventListener("vite:preloadError", () => {
  if (performance.now() - told > together) app.toast(t.request_error);
  told = performance.now();
});
