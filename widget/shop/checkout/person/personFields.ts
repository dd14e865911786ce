/** What stands in the fields of a person, and what must be mended there. `PersonForm` draws it. */
import { batch, type ReadonlySignal, signal } from "@preact/signals";
import { checkPerson, type Person, type PersonFault, phonePrefix, withoutBlanks } from "./person";

export interface PersonFields {
  typed: ReadonlySignal<Person>;
  fault: ReadonlySignal<PersonFault | undefined>;
  /** Puts values in, as the customer or the order does. */
  fill(values: Partial<Person>): void;
  /** A number is typed behind its "+7". */
  startNumber(): void;
  /** The person as orders store it; or nothing, and the first fault is marked. */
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
      if (!typed.peek().phone.startsWith(phonePrefix)) typed.value = { ...typed.peek(), phone: phonePrefix };
    },
    check() {
      const found = checkPerson(typed.peek());
      fault.value = found;
      if (found?.field === "phone" && found.why === "invalid") typed.value = { ...typed.peek(), phone: phonePrefix };
      return found ? undefined : withoutBlanks(typed.peek());
    },
  };
}
