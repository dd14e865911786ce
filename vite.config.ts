import { defineConfig } from "vitest/config";
import { backend } from "./build/backend.ts";
import { environment } from "./build/environment.ts";
import { pages } from "./build/pages.ts";

const port = Number(process.env.PORT || 4173);

export default defineConfig({
  appType: "mpa",
  envPrefix: "SHOP_",
  plugins: [environment(), backend(), pages()],
  server: { host: "127.0.0.1", port, strictPort: true, watch: { ignored: ["**/dist/**"] } },
  preview: { host: "127.0.0.1", port, strictPort: true },
  build: {
    // The oldest web views. Newer syntax is rewritten for them; a newer function of the browser is not supplied.
    target: ["ios16.4", "safari16.4", "chrome111", "firefox114"],
    // A folder for each port: servers that run side by side don't replace each other's files.
    outDir: `dist/${port}`,
    modulePreload: { polyfill: false },
    reportCompressedSize: false,
    chunkSizeWarningLimit: 1000,
    rolldownOptions: {
      preserveEntrySignatures: false,
      output: {
        // What all pages share comes in two files. `shop/` stays out of both: its modules act when they are imported.
        codeSplitting: {
          includeDependenciesRecursively: false,
          // A file costs more than its bytes: what a few pages share and is small goes into each of them.
          inlineChunks: { maxSize: 4096 },
          groups: [
            { name: "libraries", test: /node_modules\/(?:preact|@preact|@noble)\// },
            { name: "ground", test: /widget\/(?:script|ui|styles)\/|runtime\/index/, minShareCount: 6 },
          ],
        },
      },
    },
  },
  test: {
    include: ["{build,demo,runtime,widget}/**/*.test.{ts,tsx}"],
  },
});
