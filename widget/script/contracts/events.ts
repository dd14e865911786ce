import type { FoundPlace, LocationInfo, SavedAddress } from "../../records/addresses";
import type { CarrierOption, OrderInvoice, TempOrderPrice } from "../../records/checkout";
import type { ShippingAddress } from "../../records/customer";
import type { Flag } from "../../records/envelope";
import type { GiftChoice } from "../../records/goods";
import type { ChosenStore } from "../../records/stores";
import type { OrderListPlace } from "./pages";
import type { TokenOwner } from "./storage";

/** `page` is the screen with the heart, as the host knows it. */
export interface FavouriteChange {
  productCode: string;
  on: boolean;
  sku: string;
  page: string;
}

/** Events between screens: name → value. Every open page hears them; `undefined` means that nothing comes along. */
export interface AppEvents {
  /** A token has come whose owner is not known yet, or the customer has signed out; then the back end's answer. */
  tokenChanged: undefined;
  customerKnown: TokenOwner;
  /** That window has changed these records of the customer, or may have (`page/changes.ts`). */
  recordsChanged: {
    records: "cart" | "orders" | "addresses" | "coupons" | "vouchers" | "favourites";
    window: string;
  };
  /** The cart changed elsewhere: it starts afresh. */
  freshCart: undefined;
  /** Each product page loads again when it is next in view. */
  freshDetail: undefined;
  fromStore: undefined;
  isCollect: { goodCode: string; src: "../image/like.png" | "../image/sc.png" };
  /** A heart was turned; `window` names the one that shows it already. */
  favouriteChanged: { productCode: string; on: boolean; window?: string };
  /** A change of the favourites has gone out from that window; and nobody need find out any more what came of it. */
  favouriteSent: FavouriteChange & { window: string };
  favouriteSettled: { productCode: string };
  getInfoFromNewAddress: { newAddress: SavedAddress };
  /** The favourites tell their header how many there are. */
  collectCount: { total: number };
  addOneNewAddress: { newAddressId: string };
  editOneNewAddress: undefined;
  /** An address form has sent its save and got no answer: the address may be stored or not. */
  addressSaveUnanswered: undefined;
  deleteAddress: undefined;
  /** A list of addresses was left: with the address added there last, if any. */
  selectAddressRefresh: { newAddress: SavedAddress | "" };
  /** The place to search round; without one, the device's own. */
  newSelAddress: ShippingAddress | LocationInfo | undefined;
  /** Others around the module name the region in which the device was found. */
  unifiedData: Record<"province" | "city" | "area" | "pCode" | "cCode" | "aCode", string>;
  /** A confirmation page tells the checkout that opened it. */
  addressInfo:
    | { carryersModel?: CarrierOption; destination?: string }
    | { key1: string; key2: string; key3: string; key4: string; key5: string; key6: ShippingAddress }
    | undefined;
  unSelDelivery: undefined;
  /** An order's page could not store a coupon for certain: only the back end knows which one the order has. */
  couponUnknown: { tempId: string };
  couponChange: { tempId: string; couponId: string; couponName: string; activityPrice: TempOrderPrice };
  /** The same of a balance; the price is that of the one pre-sale order that the page shows. */
  couponStage2Change: AppEvents["couponChange"];
  /** Who collects the temporary order `orderId`: the whole name, its three parts and the phone. */
  pickupInfo: Record<"pname" | "lname" | "fname" | "mname" | "uPhone" | "nationalCode" | "orderId", string>;
  /** No page here sends it. */
  invoiceChange: { invoice: OrderInvoice };
  giftSelChange: { theSelGifts: GiftChoice; selectedGifts: GiftChoice[] };
  /** What the customer's place is called, "" where nobody knows. */
  amapGetLocation: { defaultProvince: string; defaultCity: string; defaultArea: string };
  /** The store chooser answers the cart, and the product page. */
  selStoreName: { displayName: string; code: string; noStockPickup?: Flag };
  backStoreInfo: ChosenStore & { stockStatus: string; stock: number | "" };
  /** Others around the module give the product page a store, or have it read the remembered one. */
  storeInfo: ChosenStore;
  getStore: undefined;
  /** The region picker's answer, its id and name: the product page sends the goods there. */
  returnAdd: { key1: string | number; key2: string };
  /** An order has changed: the order list loads again when it is next shown. */
  refresh: OrderListPlace & { evaluateSuccessInfo?: string };
  /** The order list starts afresh at once, without its filter. */
  restartOrderList: undefined;
  /**
   * That window has sent a new claim or a change of the record `id`. The back end has taken it or may have, or it has
   * refused it, as the record is no longer what that window shows.
   */
  claimSent: { id: string | undefined; window: string };
  /** The application for a return or a refund has come into view. */
  afterSalesDetailsBack: undefined;
  /** The Android back key on a screen with photos; an application for a return closes with it. */
  closePhotoBrowser: undefined;
  /** The customer leaves a voucher. */
  pickProofDetailsBack: undefined;
  /** The customer is back from a bank's pages, or, on Android, from the WeChat app: paid or not. */
  unionPayBack: undefined;
  cmbPayBack: undefined;
  wxPayBack: undefined;
  countryInfo: { key1: string; key2: string };
  closeNearStoreAll: undefined;
  /** A window with a map is left. */
  closeAmap: undefined;

  // No page here listens to these; others around the module do.
  freshRootCart: undefined;
  /** The store chooser knows its regions: the customer's by name, the opener's by code. */
  unifiedData_near_store: { province: string; city: string; pCode?: string; cCode?: string; aCode: ""; pcaData: "" };
  fromDefaultDetail: undefined;
  iok: undefined;
  winappear: undefined;
  pickPoofOperation: undefined;
  loginViewAppear: undefined;
}

/** Within one window. */
export interface Messages {
  changeTitle: { title: string };
  /** A frame dims its page, and the header goes along. Both name the page that asks. */
  showWinShade: string;
  hideWinShade: string;
  /** The search bar over a map takes no search meanwhile. */
  showSearchShade: undefined;
  hideSearchShade: undefined;
  searchStore: { storeName: string };
  /** The store chooser's frame listens from now on. */
  nearStoreReady: undefined;
  /** Over the map of pick-up points: a text to find, a found place that was tapped, and its name for the search bar. */
  searchStoreSite: { storeName: string };
  searchStoreSiteKey: FoundPlace;
  searchStoreName: { storeName: string };
  seach_site_focus: undefined;
  StoreSiteBtn: undefined;
  /** The customer picked a region in the store chooser's header. */
  nearStoreEvent: { provinceId: string; cityId: string; province: string; city: string; area: "" };
  /** There is no way back meanwhile. */
  popOpen: undefined;
  popClose: undefined;
  /** Whether the frame is saving unnoticed; and the window's word that the customer waits for that to leave. */
  silentSave: boolean;
  waitingToLeave: undefined;
  /**
   * From a header, be it the window's own. The same touch may have left a field and so started a silent save: as a
   * message, the tap reaches the window after the news of that save.
   */
  arrowTapped: undefined;
  /** Whether what the frames show may be another customer's. */
  hideContent: boolean;
}
