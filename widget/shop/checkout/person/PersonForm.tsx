/*
 * Draws the recipient's card from the two signals of `PersonFields`. Typing goes through `fill`,
 * the changed signal redraws the card, and a fault found by `check` shows as a text under its
 * field. `leadToFault` reads the same fault, so `check` has to run before it.
 */
import { t as own } from "../../../script/texts/fixed/checkout";
import { ScrollToControl } from "../../../ui/fields/ScrollToControl";
import { ContactPhone } from "../../account/ContactPhone";
import { NameInput } from "./NameInput";
import type { Person, PersonFault } from "./person";
import type { PersonFields } from "./personFields";

interface PersonTexts {
  pickup_info: string;
  pickup_person: string;
  pickup_firstname: string;
  pickup_mname: string;
  contact: string;
  phone_can_not_null: string;
  phone_invalid: string;
}

interface PersonFormProps {
  fields: PersonFields;
  t: PersonTexts;
  /** The customer has left one of the fields. */
  onLeave?: (() => void) | undefined;
}

/**
 * "empty" is reported for the last name, the first name and the phone only, so a middle name never
 * gets past the "invalid" line.
 */
function message({ field, why }: PersonFault, t: PersonTexts): string {
  if (field === "phone") return why === "empty" ? t.phone_can_not_null : t.phone_invalid;
  if (why === "invalid") return own.special_characters;
  return field === "lastName" ? own.last_name_empty : own.first_name_empty;
}

/**
 * Inputs and `leadToFault` have to build the same id, such as "person-lastName", or the scrolling
 * finds no field.
 */
const idOf = (field: keyof Person) => `person-${field}`;

/** Scrolls to the faulty field and focuses it. */
export function leadToFault({ fault }: PersonFields): void {
  ScrollToControl(idOf(fault.peek()?.field ?? "lastName"));
}

/** The card in which the customer names who receives the order. */
export function PersonForm({ fields, t, onLeave }: PersonFormProps) {
  // Reading `.value` while drawing subscribes the card to the signal; `peek` would leave it stale.
  const typed = fields.typed.value;
  const fault = fields.fault.value;
  const bound = (field: keyof Person) => ({
    value: typed[field],
    wrong: fault?.field === field ? message(fault, t) : undefined,
    onInput: (value: string) => fields.fill({ [field]: value }),
    onLeave,
  });
  const name = (field: keyof Person, label: string, autocomplete: string) => (
    <NameInput
      {...bound(field)}
      label={label}
      onLeave={(value) => {
        // `cyrillic` leaves a blank at the end, so "Анна " becomes "Анна" here. Trimming comes
        // before `onLeave`: that may run `check`, and a later `fill` would wipe a fresh mark from
        // this field.
        if (value !== value.trim()) fields.fill({ [field]: value.trim() });
        onLeave?.();
      }}
      field={{ id: idOf(field), autocomplete, autocapitalize: "words" }}
    />
  );
  return (
    <section class="card">
      <h2 class="heading">{t.pickup_info}</h2>
      {name("lastName", t.pickup_person, "family-name")}
      {name("firstName", t.pickup_firstname, "given-name")}
      {name("middleName", t.pickup_mname, "additional-name")}
      <ContactPhone {...bound("phone")} label={t.contact} field={{ id: idOf("phone"), onFocus: fields.startNumber }} />
    </section>
  );
}
