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

/** A page without parameters. */
type None = Record<string, never>;

/** What the host may add to the parameters of a window it opens. */
export interface LaunchParams {
  /** The plain access token. */
  ecid?: string;
  env?: string;
  lan?: string;
}

export interface ProductPageParams extends LaunchParams {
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

export interface ListingParams extends LaunchParams {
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

/** Page name → its page parameters. A frame reads the entry of its window. */
export interface Pages {
  index: None;
  test: None;
  loading: None;
  guide_win: { type: number; url: string; title?: string };
  international_win: None;
  region_win: { provinceVal?: string };

  commodity_details_win: ProductPageParams;
  shopping_cart_win: LaunchParams & { addShoppingCartInfo?: string };
  order_details_ems_win: ConfirmationParams;
  order_details_zt_win: ConfirmationParams;
  settlement_win: Pick<ConfirmationParams, "resp" | "source" | "queryStock" | "selectedGifts">;
  order_details_stage2_win: ConfirmationParams & { orderNum?: string };
  settlement_stage2_win: Pages["settlement_win"];
  /** The other edition's choice of a way to pay. */
  order_payment_win: PaymentParams;
  /** `retHtml` is a page with the bank's form. */
  union_payment_win: { retHtml?: string };
  cmb_payment_win: { retHtml?: string };
  order_payment_success_win: { isfromMyorder?: string; Fee?: string | number; orderId?: string; newOrderId?: string };
  /** The page shows the stored payment, whatever it is given. */
  order_payment_fail_win: { leftT?: number; deadLine?: number; order?: string; newOrderId?: string; Fee?: string };
  order_cash_success_win: None;
  draw_win: { drawUrl: string };
  /** Not a page of this module; only the start page names it. */
  lottery_win: { url?: string };

  login_win: { phone?: string; psw?: string };
  login_cmc_win: { phoneNum: string };
  register_win: { phoneNum: string };
  forgetpswd_win: { phoneNum: string };
  /** `openType` "1" ends a recovery, "2" a registration; `verifycode` is the digest of the accepted code. */
  setPswd_win: { openType?: "1" | "2"; userNum?: string; verifycode?: string; Registertoken?: string };
  mem_card_win: None;
  member_numcard_win: None;
  my_mail_win: None;
  my_mail_details_win: { name: string };

  near_storeList_win: LaunchParams & { hideBack?: string };
  my_zelvan_win: LaunchParams;
  my_order_form_win: LaunchParams & { isOderRoot?: "Y" | "N"; isFromSettlement?: boolean };
  list_of_goods_win: ListingParams;
  search_result_win: { keyword?: string };
  /** An https address, or a path of the web shop. */
  goList_win: LaunchParams & { h5Link?: string };
  /** Short id, department, intention code and code of the product that others are like. */
  similar_page_win: { key1: string; key2: string; key3: string; key4: string };
  collection_win: LaunchParams;
  coupon_win: LaunchParams & { fromRegister?: unknown };
  coupon_details_win: object;
  address_book_win: LaunchParams;
  /** The place to search round, and what it is called. */
  near_store_site_win: { longitude?: string | number; latitude?: string | number; fullAddress?: string };
  search_site_associate: { storeNameList?: FoundPlace[] };
  near_store_win: StoreChooserParams;
  /** `longitude` and `latitude` are where a route starts. */
  store_details_win: {
    storeId?: string;
    storeName?: string;
    longitude?: number | string;
    latitude?: number | string;
    androidLocation?: "Y" | "N";
  };
  /** Product code, and the SKU to start with. */
  query_stock_win: { key1?: string; productId?: string; fromList?: string };
  order_management_win: LaunchParams;
  order_recovery_win: LaunchParams;
  my_order_details_express_win: OrderDetailsParams;
  my_order_details_pickup_win: OrderDetailsParams;
  /** `productCode` holds the lines; `searchCriteria` and `pageNum` come back in `refresh`. */
  evaluate_win: {
    productCode?: ReviewCandidate[];
    searchCriteria?: SearchCriteria | "";
    pageNum?: number;
    eachOrderClassName?: string;
  };
  pick_proof_win: LaunchParams;
  /** `pickupCode` is the voucher's id, not the code shown in the store. */
  pick_proof_details_win: LaunchParams & { orderId: string; pickupCode: string };
  apply_for_refund_win: LineRefundParams;
  apply_for_deposit_win: LineRefundParams;
  /** `detailId` is the order's first line. */
  cancel_order_win: LaunchParams & { detailId: string };
  see_cancel_order_win: LaunchParams & { detailId: string };
  whole_cancel_order_win: LaunchParams & { orderId: string; detailId: string };
  see_whole_cancel_order_win: LaunchParams & { orderId: string; wholeRefundId: string };
  /** The record, or else the order line whose record it is. */
  see_refund_win: Omit<AfterSalesRecordParams, "id"> & { id?: string; detailId?: string; refundStatusInfo?: string };
  see_after_sales_express_win: AfterSalesRecordParams & { returnSuccessInfo?: string };
  see_after_sales_only_refund_win: AfterSalesRecordParams & { refundSuccessInfo?: string };
  see_after_sales_exchange_goods_win: AfterSalesRecordParams;
  chargeback_list_win: LaunchParams;
  swap_order_list_win: LaunchParams;
  after_sales_win: OrderListPlace & { detailId: string; orderNum: string; distribution: string };
  new_address_win: None;
  /** The whole answer of `getOneAddress`. */
  edit_address_win: ReplyEnvelope<ShippingAddress>;
  new_address_old_win: None;
  edit_address_old_win: ReplyEnvelope<ShippingAddress>;
  /** The address that the opener uses now, or "". */
  new_choice_address_win: { addressId: string };
}
