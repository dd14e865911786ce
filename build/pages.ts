/**
 * One file is one page: every `.tsx` in a room `widget/screens/<screen>/` whose name begins with a small letter gets an
 * HTML page of its own at `/pages/<name>.html`. The host app is the entry at `/`, and `/pages.json` lists what exists.
 */
import { readdirSync, readFileSync } from "node:fs";
import { join, resolve } from "node:path";
import type { Plugin } from "vite";

const root = resolve(import.meta.dirname, "..");
const screens = join(root, "widget/screens");
const hostPage = join(root, "demo/host/index.html");

/** Page name → its file, relative to the project. */
function findPages(): Map<string, string> {
  const pages = new Map<string, string>();
  for (const room of readdirSync(screens).sort()) {
    for (const file of readdirSync(join(screens, room))) {
      const name = /^([a-z]\w*)\.tsx$/.exec(file)?.[1];
      if (!name) continue;
      const taken = pages.get(name);
      if (taken) throw new Error(`Two pages are named ${name}: ${taken} and widget/screens/${room}/${file}`);
      pages.set(name, `widget/screens/${room}/${file}`);
    }
  }
  return pages;
}

function pageHtml(name: string, file: string): string {
  return `<!doctype html>
<html lang="ru">
<head>
<meta charset="utf-8">
<meta name="viewport" content="width=device-width, initial-scale=1, viewport-fit=cover">
<title>${name}</title>
<script type="module" src="/${file}"></script>
</head>
<body></body>
</html>
`;
}

/** The HTML behind an address of the site, if one of our pages lies there. */
function htmlAt(address: string): string | undefined {
  if (address === "/" || address === "/index.html") return readFileSync(hostPage, "utf8");
  const name = /^\/pages\/(\w+)\.html$/.exec(address)?.[1];
  const file = name && findPages().get(name);
  return file ? pageHtml(name, file) : undefined;
}

export function pages(): Plugin {
  const list = () => JSON.stringify([...findPages().keys()]);
  return {
    name: "pages",
    config: (_, { mode }) => ({
      build: {
        // The demo's host is an app of its own, built beside the module: it shares no file with the pages.
        emptyOutDir: mode !== "host",
        rolldownOptions: {
          input:
            mode === "host"
              ? [join(root, "index.html")]
              : [...findPages().keys()].map((name) => join(root, "pages", `${name}.html`)),
        },
      },
    }),
    resolveId: { order: "pre", handler: (id) => (id.startsWith(root) && htmlAt(id.slice(root.length)) ? id : null) },
    load: (id) => (id.startsWith(root) ? htmlAt(id.slice(root.length)) : null),
    generateBundle() {
      this.emitFile({ type: "asset", fileName: "pages.json", source: list() });
    },
    configurePreviewServer(server) {
      server.middlewares.use("/assets/", (_, response, next) => {
        // Their names change with their content: no page asks twice for what another one has loaded.
        response.setHeader("Cache-Control", "public, max-age=31536000, immutable");
        next();
      });
    },
    configureServer(server) {
      server.middlewares.use(async (request, response, next) => {
        const address = (request.url ?? "/").replace(/\?.*/s, "");
        if (address === "/pages.json") {
          response.setHeader("Content-Type", "application/json").end(list());
          return;
        }
        const html = htmlAt(address);
        if (!html) return next();
        try {
          const transformed = await server.transformIndexHtml(address, html);
          response.setHeader("Content-Type", "text/html; charset=utf-8").end(transformed);
        } catch (error) {
          next(error);
        }
      });
    },
  };
}
