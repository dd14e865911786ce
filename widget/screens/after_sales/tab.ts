/** One tab of the application, from the tap that opens it: its own limits, and what the customer enters there. */
import { computed, signal } from "@preact/signals";
import type { AfterSalesReason, RefundInfo } from "../../records/aftersales";
import { app } from "../../script/app";
import { amountText } from "../../script/formats";
import { t } from "../../script/texts/ru_RU/after_sales";
import type { ClaimKind } from "../../shop/aftersales/claimKind";
import { readReasons } from "../../shop/aftersales/reasons";
import { PhotoList } from "../../shop/photos/photoList";
import { applicationPhotos } from "../../shop/photos/policies";
import { type Reading, reading } from "../../ui/loading/reading";
import { amountFor, askedPieces, returnable } from "./claim";

export class Tab {
  readonly limits: Reading<RefundInfo>;
  readonly reasons: Reading<AfterSalesReason[]>;
  readonly reason = signal<AfterSalesReason>();
  readonly comment = signal("");
  readonly photos = new PhotoList({ policy: applicationPhotos, t });

  private readonly typed = signal<string>();
  /** The pieces that the amount stands for; none before a reason is chosen or the quantity field left. */
  private readonly counted = signal<number>();

  readonly max = computed(() => (this.limits.value.value ? returnable(this.limits.value.value) : 0));
  readonly quantity = computed(() => this.typed.value ?? String(this.max.value));

  /** As it is shown and sent, or "". With nothing left to return there is nothing to count. */
  readonly amount = computed(() => {
    const line = this.limits.value.value;
    const n = this.max.value === 0 ? 0 : this.counted.value;
    return line && n !== undefined ? amountText(amountFor(this.kind, line, n, this.reason.value)) : "";
  });

  constructor(
    readonly kind: ClaimKind,
    detailId: string,
    readLimits: () => Promise<RefundInfo | undefined>,
  ) {
    this.limits = reading(readLimits);
    this.reasons = reading(() => readReasons(kind, detailId));
  }

  asked = () => askedPieces(this.quantity.value, this.max.value);

  typeQuantity(typed: string): void {
    this.typed.value = typed;
  }

  /** The amount follows a quantity that can be claimed. */
  private count(): void {
    const asked = this.asked();
    if (typeof asked === "number") this.counted.value = asked;
  }

  /** True when the quantity had to be corrected. With no piece left the form has no such field. */
  leaveQuantity(): boolean {
    const asked = this.asked();
    const wrong = this.max.value > 0 && (asked === "none" || asked === "tooMany");
    if (wrong) {
      if (asked === "none") app.toast(t.input_return_num, { place: "bottom" });
      else app.toast(t.return_num_bigger_than_max);
      this.typed.value = undefined;
    }
    this.count();
    return wrong;
  }

  choose(reason: AfterSalesReason | undefined): void {
    this.reason.value = reason;
    if (this.asked() === "empty") this.counted.value = this.max.value;
    else this.count();
  }
}
