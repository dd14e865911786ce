/*
 * Checks the settings plugin at two depths. Most tests resolve a Vite config in a temporary
 * folder, which runs the plugin's checks without bundling anything, and look at the error that
 * comes back. The last one runs `npm run build` for an environment named trial and searches the
 * written files for values that must or must not be there. Both start from `complete`, a full set
 * of settings, and change single entries. `writeSettings` clears the process's own values first,
 * because the plugin prefers them to the files.
 */
import { execFile } from "node:child_process";
import { mkdtempSync, readdirSync, readFileSync, rmSync, writeFileSync } from "node:fs";
import { tmpdir } from "node:os";
import { basename, join } from "node:path";
import { parseEnv, promisify } from "node:util";
import { resolveConfig } from "vite";
import { afterEach, expect, onTestFinished, test, vi } from "vitest";
import { environment } from "./environment";

const project = join(import.meta.dirname, "..");
const read = (file: string) => readFileSync(join(project, file), "utf8");
const settingsOf = (file: string): Record<string, string | undefined> => ({ ...parseEnv(read(file)) });
const names = (file: string) => Object.keys(settingsOf(file)).sort();
const filesIn = (folder: string) => readdirSync(join(project, folder), { recursive: true, encoding: "utf8" });

const demo = settingsOf(".env");
const example = settingsOf(".env.ruuat.example");
/** What the example leaves to be filled in: keys, secrets and the retailer's own data. */
const toFillIn = names(".env").filter((name) => demo[name] && !example[name]);
/**
 * The two cipher settings come last so that they replace any generated value: `own-SHOP_TOKEN_KEY`
 * would have 18 characters, and the plugin accepts exactly 16.
 */
const complete = {
  ...example,
  ...Object.fromEntries(toFillIn.map((name) => [name, `own-${name}`])),
  SHOP_TOKEN_KEY: "own-key-of-16-ch",
  SHOP_TOKEN_IV: "own-iv-of-16-cha",
};

afterEach(() => void vi.unstubAllEnvs());

function writeSettings(file: string, settings: Record<string, string | undefined>): void {
  // The test runner has put the demo's values into the process.
  for (const name of names(".env")) vi.stubEnv(name, undefined);
  // An undefined value leaves the line out, while an empty string still writes `NAME=`; the tests
  // need both kinds of gap.
  const lines = Object.entries(settings).flatMap(([name, value]) => (value === undefined ? [] : `${name}=${value}`));
  writeFileSync(file, lines.join("\n"));
  // With `force`, a file that is already gone, perhaps together with its temporary folder, is no
  // error.
  onTestFinished(() => rmSync(file, { force: true }));
}

/** Starts a build with this `.env.ruuat`, as far as the check of its settings. */
async function check(settings: Record<string, string | undefined>): Promise<void> {
  const root = mkdtempSync(join(tmpdir(), "environment-"));
  onTestFinished(() => rmSync(root, { recursive: true }));
  // The plugin takes the list of required names from the `.env` in its root, so the temporary
  // folder needs a copy.
  writeFileSync(join(root, ".env"), read(".env"));
  writeSettings(join(root, ".env.ruuat"), settings);
  await resolveConfig({ root, mode: "ruuat", configFile: false, plugins: [environment()] }, "build");
}

test.each(["rusit", "ruuat", "ruchj"])("the example of %s names every setting", (name) => {
  expect(names(`.env.${name}.example`)).toEqual(names(".env"));
});

// An absent and an empty setting are both missing, and are listed in the order of `.env`.
// `fifteen-letters` is one character short; the Cyrillic value has 16 characters, but its letters
// lie outside ASCII and take two bytes each in UTF-8.
test.each([
  [
    { SHOP_SERVER_API: undefined, SHOP_PASSWORD_SALT: "" },
    /lacks these settings:\nSHOP_PASSWORD_SALT\nSHOP_SERVER_API$/,
  ],
  [{ SHOP_TOKEN_KEY: "fifteen-letters" }, /16 ASCII characters long:\nSHOP_TOKEN_KEY$/],
  [{ SHOP_TOKEN_IV: "шестнадцать-букв" }, /16 ASCII characters long:\nSHOP_TOKEN_IV$/],
])("a build with %o stops, and names the settings", async (wrong, message) => {
  await expect(check({ ...complete, ...wrong })).rejects.toThrow(message);
});

test.each([
  "SHOP_MEMBER_APP_SECRET=Re#l5ecr",
  "SHOP_MEMBER_APP_SECRET=#l5ecr",
  "SHOP_MEMBER_APP_SECRET=Re #l5ecr",
  "export SHOP_MEMBER_APP_SECRET=Re#l5ecr",
  'SHOP_MEMBER_APP_SECRET="Re\\"l5ecr"',
  "SHOP_MEMBER_APP_SECRET='Re'l5ecr'",
])("a build with the line %s, of which only a part would ship, stops and names the setting", async (line) => {
  const [name = "", ...value] = line.split("=");
  // For the line with `export`, the name keeps that prefix and so is a second key; the plain one
  // is set to undefined, or the file would hold the setting twice.
  const wrong = { SHOP_MEMBER_APP_SECRET: undefined, [name]: value.join("=") };
  await expect(check({ ...complete, ...wrong })).rejects.toThrow(/need quotes.*:\nSHOP_MEMBER_APP_SECRET$/);
});

test("the courier's credentials may stay empty, and a # may stand in quotes or begin a comment", async () => {
  const settings = { SHOP_COURIER_DEV_ID: "", SHOP_COURIER_DEV_KEY: "", SHOP_MEMBER_APP_SECRET: '"Re#l5ecr" # ours' };
  await expect(check({ ...complete, ...settings })).resolves.toBeUndefined();
});

test("`npm run build` writes every page and the package, and nothing of the demo", { timeout: 180_000 }, async () => {
  // An environment of its own, so that nobody's real settings are read and no real build is replaced.
  const folder = "dist/trial";
  onTestFinished(() => rmSync(join(project, folder), { recursive: true, force: true }));
  // `$l5` would be expanded as a variable by Vite's own reading, and `$&` means the matched text
  // in a JavaScript replacement; the secret must survive both.
  const secret = "Re$l5$&r";
  const settings = { ...complete, SHOP_MEMBER_APP_SECRET: secret, SHOP_AREA_VERSION: "0" };
  writeSettings(join(project, ".env.trial"), settings);
  // Copied only after `writeSettings` has cleared the demo's values, which would otherwise reach
  // the build and win over `.env.trial`.
  const env = { ...process.env, ENVIRONMENT: "trial", NODE_ENV: "production" };
  await promisify(execFile)("npm", ["run", "build"], { cwd: project, env });

  const built = filesIn(folder);
  const pages = filesIn("widget/screens").filter((file) => /^\w+\/[a-z]\w*\.tsx$/.test(file));
  expect(pages).toContain("shopping_cart/shopping_cart_win.tsx");
  expect(built.filter((file) => file.endsWith(".html")).sort()).toEqual(
    pages.map((file) => `pages/${basename(file, ".tsx")}.html`).sort(),
  );

  const config = JSON.parse(read(`${folder}/config.json`));
  expect(config.push.apiKey).toBe("own-PACKAGE_PUSH_API_KEY");
  expect(config.webHosts).toEqual(expect.arrayContaining(["m.uat.shop.example", "help.shop.example"]));
  expect(config.webHosts).not.toContain("api.uat.shop.example");

  const texts = built.filter((file) => /\.(?:js|json|html|css)$/.test(file)).map((file) => read(`${folder}/${file}`));
  const ships = (text = "") => texts.some((content) => content.includes(text));
  expect(ships("https://api.uat.shop.example/")).toBe(true);
  expect(ships(secret)).toBe(true);
  // The quote before the zero matters: the setting has to arrive as a string, which is truthy, and
  // not as the number 0.
  expect(texts.some((content) => /SHOP_AREA_VERSION"?:\s*["`]0/.test(content))).toBe(true);
  expect(toFillIn.filter((name) => ships(demo[name]))).toEqual([]);
  // The demo's password, its first customer, and the addresses of its panel and its outside services.
  expect(["secret1", "9123456789", "/demo/", "/outside/"].filter(ships)).toEqual([]);
});
