/** Builds the module and serves it together with its back end; prints the address. */
import { build, preview } from "vite";

// The settings file is bundled, as its imports name no file endings.
process.env.VITE_CONFIG_NATIVE_IGNORE_WARNING = "true";

await build({ logLevel: "warn" });
const server = await preview();
console.log(`The shop is open at ${server.resolvedUrls?.local[0]}`);
