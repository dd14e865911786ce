/** Whom the app may ask for a rating. These replies speak through `msgCode`, and never ask for a sign-in. */

import { day } from "../../durations";
import type { Handlers } from "../call";
import { flag } from "../world";

const says = (yes: boolean) => Response.json({ success: true, resp: [], msg: "", msgCode: flag(yes), total: 0 });

export const ratingHandlers: Handlers = {
  selectAppOrder: ({ world, now, customer }) =>
    says(world.orders.some((order) => order.customer === customer?.id && now - order.placedAt < 30 * day)),

  selectAppIsOpenScoreWindow: ({ now, customer }) =>
    says(customer?.ratingAskedAt !== undefined && now - customer.ratingAskedAt < 90 * day),

  addAppIsOpenScoreWindow: ({ now, customer }) => {
    if (customer) customer.ratingAskedAt = now;
    return says(customer !== undefined);
  },
};
