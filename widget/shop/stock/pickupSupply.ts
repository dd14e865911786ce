/** Where the goods of a pick-up order come from: the store's own stock, the warehouse by transfer, or nowhere. */
export type PickupSupply = "store" | "transfer" | "none";

export interface PickupNeed {
  wanted: number;
  /** Pieces of the SKU in the chosen store. */
  store: number | undefined;
  /** Pieces of the SKU in the express warehouse. */
  warehouse: number | undefined;
  /** The order already counts on a transfer, so the store's own stock no longer matters. */
  byTransfer?: boolean;
}

export function pickupSupply({ wanted, store = 0, warehouse = 0, byTransfer = false }: PickupNeed): PickupSupply {
  if (!byTransfer && wanted <= store) return "store";
  return wanted <= warehouse ? "transfer" : "none";
}
