/** Finds the browser that the roads run in; installs Debian's when there is none and we may. */
import { spawnSync } from "node:child_process";
import { accessSync, constants } from "node:fs";
import { delimiter, join } from "node:path";

/** The headless shell runs the roads in half the time of the whole browser. */
const names = ["chromium-headless-shell", "chromium", "google-chrome"];

function onPath(name: string): string | undefined {
  for (const folder of (process.env.PATH ?? "").split(delimiter)) {
    const file = join(folder, name);
    try {
      accessSync(file, constants.X_OK);
      return file;
    } catch {}
  }
  return undefined;
}

const found = () => names.map(onPath).find((file) => file !== undefined);

export function chromium(): string {
  const browser = process.env.CHROMIUM || found();
  if (browser) return browser;
  if (process.getuid?.() === 0 && onPath("apt-get")) {
    console.log("Installing Chromium…");
    spawnSync("apt-get", ["update", "-qq"], { stdio: "inherit" });
    spawnSync("apt-get", ["install", "-y", "-qq", "chromium-headless-shell"], { stdio: "inherit" });
  }
  const installed = found();
  if (installed) return installed;
  console.error("The roads need Chromium: install it, or name one in the setting CHROMIUM.");
  process.exit(1);
}
