/** Signing in by phone and password. */

import { signal } from "@preact/signals";
import { render } from "preact";
import { app } from "../../script/app";
import * as api from "../../script/endpoints";
import type { Pages } from "../../script/pages";
import { settings } from "../../script/settings";
import { t } from "../../script/texts/fixed/login";
import { md5Sign } from "../../shop/account/digests";
import { finishSignIn } from "../../shop/account/finishSignIn";
import { memberCall } from "../../shop/account/memberCall";
import { PasswordField } from "../../shop/account/PasswordField";
import { PhoneField } from "../../shop/account/PhoneField";
import { isPhoneNumber, wireNumber } from "../../shop/account/phone";
import "./login.css";

/** The pair that the host keeps, if it keeps one. */
const kept = app.params("login_win");

const phone = signal("");
const password = signal("");
/** What must be mended, by field; `connection` when the service did not answer. */
const wrong = signal<{ phone?: string; password?: string; connection?: string }>({});

function phoneFault(): string | undefined {
  if (!phone.value) return t.phone_empty;
  return isPhoneNumber(phone.value) ? undefined : t.phone_incorrect;
}

/** As long as a number, and none: the customer hears it while typing. */
function typePhone(plain: string): void {
  phone.value = plain;
  const { phone: _, ...others } = wrong.value;
  wrong.value = plain.length >= 10 && !isPhoneNumber(plain) ? { ...others, phone: t.phone_incorrect } : others;
}

function typePassword(typed: string): void {
  password.value = typed;
  const { password: _, ...others } = wrong.value;
  wrong.value = others;
}

function leavePhone(): void {
  if (phone.value && !isPhoneNumber(phone.value)) wrong.value = { ...wrong.value, phone: t.phone_incorrect };
}

/** The first field to mend takes the focus. */
function mayGo(form: HTMLFormElement): boolean {
  const phoneWrong = phoneFault();
  const passwordWrong = password.value ? undefined : t.password_empty;
  wrong.value = { ...(phoneWrong && { phone: phoneWrong }), ...(passwordWrong && { password: passwordWrong }) };
  const field = phoneWrong ? "username" : passwordWrong && "password";
  if (field) form.querySelector<HTMLInputElement>(`[name=${field}]`)?.focus();
  return !field;
}

/** The answer is on its way: another tap or Enter waits for it. */
let asking = false;

async function submit(event: SubmitEvent): Promise<void> {
  event.preventDefault();
  if (asking || !mayGo(event.currentTarget as HTMLFormElement)) return;
  asking = true;
  await signIn({ phone: phone.value, password: password.value });
  asking = false;
}

async function signIn(pair: { phone: string; password: string }): Promise<void> {
  const reply = await memberCall(api.pswLogin, {
    userName: wireNumber(pair.phone),
    password: md5Sign(pair.password, settings.SHOP_PASSWORD_SALT),
  });
  if (!reply) {
    wrong.value = { connection: t.connection_failed };
    return;
  }
  switch (String(reply.body.result)) {
    case "0":
      return finishSignIn(reply, { ...pair, kept: pair.phone === kept.phone && pair.password === kept.psw });
    case "109":
      return offerRecovery();
    default:
      app.toast(reply.body.message);
  }
}

async function offerRecovery(): Promise<void> {
  if (!app.has("forgetpswd_win")) return app.alert(t.wrong_pair, t.try_again);
  const choice = await app.confirm(t.wrong_pair, [t.try_again, t.recover_password]);
  if (choice === 1) open("forgetpswd_win");
}

async function offerKeptPair(): Promise<void> {
  if (!kept.phone || !kept.psw) return;
  if ((await app.confirm(t.use_saved_password, [t.yes, t.no])) !== 0) return;
  phone.value = kept.phone;
  password.value = kept.psw;
}

type OtherWay = Extract<keyof Pages, "login_cmc_win" | "forgetpswd_win" | "register_win">;

const open = (page: OtherWay) => app.open(page, { phoneNum: phone.value });

function Way({ page, text }: { page: OtherWay; text: string }) {
  if (!app.has(page)) return null;
  return (
    <button type="button" class="link" onClick={() => open(page)}>
      {text}
    </button>
  );
}

function Login() {
  return (
    <main>
      <h1>{t.sign_in}</h1>
      <form noValidate onSubmit={submit}>
        <PhoneField plain={phone.value} onInput={typePhone} onLeave={leavePhone} wrong={wrong.value.phone} />
        <PasswordField value={password.value} onInput={typePassword} wrong={wrong.value.password} />
        <p class="ways">
          <Way page="login_cmc_win" text={t.sign_in_by_sms} />
          <Way page="forgetpswd_win" text={t.forgot_password} />
        </p>
        {wrong.value.connection && (
          <p class="wrong" role="alert">
            {wrong.value.connection}
          </p>
        )}
        <button type="submit" class="button">
          {t.sign_in_submit}
        </button>
      </form>
      {app.has("register_win") && (
        <p class="newcomer">
          {t.no_profile} <Way page="register_win" text={t.register_link} />
        </p>
      )}
    </main>
  );
}

render(<Login />, document.body);
void offerKeptPair();
