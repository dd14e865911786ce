/*
 * Runs the back end inside a real preview server and sends it plain HTTP requests, to show that
 * one failing request leaves it able to answer the next.
 */
import { request } from "node:http";
import { preview } from "vite";
import { expect, onTestFinished, test, vi } from "vitest";
import { backend } from "./backend";

test("a request that the back end can't read fails, and the server goes on", { timeout: 30_000 }, async () => {
  vi.spyOn(console, "error").mockImplementation(() => {});
  const server = await preview({ configFile: false, plugins: [backend()], preview: { host: "127.0.0.1", port: 0 } });
  onTestFinished(() => server.close());
  const [site] = server.resolvedUrls?.local ?? [];
  const status = (method: string, path: string) =>
    new Promise((resolve) => request(site + path, { method }, (reply) => resolve(reply.resume().statusCode)).end());

  // `Request` throws for the method TRACE, and the handler's catch turns that into a 500.
  expect(await status("TRACE", "")).toBe(500);
  expect(await status("GET", "demo/state")).toBe(200);
});
