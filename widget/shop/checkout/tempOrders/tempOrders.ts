/**
 * Temporary orders as the back end holds them. Every choice is written at once, one after the other, and the orders are
 * read again after it: what pages show from here is what would be ordered. A refused choice changes nothing.
 */
import { computed, type ReadonlySignal, signal } from "@preact/signals";
import type {
  TempOrder,
  TempOrderAddressUpdate,
  TempOrderIdGroup,
  TempOrderQueryItem,
} from "../../../records/checkout";
import type { ShippingAddress } from "../../../records/customer";
import { app } from "../../../script/app";
import type { Endpoint } from "../../../script/backend/endpoint";
import * as api from "../../../script/backend/endpoints";
import { inOrder, newDataRequest, type Overlay } from "../../../script/backend/requests";
import { t as common } from "../../../script/texts/fixed/requests";
import { didNotCome, type Progress, reader } from "../../../ui/loading/reading";
import { joinName, type Person, withPerson } from "../person/person";
import { type Delivery, homeUpdate, onlineWithoutCarrier, otherInfo } from "./orderUpdates";
import { partOf, readOrders } from "./readOrders";

/** `incomplete`: the back end keeps a way to pay only along with a carrier, and had nothing to store. */
export type Written = "stored" | "incomplete" | "failed";

export interface TempOrders {
  orders: ReadonlySignal<readonly TempOrder[]>;
  /** How far the last reading has come. */
  progress: ReadonlySignal<Progress>;
  /** A choice may have come through, but the orders could not be read after it: they must not be placed as shown. */
  stale: ReadonlySignal<boolean>;
  /** All of these tell whether they came through. */
  read(): Promise<boolean>;
  setCoupon(tempId: string, couponId: string): Promise<boolean>;
  /** Writes the coupons of all orders in one request, with this one for those that are named. */
  setCoupons(tempIds: readonly string[], couponId: string): Promise<boolean>;
  setDelivery(tempId: string, delivery: Delivery, how?: "silently"): Promise<Written>;
  setHome(tempId: string, address: ShippingAddress): Promise<boolean>;
  /** Home or a pick-up point. `silently`: only the recipient is new, and the customer goes on filling in the page. */
  setWay(update: TempOrderAddressUpdate, how?: "silently"): Promise<boolean>;
  /** A point takes no cash, and keeps its own carrier. */
  payOnlineAtPoint(order: TempOrder): Promise<boolean>;
  /** Who collects an order from its store. `silently`: the customer goes on filling in the page meanwhile. */
  setPerson(order: TempOrder, person: Person, how?: "silently"): Promise<boolean>;
  /** An order that is collected in a store has no other way to pay. */
  payOnline(tempId: string): Promise<Written>;
  /** Takes over what an order's own page has stored and told. */
  amend(tempId: string, change: (order: TempOrder) => TempOrder): void;
  /** From now on the order is asked for with this coupon; "" is none, nothing the one that is stored with it. */
  keepCoupon(tempId: string, couponId: string | undefined): void;
  /** How the order is asked for. */
  queryOf(tempId: string): TempOrderQueryItem[];
  /** Waits for the choices under way; false when one of them failed, or the orders are stale. */
  settled(): Promise<boolean>;
}

const incomplete = "OD_EMPTY_VAL";

interface Writing {
  /** What follows when the back end has taken it, before the orders are read. */
  taken?: () => void;
  /** The refusal that is none. */
  incomplete?: string;
  /** It changes no amount: once it is taken, there is nothing new to read. */
  final?: true;
  overlay?: Overlay;
}

export function tempOrders(items: TempOrderQueryItem[], known: TempOrder[] = []): TempOrders {
  const orders = signal<readonly TempOrder[]>(readOrders(known) ?? []);
  const { progress, read: untilSignedIn } = reader();
  const stale = computed(() => didNotCome(progress.value));
  const inTurn = inOrder();
  let query = items;
  let failures = 0;

  async function read(overlay: Overlay = "cover"): Promise<boolean> {
    const found = await untilSignedIn(async () => {
      const reply = await newDataRequest(api.tempOrders, {
        body: query,
        // While nothing is shown, there is nothing to cover.
        overlay: orders.peek().length > 0 ? overlay : "none",
        refused: "return",
        quiet: true,
      });
      if (reply?.success === false && reply.msg) app.toast(reply.msg);
      return reply?.success ? readOrders(reply.resp) : undefined;
    });
    if (found) orders.value = found;
    return found !== undefined;
  }

  async function send(operation: Endpoint<"gateway">, body: unknown, how: Writing): Promise<Written> {
    const reply = await newDataRequest(operation, { body, overlay: how.overlay, refused: "return", resp: "optional" });
    if (reply?.success === false) {
      if (reply.msgCode === how.incomplete) return "incomplete";
      app.toast(reply.msg || common.request_error);
      return "failed";
    }
    if (reply) how.taken?.();
    if (reply && how.final) return "stored";
    // Without an answer only the orders themselves can tell what became of it.
    return (await read(how.overlay)) && reply ? "stored" : "failed";
  }

  async function write(operation: Endpoint<"gateway">, body: unknown, how: Writing = {}): Promise<Written> {
    let written: Written = "failed";
    await inTurn(async () => {
      written = await send(operation, body, how);
      if (written === "failed") failures++;
    });
    return written;
  }

  function keepCoupon(tempId: string, couponId: string | undefined): void {
    query = query.map((item) => (String(item.tempId) === tempId ? { ...item, couponId } : item));
  }

  function change(tempId: string, changed: (order: TempOrder) => TempOrder): void {
    orders.value = orders.peek().map((order) => (order.tempId === tempId ? changed(order) : order));
  }

  return {
    orders,
    progress,
    stale,
    read: () => inTurn(() => read()),
    keepCoupon,
    queryOf: (tempId) => query.filter((item) => String(item.tempId) === tempId),
    // A reading that is on its way knows less.
    amend: (tempId, changed) => inTurn(async () => change(tempId, changed)),

    async setCoupon(tempId, couponId) {
      const taken = () => keepCoupon(tempId, couponId);
      return (await write(api.updateTempCouponInfo, [{ tempId, couponId }], { taken })) === "stored";
    },

    async setCoupons(tempIds, couponId) {
      const body = query.map((item) => (tempIds.includes(String(item.tempId)) ? { ...item, couponId } : item));
      const taken = () => {
        for (const tempId of tempIds) keepCoupon(tempId, couponId);
      };
      return (await write(api.updateTempCouponInfo, body, { taken })) === "stored";
    },

    setDelivery: (tempId, delivery, how) =>
      write(api.updateTempOtherInfo, [otherInfo(tempId, delivery)], { incomplete, overlay: how ? "none" : "cover" }),

    payOnline(tempId) {
      const info = onlineWithoutCarrier(tempId);
      return write(api.updateTempOtherInfo, [info], { incomplete, final: true, overlay: "none" });
    },

    async setPerson({ tempId, distributionId }, person, how) {
      const contact = { userPhone: person.phone, name: joinName(person) };
      const body: TempOrderAddressUpdate = { distribution: "PICKUP", distributionId, tempId, contact };
      const taken = () => change(tempId, (order) => withPerson(order, contact.name, contact.userPhone));
      return (await write(api.editAddress, body, { taken, final: true, overlay: how ? "none" : "cover" })) === "stored";
    },

    setHome: async (tempId, address) => (await write(api.editAddress, homeUpdate(tempId, address))) === "stored",

    setWay: async (update, how) =>
      (await write(api.editAddress, update, { overlay: how ? "none" : "cover" })) === "stored",

    async payOnlineAtPoint(order) {
      const { planExpressCompany, planMinDeliveryDate, planMaxDeliveryDate } = partOf(order);
      const info = onlineWithoutCarrier(order.tempId);
      const own = { ...info, planExpressCompany, planMinDeliveryDate, planMaxDeliveryDate };
      return (await write(api.updateTempOtherInfo, [own])) === "stored";
    },

    async settled() {
      const before = failures;
      await inTurn(async () => true);
      return failures === before && !stale.peek();
    },
  };
}

/** How the orders that a purchase has just made are first asked for. */
export const startedOrders = (groups: TempOrderIdGroup[] = []): TempOrderQueryItem[] =>
  groups.flatMap(({ tempIds = [] }) => tempIds.map((tempId) => ({ tempId })));
