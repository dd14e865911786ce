/** Where goods go back to. */
import type { ReturnStore, ReturnWarehouse } from "../../../widget/records/aftersales";
import type { Store } from "../world";

/**
 * A single warehouse takes in returns; its fields carry the same names that returnStore gives to a
 * shop's.
 */
export const returnWarehouse: ReturnWarehouse = {
  code: "BPL",
  displayName: "Склад интернет-магазина",
  address: "ул Складочная, д 1, стр 18",
  contactNumber: "+7 800 555-01-01",
};

/** Ids of its province and city. */
export const warehouseRegion = { state: "7700", city: "7701" };

/**
 * Takes only these four fields, so the store's other data, such as its pickup and suspension
 * flags, stays out of the result.
 */
export const returnStore = ({ name, address, phone, hours }: Store): ReturnStore => ({
  displayName: name,
  address,
  contactNumber: phone,
  businessHours: hours,
});
