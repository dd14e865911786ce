/*
 * Gives the program one table from an operation's name to its endpoint, and derives from it the
 * types that callers name operations with. `get` and `post` build the entries, and the static
 * files are spread in from their own module, so both sorts are looked up in the same way.
 * `satisfies` checks the entries against `Endpoint` without widening them: the exact names and the
 * type of each entry are kept, and `EndpointKey` and `KeyOf` are computed from these. An
 * annotation as a plain record would make any string a valid name. Some names share a path, such
 * as `productInsert` and `shopCar`, so a path that moves has to be changed under each of its
 * names.
 */
import { dataFiles } from "./dataFiles";
import { type BaseKind, type Endpoint, get, post } from "./endpoint";

/**
 * Passed on so that users of the table can take these types from the same place. `dataFiles`
 * imports from "./endpoint" directly and must go on doing so: an import from here would be
 * circular, and would load the whole table wherever only static files are read.
 */
export type { BaseKind, Endpoint };

/**
 * Every operation of the back end, once: its method, the kind of address it lies under, and the path after it. A path
 * that ends in "/" or "=" is completed by what the caller passes as `path`.
 */
export const endpoints = {
  // orders, temporary orders, refunds, exchanges and pick-up vouchers
  queryForUserOrders: post("gateway", "pelma-od-service/order/queryForUserOrders/"),
  cannelOrder: post("gateway", "pelma-od-service/order/updateOrderCanceled/"),
  delOrderRecord: post("gateway", "pelma-od-service/order/updateOrderRecovered/"),
  updateOrderConfirmed: post("gateway", "pelma-od-service/order/updateOrderConfirmed/"),
  queryOneOrderDetails: get("gateway", "pelma-od-service/order/queryForOrderDetails/"),
  queryConsignmentLinkInfo: get("gateway", "pelma-od-service/order/queryConsignmentLinkInfo/"),
  orderRecycle: post("gateway", "pelma-od-service/order/queryForRecycleOrdersFromAll/"),
  reductionOrder: post("gateway", "pelma-od-service/orderReturn/reduction/"),
  deleteOrder: post("gateway", "pelma-od-service/orderReturn/delete/"),
  queryForUserCodes: post("gateway", "pelma-od-service/order/queryForUserCodesFromO/"),
  queryForPickupCode: get("gateway", "pelma-od-service/order/queryForPickupCode/"),
  createNewCode: post("gateway", "pelma-od-service/order/createNewCode"),
  updatePickupPhone: post("gateway", "pelma-od-service/order/updatePickupPhone"),
  refundNotDeliver: post("gateway", "pelma-od-service/refundNotDeliver"),
  refundDeposit: post("gateway", "pelma-od-service/refundDeposit"),
  acquireRefundReason: get("gateway", "pelma-od-service/notdeliverReason/"),
  salesReturnReason: get("gateway", "pelma-od-service/refundReason/"),
  refundReason: get("gateway", "pelma-od-service/shippingRefundReason/"),
  shippingRefunds: post("gateway", "pelma-od-service/shippingRefunds"),
  refunds: post("gateway", "pelma-od-service/refunds"),
  seeCommodityAndOrderDetail: get("gateway", "pelma-od-service/refundInfo/"),
  seeChargebackDetail: get("gateway", "pelma-od-service/refundSingleDetail/"),
  seeChargebackInfoList: post("gateway", "pelma-od-service/refundList/"),
  cancelRequestRefund: post("gateway", "pelma-od-service/cancelRequestRefund/"),
  seeAfterSalesCondition: get("gateway", "pelma-od-service/order/queryForReturnId/"),
  cannelReplaceApplication: post("gateway", "pelma-od-service/cancelRequestReplace/"),
  querySwapOrderDetailsByReplaceId: get("gateway", "pelma-od-service/replaceSingleDetail/"),
  uploadLogisticsInfo: post("gateway", "pelma-od-service/uploadLogisticsInfo"),
  inTurnBack: post("gateway", "pelma-od-service/refund/replaceToRefund/"),
  seeRelatedProductsAndOrderDetails: get("gateway", "pelma-od-service/refundInfo/"),
  submitInformationConsultation: post("gateway", "pelma-od-service/refund/updateRefundStatusOfConfirm"),
  seeRefund: get("gateway", "pelma-od-service/return/queryForRefundId/"),
  judgeValue: get("gateway", "pelma-od-service/order/queryForUniqueParentId/"),
  acquireBeforeYear: get("gateway", "pelma-od-service/order/queryOrderYearList"),
  searchOrderInfoThreeMonths: post("gateway", "pelma-od-service/order/queryForUserOrdersFromRO/"),
  searchOrderInfoOfTheThreeMonths: post("gateway", "pelma-od-service/order/queryForUserOrdersFromO/"),
  createTempOrdersFromDeposit: post("gateway", "pelma-od-service/order/createTempOrdersFromDeposit"),
  editAddress: post("gateway", "pelma-od-service/order/updateTempOrderAddress"),
  balance: post("gateway", "pelma-od-service/order/createTempOrders"),
  tempOrders: post("gateway", "pelma-od-service/order/queryForTempOrders"),
  toFormalOrder: post("gateway", "pelma-od-service/order/createOrders"),
  toFormalOrderForStage1: post("gateway", "pelma-od-service/order/createOrdersFromDeposit"),
  toFormalOrderForStage2: post("gateway", "pelma-od-service/order/createOrdersRestPayment"),
  queryForOrdersPrice: post("gateway", "pelma-od-service/order/queryForOrdersPrice"),
  validateStockBeforePay: post("gateway", "pelma-od-service/order/validateStockBeforePay/0"),
  createTempOrdersRestPayment: post("gateway", "pelma-od-service/order/createTempOrdersRestPayment/"),
  updateTempCouponInfo: post("gateway", "pelma-od-service/order/updateTempCouponInfo"),
  updateTempOtherInfo: post("gateway", "pelma-od-service/order/updateTempOtherInfo"),
  refundSingleDetail: get("gateway", "pelma-od-service/refundSingleDetail"),
  seeWholeRefundInfo: get("gateway", "pelma-od-service/wholeRefundInfo"),
  wholeRefund: post("gateway", "pelma-od-service/wholeRefund"),
  wholeRefundDetail: get("gateway", "pelma-od-service/wholeRefundDetail"),
  queryForWholeRefundId: get("gateway", "pelma-od-service/queryForWholeRefundId"),
  selectAppOrder: get("gateway", "pelma-od-service/order/selectAppOrder"),

  // the cart
  productInsert: post("gateway", "cart/cart/insert"),
  shopCar: post("gateway", "cart/cart/insert"),
  cart: get("gateway", "cart/cart/query/mobile"),
  cartBefore: post("gateway", "cart/cart/getOrderListByCart"),
  deleteAGood: post("gateway", "cart/cart/delete/"),
  updateAGood: post("gateway", "cart/cart/update"),
  updateDelivery: post("gateway", "cart/cart/update"),
  deleteGoods: post("gateway", "cart/cart/multDelete"),
  getCartCount: get("gateway", "cart/cart/getCartCount"),

  // stock levels
  checkInventory: post("gateway", "stock/stock/query"),
  queryPickupStockDetail: post("gateway", "/stock/stock/queryPickupStockDetail"),
  Stock: post("gateway", "stock/stock/query"),
  queryStock: post("gateway", "stock/stock/validateStock"),
  selectHasTotalStock: post("gateway", "stock/stock/selectHasTotalStock"),

  // promotions, coupons, bundles, purchase limits and the rating pop-up record
  bundledquery: get("gateway", "/pelma-promotion-service/h/bundled/query/"),
  exchangeCoupon: post("gateway", "pelma-promotion-service/sale/coupon/exchange/"),
  listOfCoupons: post("gateway", "pelma-promotion-service/sale/coupon/coupon/list"),
  limitProduct: post("gateway", "pelma-promotion-service/h/sale/calculation/checkedPurchaseByProductId"),
  optionCart: post("gateway", "pelma-promotion-service/sale/calculation/optionCart"),
  promotionList: get("gateway", "pelma-promotion-service/h/sale/calculation/optionByProductCode?productCode="),
  submitBundle: post("gateway", "pelma-promotion-service/bundled/queryBundleInfoByCartSubmit"),
  selectAppIsOpenScoreWindow: get("gateway", "pelma-promotion-service/qen/rule/activity/selectAppIsOpenScoreWindow"),
  addAppIsOpenScoreWindow: post("gateway", "pelma-promotion-service/qen/rule/activity/addAppIsOpenScoreWindow"),

  // search: product listings, stores by name and stock, address suggestions
  searchStoreWithStock: post("gateway", "pelma-sc-service/i/storeSearch/searchStoreWithStock"),
  areaSearchList: post("gateway", "pelma-sc-service/i/areaSearch/areaSearchList"),
  searchStoreNameList: post("gateway", "pelma-sc-service/i/storeSearch/mobile/searchStoreNameList"),
  searchWithBindProductsAndConditions: post("gateway", "pelma-sc-service/search/searchWithBindProductsAndConditions"),
  searchWithCategoryCodeAndConditions: post("gateway", "pelma-sc-service/search/searchWithCategoryCodeAndConditions"),
  storeOfGoods: post("gateway", "pelma-sc-service/search/searchWithConditions4StoreOnly"),
  listOfGoods: post("gateway", "pelma-sc-service/search/searchWithStoreAndConditions"),
  searchOfResult: post("gateway", "pelma-sc-service/search/searchWithDescriptionAndConditions"),

  // base data: delivery fees, carriers, pick points, same-day delivery settings
  expressFee: post("gateway", "pelma-bd-service/zoneDeliveryModeValue/selectForSumFrees"),
  speedFastDelvTime: get("gateway", "pelma-bd-service/h/otherSetting/speed/query"),
  expressCompanyAndFees: post("gateway", "pelma-bd-service/zoneDeliveryModeValue/queryExpressCompanyAndFees"),
  selectRoundPoints: post("gateway", "pelma-bd-service/i/pickPoint/selectRoundPoints/"),
  newPickUpSiteList: post("gateway", "pelma-bd-service/i/pickPoint/selectRoundPoints"),

  // customer addresses and sign-out
  modifyDefaultAddress: post("gateway", "pelma-ur-service/customer/address/default/"),
  choiceAddress: get("gateway", "pelma-ur-service/customer/address/list"),
  setDefaultAddress: post("gateway", "pelma-ur-service/customer/address/default/"),
  addAddress: post("gateway", "pelma-ur-service/customer/address/insert"),
  deleteAddress: post("gateway", "pelma-ur-service/customer/address/delete/"),
  editAddressInfo: post("gateway", "pelma-ur-service/customer/address/update/"),
  getOneAddress: get("gateway", "pelma-ur-service/customer/address/"),
  revokeToken: post("gateway", "pelma-ur-service/interface/login/revokeToken"),

  // stores and in-store stock
  queryOthersStore: post("gateway", "pelma-store-service/i/site/stock/offline/queryOthers"),
  queryOthers: post("gateway", "pelma-store-service/i/site/stock/mobile/queryOthers"),
  pointOfServiceInfo: get("gateway", "pelma-store-service/pointOfService/pointOfServiceInfo/"),
  allStoreJsonUrl: get("gateway", "pelma-store-service/i/site/queryAllstoreToJson"),
  getSiteBySiteId: get("gateway", "pelma-store-service/i/site/getSiteBySiteId/"),
  querySpeedOthers: post("gateway", "pelma-store-service/i/site/speed/mobile/queryOthers"),
  querySites: post("gateway", "/pelma-store-service/i/site/siteIPad/querySites"),

  // favourites
  queryStockSkuInfo: post("gateway", "pelma-favorite-service/customer/favorite/queryStockSkuInfo"),
  addToCollection: post("gateway", "pelma-favorite-service/customer/favorite/insert/"),
  delOneFromCollection: post("gateway", "pelma-favorite-service/customer/favorite/delete/"),
  queryCollectionList: post("gateway", "pelma-favorite-service/customer/favorite/list"),
  isFavorite: get("gateway", "pelma-favorite-service/customer/favorite/isFavorite/"),
  multInsert: post("gateway", "pelma-favorite-service/customer/favorite/multInsert"),

  // reviews, likes and questions
  addCommodityEvaluate: post("gateway", "pelma-comment-service/evaluate"),
  likeOperate: post("gateway", "pelma-comment-service/likeOperate"),
  evaluate: post("gateway", "pelma-comment-service/i/evaluate/getEvaluateByProductCode"),
  evaluateCount: get("gateway", "pelma-comment-service/i/evaluate/getEvaluateByProductCodeCount/"),
  consult: post("gateway", "pelma-comment-service/i/consultation/getConsultationByCode"),
  writeConsult: post("gateway", "pelma-comment-service/consultation"),

  // payment channels and payment requests
  queryPaymentChannel: get("gateway", "pelma-thirdparty-service/thirdParty/queryPaymentChannel/2"),
  alipayOrder: get("gateway", "pelma-thirdparty-service/h5ThirdParty/appAlipay"),
  unionpayOrder: get("gateway", "pelma-thirdparty-service/h5ThirdParty/unionpay/APP"),
  applePayOrder: get("gateway", "pelma-thirdparty-service/h5ThirdParty/appUnionpay"),
  weixinPayOrder: post("gateway", "pelma-thirdparty-service/h5ThirdParty/wechatAppPay/APP"),
  cmbPayOrder: get("gateway", "pelma-thirdparty-service/h5ThirdParty/zhpay/APP"),
  vornPayOrder: post("gateway", "pelma-thirdparty-service/thirdParty/vornPay"),
  checkPayResult: get("gateway", "pelma-thirdparty-service/thirdParty/findOrderBatchStatusAndConfirmStatus"),

  // similar and recommended products
  similarProduct: post("gateway", "pelma-similar-service/product/mobile/productSimilar"),
  guessYour: post("gateway", "pelma-similar-service/product/mobileSimilar"),

  // pre-sale terms
  yushou: get("gateway", "pelma-presale-service/presale/product/query"),
  yushoui: get("gateway", "pelma-presale-service/presale/i/product/query"),

  // product data
  goodsInfo: get("gateway", "product/i/product/spu/h5/query/"),
  recentlyViewed: post("gateway", "product/i/product/spu/queryProductByProducts"),

  // geocoding gateway
  geoGoogleCode: post("gateway", "web-api-service/api/google/geocode"),
  geoGoogleSearch: post("gateway", "web-api-service/api/google/textSearch"),
  getLatAndLng: post("gateway", "web-api-service/api/google/geocode"),

  // site messages
  siteMsgList: get("gateway", "pelma-message-service/siteMsg/list"),

  // token to user id
  getUserId: get("gateway", "auth/user"),

  // cash-on-delivery support
  supportCod: post("gateway", "apf-service/product/cod/queryCodByProduct"),

  // picture uploads
  uploadImgs: post("upload", "pelma-file-service/uploadImgs"),

  ...dataFiles,

  // member and content service
  getcaptcha: post("member", "api/getcaptcha/init"),
  checkhk: post("member", "api/getcaptcha/check"),
  getvalidatecode: post("member", "api/getvalidatecode/slider"),
  verificationcode: post("member", "api/verificationcode/register"),
  verificationcodeForforget: post("member", "api/verificationcode/forforget"),
  forgetPassword: post("member", "api/forgetPassword"),
  register: post("member", "api/register"),
  pswLogin: post("member", "api/member/login"),
  codeLogin: post("member", "api/member/codeLogin"),

  // the slider that guards coupon codes; address suggestions
  checkhuakuai: post("gateway", "pelma-promotion-service/sale/coupon/checkSlider"),
  suggestAddress: post("outside", "suggestions/api/4_1/rs/suggest/address"),
  deliveryId: post("outside", "suggestions/api/4_1/rs/findById/delivery"),
} satisfies Record<string, Endpoint>;

/**
 * The names come from the table itself, those of the static files included. A new entry is
 * therefore a valid name at once, and renaming or removing one makes the compiler point out the
 * places that still use the old name.
 */
export type EndpointKey = keyof typeof endpoints;
/** The operations of one kind of address. */
export type KeyOf<B extends BaseKind> = {
  /**
   * Maps each name to itself when its endpoint is of kind B and to `never` when it isn't. Indexing
   * the result with all names then makes a union, from which `never` drops out. `KeyOf<"upload">`
   * is "uploadImgs", and `KeyOf<"outside">` is "suggestAddress" | "deliveryId". This needs `get`
   * and `post` to keep the kind in the type they return: if they gave a plain `Endpoint`, the
   * names could no longer be told apart by kind.
   */
  [K in EndpointKey]: (typeof endpoints)[K] extends Endpoint<B> ? K : never;
}[EndpointKey];
