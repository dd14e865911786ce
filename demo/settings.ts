/** Settings that the stand-ins share with the module's demo environment; their meanings stand in `.env`. */
import { readFileSync } from "node:fs";
import { join } from "node:path";
import { parseEnv } from "node:util";

type Setting = "SHOP_MEMBER_APP_SECRET" | "SHOP_PASSWORD_SALT" | "SHOP_SUGGESTIONS_TOKEN";

const written = parseEnv(readFileSync(join(import.meta.dirname, "../.env"), "utf8"));

export function setting(name: Setting): string {
  const value = process.env[name] ?? written[name];
  if (!value) throw new Error(`The setting ${name} is missing; see .env`);
  return value;
}
