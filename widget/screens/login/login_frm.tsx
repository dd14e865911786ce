/** Signing in by phone and password. */

import { signal } from "@preact/signals";
import { render } from "preact";
import { app } from "../../script/app";
import * as api from "../../script/backend/endpoints";
import type { Pages } from "../../script/contracts/pages";
import { settings } from "../../script/settings";
import { t } from "../../script/texts/fixed/login";
import { AccountForm, type Outcome } from "../../shop/account/AccountForm";
import { md5Sign } from "../../shop/account/digests";
import { finishSignIn } from "../../shop/account/finishSignIn";
import { sendForm, showRefusal } from "../../shop/account/memberCall";
import { PasswordField } from "../../shop/account/PasswordField";
import { PhoneField } from "../../shop/account/PhoneField";
import { isPhoneNumber, isTooLong, wireNumber } from "../../shop/account/phone";
import "./login.css";

/** The pair that the host keeps, if it keeps one. */
const kept = app.params("login_win");

const phone = signal("");
const password = signal("");
/** What must be mended, by field. */
const wrong = signal<{ phone?: string; password?: string }>({});

/**
 * Gives the text of the fault, or undefined for a number that may be sent. Empty and malformed
 * numbers get different texts.
 */
function phoneFault(): string | undefined {
  if (!phone.value) return t.phone_empty;
  return isPhoneNumber(phone.value) ? undefined : t.phone_incorrect;
}

/** Longer than any number: the customer hears it while typing. */
function typePhone(plain: string): void {
  phone.value = plain;
  // The old complaint is dropped at each keystroke, and only excess length brings it back at once.
  // A number that is still too short is judged on leaving the field or on submitting.
  const { phone: _, ...others } = wrong.value;
  wrong.value = isTooLong(plain) ? { ...others, phone: t.phone_incorrect } : others;
}

function typePassword(typed: string): void {
  password.value = typed;
  const { password: _, ...others } = wrong.value;
  wrong.value = others;
}

/**
 * An empty phone field is left without complaint here; `mayGo` reports it on submitting.
 */
function leavePhone(): void {
  if (phone.value && !isPhoneNumber(phone.value)) wrong.value = { ...wrong.value, phone: t.phone_incorrect };
}

/**
 * Judges both fields anew and replaces `wrong` as a whole, so faults that have been mended
 * disappear and both fields can complain together.
 */
function mayGo(): boolean {
  const phoneWrong = phoneFault();
  wrong.value = { ...(phoneWrong && { phone: phoneWrong }), ...(!password.value && { password: t.password_empty }) };
  return !phoneWrong && password.value !== "";
}

async function signIn(): Promise<Outcome> {
  if (!mayGo()) return "mend";
  // Copied before the request: the fields may change while it runs, and the steps after it must
  // work with the pair that was sent.
  const pair = { phone: phone.value, password: password.value };
  const reply = await sendForm(api.pswLogin, {
    userName: wireNumber(pair.phone),
    password: md5Sign(pair.password, settings.SHOP_PASSWORD_SALT),
  });
  if (!reply) return "unanswered";
  // True only when both halves equal what the host keeps. A changed password for the same phone
  // therefore counts as not kept.
  const isKept = pair.phone === kept.phone && pair.password === kept.psw;
  // "0" finishes the sign-in, "109" offers recovery, and other results are shown as a refusal. The
  // first two are awaited, so the form gets its outcome only after they are done.
  if (reply.result === "0") await finishSignIn(reply, { by: "password", ...pair, kept: isKept });
  else if (reply.result === "109") await offerRecovery();
  else showRefusal(reply);
  return "answered";
}

/**
 * The answer is the place of the button in the list: 1 opens recovery, and anything else leaves
 * the customer on the form with her input.
 */
async function offerRecovery(): Promise<void> {
  const choice = await app.confirm(t.wrong_pair, [t.try_again, t.recover_password]);
  if (choice === 1) open("forgetpswd_win");
}

/**
 * Asks only when the host keeps both halves. Button 0, the yes, fills in the fields but does not
 * submit them; the customer still has to send the form.
 */
async function offerKeptPair(): Promise<void> {
  if (!kept.phone || !kept.psw) return;
  if ((await app.confirm(t.use_saved_password, [t.yes, t.no])) !== 0) return;
  phone.value = kept.phone;
  password.value = kept.psw;
}

type OtherWay = Extract<keyof Pages, "login_cmc_win" | "forgetpswd_win" | "register_win">;

/**
 * The phone goes along as it stands in the field, possibly empty or unfinished, so that the next
 * page can start from it.
 */
const open = (page: OtherWay) => app.open(page, { phoneNum: phone.value });

function Way({ page, text }: { page: OtherWay; text: string }) {
  return (
    <button type="button" class="link" onClick={() => open(page)}>
      {text}
    </button>
  );
}

const Newcomer = () => (
  <p class="newcomer">
    {t.no_profile} <Way page="register_win" text={t.register_link} />
  </p>
);

function Login() {
  return (
    <AccountForm heading={t.sign_in} action={t.sign_in_submit} onSubmit={signIn} below={<Newcomer />}>
      <PhoneField plain={phone.value} onInput={typePhone} onLeave={leavePhone} wrong={wrong.value.phone} />
      <PasswordField value={password.value} onInput={typePassword} wrong={wrong.value.password} />
      <p class="ways">
        <Way page="login_cmc_win" text={t.sign_in_by_sms} />
        <Way page="forgetpswd_win" text={t.forgot_password} />
      </p>
    </AccountForm>
  );
}

render(<Login />, document.body);
// Started after the form is drawn and not awaited, so the form is there while the question is
// open.
void offerKeptPair();
