/** Who receives the order at its point. They start as the person of the home address. */
import { computed } from "@preact/signals";
import { order } from "../../../shop/checkout/confirmation/confirmation";
import { joinName, type Person, phonePrefix, splitName } from "../../../shop/checkout/person/person";
import { personFields } from "../../../shop/checkout/person/personFields";
import { partOf } from "../../../shop/checkout/tempOrders/readOrders";
import { atPoint, home } from "../homeAddress";
import { handlPhone } from "./updates";

export const recipientFields = personFields();

let recipient: Person = { lastName: "", firstName: "", middleName: "", phone: "" };

/** As they were last given in full; what is half typed is not sent. */
export const lastRecipient = (): Person => recipient;

function take(person: Person): void {
  recipient = person;
  recipientFields.fill({ ...person, phone: person.phone || phonePrefix });
}

/** False, and the first fault is marked, while the fields are not as they must be. */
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

/** Whether the order has the recipient that was last given. */
export const recipientStored = (): boolean => written(personOfOrder()) === written(recipient);

/** An order's own recipient fills the fields once, as it comes: later readings must not undo what is being typed. */
export function followPerson(): void {
  computed(() => written(personOfHome()) ?? atPoint.value).subscribe(() => {
    const [ofHome, ofOrder] = [personOfHome(), personOfOrder()];
    if (ofHome) take(ofHome);
    // An order that names nobody leaves the names as they were.
    else if (ofOrder) take(joinName(ofOrder) ? ofOrder : { ...recipient, phone: ofOrder.phone });
  });
}
