/** The way to a code by SMS: the number is checked, a slider passed where the service wants one, the code asked for. */
import { computed, effect, type Signal, signal } from "@preact/signals";
import { app } from "../../../script/app";
import * as api from "../../../script/backend/endpoints";
import { oneAtATime } from "../../../script/oneAtATime";
import { t } from "../../../script/texts/fixed/login";
import type { Drag } from "../../../ui/fields/drag";
import { demandsSlider, memberCall, secondsNow, showRefusal, signedCall } from "../memberCall";
import { isPhoneNumber, isTooLong, wireNumber } from "../phone";
import * as rules from "./form";
import { sliderpass } from "./sliderpass";

const smsType = { register: 0, recovery: 1, signIn: 5 };
/** After a slider or a code the service itself judges the length of a number. */
const worthChecking = /^\d{9,}$/;
const longToast = 2500;

function runCountdown(form: Signal<rules.Form>): void {
  const counting = computed(() => form.value.countdown !== undefined);
  effect(() => {
    if (!counting.value) return;
    const timer = setInterval(() => {
      form.value = rules.clockRead(form.value, Date.now());
    }, 250);
    return () => clearInterval(timer);
  });
}

export type PhoneProof = ReturnType<typeof phoneProof>;

export function phoneProof(flow: rules.Flow) {
  const form = signal(rules.emptyForm(flow));
  const wrong = signal<{ phone?: string | undefined; code?: string | undefined }>({});
  const checks = signal(0);
  const unanswered = signal(false);

  /** Neither a slider nor a request is there that would lead on. */
  const stuck = computed(() => {
    const { phone, needhuakuai, challenge } = form.value;
    return isPhoneNumber(phone) && checks.value === 0 && (unanswered.value || (needhuakuai && !challenge));
  });

  runCountdown(form);

  async function checkPhoneApi(): Promise<void> {
    const timestamp = secondsNow();
    checks.value++;
    const reply = await signedCall(api.getcaptcha, { phone: wireNumber(form.value.phone), timestamp }, timestamp);
    checks.value--;
    unanswered.value = reply?.statusCode !== 200;
    if (!reply) return;
    if (reply.statusCode !== 200) form.value = { ...form.value, checkPhoneFlag: false };
    else if (reply.result === "200" && demandsSlider(reply)) form.value = rules.challenged(form.value, reply.key);
    else form.value = rules.letThrough(form.value);
  }

  function checkPhoneNumber(): void {
    const { phone } = form.value;
    if (worthChecking.test(phone)) void checkPhoneApi();
    else if (phone) wrong.value = { phone: t.phone_wrong };
  }

  function typePhone(phone: string): void {
    if (phone === form.value.phone) return;
    form.value = rules.phoneTyped(form.value, phone);
    wrong.value = { ...wrong.value, phone: isTooLong(phone) ? t.phone_wrong : undefined };
    if (isPhoneNumber(phone)) checkPhoneNumber();
  }

  async function huakuaiPost(drag: Drag): Promise<void> {
    const { challenge, phone } = form.value;
    const pass = challenge && sliderpass(drag, challenge.key);
    const reply = pass && (await memberCall(api.checkhk, { phone: wireNumber(phone), sliderpass: pass }));
    if (form.value.challenge !== challenge) return;
    unanswered.value = !reply;
    if (!reply) return;
    form.value = reply.result === "200" ? rules.challengePassed(form.value) : rules.grayClick(form.value);
    if (reply.result === "651") checkPhoneNumber();
    else if (reply.result === "600" || (reply.result !== "200" && flow === "register")) showRefusal(reply, longToast);
  }

  async function sendOut(): Promise<boolean> {
    const body = { phoneNum: wireNumber(form.value.phone), type: smsType[flow] };
    const reply = await memberCall(api.getvalidatecode, body);
    if (!reply) return false;
    form.value = rules.smsAnswered(form.value, reply.result, Date.now());
    if (reply.result === "0") app.toast(t.code_sent);
    else showRefusal(reply);
    return reply.result === "0";
  }

  return {
    form,
    wrong,
    stuck,
    typePhone,
    huakuaiPost,
    sendOut: oneAtATime(sendOut),
    typeCode(code: string) {
      form.value = rules.codeTyped(form.value, code);
      wrong.value = { phone: wrong.value.phone };
    },
    agree(agreed: boolean) {
      form.value = rules.agreementSet(form.value, agreed);
    },
    askAgain() {
      form.value = rules.askedAgain(form.value);
      checkPhoneNumber();
    },
    rearm() {
      checkPhoneNumber();
      form.value = rules.rearmed(form.value);
    },
  };
}
