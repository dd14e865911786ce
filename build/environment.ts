/** Puts the settings of `.env` where the back end stand-in reads them; import it before anything of `demo/`. */
import { resolve } from "node:path";
import { loadEnv } from "vite";

export const environment = loadEnv("", resolve(import.meta.dirname, ".."), "SHOP_");
Object.assign(process.env, environment);
