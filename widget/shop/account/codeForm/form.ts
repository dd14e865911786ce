/** A form that proves a phone by SMS: what each thing that happens does to its slider and its two buttons. */

export type Flow = "recovery" | "signIn" | "register";

export interface Form {
  flow: Flow;
  /** Without "+7" and separators; it need not be a number. */
  phone: string;
  code: string;
  /** To the terms of a registration. */
  agreed: boolean;
  /** The service has demanded a slider, and none has been passed since. */
  needhuakuai: boolean;
  /** The service has let the number through. */
  checkPhoneFlag: boolean;
  /** A code has been sent. */
  yzmFlag: boolean;
  /** The slider in view. */
  challenge?: { key: string } | undefined;
  maySend: boolean;
  /** Until another code may be asked for. */
  countdown?: { endsAt: number; seconds: number } | undefined;
  submit: "on" | "pale" | "off";
}

export const resendSeconds = 60;
const shortestCode = 4;
const mainlandMobile = /^1(?:3\d|4[57]|5[0-35-9]|66|7[0135-8]|8\d|9[89])\d{8}$/;

export const emptyForm = (flow: Flow): Form => ({
  flow,
  phone: "",
  code: "",
  agreed: true,
  needhuakuai: false,
  checkPhoneFlag: false,
  yzmFlag: false,
  maySend: false,
  submit: "off",
});

function reviewSubmit(form: Form): Form {
  if (form.needhuakuai && form.flow !== "register") return form;
  const proven = !form.needhuakuai && form.checkPhoneFlag && form.yzmFlag;
  return { ...form, submit: proven && form.agreed && form.code.length >= shortestCode ? "on" : "off" };
}

/** No slider, no count-down, and no code to ask for. */
export const grayClick = (form: Form): Form =>
  reviewSubmit({ ...form, challenge: undefined, countdown: undefined, maySend: false });

/** The same, but a count-down runs on. */
function grayClickNoClearTime(form: Form): Form {
  const next = reviewSubmit({ ...form, challenge: undefined, maySend: false });
  return next.flow === "recovery" && next.submit === "on" ? { ...next, submit: "pale" } : next;
}

/** A code may be asked for at once. */
const blackClick = (form: Form): Form => reviewSubmit({ ...form, countdown: undefined, maySend: true });

export function phoneTyped(form: Form, phone: string): Form {
  const overlong = phone.length >= 12 && phone.length !== 15;
  const startsOver = overlong || (form.flow === "register" && !mainlandMobile.test(phone));
  return startsOver ? grayClick({ ...form, phone }) : { ...form, phone };
}

export const codeTyped = (form: Form, code: string): Form =>
  form.flow === "register" ? reviewSubmit({ ...form, code }) : { ...form, code, submit: "on" };

export const agreementSet = (form: Form, agreed: boolean): Form => reviewSubmit({ ...form, agreed });

/** A slider that was demanded earlier is still due. */
export const letThrough = (form: Form): Form => blackClick({ ...form, checkPhoneFlag: true });

export const challenged = (form: Form, key: string): Form => ({
  ...grayClickNoClearTime({ ...form, needhuakuai: true }),
  challenge: { key },
  checkPhoneFlag: false,
});

export const challengePassed = (form: Form): Form =>
  blackClick({ ...form, needhuakuai: false, checkPhoneFlag: form.checkPhoneFlag || form.flow === "register" });

/** The check of a code has demanded a new slider. */
export const rearmed = (form: Form): Form => ({
  ...grayClickNoClearTime({ ...form, needhuakuai: true }),
  code: form.flow === "register" ? form.code : "",
});

/** The customer has the number checked as if for the first time; the service says anew whether it wants a slider. */
export const askedAgain = (form: Form): Form => grayClick({ ...form, needhuakuai: false, checkPhoneFlag: false });

export function smsAnswered(form: Form, result: string, now: number): Form {
  if (result === "119") return blackClick(form);
  const countdown = { endsAt: now + resendSeconds * 1000, seconds: resendSeconds };
  const next = result === "0" ? { ...form, yzmFlag: true, maySend: false, countdown } : form;
  return next.flow === "register" ? reviewSubmit(next) : next;
}

/** Goes by the clock: timers sleep while the customer reads the SMS in another app. */
export function clockRead(form: Form, now: number): Form {
  if (!form.countdown) return form;
  const seconds = Math.ceil((form.countdown.endsAt - now) / 1000);
  if (seconds <= 0) return { ...form, countdown: undefined, maySend: !form.needhuakuai };
  return seconds === form.countdown.seconds ? form : { ...form, countdown: { ...form.countdown, seconds } };
}
