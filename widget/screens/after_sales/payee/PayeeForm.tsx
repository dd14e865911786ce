/** Where the refund of an order goes that was paid at the door: to a bank account, or by post. */
import { app } from "../../../script/app";
import { writeDate } from "../../../script/formats";
import { t as fixed } from "../../../script/texts/fixed/returns";
import { t } from "../../../script/texts/ru_RU/after_sales";
import type { ClaimKind } from "../../../shop/aftersales/claimKind";
import { FloatingInput, type FloatingInputProps } from "../../../ui/fields/FloatingInput";
import { PickedInput } from "../../../ui/fields/PickedInput";
import { type BankNumber, bankNumbers, digits, type PayeeField, payeeName, payeePatronymic } from "./payee";
import { enter, mark, type PayeeEntry, payees } from "./payees";
import { Residence } from "./Residence";

/**
 * `value` and `onInput` are left out because Input ties them to the entry itself. `name` does
 * three jobs: it is the key in the payee, the key of the message in `wrong`, and the element's id,
 * by which submit.ts scrolls to a faulty field.
 */
type InputProps = { entry: PayeeEntry; name: PayeeField } & Omit<FloatingInputProps, "value" | "onInput">;

/** The browser is told to remember none of them. */
const Input = ({ entry, name, field, ...input }: InputProps) => (
  <FloatingInput
    required
    value={entry.payee.value[name]}
    wrong={entry.wrong.value[name]}
    onInput={(value) => enter(entry, name, value)}
    field={{ id: name, autocomplete: "off", ...field }}
    {...input}
  />
);

const keypad = { inputMode: "numeric" } as const;

/**
 * Length and messages come from `bankNumbers`, which checkPayeeDetails uses too, so the field and
 * the final check agree. Leaving an account of 19 digits marks it as short; with 20 the mark is
 * taken away.
 */
function BankNumberInput({ entry, name, label }: { entry: PayeeEntry; name: BankNumber; label: string }) {
  // Renamed to `length`, since `digits` is the imported filter that the field needs below.
  const { digits: length, empty, short } = bankNumbers[name];
  return (
    <Input
      entry={entry}
      name={name}
      label={label}
      placeholder={empty}
      filter={digits}
      onLeave={(value) => mark(entry, name, value.length === length ? undefined : short)}
      field={keypad}
    />
  );
}

/**
 * The fields stand in the order of the BANK_TRANSFER rules, so the first fault reported is also
 * the topmost one here.
 */
const Bank = ({ entry }: { entry: PayeeEntry }) => (
  <>
    <Input entry={entry} name="bank" label={t.BankName} placeholder={t.enter_bank_name} />
    <BankNumberInput entry={entry} name="bankAccount" label={t.BankAccount} />
    <BankNumberInput entry={entry} name="identificationCode" label={t.BIC} />
    <BankNumberInput entry={entry} name="correspondingAccount" label={t.CorrespondingAccount} />
  </>
);

/**
 * The entry keeps the day as "YYYY-MM-DD", which collectPayeeDetails relies on. Only the display
 * is turned round: "2019-03-05" shows as "05-03-2019", and an empty day stays empty.
 */
function IssueDate({ entry }: { entry: PayeeEntry }) {
  const pick = async () => {
    // Worked out at every tap, so a page left open past midnight doesn't keep yesterday as its
    // latest day.
    const today = writeDate(new Date(), "YYYY-MM-DD");
    const day = await app.pickDate({
      title: fixed.date,
      ok: t.confirm,
      cancel: t.cancel,
      from: "1900-01-01",
      to: today,
    });
    // Without an answer the old day and its message stay. A picked day goes through `enter`, which
    // also clears the message.
    if (day) enter(entry, "passportDate", day);
  };
  return (
    <PickedInput
      id="passportDate"
      label={t.Date_of_issue}
      value={entry.payee.value.passportDate.split("-").reverse().join("-")}
      wrong={entry.wrong.value.passportDate}
      onPick={pick}
    />
  );
}

/**
 * Residence takes no entry: the address is kept once for both tabs, in residence.ts, and
 * checkPayeeDetails has no rule for it.
 */
const Passport = ({ entry }: { entry: PayeeEntry }) => (
  <>
    <h2 class="heading">{t.PassportDetail}</h2>
    <Input entry={entry} name="seriesNo" label={t.Series} placeholder={t.enter_series} filter={digits} field={keypad} />
    <Input
      entry={entry}
      name="passportNumber"
      label={t.Number}
      placeholder={t.enter_Number}
      filter={digits}
      field={keypad}
    />
    <Input entry={entry} name="passportPlace" label={t.Place_of_issue} placeholder={t.enter_place_issue} />
    <IssueDate entry={entry} />
    <Residence />
  </>
);

/** `complaint` is said when something was dropped, but for the blank that keyboards put after a word. */
const nameFilter = (complaint: string | false, read: typeof payeeName) => (typed: string) => {
  const kept = read(typed);
  // "Анна Мария" has 10 characters and keeps 9, so the complaint is shown. "Анна " is 4 once
  // trimmed and keeps 4, so nothing is said.
  if (complaint && kept.length < typed.trim().length) app.toast(complaint);
  return kept;
};

/**
 * A surname or first name loses its unfit characters silently on the return tab and with a message
 * on the refund tab; the patronymic has a message on both. The email is the one optional field
 * here, and the phone is checked only for being filled in.
 */
function Holder({ entry, kind }: { entry: PayeeEntry; kind: ClaimKind }) {
  const name = nameFilter(kind === "refund" && fixed.cyrillic_only, payeeName);
  return (
    <>
      <h2 class="heading">{t.Name_account_holder}</h2>
      <Input entry={entry} name="lastName" label={t.Surname} filter={name} />
      <Input entry={entry} name="firstName" label={t.Name} filter={name} />
      <Input
        entry={entry}
        name="middleName"
        label={t.MiddleName}
        hint={fixed.no_middle_name_hint}
        filter={nameFilter(fixed.no_middle_name, payeePatronymic)}
      />
      <Input
        entry={entry}
        name="contactPhone"
        label={t.ContactNo}
        placeholder={t.enter_contact_no}
        field={{ inputMode: "tel" }}
      />
      <Input
        entry={entry}
        name="email"
        label={t.Email}
        placeholder={t.enter_Email_Address}
        required={false}
        field={{ inputMode: "email", autocapitalize: "none" }}
      />
    </>
  );
}

/**
 * The tab's kind picks the entry, so the two tabs never share what was typed. Switching the method
 * replaces `refundMethod` alone: the fields of the other method disappear from view but keep their
 * values, and a switch back shows them again.
 */
export function PayeeForm({ kind }: { kind: ClaimKind }) {
  const entry = payees[kind];
  const byPost = entry.payee.value.refundMethod === "POSTAL_TRANSFER";
  const switchMethod = () => {
    entry.payee.value = { ...entry.payee.value, refundMethod: byPost ? "BANK_TRANSFER" : "POSTAL_TRANSFER" };
  };
  return (
    <>
      <section class="card payee">
        <p class="caveat quiet">{t.caveat_note}</p>
        <label class="by-post">
          <input type="checkbox" checked={byPost} onChange={switchMethod} />
          {t.bankAccountNote}
        </label>
        {byPost ? <Passport entry={entry} /> : <Bank entry={entry} />}
      </section>
      <section class="card payee">
        <Holder entry={entry} kind={kind} />
      </section>
    </>
  );
}
