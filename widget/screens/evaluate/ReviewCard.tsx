/*
 * Draws the review form of one order line and writes each input back to the draft signal of its
 * card. A change replaces the draft, and the card, which reads that signal while it draws, is
 * drawn anew. Rated rows sit in a frame that stands out once a check has asked for them, under the
 * same ids by which the form scrolls to a gap.
 */
import type { ComponentChildren } from "preact";
import type { Wearer } from "../../records/reviews";
import { t } from "../../script/texts/ru_RU/evaluate";
import { LineCard } from "../../shop/orders/LineCard";
import { PhotoSet } from "../../shop/photos/PhotoSet";
import { Select } from "../../ui/fields/Select";
import { Stars } from "../../ui/fields/Stars";
import { cleanEmoji, TextArea } from "../../ui/fields/TextArea";
import { type Card, controlId } from "./form";
import type { Draft, Row } from "./review";
import { Scale } from "./Scale";

/**
 * The place is the value: the five labels stand for -2 to 2, so t.size_suitable sends 0, and
 * moving an entry changes what is sent.
 */
const fits = [t.size_very_small, t.size_little_small, t.size_suitable, t.size_little_big, t.size_very_big];
const marks = [t.ver_not_satisfied, t.not_satisfied, t.normal_satisfied, t.satisfied, t.ver_satisfied];

/**
 * The row "score" is not among these, as it is set with stars and not on a scale from -2 to 2.
 */
const scales: { row: Row; title: string; labels: string[] }[] = [
  { row: "sizeScore", title: t.size, labels: fits },
  { row: "fabricScore", title: t.material, labels: marks },
  { row: "designScore", title: t.design, labels: marks },
  { row: "workmanshipScore", title: t.workmanship, labels: marks },
];

/**
 * Each field is also the key of its choices in card.lists; shoeSize is shown only where card.shoes
 * is set.
 */
const choosers: { field: keyof Wearer; label: string }[] = [
  { field: "sex", label: t.sex },
  { field: "ageGroup", label: t.age },
  { field: "userHeight", label: t.height },
  { field: "userWeight", label: t.weight },
  { field: "shoeSize", label: t.shoe_size },
];

/** A review loses more than other texts: also private signs, variation selectors and full-width forms. */
const cleanReview = (text: string) => cleanEmoji(text).replace(/[\uf000-\uffff]/g, "");

function Question({
  card,
  row,
  title,
  children,
}: {
  card: Card;
  row: Row;
  title: string;
  children: ComponentChildren;
}) {
  // Compared with undefined because 0, the middle of a scale, is a full answer. A row stays in
  // asked after that, but its mark goes as soon as an answer is there.
  const missing = card.asked.value.includes(row) && card.draft.value.answers[row] === undefined;
  return (
    <fieldset id={controlId(card, row)} class={missing ? "question missing" : "question"} tabIndex={-1}>
      <legend>
        {title}
        <span aria-hidden="true"> *</span>
      </legend>
      {children}
    </fieldset>
  );
}

export function ReviewCard({ card }: { card: Card }) {
  const { line, draft } = card;
  const { answers, comment, wearer } = draft.value;
  // Replaces whole fields of the draft and merges nothing inside them, so callers spread answers
  // or wearer themselves; otherwise one answer would wipe out the others.
  const change = (part: Partial<Draft>) => {
    draft.value = { ...draft.value, ...part };
  };
  // A tap on the first label of the size scale calls answer("sizeScore")(-2), which adds
  // sizeScore: -2 to the answers and keeps the rest.
  const answer = (row: Row) => (value: number) => change({ answers: { ...answers, [row]: value } });
  return (
    <section class="card review-card" aria-label={line.titleName}>
      <LineCard goods={{ ...line, name: line.titleName }} t={t} />
      <h2 class="heading">{t.evaluate_info}</h2>
      <Question card={card} row="score" title={t.goods_score}>
        <Stars value={answers.score ?? 0} onChange={answer("score")} />
      </Question>
      {scales.map(({ row, title, labels }) => (
        <Question key={row} card={card} row={row} title={title}>
          <Scale labels={labels} value={answers[row]} onChange={answer(row)} />
        </Question>
      ))}
      <TextArea
        label={t.title}
        placeholder={t.textarea_place_msg2}
        counter={`(${comment.length}/${t.letter})`}
        value={comment}
        onInput={(typed) => change({ comment: typed })}
        max={2000}
        clean={cleanReview}
      />
      <div>
        <p class="quiet">{t.upload_picture_tip}</p>
        <PhotoSet list={card.photos} />
        <p class="note">{t.photo_msg}</p>
      </div>
      <h2 class="heading">{t.wearer_info}</h2>
      <div class="wearer">
        {choosers
          .filter(({ field }) => field !== "shoeSize" || card.shoes)
          .map(({ field, label }) => (
            <Select
              key={field}
              id={field === "sex" ? controlId(card, field) : undefined}
              label={label}
              labelled
              required={field === "sex"}
              value={wearer[field]}
              options={card.lists[field].map((value) => ({ value, text: value || "-" }))}
              onChange={(value) => change({ wearer: { ...wearer, [field]: value } })}
            />
          ))}
      </div>
    </section>
  );
}
