/** What the host's panel asks: the world as the back office sees it, and its hand in it. */
import type { PanelOrder, PanelRequests, PanelState } from "../../panel";
import { panelRecords, refundableLines, takeRecordStep } from "../aftersales/backOffice";
import { bornWorld } from "../birth";
import type { Call, Handler } from "../call";
import { dueBalances } from "../checkout/balance/due";
import { age } from "../clock";
import { customerByPhone, phoneOf, signIn } from "../customers/session";
import { deliverCodes, sentCodes } from "../member/phones";
import { pay } from "../orders/life";
import { openSteps, takeStep } from "../orders/steps";
import { type Order, roubles, type World } from "../world";
import { change } from "./change";

/**
 * Serves the panel by reading the whole world into one state and by passing each action on to the
 * module that owns it. Actions change the world in place and mostly answer with an empty object,
 * so the panel sees their effect when it asks for the state again. A thing that is not found, or a
 * step that is not open, gives a 404.
 */
const done = (): Response => Response.json({});
const unknown = (): Response => Response.json({}, { status: 404 });

const panelOrder = (world: World, order: Order): PanelOrder => {
  // Only an unpaid order has an amount due and a payByAt; for others the amount is 0 and the field
  // is absent.
  const due = order.status === "UNPAID";
  return {
    id: order.id,
    customer: phoneOf(world, order.customer),
    status: order.status,
    steps: openSteps(order),
    due: due ? roubles(order.price.account) : 0,
    ...(due && { payByAt: order.payByAt }),
  };
};

/**
 * Replacement orders are left out. The rest come last-added first, and reverse works on the new
 * array from map, so world.orders keeps its order.
 */
const state = ({ world, now }: Call): PanelState => ({
  customers: world.customers.map(({ phone, name, member }) => ({ phone, name, member })),
  codes: sentCodes(world),
  orders: world.orders
    .filter((order) => !order.replacementFor)
    .map((order) => panelOrder(world, order))
    .reverse(),
  records: panelRecords(world, now),
  refundable: refundableLines(world),
  balances: dueBalances(world, now),
  switches: world.switches,
  outages: world.outages,
});

export const panelHandlers: Record<"state" | keyof PanelRequests, Handler> = {
  state: (call) => Response.json(state(call)),

  token: ({ world, body }) => {
    const customer = customerByPhone(world, body.text("phone"));
    return customer ? Response.json({ ...signIn(customer), member: customer.member }) : unknown();
  },

  sms: ({ world }) => Response.json(deliverCodes(world)),

  pay: ({ world, now, body }) => {
    const ids = body.list("orderIds").map((id) => id.asText());
    const orders = world.orders.filter(({ id }) => ids.includes(id));
    // Without the paid flag nothing is paid, yet the answer is the same. Ids that match no order
    // are passed over.
    if (body.flag("paid")) for (const order of orders) pay(world, order, now);
    return done();
  },

  step: ({ world, now, body }) => {
    const [id, step] = [body.text("id"), body.text("step")];
    const order = world.orders.find((one) => one.id === id);
    // An id that is no order's is tried as an aftersales record. A closed step of a found order
    // does not fall through to the records.
    return (order ? takeStep(world, order, step, now) : takeRecordStep(world, id, step, now)) ? done() : unknown();
  },

  change: ({ world, now, body }) => (change(world, body, now) ? done() : unknown()),

  age: ({ world, body }) => {
    age(world, body.number("ms"));
    return done();
  },

  reset: ({ world, now }) => {
    // The world object itself stays and only its fields are replaced, so code that already holds
    // it sees the new state.
    Object.assign(world, bornWorld(now));
    return done();
  },
};
