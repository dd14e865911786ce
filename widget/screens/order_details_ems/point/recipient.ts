/** Who receives the order at its pick-up point. The form starts with the person of the home address. */
import { computed } from "@preact/signals";
import { order } from "../../../shop/checkout/confirmation/confirmation";
import { isSamePerson, joinName, type Person, phonePrefix, splitName } from "../../../shop/checkout/person/person";
import { personFields } from "../../../shop/checkout/person/personFields";
import { partOf } from "../../../shop/checkout/tempOrders/readOrders";
import { atPoint, home } from "../homeAddress";
import { handlPhone } from "./updates";

export const recipientFields = personFields();

let recipient: Person = { lastName: "", firstName: "", middleName: "", phone: "" };

/** The last recipient that passed the check: a half-typed one is never sent. */
export const lastRecipient = (): Person => recipient;

function take(person: Person): void {
  recipient = person;
  recipientFields.fill({ ...person, phone: person.phone || phonePrefix });
}

/** Checks the fields and remembers a valid recipient. Otherwise marks the first faulty field and gives false. */
export function checkRecipient(): boolean {
  const person = recipientFields.check();
  if (person) recipient = person;
  return person !== undefined;
}

function personOfHome(): Person | undefined {
  const address = home.value;
  if (!address) return undefined;
  const { lastName, firstName, middleName, userPhone, fixPhone } = address;
  const names = { lastName: lastName ?? "", firstName: firstName ?? "", middleName: middleName ?? "" };
  return { ...names, phone: handlPhone(userPhone || fixPhone || "") };
}

function personOfOrder(): Person | undefined {
  const shown = order.value;
  if (!shown || !atPoint.value) return undefined;
  const { userName, userPhone } = partOf(shown);
  return { ...splitName(userName), phone: handlPhone(userPhone) };
}

const written = (person: Person | undefined) => person && `${joinName(person)} ${person.phone}`;

/** Whether the order already holds the last valid recipient. */
export const recipientStored = (): boolean => written(personOfOrder()) === written(recipient);

/**
 * Fills the fields when the home address's person changes, and once when the order turns out to go to a point. Other
 * readings must not undo what is being typed. Nor does a recipient who is somebody else change with the home address.
 */
export function followPerson(): void {
  let before = recipient;
  computed(() => written(personOfHome()) ?? atPoint.value).subscribe(() => {
    const [ofHome, ofOrder] = [personOfHome(), personOfOrder()];
    if (ofHome) {
      if (!joinName(recipient) || isSamePerson(recipient, before)) take(ofHome);
      before = ofHome;
    }
    // If the order has no name, the names in the fields stay.
    else if (ofOrder) take(joinName(ofOrder) ? ofOrder : { ...recipient, phone: ofOrder.phone });
  });
}
