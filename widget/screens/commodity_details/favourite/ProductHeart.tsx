import { HeartButton } from "../../../shop/favourites/Heart";
import { isFavourite } from "../../../shop/favourites/marks";
import { productCode } from "../product";
import { popOpen, removeFavourite } from "./favourite";

/** The heart on the pictures: a favourite goes at once, anything else asks for its colour and size first. */
export function ProductHeart() {
  const filled = isFavourite(productCode);
  function tap() {
    if (filled) removeFavourite();
    else popOpen.value = true;
  }
  return <HeartButton filled={filled} onTap={tap} />;
}
