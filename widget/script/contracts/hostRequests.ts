import type { ReplyFlag } from "./hostAnswers";

type Text = string;

export interface SignInNotice {
  accesstoken: Text;
  /** The plain token of the shop. */
  ec_token: Text;
  env: Text;
  body: unknown;
  phoneNum: Text;
  phonePwsd: Text;
}

export interface PaymentTransfer {
  /** URI-encoded JSON text of `OrderPayParams`. */
  orderPayParams: Text;
  totalAmount?: Text | number;
  orderId?: Text;
  newOrderId?: Text;
  isfromMyorder?: "1";
}

/** Analytics of the host: click events in one form, the rest as their screens define them. */
export interface ClickEvent {
  event: Text;
  eventCategory: Text;
  eventAction: Text;
  eventLabel: Text;
}

/** What the module may ask of the host app: request name → payload. */
export interface HostRequests {
  requestLogin: undefined;
  RequestLogin: undefined;
  requestECId: undefined;
  newLoginSuccess: SignInNotice;
  registerSuccess: SignInNotice;
  cancelLogin: undefined;
  getLogInfo: undefined;

  vornH5Pay: PaymentTransfer;
  reCheck: undefined;
  isfromMyorder: undefined;
  goRoot: undefined;
  goShopMall: undefined;
  backShopHome: { key: "value" };

  sitePointH5: { pickupAddress: Text; addressId: Text };
  LocationPermissions: undefined;
  openGps: undefined;
  SaveCameraPermissions: undefined;
  showLocationNotice: undefined;
  mapInfo: Record<"longitude" | "latitude" | "storeLon" | "storeLat", Text | number>;

  preloadMenu: undefined;
  newMenu: { isOpen: ReplyFlag };
  goMenu: { title: Text; url?: Text };
  OpenNativeWeb: { webUrl: Text; title: Text };
  GoNativeWeb: { webUrl: Text; type: 63; title: Text };
  goWexoUrl: { wexoUrl: Text; wexoTitle: Text };
  openNativeBrowser: { url: Text };
  goPickUpNote: undefined;
  /** The only request with a result: true when shared. */
  goShare: {
    shareURL: Text;
    shareImg: Text;
    shareFullName: Text;
    type: 0 | "1" | "2" | "3" | "5" | "6";
    time: number;
    spu: Text;
  };
  showRatingPop: undefined;
  couponBack: undefined;
  /** The chat about a product; no page of this edition offers it. */
  goNTalker: { type: "1"; productId: Text };

  cartNumChan: { num: Text };
  insertShopCart: { sku: Text; spu: Text; num: Text | number };
  insertCollection: { action: "添加" | "取消"; spu: Text; sku: Text; page: Text };
  isCarriedCart: undefined;
  CarriedCartInfo: { productId: Text; productName: Text; productPicUrl: Text; productPrice: Text | number; spu: Text };

  TdPageStart: { pageName: Text };
  TdPageEnd: { pageName: Text };
  TdEvent: { eventId: "400000"; eventLabel: "接口报错"; parames: { url: Text; error: Text; timestamp: Text } };
  gaEvent: ClickEvent | (Omit<ClickEvent, "eventLabel"> & { eventLabel: { storeId: Text; storeName: Text } });
  ga: ClickEvent;
  goodSearch: { time: number; keyword: Text };
  gaEcommerce: object;
  GAProClicked2: object;
  gaAddToCart: object;
  gaCheckoutFlow: object;
  GAComfirmOrder: object[];
  GADeleteGoods: object[];
  GAAddtoCollect: object[];
}
