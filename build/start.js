/** Builds the module and serves it together with its back end; prints the address. */
import { build, preview } from "vite";

await build({ logLevel: "warn" });
await build({ logLevel: "warn", mode: "host" });
const server = await preview().catch((error) => {
  if (!/^Port \d+ is already in use/.test(error.message)) throw error;
  console.error(`${error.message}. Choose another one: PORT=4180 npm start`);
  process.exit(1);
});
console.log(`The shop is open at ${server.resolvedUrls?.local[0]}`);
