import { defineConfig } from "@playwright/test";
import roads from "./playwright.config";

/** `npm run gallery` takes a picture of every screen into `gallery/`; `-- -g coupon` of some. */
export default defineConfig(roads, {
  testMatch: "*.gallery.ts",
  reporter: [["dot"]],
  use: { trace: "off", screenshot: "off" },
});
