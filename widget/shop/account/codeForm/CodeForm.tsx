/** Phone, a slider when the member service asks for one, the code from the SMS: three screens are this form. */
import { useEffect, useMemo } from "preact/hooks";
import { t } from "../../../script/texts/fixed/login";
import { DragVerify } from "../../../ui/fields/DragVerify";
import { FloatingInput } from "../../../ui/fields/FloatingInput";
import { Retry } from "../../../ui/loading/Retry";
import { AccountForm } from "../AccountForm";
import { PhoneField } from "../PhoneField";
import { isPhoneNumber, plainNumber } from "../phone";
import { Agreement } from "./Agreement";
import { type Flow, type Form, resendSeconds } from "./form";
import { phoneProof } from "./phoneProof";
import { submitCode } from "./submitCode";
import "./codeForm.css";

const words = {
  recovery: { heading: t.recover, action: t.continue },
  signIn: { heading: t.sign_in_sms, action: t.sign_in_submit },
  register: { heading: t.register, action: t.continue },
};
/** Messages write a code as "512 371". */
const withoutBlanks = (typed: string) => typed.replace(/\s/g, "");
const codeField = { id: "code", inputMode: "tel", autocomplete: "one-time-code", enterKeyHint: "go" } as const;

const sendText = ({ countdown }: Form) =>
  countdown && countdown.seconds < resendSeconds
    ? `${t.get_code_again}${countdown.seconds}${t.get_code_again_end}`
    : t.get_code;

export function CodeForm({ flow, phoneNum = "" }: { flow: Flow; phoneNum?: string }) {
  const proof = useMemo(() => phoneProof(flow), [flow]);
  useEffect(() => proof.typePhone(plainNumber(phoneNum)), [proof, phoneNum]);
  const form = proof.form.value;
  const wrong = proof.wrong.value;

  const leavePhone = () => {
    if (form.phone && !isPhoneNumber(form.phone)) proof.wrong.value = { ...wrong, phone: t.phone_wrong };
  };
  const askForCode = async () => {
    // The last code would leave no room for the new one, which may come even if the answer doesn't.
    if (form.code) proof.typeCode("");
    // The device offers a code that has come only to the field in focus.
    if (await proof.sendOut()) document.getElementById(codeField.id)?.focus();
  };

  return (
    <AccountForm {...words[flow]} button={form.submit} onSubmit={() => submitCode(proof)}>
      <PhoneField plain={form.phone} onInput={proof.typePhone} onLeave={leavePhone} wrong={wrong.phone} />
      {form.challenge && (
        <DragVerify
          key={form.challenge}
          knob={40}
          label={t.slide}
          passed={form.needhuakuai ? undefined : t.slide_done}
          onComplete={proof.huakuaiPost}
        />
      )}
      {proof.stuck.value && <Retry onAgain={proof.askAgain}>{t.phone_unchecked}</Retry>}
      <div class="sms">
        <button type="button" class="button second" disabled={!form.maySend} onClick={askForCode}>
          {sendText(form)}
        </button>
        <FloatingInput
          label={t.code}
          value={form.code}
          max={6}
          filter={withoutBlanks}
          wrong={wrong.code}
          onInput={proof.typeCode}
          field={codeField}
        />
      </div>
      {flow === "register" && <Agreement agreed={form.agreed} onChange={proof.agree} />}
    </AccountForm>
  );
}
