/**
 * The same-day courier's open platform: its two operations (POST), and the credentials that sign their bodies. For the
 * checkout of an edition that books that courier itself; no page of this one does. Returns go by another carrier.
 */
import { settings } from "../settings";

export const SFSever = `${settings.SHOP_SERVER_COURIER}open/api/external/findshop`;
export const SFSpeedSup = `${settings.SHOP_SERVER_COURIER}open/api/external/precreateorder`;

export const sfDevId = Number(settings.SHOP_COURIER_DEV_ID);
export const sfDevKey = settings.SHOP_COURIER_DEV_KEY;
