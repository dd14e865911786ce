import { defineConfig } from "@playwright/test";
import roads from "./playwright.config";

/** `npm run bench` prints the budgets; it measures, it does not judge. */
export default defineConfig(roads, {
  testMatch: "*.bench.ts",
  fullyParallel: false,
  workers: 1,
  reporter: [["dot"]],
  timeout: 300_000,
  use: { trace: "off", screenshot: "off" },
});
