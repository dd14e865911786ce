/** The customer reviews the goods of an order: a card for each line that has arrived. */
import { render } from "preact";
import { t as fixed } from "../../script/texts/fixed/orders";
import { t } from "../../script/texts/ru_RU/evaluate";
import { Empty } from "../../ui/loading/Empty";
import { Loaded } from "../../ui/loading/Loaded";
import { cards, publishEvaluate } from "./form";
import { ReviewCard } from "./ReviewCard";
import "./evaluate.css";

// The button hands over the same array that is drawn, so the place of a gap found on sending
// points to the card on the page. Cards are keyed by detailId, which is also part of the ids of
// their controls; an order without a line to review gives an empty array.
render(
  <main>
    <div class="review-notes quiet">
      <p>{t.notes_1}</p>
      <p>{t.notes_click}</p>
      <b>{t.notes_this}</b>
    </div>
    <Loaded from={cards} empty={<Empty>{fixed.nothing_to_review}</Empty>}>
      {(all) => (
        <>
          {all.map((card) => (
            <ReviewCard key={card.line.detailId} card={card} />
          ))}
          <div class="bar">
            <button type="button" class="button" onClick={() => publishEvaluate(all)}>
              {t.agree_and_submit}
            </button>
          </div>
        </>
      )}
    </Loaded>
  </main>,
  document.body,
);
