/*
 * Lets the customer pick one of an offer's SKUs by colour and size, and hands the pick back as a
 * GiftChoice. The offer's SKUs become rows, from which skuChoice builds the state that the chips
 * change and that the picture, the product name and confirm read. Nothing leaves the sheet before
 * confirm succeeds, and closing is up to the caller, also after onConfirm.
 */
import { useMemo } from "preact/hooks";
import type { GiftChoice, GiftOffer, GiftSku } from "../../records/goods";
import { app } from "../../script/app";
import { CancelOrConfirm, Sheet } from "../../ui/overlays/Sheet";
import { getPicUrl } from "../products/pictures";
import { SkuChips } from "../sku/SkuChips";
import { skuChoice } from "../sku/skuChoice";
import { colourKey, takeGift } from "./gifts";
import "./gifts.css";

/** Each page brings the wordings of its own text group. */
export interface GiftTexts {
  gift: string;
  select_color_size: string;
  color: string;
  size: string;
  select_gift_color: string;
  select_gift_size: string;
  cancel: string;
  confirm: string;
}

interface GiftPickerProps {
  offer: GiftOffer;
  /** The earlier choice; it stands until another one is confirmed. */
  choice: GiftChoice | undefined;
  t: GiftTexts;
  /** The gift's price: zero, in the page's own format for money. */
  price: string;
  onConfirm: (choice: GiftChoice) => void;
  onClose: () => void;
}

interface GiftRow {
  colour: string;
  size: string;
  sku: GiftSku;
}

/**
 * The colour is the key without white space, the same form that takeGift stores as oldColor, so an
 * earlier choice finds its row again.
 */
const rowsOf = (offer: GiftOffer): GiftRow[] =>
  offer.giftAll.map((sku) => ({ colour: colourKey(sku.colorAlias), size: sku.sizeAlias, sku }));

function coloursOf(offer: GiftOffer) {
  // SKUs of one colour fall together here: the colour keeps the place of its first SKU but takes
  // name and picture code from its last.
  const skus = new Map(offer.giftAll.map((sku) => [colourKey(sku.colorAlias), sku]));
  return [...skus].map(([value, { colorAlias, colorCode }]) => ({
    value,
    name: colorAlias,
    picture: getPicUrl(2, offer.productCode, colorCode),
  }));
}

/** The sheet for choosing a gift's colour and size. It is open as long as it is rendered. */
export function GiftPicker({ offer, choice: earlier, t, price, onConfirm, onClose }: GiftPickerProps) {
  // The choice must outlive a render, else each one would start again from the earlier choice.
  // Another offer or earlier choice builds it anew.
  const { rows, colours, sizes, choice } = useMemo(() => {
    const rows = rowsOf(offer);
    return {
      rows,
      colours: coloursOf(offer),
      sizes: [...new Set(rows.map((row) => row.size))],
      choice: skuChoice(rows, { start: earlier && { colour: earlier.oldColor, size: earlier.oldSize } }),
    };
  }, [offer, earlier]);

  // The colour alone decides the picture, so it changes before a size is chosen.
  const shown = rows.find((row) => row.colour === choice.colour.value)?.sku;
  const picture = shown ? getPicUrl(0, offer.productCode, shown.colorCode, 285) : getPicUrl(1, offer.productCode, 561);

  function confirm() {
    // Colour is asked for before size. With both chosen but no SKU for the pair, the toast asks
    // for both, and the sheet stays open.
    const missing = !choice.colour.value ? t.select_gift_color : !choice.size.value ? t.select_gift_size : undefined;
    const row = choice.sku.value;
    if (missing || !row) return app.toast(missing ?? t.select_color_size, { ms: 2500 });
    onConfirm(takeGift(offer, row.sku, picture));
  }

  const buttons = <CancelOrConfirm t={t} onCancel={onClose} onConfirm={confirm} />;
  return (
    <Sheet open onClose={onClose} title={t.gift} foot={buttons}>
      <div class="gift-head">
        <div class="picture">
          <img src={picture} alt="" />
        </div>
        <div>
          <h3>{choice.sku.value?.sku.productName || offer.productName}</h3>
          <p class="price">{price}</p>
        </div>
      </div>
      <SkuChips choice={choice} colours={colours} sizes={sizes} t={t} />
    </Sheet>
  );
}
