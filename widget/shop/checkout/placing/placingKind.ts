/** The two kinds of placing, a new purchase and a pre-sale's balance: the request of each, and whom it notifies. */
import type { TempOrder } from "../../../records/checkout";
import { app } from "../../../script/app";
import type { Endpoint } from "../../../script/backend/endpoint";
import * as api from "../../../script/backend/endpoints";
import { findPlaced, findPlacedBalance, type Outcome, type Tried } from "./findPlaced";

export interface PlacingKind {
  endpoint: Endpoint<"gateway">;
  /** Called as soon as the request is sent, before any answer. */
  sent?(): void;
  placed?(): void;
  /** After a lost answer: looks whether the orders were placed all the same. */
  find(orders: readonly TempOrder[], tried: Tried): Promise<Outcome>;
}

/** A new purchase. `delivery` is the label for the host's analytics. */
export const purchase = (delivery: "ShipToHome" | "StoreFrom"): PlacingKind => ({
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

/** The balance of pre-sale orders. It changes neither cart nor stock, so no page needs to reload. */
export const balancePayment: PlacingKind = { endpoint: api.toFormalOrderForStage2, find: findPlacedBalance };
