/** What the customer must tick before a balance is placed. */
import type { Signal } from "@preact/signals";
import type { ComponentChildren } from "preact";
import { app } from "../../script/app";
import { t } from "../../script/texts/ru_RU/settlement_stage2";
import { guidelineRead, noReturnAccepted } from "./balanceState";
import { asked, markedGap, placeOf } from "./place";

interface AgreementProps {
  at: "guideline" | "noReturn";
  ticked: Signal<boolean>;
  text: string;
  children: ComponentChildren;
}

/**
 * The tick lives in the caller's signal, not in the component, so it outlasts a redraw or removal
 * of this section. The checkbox takes its id from `placeOf`, and the warning shows only while the
 * marked gap is this very agreement.
 */
function Agreement({ at, ticked, text, children }: AgreementProps) {
  return (
    <section class="card consent">
      <label>
        <input
          type="checkbox"
          id={placeOf({ at })}
          checked={ticked.value}
          onChange={({ currentTarget }) => {
            ticked.value = currentTarget.checked;
          }}
        />
        {text}
      </label>
      {children}
      {markedGap.value?.at === at && <p class="wrong">{asked[at]}</p>}
    </section>
  );
}

/**
 * The names serve as list keys, so each may occur only once; `batchOf` already gives them without
 * repeats.
 */
export const NoReturn = ({ names }: { names: string[] }) => (
  <Agreement at="noReturn" ticked={noReturnAccepted} text={t.seven_days_return}>
    <ul>
      {names.map((name) => (
        <li key={name}>{name}</li>
      ))}
    </ul>
  </Agreement>
);

/**
 * The button is passed as a child and so stands outside the label: opening the guideline doesn't
 * change the tick.
 */
export const PickUpGuideline = () => (
  <Agreement at="guideline" ticked={guidelineRead} text={t.have_read_and_agree}>
    <button type="button" class="link" onClick={() => app.host("goPickUpNote")}>
      《{t.store_pickup_guideline}》
    </button>
    <p class="quiet">* {t.store_pickup_in_eight}</p>
  </Agreement>
);
