import { mkdtempSync, readFileSync, rmSync, writeFileSync } from "node:fs";
import { tmpdir } from "node:os";
import { join } from "node:path";
import { parseEnv } from "node:util";
import { build } from "vite";
import { afterEach, expect, onTestFinished, test, vi } from "vitest";
import { environment } from "./environment";

const read = (file: string) => readFileSync(join(import.meta.dirname, "..", file), "utf8");
const names = (file: string) => Object.keys(parseEnv(read(file))).sort();

afterEach(() => void vi.unstubAllEnvs());

/** Builds an empty module with these settings, and gives the folder that it wrote. */
async function buildAcceptance(settings: string): Promise<string> {
  // The test runner has put the demo's values into the process.
  for (const name of names(".env")) vi.stubEnv(name, undefined);
  const root = mkdtempSync(join(tmpdir(), "environment-"));
  onTestFinished(() => rmSync(root, { recursive: true }));
  const files = { ".env": read(".env"), ".env.ruuat": settings, "index.html": "" };
  for (const [name, text] of Object.entries(files)) writeFileSync(join(root, name), text);
  await build({ root, mode: "ruuat", configFile: false, logLevel: "silent", plugins: [environment()] });
  return join(root, "dist/ruuat");
}

const complete = read(".env.ruuat.example").replace(/^(\w+)=$/gm, "$1=own-$1");

test.each(["rusit", "ruuat", "ruchj"])("the example of %s names every setting", (name) => {
  expect(names(`.env.${name}.example`)).toEqual(names(".env"));
});

test("a build that would fall back on the demo's settings stops, and lists them", async () => {
  const lacking = complete.replace(/^SHOP_SERVER_API=.*$/m, "").replace("own-SHOP_PASSWORD_SALT", "");
  await expect(buildAcceptance(lacking)).rejects.toThrow(/settings:\nSHOP_PASSWORD_SALT\nSHOP_SERVER_API$/);
});

test("the package is written with the environment's keys and hosts", async () => {
  const config = JSON.parse(readFileSync(join(await buildAcceptance(complete), "config.json"), "utf8"));
  expect(config.push.apiKey).toBe("own-PACKAGE_PUSH_API_KEY");
  expect(config.webHosts).toEqual(expect.arrayContaining(["m.uat.shop.example", "help.shop.example"]));
  expect(config.webHosts).not.toContain("api.uat.shop.example");
});
