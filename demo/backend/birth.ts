/** A new world, as the catalogue's rows and the topics' own rows tell it; its dates are relative to its birth. */
import { bornGoods } from "../catalogue/goods";
import { bornPromotions } from "../catalogue/promotions";
import { addAnnasRecords } from "./aftersales/rows";
import { cart } from "./cart/rows";
import { bornCoupons } from "./customers/couponKinds";
import { bornPeople } from "./customers/people";
import { addAnnasOrders } from "./orders/rows";
import { provinces, towns } from "./places/gazetteer";
import { stores } from "./places/stores";
import { bornReviews } from "./reviews/rows";
import type { World } from "./world";

export function bornWorld(now: number): World {
  const goods = bornGoods(now);
  const world: World = {
    bornAt: now,
    lastId: 7_000_000_000,
    ...goods,
    ...bornReviews(goods.skus, now),
    promotions: bornPromotions(now),
    provinces,
    towns,
    stores,
    ...bornPeople(now),
    phoneChecks: [],
    ...bornCoupons(now),
    cart,
    tempOrders: [],
    orders: [],
    claims: [],
    exchanges: [],
    uploads: {},
    outages: { busy: "", suggestions: false, stock: false, slow: false, keepsPlaced: false },
  };
  addAnnasOrders(world, now);
  addAnnasRecords(world, now);
  // The rows share parts with one another and with other worlds; as text they don't.
  return JSON.parse(JSON.stringify(world));
}
