/** Moves a line between the courier and a store. */
import type { CartLine } from "../../../records/cart";
import { app } from "../../../script/app";
import * as api from "../../../script/backend/endpoints";
import { latest, newDataRequest } from "../../../script/backend/requests";
import { choose } from "../../../script/host";
import { t } from "../../../script/texts/ru_RU/shop_cart";
import { changeCart, load } from "../cartRequests";
import { type CartItem, cart } from "../cartState";
import { placeKey } from "../lines/groupLines";
import { supplyOf } from "../lines/lineStatus";
import { changeLine } from "../quantity/quantity";

interface Way extends Pick<CartLine, "distribution" | "distributionId" | "storeName"> {
  noStockPickup?: "Y" | "N";
}

async function updateDelivery(item: CartItem, way: Way): Promise<void> {
  const body = { cartId: item.id, address: [], ...way };
  const reply = await changeCart(() => newDataRequest(api.updateDelivery, { body, refused: "return" }));
  if (reply?.success) await moved(item, way);
  // That refusal only says that the line is there already.
  else if (reply && reply.msgCode !== "CT_NOT_CHANGE_DISTRIBUTION") app.toast(reply.msg, { ms: 2500 });
}

/** What the old way could not supply was shown but never saved: if the new one can, it is asked for it. */
async function moved({ line, quantity, saved }: CartItem, way: Way): Promise<void> {
  const unsaved = quantity.peek() - saved;
  await load("none");
  if (unsaved === 0) return;
  // The goods may have joined others that were there already.
  const there = cart
    .peek()
    .groups.flatMap(({ lines }) => lines)
    .find((item) => item.line.productId === line.productId && placeKey(item.line) === placeKey(way));
  if (!there) return;
  const typed = there.saved + unsaved;
  if (supplyOf(there.line, typed) !== "none") changeLine(there, { typed });
  else app.toast(t.good_purchased_has_exceeded_stock, { ms: 2500 });
}

export const toCourier = (item: CartItem) =>
  updateDelivery(item, { storeName: "", distribution: "EXPRESS", distributionId: "" });

const newestChoice = latest();

/** The chooser also says whether the store needs the goods sent from the warehouse. */
export async function toStore(item: CartItem): Promise<void> {
  const { productId, productCode, distribution, address } = item.line;
  const [provinceCode, cityCode, districtCode] = address ?? [];
  const region =
    distribution === "EXPRESS" ? { hasAddress: false } : { hasAddress: true, provinceCode, cityCode, districtCode };
  const wish = { productId, productCode, type: 1, ...region, quantity: item.quantity.peek() };
  const store = await newestChoice(choose("near_store_win", wish, "selStoreName"));
  if (!store) return;
  await updateDelivery(item, {
    storeName: store.displayName,
    distribution: "PICKUP",
    distributionId: store.code,
    noStockPickup: store.noStockPickup || "N",
  });
}
