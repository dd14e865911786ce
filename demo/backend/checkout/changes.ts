/** What the customer settles while an order is being confirmed. */
import type { PayMethod } from "../../../widget/records/checkout";
import { answer, refuse } from "../call";
import { addressOf } from "../customers/addresses";
import { pointOf } from "../places/pickPoints";
import { price } from "../price";
import type { Sent } from "../sent";
import { type Customer, type Person, roubles, type TempOrder, type World } from "../world";
import { balancePrice } from "./balance/price";
import { carriersTo } from "./carriers";
import { isPrepaidOnly, parcelOf, regionOf } from "./parcel";
import { sentToPoint } from "./toPoint";

/**
 * Anything but "cash", an empty text too, counts as online payment.
 */
export const readPayMethod = (sent: Sent): PayMethod => (sent.text("payMethod") === "cash" ? "cash" : "online");

/** Payment method and, for a home order, its carrier. Gives back a refusal. */
export function changeDelivery(world: World, order: TempOrder, sent: Sent): Response | undefined {
  const payMethod = readPayMethod(sent);
  // All refusals come before the first write, so a refused change leaves the order as it was.
  if (payMethod === "cash" && isPrepaidOnly(world, order)) {
    return refuse("", "В заказе есть товар, доступный только по предоплате.");
  }
  if (payMethod === "cash" && order.point) return refuse("", "В пункте выдачи нельзя заплатить при получении.");
  // Store orders have no carrier, and an order to a point doesn't take one from this request.
  if (order.way.distribution !== "PICKUP" && !order.point) {
    const code = sent.text("planExpressCompany");
    const company = carriersTo(world, regionOf(order)).find((carrier) => carrier === code);
    // An empty code is no mistake: it passes here and clears the carrier below. Only a code that
    // names no carrier of the region is refused.
    if (code && !company) return refuse("", "Эта служба не доставляет по выбранному адресу.");
    order.carrier = company && {
      company,
      planFromAt: sent.number("planMinDeliveryDate"),
      planToAt: sent.number("planMaxDeliveryDate"),
      zip: sent.text("zipCode"),
      cityId: sent.text("dpdId"),
    };
  }
  order.payMethod = payMethod;
  return undefined;
}

function readPerson(contact: Sent): Person {
  // Reads a single text as surname, first name and middle name, split at white space. Missing
  // words become empty and words after the third are dropped. It serves only when the contact has
  // no separate `lastName`.
  const [lastName = "", firstName = "", middleName = ""] = contact.text("name").split(/\s+/);
  const names = contact.has("lastName")
    ? {
        lastName: contact.text("lastName"),
        firstName: contact.text("firstName"),
        middleName: contact.text("middleName"),
      }
    : { lastName, firstName, middleName };
  return { ...names, phone: contact.text("userPhone") };
}

/**
 * The order is changed only once the point is known to exist.
 */
function toPoint(order: TempOrder, sent: Sent, now: number): Response | undefined {
  const point = pointOf(sent.text("distributionId"));
  if (!point) return refuse("OD_ILLEGAL_DIS", "Такого пункта выдачи нет.");
  Object.assign(order, sentToPoint(point, readPerson(sent.get("contact")), now));
  return undefined;
}

/** Who has no address yet may leave a point all the same. */
function toHome(world: World, customer: Customer, order: TempOrder, sent: Sent): Response | undefined {
  const id = sent.text("distributionId");
  // An empty id passes only together with an explicit home delivery; the order then has neither
  // point nor address.
  const none = id === "" && sent.text("shipType") === "SHIP_TO_HOME";
  const home = addressOf(world, customer, id);
  if (!none && !home) return refuse("OD_ILLEGAL_DIS", "Такого адреса нет в адресной книге.");
  // Person and carrier belonged to the point, so they go with it. An order that was going to a
  // home keeps its carrier for the check below.
  if (order.point) Object.assign(order, { point: undefined, person: undefined, carrier: undefined });
  // A copy, so later edits in the address book don't reach into this order. It must be set before
  // the carriers are looked up, since the region is read from the order.
  order.home = structuredClone(home);
  const carriers = carriersTo(world, regionOf(order));
  if (order.carrier && !carriers.includes(order.carrier.company)) order.carrier = undefined;
  return undefined;
}

/** Where the order goes, or who collects it from its store. Gives back the new delivery fee. */
export function changeTarget(world: World, customer: Customer, order: TempOrder, sent: Sent, now: number): Response {
  // A store order has no fee, so only the collecting person changes. That person is also kept with
  // the customer under the store's id.
  if (order.way.distribution === "PICKUP") {
    order.person = readPerson(sent.get("contact"));
    customer.persons[order.way.store] = order.person;
    return answer([{ totalAmount: 0 }]);
  }
  const refused =
    sent.text("shipType") === "SHIP_TO_POINT" ? toPoint(order, sent, now) : toHome(world, customer, order, sent);
  if (refused) return refused;
  // Reads the fee after the change, so it is already the one for the new target. A balance has its
  // own pricing, which adds up the fees of its pre-sale orders.
  const { freight } = order.balanceOf
    ? balancePrice(world, customer, order, order.coupon, now)
    : price(world, parcelOf(world, customer, order), now);
  return answer([{ totalAmount: roubles(freight) }]);
}
