import type { ColorChip } from "../../records/goods";
import { getPicUrl, pictureAddress } from "../products/pictures";
import type { ColourChip } from "./SkuChips";

/** A swatch that the picture file doesn't name has an address known in advance. */
export const colourChips = (productCode: string, colours: readonly ColorChip[]): ColourChip[] =>
  colours.map(({ colorNo, styleText, chipPic }) => ({
    value: colorNo,
    name: styleText,
    picture: chipPic ? pictureAddress(chipPic) : getPicUrl(2, productCode, colorNo),
  }));
