/** Who delivers, how fast and for how much. */
import type { CarrierOption, PayMethod } from "../../../widget/records/checkout";
import { townOf } from "../places/gazetteer";
import { fee } from "../price";
import { type CarrierCode, roubles, type World } from "../world";

/** First and last day, counted from today. */
const days: Record<CarrierCode, [number, number]> = { DPD: [2, 4], BOXBERRY: [3, 6], RUPOST: [5, 12] };

/**
 * A town that isn't known has no carriers, so callers get an empty list and need no check.
 */
export const carriersTo = (world: World, town: string): CarrierCode[] => townOf(world, town)?.carriers ?? [];

interface Asked {
  town: string;
  payMethod: PayMethod;
  templates: string[];
}

/**
 * Gives one option for each carrier of the town, in the town's own order. The fee depends on the
 * payment method and on the freight templates of the goods, so the options must be asked for again
 * when either changes.
 */
export const carrierOptions = (world: World, { town, payMethod, templates }: Asked): CarrierOption[] =>
  carriersTo(world, town).map((carrier) => {
    const [minDeliveryDay, maxDeliveryDay] = days[carrier];
    const price = roubles(fee(world, { region: town, payMethod, carrier, templates }));
    return { expressCompany: carrier, price, minDeliveryDay, maxDeliveryDay };
  });
