/**
 * The cart of this page and what changes it: its lines, quantities and ticks, and the price that follows from them.
 * What can be worked out is computed, never stored.
 */

import { batch, computed, type ReadonlySignal, type Signal, signal } from "@preact/signals";
import type { BundleCheckResult, CartLine, PromotionResult } from "../../records/cart";
import type { GiftChoice } from "../../records/goods";
import { app } from "../../script/app";
import * as api from "../../script/endpoints";
import { inOrder, latest, newDataRequest } from "../../script/requests";
import { signedIn } from "../../script/session";
import { t } from "../../script/texts/ru_RU/shop_cart";
import { getCartCount } from "../../shop/menu/menuData";
import { changeQuantity, type QuantityStep } from "./changeQuantity";
import { groupLines, linesOf } from "./groupLines";
import { type LineStatus, lineStatus } from "./lineStatus";
import { bundleRequest, lackingPieces, promotionRequest, type TickedLine, totalOf } from "./promotions";
import { reportCheckoutStep, reportQuantity } from "./reports";
import { allTicked, clearTick, noTicks, type TickGroup, type Ticks, type TickTap, tapTick } from "./ticks";

export interface CartItem {
  id: string;
  line: CartLine;
  /** As its field shows it. */
  quantity: Signal<number>;
  /** As the back end holds it, and as it will once all that was sent has come through. */
  saved: number;
  wanted: number;
  status: ReadonlySignal<LineStatus>;
  ticked: ReadonlySignal<boolean>;
}

/** `working`: a new sum is on its way, and the old one must not be ordered any more. */
export type Price = { state: "none" | "working" | "failed" } | { state: "known"; total: number };

export const phase = signal<"loading" | "ready" | "failed" | "signedOut">("loading");
export const items = signal<readonly CartItem[]>([]);
export const editing = signal(false);
export const cart = computed(() => groupLines(items.value));

const ticks = signal<Ticks>(noTicks);
const tickGroups = computed<TickGroup[]>(() =>
  cart.value.groups.map((group) => ({
    id: group.id,
    lines: linesOf(group)
      .filter(({ line }) => canHaveTick(line))
      .map(({ id, status }) => ({ id, open: status.value.level === "normal" })),
  })),
);
export const everythingTicked = computed(() => allTicked(ticks.value, tickGroups.value));
export const groupTicked = (id: string) => computed(() => ticks.value.groups.has(id));

export const price = signal<Price>({ state: "none" });
/** How the newest sum came about. It stays in its place until the next one is there, so that nothing jumps. */
export const promotions = signal<readonly PromotionResult[]>([]);
/** Pieces that the bundles with ticked lines lack. */
export const lacking = signal<ReadonlyMap<string, number>>(new Map());
/** Chosen gifts belong to one price: a new one asks anew. */
export const gifts = signal<readonly GiftChoice[]>([]);

/** Products that can't be paid on delivery. */
export const prepaidOnly = signal<ReadonlySet<string>>(new Set());

/** Pre-sale goods are bought on their own page. */
export const canHaveTick = (line: CartLine) => line.preSaleType === undefined;

function makeItem(record: CartLine): CartItem {
  const id = String(record.cartId);
  const line = { ...record, cartId: id, quantity: Number(record.quantity) };
  const quantity = signal(line.quantity);
  return {
    id,
    line,
    quantity,
    saved: line.quantity,
    wanted: line.quantity,
    status: computed(() => lineStatus(line, quantity.value)),
    ticked: computed(() => ticks.value.lines.has(id)),
  };
}

const asLoaded = ({ line }: CartItem): TickedLine => ({ line, quantity: line.quantity });

/** The ticked lines in the order of the screen. */
export function tickedItems(): CartItem[] {
  return cart.peek().groups.flatMap((group) => linesOf(group).filter(({ ticked }) => ticked.peek()));
}

export function tickedLines(): TickedLine[] {
  return tickedItems().map(({ line, quantity }) => ({ line, quantity: quantity.peek() }));
}

/** What is written to the cart goes one after the other, and reading it waits for that. */
export const inTurn = inOrder();
/** Requests that leave the page free to use; what their answers lack shows in its own place. */
const aside = { overlay: "own", refused: "return", quiet: true } as const;

const newestCart = latest();
let opened = false;

/** Reads the cart. As it opens and after a sign-in everything is ticked, later on nothing is. */
export async function load(tick: "all" | "none"): Promise<void> {
  batch(() => {
    ticks.value = noTicks;
    reprice();
    if (items.peek().length === 0) phase.value = "loading";
  });
  // An empty page shows its own shape meanwhile; lines that may be gone must not be tapped.
  const overlay = items.peek().length > 0 || "own";
  const query = () => newDataRequest<CartLine>(api.cart, { overlay, refused: "return", quiet: true });
  const answer = await newestCart(
    inTurn(async () => true)
      .then(query)
      .then((reply) => ({ reply })),
  );
  if (!answer) return;

  const { reply } = answer;
  if (reply?.success === false) app.toast((await errorOf(reply.msgCode)).text, { ms: 2500 });
  batch(() => {
    items.value = reply?.success ? (reply.resp ?? []).map(makeItem) : [];
    if (reply?.success) phase.value = "ready";
    else phase.value = signedIn() ? "failed" : "signedOut";
  });
  if (items.peek().length === 0) return;

  if (opened) getCartCount();
  else reportCheckoutStep(1, userId(), items.peek().map(asLoaded));
  opened = true;
  if (tick === "all") tap("all");
  askPrepaid();
}

async function askPrepaid(): Promise<void> {
  const courier = cart.peek().groups.filter(({ way }) => way === "EXPRESS");
  const codes = [...new Set(courier.flatMap(linesOf).map(({ line }) => line.productCode))];
  if (codes.length === 0) return;
  const reply = await newDataRequest<{ isCod: boolean }>(api.supportCod, {
    body: codes,
    ...aside,
  });
  if (reply?.success) prepaidOnly.value = new Set(codes.filter((_, place) => !reply.resp[place]?.isCod));
}

export const userId = () => String(items.peek()[0]?.line.userId ?? "");

export function tap(what: TickTap): void {
  ticks.value = tapTick(ticks.peek(), tickGroups.peek(), what);
  reprice();
}

export function step(item: CartItem, by: QuantityStep): void {
  const change = changeQuantity(item.line, item.quantity.peek(), by);
  if (change.overLimit) app.alert(t.maximum_purchases_have_been_made, t.confirm_sigleBtn, t.tips);
  if (change.overStock) app.toast(t.good_purchased_has_exceeded_stock, { ms: 2500 });
  show(item, change.quantity);
  if (!change.save) return;
  save(item, change.quantity);
  reportQuantity();
}

/** A line that can't be had at its new quantity loses its tick. */
function show(item: CartItem, quantity: number): void {
  if (item.quantity.peek() === quantity) return;
  const wasTicked = item.ticked.peek();
  batch(() => {
    item.quantity.value = quantity;
    if (item.status.value.level !== "normal") ticks.value = clearTick(ticks.peek(), item.id);
  });
  if (wasTicked) reprice();
}

/** Of several changes in a row only the last one is sent; a refused one gives way to what the back end holds. */
function save(item: CartItem, quantity: number): void {
  const { cartId, productId, productCode, distribution, distributionId } = item.line;
  const body = { cartId, productId, productCode, distribution, distributionId, quantity };
  item.wanted = quantity;
  inTurn(async () => {
    if (item.wanted !== quantity) return;
    if (await newDataRequest(api.updateAGood, { body, overlay: "own" })) {
      item.saved = quantity;
      getCartCount();
    } else if (item.quantity.peek() === quantity) show(item, item.saved);
  });
}

const painted = () => new Promise((resolve) => requestAnimationFrame(() => setTimeout(resolve)));
let newest = 0;

/** Everything that follows from the ticked lines is asked for anew. Only the newest answers count. */
export async function reprice(): Promise<void> {
  const turn = ++newest;
  const overtaken = () => turn !== newest;
  const ticked = tickedLines();
  batch(() => {
    gifts.value = [];
    price.value = { state: ticked.length > 0 ? "working" : "none" };
    if (ticked.length > 0) return;
    promotions.value = [];
    lacking.value = new Map();
  });
  if (ticked.length === 0) return;

  // The customer sees the tick first: sending takes longer than all the rest of it.
  await painted();
  if (overtaken()) return;
  askPrice(ticked, overtaken);
  askBundles(ticked, overtaken);
}

async function askPrice(ticked: readonly TickedLine[], overtaken: () => boolean): Promise<void> {
  const body = promotionRequest(ticked, everythingTicked.peek());
  const reply = await newDataRequest<PromotionResult>(api.cartBefore, { body, ...aside });
  if (overtaken()) return;
  if (reply?.success) {
    promotions.value = reply.resp;
    price.value = { state: "known", total: totalOf(reply.resp) };
    return;
  }
  price.value = { state: "failed" };
  if (reply) await refuse(reply.msgCode, t.confirm_error);
}

async function askBundles(ticked: readonly TickedLine[], overtaken: () => boolean): Promise<void> {
  const body = bundleRequest(ticked);
  const reply =
    body.length > 0 ? await newDataRequest<BundleCheckResult>(api.submitBundle, { body, ...aside }) : undefined;
  if (overtaken()) return;
  // A bundle that isn't complete is told as a refusal, with the numbers.
  const told = reply?.success || reply?.msgCode === "BUNDLED_ERROR_MSG_QTY_NOT_MATCH";
  lacking.value = lackingPieces((told && reply?.resp) || []);
}

/** Refusals are rare: their texts come with the first one. */
const errorOf = async (msgCode: string) => (await import("../../script/texts/errorCode")).mapErrorCode(msgCode);

/** The back end won't have the ticked lines as they are: the customer hears why and starts from what it holds. */
export async function refuse(msgCode: string, unknown?: string): Promise<void> {
  const { no, text } = await errorOf(msgCode);
  await app.alert(no === 0 && unknown ? unknown : text, t.confirm_sigleBtn, t.confirm_title);
  await load("none");
}
