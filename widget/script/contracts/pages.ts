import type { FoundPlace } from "../../records/addresses";
import type { Distribution } from "../../records/cart";
import type {
  CheckoutSource,
  FormalOrderReply,
  OrderInvoice,
  StockQueryItem,
  TempOrder,
  TempOrderIdGroup,
  TempOrderQueryItem,
} from "../../records/checkout";
import type { ShippingAddress } from "../../records/customer";
import type { ReplyEnvelope } from "../../records/envelope";
import type { GiftChoice } from "../../records/goods";
import type { ReviewCandidate, SearchCriteria } from "../../records/orders";
import type { TokenOwner } from "./storage";

/** A page without parameters. */
type None = Record<string, never>;

/** What may stand beside the own parameters of any window. Its frame doesn't get them. */
export interface LaunchParams {
  /** From the host: the plain access token, the back-end route and the language. */
  ecid?: string;
  env?: string;
  lan?: string;
  /** From the page that opened the window: whose data the other parameters hold. */
  customer?: TokenOwner;
}

export interface ProductPageParams {
  /** Product code. */
  key1?: string;
  skuCode?: string;
  /** Where the customer came from, as analytics name it. */
  fromList?: string;
  /** Opens the selection layer with this entry: 1 buy now, 2 add to cart, 3 choose. */
  comeStore?: number | string;
  fromStore?: "Y";
  storeId?: string;
  addressId?: string;
  showAddress?: string;
  original?: unknown;
  /** Launched for a coupon: the page stays as it is when the customer leaves another product. */
  plu?: string;
}

export interface StoreChooserParams {
  productCode?: string;
  /** "" while no colour and size are chosen. */
  productId?: string;
  /** The answer that the opener waits for: 1 `selStoreName`, 2 `backStoreInfo`. */
  type?: number | string;
  quantity?: number | string;
  provinceCode?: string;
  cityCode?: string;
  districtCode?: string;
  hasAddress?: boolean;
}

export interface ListingParams {
  /** "Y": the products of `productCodeList`. */
  bind?: "Y";
  productCodeList?: string[];
  /** With `type` "2": the products of this category. */
  category?: string;
  type?: string;
  /** With the two that follow: only what this store has. */
  storeId?: string;
  addressId?: string;
  showAddress?: string;
}

/** One order to confirm: `resp` when the page places it itself, `orderData` when a checkout opened it. */
export interface ConfirmationParams {
  resp?: TempOrderIdGroup[];
  orderData?: TempOrder;
  /** How the checkout asks for this order. */
  tempOrderParam?: TempOrderQueryItem[];
  /** Coupons that the checkout's other orders hold. */
  usedCoupons?: string[];
  /** Of a balance: the customer has chosen a coupon or none, so the best one on offer is not spent by default. */
  couponChosen?: boolean;
  addressBook?: ShippingAddress[];
  invoice?: OrderInvoice;
  source?: CheckoutSource;
  /** The same goods as the order, for the carriers' offer. */
  queryStock?: StockQueryItem[];
  /** Gifts chosen in the cart. */
  selectedGifts?: GiftChoice[];
  /** The order's number among those of its checkout. */
  sort?: number;
  /** The balance's page opens with its address book. */
  isPressExpInfo?: boolean;
  nationalCode?: string;
  /** What the order says too; no page here reads them. */
  expressStatus?: Distribution;
  notice?: string;
}

/** What is to pay: the answer to a placing, or, with `fullname`, one order that was placed earlier. */
export interface PaymentParams {
  formalOrder?: FormalOrderReply[];
  hasPickUpPro?: boolean;
  /** The page asks the back end instead. */
  userId?: string;
  fullname?: string;
  /** The payment's id; those of its orders stand in `orderArray`. */
  orderId?: string;
  orderArray?: string[];
  payIntervalMills?: number;
  payDeadline?: number;
  sourceOfAmount?: string;
}

export interface OrderDetailsParams {
  orderNum: string;
  /** When the order was placed. */
  time?: string;
}

/** Where the order list stood when it opened a form; it comes back in `refresh`. */
export interface OrderListPlace {
  searchCriteria?: SearchCriteria | string;
  pageNum?: number | string;
  eachOrderClassName?: string;
}

export interface LineRefundParams extends OrderListPlace {
  refundApply_orderNum: string;
  refundApply_productId: string;
  refundApply_detailId: string;
}

export interface AfterSalesRecordParams {
  id: string;
  /** The title. */
  refundType: string;
  /** Where the opener stands; no record reads these. */
  searchCriteria?: string;
  orderNum?: string;
  productId?: string;
  sourceType?: "onlyRefund" | "refund" | "return";
}

/** Every window: what it is, and its page parameters. A frame reads the entry of its window. */
interface Windows {
  /** The start page, when the host asks for no screen; it shows `test`. */
  index: None;
  /** The root page: a list of launches for whoever works on the module. */
  test: None;
  /** A turning ring over the whole screen. */
  loading: None;
  /** A web page under our header: terms, a guide, a carrier's waybill. Only the host opens it. */
  guide_win: { type: number; url: string; title?: string };
  /** The choice of a country's dialling code. No screen opens it. */
  international_win: None;
  /** The choice of the region that goods would go to. No screen opens it. */
  region_win: { provinceVal?: string };

  /** The product page. */
  commodity_details_win: ProductPageParams;
  /** The cart. */
  shopping_cart_win: { addShoppingCartInfo?: string };
  /** Checkout: confirms one order that goes by courier or to a pick-up point. Not the details of a placed order. */
  order_details_ems_win: ConfirmationParams;
  /** Checkout: confirms one order that is collected in a store. */
  order_details_zt_win: ConfirmationParams;
  /** Checkout of several orders at once; each card opens one of the two pages above. */
  settlement_win: Pick<ConfirmationParams, "resp" | "source" | "queryStock" | "selectedGifts">;
  /** One order's page within the checkout of pre-sale balances. "stage2" is the balance, paid after the deposit. */
  order_details_stage2_win: ConfirmationParams & { orderNum?: string };
  /** Checkout of pre-sale balances. Order list and host open it with the answer of `createTempOrdersRestPayment`. */
  settlement_stage2_win: Windows["settlement_win"];
  /** The other edition's choice of a way to pay. */
  order_payment_win: PaymentParams;
  /** A bank's payment page in the other edition; `retHtml` is a page with the bank's form. */
  union_payment_win: { retHtml?: string };
  /** The same for a second bank. */
  cmb_payment_win: { retHtml?: string };
  /** The result of a payment that went through. In this edition only the host opens it. */
  order_payment_success_win: { isfromMyorder?: string; Fee?: string | number; orderId?: string; newOrderId?: string };
  /** The result of one that didn't, opened likewise. It shows the stored payment, whatever it is given. */
  order_payment_fail_win: { leftT?: number; deadLine?: number; order?: string; newOrderId?: string; Fee?: string };
  /** The result of placing an order that is paid on delivery. */
  order_cash_success_win: None;
  /** A prize draw's web page. No screen opens it. */
  draw_win: { drawUrl: string };
  /** Not a page of this module; only the start page names it. */
  lottery_win: { url?: string };

  /** Sign-in by password. The host opens and closes it. */
  login_win: { phone?: string; psw?: string };
  /** Sign-in by SMS code. */
  login_cmc_win: { phoneNum: string };
  /** Registration: the phone number and its SMS code. */
  register_win: { phoneNum: string };
  /** Password recovery: the phone number and its SMS code. */
  forgetpswd_win: { phoneNum: string };
  /** Sets the password. `openType` "1" ends a recovery, "2" a registration; `verifycode` is the code's digest. */
  setPswd_win: { openType?: "1" | "2"; userNum?: string; verifycode?: string; Registertoken?: string };
  /** The member's bar code for the till. No screen opens it. */
  mem_card_win: None;
  /** The same, drawn as a card. No screen opens it. */
  member_numcard_win: None;
  /** A fixed sample of kinds of mail; the real messages are the host's. No screen opens it. */
  my_mail_win: None;
  /** One kind of that sample. */
  my_mail_details_win: { name: string };

  /** The store finder: the stores of a place, a province or a name, as a list. */
  near_storeList_win: { hideBack?: string };
  /** The member centre: the customer's menu, and the sign-out. */
  my_zelvan_win: None;
  /** The list of placed orders. */
  my_order_form_win: { isOderRoot?: "Y" | "N"; isFromSettlement?: boolean };
  /** The product listing: of a category, a store or a bundle. */
  list_of_goods_win: ListingParams;
  /** The products found for a keyword. */
  search_result_win: { keyword?: string };
  /** A page of the web shop, which is told of the session. `h5Link` is an https address, or a path there. */
  goList_win: { h5Link?: string };
  /** Products like a given one, named by its short id, department, intention code and product code. */
  similar_page_win: { key1: string; key2: string; key3: string; key4: string };
  /** The favourites. */
  collection_win: None;
  /** The customer's coupons. */
  coupon_win: { fromRegister?: unknown };
  /** One coupon and its terms. */
  coupon_details_win: object;
  /** The address book. */
  address_book_win: None;
  /** The map of pick-up points round a place. The host opens it when a checkout sends `sitePointH5`. */
  near_store_site_win: { longitude?: string | number; latitude?: string | number; fullAddress?: string };
  /** A frame over that map: the places that were found by name. */
  search_site_associate: { storeNameList?: FoundPlace[] };
  /** The choice of a store to collect a product from, with each store's stock. */
  near_store_win: StoreChooserParams;
  /** One store; `longitude` and `latitude` are where a route to it starts. */
  store_details_win: {
    storeId?: string;
    storeName?: string;
    longitude?: number | string;
    latitude?: number | string;
    androidLocation?: "Y" | "N";
  };
  /** Which stores have a product. `key1` is its code, `productId` the SKU to start with. */
  query_stock_win: { key1?: string; productId?: string; fromList?: string };
  /** A menu of three ways: orders, deleted orders, pick-up vouchers. */
  order_management_win: None;
  /** The bin of deleted orders. */
  order_recovery_win: None;
  /** The details of a placed order that is delivered. */
  my_order_details_express_win: OrderDetailsParams;
  /** The details of a placed order that is collected in a store. */
  my_order_details_pickup_win: OrderDetailsParams;
  /** The review form. `productCode` holds the lines; `searchCriteria` and `pageNum` come back in `refresh`. */
  evaluate_win: {
    productCode?: ReviewCandidate[];
    searchCriteria?: SearchCriteria | "";
    pageNum?: number;
    eachOrderClassName?: string;
  };
  /** The list of pick-up vouchers. */
  pick_proof_win: None;
  /** One pick-up voucher; `pickupCode` is its id, not the code shown in the store. */
  pick_proof_details_win: { orderId: string; pickupCode: string };
  /** Applies for the refund of a paid line before shipment. Only the host opens it. */
  apply_for_refund_win: LineRefundParams;
  /** Applies for the refund of a pre-sale's deposit. Only the host opens it. */
  apply_for_deposit_win: LineRefundParams;
  /** Cancels an order that is paid on delivery; `detailId` is its first line. */
  cancel_order_win: { detailId: string };
  /** The record of that cancellation. */
  see_cancel_order_win: { detailId: string };
  /** Cancels a whole order that was paid online and has not left. */
  whole_cancel_order_win: { orderId: string; detailId: string };
  /** The record of that cancellation. */
  see_whole_cancel_order_win: { orderId: string; wholeRefundId: string };
  /** The record of a refund before shipment or of a deposit, by its `id` or else by its order line. */
  see_refund_win: Omit<AfterSalesRecordParams, "id"> & { id?: string; detailId?: string; refundStatusInfo?: string };
  /** The record of a return: here the customer enters the tracking code or answers a proposal. */
  see_after_sales_express_win: AfterSalesRecordParams & { returnSuccessInfo?: string };
  /** The record of a refund for which no goods go back. */
  see_after_sales_only_refund_win: AfterSalesRecordParams & { refundSuccessInfo?: string };
  /** The record of an exchange. */
  see_after_sales_exchange_goods_win: AfterSalesRecordParams;
  /** The list of returns and refunds. */
  chargeback_list_win: None;
  /** The list of exchanges. */
  swap_order_list_win: None;
  /** Applies for the return of a line, or for a refund alone. */
  after_sales_win: OrderListPlace & { detailId: string; orderNum: string; distribution: string };
  /** A new address, typed with suggestions. */
  new_address_win: None;
  /** The same form for a saved address; it is given the whole answer of `getOneAddress`. */
  edit_address_win: ReplyEnvelope<ShippingAddress>;
  /** A new address, field by field: the fallback of the form with suggestions. */
  new_address_old_win: None;
  /** That fallback for a saved address. */
  edit_address_old_win: ReplyEnvelope<ShippingAddress>;
  /** The place round which stores or pick-up points are searched. `addressId` is the one in use now, or "". */
  new_choice_address_win: { addressId: string };
}

export type Pages = { [P in keyof Windows]: Windows[P] & LaunchParams };
