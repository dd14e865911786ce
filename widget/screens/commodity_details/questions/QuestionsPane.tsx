/*
 * Shows the form for a question above the list of those already asked. What is typed goes into the
 * shared draft, sendQuestion reads it from there, and its result comes back through outcome, which
 * opens the dialog. Because both live outside the components, a draft outlasts the pane.
 */
import { useEffect } from "preact/hooks";
import type { QuestionRecord } from "../../../records/reviews";
import { t as dialogs } from "../../../script/texts/fixed/dialogs";
import { t } from "../../../script/texts/ru_RU/commodity_details";
import { leaveField } from "../../../ui/fields/leaveField";
import { TextArea } from "../../../ui/fields/TextArea";
import { MessageDialog } from "../../../ui/overlays/MessageDialog";
import { MoreByTap } from "../tabs/MoreByTap";
import { draft, outcome, questions, sendQuestion } from "./questions";
import "./questions.css";

/**
 * Serves both the field's limit and the counter, so the two can't disagree.
 */
const longest = 500;

function QuestionForm() {
  const write = (text: string) => {
    draft.value = text;
  };
  // Besides hiding the dialog this frees the form: sendQuestion does nothing while an outcome is
  // set.
  const close = () => {
    outcome.value = undefined;
  };
  const send = () => {
    // Closes the keyboard, which hands over the word that it is still holding.
    leaveField();
    sendQuestion();
  };
  return (
    <section class="question-form">
      <TextArea
        label={t.I_want_to_consult}
        placeholder={t.Please_input_what_you_want_to_consult}
        max={longest}
        counter={`(${draft.value.length}/${longest} ${t.word})`}
        clean
        value={draft.value}
        onInput={write}
      />
      <button type="button" class="button second" onClick={send}>
        {t.Release}
      </button>
      {outcome.value && (
        <MessageDialog text={outcome.value} buttons={[{ text: dialogs.ok, onClick: close }]} onClose={close} cross />
      )}
    </section>
  );
}

const Question = ({ purchaseAdvice, reply }: QuestionRecord) => (
  <article class="said">
    <p>
      <b>
        {t.Consultation}：{purchaseAdvice}
      </b>
    </p>
    {reply && (
      <p class="reply">
        <b>{t.Reply}：</b>
        {reply}
      </p>
    )}
  </article>
);

/** The customer asks, and reads what others have asked. */
export function QuestionsPane() {
  // Starts the list afresh each time the pane is mounted. The void drops the result, since an
  // effect may return only a cleanup function.
  useEffect(() => void questions.restart(), []);
  const asked = questions.items.value;
  return (
    <>
      <QuestionForm />
      {asked.length > 0 && <h2 class="heading">{t.Commodity_consultation}</h2>}
      {asked.map((question) => (
        <Question key={question.place} {...question} />
      ))}
      <MoreByTap list={questions} none={t.No_consultation_is_available} end={t.Consultation_load_complete} />
    </>
  );
}
