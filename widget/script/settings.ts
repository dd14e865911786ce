/** Settings of the environment that the module was built for; their names and meanings stand in `.env`. */
interface Settings {
  readonly SHOP_SERVER_H5: string;
  readonly SHOP_SERVER_DATA: string;
  readonly SHOP_SERVER_API: string;
  readonly SHOP_SERVER_API_IDC: string;
  readonly SHOP_SERVER_API_CLOUD: string;
  readonly SHOP_SERVER_UPLOAD: string;
  readonly SHOP_SERVER_MEMBER: string;
  readonly SHOP_SERVER_MEMBERSHIP: string;
  readonly SHOP_SERVER_SUGGESTIONS: string;
  readonly SHOP_SERVER_STYLING: string;
  readonly SHOP_SERVER_WAYBILL: string;
  readonly SHOP_SERVER_COURIER: string;
  readonly SHOP_SERVER_RETURNS_CARRIER: string;
  readonly SHOP_TOKEN_KEY: string;
  readonly SHOP_TOKEN_IV: string;
  readonly SHOP_MEMBER_APP_KEY: string;
  readonly SHOP_MEMBER_APP_SECRET: string;
  readonly SHOP_PASSWORD_SALT: string;
  readonly SHOP_SUGGESTIONS_TOKEN: string;
  readonly SHOP_COURIER_DEV_ID: string;
  readonly SHOP_COURIER_DEV_KEY: string;
  readonly SHOP_RETURNS_CLIENT_FREE: string;
  readonly SHOP_RETURNS_CLIENT_PAID: string;
  readonly SHOP_MAP_KEY: string;
  readonly SHOP_ANALYTICS_EMAIL: string;
  readonly SHOP_HOTLINE: string;
  readonly SHOP_SERVICE_EMAIL: string;
  readonly SHOP_RETURNS_ADDRESS: string;
  readonly SHOP_IP_LOOKUP: string;
  readonly SHOP_APPLE_PAY_MERCHANT: string;
  readonly SHOP_AREA_VERSION?: string;
}

declare global {
  interface ImportMetaEnv extends Settings {}
}

export const settings: Settings = import.meta.env;

/** "1" selects this edition's variant wherever a page tests it, "0" that of the other edition. */
export const kAPP_AREA_VERSION = settings.SHOP_AREA_VERSION || "1";
/** Appended to prices. */
export const kAPP_CURRENCY = " руб. ";
