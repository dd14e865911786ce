/** The page configuration as of this moment: the time in its address gets it past every cache. */
import type { CmsMobileConfig } from "../../records/site";
import * as api from "../../script/backend/endpoints";
import { newDataRequest } from "../../script/backend/requests";
import { siteData } from "../../script/backend/siteData";

const fileOfNow = () => ({ ...api.getDataFile, path: `${api.getDataFile.path}?${Date.now()}` });

export const currentConfig = () =>
  newDataRequest<CmsMobileConfig>(fileOfNow(), { auth: false, typed: false, overlay: "none" });

/** Neither the customer nor the host hears of a failure: the page shows in its own way what it lacks. */
export const currentConfigQuietly = () => siteData.file<CmsMobileConfig>(fileOfNow());
