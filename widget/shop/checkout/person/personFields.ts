/** The state of a person's form: what is typed and which field is faulty. `PersonForm` draws it. */
import { batch, type ReadonlySignal, signal } from "@preact/signals";
import { checkPerson, type Person, type PersonFault, phonePrefix, withoutBlanks } from "./person";

export interface PersonFields {
  typed: ReadonlySignal<Person>;
  fault: ReadonlySignal<PersonFault | undefined>;
  /** Sets these fields, and clears the error mark if it is on one of them. */
  fill(values: Partial<Person>): void;
  /** For when the phone field gets the focus: an empty one starts with "+7". */
  startNumber(): void;
  /** Gives the person, ready to be stored. If a field is faulty, marks it and gives nothing. */
  check(): Person | undefined;
}

export function personFields(): PersonFields {
  const typed = signal<Person>({ lastName: "", firstName: "", middleName: "", phone: phonePrefix });
  const fault = signal<PersonFault>();
  return {
    typed,
    fault,
    fill: (values) =>
      batch(() => {
        typed.value = { ...typed.peek(), ...values };
        const marked = fault.peek()?.field;
        if (marked && marked in values) fault.value = undefined;
      }),
    startNumber() {
      if (!typed.peek().phone) typed.value = { ...typed.peek(), phone: phonePrefix };
    },
    check() {
      const found = checkPerson(typed.peek());
      fault.value = found;
      if (found?.field === "phone" && found.why === "invalid") typed.value = { ...typed.peek(), phone: phonePrefix };
      return found ? undefined : withoutBlanks(typed.peek());
    },
  };
}
