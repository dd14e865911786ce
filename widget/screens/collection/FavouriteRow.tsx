/*
 * Draws one favourite as a product tile that can be swiped away. The swipe and the filled heart
 * remove it through the same handler, and the cart button takes one of two ways, depending on
 * whether a SKU was saved.
 */
import { t as fixed } from "../../script/texts/fixed/favourites";
import { t } from "../../script/texts/ru_RU/collection";
import { HeartButton } from "../../shop/favourites/Heart";
import { openProduct } from "../../shop/products/openProduct";
import { ProductTile } from "../../shop/products/ProductTile";
import { oneTap } from "../../ui/oneTap";
import { type Favourite, removeFavourite } from "./favourites";
import { addShopCar, openChooser } from "./intoCart";
import { Swipe } from "./Swipe";
import { tileTexts } from "./tileTexts";

export function FavouriteRow({ favourite: { card, skuId, colour, status } }: { favourite: Favourite }) {
  const { productCode } = card;
  const remove = () => removeFavourite(productCode);
  // A saved SKU goes straight to the cart; without one the chooser has to find it first.
  const intoCart = () => (skuId ? addShopCar(productCode, skuId) : openChooser(card));
  // The status decides two things separately: "PRODUCT_IS_INACTIVE" marks the tile as not valid,
  // and only "CHECK_SUCCESS" brings the cart button. Another status leaves a valid tile without
  // the button. `skuCode` is passed on only when there is one.
  return (
    <Swipe action={t.delete} onAct={remove}>
      <ProductTile
        listed={{ list: "favourites", card, colour, valid: status !== "PRODUCT_IS_INACTIVE" }}
        t={tileTexts}
        heart={<HeartButton filled onTap={remove} />}
        onOpen={() => openProduct(productCode, { fromList: "collection", ...(skuId && { skuCode: skuId }) })}
      >
        {status === "CHECK_SUCCESS" && (
          <button type="button" class="button second" onClick={oneTap(intoCart)}>
            {fixed.add_to_cart}
          </button>
        )}
      </ProductTile>
    </Swipe>
  );
}
