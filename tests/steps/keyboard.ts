/** The on-screen keyboard, as a phone's browser tells of it: less of the page is in sight. */
import type { Page } from "@playwright/test";

/** Asked for before the page is opened. The result opens the keyboard to a height, and closes it with 0. */
export async function phoneKeyboard(page: Page): Promise<(height: number, zoom?: number) => Promise<void>> {
  await page.addInitScript(() => {
    const view = Object.assign(new EventTarget(), { height: innerHeight, offsetTop: 0, scale: 1 });
    if (window === top) Object.defineProperty(window, "visualViewport", { value: view });
  });
  return (height, zoom = 1) =>
    page.evaluate(
      ([keyboard, scale]) => {
        Object.assign(window.visualViewport ?? {}, { height: (innerHeight - keyboard) / scale, scale });
        window.visualViewport?.dispatchEvent(new Event("resize"));
      },
      [height, zoom] as const,
    );
}
