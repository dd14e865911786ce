/**
 * What the guide window shows: paths of the web shop, and the parcel-locker operator's waybill page. Whoever opens
 * `guide_win` passes one as its `url`; in this edition that is the host.
 */
import { settings } from "./settings";

export const speedupGuide = "/home/speed_up";
export const pickupGuide = "/home/pickup-guide";
export const pickupGuideHK = "/home/Site_APP_TNC?th";
/** The pre-sale's id follows. */
export const presaleGuide = "/home/presale-";
export const pickPointPro = "home/Site_APP_TNC";
export const FAQ = "home/FAQs_shipping";

/** The rules of returns, for the host's screen "FAQs". */
export const returnsFaq = `${settings.SHOP_SERVER_H5}home/FAQs`;

export const efWebsite = `${settings.SHOP_SERVER_WAYBILL}waybill/`;
