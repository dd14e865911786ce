/*
 * Names the picture addresses of a product page without drawing anything. SKUs and colours come
 * from the world, while the catalogue row decides which shots, size chart and outfit there are.
 * The folder names and numbers are read back from the address when a picture is drawn, so both
 * sides must change together.
 */
import type { ProductPictureSet } from "../../../widget/records/goods";
import { rowOf } from "../../catalogue/goods";
import { closeUps, mainShots } from "../../catalogue/pictures/photographs";
import { canTurn } from "../../catalogue/pictures/turned";
import { sizeChart } from "../../catalogue/sizeChart";
import { colourChips, picture } from "../goods/card";
import { type Product, skusOf, type World } from "../world";

/**
 * Only the length of `shots` counts: two shots under `detail/1000` give `detail/1000/1` and
 * `detail/1000/2`. Numbers start at 1 because the drawing side subtracts 1.
 */
const numbered = (product: Product, folder: string, shots: unknown[]): string[] =>
  shots.map((_, index) => picture(product, `${folder}/${index + 1}`));

/** All keys are always there: an empty one hides its part of the product page. */
export function pictureSet(world: World, product: Product): ProductPictureSet | undefined {
  const row = rowOf(product.code);
  if (!row) return undefined;
  const skus = skusOf(world, product.code);
  const worn = [product.code, ...(row.wornWith ?? [])];
  const skuPictures = (colour: string) => ({
    skuPic_285: picture(product, `sku/285/${colour}`),
    skuPic_561: picture(product, `sku/561/${colour}`),
    skuPic_1000: picture(product, `sku/1000/${colour}`),
  });
  // Rows are keyed by SKU id but their addresses depend on the colour alone, so sizes of one
  // colour share pictures.
  return {
    rows: Object.fromEntries(skus.map(({ id, colour }) => [id, skuPictures(colour.no)])),
    colorList: colourChips(world, product),
    main1000: numbered(product, "main/first/1000", mainShots(row)),
    unity1000: canTurn(row) ? picture(product, "turned/1000").replace(".jpg", "") : "",
    mDetailPic: numbered(product, "detail/1000", closeUps(row)),
    mMeasurementPic: sizeChart(row) ? [picture(product, "sizes/1")] : [],
    modelPicH5: row.wornWith
      ? [
          {
            picUrl: picture(product, `model/1000/${row.colours[0]?.no}`),
            subPics: worn.map((code) => ({ picUrl: picture({ code }, "main/first/285/1"), modelProductCode: code })),
          },
        ]
      : [],
    mStorePic: [],
  };
}
