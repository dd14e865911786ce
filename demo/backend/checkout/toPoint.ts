/** A courier order that goes to a pick-up point. Its home address stays with it, for the way back. */
import type { TempSubOrder } from "../../../widget/records/checkout";
import { metresBetween } from "../../../widget/shop/location/metresBetween";
import { day } from "../../durations";
import { fullName } from "../customers/addresses";
import { type Point, pointOf } from "../places/pickPoints";
import type { Address, Order, Person, TempOrder } from "../world";

/** A point brings its own carrier and days. */
export const sentToPoint = (
  point: Point,
  person: Person,
  now: number,
): Pick<TempOrder, "point" | "person" | "carrier"> => ({
  point: point.id,
  person,
  carrier: { company: point.carrier, planFromAt: now + 2 * day, planToAt: now + 5 * day, zip: "", cityId: "" },
});

/** What the record of such an order says otherwise than that of a home order. */
export function pointPart({ point: id, person }: TempOrder, home: Address | undefined): Partial<TempSubOrder> {
  const point = pointOf(id);
  if (!point) return {};
  const [city = "", street = "", house = ""] = point.address.split(", ");
  const { latitude, longitude } = point;
  return {
    shipType: "SHIP_TO_POINT",
    addressId: point.id,
    originAddress: { addressId: home?.id ?? "" },
    userName: person ? fullName(person) : "",
    userPhone: person?.phone ?? "",
    address: {
      siteName: point.name,
      shipPointId: point.id,
      detailAddress: point.address,
      ...{ region: "", city, street, house, address: "", latitude, longitude },
      workTime: point.hours,
      ...(home?.latitude && { distance: Math.round(metresBetween(home, point)) }),
    },
  };
}

export function placedPoint(order: TempOrder): Order["point"] {
  const point = pointOf(order.point);
  return point && { id: point.id, name: point.name, address: point.address, hours: point.hours, phone: point.phone };
}
