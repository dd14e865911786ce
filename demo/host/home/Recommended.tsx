/*
 * Draws the recommended products on the home as tiles, following the one signal that shopWindow.ts
 * fills. Its value is "loading", "failed" or a list, and a single read of it decides between
 * skeletons, an alert and tiles. The button in the alert calls readRecommended, which sets a
 * failed signal back to "loading", so the skeletons return while it reads.
 */
import type { ProductCard } from "../../../widget/records/goods";
import { formatMoney } from "../../../widget/script/formats";
import { launch } from "../phone/phone";
import { pictureAddress, readRecommended, recommended } from "./shopWindow";

function Product({ productCode, name, mainPic, minPrice, maxPrice, originPrice }: ProductCard) {
  // Measured against the lowest price: with minPrice 900, maxPrice 1200 and originPrice 1000 the
  // tile says "от", 900 and a struck 1000. Equal prices count as not reduced.
  const reduced = originPrice > minPrice;
  return (
    <button type="button" onClick={() => launch("commodity_details_win", { key1: productCode })}>
      <span class="picture">
        <img src={pictureAddress(mainPic)} alt="" loading="lazy" />
      </span>
      <span>{name}</span>
      <span class={reduced ? "price sale" : "price"}>
        {maxPrice > minPrice && "от "}
        {formatMoney(minPrice)}
      </span>
      {reduced && <s class="former">{formatMoney(originPrice)}</s>}
    </button>
  );
}

export function Recommended() {
  const products = recommended.value;
  if (products === "failed") {
    return (
      <p class="retry wrong" role="alert">
        Не удалось загрузить товары.
        <button type="button" class="link" onClick={readRecommended}>
          Повторить
        </button>
      </p>
    );
  }
  return (
    <div class="tiles products">
      {products === "loading"
        ? [0, 1].map((place) => <span key={place} class="picture skeleton" />)
        : products.map((product) => <Product key={product.productCode} {...product} />)}
    </div>
  );
}
