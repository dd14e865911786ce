/** The last step of a code form: the member service checks the code, and each flow goes its own way. */
import { app } from "../../../script/app";
import * as api from "../../../script/backend/endpoints";
import type { Pages } from "../../../script/contracts/pages";
import { t } from "../../../script/texts/fixed/login";
import type { Outcome } from "../AccountForm";
import { codeDigest } from "../digests";
import { finishSignIn } from "../finishSignIn";
import { demandsSlider, type MemberReply, sendForm, showRefusal } from "../memberCall";
import { displayNumber, isPhoneNumber, wireNumber } from "../phone";
import type { Flow, Form } from "./form";
import type { PhoneProof } from "./phoneProof";

function fault({ flow, phone, code }: Form) {
  if (!phone) return { phone: t.phone_empty_sms };
  if (flow === "signIn" && !isPhoneNumber(phone)) return { phone: t.phone_incorrect };
  return code ? undefined : { code: t.code_empty };
}

function check(flow: Flow, phone: string, digest: string) {
  if (flow === "signIn") return sendForm(api.codeLogin, { phone, verifyCode: digest });
  const endpoint = flow === "register" ? api.verificationcode : api.verificationcodeForforget;
  return sendForm(endpoint, { phone, verifycode: digest });
}

/** Android's keyboard has to close before another window slides in. */
const keyboardCloses = 300;

async function openSetPassword(params: Pages["setPswd_win"]): Promise<void> {
  if (app.device.system !== "ios") await new Promise((resolve) => setTimeout(resolve, keyboardCloses));
  app.open("setPswd_win", params);
}

function goOn(flow: Flow, phone: string, verifycode: string, reply: MemberReply) {
  switch (flow) {
    case "signIn":
      return finishSignIn(reply, { by: "code" });
    case "recovery":
      return openSetPassword({ openType: "1", userNum: displayNumber(phone), verifycode });
    case "register":
      return openSetPassword({ openType: "2", userNum: phone, verifycode, Registertoken: reply.registertoken });
  }
}

export async function submitCode({ form, wrong, rearm }: PhoneProof): Promise<Outcome> {
  const { flow, phone, code } = form.value;
  const found = fault(form.value);
  wrong.value = found ?? {};
  if (found) return "mend";

  const digest = codeDigest(code);
  const reply = await check(flow, wireNumber(phone), digest);
  if (!reply) return "unanswered";
  if (demandsSlider(reply)) rearm();
  if (reply.result !== "0") showRefusal(reply);
  else if (!demandsSlider(reply)) await goOn(flow, phone, digest, reply);
  return "answered";
}
