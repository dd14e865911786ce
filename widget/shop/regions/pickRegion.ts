import type { ListChoice } from "../../../runtime";
import { app } from "../../script/app";
import type { Region } from "./regions";

interface RegionChoice extends ListChoice {
  /** Shown if the picker does not open. */
  failed: string;
}

let open = false;

/** The chosen entry of each column; nothing when the customer cancels. A second tap opens no second picker. */
export async function pickRegion({ failed, ...list }: RegionChoice): Promise<Region[] | undefined> {
  if (open) return undefined;
  open = true;
  try {
    return (await app.pickList(list)) ?? undefined;
  } catch {
    app.toast(failed, { ms: 1000 });
    return undefined;
  } finally {
    open = false;
  }
}
