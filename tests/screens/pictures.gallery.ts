/** Every screen on a usual and on a narrow phone: as it opens, and in `long/` down to its end. */
import { test } from "../steps/road";
import { frontPages, show } from "./front";
import { screens } from "./openings";

const height = 844;
const longest = 4000;

for (const screen of screens) {
  test(screen.name, async ({ page, shop }) => {
    await show(shop, screen);
    for (const width of [390, 320]) {
      await page.setViewportSize({ width, height });
      await page.screenshot({ path: `gallery/${width}/${screen.name}.png`, animations: "disabled" });

      const pages = await frontPages(shop);
      const below = await Promise.all(
        pages.map((frame) => frame.evaluate(() => document.documentElement.scrollHeight - innerHeight)),
      );
      if (Math.max(...below) <= 0) continue;
      await page.setViewportSize({ width, height: Math.min(height + Math.max(...below), longest) });
      await page.screenshot({ path: `gallery/${width}/long/${screen.name}.png`, animations: "disabled" });
    }
  });
}
