/*
 * Draws the fields in which a customer answers a negotiated claim, and holds no state of its own.
 * Values are read from `form`, and what is entered goes back through `form.enter` or
 * `form.chooseReason`. Leaving the quantity or a money field calls the form's own method for it,
 * which is the moment for correcting an entry. The quantity appears only for a return, and the
 * compensation only where `compensated` accepts the answer.
 */
import { formatMoney } from "../../../../script/formats";
import { t as returns } from "../../../../script/texts/ru_RU/see_after_sales_express";
import { FloatingInput } from "../../../../ui/fields/FloatingInput";
import { TextArea } from "../../../../ui/fields/TextArea";
import { PhotoSet } from "../../../photos/PhotoSet";
import { leadingDigits, onlyNumber } from "../../numberInput";
import { ReasonSelect } from "../../ReasonSelect";
import { compensated } from "./answer";
import type { AnswerForm } from "./answerForm";

interface NegotiationFormProps {
  form: AnswerForm;
  /** The groups name these by different keys. */
  labels: Record<"reason" | "amount" | "comment", string>;
  t: Record<
    | "select"
    | "at_most"
    | "input_refund_money"
    | "compensation_amount"
    | "input_compensation_amount"
    | "input_instruct"
    | "letter"
    | "already_pass_cert",
    string
  >;
}

/**
 * Both the field's limit and the number in its counter, so the two can't disagree: an empty
 * comment shows 0/2000.
 */
const longestComment = 2000;

/** The application once more, for the customer to confirm or change. */
export function NegotiationForm({ form, labels, t }: NegotiationFormProps) {
  const { kind, claim } = form.options;
  // Read once, so that all the fields of one render show the same answer.
  const answer = form.answer.value;
  // The text is trimmed so that a single space stands before the limit, which is already written
  // out: pieces with their unit, money formatted.
  const atMost = (limit: string) => `${t.at_most.trim()} ${limit}`;
  /** Nothing for a limit that is not known. */
  const atMostMoney = (limit: number) => (Number.isNaN(limit) ? "" : atMost(formatMoney(limit)));
  // Shared by both money fields, so that they filter alike: "99,90" is kept as "99.90". `as const`
  // keeps values such as "decimal" literal types instead of plain strings.
  const money = { filter: onlyNumber, field: { inputMode: "decimal", autocomplete: "off" }, required: true } as const;
  return (
    <section class="card record-fields">
      <ReasonSelect
        label={labels.reason}
        prompt={t.select}
        reasons={form.reasons}
        chosen={answer.reason}
        onChoose={(reason) => form.chooseReason(reason)}
      />
      {kind === "return" && (
        <FloatingInput
          label={returns.return_num}
          hint={atMost(`${claim.returnNum} ${returns.piece}`)}
          value={answer.quantity}
          filter={leadingDigits}
          field={{ inputMode: "numeric", autocomplete: "off" }}
          onInput={(quantity) => form.enter({ quantity })}
          onLeave={() => form.leaveQuantity()}
          required
        />
      )}
      <FloatingInput
        {...money}
        label={labels.amount}
        placeholder={t.input_refund_money}
        hint={atMostMoney(form.most.value)}
        value={answer.amount}
        onInput={(amount) => form.enter({ amount })}
        onLeave={() => form.leaveAmount()}
      />
      {compensated(answer) && (
        <FloatingInput
          {...money}
          label={t.compensation_amount}
          placeholder={t.input_compensation_amount}
          hint={atMostMoney(claim.maxCompensateRation)}
          value={answer.compensation}
          onInput={(compensation) => form.enter({ compensation })}
          onLeave={() => form.leaveCompensation()}
        />
      )}
      <TextArea
        label={labels.comment}
        placeholder={t.input_instruct}
        value={answer.comment}
        max={longestComment}
        counter={`(${answer.comment.length}/${longestComment}${t.letter})`}
        onInput={(comment) => form.enter({ comment })}
      />
      <div>
        <p class="quiet">{t.already_pass_cert}</p>
        <PhotoSet list={form.photos} />
      </div>
    </section>
  );
}
