/**
 * Every operation of the back end, once: its method, the server that it is on, and its path there. A path
 * that ends in "/" or "=" is completed by what the caller passes as `path`. Pages take it as `api`.
 * It also holds operations that only other editions call, and some operations under two names.
 */
import { get, post, withToken } from "./endpoint";

export * from "./dataFiles";

// orders, temporary orders, refunds, exchanges and pick-up vouchers
export const queryForUserOrders = post("gateway", "pelma-od-service/order/queryForUserOrders/");
/**
 * With the path "u1" and the language ru_RU the address ends in `updateOrderCanceled/u1/ru_RU`.
 */
export const cannelOrder = post("gateway", "pelma-od-service/order/updateOrderCanceled/");
/**
 * Go by the path, not the name: this posts to `updateOrderRecovered`, while `deleteOrder` posts to
 * `orderReturn/delete` and `reductionOrder` to `orderReturn/reduction`.
 */
export const delOrderRecord = post("gateway", "pelma-od-service/order/updateOrderRecovered/");
export const updateOrderConfirmed = post("gateway", "pelma-od-service/order/updateOrderConfirmed/");
export const queryOneOrderDetails = get("gateway", "pelma-od-service/order/queryForOrderDetails/");
export const queryConsignmentLinkInfo = get("gateway", "pelma-od-service/order/queryConsignmentLinkInfo/");
/**
 * Several segments are joined in the order given: `[1, 10]` makes
 * `queryForRecycleOrdersFromAll/1/10/ru_RU`.
 */
export const orderRecycle = post("gateway", "pelma-od-service/order/queryForRecycleOrdersFromAll/");
export const reductionOrder = post("gateway", "pelma-od-service/orderReturn/reduction/");
export const deleteOrder = post("gateway", "pelma-od-service/orderReturn/delete/");
export const queryForUserCodes = post("gateway", "pelma-od-service/order/queryForUserCodesFromO/");
export const queryForPickupCode = get("gateway", "pelma-od-service/order/queryForPickupCode/");
/**
 * The path has no slash at its end, but a segment could still follow: `complete` puts the slash in
 * when it is missing.
 */
export const createNewCode = post("gateway", "pelma-od-service/order/createNewCode");
export const updatePickupPhone = post("gateway", "pelma-od-service/order/updatePickupPhone");
export const refundNotDeliver = post("gateway", "pelma-od-service/refundNotDeliver");
export const refundDeposit = post("gateway", "pelma-od-service/refundDeposit");
/**
 * Three lists of reasons have names that cross over. This one reads `notdeliverReason`,
 * `salesReturnReason` reads `refundReason`, and the constant `refundReason` reads
 * `shippingRefundReason`. Exchanging them by name would offer the customer the wrong reasons.
 */
export const acquireRefundReason = get("gateway", "pelma-od-service/notdeliverReason/");
export const salesReturnReason = get("gateway", "pelma-od-service/refundReason/");
export const refundReason = get("gateway", "pelma-od-service/shippingRefundReason/");
/**
 * This and `refunds` are separate operations beside `refundNotDeliver`, so an application has to
 * go to the one that matches its kind.
 */
export const shippingRefunds = post("gateway", "pelma-od-service/shippingRefunds");
export const refunds = post("gateway", "pelma-od-service/refunds");
/**
 * The same operation as `seeRelatedProductsAndOrderDetails`; a change of the path has to be made
 * in both.
 */
export const seeCommodityAndOrderDetail = get("gateway", "pelma-od-service/refundInfo/");
/**
 * `refundSingleDetail` leads to the same address although it lacks the slash at the end: with the
 * segment "r1" both give `refundSingleDetail/r1/ru_RU`, and without a segment both give
 * `refundSingleDetail/ru_RU`.
 */
export const seeChargebackDetail = get("gateway", "pelma-od-service/refundSingleDetail/");
export const seeChargebackInfoList = post("gateway", "pelma-od-service/refundList/");
/**
 * Withdraws a refund request; its counterpart for exchanges is `cannelReplaceApplication`, on a
 * path of its own.
 */
export const cancelRequestRefund = post("gateway", "pelma-od-service/cancelRequestRefund/");
export const seeAfterSalesCondition = get("gateway", "pelma-od-service/order/queryForReturnId/");
export const cannelReplaceApplication = post("gateway", "pelma-od-service/cancelRequestReplace/");
export const querySwapOrderDetailsByReplaceId = get("gateway", "pelma-od-service/replaceSingleDetail/");
export const uploadLogisticsInfo = post("gateway", "pelma-od-service/uploadLogisticsInfo");
export const inTurnBack = post("gateway", "pelma-od-service/refund/replaceToRefund/");
export const seeRelatedProductsAndOrderDetails = get("gateway", "pelma-od-service/refundInfo/");
export const submitInformationConsultation = post("gateway", "pelma-od-service/refund/updateRefundStatusOfConfirm");
export const seeRefund = get("gateway", "pelma-od-service/return/queryForRefundId/");
export const judgeValue = get("gateway", "pelma-od-service/order/queryForUniqueParentId/");
export const acquireBeforeYear = get("gateway", "pelma-od-service/order/queryOrderYearList");
/**
 * Nearly the same name as the next one, but another operation: this path ends in `FromRO`, the
 * next in `FromO`.
 */
export const searchOrderInfoThreeMonths = post("gateway", "pelma-od-service/order/queryForUserOrdersFromRO/");
export const searchOrderInfoOfTheThreeMonths = post("gateway", "pelma-od-service/order/queryForUserOrdersFromO/");
/**
 * By their paths, the operations that create temporary orders match those that create the final
 * ones: `FromDeposit` goes with `toFormalOrderForStage1`, `RestPayment` with
 * `toFormalOrderForStage2`, and plain `createTempOrders` with `toFormalOrder`.
 */
export const createTempOrdersFromDeposit = post("gateway", "pelma-od-service/order/createTempOrdersFromDeposit");
export const editAddress = post("gateway", "pelma-od-service/order/updateTempOrderAddress");
/**
 * This creates temporary orders and is a POST; it doesn't read a balance.
 */
export const balance = post("gateway", "pelma-od-service/order/createTempOrders");
export const tempOrders = post("gateway", "pelma-od-service/order/queryForTempOrders");
export const toFormalOrder = post("gateway", "pelma-od-service/order/createOrders");
export const toFormalOrderForStage1 = post("gateway", "pelma-od-service/order/createOrdersFromDeposit");
export const toFormalOrderForStage2 = post("gateway", "pelma-od-service/order/createOrdersRestPayment");
export const queryForOrdersPrice = post("gateway", "pelma-od-service/order/queryForOrdersPrice");
/**
 * The `0` is a fixed part of the path, so the address ends in `validateStockBeforePay/0/ru_RU`. A
 * segment passed by a caller would come after it.
 */
export const validateStockBeforePay = post("gateway", "pelma-od-service/order/validateStockBeforePay/0");
export const createTempOrdersRestPayment = post("gateway", "pelma-od-service/order/createTempOrdersRestPayment/");
export const updateTempCouponInfo = post("gateway", "pelma-od-service/order/updateTempCouponInfo");
export const updateTempOtherInfo = post("gateway", "pelma-od-service/order/updateTempOtherInfo");
export const refundSingleDetail = get("gateway", "pelma-od-service/refundSingleDetail");
/**
 * The page that cancels a whole order reads its date, lines and refund amount here, and sends the
 * amount back through `wholeRefund`.
 */
export const seeWholeRefundInfo = get("gateway", "pelma-od-service/wholeRefundInfo");
export const wholeRefund = post("gateway", "pelma-od-service/wholeRefund");
export const wholeRefundDetail = get("gateway", "pelma-od-service/wholeRefundDetail");
/**
 * The same page turns to this when it is handed no result after the application, to find the
 * refund's id by the order.
 */
export const queryForWholeRefundId = get("gateway", "pelma-od-service/queryForWholeRefundId");
export const selectAppOrder = get("gateway", "pelma-od-service/order/selectAppOrder");

// the cart
export const productInsert = post("gateway", "cart/cart/insert");
/**
 * The same operation as `productInsert`, so the two have to change together.
 */
export const shopCar = post("gateway", "cart/cart/insert");
export const cart = get("gateway", "cart/cart/query/mobile");
export const cartBefore = post("gateway", "cart/cart/getOrderListByCart");
/**
 * Takes what is to be deleted as a segment, whereas `deleteGoods` has a path that is complete
 * without one.
 */
export const deleteAGood = post("gateway", "cart/cart/delete/");
/**
 * `updateDelivery` posts to this same address, so the server can tell the two uses apart only by
 * what is sent.
 */
export const updateAGood = post("gateway", "cart/cart/update");
export const updateDelivery = post("gateway", "cart/cart/update");
export const deleteGoods = post("gateway", "cart/cart/multDelete");
export const getCartCount = get("gateway", "cart/cart/getCartCount");

// stock levels
export const checkInventory = post("gateway", "stock/stock/query");
export const queryPickupStockDetail = post("gateway", "/stock/stock/queryPickupStockDetail");
/**
 * The same operation as `checkInventory`. `queryStock` is a different one, in spite of its name:
 * it posts to `validateStock`.
 */
export const Stock = post("gateway", "stock/stock/query");
export const queryStock = post("gateway", "stock/stock/validateStock");
export const selectHasTotalStock = post("gateway", "stock/stock/selectHasTotalStock");

// promotions, coupons, bundles, purchase limits and the rating pop-up record
export const bundledquery = get("gateway", "/pelma-promotion-service/h/bundled/query/");
/**
 * The code becomes one encoded segment, so a slash or question mark typed into it can't split the
 * address. A code of ".." would not be changed by the encoding, which is why `leavesPath` exists.
 */
export const exchangeCoupon = post("gateway", "pelma-promotion-service/sale/coupon/exchange/");
export const listOfCoupons = post("gateway", "pelma-promotion-service/sale/coupon/coupon/list");
export const limitProduct = post("gateway", "pelma-promotion-service/h/sale/calculation/checkedPurchaseByProductId");
export const optionCart = post("gateway", "pelma-promotion-service/sale/calculation/optionCart");
/**
 * The path ends in "=", so the segment becomes the value of `productCode` with no slash between.
 * Further query values are joined with "&", since the address already has a "?". Several segments
 * would all end up in that one value, as in `productCode=a/b`.
 */
export const promotionList = get(
  "gateway",
  "pelma-promotion-service/h/sale/calculation/optionByProductCode?productCode=",
);
export const submitBundle = post("gateway", "pelma-promotion-service/bundled/queryBundleInfoByCartSubmit");
/**
 * The GET of a pair: `addAppIsOpenScoreWindow` is the POST beside it.
 */
export const selectAppIsOpenScoreWindow = get(
  "gateway",
  "pelma-promotion-service/qen/rule/activity/selectAppIsOpenScoreWindow",
);
export const addAppIsOpenScoreWindow = post(
  "gateway",
  "pelma-promotion-service/qen/rule/activity/addAppIsOpenScoreWindow",
);

// search: product listings, stores by name and stock, address suggestions
export const searchStoreWithStock = post("gateway", "pelma-sc-service/i/storeSearch/searchStoreWithStock");
export const areaSearchList = post("gateway", "pelma-sc-service/i/areaSearch/areaSearchList");
export const searchStoreNameList = post("gateway", "pelma-sc-service/i/storeSearch/mobile/searchStoreNameList");
/**
 * The five listing searches from here to `searchOfResult` lie in one folder of the service and
 * differ in the last part of the path, which says what they search by. Their conditions are not
 * part of the path.
 */
export const searchWithBindProductsAndConditions = post(
  "gateway",
  "pelma-sc-service/search/searchWithBindProductsAndConditions",
);
export const searchWithCategoryCodeAndConditions = post(
  "gateway",
  "pelma-sc-service/search/searchWithCategoryCodeAndConditions",
);
export const storeOfGoods = post("gateway", "pelma-sc-service/search/searchWithConditions4StoreOnly");
export const listOfGoods = post("gateway", "pelma-sc-service/search/searchWithStoreAndConditions");
export const searchOfResult = post("gateway", "pelma-sc-service/search/searchWithDescriptionAndConditions");

// base data: delivery fees, carriers, pick points, same-day delivery settings
export const expressFee = post("gateway", "pelma-bd-service/zoneDeliveryModeValue/selectForSumFrees");
export const speedFastDelvTime = get("gateway", "pelma-bd-service/h/otherSetting/speed/query");
export const expressCompanyAndFees = post(
  "gateway",
  "pelma-bd-service/zoneDeliveryModeValue/queryExpressCompanyAndFees",
);
/**
 * The same operation as `newPickUpSiteList`. The slash at the end makes no difference, because
 * `complete` adds it before a segment and `getLanguageUrl` drops it when none follows.
 */
export const selectRoundPoints = post("gateway", "pelma-bd-service/i/pickPoint/selectRoundPoints/");
export const newPickUpSiteList = post("gateway", "pelma-bd-service/i/pickPoint/selectRoundPoints");

// customer addresses and sign-out
export const modifyDefaultAddress = post("gateway", "pelma-ur-service/customer/address/default/");
export const choiceAddress = get("gateway", "pelma-ur-service/customer/address/list");
/**
 * The same operation as `modifyDefaultAddress`; both need the address as a segment.
 */
export const setDefaultAddress = post("gateway", "pelma-ur-service/customer/address/default/");
export const addAddress = post("gateway", "pelma-ur-service/customer/address/insert");
export const deleteAddress = post("gateway", "pelma-ur-service/customer/address/delete/");
export const editAddressInfo = post("gateway", "pelma-ur-service/customer/address/update/");
/**
 * The segment follows `customer/address/` directly, in the place where `choiceAddress` has `list`.
 * Without a segment the language would stand there instead.
 */
export const getOneAddress = get("gateway", "pelma-ur-service/customer/address/");
export const revokeToken = post("gateway", "pelma-ur-service/interface/login/revokeToken");

// stores and in-store stock
export const queryOthersStore = post("gateway", "pelma-store-service/i/site/stock/offline/queryOthers");
/**
 * Three operations end in `queryOthers`, so the folders before it matter: `stock/offline` for
 * `queryOthersStore`, `stock/mobile` here, and `speed/mobile` for `querySpeedOthers`.
 */
export const queryOthers = post("gateway", "pelma-store-service/i/site/stock/mobile/queryOthers");
export const pointOfServiceInfo = get("gateway", "pelma-store-service/pointOfService/pointOfServiceInfo/");
/**
 * Comes from the gateway and not from the data files, so the language is the last segment, as in
 * `queryAllstoreToJson/ru_RU`, and not a folder before the name.
 */
export const allStoreJsonUrl = get("gateway", "pelma-store-service/i/site/queryAllstoreToJson");
export const getSiteBySiteId = get("gateway", "pelma-store-service/i/site/getSiteBySiteId/");
export const querySpeedOthers = post("gateway", "pelma-store-service/i/site/speed/mobile/queryOthers");
export const querySites = post("gateway", "/pelma-store-service/i/site/siteIPad/querySites");

// favourites
export const queryStockSkuInfo = post("gateway", "pelma-favorite-service/customer/favorite/queryStockSkuInfo");
/**
 * Works without a segment too: the slash at the end is dropped before the language is added, which
 * gives `insert/ru_RU` and no double slash.
 */
export const addToCollection = post("gateway", "pelma-favorite-service/customer/favorite/insert/");
/**
 * Needs its segment: "u1" gives `delete/u1/ru_RU`, but without one the address would be
 * `delete/ru_RU`.
 */
export const delOneFromCollection = post("gateway", "pelma-favorite-service/customer/favorite/delete/");
export const queryCollectionList = post("gateway", "pelma-favorite-service/customer/favorite/list");
export const isFavorite = get("gateway", "pelma-favorite-service/customer/favorite/isFavorite/");
export const multInsert = post("gateway", "pelma-favorite-service/customer/favorite/multInsert");

// reviews, likes and questions
export const addCommodityEvaluate = post("gateway", "pelma-comment-service/evaluate");
export const likeOperate = post("gateway", "pelma-comment-service/likeOperate");
/**
 * Reads reviews although it is a POST; a review is written through `addCommodityEvaluate`.
 */
export const evaluate = post("gateway", "pelma-comment-service/i/evaluate/getEvaluateByProductCode");
export const evaluateCount = get("gateway", "pelma-comment-service/i/evaluate/getEvaluateByProductCodeCount/");
/**
 * Reads questions, also as a POST, while `writeConsult` sends a new one.
 */
export const consult = post("gateway", "pelma-comment-service/i/consultation/getConsultationByCode");
export const writeConsult = post("gateway", "pelma-comment-service/consultation");

// payment channels and payment requests
export const queryPaymentChannel = withToken(
  get("gateway", "pelma-thirdparty-service/thirdParty/queryPaymentChannel/2"),
);
/**
 * `withToken` returns a marked copy of the endpoint. The mark is set for each operation by itself,
 * so a payment request that needs the token in its query has to be wrapped here; `unionpayOrder`,
 * `applePayOrder` and `weixinPayOrder` are not.
 */
export const alipayOrder = withToken(get("gateway", "pelma-thirdparty-service/h5ThirdParty/appAlipay"));
/**
 * `APP` is a fixed part of the path, not a segment from the caller.
 */
export const unionpayOrder = get("gateway", "pelma-thirdparty-service/h5ThirdParty/unionpay/APP");
/**
 * The path says `appUnionpay`, which is easily confused with `unionpay/APP` of `unionpayOrder`;
 * they are two operations.
 */
export const applePayOrder = get("gateway", "pelma-thirdparty-service/h5ThirdParty/appUnionpay");
export const weixinPayOrder = post("gateway", "pelma-thirdparty-service/h5ThirdParty/wechatAppPay/APP");
export const cmbPayOrder = withToken(get("gateway", "pelma-thirdparty-service/h5ThirdParty/zhpay/APP"));
/**
 * A POST whose token still goes in the query, and it lies under `thirdParty`, not under
 * `h5ThirdParty` like the payment requests above.
 */
export const vornPayOrder = withToken(post("gateway", "pelma-thirdparty-service/thirdParty/vornPay"));
export const checkPayResult = get(
  "gateway",
  "pelma-thirdparty-service/thirdParty/findOrderBatchStatusAndConfirmStatus",
);

// similar and recommended products
export const similarProduct = post("gateway", "pelma-similar-service/product/mobile/productSimilar");
export const guessYour = post("gateway", "pelma-similar-service/product/mobileSimilar");

// pre-sale terms
export const yushou = get("gateway", "pelma-presale-service/presale/product/query");
/**
 * Differs from `yushou` by the folder `i/` alone, so a slip of one letter in the name calls
 * another address without any type error.
 */
export const yushoui = get("gateway", "pelma-presale-service/presale/i/product/query");

// product data
export const goodsInfo = get("gateway", "product/i/product/spu/h5/query/");
export const recentlyViewed = post("gateway", "product/i/product/spu/queryProductByProducts");

// geocoding gateway
export const geoGoogleCode = post("gateway", "web-api-service/api/google/geocode");
export const geoGoogleSearch = post("gateway", "web-api-service/api/google/textSearch");
/**
 * The same operation as `geoGoogleCode`; `geoGoogleSearch` is the one that searches by text.
 */
export const getLatAndLng = post("gateway", "web-api-service/api/google/geocode");

// site messages
export const siteMsgList = get("gateway", "pelma-message-service/siteMsg/list");

// token to user id
export const getUserId = get("gateway", "auth/user");

// cash-on-delivery support
export const supportCod = post("gateway", "apf-service/product/cod/queryCodByProduct");

// picture uploads
export const uploadImgs = post("upload", "pelma-file-service/uploadImgs");

// member and content service
export const getcaptcha = post("member", "api/getcaptcha/init");
/**
 * Addresses on the member server get no language: this one ends in `api/getcaptcha/check` whatever
 * language is passed.
 */
export const checkhk = post("member", "api/getcaptcha/check");
export const getvalidatecode = post("member", "api/getvalidatecode/slider");
/**
 * Codes for registering and for a forgotten password come from two operations;
 * `verificationcodeForforget` is the other.
 */
export const verificationcode = post("member", "api/verificationcode/register");
export const verificationcodeForforget = post("member", "api/verificationcode/forforget");
export const forgetPassword = post("member", "api/forgetPassword");
export const register = post("member", "api/register");
/**
 * Signs in with a password, and `codeLogin` with a code; they share the folder `api/member/`.
 */
export const pswLogin = post("member", "api/member/login");
export const codeLogin = post("member", "api/member/codeLogin");

// the slider that guards coupon codes; address suggestions
export const checkhuakuai = post("gateway", "pelma-promotion-service/sale/coupon/checkSlider");
/**
 * `outside` addresses are left without a language, so one that the service should know has to be
 * part of what the caller sends.
 */
export const suggestAddress = post("outside", "suggestions/api/4_1/rs/suggest/address");
/**
 * Lies on the same server as `suggestAddress`, but looks an entry up by its id instead of
 * suggesting addresses.
 */
export const deliveryId = post("outside", "suggestions/api/4_1/rs/findById/delivery");

// outfits of the styling service
export const stylingBook = get("styling", "api/v2/searchItemCode.json");
