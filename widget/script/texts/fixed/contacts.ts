import { settings } from "../../settings";

/** Text groups are read outside the pages too, by tests and servers, where no settings exist. */
const contacts: Partial<typeof settings> = settings ?? {};

export const hotline = contacts.SHOP_HOTLINE ?? "";
export const serviceEmail = contacts.SHOP_SERVICE_EMAIL ?? "";
export const returnsAddress = contacts.SHOP_RETURNS_ADDRESS ?? "";
