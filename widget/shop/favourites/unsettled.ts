/**
 * Changes of the favourites whose answer nobody has heard: it was lost, or the customer left the page before it came.
 * Such a change may still be on its way, so the back end is asked until it shows the change or the time is over.
 */
import { app } from "../../script/app";
import type { AppEvents, FavouriteChange } from "../../script/contracts/events";
import { signedIn } from "../../script/session";
import { readMark } from "./marks";

/** Seconds before each question; together they are the 30 that a request may take. */
const pauses = [0, 1, 2, 4, 8, 15];

const unsettled = new Map<string, AppEvents["favouriteSent"]>();

/** The host keeps a copy of the favourites. */
export function tellHost({ productCode, on, sku, page }: FavouriteChange): void {
  app.host("insertCollection", { action: on ? "添加" : "取消", spu: productCode, sku, page });
}

export async function findOut(productCode: string): Promise<void> {
  const change = unsettled.get(productCode);
  if (!change) return;
  const stillOpen = () => unsettled.get(productCode) === change && signedIn();
  for (const pause of pauses) {
    await new Promise((resolve) => setTimeout(resolve, pause * 1000));
    if (!stillOpen()) return;
    const on = await readMark(productCode, { quiet: true });
    if (!stillOpen()) return;
    if (on !== change.on) continue;
    tellHost(change);
    app.events.send("favouriteChanged", { productCode, on });
    break;
  }
  app.events.send("favouriteSettled", { productCode });
}

app.events.on("favouriteSent", (change) => unsettled.set(change.productCode, change));
app.events.on("favouriteSettled", ({ productCode }) => unsettled.delete(productCode));
app.on("appear", () => {
  // This window hears the answer to its own.
  for (const { productCode, window } of unsettled.values()) if (window !== app.window) findOut(productCode);
});
