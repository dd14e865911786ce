/**
 * Changes one fact of the world, so that a screen can meet what it refuses, warns of or greys. Amounts are roubles.
 *
 * | what | id | to |
 * |---|---|---|
 * | stock | SKU for the warehouse, or SKU@store | pieces |
 * | price | SKU | amount |
 * | limit | SKU | pieces; 0 for none |
 * | state | product code | "LIST", "DELIST", ... or "INACTIVE" |
 * | pickup, cash | product code | whether it can be collected in a store, or paid on delivery |
 * | promotion | id | whether it runs |
 * | coupon | id | whether its kind is still in date |
 * | bundle | id | pieces to buy together |
 * | store | code | "OPEN", "NO_PICKUP" or "SUSPENDED" |
 * | fee | province | delivery fee |
 * | blocked | phone of a customer | whether they may not order |
 * | switch | name in the switch file | text |
 * | outage | name | as `Outages` has it |
 */
import type { ProductApproval } from "../../../widget/records/goods";
import { customerByPhone } from "../customers/session";
import type { Sent } from "../sent";
import { setPieces, warehouse } from "../stock";
import { kopecks, productOf, skuOf, storeOf, type World } from "../world";

const approvals: ProductApproval[] = ["LIST", "AUTOLIST", "BE_GOING_TO_LIST", "DELIST", "AUTODELIST", "WAITINGLIST"];
const month = 30 * 24 * 60 * 60_000;

/** Gives the fact its new value; undefined when there is no such thing. */
type Change = (world: World, id: string, to: Sent, now: number) => object | undefined;

const assign = <T extends object>(entity: T | undefined, facts: Partial<T>): T | undefined =>
  entity && Object.assign(entity, facts);

const changes: Record<string, Change> = {
  stock: (world, id, to) => {
    const [sku = "", place = warehouse] = id.split("@");
    if (!skuOf(world, sku)) return undefined;
    setPieces(world, sku, place, to.asNumber());
    return world.stock;
  },
  price: (world, id, to) => assign(skuOf(world, id), { price: kopecks(to.asNumber()) }),
  limit: (world, id, to) => assign(skuOf(world, id), { limit: to.asNumber() }),
  state: (world, id, to) => {
    const state = approvals.find((approval) => approval === to.asText());
    return assign(productOf(world, id), state ? { state, inactive: false } : { inactive: true });
  },
  pickup: (world, id, to) => assign(productOf(world, id), { pickup: to.asFlag() }),
  cash: (world, id, to) => assign(productOf(world, id), { cash: to.asFlag() }),
  promotion: (world, id, to, now) =>
    assign(
      world.promotions.find((promotion) => promotion.id === id),
      { toAt: to.asFlag() ? now + month : now },
    ),
  coupon: (world, id, to, now) => {
    const kind = world.coupons.find((coupon) => coupon.id === id)?.kind;
    return assign(
      world.couponKinds.find((one) => one.id === kind),
      { toAt: to.asFlag() ? now + month : now },
    );
  },
  bundle: (world, id, to) =>
    assign(
      world.bundles.find((bundle) => bundle.id === id),
      { number: to.asNumber() },
    ),
  store: (world, id, to) =>
    assign(storeOf(world, id), { pickup: to.asText() !== "NO_PICKUP", suspended: to.asText() === "SUSPENDED" }),
  fee: (world, id, to) =>
    assign(
      world.provinces.find((province) => province.id === id),
      { fee: kopecks(to.asNumber()) },
    ),
  blocked: (world, id, to) => assign(customerByPhone(world, id), { blocked: to.asFlag() }),
  switch: ({ switches }, id, to) => (Object.hasOwn(switches, id) ? assign(switches, { [id]: to.asText() }) : undefined),
  outage: ({ outages }, id, to) => {
    if (!Object.hasOwn(outages, id)) return undefined;
    if (id !== "busy") return assign(outages, { [id]: to.asFlag() });
    const text = to.asText();
    return assign(outages, { busy: text === "header" || text === "status" ? text : "" });
  },
};

export const change = (world: World, sent: Sent, now: number): boolean =>
  changes[sent.text("what")]?.(world, sent.text("id"), sent.get("to"), now) !== undefined;
