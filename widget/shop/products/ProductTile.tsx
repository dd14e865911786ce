/*
 * Draws one product of a list as a tile. `tileView` turns the card and its list into finished
 * texts, pictures and flags; the tile lays these out and leaves out the parts that are empty. It
 * keeps no state of its own: the heart, the button below the price and the reaction to a tap come
 * from the caller. `TileShapes` draws four grey tiles in the same frame for the time before there
 * are cards.
 */
import type { ComponentChildren } from "preact";
import { app } from "../../script/app";
import { t as own } from "../../script/texts/fixed/listing";
import { Stars } from "../../ui/fields/Stars";
import { GreyLines } from "../../ui/loading/GreyLines";
import { type Listed, type TileTexts, type TileView, tileView } from "./tileView";
import "./tiles.css";

interface ProductTileProps {
  listed: Listed;
  t: TileTexts;
  /** Grey, and as large as it will be: not all of it is known yet. */
  awaited?: boolean;
  onOpen: () => void;
  /** Lies in the corner of the picture. */
  heart: ComponentChildren;
  /** A button below the price. */
  children?: ComponentChildren;
}

/**
 * Each inner array is one colour, and its first picture serves as the key, so two colours must not
 * begin with the same address. Of eight colours in a listing, seven are drawn and the plus stands
 * for the rest.
 */
const Swatches = ({ swatches, moreColours }: TileView) => (
  <p class="swatches">
    {swatches.map((pictures) => (
      <span key={pictures[0]}>
        {pictures.map((src) => (
          <img key={src} src={src} alt="" loading="lazy" decoding="async" />
        ))}
      </span>
    ))}
    {moreColours && (
      <b role="img" aria-label={own.more_colours}>
        +
      </b>
    )}
  </p>
);

/** One product of a list with the class `tiles`; a tap anywhere on it opens the product. */
export function ProductTile({ listed, t, awaited, onOpen, heart, children }: ProductTileProps) {
  // Clock and campaign are read anew at each render, so the end of an offer shows as of the last
  // one. Without a campaign, an `active_tags` label comes out empty and its line is not drawn.
  const view = tileView(listed, { t, now: Date.now(), campaign: app.shared.get("activeTags")?.name ?? "" });
  return (
    <article class="tile" inert={awaited}>
      <div class="picture">
        <img src={view.picture} alt="" loading="lazy" decoding="async" />
        {view.soldOut && <p class="tag">{t.sell_out}</p>}
        {heart}
      </div>
      <div class="tile-text">
        <Swatches {...view} />
        {(view.kind || view.sizes) && (
          <p class="note tile-kind">
            <span>{view.kind}</span>
            <span>{view.sizes}</span>
          </p>
        )}
        <button type="button" class="tile-title" onClick={onOpen}>
          {view.title || listed.card.productCode}
        </button>
        {view.label && <p class={`tile-label ${view.labelTone}-tone`}>{view.label}</p>}
        {view.listPrice && <p class="note">{view.listPrice}</p>}
        {view.gone ? (
          <p class="tag gone">{view.gone}</p>
        ) : (
          <p class="price" style={{ color: view.priceColour }}>
            {view.price}
          </p>
        )}
        {view.offerEnd && <p class="tile-label sale-tone">{view.offerEnd}</p>}
        {view.rating && (
          <p class="note">
            {view.rating.score === undefined ? own.reviews : <Stars value={view.rating.score} />} ({view.rating.count})
          </p>
        )}
        {children}
      </div>
    </article>
  );
}

/** Tiles in grey, while theirs are on the way. */
export const TileShapes = ({ rows }: { rows?: boolean }) => (
  <div class={rows ? "tiles rows" : "tiles"}>
    {[1, 2, 3, 4].map((shape) => (
      <div key={shape} class="tile">
        <div class="picture skeleton" />
        <div class="tile-text">
          <GreyLines widths={[30, 80, 50]} />
        </div>
      </div>
    ))}
  </div>
);
