/** The environment that is built for: none of its settings may be left to the demo's, and the package gets its own. */
import { existsSync, readFileSync } from "node:fs";
import { join } from "node:path";
import { parseEnv } from "node:util";
import type { Plugin } from "vite";
import { packageConfig } from "../widget/packageConfig.ts";

/** Every other mode names an environment of the retailer. */
const demoModes = ["development", "production", "test", "host"];

type Settings = Record<string, string | undefined>;

const line = /^[ \t]*(?:export[ \t]+)?(\w+)[ \t]*=[ \t]*(.*)$/gm;
/**
 * A value that is read as it is written. Without quotes a `#` begins a comment, and within them the same quote ends the
 * value, also behind a backslash.
 */
const whole = /^(?:[^#"'`][^#]*|(["'`])(?:(?!\1).)*\1\s*(?:#.*)?)?$/;

function readSettings(file: string): Settings {
  if (!existsSync(file)) return {};
  const text = readFileSync(file, "utf8");
  const cut = [...text.matchAll(line)].flatMap(([, name, value = ""]) => (whole.test(value) ? [] : name));
  if (cut.length > 0)
    throw new Error(`These settings need quotes, of a kind that they don't contain:\n${cut.join("\n")}`);
  return { ...parseEnv(text) };
}

/** What ships, as it is written: Vite's own reading takes what follows a `$` for the name of another variable. */
function writtenSettings(folder: string, mode: string): Settings {
  const read = (file: string) => readSettings(join(folder, file));
  const own = { ...read(`.env.${mode}`), ...read(`.env.${mode}.local`) };
  return { ...read(".env"), ...read(".env.local"), ...own, ...process.env };
}

/** The settings that neither the environment's own files nor the process give; Vite would take them from `.env`. */
function missingSettings(folder: string, mode: string): string[] {
  const read = (file: string) => readSettings(join(folder, file));
  const own = { ...read(`.env.${mode}`), ...read(`.env.${mode}.local`), ...process.env };
  // What the demo itself leaves empty may stay so.
  return Object.entries(read(".env")).flatMap(([name, demo]) => (demo && !own[name] ? name : []));
}

/** The token's cipher takes exactly 16 bytes for each; with any other length nobody could sign in. */
function checkCipher(setting: (name: string) => string): void {
  const wrong = ["SHOP_TOKEN_KEY", "SHOP_TOKEN_IV"].filter((name) => !/^[ -~]{16}$/.test(setting(name)));
  if (wrong.length > 0) throw new Error(`These settings must be 16 ASCII characters long:\n${wrong.join("\n")}`);
}

export function environment(): Plugin {
  let written = "";
  return {
    name: "environment",
    config: (_, { mode }) => (demoModes.includes(mode) ? {} : { build: { outDir: `dist/${mode}` } }),
    configResolved({ root, mode, env }) {
      const missing = demoModes.includes(mode) ? [] : missingSettings(root, mode);
      if (missing.length > 0) throw new Error(`.env.${mode} lacks these settings:\n${missing.join("\n")}`);
      const values = writtenSettings(root, mode);
      for (const name of Object.keys(env)) if (name.startsWith("SHOP_")) env[name] = values[name];
      const setting = (name: string) => {
        const value = values[name];
        if (value === undefined) throw new Error(`There is no setting ${name}; see .env`);
        return value;
      };
      checkCipher(setting);
      written = JSON.stringify(packageConfig(setting), null, 2);
    },
    generateBundle() {
      this.emitFile({ type: "asset", fileName: "config.json", source: written });
    },
    configureServer(server) {
      server.middlewares.use("/config.json", (_, response) => {
        response.setHeader("Content-Type", "application/json").end(written);
      });
    },
  };
}
