/** Who collects an order from a store: the form's fields, and how they are stored with the order. */
import { computed } from "@preact/signals";
import type { TempOrder } from "../../../records/checkout";
import { app } from "../../../script/app";
import { oneAtATime } from "../../../script/oneAtATime";
import { t } from "../../../script/texts/ru_RU/order_details_zt";
import { order, stored } from "../confirmation/confirmation";
import { partOf } from "../tempOrders/readOrders";
import { leadToFault } from "./PersonForm";
import { joinName, type Person, phonePrefix, splitName } from "./person";
import { personFields } from "./personFields";

export const fields = personFields();

function storedPerson(shown: TempOrder): Person {
  const { userName, userPhone } = partOf(shown);
  return { ...splitName(userName), phone: userPhone };
}

function isStored(person: Person, shown: TempOrder): boolean {
  const held = storedPerson(shown);
  return (["lastName", "firstName", "middleName", "phone"] as const).every((field) => person[field] === held[field]);
}

/** Fills the fields once, when the order has come: a later reading must not undo what the customer has typed. */
export function showPerson(): void {
  computed(() => order.value?.tempId).subscribe(() => {
    const shown = order.peek();
    if (shown) fields.fill(storedPerson(shown));
  });
}

export function saveOnLeave(): void {
  const shown = order.peek();
  const person = fields.check();
  if (shown && person) stored.setPerson(shown, person, "silently");
}

/**
 * Stores the person in the fields unless the order has them already. False if a field is faulty or the write failed.
 */
export async function personSaved(shown: TempOrder): Promise<boolean> {
  const person = fields.check();
  if (person) return isStored(person, shown) || stored.setPerson(shown, person);
  leadToFault(fields);
  return false;
}

/**
 * The bar's button where a checkout opened the page: stores a changed person, tells the checkout and closes the page.
 */
export const confirmPerson = oneAtATime(async () => {
  if ((await stored.settled()) && (await handOver())) app.close();
});

async function handOver(): Promise<boolean> {
  const shown = order.peek();
  const typed = fields.typed.peek();
  if (shown?.distribution !== "PICKUP" || isStored(typed, shown)) return true;
  if (!typed.lastName || !typed.firstName || !typed.phone) {
    // At the bottom, so as not to hide the empty field, which is scrolled to the middle.
    app.toast(t.input_consignee_and_contact, { place: "bottom" });
  }
  const person = fields.check();
  if (!person) leadToFault(fields);
  if (!person || !(await stored.setPerson(shown, person))) return false;
  app.events.send("pickupInfo", {
    pname: joinName(person),
    lname: person.lastName,
    fname: person.firstName,
    mname: person.middleName,
    uPhone: person.phone,
    nationalCode: partOf(shown).nationalCode || phonePrefix,
    orderId: shown.tempId,
  });
  return true;
}
