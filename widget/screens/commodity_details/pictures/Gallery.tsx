import type { SkuRow } from "../../../records/goods";
import { t } from "../../../script/texts/ru_RU/commodity_details";
import { getPicUrl, pictureAddress } from "../../../shop/products/pictures";
import { PhotoViewer } from "../../../ui/PhotoViewer";
import { ProductHeart } from "../favourite/ProductHeart";
import { opening, pictures, productCode, selection } from "../product";
import { reportZoom } from "../reports";
import { Carousel } from "./Carousel";
import { Photo } from "./Photo";
import "./pictures.css";

/** Known before anything has loaded, so that the customer sees the goods at once. */
const firstPicture = getPicUrl(1, productCode, 1000);

/** The pictures of a colour. Where its SKUs have different ones, the last counts. */
function colourPictures(rows: readonly SkuRow[], colour: string) {
  const row = rows.findLast((sku) => sku.colorNo === colour && pictures.value.rows[sku.productId]);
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

/** The goods: all pictures, or the one of the chosen colour. */
export function Gallery() {
  const product = opening.value?.state === "shown" ? opening.value.detail : undefined;
  const alt = product?.summary.fullName ?? "";
  const colour = selection.value?.choice.colour.value;
  const chosen = colour && product ? colourPictures(product.rows, colour) : undefined;
  const all = pictures.value.main1000.map(pictureAddress);
  const shown = all.length > 0 ? all : [firstPicture];
  const open = (index: number) => {
    const photos = shown.map((src) => ({ src, alt }));
    PhotoViewer.open(photos, index);
  };

  return (
    <div class="picture gallery">
      {chosen ? (
        <ColourPicture
          key={colour}
          alt={alt}
          medium={pictureAddress(chosen.skuPic_561)}
          large={pictureAddress(chosen.skuPic_1000)}
        />
      ) : (
        <Carousel pictures={shown} alt={alt} onOpen={open} />
      )}
      {selection.value?.soldOut && <p class="sold-out">{t.sell_out}</p>}
      {product && <ProductHeart />}
    </div>
  );
}
