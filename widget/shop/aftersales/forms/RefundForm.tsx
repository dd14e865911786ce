/** Money back for what has not been shipped: a reason, an amount that is given, a comment. */

import { useSignal } from "@preact/signals";
import type { ComponentChildren } from "preact";
import type { AfterSalesReason } from "../../../records/aftersales";
import { t as fixed } from "../../../script/texts/fixed/returns";
import { leaveField } from "../../../ui/fields/leaveField";
import { TextArea } from "../../../ui/fields/TextArea";
import type { Reading } from "../../../ui/loading/reading";
import { keepFocus } from "../keepFocus";
import { ReasonSelect } from "../ReasonSelect";
import { submitClaim, type Write } from "../submitClaim";
import { submitQuestion } from "../submitQuestion";
import { hasRefund } from "./hasRefund";
import "./forms.css";

export interface Grounds {
  reason: AfterSalesReason;
  comment: string;
}

interface RefundFormProps {
  reasons: Reading<AfterSalesReason[]>;
  t: Record<"select" | "select_refund_reason" | "tip" | "confirm_submit" | "confirm" | "cancel", string>;
  reasonLabel: string;
  /** What stands between reason and comment. */
  amounts?: (reason: AfterSalesReason | undefined) => ComponentChildren;
  /** `letters` is what the counter says after its slash. */
  comment: { label: string; placeholder: string; max: number; letters: string; clean?: true };
  /** Below the form. */
  children?: ComponentChildren;
  submit: string;
  /** Gives the message of what is wrong with the amounts, or nothing. */
  check?: (reason: AfterSalesReason) => string | undefined;
  /** Where such messages stand. */
  place?: "middle" | "bottom";
  /** The line that the back end files it on. */
  line: { orderId: string; detailId: string };
  write: (grounds: Grounds) => Write;
  /** Gets the reply's record, nothing where the answer was lost. The form stays beneath what this opens. */
  done: (filed: unknown) => void;
}

export function RefundForm(props: RefundFormProps) {
  const { t, comment: field, place = "bottom" } = props;
  const reason = useSignal<AfterSalesReason>();
  const comment = useSignal("");
  const sent = useSignal(false);

  function done(filed?: unknown): void {
    sent.value = true;
    props.done(filed);
  }

  function submit(): void {
    const chosen = reason.value;
    // Checked as typed: a field that is left corrects itself.
    const fault = chosen ? props.check?.(chosen) : t.select_refund_reason;
    leaveField();
    submitClaim({
      checks: [() => fault],
      place,
      ask: submitQuestion(t),
      write: () => chosen && props.write({ reason: chosen, comment: comment.value }),
      done,
      async catchUp() {
        const taken = await hasRefund(props.line.orderId, props.line.detailId);
        if (taken) done();
        return taken;
      },
    });
  }

  return (
    <>
      <section class="card claim-fields">
        <ReasonSelect
          label={props.reasonLabel}
          prompt={t.select}
          reasons={props.reasons}
          chosen={reason.value}
          onChoose={(chosen) => {
            reason.value = chosen;
          }}
        />
        {props.amounts?.(reason.value)}
        <TextArea
          label={field.label}
          placeholder={field.placeholder}
          max={field.max}
          counter={`(${comment.value.length}/${field.letters})`}
          clean={field.clean}
          value={comment.value}
          onInput={(text) => {
            comment.value = text;
          }}
        />
      </section>
      {props.children}
      <div class="bar">
        <button type="button" class="button" disabled={sent.value} onMouseDown={keepFocus} onClick={submit}>
          {sent.value ? fixed.sent : props.submit}
        </button>
      </div>
    </>
  );
}
