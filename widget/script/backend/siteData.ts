/** The files that steer the module without a release: feature switches, picture path, page configuration. */
import type { HttpCall, HttpFailure } from "../../../runtime";
import type { CmsMobileConfig, FeatureSwitches, PicturePathInfo } from "../../records/site";
import { app } from "../app";
import { getLang } from "../language";
import { plainToken } from "../session";
import { settings } from "../settings";
import { endpointAddress } from "./address";
import * as api from "./dataFiles";
import type { Endpoint } from "./endpoint";
import { readBare } from "./replyForm";
import { reportFailure } from "./reportFailure";

const fileAddress = (file: Endpoint<"data">) => endpointAddress(file, {}, { language: getLang() });

async function read<T>(call: string | HttpCall): Promise<T | undefined> {
  try {
    return readBare((await app.http(typeof call === "string" ? { url: call } : call)).body) as T | undefined;
  } catch {
    return undefined;
  }
}

/** Asks once a page and lets everybody share the answer. */
function once<T>(load: () => Promise<T>): () => Promise<T> {
  let answer: Promise<T> | undefined;
  return () => {
    answer ??= load();
    return answer;
  };
}

const switchFile = { url: settings.SHOP_SERVER_DATA + api.bigPromotion.path, seconds: 5 };

async function switchesAtStart(): Promise<FeatureSwitches | undefined> {
  try {
    return readBare((await app.http(switchFile)).body) as FeatureSwitches | undefined;
  } catch (failure) {
    reportFailure(switchFile.url, failure as HttpFailure);
    return undefined;
  }
}

/** How a screen reads the switches: with the token, and without reporting a failure, which start-up has done already. */
const readSwitches = () =>
  read<FeatureSwitches>({ ...switchFile, headers: { Authorization: `bearer${plainToken()}` } });

const switchesOnce = once(readSwitches);
const pictures = once(() => read<PicturePathInfo>(fileAddress(api.pictureJson)));

/** Each resolves to `undefined` if its file can't be read. */
export const siteData = {
  /** A data file that a page can do without: a failure is neither shown nor reported. */
  file: <T>(file: Endpoint<"data">) => read<T>(fileAddress(file)),

  /** The same for a file whose path holds its language already. */
  fileAsNamed: (file: Endpoint<"data">) => read<unknown>(settings.SHOP_SERVER_DATA + file.path),

  /** `afresh` where the customer must not act on an old switch. */
  switches: (how?: "afresh"): Promise<FeatureSwitches | undefined> =>
    how === "afresh" ? readSwitches() : switchesOnce(),

  /** Read afresh each time. */
  switchesWithoutToken: () => read<FeatureSwitches>(switchFile),

  switchesAtStart,

  pictures,

  mobileConfig: once(async () => {
    const info = await pictures();
    return info && read<CmsMobileConfig>(`${fileAddress(api.getDataFile)}?${info.timestamp ?? ""}`);
  }),

  /** A file that a page entry of the configuration names by `componentsPath`. */
  components: (path: string) =>
    read<unknown>(endpointAddress(api.componentFile, { path: path.split("/") }, { language: getLang() })),
};
