/** The form of an answer: what it holds, how its fields correct each other, and its way to the back end. */

import { computed, signal } from "@preact/signals";
import type { AfterSalesReason, NegotiationConfirmation, RefundInfo } from "../../../../records/aftersales";
import { app } from "../../../../script/app";
import * as api from "../../../../script/backend/endpoints";
import { t as returns } from "../../../../script/texts/ru_RU/see_after_sales_express";
import { leaveField } from "../../../../ui/fields/leaveField";
import { reading } from "../../../../ui/loading/reading";
import { PhotoList } from "../../../photos/photoList";
import { type PhotoTexts, refundRecordPhotos, returnRecordPhotos } from "../../../photos/policies";
import { refundedFreight } from "../../claimAmount";
import type { ClaimKind } from "../../claimKind";
import { readReasons } from "../../reasons";
import { readRefundInfo } from "../../refundInfo";
import { type CatchUp, submitClaim, type Write } from "../../submitClaim";
import { submitQuestion } from "../../submitQuestion";
import type { Claim } from "../claim";
import {
  type Answer,
  type AnswerCheckTexts,
  answerFault,
  compensated,
  mostMoney,
  returnPlace,
  twoDecimals,
  withinLimits,
} from "./answer";

/**
 * `submitQuestion` also needs `cancel`, which only `PhotoTexts` can bring in here.
 */
type AnswerTexts = AnswerCheckTexts &
  PhotoTexts &
  Record<"refund_amount_shall_not_be_less_than_freight_amount" | "tip" | "confirm_submit" | "confirm", string>;

interface AnswerOptions {
  kind: ClaimKind;
  id: string;
  claim: Claim;
  t: AnswerTexts;
  done: () => unknown;
  catchUp: CatchUp;
}

/**
 * The part of the request body that depends on whether goods go back. `write` builds the rest as
 * an `Omit` of these keys, so the compiler notices a field that neither half supplies.
 */
type WayBack = Pick<NegotiationConfirmation, "returnWay" | "refundAddr" | "returnQuantity">;

/**
 * Fields put raw text into `answer` through `enter`, and the `leave…` methods bring it within its
 * limits afterwards. Between the two, `answer` may hold an empty or excessive value, so code that
 * reads it must not take it for a corrected one.
 */
export class AnswerForm {
  readonly answer;
  readonly reasons;
  readonly photos;
  /** Not known before the reasons: they decide on the delivery fee. */
  readonly most = computed(() =>
    this.reasons.value.value ? mostMoney(this.options.kind, this.options.claim, this.answer.value) : Number.NaN,
  );
  /** An application that had a photo is not answered without one. */
  private hadPhoto = false;
  /** The quantity as its field was last left: only another one changes the amount. */
  private pieces: number;
  /** Of a return: it lists the places that goods go back to. */
  private line: Promise<RefundInfo | undefined> | undefined;

  /**
   * Field initializers run before this body, when `reasons` is still unset. `most` can refer to it
   * all the same, because a computed signal evaluates only when it is read.
   */
  constructor(readonly options: AnswerOptions) {
    const { kind, claim, t } = options;
    this.pieces = claim.returnQuantity;
    this.answer = signal<Answer>({
      reason: undefined,
      quantity: kind === "return" ? String(claim.returnQuantity) : "",
      amount: twoDecimals(claim.refundAmount),
      compensation: kind === "refund" ? twoDecimals(claim.compensation) : "",
      comment: claim.refundDesc,
    });
    this.reasons = reading(async () => {
      const reasons = await readReasons(kind, claim.detailId);
      // The claim names its reason by `meaning`, not by code. Without a match the reason stays
      // undefined, and `answerFault` then asks for one. `enter` is used rather than
      // `chooseReason`, so that the amount of the application is not replaced by the maximum.
      this.enter({ reason: reasons?.findLast(({ meaning }) => meaning === claim.reason) });
      // Started but not awaited, so the reasons need not wait for it; `wayBack` collects the
      // result.
      if (reasons && kind === "return") this.line = readRefundInfo(claim.detailId);
      return reasons;
    });
    const policy = kind === "return" ? returnRecordPhotos : refundRecordPhotos;
    this.photos = new PhotoList({ policy, t, kept: claim.paths });
    // `subscribe` also calls back at once with the current list. `||=` never goes back to false,
    // so a photo that was added here and then removed still counts.
    this.photos.photos.subscribe((photos) => {
      this.hadPhoto ||= photos.length > 0;
    });
  }

  enter(fields: Partial<Answer>): void {
    this.answer.value = { ...this.answer.value, ...fields };
  }

  /**
   * The refunded delivery fee depends on the reason, so another reason replaces the amount, even
   * one typed by hand.
   */
  chooseReason(reason: AfterSalesReason | undefined): void {
    this.enter({ reason });
    this.askTheMost();
  }

  /** True when the quantity had to be corrected. */
  leaveQuantity(): boolean {
    const { quantity } = this.answer.value;
    const { returnNum } = this.options.claim;
    if (!quantity) return false;
    // With `returnNum` 3, a typed 5 becomes "3" and the result is true. An empty field has already
    // returned above and leaves `pieces` as it was.
    const tooMany = Number(quantity) > returnNum;
    if (tooMany) {
      app.toast(returns.return_num_bigger_than_max);
      this.enter({ quantity: String(returnNum) });
    } else if (Number(quantity) !== this.pieces) this.askTheMost();
    // Read again from the signal, since the quantity may just have been corrected. Leaving the
    // field a second time without a change then keeps a typed amount.
    this.pieces = Number(this.answer.value.quantity);
    return tooMany;
  }

  leaveAmount(): void {
    const { amount, reason } = this.answer.value;
    const { claim, t } = this.options;
    // With a fee of 10 and a maximum of 100, "5" becomes 10 with a toast, "120" becomes 100
    // without one, and an empty field stays empty. While the maximum is NaN, only the lower bound
    // applies.
    const { text, raised } = withinLimits(amount, this.most.value, refundedFreight(claim, reason));
    if (raised) app.toast(t.refund_amount_shall_not_be_less_than_freight_amount, { place: "bottom" });
    this.enter({ amount: text });
  }

  leaveCompensation(): void {
    const { text } = withinLimits(this.answer.value.compensation, this.options.claim.maxCompensateRation);
    this.enter({ compensation: text });
  }

  /** A field corrects itself when it is left. What had to be corrected ends the tap, so that the customer sees it. */
  submit(): void {
    const corrected = this.leaveQuantity();
    // Taken after the quantity has settled but before the other fields correct themselves: the
    // checks must see the amount as it was typed.
    const typed = this.answer.value;
    leaveField();
    // Only an increase counts: a typed 5 raised to 10 gives 10 > 5 and stops here. Both sides have
    // passed through `twoDecimals`, so formatting alone is no correction. An amount that was cut
    // goes on, and `answerFault` reports it from `typed`.
    const raised = Number(this.answer.value.amount) > Number(twoDecimals(Number(typed.amount)));
    if (corrected || raised) return;
    const { kind, id, claim, t, done, catchUp } = this.options;
    submitClaim({
      id,
      checks: [() => answerFault(kind, claim, typed, t), () => this.photosMissing() && returns.need_upload_picture_btn],
      place: "bottom",
      ask: submitQuestion(t),
      // Unlike the checks, this reads the signal again and so sends the corrected values.
      write: () => this.write(),
      refusalPlace: "bottom",
      done,
      catchUp,
    });
  }

  private askTheMost(): void {
    if (!Number.isNaN(this.most.value)) this.enter({ amount: twoDecimals(this.most.value) });
  }

  private photosMissing(): boolean {
    // Photos that are not ready block the answer with the same message as missing ones.
    return !this.photos.ready.value || (this.hadPhoto && this.photos.photos.value.length === 0);
  }

  private async wayBack(): Promise<WayBack | undefined> {
    const { kind, claim } = this.options;
    if (kind === "refund") return { returnWay: "", refundAddr: {}, returnQuantity: "" };
    const returnQuantity = this.answer.value.quantity;
    // The early reading may have failed or never started, so a second one is tried now. If that
    // fails too, the result is undefined, `write` passes it on, and `submitClaim` sends nothing.
    const line = (await this.line) ?? (await readRefundInfo(claim.detailId));
    return line && { returnWay: claim.returnWay, refundAddr: returnPlace(claim, line), returnQuantity };
  }

  private async write(): Promise<Write | undefined> {
    const answer = this.answer.value;
    // Built before `wayBack` is awaited, so typing during that wait cannot mix into the request.
    // Compensation goes out only if the reason allows it, even when the field still holds a sum.
    const said: Omit<NegotiationConfirmation, keyof WayBack> = {
      refundType: this.options.kind === "return" ? "REFUND_RETURN" : "REFUND_SHIPPED",
      refundReason: answer.reason?.value ?? "",
      refundDesc: answer.comment,
      refundAmount: answer.amount,
      refundId: this.options.id,
      oldPaths: this.photos.keptPaths.value,
      newPaths: this.photos.paths.value,
      compensateMoney: compensated(answer) ? answer.compensation : "",
    };
    const wayBack = await this.wayBack();
    return wayBack && { to: api.submitInformationConsultation, body: { ...said, ...wayBack } };
  }
}
