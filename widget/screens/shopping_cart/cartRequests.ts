/** What the page asks of the back end by itself: the lines of the cart, and what the ticked ones cost. */

import { batch } from "@preact/signals";
import type { BundleCheckResult, CartLine } from "../../records/cart";
import { app } from "../../script/app";
import * as api from "../../script/backend/endpoints";
import { inOrder, newDataRequest } from "../../script/backend/requests";
import { signedIn } from "../../script/session";
import { mapErrorCode } from "../../script/texts/errorCode";
import { t } from "../../script/texts/ru_RU/shop_cart";
import { isPrepaidOnly } from "../../shop/cart/isPrepaidOnly";
import { cartCount, getCartCount, siteMsgListMenu } from "../../shop/menu/menuData";
import {
  cart,
  everythingTicked,
  gifts,
  isFilled,
  lacking,
  makeItem,
  phase,
  prepaidOnly,
  price,
  promotions,
  tickedLines,
} from "./cartState";
import { groupLines } from "./lines/groupLines";
import { askUserId, reportOpening } from "./order/checkoutStep";
import { bundleRequest, lackingPieces, promotionRequest, readPromotions, totalOf } from "./promotions/promotions";
import { setTicks } from "./ticks/ticks";

/** Requests that leave the page free to use. */
const aside = { overlay: "none", refused: "return" } as const;

/** What is written to the cart goes one after the other. */
export const inTurn = inOrder();
/** Comes when nothing written is on its way any more. */
export const written = () => inTurn(async () => true);

let newestLoad = 0;
let lastTick: "all" | "none" = "all";
let opened = false;

/** Reads the cart. As it opens and after a sign-in everything is ticked, later on nothing is; a repeat does the same. */
export async function load(tick = lastTick): Promise<void> {
  const turn = ++newestLoad;
  lastTick = tick;
  changeTicks(() => setTicks(cart.peek().groups, false));
  if (!isFilled.peek()) phase.value = "loading";
  if (tick === "all") askUserId();
  await written();
  if (tick === "all") siteMsgListMenu("toast");
  getCartCount();
  // An empty page shows its own shape meanwhile; lines that may be gone must not be tapped.
  const overlay = isFilled.peek() ? "cover" : "none";
  const reply = await newDataRequest<CartLine>(api.cart, { ...aside, overlay, quiet: true, resp: "optional" });
  if (turn !== newestLoad) return;

  const read = reply?.success ? groupLines(reply.resp.filter(Boolean).map(makeItem)) : undefined;
  batch(() => {
    cart.value = read ?? groupLines([]);
    if (read?.lines.length === 0) cartCount.value = "0";
    if (read) phase.value = "ready";
    else phase.value = signedIn() ? "failed" : "signedOut";
  });
  if (reply?.success === false) app.toast(mapErrorCode(reply.msgCode).text, { ms: 2500 });
  if (!isFilled.peek()) return;

  if (!opened) reportOpening();
  opened = true;
  if (tick === "all") changeTicks(() => setTicks(cart.peek().groups, true));
  askPrepaid();
}

function askPrepaid(): void {
  const courier = cart.peek().groups.find(({ id }) => id === "EXPRESS");
  for (const code of new Set(courier?.lines.map(({ line }) => line.productCode))) {
    isPrepaidOnly(code).then((prepaid) => {
      if (prepaid) prepaidOnly.value = new Set([...prepaidOnly.peek(), code]);
    });
  }
}

/** Whatever is ticked or unticked has another price. */
export function changeTicks(change: () => void): void {
  batch(() => {
    change();
    reprice();
  });
}

const painted = () => new Promise((resolve) => requestAnimationFrame(() => setTimeout(resolve)));
let newestPrice = 0;

/** Everything that follows from the ticked lines is asked for anew. Only the newest answers count. */
export async function reprice(): Promise<void> {
  const turn = ++newestPrice;
  const overtaken = () => turn !== newestPrice;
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

async function askPrice(ticked: readonly CartLine[], overtaken: () => boolean): Promise<void> {
  const body = promotionRequest(ticked, everythingTicked.peek());
  // The bar says that the sum is missing.
  const reply = await newDataRequest<unknown>(api.cartBefore, { ...aside, quiet: true, body });
  if (overtaken()) return;
  const results = reply?.success ? readPromotions(reply.resp) : undefined;
  batch(() => {
    promotions.value = results ?? [];
    price.value = results ? { state: "known", total: totalOf(results) } : { state: "failed" };
  });
  if (reply?.success === false) await refuse(reply.msgCode, t.confirm_error);
}

async function askBundles(ticked: readonly CartLine[], overtaken: () => boolean): Promise<void> {
  const body = bundleRequest(ticked);
  const options = { ...aside, body, resp: "optional" } as const;
  const reply = body.length > 0 && (await newDataRequest<BundleCheckResult>(api.submitBundle, options));
  if (overtaken()) return;
  // A bundle that isn't complete is told as a refusal, with the numbers.
  const told = reply && (reply.success || reply.msgCode === "BUNDLED_ERROR_MSG_QTY_NOT_MATCH");
  lacking.value = lackingPieces(told ? reply.resp : []);
}

/** The back end won't have the ticked lines as they are: the customer hears why and starts from what it holds. */
export async function refuse(msgCode: string, unknown?: string): Promise<void> {
  const { no, text } = mapErrorCode(msgCode);
  await app.alert(no === 0 && unknown ? unknown : text, t.confirm_sigleBtn, t.confirm_title);
  await load("none");
}
