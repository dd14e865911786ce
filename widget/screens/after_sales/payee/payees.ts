/** Each tab has a payee of its own. They live as long as the page, in its memory and nowhere else. */

import { type Signal, signal } from "@preact/signals";
import { app } from "../../../script/app";
import { jiemic } from "../../../script/cipher";
import { belongingsSorted } from "../../../script/customer/pageOwner";
import type { ClaimKind } from "../../../shop/aftersales/claimKind";
import { blankPayee, type Payee, type PayeeField } from "./payee";

export interface PayeeEntry {
  payee: Signal<Payee>;
  /** What stands below the fields that must be mended. */
  wrong: Signal<Partial<Record<PayeeField, string>>>;
}

const entry = (): PayeeEntry => ({ payee: signal(blankPayee), wrong: signal({}) });

export const payees: Record<ClaimKind, PayeeEntry> = { return: entry(), refund: entry() };

belongingsSorted().then(() => {
  const contactPhone = jiemic(app.shared.get("UserPhoneNumber"));
  for (const { payee } of Object.values(payees)) {
    if (!payee.value.contactPhone) payee.value = { ...payee.value, contactPhone };
  }
});

export function mark({ wrong }: PayeeEntry, field: PayeeField, message: string | undefined): void {
  wrong.value = { ...wrong.value, [field]: message };
}

export function enter(entry: PayeeEntry, field: PayeeField, value: string): void {
  entry.payee.value = { ...entry.payee.value, [field]: value };
  mark(entry, field, undefined);
}
