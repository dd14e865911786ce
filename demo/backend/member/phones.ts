/** What the member service remembers of a phone number while its owner proves it. */
import { randomInt } from "node:crypto";
import { codeDigest } from "../../../widget/shop/account/digests";
import type { World } from "../world";

export const purposes = { register: 0, recovery: 1, signIn: 5 };

export interface PhoneCheck {
  /** Ten digits. */
  phone: string;
  /** Since the last slider or right code. */
  wrongCodes: number;
  /** Of the slider that is out. */
  key?: string;
  sliderPassed: boolean;
  sms?: { code: string; purpose: number; sentAt: number; delivered: boolean };
  registertoken?: string;
}

const codeLife = 10 * 60_000;

/** Nothing for what is not "+7" and ten digits. */
export function phoneCheck(world: World, number: string): PhoneCheck | undefined {
  const phone = /^\+7(\d{10})$/.exec(number)?.[1];
  if (!phone) return undefined;
  const known = world.phoneChecks.find((check) => check.phone === phone);
  if (known) return known;
  const check = { phone, wrongCodes: 0, sliderPassed: false };
  world.phoneChecks.push(check);
  return check;
}

export const isGuessing = ({ wrongCodes }: PhoneCheck) => wrongCodes >= 3;

/** Numbers that end in 0 are suspect from the start. */
export const isSuspect = (check: PhoneCheck) => check.phone.endsWith("0") || isGuessing(check);

export function sendCode(check: PhoneCheck, purpose: number, now: number): void {
  check.sms = { code: String(randomInt(100_000, 1_000_000)), purpose, sentAt: now, delivered: false };
}

/** A wrong one is counted. */
export function tryCode(check: PhoneCheck, purpose: number, digest: string, now: number): boolean {
  const { sms } = check;
  const right = sms?.purpose === purpose && now - sms.sentAt < codeLife && codeDigest(sms.code) === digest;
  if (!right) check.wrongCodes++;
  else if (!isGuessing(check)) check.wrongCodes = 0;
  return right;
}

export function spendCode(check: PhoneCheck): void {
  delete check.sms;
  delete check.registertoken;
}

/** The newest first. */
export const sentCodes = ({ phoneChecks }: World) =>
  phoneChecks
    .flatMap(({ phone, sms }) => (sms ? [{ phone, code: sms.code, sentAt: sms.sentAt }] : []))
    .sort((one, other) => other.sentAt - one.sentAt);

/** The codes that have not reached the phone yet; now they have. */
export const deliverCodes = ({ phoneChecks }: World): string[] =>
  phoneChecks.flatMap(({ sms }) => {
    if (!sms || sms.delivered) return [];
    sms.delivered = true;
    return [sms.code];
  });
