/*
 * Draws the picture area of the product page from the shared signals for product, pictures and
 * selection. A chosen colour with a picture of its own takes precedence over both other views. The
 * carousel is then removed and starts afresh afterwards, whereas the turning view is merely hidden
 * and keeps its state. Taps on the carousel or the colour picture open PhotoViewer.
 */
import { useState } from "preact/hooks";
import type { SkuRow } from "../../../records/goods";
import { t } from "../../../script/texts/ru_RU/commodity_details";
import { getPicUrl, pictureAddress } from "../../../shop/products/pictures";
import { PhotoViewer } from "../../../ui/overlays/PhotoViewer";
import { ProductHeart } from "../favourite/ProductHeart";
import { pictures, productCode, selection, shownProduct } from "../product";
import { reportZoom } from "../reports";
import { TurningView } from "../turning/TurningView";
import { Carousel } from "./Carousel";
import { Photo } from "./Photo";
import "./pictures.css";

/** Known before anything has loaded, so that the customer sees the goods at once. */
const firstPicture = getPicUrl(1, productCode, 1000);

/** The pictures of a colour. Where its SKUs have different ones, the last counts. */
function colourPictures(rows: readonly SkuRow[], colour: string) {
  // Rows without a skuPic_1000 are passed over: if the last SKU of the colour has none, an earlier
  // one that has it is taken. If none has, the result is undefined and the general views stay.
  const row = rows.findLast((sku) => sku.colorNo === colour && pictures.value.rows[sku.productId]?.skuPic_1000);
  return row && pictures.value.rows[row.productId];
}

function ColourPicture({ alt, medium, large }: { alt: string; medium: string; large: string }) {
  const open = () => {
    reportZoom(large);
    PhotoViewer.open([{ src: large, alt }]);
  };
  return (
    <button type="button" class="slide" aria-label={alt} onClick={open}>
      <Photo src={large} srcset={`${medium} 561w, ${large} 1000w`} sizes="100vw" name={alt} />
    </button>
  );
}

/** The goods: all pictures or the turning view, and over either of them the picture of the chosen colour. */
export function Gallery() {
  const product = shownProduct.value;
  const [turning, setTurning] = useState(false);
  const turned = pictures.value.unity1000;
  const alt = product?.summary.fullName ?? "";
  const colour = selection.value?.pictured.value;
  // Needs the product's rows as well as a colour, so it stays undefined until the product is
  // there.
  const chosen = colour && product ? colourPictures(product.rows, colour) : undefined;
  const all = pictures.value.main1000.map(pictureAddress);
  // Never empty: Carousel takes its places modulo the count, and a count of 0 would make the index
  // NaN.
  const shown = all.length > 0 ? all : [firstPicture];
  // The index counts within shown, so the viewer must get the same list in the same order.
  const open = (index: number) => {
    const photos = shown.map((src) => ({ src, alt }));
    PhotoViewer.open(photos, index);
  };

  return (
    <div class="picture gallery">
      {turning && (
        <div hidden={chosen !== undefined}>
          <TurningView folder={`${pictureAddress(turned)}/`} labels={product?.summary.productLabel ?? []} />
        </div>
      )}
      {chosen && (
        <ColourPicture
          key={colour}
          alt={alt}
          medium={pictureAddress(chosen.skuPic_561 || chosen.skuPic_1000)}
          large={pictureAddress(chosen.skuPic_1000)}
        />
      )}
      {!chosen && !turning && <Carousel pictures={shown} alt={alt} onOpen={open} />}
      {turned && (
        <button type="button" class="round turn-switch" aria-pressed={turning} onClick={() => setTurning(!turning)}>
          {t.view}
        </button>
      )}
      {selection.value?.soldOut && <p class="sold-out">{t.sell_out}</p>}
      {product && <ProductHeart />}
    </div>
  );
}
