/** Whether a product can be bought now, and how. */
import type { Product, Store, World } from "./world";

export const isValid = (product: Product): boolean => !product.inactive && !product.invalid;

export const isOnSale = (product: Product): boolean => product.state === "LIST" || product.state === "AUTOLIST";

/** What lists show: gifts are not for sale. */
export const isListed = (world: World, product: Product): boolean =>
  isValid(product) && isOnSale(product) && !world.promotions.some(({ gift }) => gift === product.code);

export const isOpen = (product: Product, now: number): boolean =>
  product.opensAt === undefined || product.opensAt <= now;

/** Until the deposit phase is over, it is sold against a deposit only. */
export const isPresale = (world: World, product: Product, now: number): boolean =>
  world.presales.some((presale) => presale.product === product.code && now < presale.depositToAt);

export const givesPickup = (store: Store): boolean => store.online && store.pickup && !store.suspended;
