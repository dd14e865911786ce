/*
 * Gives the store tests one fixed product, the yes to the location question, and locators for the
 * chooser, which Playwright resolves anew at each use, so they can be made before the screen has
 * finished loading.
 */
import { answer } from "./customer";
import type { Shop } from "./road";

/** Terracotta, size S. Stores hold 12 of it, Ходынский 2, Курский none, Войковский 5; the warehouse 25. */
export const dress = { productCode: "M100101", productId: "1001010901" };

export const allowLocation = (shop: Shop) => answer(shop, "Разрешить");

export function chooserOf(shop: Shop) {
  const page = shop.screen("near_store_frm");
  const cards = page.getByRole("listitem");
  const card = (name: string) => cards.filter({ hasText: name });
  return {
    page,
    cards,
    card,
    choose: (name: string) => card(name).getByRole("button", { name: "Выбрать" }),
    title: shop.screen("near_store_win").getByRole("heading").getByRole("button"),
    field: shop.screen("search").getByRole("textbox"),
    pins: shop.page.locator(".window:not([inert]) .map-pin"),
  };
}
