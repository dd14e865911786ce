/** Which carriers an order can choose from, and when they would come. */
import type { CarrierOption, PayMethod, TempOrder, TempSubOrder } from "../../../records/checkout";
import { filled } from "../../../script/backend/filled";
import { formatDate, writeDate } from "../../../script/formats";
import { known } from "../../addresses/addressLine";

const blankCarrier: CarrierOption = {
  expressCompany: "",
  price: Number.NaN,
  minDeliveryDay: Number.NaN,
  maxDeliveryDay: Number.NaN,
};

/** Leaves out a carrier that lacks its code, its price or its days. */
export function readCarriers(sent: unknown): CarrierOption[] {
  return filled([blankCarrier], sent).filter(
    ({ expressCompany, price, minDeliveryDay, maxDeliveryDay }) =>
      expressCompany && ![price, minDeliveryDay, maxDeliveryDay].some(Number.isNaN),
  );
}

/** The moment that many days from now, in the device's time zone, without milliseconds. */
export function carrierDay(days: number, now: number): number {
  const date = new Date(now);
  date.setDate(date.getDate() + days);
  return date.setMilliseconds(0);
}

/** "02.01.2025 - 04.01.2025" */
export function carrierDates({ minDeliveryDay, maxDeliveryDay }: CarrierOption, now: number): string {
  const day = (days: number) => writeDate(new Date(carrierDay(days, now)), "DD.MM.YYYY");
  return `${day(minDeliveryDay)} - ${day(maxDeliveryDay)}`;
}

/** The days that are stored with an order, written the same way; "" when it has none. */
export function plannedDates({ planMinDeliveryDate: from, planMaxDeliveryDate: to }: TempSubOrder): string {
  return from ? [from, to].map((day) => formatDate(day || from, "DD.MM.YYYY")).join(" - ") : "";
}

/** What the carriers have to know of a home address; "" for what nobody knows. */
export type Destination = Record<"city" | "zipcode" | "cityKladrId", string>;

/** An order's own address may lack parts of it, which are then taken from the address book's record. */
export function destinationAt(own: Partial<Destination>, inBook: Partial<Destination> = {}): Destination {
  const part = (name: keyof Destination) => known(own[name]) || known(inBook[name]);
  return { city: part("city"), zipcode: part("zipcode"), cityKladrId: part("cityKladrId") };
}

/** A key for where an order goes. A carrier is stored with the postcode, so it is valid only for the same key. */
export const destinationOf = ({ addressId, address }: TempSubOrder): string =>
  [addressId, address.code, address.city, address.zipcode].join();

export const deliveredFree = (order: TempOrder): boolean =>
  order.activities.some(({ isFreeExpressActivity }) => isFreeExpressActivity === "Y");

/** This carrier doesn't deliver shoes that are paid on delivery. */
const noShoesForCash = "DPD";

/** The carriers for this order: without those that won't take it, and at no cost if a promotion makes delivery free. */
export function offeredCarriers(options: CarrierOption[], order: TempOrder, payMethod: PayMethod): CarrierOption[] {
  const free = deliveredFree(order);
  const shoes = order.orders.some(({ products }) =>
    products.some(({ summaryInfo }) => summaryInfo.isShoesFlag === "Y"),
  );
  return options
    .filter(({ expressCompany }) => !(shoes && payMethod === "cash" && expressCompany === noShoesForCash))
    .map((option) => (free ? { ...option, price: 0 } : option));
}
