/** The back end as the panel sees it; read afresh after everything that the panel or the module does there. */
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

/** Reads afresh whenever the module's requests, which leave from this document, have come to rest. Gives the way to stop. */
export function followModule(): () => void {
  let timer: ReturnType<typeof setTimeout> | undefined;
  const observer = new PerformanceObserver((requests) => {
    if (!requests.getEntries().some(({ name }) => name.includes(import.meta.env.SHOP_SERVER_API))) return;
    clearTimeout(timer);
    timer = setTimeout(refresh, 300);
  });
  observer.observe({ type: "resource" });
  return () => observer.disconnect();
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
