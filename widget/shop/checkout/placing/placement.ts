/** The two ways in which temporary orders are placed, and who hears of it. */
import type { FormalOrderReply, TempOrder } from "../../../records/checkout";
import { app } from "../../../script/app";
import type { Endpoint } from "../../../script/backend/endpoint";
import * as api from "../../../script/backend/endpoints";
import { findPlaced, findPlacedBalance } from "./findPlaced";

export interface Placement {
  endpoint: Endpoint<"gateway">;
  /** The request has left, whatever becomes of it. */
  sent?(): void;
  placed?(): void;
  /** What became of a request whose answer did not come. */
  find(orders: readonly TempOrder[]): Promise<FormalOrderReply | undefined>;
}

/** New orders; `delivery` is what the host's analytics call their way. */
export const purchase = (delivery: "ShipToHome" | "StoreFrom"): Placement => ({
  endpoint: api.toFormalOrder,
  sent() {
    app.host("gaEvent", {
      event: "checkoutDelivery",
      eventCategory: "checkout",
      eventAction: "checkout - delivery",
      eventLabel: delivery,
    });
  },
  placed() {
    app.events.send("freshCart");
    app.events.send("freshDetail");
  },
  find: findPlaced,
});

/** The rest of pre-sale orders: neither cart nor stock changes by it. */
export const balancePayment: Placement = { endpoint: api.toFormalOrderForStage2, find: findPlacedBalance };
