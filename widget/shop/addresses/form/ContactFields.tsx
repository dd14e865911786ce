/*
 * Draws the contact half of an address form: names, mobile phone and landline. What is typed goes
 * through `form.fill` into the shared fields, and the inputs render from those fields again, so no
 * text is kept here. Leaving a name tidies it, while leaving a phone field runs `faultOnLeaving`
 * and hands what it finds to `form.report`. Typing in the landline passes both of its parts
 * through `landlineAfter`, since a change in one may alter the other.
 */
import { useState } from "preact/hooks";
import { t as fixed } from "../../../script/texts/fixed/addresses";
import { Field } from "../../../ui/fields/Field";
import { ContactPhone } from "../../account/ContactPhone";
import { NameInput } from "../../checkout/person/NameInput";
import { cyrillic } from "../../checkout/person/person";
import { faultOnLeaving } from "./checks";
import { type Form, goOnAt } from "./formState";
import { landlineAfter } from "./landline";

/**
 * Each `at` serves as key in the fields, as id of the input and as name of its fault, so the three
 * must stay equal.
 */
const names = [
  { at: "lastName", label: fixed.last_name, autocomplete: "family-name" },
  { at: "firstName", label: fixed.first_name, autocomplete: "given-name" },
  { at: "middleName", label: fixed.middle_name, autocomplete: "additional-name" },
] as const;

/**
 * `peek` reads the fields as they are at the moment of leaving, without subscribing to them.
 */
function checkOnLeaving(form: Form, at: "mobile" | "areaCode" | "landline"): void {
  const fault = faultOnLeaving(at, form.fields.peek(), form.kind);
  if (fault) form.report(fault);
}

function Names({ form }: { form: Form }) {
  const { source, stored } = form.kind;
  // In a manual edit a name is only trimmed; in the other three forms it goes through `cyrillic`
  // first.
  const leftWith = (name: string) => (source === "manual" && stored ? name : cyrillic(name)).trim();
  return names.map(({ at, label, autocomplete }) => (
    <NameInput
      key={at}
      label={label}
      required={at !== "middleName"}
      value={form.fields.value[at]}
      wrong={form.wrong(at)}
      field={{ id: at, autocomplete, autocapitalize: "words", enterKeyHint: "next" }}
      onInput={(name) => form.fill({ [at]: name })}
      onLeave={(name) => leftWith(name) === name || form.fill({ [at]: leftWith(name) })}
    />
  ));
}

/** Writes what the field keeps of its digits; the same ones stay behind the caret. */
function keepDigits(input: HTMLInputElement, kept: string): void {
  if (kept === input.value) return;
  // With "49a5" and the caret after the "a", one digit is behind; "495" is kept, so the caret
  // lands at 3 - 1 = 2.
  const behind = input.value.slice(input.selectionEnd ?? input.value.length).replace(/\D/g, "").length;
  input.value = kept;
  // More digits may have stood behind the caret than are kept; the floor of 0 keeps the position
  // from going negative.
  const caret = Math.max(kept.length - behind, 0);
  input.setSelectionRange(caret, caret);
}

/** "8 — 495 — 1234567": the number has its field once there is an area code. */
function Landline({ form }: { form: Form }) {
  const { areaCode, landline } = form.fields.value;
  const { source, t } = form.kind;
  // The stored area code decides only the first showing; after that each keystroke in `type` does.
  const [withNumber, showNumber] = useState(areaCode !== "");

  function type(at: "areaCode" | "landline", input: HTMLInputElement): void {
    const after = landlineAfter({ areaCode, landline }, at, input.value);
    keepDigits(input, after[at]);
    form.fill(after);
    showNumber(after.areaCode !== "");
    // `areaCode` is still the value before this keystroke: "49" to "495" moves on, "495" to "4951"
    // does not by this rule. In either form the focus also moves when typing here has made the
    // number longer.
    const isFilled = source === "suggest" && areaCode.length < 3 && after.areaCode.length === 3;
    if (at === "areaCode" && (isFilled || after.landline.length > landline.length)) goOnAt("landline");
  }

  return (
    <Field class={`landline ${withNumber ? "whole" : ""}`} wrong={form.wrong("areaCode") ?? form.wrong("landline")}>
      {(marks) => (
        <div class="parts">
          <label>
            <b aria-hidden="true">8{"\u00a0"}—</b>
            <input
              {...marks}
              id="areaCode"
              inputMode="tel"
              autocomplete="off"
              enterKeyHint="next"
              placeholder=" "
              value={areaCode}
              onInput={({ currentTarget }) => type("areaCode", currentTarget)}
              onBlur={() => checkOnLeaving(form, "areaCode")}
            />
            <span>{t.telephone}</span>
          </label>
          {withNumber && (
            <label>
              <b aria-hidden="true">—</b>
              <input
                {...marks}
                id="landline"
                aria-label={fixed.landline_number}
                inputMode="tel"
                autocomplete="off"
                enterKeyHint="next"
                value={landline}
                onInput={({ currentTarget }) => type("landline", currentTarget)}
                onBlur={() => checkOnLeaving(form, "landline")}
              />
            </label>
          )}
        </div>
      )}
    </Field>
  );
}

/** Who receives the parcel, and how to reach them. */
export function ContactFields({ form }: { form: Form }) {
  // The order counts: `leadOn` in the form walks the inputs as they stand in the document.
  return (
    <>
      <Names form={form} />
      <ContactPhone
        label={form.kind.t.phone}
        value={form.fields.value.mobile}
        hint={fixed.phone_hint}
        wrong={form.wrong("mobile")}
        field={{ id: "mobile", enterKeyHint: "next" }}
        onInput={(mobile) => form.fill({ mobile })}
        onLeave={() => checkOnLeaving(form, "mobile")}
      />
      <Landline form={form} />
    </>
  );
}
