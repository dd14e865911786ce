import { defineConfig } from "vitest/config";
import { backend } from "./build/backend";
import { environment } from "./build/environment";
import { pages } from "./build/pages";
import { texts } from "./build/texts";

const port = Number(process.env.PORT ?? 4173);

export default defineConfig({
  appType: "mpa",
  envPrefix: "SHOP_",
  plugins: [backend(), pages(), texts()],
  server: { host: "127.0.0.1", port, strictPort: true },
  preview: { host: "127.0.0.1", port, strictPort: true },
  // A folder for each port: servers that run side by side don't replace each other's files.
  build: {
    outDir: `dist/${port}`,
    modulePreload: { polyfill: false },
    reportCompressedSize: false,
    chunkSizeWarningLimit: 1000,
  },
  test: {
    include: ["{build,demo,runtime,widget}/**/*.test.{ts,tsx}"],
    env: environment,
  },
});
