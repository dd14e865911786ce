/** Goods that are reserved with a deposit: their terms, and the phase that these are in. */
import { computed, signal } from "@preact/signals";
import type { PresaleInfo } from "../../../records/goods";
import { app } from "../../../script/app";
import * as api from "../../../script/backend/endpoints";
import { filled } from "../../../script/backend/filled";
import { latest, newDataRequest } from "../../../script/backend/requests";
import { onDeadline } from "../../../script/formats";
import { onSignIn, signedIn } from "../../../script/session";
import { productCode, selection, shownProduct } from "../product";
import { amountsOf, blankTerms, type Phase, phaseAt } from "./terms";

/** Nothing for ordinary goods. */
export const presale = signal<{ terms: PresaleInfo; phase: Phase }>();
/** Only customers who are signed in take part. */
export const anonymous = signal(false);

/** The newest question has its answer, or will get none. */
const answered = signal(false);
/** Nobody can tell yet at what price and on what terms the goods are sold. */
export const termsAwaited = computed(
  () => shownProduct.value?.summary.presaleServiceSwitch === "Y" && !presale.value && !answered.value,
);

export const presaleAmounts = computed(
  () => presale.value && amountsOf(presale.value.terms, selection.value?.choice.sku.value?.productId),
);

let stopWaiting = () => {};

/** The warm-up ends in place; what follows the deposit phase, only the back end knows. */
function enter(phase: Phase, terms: PresaleInfo): void {
  presale.value = { terms, phase };
  stopWaiting();
  if (phase === "warmUp") stopWaiting = onDeadline(terms.warmDateEnd, () => enter("deposit", terms));
  else if (terms.preDateEnd) stopWaiting = onDeadline(terms.preDateEnd, () => app.reload());
}

const newest = latest();

async function askTerms(): Promise<PresaleInfo | "none"> {
  const options = { query: { productCode }, overlay: "none", refused: "return" } as const;
  const reply = await newDataRequest(signedIn() ? api.yushou : api.yushoui, options);
  return reply?.success && reply.resp[0] ? filled(blankTerms, reply.resp[0]) : "none";
}

async function yushou(): Promise<void> {
  anonymous.value = !signedIn();
  answered.value = false;
  const terms = await newest(askTerms());
  if (!terms) return;
  if (terms !== "none") enter(phaseAt(terms, Date.now()), terms);
  answered.value = true;
}

export function followPresale(): void {
  yushou();
  onSignIn(yushou);
}
