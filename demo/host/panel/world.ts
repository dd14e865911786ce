/** The back end as the panel sees it; read afresh after everything that the panel does there. */
import { signal } from "@preact/signals";
import type { PanelRequests, PanelState } from "../../panel";
import { readState, tellBackend } from "../backend";

export const world = signal<PanelState | undefined>(undefined);
/** What went wrong last, or "". */
export const trouble = signal("");

const say = (error: unknown): void => {
  trouble.value = error instanceof Error ? error.message : String(error);
};

export async function refresh(): Promise<void> {
  try {
    world.value = await readState();
  } catch (error) {
    say(error);
  }
}

export async function act<R extends keyof PanelRequests>(request: R, sends: PanelRequests[R]["sends"]): Promise<void> {
  trouble.value = "";
  try {
    await tellBackend(request, sends);
  } catch (error) {
    say(error);
  }
  await refresh();
}
