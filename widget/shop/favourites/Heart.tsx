import { t } from "../../script/texts/fixed/listing";
import { oneTap } from "../../ui/oneTap";
import { type HeartManner, toggleFavourite } from "./changeFavourite";
import { isFavourite } from "./marks";
import "./favourites.css";

/** Lies in the upper right corner of a picture. */
export const HeartButton = ({ filled, onTap }: { filled: boolean; onTap: () => void }) => (
  <button type="button" class="heart" aria-label={t.favourite} aria-pressed={filled} onClick={oneTap(onTap)}>
    <svg viewBox="0 0 24 24" aria-hidden="true">
      <path d="M12 20.200C6.400 16.300 3.500 13 3.500 9.200A4.600 4.600 0 0 1 12 6.800a4.600 4.600 0 0 1 8.500 2.400c0 3.800-2.900 7.100-8.500 11z" />
    </svg>
  </button>
);

/** The heart of a tile: it shows whether the product is a favourite, and changes that. */
export const Heart = ({ productCode, manner }: { productCode: string; manner: HeartManner }) => (
  <HeartButton filled={isFavourite(productCode)} onTap={() => toggleFavourite(productCode, manner)} />
);
