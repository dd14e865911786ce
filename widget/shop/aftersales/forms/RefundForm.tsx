/** Money back for what has not been shipped: a reason, an amount that is given, a comment. */
import { useSignal } from "@preact/signals";
import type { ComponentChildren } from "preact";
import type { AfterSalesReason } from "../../../records/aftersales";
import type { ReplyEnvelope } from "../../../records/envelope";
import { submitForm } from "../../../script/submitForm";
import { t as fixed } from "../../../script/texts/fixed/returns";
import { TextArea } from "../../../ui/fields/TextArea";
import type { Reading } from "../../../ui/loading/reading";
import { ReasonSelect } from "../ReasonSelect";
import { submitQuestion } from "../submitQuestion";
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
  send: (grounds: Grounds) => Promise<ReplyEnvelope | undefined>;
  /** Gets the reply's record. The form stays beneath what this opens, and can't be sent again. */
  done: (filed: unknown) => void;
}

export function RefundForm(props: RefundFormProps) {
  const { t, comment: field, place = "bottom" } = props;
  const reason = useSignal<AfterSalesReason>();
  const comment = useSignal("");
  const sent = useSignal(false);

  function submit(): void {
    const chosen = reason.value;
    submitForm({
      checks: [() => (chosen ? props.check?.(chosen) : t.select_refund_reason)],
      place,
      ask: submitQuestion(t),
      send: async () => chosen && props.send({ reason: chosen, comment: comment.value }),
      done({ resp }) {
        sent.value = true;
        props.done(resp[0]);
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
        <button type="button" class="button" disabled={sent.value} onClick={submit}>
          {sent.value ? fixed.sent : props.submit}
        </button>
      </div>
    </>
  );
}
