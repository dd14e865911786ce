import type { Placing } from "../../records/checkout";
import type { Flag } from "../../records/envelope";
import type { ColorChip } from "../../records/goods";
import type { CmsPage } from "../../records/site";

/** Whose a token is. */
export interface TokenOwner {
  /** A piece of the enciphered token: it shows whether the token has changed, and can't be used to sign in. */
  fingerprint: string;
  /** `userId` of the back end: absent until it has answered, "" when it named nobody. */
  id?: string;
  /** The look-up got a 401: the token had expired when it came, so the open pages have read nothing with it. */
  refused?: true;
}

/** The stored values that are one customer's; `customer/storedCustomer.ts` keeps them from the next one. */
export interface Belongings {
  memberid: string;
  accesstoken: string;
  sid: string;
  UserPhoneNumber: string;
  addressId: string;
  storeCode: string;
  storeName: string;
  localProvince: string;
  localPrice: string | number;

  /** Written before a payment, in this order. */
  fee: string | number;
  orderId: string;
  newOrderId: string;
  deadLine: number;

  /** Window → what it has last sent to be placed: it doesn't know that any more once the system has thrown it away. */
  placings: Record<string, Placing>;
}

/** JSON values shared by all pages, kept across launches. */
export interface SharedKeys extends Belongings {
  /** The enciphered access token; absent, "" and "undefined" all mean signed out. */
  ectoken: string;
  /** Back-end route: "idc", "cloud" or another text. */
  env: string;
  customer: TokenOwner;
  /** When the host was last asked to replace a refused token, in ms. */
  betterTokenAskedAt: number;
  /** When the customer last signed out in the member centre, in ms. */
  signedOutAt: number;
  /** Only while the owner of a new token is being looked up. */
  formerCustomer: { id: string; values: Partial<Belongings> };

  isBigPromotion: Flag;
  isPeakPromotion: Flag;
  isColorSwitch: Flag;
  caseServiceSwitch: Flag;
  storePickUpSwitch: Flag;
  pickUpPointSwitch: Flag;
  newMemberSwitch: Flag;
  stylingBookSwitch: Flag;
  /** Base path of product pictures, ends in "/". */
  picPath: string;
  cartBanner: CmsPage;
  /** Return policy → its text. */
  noReasonReturn: Record<string, string>;
  expressCompany: Record<string, string>;

  /** The last tap on any page or dialog, in ms and in px; `taps` counts quick ones on one spot. */
  lastTap: Record<"at" | "screenX" | "screenY" | "clientX" | "clientY" | "taps", number>;
  freightTemplateId: string | number;
  /** When the app last asked for a rating, in ms. */
  showRatingTime: number;
  /** Recently viewed product codes, oldest first. */
  arrData: string[];
  newcolorlist: Record<string, ColorChip[]>;

  OrderListRoot: "YES" | "NO";
  winSource: string;
  CartRoot: "YES" | "NO";
  CDetailRoot: "YES" | "NO";
  CDetailName: string;
  /** Product code of the product page opened last. */
  pro: string;
  /** Names the text about where goods are not delivered; written by others around the module. */
  areaTips: CmsPage;
  /** Pictures of the member cards; written by others around the module. */
  imgPath: string;
  preface: string;
  /** Name of the running promotion, shown by its label. */
  activeTags: { name: string };
}

/** Plain texts of the web view. */
export interface TextKeys {
  language: string;
  shippingAddressId: string;
}

/** Preferences. */
export interface PrefKeys {
  /** JSON text of [{`pid`, `time`}]: products scanned in a store. */
  scanPidData: string;
}
