/*
 * Checks the rules of the SMS form as pure functions, without drawing, network or real time. A
 * case is a flow and a list of steps; the steps run in order from an empty form, and a summary of
 * the result is compared with what the case expects. The wrappers below turn rules that take a
 * further argument into such steps.
 */
import { expect, test } from "vitest";
import type { Flow, Form } from "./form";
import * as rules from "./form";

/**
 * Takes the whole form and gives the next one, so steps can be chained in whatever order a case
 * needs.
 */
type Step = (form: Form) => Form;

const phone =
  (typed: string): Step =>
  (form) =>
    rules.phoneTyped(form, typed);
/**
 * In the register flow the submit button also depends on proof, agreement and four characters; in
 * the others one typed character turns it on.
 */
const code =
  (typed: string): Step =>
  (form) =>
    rules.codeTyped(form, typed);
/**
 * The SMS is answered at time 0, so the count ends at 60000 and the milliseconds given to a later
 * clock step are simply the time since then.
 */
const sms =
  (result: string): Step =>
  (form) =>
    rules.smsAnswered(form, result, 0);
const after =
  (ms: number): Step =>
  (form) =>
    rules.clockRead(form, ms);
const agree =
  (agreed: boolean): Step =>
  (form) =>
    rules.agreementSet(form, agreed);
/**
 * The key's value doesn't matter here, since the summary only tells whether a slider is in view.
 */
const slider: Step = (form) => rules.challenged(form, "key");
/**
 * These rules need nothing but the form, so they serve as steps without a wrapper.
 */
const { letThrough, challengePassed: passed, rearmed, grayClick: failed, askedAgain } = rules;
/**
 * The number is let through and the SMS accepted: both proofs are set, the count stands at 60 and
 * no other code may be asked for.
 */
const sent = [letThrough, sms("0")];
/**
 * Four characters are just enough for a registration, and the agreement is given from the start,
 * so submit is on in every flow.
 */
const filledIn = [...sent, code("1234")];

/** `send`: the seconds that the button counts, else whether it takes a tap. */
const seen = ({ countdown, maySend, submit, challenge, code }: Form) => ({
  send: maySend || (countdown?.seconds ?? false),
  submit,
  slider: challenge !== undefined,
  code,
});

// Seconds are rounded up: at 59999 ms one millisecond is left and the button shows 1, while at
// 60000 ms the count is gone and another code may be asked for. A slider that left the view
// unpassed is still due, so a registration stays off until the customer asks for a new check.
test.each<[string, Flow, Step[], Partial<ReturnType<typeof seen>>]>([
  ["at first", "signIn", [], { send: false, submit: "off", slider: false }],
  ["a number let through", "signIn", [letThrough], { send: true, submit: "off" }],
  ["a slider demanded", "signIn", [letThrough, slider], { send: false, slider: true }],
  ["a passed slider stays in view", "signIn", [slider, passed], { send: true, slider: true }],
  ["a failed one goes", "signIn", [slider, failed], { send: false, slider: false }],

  ["a second after the SMS", "recovery", [...sent, after(1000)], { send: 59 }],
  ["the last second", "recovery", [...sent, after(59_999)], { send: 1 }],
  ["after a minute", "recovery", [...sent, after(60_000)], { send: true }],
  ["a new slider lets the count run", "recovery", [...sent, slider, after(5000)], { send: 55 }],
  ["and is still due at its end", "recovery", [slider, ...sent, after(60_000)], { send: false, slider: true }],
  ["a passed slider ends the count", "recovery", [...sent, slider, passed], { send: true }],
  ["a refused SMS starts none", "recovery", [letThrough, sms("110")], { send: true }],
  ["119 ends it", "recovery", [...sent, sms("119")], { send: true }],

  ["a shortened number", "signIn", [...sent, phone("912345678")], { send: 60 }],
  ["twelve digits", "signIn", [...sent, slider, phone("1".repeat(12))], { send: false, slider: false }],
  ["fifteen digits", "signIn", [slider, phone("1".repeat(15))], { slider: true }],
  ["sixteen digits", "signIn", [slider, phone("1".repeat(16))], { slider: false }],
  ["any change of the number", "register", [...sent, phone("912345678")], { send: false }],
  ["but for a mobile of mainland China", "register", [letThrough, phone("13812345678")], { send: true }],
  ["which 154 is not", "register", [letThrough, phone("15412345678")], { send: false }],

  ["one character of a code", "signIn", [code("1")], { submit: "on" }],
  ["a whole code before an SMS", "register", [letThrough, code("1234")], { submit: "off" }],
  ["the SMS after it", "register", [letThrough, code("1234"), sms("0")], { submit: "on" }],
  ["three characters", "register", [...sent, code("123")], { submit: "off" }],
  ["the agreement taken back", "register", [...filledIn, agree(false)], { submit: "off" }],
  ["and given again", "register", [...filledIn, agree(false), agree(true)], { submit: "on" }],
  ["a passed slider checks the number", "register", [slider, passed, sms("0"), code("1234")], { submit: "on" }],
  ["but only there", "signIn", [...filledIn, slider, passed], { submit: "off" }],
  ["a slider left unpassed", "register", [slider, phone("9"), ...filledIn], { submit: "off" }],
  ["until the customer asks again", "register", [slider, ...filledIn, askedAgain, letThrough], { submit: "on" }],

  ["a code that brings a slider", "signIn", [...filledIn, rearmed], { send: 60, submit: "on", code: "" }],
  ["a code that brings a slider", "recovery", [...filledIn, rearmed], { submit: "pale", code: "" }],
  ["a code that brings a slider", "register", [...filledIn, rearmed], { submit: "off", code: "1234" }],
])("%s (%s)", (_, flow, steps, expected) => {
  // Compares only the properties that a case names, so what it leaves out is not checked.
  expect(seen(steps.reduce((form, step) => step(form), rules.emptyForm(flow)))).toMatchObject(expected);
});
