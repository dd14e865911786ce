/** The last step of a recovery and of a registration: the new password, twice. */
import { signal } from "@preact/signals";
import { render } from "preact";
import { app } from "../../script/app";
import * as api from "../../script/backend/endpoints";
import { settings } from "../../script/settings";
import { t } from "../../script/texts/fixed/login";
import { holdWayBack } from "../../script/withoutWayBack";
import { AccountForm, type Outcome } from "../../shop/account/AccountForm";
import { md5Sign } from "../../shop/account/digests";
import { finishSignIn } from "../../shop/account/finishSignIn";
import { platform, sendForm, showRefusal } from "../../shop/account/memberCall";
import { PasswordField } from "../../shop/account/PasswordField";
import { plainNumber, wireNumber } from "../../shop/account/phone";
import { forgetOrderList } from "../../shop/payment/openOrders";

/**
 * `openType` tells recovery ("1") from registration ("2"). The code and the token come from the
 * window's parameters and are only passed on.
 */
const { openType, userNum = "", verifycode = "", Registertoken = "" } = app.params("setPswd_win");
/**
 * Kept in the plain form, which finishSignIn is given; both requests turn it into the wire form.
 */
const phone = plainNumber(userNum);
const shortest = 6;
/** The customer reads that it is done before the windows close. */
const farewell = 1500;

const typed = signal({ first: "", again: "" });
/**
 * Set when the form is sent and cleared by the next keystroke in either field, so nobody is told
 * of a difference while still typing.
 */
const differs = signal(false);
/**
 * Once true it stays so, and keeps the button off during the pause before the windows close;
 * otherwise the recovery could be sent again.
 */
const recovered = signal(false);

/**
 * Recovery and registration share this, so a password is digested alike whichever way it was set.
 */
const digest = (password: string) => md5Sign(password, settings.SHOP_PASSWORD_SALT);

/**
 * Result "0" is success, and another reply is shown as a refusal. Both count as "answered"; only a
 * missing reply is "unanswered". The outcome is returned at once, without waiting for the timer.
 */
async function recover(password: string): Promise<Outcome> {
  const body = { userName: wireNumber(phone), validateCode: verifycode, password: digest(password) };
  const reply = await sendForm(api.forgetPassword, body);
  if (!reply) return "unanswered";
  if (reply.result === "0") {
    app.toast(reply.message);
    recovered.value = true;
    // The way back leads to a form whose code is spent.
    const release = holdWayBack();
    // After 1500 ms the hold on the way back is lifted first, and then the page itself goes to the
    // root.
    setTimeout(() => {
      release();
      forgetOrderList();
      app.backTo("root");
    }, farewell);
  } else showRefusal(reply);
  return "answered";
}

/**
 * The form asks for nothing but the password, so the personal fields go out empty. In contrast to
 * recover, success leads into the sign-in, and the outcome comes only when that has finished.
 */
async function register(password: string): Promise<Outcome> {
  const reply = await sendForm(api.register, {
    userName: wireNumber(phone),
    verifycode,
    password: digest(password),
    channelId: "",
    gender: "",
    address: "",
    province: "",
    city: "",
    area: "",
    birthday: "",
    registertoken: Registertoken,
    ext1: platform,
  });
  if (!reply) return "unanswered";
  if (reply.result === "0") await finishSignIn(reply, { by: "registration", phone, password });
  else showRefusal(reply);
  return "answered";
}

const purposes = {
  "1": { action: t.recover, send: recover },
  "2": { action: t.finish_registration, send: register },
};
/**
 * Undefined when `openType` is missing or not listed. The button then has no text, and setPswd
 * sends nothing.
 */
const purpose = openType && purposes[openType];

/**
 * "mend" leaves the customer on the form: the entries differ, or there is no purpose to send them
 * for.
 */
async function setPswd(): Promise<Outcome> {
  const { first, again } = typed.value;
  differs.value = first !== again;
  return differs.value || !purpose ? "mend" : purpose.send(first);
}

/**
 * `type("first")` gives the handler for the first field. The signal gets a new object each time,
 * because it compares by identity and wouldn't notice a change made inside the old one.
 */
const type = (field: "first" | "again") => (text: string) => {
  typed.value = { ...typed.value, [field]: text };
  differs.value = false;
};

function NewPassword() {
  const { first, again } = typed.value;
  // Length alone turns the button on: 6 and 5 characters keep it off, 6 and 6 turn it on even if
  // the entries differ. That difference comes out only on sending.
  const ready = first.length >= shortest && again.length >= shortest && !recovered.value;
  // Who goes on to the second field hears why the button will stay grey.
  const firstFault = first ? t.new_password_short : t.new_password_empty;
  // The first field is faulted only once the second holds something: with "abc" and "x" the
  // customer reads that it is too short, with nothing and "x" that it is empty.
  return (
    <AccountForm
      heading={t.new_password}
      action={purpose?.action ?? ""}
      button={ready ? "on" : "off"}
      onSubmit={setPswd}
    >
      <p class="quiet">{t.password_rule}</p>
      <PasswordField
        kind="new-password"
        value={first}
        onInput={type("first")}
        wrong={again && first.length < shortest ? firstFault : undefined}
      />
      <PasswordField
        kind="new-password"
        label={t.repeat_password}
        value={again}
        onInput={type("again")}
        wrong={differs.value ? t.new_password_differs : undefined}
      />
    </AccountForm>
  );
}

render(<NewPassword />, document.body);
