/*
 * Reads the demo's state and posts the panel's requests under /demo, passing both replies through
 * one check, so that callers get parsed JSON or a rejected promise, with a message of its own for
 * 404.
 */
import type { PanelRequests, PanelState } from "../panel";

async function read(reply: Response): Promise<unknown> {
  if (reply.status === 404) throw new Error("The shop has nothing of that name");
  if (!reply.ok) throw new Error(`The back end answered ${reply.status}`);
  return reply.json();
}

export const readState = async (): Promise<PanelState> => (await read(await fetch("/demo/state"))) as PanelState;

export async function tellBackend<R extends keyof PanelRequests>(
  request: R,
  sends: PanelRequests[R]["sends"],
): Promise<PanelRequests[R]["gives"]> {
  const reply = await fetch(`/demo/${request}`, { method: "POST", body: JSON.stringify(sends) });
  return (await read(reply)) as PanelRequests[R]["gives"];
}
