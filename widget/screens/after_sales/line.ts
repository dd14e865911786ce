/** The line that the customer applies for, and the tab that is open. */
import { signal } from "@preact/signals";
import type { RefundInfo } from "../../records/aftersales";
import { app } from "../../script/app";
import type { ClaimKind } from "../../shop/aftersales/claimKind";
import { readRefundInfo } from "../../shop/aftersales/refundInfo";
import { reading } from "../../ui/reading";
import { isComplete, offeredKinds } from "./claim";
import { closeList } from "./payee/residence";
import { Tab } from "./tab";

export const params = app.params("after_sales_win");

const readLine = () => readRefundInfo(params.detailId, isComplete);

export const tab = signal<Tab>();

/** Every tap starts a tab of its own, so what is still on its way to the one before changes nothing. */
export function openTab(kind: ClaimKind, known?: RefundInfo): void {
  const before = tab.peek();
  before?.photos.discard();
  closeList();
  const opened = new Tab(kind, params.detailId, async () => known ?? readLine());
  if (before?.kind === kind) opened.comment.value = before.comment.peek();
  tab.value = opened;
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
