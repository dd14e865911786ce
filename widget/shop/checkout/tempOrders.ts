/**
 * Temporary orders as the back end holds them. Every choice is written at once, one after the other, and the orders are
 * read again after it: what pages show from here is what would be ordered. A refused choice changes nothing.
 */
import { computed, type ReadonlySignal, signal } from "@preact/signals";
import type {
  CarrierOption,
  PayMethod,
  TempOrder,
  TempOrderAddressUpdate,
  TempOrderOtherInfo,
  TempOrderQueryItem,
} from "../../records/checkout";
import type { ShippingAddress } from "../../records/customer";
import { app } from "../../script/app";
import type { Endpoint } from "../../script/endpoint";
import * as api from "../../script/endpoints";
import { inOrder, newDataRequest } from "../../script/requests";
import { type Progress, reader } from "../../ui/reading";
import { fullName } from "../addresses/addressLine";
import { carrierDay } from "./carriers";

export interface Delivery {
  payMethod: PayMethod;
  carrier: CarrierOption | undefined;
  /** The delivery service's own id of the city, "" when it has none. */
  dpdId: string;
  zipCode: string;
}

export interface TempOrders {
  orders: ReadonlySignal<readonly TempOrder[]>;
  /** How far the last reading has come. */
  progress: ReadonlySignal<Progress>;
  /** A choice may have come through, but the orders could not be read after it: they must not be placed as shown. */
  stale: ReadonlySignal<boolean>;
  /** All of these tell whether they came through. */
  read(): Promise<boolean>;
  setCoupon(tempId: string, couponId: string): Promise<boolean>;
  setDelivery(tempId: string, delivery: Delivery): Promise<boolean>;
  setHome(tempId: string, address: ShippingAddress): Promise<boolean>;
  /** Waits for the choices under way; false when one of them failed, or the orders are stale. */
  settled(): Promise<boolean>;
}

/** There is nothing to store yet: a way to pay is kept only along with a carrier. */
const incomplete = "OD_EMPTY_VAL";

export function tempOrders(items: TempOrderQueryItem[], known: TempOrder[] = []): TempOrders {
  const orders = signal<readonly TempOrder[]>(known);
  const { progress, read: untilSignedIn } = reader();
  const stale = computed(() => progress.value === "failed" || progress.value === "signedOut");
  const inTurn = inOrder();
  let query = items;
  let failures = 0;

  async function read(): Promise<boolean> {
    const found = await untilSignedIn(async () => {
      const reply = await newDataRequest<TempOrder>(api.tempOrders, {
        body: query,
        // While nothing is shown, there is nothing to cover.
        overlay: orders.peek().length > 0 || "own",
        refused: "return",
        quiet: true,
      });
      if (reply?.success === false) app.toast(reply.msg);
      return reply?.success && reply.resp.length > 0 ? reply.resp : undefined;
    });
    if (found) orders.value = found;
    return found !== undefined;
  }

  function write(operation: Endpoint<"gateway">, body: unknown, taken?: () => void): Promise<boolean> {
    return inTurn(async () => {
      const reply = await newDataRequest(operation, { body, refused: "return" });
      if (reply?.msgCode === incomplete) return true;
      if (reply?.success === false) {
        app.toast(reply.msg);
        failures++;
        return false;
      }
      if (reply) taken?.();
      // Without an answer only the orders themselves can tell what became of it.
      const through = (await read()) && reply !== undefined;
      if (!through) failures++;
      return through;
    });
  }

  return {
    orders,
    progress,
    stale,
    read: () => inTurn(read),

    setCoupon(tempId, couponId) {
      const changed = query.map((item) => (String(item.tempId) === String(tempId) ? { ...item, couponId } : item));
      return write(api.updateTempCouponInfo, changed, () => {
        query = changed;
      });
    },

    setDelivery: (tempId, delivery) => write(api.updateTempOtherInfo, [otherInfo(tempId, delivery)]),

    setHome: (tempId, address) => write(api.editAddress, homeUpdate(tempId, address)),

    async settled() {
      const before = failures;
      await inTurn(async () => true);
      return failures === before && !stale.peek();
    },
  };
}

function otherInfo(tempId: string, { payMethod, carrier, dpdId, zipCode }: Delivery): TempOrderOtherInfo {
  const now = Date.now();
  const template = Number.parseInt(String(app.shared.get("freightTemplateId")), 10);
  return {
    freightTemplateId: Number.isNaN(template) ? null : template,
    tempId,
    payMethod,
    planExpressCompany: carrier?.expressCompany ?? "",
    planMinDeliveryDate: carrier ? carrierDay(carrier.minDeliveryDay, now) : "",
    planMaxDeliveryDate: carrier ? carrierDay(carrier.maxDeliveryDay, now) : "",
    dpdId,
    zipCode: carrier ? zipCode : "",
  };
}

const homeUpdate = (tempId: string, address: ShippingAddress): TempOrderAddressUpdate => ({
  distribution: "EXPRESS",
  tempId,
  distributionId: address.addressId,
  contact: { userPhone: address.mobileNumber, name: fullName(address) },
});
