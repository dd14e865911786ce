/**
 * A write can make other open pages out of date: a second cart, say, or the order list that lies beneath a checkout.
 * Whoever writes tells of it here, and whoever shows the same records reads them again.
 */
import { app } from "../app";
import type { AppEvents } from "../contracts/events";

type Records = AppEvents["recordsChanged"]["records"];

/** Call it as soon as the write may have come through. For an unnoticed save that is when it goes out. */
export const tellChange = (records: Records): void =>
  app.events.send("recordsChanged", { records, window: app.window });

/** Calls `mark`, which `reloadMark` gives, for each change that another window has made. */
export function onOthersChange(changed: Records, mark: () => void): void {
  app.events.on("recordsChanged", ({ records, window }) => {
    if (records === changed && window !== app.window) mark();
  });
}
