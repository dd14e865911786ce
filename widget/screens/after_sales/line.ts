/** The line that the customer applies for, and the tab that is open. */
import { signal } from "@preact/signals";
import type { RefundInfo } from "../../records/aftersales";
import { app } from "../../script/app";
import { whileCovered } from "../../script/page/loadingCover";
import type { ClaimKind } from "../../shop/aftersales/claimKind";
import { readRefundInfo } from "../../shop/aftersales/refundInfo";
import { reading } from "../../ui/loading/reading";
import { isComplete, offeredKinds } from "./claim";
import { closeList } from "./payee/residence";
import { Tab } from "./tab";

export const params = app.params("after_sales_win");

export const readLine = () => readRefundInfo(params.detailId, isComplete);

export const tab = signal<Tab>();

/** Every tap starts a tab of its own, so what is still on its way to the one before changes nothing. */
function openTab(kind: ClaimKind, known?: RefundInfo): void {
  const before = tab.peek();
  before?.photos.discard();
  closeList();
  const opened = new Tab(kind, params.detailId, async () => known ?? readLine());
  if (before?.kind === kind) opened.comment.value = before.comment.peek();
  tab.value = opened;
}

/** A tap on the open tab starts it afresh too, but only once the line has come: a failure costs no photo. */
export async function chooseTab(kind: ClaimKind): Promise<void> {
  const open = tab.peek();
  if (open?.kind !== kind || !open.limits.value.peek()) return openTab(kind);
  const info = await whileCovered(readLine);
  if (info && tab.peek() === open) openTab(kind, info);
}

async function checkLine(): Promise<RefundInfo | undefined> {
  const info = await readLine();
  const [kind] = info ? offeredKinds(info) : [];
  if (kind) openTab(kind, info);
  return info;
}

export const line = signal(reading(checkLine));

/** After an application nothing that was known of the line holds. */
export function checkAgain(): void {
  tab.value = undefined;
  line.value = reading(checkLine);
}
