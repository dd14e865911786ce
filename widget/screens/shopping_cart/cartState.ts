/** What this page knows of the cart. What can be worked out is computed, never stored. */

import { computed, type ReadonlySignal, type Signal, signal } from "@preact/signals";
import type { CartLine, PromotionResult } from "../../records/cart";
import type { GiftChoice } from "../../records/goods";
import { type GroupedCart, groupLines } from "./lines/groupLines";
import { type LineStatus, lineStatus } from "./lines/lineStatus";
import { readLine } from "./lines/readLine";
import { allTicked, type TickLine } from "./ticks/ticks";

export interface CartItem extends TickLine {
  id: string;
  /** As it was loaded. */
  line: CartLine;
  /** As its field shows it. */
  quantity: Signal<number>;
  /** As the back end holds it. */
  saved: number;
  /** Changes that are on their way there. */
  unsaved: number;
  status: ReadonlySignal<LineStatus>;
}

/** `working`: a new sum is on its way, and the old one must not be ordered any more. */
type Price = { state: "none" | "working" | "failed" } | { state: "known"; total: number };

export const phase = signal<"loading" | "ready" | "failed" | "signedOut">("loading");
export const cart = signal<GroupedCart<CartItem>>(groupLines([]));
export const isFilled = computed(() => cart.value.lines.length > 0);
export const everythingTicked = computed(() => allTicked(cart.value.groups));
export const editing = signal(false);

export const price = signal<Price>({ state: "none" });
/** How the newest sum came about. It stays in its place until the next one is there, so that nothing jumps. */
export const promotions = signal<readonly PromotionResult[]>([]);
/** Pieces that the bundles with ticked lines lack. */
export const lacking = signal<ReadonlyMap<string, number>>(new Map());
/** Chosen gifts belong to one price: a new one asks anew. */
export const gifts = signal<readonly GiftChoice[]>([]);

/** Lines that are meant to be ticked: where a quantity keeps one from it, another quantity brings the tick back. */
export const tickedBefore = new Set<CartItem>();

/** Products that can't be paid on delivery. */
export const prepaidOnly = signal<ReadonlySet<string>>(new Set());

export function makeItem(record: CartLine): CartItem {
  const line = readLine(record);
  const quantity = signal(line.quantity);
  return {
    id: line.cartId,
    line,
    quantity,
    saved: line.quantity,
    unsaved: 0,
    status: computed(() => lineStatus(line, quantity.value)),
    // Pre-sale goods are bought on their own page.
    ticked: line.preSaleType === undefined ? signal(false) : undefined,
  };
}

/** The ticked lines in the order of the screen, each with the quantity that it shows. */
export function tickedLines(): CartLine[] {
  const items = cart.peek().groups.flatMap(({ lines }) => lines.filter(({ ticked }) => ticked?.peek()));
  return items.map(({ line, quantity }) => ({ ...line, quantity: quantity.peek() }));
}

/** What the back end says of the whole cart stands in its first line. */
export const firstLine = () => cart.peek().lines[0]?.line;
