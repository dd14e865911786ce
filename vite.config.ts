import { defineConfig } from "vitest/config";
import { backend } from "./build/backend";
import { pages } from "./build/pages";
import { texts } from "./build/texts";

const port = Number(process.env.PORT || 4173);

export default defineConfig({
  appType: "mpa",
  envPrefix: "SHOP_",
  plugins: [backend(), pages(), texts()],
  server: { host: "127.0.0.1", port, strictPort: true, watch: { ignored: ["**/dist/**"] } },
  preview: { host: "127.0.0.1", port, strictPort: true },
  // A folder for each port: servers that run side by side don't replace each other's files.
  build: {
    outDir: `dist/${port}`,
    // What a page loads later needs little that the page has not loaded yet: it carries no lists of that.
    modulePreload: {
      polyfill: false,
      resolveDependencies: (_file, needed, { hostType }) => (hostType === "js" ? [] : needed),
    },
    reportCompressedSize: false,
    chunkSizeWarningLimit: 1000,
    rolldownOptions: {
      // A text that is copied to where it is used stays in its own file as well.
      optimization: { inlineConst: false },
      output: {
        // What all pages share comes in a few files. A group holds only what the same kind of page needs: the host's
        // own page takes the first two, windows the third as well, frames all four.
        codeSplitting: {
          includeDependenciesRecursively: false,
          groups: [
            {
              name: "base",
              test: /node_modules\/(?:preact\/(?:dist|jsx)|@noble\/ciphers)|script\/(?:cipher|formats|settings)\.ts/,
            },
            { name: "signals", test: /node_modules\/(?:@preact|preact\/hooks)/ },
            {
              name: "page",
              test: /widget\/script\/(?:address|app|dataFiles|endpoint|language|report|session|siteData)\.ts/,
            },
            {
              name: "content",
              test: /widget\/script\/(?:endpoints|keyboard|loadingCover|lostScripts|requests)\.ts/,
            },
          ],
        },
      },
    },
  },
  test: {
    include: ["{build,demo,runtime,widget}/**/*.test.{ts,tsx}"],
  },
});
