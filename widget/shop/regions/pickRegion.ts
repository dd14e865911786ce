import type { ListChoice } from "../../../runtime";
import { app } from "../../script/app";
import { oneAtATime } from "../../script/oneAtATime";
import type { Region } from "./regions";

interface RegionChoice extends ListChoice {
  /** Shown if the picker does not open. */
  failed: string;
}

/** The chosen entry of each column; nothing when the customer cancels. A second tap opens no second picker. */
export const pickRegion = oneAtATime(async ({ failed, ...list }: RegionChoice): Promise<Region[] | undefined> => {
  try {
    return (await app.pickList(list)) ?? undefined;
  } catch {
    return void app.toast(failed, { ms: 1000 });
  }
});
