/** Mounts the back end stand-in into the build tool's servers, so that one process serves everything. */
import type { IncomingMessage, ServerResponse } from "node:http";
import { join } from "node:path";
import { Readable } from "node:stream";
import { type Connect, type Plugin, runnerImport } from "vite";

type BackEnd = typeof import("../demo/backend/respond");

const entry = join(import.meta.dirname, "../demo/backend/respond.ts");

/** The back end's addresses; those of the panel are one word long, for the sources of the demo lie below it too. */
const served = /^\/(?:ru|outside)\/|^\/demo\/\w+(?:\?|$)/;
const pageAddress = /^\/(?:\?|$|index\.html)/;

function asRequest(incoming: IncomingMessage): Request {
  const headers = new Headers();
  for (const [name, value] of Object.entries(incoming.headers)) {
    if (value !== undefined) headers.set(name, Array.isArray(value) ? value.join(", ") : value);
  }
  const withBody = incoming.method !== "GET" && incoming.method !== "HEAD";
  return new Request(new URL(incoming.url ?? "/", `http://${incoming.headers.host ?? "localhost"}`), {
    method: incoming.method ?? "GET",
    headers,
    ...(withBody && { body: Readable.toWeb(incoming) as ReadableStream, duplex: "half" }),
  });
}

async function send(response: Response, outgoing: ServerResponse): Promise<void> {
  outgoing.statusCode = response.status;
  for (const [name, value] of response.headers) outgoing.setHeader(name, value);
  outgoing.end(Buffer.from(await response.arrayBuffer()));
}

const answers =
  ({ respond, worldCookie }: BackEnd): Connect.NextHandleFunction =>
  async (incoming, outgoing, next) => {
    const address = incoming.url ?? "/";
    // `asRequest` throws for some methods and host names; uncaught, that would end the server.
    try {
      const cookie = pageAddress.test(address) && worldCookie(asRequest(incoming));
      if (cookie) outgoing.setHeader("Set-Cookie", cookie);
      if (!served.test(address)) return next();
      await send(await respond(asRequest(incoming)), outgoing);
    } catch (error) {
      console.error(error);
      if (!outgoing.headersSent) outgoing.statusCode = 500;
      outgoing.end();
    }
  };

export function backend(): Plugin {
  return {
    name: "backend",
    // Nobody asks the server that the test runner starts, and loading takes a second.
    apply: (_, { mode }) => mode !== "test",
    async configureServer(server) {
      const { module, dependencies } = await runnerImport<BackEnd>(entry);
      server.middlewares.use(answers(module));
      // A change in one of these restarts the server.
      server.config.configFileDependencies.push(entry, ...dependencies);
    },
    async configurePreviewServer(server) {
      const { module } = await runnerImport<BackEnd>(entry);
      server.middlewares.use(answers(module));
    },
  };
}
