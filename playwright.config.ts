import { availableParallelism } from "node:os";
import { defineConfig } from "@playwright/test";
import { chromium } from "./build/chromium";

const port = process.env.ROADS_PORT ?? "4174";

export default defineConfig({
  testDir: "tests",
  testMatch: "*.test.ts",
  fullyParallel: true,
  // A road keeps about two cores busy. "50%" would count the machine's cores, also those that we may not use.
  workers: Math.max(1, Math.floor(availableParallelism() / 2)),
  forbidOnly: Boolean(process.env.CI),
  // A second try in CI, told as flaky: a busy machine is no fault of the shop.
  retries: process.env.CI ? 1 : 0,
  reporter: [["list"]],
  timeout: 45_000,
  expect: { timeout: 7_000 },
  use: {
    baseURL: `http://127.0.0.1:${port}`,
    launchOptions: { executablePath: chromium() },
    viewport: { width: 390, height: 844 },
    hasTouch: true,
    locale: "ru-RU",
    timezoneId: "Europe/Moscow",
    // Saves the slide at every change of windows.
    contextOptions: { reducedMotion: "reduce" },
    screenshot: "only-on-failure",
    trace: "retain-on-failure",
  },
  webServer: {
    command: "npm start",
    env: { PORT: port },
    url: `http://127.0.0.1:${port}/pages.json`,
    // One that runs there already may serve an old build, or another copy's: then the roads don't start.
    reuseExistingServer: false,
    timeout: 120_000,
  },
});
