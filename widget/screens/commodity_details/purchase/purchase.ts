/** The ways out of this page with the goods: into the cart, or straight to the order. */
import type { Distribution } from "../../../records/cart";
import type { SkuRow } from "../../../records/goods";
import { app } from "../../../script/app";
import { oneAtATime } from "../../../script/oneAtATime";
import { whileCovered } from "../../../script/page/loadingCover";
import { requireSignIn } from "../../../script/session";
import { mapErrorCode } from "../../../script/texts/errorCode";
import { t as fixed } from "../../../script/texts/fixed/product";
import { t as requests } from "../../../script/texts/fixed/requests";
import { t } from "../../../script/texts/ru_RU/commodity_details";
import { hasPidOrNot } from "../../../shop/analytics/scans";
import { buyNowOrder } from "../../../shop/cart/buyNow";
import { insertCartLines } from "../../../shop/cart/insertCartLines";
import { purchaseStop } from "../../../shop/cart/notices";
import { type OrderRefusal, startOrder } from "../../../shop/cart/startOrder";
import type { Selection } from "../choice/selection";
import { deliveryRegion } from "../delivery/delivery";
import { entrance, store } from "../pickup/pickupStore";
import { bundle } from "../product";
import { closeLayer, leadTo } from "./layer";
import { reportCartLine } from "./reportCartLine";
import { askShoeNotice } from "./ShoeNotice";

const tell = (text: string) => app.toast(text, { ms: 2500 });

/** What the customer still has to choose: the words for it, and its place on the page. */
interface Gap {
  text: string;
  place: Parameters<typeof leadTo>[0];
}

function missingChoice({ choice, way, delivered, locked, waitsForStore }: Selection): Gap | undefined {
  if (entrance && (locked || way.value === "")) return { text: fixed.not_in_this_store, place: "delivery" };
  const colour = choice.colour.value !== "";
  const size = choice.size.value !== "";
  if (!colour && !size) return { text: t.choseSizeColor, place: "choice" };
  if (!colour) return { text: t.Please_choose_color, place: "choice" };
  if (!size) return { text: t.Please_choose_size, place: "choice" };
  if (way.value === "")
    return { text: delivered.value ? fixed.choose_delivery : fixed.only_in_stores, place: "delivery" };
  if (way.value === "PICKUP" && !store.value.storeId)
    return { text: t.Please_choose_the_store_first, place: "delivery" };
  if (waitsForStore.value) return { text: fixed.stock_not_loaded, place: "delivery" };
  return undefined;
}

interface Goods {
  sku: SkuRow;
  /** As the field shows it. */
  quantity: string;
  way: Distribution;
  /** The store gets the goods from the warehouse first. */
  byTransfer: boolean;
}

/** The complete choice; otherwise the customer is led to what it lacks. */
function takeChoice(selection: Selection): Goods | undefined {
  const missing = missingChoice(selection);
  const sku = selection.choice.sku.value;
  const way = selection.way.value;
  if (sku && way && !missing) {
    return { sku, quantity: selection.quantity.value, way, byTransfer: selection.supply.value.level === "transfer" };
  }
  if (missing) {
    tell(missing.text);
    leadTo(missing.place);
  }
  return undefined;
}

/** Says why the goods can't be had yet. */
export function explainWait(selection: Selection): void {
  if (takeChoice(selection)) tell(t.Purchases_exceed_stock_levels);
}

/** The choice must not change while a tap waits for what the page is still reading. */
const covered = <T>(wait: Promise<T>) => whileCovered(() => wait);

export const addToShopCar = oneAtATime(fillCart);
export const buyNow = oneAtATime(orderAtOnce);

/** Where a cart line goes: to the customer's region, or to the chosen store. */
async function destinationOf({ way: distribution, byTransfer }: Goods) {
  if (distribution === "EXPRESS") {
    const region = await covered(deliveryRegion());
    return { storeName: "", address: [region.code, "", ""], distribution, distributionId: "" };
  }
  const { storeId, storeName, provinceId, cityId, districtId } = store.value;
  const transfer = byTransfer && { noStockPickup: "Y" as const };
  return { storeName, address: [provinceId, cityId, districtId], distribution, distributionId: storeId, ...transfer };
}

async function fillCart(selection: Selection): Promise<void> {
  if (!requireSignIn()) return;
  const goods = takeChoice(selection);
  if (!goods) return;

  const { sku, quantity } = goods;
  const destination = await destinationOf(goods);
  const scanned = hasPidOrNot(selection.product.productCode);
  const reply = await insertCartLines([
    {
      productCode: selection.product.productCode,
      productId: sku.productId,
      quantity,
      ...destination,
      ...(entrance && { addressId: entrance.addressId, storeId: entrance.storeId }),
      ...(scanned && { saleEquipment: "BARSCAN" }),
    },
  ]);
  if (!reply) return;
  if (!reply.success) return tell(reply.msg || requests.request_error);
  closeLayer();
  // Listeners around the module hear of it on both sides of the closing.
  app.events.send("freshCart");
  tell(t.Successful_shopping_cart);
  reportCartLine(selection.product, sku, quantity, scanned);
}

export function goToShopCar(): void {
  if (!requireSignIn()) return;
  app.open("shopping_cart_win", {});
  app.shared.set("CartRoot", "NO");
}

async function orderAtOnce(selection: Selection): Promise<void> {
  if (!requireSignIn()) return;
  const goods = takeChoice(selection);
  if (!goods || (await covered(purchaseStop()))) return;
  if (selection.product.isShoesFlag === "Y" && !(await askShoeNotice())) return;

  const quantity = Number(goods.quantity);
  const step = bundle.value?.bundledNumber ?? 1;
  if (quantity % step !== 0) return tell(t.bundles_does_not_match);

  const { productCode, deliveryTemplateId } = selection.product;
  const order = {
    productCode,
    productId: goods.sku.productId,
    quantity,
    price: goods.sku.price,
    distribution: goods.way,
    store: store.value.storeId,
    byTransfer: goods.byTransfer,
    scanned: hasPidOrNot(productCode),
    freightTemplateId: deliveryTemplateId,
    addressId: entrance?.addressId,
  };
  const refusal = await startOrder(buyNowOrder(order, Date.now()));
  if (refusal) await explain(refusal, selection);
}

const refusals: Record<string, string> = {
  OD_PD_INACTIVE: fixed.sold_out,
  OD_PD_DELIST: fixed.some_sold_out,
  OD_PD_PRICE_CHANGE: fixed.price_changed,
  OD_LIMIT_AMOUNT: fixed.over_limit,
  OD_INVENTORY_EMPTY: fixed.stock_short,
  MATCH_PURCHASE_RULE: mapErrorCode("MATCH_PURCHASE_RULE").text,
  STOCK_FEIGN_ERROR: mapErrorCode("STOCK_FEIGN_ERROR").text,
};

async function explain({ msgCode, msg }: OrderRefusal, selection: Selection): Promise<void> {
  if (msgCode !== "OD_DROOL_GIFT_ACTIVITY_CHANGE") return tell(refusals[msgCode] ?? (msg || requests.request_error));
  // The gift that goes with the goods has run out: in the cart the customer can choose another one.
  const toCart = (await app.confirm(t.You_need_more_than_stock, [t.Add_to_shopping_cart, t.cancel])) === 0;
  if (!toCart) return;
  // The cart reads itself again when the line has arrived.
  addToShopCar(selection);
  goToShopCar();
}
