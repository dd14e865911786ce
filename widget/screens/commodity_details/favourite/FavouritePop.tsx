/*
 * Lets the customer choose colour and size for a favourite, apart from the choice for the cart.
 * The two chosen values lead through skuOf to a row of the product, and from there to price and
 * price type; the colour alone decides the picture. All of it is worked out anew at each
 * rendering, which a tap on a chip sets off. The button hands the pair to addFavourite, which
 * checks it, sends it and closes the sheet.
 */
import { useMemo } from "preact/hooks";
import type { ProductDetail } from "../../../records/goods";
import { formatRange, isReduced } from "../../../script/formats";
import { t } from "../../../script/texts/ru_RU/commodity_details";
import { SkuSummary } from "../../../shop/favourites/SkuSummary";
import { getPicUrl } from "../../../shop/products/pictures";
import { colourChips } from "../../../shop/sku/colourChips";
import { offerOf } from "../../../shop/sku/offer";
import { SizeChart } from "../../../shop/sku/SizeHelp";
import { SkuChips } from "../../../shop/sku/SkuChips";
import { skuChoice } from "../../../shop/sku/skuChoice";
import { PhotoViewer } from "../../../ui/overlays/PhotoViewer";
import { Sheet } from "../../../ui/overlays/Sheet";
import { priceOf } from "../heading/price";
import { pictures, productCode } from "../product";
import { reportZoom } from "../reports";
import { addFavourite, closePop, popOpen, skuOf } from "./favourite";

/** Any colour goes with any size here: a wish needs no stock. */
function anyPair(detail: ProductDetail) {
  // No colour list is passed, since the pairs need the colour numbers and not their names.
  const { colours, sizes } = offerOf(detail);
  // Two colours and three sizes make six pairs, also where the product has no row for one of them;
  // skuOf then finds nothing.
  return skuChoice(colours.flatMap(({ colorNo }) => sizes.map((size) => ({ colour: colorNo, size }))));
}

/** Asks which SKU the favourite is to be. Its choice is its own, and stays for the next opening. */
export function FavouritePop({ detail }: { detail: ProductDetail }) {
  // Made once for each product detail. Without the memo every rendering would start an empty
  // choice and lose the chip just tapped.
  const choice = useMemo(() => anyPair(detail), [detail]);
  const [colour, size] = [choice.colour.value, choice.size.value];
  // Unlike in anyPair, the colour list goes in here, because these colours are shown with their
  // names.
  const { colours, sizes } = offerOf(detail, pictures.value.colorList);
  // Undefined until both are chosen, or when no row has the pair; priceOf then works from the
  // summary without a SKU.
  const sku = skuOf(detail, { colour, size });
  const price = priceOf(detail.summary, sku);
  const large = colour ? getPicUrl(0, productCode, colour, 1000) : getPicUrl(1, productCode, 1000);

  function zoom() {
    reportZoom(large);
    PhotoViewer.open([{ src: large, alt: detail.summary.fullName }]);
  }
  // The button stays active while the choice is incomplete: addFavourite then says in a toast
  // whether colour or size is missing.
  const add = (
    <button type="button" class="button" onClick={() => addFavourite(detail, { colour, size })}>
      {t.Add_favorites}
    </button>
  );
  return (
    <Sheet open={popOpen.value} onClose={closePop} title={t.Add_favorites} foot={add}>
      <SkuSummary
        picture={colour ? getPicUrl(0, productCode, colour, 285) : large}
        name={detail.summary.fullName}
        price={price ? formatRange(price.min, price.max, { currency: "each" }) : ""}
        reduced={isReduced(sku?.priceType)}
        chosen={[size, colours.find(({ colorNo }) => colorNo === colour)?.styleText ?? ""]}
        t={{ chosen: `${t.Selected}：`, choose: t.choseSizeColor }}
        onZoom={zoom}
      />
      <SkuChips choice={choice} colours={colourChips(productCode, colours)} sizes={sizes} t={t} />
      <SizeChart chart={pictures.value.mMeasurementPic[0]} />
    </Sheet>
  );
}
