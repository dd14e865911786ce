/** The last requests of the module, as the panel lists them. */
import { signal } from "@preact/signals";
import { masked } from "./masked";

interface ListedRequest {
  id: number;
  at: number;
  name: string;
  /** JSON text without secrets, "" when nothing came along. */
  payload: string;
}

const kept = 100;
let lastId = 0;

/** The newest first. */
export const requests = signal<readonly ListedRequest[]>([]);

export function listRequest(name: string, payload: unknown): void {
  lastId += 1;
  const text = payload === undefined ? "" : JSON.stringify(masked(payload));
  requests.value = [{ id: lastId, at: Date.now(), name, payload: text }, ...requests.value.slice(0, kept - 1)];
}
