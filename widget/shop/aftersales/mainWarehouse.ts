import type { RefundInfo, ReturnWarehouse } from "../../records/aftersales";

/** Where every return that is applied for here goes. */
export const mainWarehouse = ({ warehouseList }: Pick<RefundInfo, "warehouseList">): ReturnWarehouse | undefined =>
  warehouseList.findLast(({ code }) => code === "BPL");
