import type { CmsMobileConfig } from "../../records/site";
import * as api from "../../script/endpoints";
import { newDataRequest } from "../../script/requests";

/** The page configuration as of this moment: the time in its address gets it past every cache. */
export function currentConfig(how: { quiet?: true } = {}): Promise<CmsMobileConfig | undefined> {
  const file = { ...api.getDataFile, path: `${api.getDataFile.path}?${Date.now()}` };
  return newDataRequest<CmsMobileConfig>(file, { auth: false, overlay: "own", ...how });
}
