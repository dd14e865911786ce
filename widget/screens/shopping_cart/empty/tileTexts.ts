/*
 * Builds the tile texts from those of the cart, with two taken from the product page instead.
 */
import { t as productPage } from "../../../script/texts/ru_RU/commodity_details";
import { t } from "../../../script/texts/ru_RU/shop_cart";
import type { TileTexts } from "../../../shop/products/tileView";

export const tileTexts: TileTexts = {
  ...t,
  jiezhi: productPage.jiezhi,
  Initial_listing_price: productPage.Initial_listing_price,
};
