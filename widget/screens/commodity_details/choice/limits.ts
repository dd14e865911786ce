import { computed, effect, type ReadonlySignal, signal, untracked } from "@preact/signals";
import type { PurchaseLimit } from "../../../records/goods";
import * as api from "../../../script/backend/endpoints";
import { newDataRequest } from "../../../script/backend/requests";

/**
 * The most that one purchase of a SKU may hold, 0 for no limit. It is asked for each time the SKU is chosen, and an
 * answer counts for its own SKU only, however late it comes.
 */
export function limitOf(sku: ReadonlySignal<string | undefined>): ReadonlySignal<number> {
  const known = signal<Record<string, number>>({});

  async function ask(productId: string): Promise<void> {
    const options = { body: { productId }, auth: false, overlay: "none", refused: "return" } as const;
    const reply = await newDataRequest<PurchaseLimit>(api.limitProduct, options);
    const answer = reply?.success ? reply.resp?.[0] : undefined;
    if (answer) known.value = { ...known.value, [productId]: answer.check ? Number(answer.limitNum) || 0 : 0 };
  }

  effect(() => {
    const chosen = sku.value;
    if (chosen !== undefined) untracked(() => ask(chosen));
  });
  return computed(() => known.value[sku.value ?? ""] ?? 0);
}
