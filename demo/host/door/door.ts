/** The door by address: `/?open=<window page>&<page parameter>=<value>` launches that window as the host would. */
import type { Device } from "../../../runtime";
import { isWindow } from "./windows";

export interface Door {
  /** Without one the app starts at its home. */
  launch?: { page: string; params: Record<string, unknown> };
  /** Phone of the demo customer to sign in first. */
  user?: string;
  system?: Device["system"];
  /** Whether the panel may stand beside the phone. */
  panel: boolean;
  /** Why nothing is launched. */
  fault?: string;
}

/** Words of the door itself; every other one is a page parameter. */
const ownWords = new Set(["open", "user", "system", "panel", "params"]);

/**
 * What the host itself keeps and gives the sign-in. Were they taken from a link, two taps would sign the customer in to
 * the account of whoever sent it.
 */
const ownPair = new Set(["phone", "psw"]);

const withoutPair = (params: Record<string, unknown>) =>
  Object.fromEntries(Object.entries(params).filter(([name]) => !ownPair.has(name)));

function isRecord(value: unknown): value is Record<string, unknown> {
  return typeof value === "object" && value !== null && !Array.isArray(value);
}

function readParams(query: URLSearchParams): Record<string, unknown> | undefined {
  const texts = Object.fromEntries([...query].filter(([name]) => !ownWords.has(name)));
  const json = query.get("params");
  if (json === null) return texts;
  try {
    const others: unknown = JSON.parse(json);
    return isRecord(others) ? { ...texts, ...others } : undefined;
  } catch {
    return undefined;
  }
}

/** `pages` are the names of the pages that the module holds. */
export function readDoor(query: URLSearchParams, pages: readonly string[]): Door {
  const door: Door = { panel: query.get("panel") !== "no" };
  const user = query.get("user");
  if (user) door.user = user;

  const system = query.get("system");
  if (system === "ios" || system === "android") door.system = system;
  else if (system) return { ...door, fault: `There is no system “${system}”: write ios or android.` };

  const page = query.get("open");
  if (!page) return door;
  if (!isWindow(page) || !pages.includes(page)) {
    return { ...door, fault: `The module has no window page “${page}”.` };
  }
  const params = readParams(query);
  if (!params) return { ...door, fault: "“params” in the address is no JSON record." };
  return { ...door, launch: { page, params: withoutPair(params) } };
}
