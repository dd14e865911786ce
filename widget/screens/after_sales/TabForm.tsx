/** The form of the open tab. */

import type { RefundInfo } from "../../records/aftersales";
import { returnsFaq } from "../../script/guides";
import { t } from "../../script/texts/ru_RU/after_sales";
import type { ClaimKind } from "../../shop/aftersales/claimKind";
import { RefundAmount } from "../../shop/aftersales/forms/RefundAmount";
import { keepFocus } from "../../shop/aftersales/keepFocus";
import { leadingDigits, onlyNumber } from "../../shop/aftersales/numberInput";
import { openFaq } from "../../shop/aftersales/openFaq";
import { ReasonSelect } from "../../shop/aftersales/ReasonSelect";
import { openMenuService } from "../../shop/menu/openMenuService";
import { PhotoSet } from "../../shop/photos/PhotoSet";
import { FloatingInput } from "../../ui/fields/FloatingInput";
import { TextArea } from "../../ui/fields/TextArea";
import { offeredKinds } from "./claim";
import { PayeeForm } from "./payee/PayeeForm";
import { submitApplication } from "./submit";
import type { Tab } from "./tab";

/**
 * Used both as the limit of the text area and in its counter, so the two agree.
 */
const longestComment = 2000;

/**
 * Looked up by the tab's kind; a further kind of claim needs its own entry with all three texts.
 */
const labels = {
  return: { quantity: t.return_num, amount: t.return_money, comment: t.return_instruct },
  refund: { quantity: t.No_Item_for_Return, amount: t.refund_money, comment: t.refund_instruct },
};

/**
 * Holds nothing itself: the shown value comes from the tab, and typing and leaving the field are
 * both passed back to it. The kind decides which filter the typed text goes through.
 */
const Quantity = ({ tab }: { tab: Tab }) => (
  <FloatingInput
    label={labels[tab.kind].quantity}
    hint={`${t.exchange_num}： ${tab.max.value}`}
    placeholder={t.input_return_num}
    required
    value={tab.quantity.value}
    filter={tab.kind === "return" ? leadingDigits : onlyNumber}
    onInput={(typed) => tab.typeQuantity(typed)}
    onLeave={() => tab.leaveQuantity()}
    field={{ id: "quantity", inputMode: "numeric", autocomplete: "off" }}
  />
);

/**
 * Every entry is kept in the tab, not in this component. The quantity is left out when the tab's
 * maximum is 0, and the note on delivery cost needs a chosen reason whose freight flag is "Y";
 * with no reason chosen there is no note.
 */
function Claim({ tab }: { tab: Tab }) {
  const { kind, reason, comment } = tab;
  return (
    <section class="card claim-fields">
      <div id="reason">
        <ReasonSelect
          label={t.refund_reason}
          prompt={t.select}
          reasons={tab.reasons}
          chosen={reason.value}
          onChoose={(chosen) => tab.choose(chosen)}
        />
      </div>
      {tab.max.value > 0 && <Quantity tab={tab} />}
      <RefundAmount
        label={labels[kind].amount}
        amount={tab.amount.value}
        note={reason.value?.freightFlag === "Y" && t.delivery_fee_include}
      />
      <TextArea
        label={labels[kind].comment}
        max={longestComment}
        counter={`(${comment.value.length}/${longestComment}${t.letter})`}
        clean
        value={comment.value}
        onInput={(text) => {
          // The counter reads this same value, so twelve characters show as 12/2000.
          comment.value = text;
        }}
      />
      <div id="photos">
        <p class="quiet">{t.upload_picture_tip}</p>
        <PhotoSet list={tab.photos} />
        <p class="note">{t.upload_note}</p>
      </div>
    </section>
  );
}

function TextLink({ onOpen, children }: { onOpen: () => void; children: string }) {
  const open = (event: Event) => {
    // Without this the browser would also follow the href and leave the half-filled form.
    event.preventDefault();
    onOpen();
  };
  // The text is trimmed so that no outer blanks are underlined; the explicit space after the link
  // then parts it from the next words.
  return (
    <>
      <a href={returnsFaq} onClick={open}>
        {children.trim()}
      </a>{" "}
    </>
  );
}

const Rules = ({ kind }: { kind: ClaimKind }) => (
  <p class="return-rules quiet">
    {t.afterNote}
    <TextLink onOpen={openFaq}>{t.afterNote1}</TextLink>
    {t.afterNote2}
    <TextLink onOpen={openMenuService}>{t.afterNote3}</TextLink>
    {kind === "return" && t.afterNote4}
  </p>
);

export function TabForm({ tab, line }: { tab: Tab; line: RefundInfo }) {
  // Worked out anew from the line loaded for this tab, not taken from the choice shown above the
  // form.
  const offered = offeredKinds(line);
  // The line may have changed since the page opened.
  if (!offered.includes(tab.kind)) {
    // Tells two cases apart: nothing can be claimed any more, or only another kind can, as when a
    // refund tab is open and the line now offers just a return.
    return <p class="card no-claim">{offered.length === 0 ? t.exist_appling : t.no_product_can_refund}</p>;
  }
  // Payee details are asked for only when the order was paid in cash. The button's focus handler
  // sits on mouse down because the browser moves the focus then, before the click arrives.
  return (
    <>
      <Claim tab={tab} />
      {line.payMethod === "cash" && <PayeeForm kind={tab.kind} />}
      <Rules kind={tab.kind} />
      <div class="bar">
        <button type="button" class="button" onMouseDown={keepFocus} onClick={() => submitApplication(tab, line)}>
          {t.submit_aply}
        </button>
      </div>
    </>
  );
}
