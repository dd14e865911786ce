/** What the page asks of the back end by itself: the lines of the cart, and what the ticked ones cost. */

import { batch } from "@preact/signals";
import type { BundleCheckResult, CartLine } from "../../records/cart";
import type { ReplyEnvelope } from "../../records/envelope";
import { app } from "../../script/app";
import * as api from "../../script/backend/endpoints";
import { inOrder, newDataRequest } from "../../script/backend/requests";
import { tellChange } from "../../script/page/changes";
import { whileCovered } from "../../script/page/loadingCover";
import { signedIn } from "../../script/session";
import { mapErrorCode } from "../../script/texts/errorCode";
import { t } from "../../script/texts/ru_RU/shop_cart";
import { beforeLeaving, withoutWayBack } from "../../script/withoutWayBack";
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
  tickedBefore,
  tickedLines,
} from "./cartState";
import { groupLines } from "./lines/groupLines";
import { askUserId, reportOpening } from "./order/checkoutStep";
import { bundleRequest, lackingPieces, promotionRequest, readPromotions, totalOf } from "./promotions/promotions";
import { setTicks, tapLine } from "./ticks/ticks";

/** Requests that leave the page free to use. */
const aside = { overlay: "none", refused: "return" } as const;

/** What is written to the cart goes one after the other. */
const queue = inOrder();
/** Comes when nothing written is on its way any more. */
export const written = () => queue(async () => true);

type Write = () => Promise<ReplyEnvelope | undefined>;

async function inTurn(write: Write): Promise<ReplyEnvelope | undefined> {
  let reply: ReplyEnvelope | undefined;
  await queue(async () => {
    tellChange("cart");
    reply = await write();
  });
  return reply;
}

/** A write during which the customer goes on using the page. */
export const saveSilently = (write: Write) => beforeLeaving(() => inTurn(write));

/** A write that the customer waits for. If its answer is lost, only the back end knows what the cart holds now. */
export async function changeCart(write: Write): Promise<ReplyEnvelope | undefined> {
  // Until its turn comes, the customer can leave as during a silent save; once it is sent, not before its end.
  const reply = await whileCovered(() => saveSilently(() => withoutWayBack(write)));
  if (!reply && signedIn()) load();
  return reply;
}

/** The lists hold ids. A group has a tick of its own, for it may have lines that can't be ticked. */
type Ticks = "all" | "none" | { groups: string[]; lines: string[] };

function currentTicks(): Ticks {
  const groups = cart.peek().groups.filter(({ ticked }) => ticked.peek());
  const lines = [...tickedLines().map(({ cartId }) => cartId), ...Array.from(tickedBefore, ({ id }) => id)];
  return { groups: groups.map(({ id }) => id), lines };
}

/** What is to be ticked once the cart has come; nothing while it is there. */
let toTick: Ticks | undefined = "all";
let newestLoad = 0;
let opened = false;

/** Reads the cart. Unless told otherwise it keeps the customer's ticks; as it opens, everything is ticked. */
export async function load(ticks: Ticks = toTick ?? currentTicks()): Promise<void> {
  const turn = ++newestLoad;
  toTick = ticks;
  changeTicks(() => setTicks(cart.peek().groups, false));
  if (!signedIn()) return showLines(undefined);
  if (!isFilled.peek()) phase.value = "loading";
  // An empty page shows its own shape meanwhile; lines that may be gone must not be tapped.
  const reply = await (isFilled.peek() ? whileCovered(() => askCart(ticks)) : askCart(ticks));
  if (turn !== newestLoad) return;

  showLines(reply?.success ? reply.resp : undefined);
  if (reply?.success === false) app.toast(mapErrorCode(reply.msgCode).text, { ms: 2500 });
  if (!isFilled.peek()) return;

  toTick = undefined;
  if (!opened) reportOpening();
  opened = true;
  changeTicks(() => tick(ticks));
  askPrepaid();
}

async function askCart(ticks: Ticks) {
  if (ticks === "all") askUserId();
  await written();
  if (ticks === "all") siteMsgListMenu("toast");
  getCartCount();
  return newDataRequest<CartLine>(api.cart, { ...aside, quiet: true });
}

/** Without lines from the back end, the page says why and shows none of the old ones. */
function showLines(sent: CartLine[] | undefined): void {
  batch(() => {
    cart.value = groupLines((sent ?? []).filter(Boolean).map(makeItem));
    if (sent && !isFilled.value) cartCount.value = "0";
    if (sent) phase.value = "ready";
    else phase.value = signedIn() ? "failed" : "signedOut";
  });
}

function tick(ticks: Ticks): void {
  const { groups, lines } = cart.peek();
  if (typeof ticks === "string") {
    setTicks(groups, ticks === "all");
    if (ticks === "all") for (const line of lines) tickedBefore.add(line);
    return;
  }
  const whole = groups.filter(({ id }) => ticks.groups.includes(id));
  setTicks(whole, true);
  for (const line of lines) {
    const wanted = ticks.lines.includes(line.id);
    if (line.ticked?.peek() !== wanted) tapLine(groups, line);
    if (wanted) tickedBefore.add(line);
  }
}

/** The same customer is back after her session had ended: only what failed meanwhile is asked for again. */
export function resume(): void {
  if (phase.peek() !== "ready") load();
  else if (price.peek().state === "failed") reprice();
}

function askPrepaid(): void {
  const courier = cart.peek().groups.find(({ id }) => id === "EXPRESS");
  for (const code of new Set(courier?.lines.map(({ line }) => line.productCode))) {
    isPrepaidOnly(code).then((prepaid) => {
      if (prepaid) prepaidOnly.value = new Set([...prepaidOnly.peek(), code]);
    });
  }
}

/** Whatever is ticked or unticked has another price. After that, no quantity brings back a tick that it took before. */
export function changeTicks(change: () => void): void {
  tickedBefore.clear();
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
  // Ticked lines have a price: a reply without one is no answer.
  const results = reply?.success && reply.resp.length > 0 ? readPromotions(reply.resp) : undefined;
  batch(() => {
    promotions.value = results ?? [];
    price.value = results ? { state: "known", total: totalOf(results) } : { state: "failed" };
  });
  if (reply?.success === false) await refuse(reply.msgCode, t.confirm_error);
}

async function askBundles(ticked: readonly CartLine[], overtaken: () => boolean): Promise<void> {
  const body = bundleRequest(ticked);
  const options = { ...aside, body } as const;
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
