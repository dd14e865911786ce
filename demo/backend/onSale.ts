/** Whether a product can be bought now, and how. */
import type { Product, Store, World } from "./world";

export const isValid = (product: Product): boolean => !product.inactive && !product.invalid;

export const isOnSale = (product: Product): boolean => product.state === "LIST" || product.state === "AUTOLIST";

export const isOpen = (product: Product, now: number): boolean =>
  product.opensAt === undefined || product.opensAt <= now;

/** Until the deposit phase is over, it is sold against a deposit only. */
export const isPresale = (world: World, product: Product, now: number): boolean =>
  world.presales.some((presale) => presale.product === product.code && now < presale.depositToAt);

export const givesPickup = (store: Store): boolean => store.online && store.pickup && !store.suspended;
