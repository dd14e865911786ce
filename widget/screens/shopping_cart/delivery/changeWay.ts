/** Moves a line between the courier and a store. */
import { app } from "../../../script/app";
import * as api from "../../../script/backend/endpoints";
import { latest, newDataRequest } from "../../../script/backend/requests";
import { choose } from "../../../script/host";
import { changeCart, load } from "../cartRequests";
import type { CartItem } from "../cartState";

async function updateDelivery({ id: cartId }: CartItem, way: object): Promise<void> {
  const body = { cartId, address: [], ...way };
  const reply = await changeCart(() => newDataRequest(api.updateDelivery, { body, refused: "return" }));
  if (reply?.success) await load("none");
  // That refusal only says that the line is there already.
  else if (reply && reply.msgCode !== "CT_NOT_CHANGE_DISTRIBUTION") app.toast(reply.msg, { ms: 2500 });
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
