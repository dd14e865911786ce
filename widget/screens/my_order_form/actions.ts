/** What the buttons of a card do, once its order is paid or over. */
import type { CartInsertLine } from "../../records/cart";
import type { ReviewCandidate } from "../../records/orders";
import { app } from "../../script/app";
import * as api from "../../script/backend/endpoints";
import { newDataRequest } from "../../script/backend/requests";
import { tellChange } from "../../script/page/changes";
import { requireSignIn, signedIn } from "../../script/session";
import { submitForm } from "../../script/submitForm";
import { t } from "../../script/texts/ru_RU/my_order_form";
import { getCartCount } from "../../shop/menu/menuData";
import { changeOrder } from "../../shop/orders/changeOrder";
import { isBought, type Order } from "../../shop/orders/order";
import { type ListedOrder, markForReload, orders, readAgain, searchCriteria } from "./orders";

/**
 * An order without lines must not throw here, so the windows then get the fallback instead of an
 * id.
 */
const firstLine = ({ details }: Order) => details[0]?.detailId ?? "";

/**
 * The list is marked before the window opens, so that the cards are read again after whatever is
 * done there. `seeCancelOrder` sets no such mark.
 */
export function openCancelOrder(order: Order): void {
  markForReload();
  app.open("cancel_order_win", { detailId: firstLine(order) });
}

export function seeCancelOrder(order: Order): void {
  app.open("see_cancel_order_win", { detailId: firstLine(order) });
}

export function openWholeCancelOrder(order: Order): void {
  markForReload();
  app.open("whole_cancel_order_win", { orderId: order.orderId, detailId: firstLine(order) });
}

/**
 * Once the deletion is confirmed, only the one card is taken out and no page is read, so the
 * customer keeps the place in the list. Without an answer it is unknown whether the order is gone,
 * and `readAgain` fetches the first page to find out.
 */
export function delOrder({ orderId }: Order): void {
  changeOrder({
    ask: { title: t.tip, text: t.confirm_is_del_order, buttons: [t.confirm, t.cancel] },
    operation: api.delOrderRecord,
    orderId,
    body: { pageNum: 1, pageSize: 5 },
    done() {
      orders.remove(orderId);
      app.toast(t.del_success);
    },
    unanswered: readAgain,
  });
}

/**
 * Only an explicit "Y" drops a line: one whose `isCommented` is missing stays a candidate. The
 * order's own flag is judged more strictly in `cardButtons`, where it must be "N".
 */
const reviewCandidates = ({ orderId, details }: Order): ReviewCandidate[] =>
  details
    .filter(({ isCommented }) => isCommented !== "Y")
    .map(({ status, isGift, productCode, productId, detailId, name, isCommented, productDetailInfo: sku }) => ({
      status,
      isGift,
      productCode,
      styleText: sku.styleText,
      sizeText: sku.sizeText,
      productId,
      detailId,
      orderId,
      colorCode: sku.colorCode,
      titleName: name,
      isCommented,
    }));

/**
 * The class name joins page and place: the first card of page 2 gives `kwy20`. With at most ten
 * orders to a page the last digit is the place, so two cards cannot share a name. `searchCriteria`
 * is what the cards were drawn with, not what has been typed into the filter since.
 */
export function openEvaluate(order: ListedOrder): void {
  const { page: pageNum, place } = order;
  const eachOrderClassName = `kwy${pageNum}${place}`;
  app.open("evaluate_win", { productCode: reviewCandidates(order), searchCriteria, pageNum, eachOrderClassName });
}

/** One piece of each, by courier, however the order came. */
const cartLines = ({ details, address }: Order): CartInsertLine[] =>
  details.filter(isBought).map(({ productCode, productId }) => ({
    productCode,
    productId,
    quantity: 1,
    storeName: "",
    address: [address.state, address.city, address.district],
    distribution: "EXPRESS",
    distributionId: "",
  }));

const cartRefusals: Record<string, string> = {
  CHECK_PRODUCT_IS_INACTIVE: t.check_product_is_inactive,
  PRODUCT_IS_DELIST: t.product_is_delist,
  CHECK_STOREID_IS_NULL: t.check_storeid_is_null,
  CHECK_PRODUCT_NOT_SUPPORT_PICKUP: t.check_product_not_support_pickup,
  CHECK_PRODUCT_STOCK_IS_ZERO: t.check_product_stock_is_zero,
  SITE_NOT_SUPPORT_PICKUP: t.site_not_support_pickup,
  SITE_SERVICE_PAUSE: t.site_service_pause,
  CART_COUNT_EXCEED_MAXIMUM_LIMIT: t.cart_count_exceed_maximum_limit,
};

export function buyAgain(order: Order): void {
  if (!requireSignIn()) return;
  submitForm({
    async send() {
      // With "return" a refusal comes back as a reply, which lets `done` word it from
      // `cartRefusals`.
      const reply = await newDataRequest<{ context?: string } | null>(api.productInsert, {
        body: cartLines(order),
        refused: "return",
      });
      // The goods may be in the cart all the same.
      if (!reply && signedIn()) getCartCount();
      // Told on a refusal or a missing reply too, since the cart may have changed in those cases
      // as well.
      tellChange("cart");
      return reply;
    },
    done({ success, resp, msgCode }) {
      // The code in the first entry of `resp` goes before `msgCode`. A code that `cartRefusals`
      // does not list falls back to the general text.
      if (!success)
        return app.toast(cartRefusals[resp[0]?.context ?? msgCode] || t.add_shopcar_failed, { place: "bottom" });
      markForReload();
      app.open("shopping_cart_win", { addShoppingCartInfo: t.successful_shopping_cart });
      app.shared.set("CartRoot", "NO");
    },
  });
}
