/** An address as a form sends it. */
import { refuse } from "../call";
import type { Sent } from "../sent";
import type { Address } from "../world";

/** The forms say in a word that a part is missing. */
const known = (form: Sent, name: string): string => (form.text(name) === "null" ? "" : form.text(name).trim());

export function refusalOf(form: Sent): Response | undefined {
  if (!known(form, "streetName")) return refuse("UR_ADD_002", "Укажите улицу.");
  if (!/^\d*$/.test(form.text("fixednumber"))) return refuse("UR_ADD_003", "Неверный номер домашнего телефона.");
  if (!/^\+7\d{10}$/.test(form.text("mobilenumber"))) return refuse("UR_MOBILE_02", "Неверный номер телефона.");
  if (!["lastName", "firstName", "state"].every((name) => known(form, name))) {
    return refuse("REQUEST_ERROR_01", "Укажите получателя и регион.");
  }
  return undefined;
}

/**
 * Ids of street and house stay where the form sends none. A line that it doesn't send goes, or it would be shown in
 * place of the new address; a position outlives only an unchanged line.
 */
export function sentAddress(form: Sent, before?: Address): Omit<Address, "id" | "customer" | "isDefault"> {
  const part = (id: string, name: string, kept = "") => ({
    id: form.has(id) ? known(form, id) : kept,
    name: known(form, name),
  });
  const line = form.text("detailAddress") || undefined;
  const unmoved = line !== undefined && line === before?.line ? before : undefined;
  return {
    lastName: form.text("lastName"),
    firstName: form.text("firstName"),
    middleName: form.text("middleName"),
    phone: form.text("mobilenumber"),
    landline: { area: form.text("areaCode"), number: form.text("fixednumber") },
    province: part("state", "provinceName"),
    city: part("city", "cityName"),
    district: { id: "", name: "" },
    street: part("street", "streetName", before?.street.id),
    building: part("building", "buildingName", before?.building.id),
    flat: form.text("address"),
    line,
    zip: form.text("zipcode"),
    kladr: known(form, "cityKladrId"),
    fiasLevel: known(form, "fiasLevel"),
    latitude: form.text("latitude") || (unmoved?.latitude ?? ""),
    longitude: form.text("longitude") || (unmoved?.longitude ?? ""),
  };
}
