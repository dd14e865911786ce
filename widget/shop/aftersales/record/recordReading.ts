/** The record that a page shows, and how it learns of a change that no answer has told it of. */
import { app } from "../../../script/app";
import { reloadMark } from "../../../script/page/reloadMark";
import { reading } from "../../../ui/loading/reading";
import type { CatchUp } from "../submitClaim";
import type { Claim } from "./claim";
import { loadClaim } from "./loadClaim";

/** `stateOf` gives what the customer's writes change in a record. */
export function recordReading<T>(id: string, load: () => Promise<T | undefined>, stateOf: (record: T) => string) {
  const record = reading(load);

  const markForReload = reloadMark(record.read);
  app.events.on("claimSent", (sent) => sent.id === id && sent.window !== app.window && markForReload());

  /** Reading a record starts its forms afresh, so one that has not changed is left alone. */
  const catchUp: CatchUp = async () => {
    const [shown, now] = [record.value.peek(), await load()];
    if (!shown || !now) return undefined;
    const changed = stateOf(now) !== stateOf(shown);
    if (changed) record.read();
    return changed;
  };

  return { ...record, catchUp };
}

export const claimReading = (id: string) =>
  recordReading<Claim>(
    id,
    () => loadClaim(id),
    ({ refundStatus, logisticsNumber }) => refundStatus + logisticsNumber,
  );
