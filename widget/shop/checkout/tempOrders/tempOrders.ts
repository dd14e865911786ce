/**
 * The back end keeps an order that is being confirmed as a temporary order. Every choice is written to it at once, one
 * write after the other, and the orders are then read again, so that pages show exactly what would be ordered. Only the
 * gifts go out with the placing.
 *
 * A write covers the page and holds the way back until it has ended. A write that is made `silently` leaves the page in
 * use, and a tap on the way back waits for it.
 */
import { computed, type ReadonlySignal, signal } from "@preact/signals";
import type {
  TempOrder,
  TempOrderAddressUpdate,
  TempOrderIdGroup,
  TempOrderQueryItem,
} from "../../../records/checkout";
import type { ShippingAddress } from "../../../records/customer";
import type { ReplyEnvelope } from "../../../records/envelope";
import { app } from "../../../script/app";
import type { Endpoint } from "../../../script/backend/endpoint";
import * as api from "../../../script/backend/endpoints";
import { inOrder, newDataRequest, type Overlay } from "../../../script/backend/requests";
import { endsInTime } from "../../../script/oneRequest";
import { whileCovered } from "../../../script/page/loadingCover";
import { firstLoad } from "../../../script/session";
import { t as own } from "../../../script/texts/fixed/checkout";
import { t as common } from "../../../script/texts/fixed/requests";
import { beforeLeaving, withoutWayBack } from "../../../script/withoutWayBack";
import { leaveField } from "../../../ui/fields/leaveField";
import { didNotCome, type Progress, reader } from "../../../ui/loading/reading";
import { withAppliedCoupon } from "../../coupons/appliedCoupon";
import { joinName, type Person, withPerson } from "../person/person";
import { type Delivery, homeUpdate, onlineWithoutCarrier, otherInfo } from "./orderUpdates";
import { partOf, readOrders } from "./readOrders";

/** `incomplete`: nothing was stored, because the back end stores a way to pay only together with a carrier. */
export type Written = "stored" | "incomplete" | "failed";

/** Each `Promise<boolean>` here is true when the request came through. */
export interface TempOrders {
  orders: ReadonlySignal<readonly TempOrder[]>;
  /** Whether the last reading is under way, has come or has failed. */
  progress: ReadonlySignal<Progress>;
  /** The last reading failed, so the back end may hold something else than is shown. Nothing may be placed then. */
  stale: ReadonlySignal<boolean>;
  read(): Promise<boolean>;
  setCoupon(tempId: string, couponId: string): Promise<boolean>;
  /** Gives this coupon to the named orders. The request lists the other orders too, with the coupons they have. */
  setCoupons(tempIds: readonly string[], couponId: string): Promise<boolean>;
  setDelivery(tempId: string, delivery: Delivery, how?: "silently"): Promise<Written>;
  setHome(tempId: string, address: ShippingAddress): Promise<boolean>;
  /** Sends the order home or to a pick-up point. */
  setWay(update: TempOrderAddressUpdate, how?: "silently"): Promise<boolean>;
  /** Switches an order at a pick-up point to online payment; its carrier and days stay as they are. */
  payOnlineAtPoint(order: TempOrder): Promise<boolean>;
  /** Stores who collects an order from its store. */
  setPerson(order: TempOrder, person: Person, how?: "silently"): Promise<boolean>;
  /** Silently stores online payment, the only kind for an order that is collected in a store. */
  payOnline(tempId: string): Promise<Written>;
  /** Changes the shown order without a request: for what another page has stored already. */
  amend(tempId: string, change: (order: TempOrder) => TempOrder): void;
  /** The back end prices an order with the coupon that a reading names: later readings name this one, "" for none. */
  keepCoupon(tempId: string, couponId: string): void;
  /** Later readings name no coupon, so the back end answers with the one that it has stored. */
  forgetCoupon(tempId: string): void;
  /** The body with which this one order is read. */
  queryOf(tempId: string): TempOrderQueryItem[];
  /**
   * For a tap that places or confirms: covers the page and waits until no write is left. False when one of them
   * failed or hangs, or the orders are stale.
   */
  settled(): Promise<boolean>;
}

interface Writing {
  /** Runs when the back end has accepted the write, before the orders are read again. */
  accepted?: () => void;
  /** Runs instead when no answer came. */
  unanswered?: () => void;
  /** It may be refused for lack of a carrier, which is no error to show. */
  needsCarrier?: true;
  /** It changes no amount, so the orders need not be read after a success. */
  noReading?: true;
  how?: "silently" | undefined;
}

const noCarrier = "OD_EMPTY_VAL";

export function tempOrders(items: TempOrderQueryItem[], known: TempOrder[] = []): TempOrders {
  const orders = signal<readonly TempOrder[]>(readOrders(known) ?? []);
  const { progress, read: untilSignedIn } = reader();
  const stale = computed(() => didNotCome(progress.value));
  const inTurn = inOrder();
  let query = items;
  let openWrites = 0;
  let failures = 0;

  async function read(overlay: Overlay = "cover"): Promise<boolean> {
    const found = await untilSignedIn(async () => {
      const reply = await newDataRequest(api.tempOrders, {
        body: query,
        // The first reading needs no cover: the page shows its grey shape.
        overlay: orders.peek().length > 0 ? overlay : "none",
        refused: "return",
        quiet: true,
      });
      if (reply?.success === false && reply.msg) app.toast(reply.msg);
      return reply?.success ? readOrders(reply.resp) : undefined;
    });
    if (found) {
      const before = new Map(orders.peek().map((order) => [order.tempId, order]));
      orders.value = found.map((order) => withAppliedCoupon(order, before.get(order.tempId)));
    }
    return found !== undefined;
  }

  async function send(operation: Endpoint<"gateway">, body: unknown, writing: Writing): Promise<Written> {
    const overlay = writing.how ? "none" : "cover";
    let reply: ReplyEnvelope | undefined;
    // A write whose token is refused goes out again after the sign-in, so the customer need not choose twice.
    const signedIn = await firstLoad(async () => {
      reply = await newDataRequest(operation, { body, overlay, refused: "return" });
      return reply;
    });
    if (!signedIn) return "failed";
    if (!reply) {
      // The back end may have stored it all the same; the reading shows whether it has.
      writing.unanswered?.();
      await read(overlay);
      return "failed";
    }
    if (!reply.success) {
      if (writing.needsCarrier && reply.msgCode === noCarrier) return "incomplete";
      app.toast(reply.msg || common.request_error);
      return "failed";
    }
    writing.accepted?.();
    return writing.noReading || (await read(overlay)) ? "stored" : "failed";
  }

  async function write(operation: Endpoint<"gateway">, body: unknown, writing: Writing = {}): Promise<Written> {
    let written: Written = "failed";
    const sending = async () => {
      written = await send(operation, body, writing);
    };
    openWrites++;
    // Until its turn comes, the customer can leave as during a silent save.
    const ended = beforeLeaving(async () => {
      await inTurn(writing.how ? sending : () => withoutWayBack(sending));
      if (written === "failed") failures++;
      openWrites--;
    });
    await (writing.how ? ended : whileCovered(() => ended));
    return written;
  }

  async function allWritten(): Promise<void> {
    do await inTurn(async () => true);
    while (openWrites > 0);
  }

  async function writeCoupon(body: TempOrderQueryItem[], tempIds: readonly string[], couponId: string) {
    const keep = (kept: string | undefined) => () => {
      for (const tempId of tempIds) keepCoupon(tempId, kept);
    };
    const written = await write(api.updateTempCouponInfo, body, {
      accepted: keep(couponId),
      unanswered: keep(undefined),
    });
    return written === "stored";
  }

  function keepCoupon(tempId: string, couponId: string | undefined): void {
    query = query.map((item) => (String(item.tempId) === tempId ? { ...item, couponId } : item));
  }

  /** After a lost answer the query names no coupon for an order; in a write, that would take its coupon away. */
  function withShownCoupon(item: TempOrderQueryItem): TempOrderQueryItem {
    const couponId = orders.peek().find(({ tempId }) => tempId === String(item.tempId))?.couponId;
    return item.couponId === undefined && couponId ? { ...item, couponId } : item;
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
    forgetCoupon: (tempId) => inTurn(async () => keepCoupon(tempId, undefined)),
    queryOf: (tempId) => query.filter((item) => String(item.tempId) === tempId),
    // Queued behind a running reading, whose older answer would otherwise undo the change.
    amend: (tempId, changed) => inTurn(async () => change(tempId, changed)),

    setCoupon: (tempId, couponId) => writeCoupon([{ tempId, couponId }], [tempId], couponId),

    setCoupons(tempIds, couponId) {
      const body = query.map((item) =>
        tempIds.includes(String(item.tempId)) ? { ...item, couponId } : withShownCoupon(item),
      );
      return writeCoupon(body, tempIds, couponId);
    },

    setDelivery: (tempId, delivery, how) =>
      write(api.updateTempOtherInfo, [otherInfo(tempId, delivery)], { needsCarrier: true, how }),

    payOnline(tempId) {
      const info = onlineWithoutCarrier(tempId);
      const accepted = () => change(tempId, (order) => ({ ...order, payMethod: "online" }));
      return write(api.updateTempOtherInfo, [info], { needsCarrier: true, noReading: true, how: "silently", accepted });
    },

    async setPerson({ tempId, distributionId }, person, how) {
      const contact = { userPhone: person.phone, name: joinName(person) };
      const body: TempOrderAddressUpdate = { distribution: "PICKUP", distributionId, tempId, contact };
      const accepted = () => change(tempId, (order) => withPerson(order, contact.name, contact.userPhone));
      return (await write(api.editAddress, body, { accepted, noReading: true, how })) === "stored";
    },

    setHome: async (tempId, address) => (await write(api.editAddress, homeUpdate(tempId, address))) === "stored",

    setWay: async (update, how) => (await write(api.editAddress, update, { how })) === "stored",

    async payOnlineAtPoint(order) {
      const { planExpressCompany, planMinDeliveryDate, planMaxDeliveryDate } = partOf(order);
      const info = onlineWithoutCarrier(order.tempId);
      const own = { ...info, planExpressCompany, planMinDeliveryDate, planMaxDeliveryDate };
      return (await write(api.updateTempOtherInfo, [own])) === "stored";
    },

    async settled() {
      const before = failures;
      // The cover stops taps but not the keyboard. Leaving the field also starts its save, if it has one.
      leaveField();
      const ended = await withoutWayBack(() => endsInTime(allWritten()));
      if (!ended) app.toast(own.not_updated);
      return ended && failures === before && !stale.peek();
    },
  };
}

/** The body of the first reading, from the ids that the back end gave when it made the temporary orders. */
export const startedOrders = (groups: TempOrderIdGroup[] = []): TempOrderQueryItem[] =>
  groups.flatMap(({ tempIds = [] }) => tempIds.map((tempId) => ({ tempId })));
