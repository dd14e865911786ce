/** A new world, as the catalogue's rows and the topics' own rows tell it; its dates are relative to its birth. */
import { bornGoods } from "../catalogue/goods";
import { bornPromotions } from "../catalogue/promotions";
import { provinces, towns } from "./places/gazetteer";
import { stores } from "./places/stores";
import type { World } from "./world";

export function bornWorld(now: number): World {
  return {
    bornAt: now,
    lastId: 7_000_000_000,
    ...bornGoods(now),
    promotions: bornPromotions(now),
    provinces: structuredClone(provinces),
    towns: structuredClone(towns),
    stores: structuredClone(stores),
    customers: [],
    addresses: [],
    couponKinds: [],
    coupons: [],
    promoCodes: [],
    cart: [],
    tempOrders: [],
    orders: [],
    outages: { busy: "", suggestions: false, stock: false, slow: false },
  };
}
