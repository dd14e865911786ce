/** The products that were opened last on this device, oldest first. */
import type { Card } from "./card";

const atMost = 4;

/** What the page of a product shows of them, and what it leaves for the next. */
export function pushRecent(stored: string[], opened: string): { shown: string[]; kept: string[] } {
  const shown = [...new Set(stored)].filter((code) => code && code !== opened).slice(-atMost);
  return { shown, kept: [...shown, opened].slice(-atMost) };
}

export const isWorthAnotherLook = ({ approval, enabledFlag, hasStock }: Card): boolean =>
  ["LIST", "AUTOLIST", "BE_GOING_TO_LIST"].includes(approval) && enabledFlag === "Y" && hasStock === "Y";
