/*
 * Draws the products of a browsing state as tiles, with the end of the list beneath them. Both
 * parts read the signals of the same `state`, so a new page of items, another view or an opened
 * filter layer redraws them without new props.
 */
import { t as own } from "../../script/texts/fixed/listing";
import { t } from "../../script/texts/ru_RU/list_of_goods";
import { Empty } from "../../ui/loading/Empty";
import { ListEnd } from "../../ui/loading/ListEnd";
import type { HeartManner } from "../favourites/changeFavourite";
import { Heart } from "../favourites/Heart";
import { ProductTile, TileShapes } from "../products/ProductTile";
import type { TileTexts } from "../products/tileView";
import type { Browsing } from "./browsing";
import "./listing.css";

const texts: TileTexts = {
  concessional_rate: own.reduced,
  time_doptimal: t.Time_limit,
  new_product: t.newProduct_2,
  sell_out: t.sell_out_new,
  jiezhi: t.jiezhi,
  Initial_listing_price: t.Initial_listing_price,
};

const manner: HeartManner = {
  page: "list_of_goods",
  // A success gives an empty text; a failure gives the `msg` of its own result.
  says: (_, { success, msg }) => (success ? "" : msg),
  ms: 2500,
};

interface ProductsProps {
  state: Browsing;
  /** The kind of tile, where it is the same in both views. */
  tiles?: "search";
  onOpen: (productCode: string) => void;
}

/**
 * A given `tiles` fixes the kind of each tile, but the container still follows `view`. Tiles are
 * keyed by product code, as the list in `browsing` is.
 */
const Tiles = ({ state: { list, view }, tiles, onOpen }: ProductsProps) => (
  <div class={view.value === "rows" ? "tiles rows" : "tiles"}>
    {list.items.value.map((card) => (
      <ProductTile
        key={card.productCode}
        listed={{ list: tiles ?? view.value, card }}
        t={texts}
        heart={<Heart productCode={card.productCode} manner={manner} />}
        onOpen={() => onOpen(card.productCode)}
      />
    ))}
  </div>
);

/** No further page is asked for behind the filter layer. */
function End({ state: { list, view, layerOpen } }: Pick<ProductsProps, "state">) {
  // Only "ready" is held back: in any other progress the end stays drawn under the open layer.
  // Closing the layer changes the signal read here, which draws the end again.
  if (layerOpen.value && list.progress.value === "ready") return null;
  const shape = <TileShapes rows={view.value === "rows"} />;
  return <ListEnd list={list} shape={shape} empty={<Empty sign="search">{own.nothing_found}</Empty>} />;
}

export const Products = (props: ProductsProps) => (
  <>
    <Tiles {...props} />
    <End state={props.state} />
  </>
);
