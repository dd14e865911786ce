import { useState } from "preact/hooks";
import { app } from "../../script/app";
import { signedIn } from "../../script/session";
import { t as fixed } from "../../script/texts/fixed/orders";
import { t } from "../../script/texts/ru_RU/pick_proof_details";
import { ContactPhone } from "../../shop/account/ContactPhone";
import { isWireNumber, usualNumber } from "../../shop/account/phone";
import { CancelOrConfirm, Sheet } from "../../ui/overlays/Sheet";
import { editPickProofPhoneNum, phone } from "./details";

/** The button that asks for a new code, and the sheet that asks where to send it. */
export function PhoneChange() {
  const [open, setOpen] = useState(false);
  const [typed, type] = useState("");
  const close = () => setOpen(false);
  const begin = () => {
    type(phone.value);
    setOpen(true);
  };
  const confirm = async () => {
    // The number that has had the codes so far may be a foreign one.
    const isRight = isWireNumber(typed) || (typed !== "" && typed === phone.value);
    if (!isRight) return app.toast(fixed.voucher_phone_invalid);
    close();
    await editPickProofPhoneNum(usualNumber(typed));
    // The session has ended meanwhile: after the sign-in the customer finds the number as she typed it.
    if (!signedIn()) setOpen(true);
  };
  const buttons = <CancelOrConfirm t={t} onCancel={close} onConfirm={confirm} />;
  return (
    <div class="phone-change">
      <button type="button" class="button second" onClick={begin}>
        {t.reissue_code}
      </button>
      <p class="quiet">※{t.reissue_code_msg}</p>
      <Sheet open={open} onClose={close} title={t.reissue_code} foot={buttons} held>
        <ContactPhone label={t.phone} required value={typed} onInput={type} />
        <p class="quiet">{t.send_msg}</p>
      </Sheet>
    </div>
  );
}
