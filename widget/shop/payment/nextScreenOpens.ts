import { app } from "../../script/app";

/**
 * The next screen takes a moment to open, and a second tap must not open it twice. So this waits a second, or until the
 * customer is back on this page.
 */
export function nextScreenOpens(): Promise<void> {
  return new Promise((resolve) => {
    const off = app.on("appear", end);
    const timer = setTimeout(end, 1000);
    function end(): void {
      off();
      clearTimeout(timer);
      resolve();
    }
  });
}
