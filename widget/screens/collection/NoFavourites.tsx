/*
 * Fills the place of an empty favourites list with a sentence and recommended products. The shop's
 * configuration supplies the codes and colours, the product files supply the rest, and withdrawn
 * products are passed over. Each tile has a heart, whose messages come from `manner`.
 */
import { useMemo } from "preact/hooks";
import { app } from "../../script/app";
import { t } from "../../script/texts/ru_RU/collection";
import { currentConfigQuietly } from "../../shop/content/currentConfig";
import type { HeartManner } from "../../shop/favourites/changeFavourite";
import { Heart } from "../../shop/favourites/Heart";
import { type Card, readCards } from "../../shop/products/card";
import { openProduct } from "../../shop/products/openProduct";
import { ProductTile, TileShapes } from "../../shop/products/ProductTile";
import { productFiles } from "../../shop/products/productFiles";
import { Empty } from "../../ui/loading/Empty";
import { Loaded } from "../../ui/loading/Loaded";
import { reading } from "../../ui/loading/reading";
import { tileTexts } from "./tileTexts";

/** A file that tells nothing of the product's state leaves it in. */
const isWithdrawn = ({ approval, enabledFlag }: Card) => approval === "DELIST" || (approval && enabledFlag === "N");

/** The configuration names the products and their colours; all else is in their own files. */
async function recommendations() {
  // Without a configuration the answer is undefined, which is kept apart from a configuration that
  // recommends nothing.
  const config = await currentConfigQuietly();
  if (!config) return undefined;
  // The keys give the products to ask for and their order. A code named twice is asked for once,
  // at its first place but with its last colours.
  const colours = new Map(readCards(config.globalRecommends).map((card) => [card.productCode, card.colorList]));
  // The configured colours replace those in the file, and the product's own code finds them again.
  const cards = productFiles([...colours.keys()], (file) =>
    isWithdrawn(file) ? undefined : { ...file, colorList: colours.get(file.productCode) ?? [] },
  );
  // Sent when the configuration names at least one product, even if its file then proves it
  // withdrawn.
  if (colours.size > 0) app.events.send("iok");
  return cards;
}

const manner: HeartManner = {
  page: "collection",
  // A failure shows the message that came with the reply. Success needs two sentences, as the same
  // heart both adds and removes.
  says(change, { success, msg }) {
    if (!success) return msg;
    return change === "add" ? t.collect_success : t.cancel_collect_success;
  },
};

/** In place of the list: a sentence, and what the shop recommends. */
export function NoFavourites() {
  // The empty dependency list keeps one reading for as long as the component stands; otherwise
  // each redraw would begin a new one.
  const recommended = useMemo(() => reading(recommendations), []);
  return (
    <>
      <Empty sign="heart">{t.no_goods_in_collection}</Empty>
      <h2 class="heading tiles-heading">{t.shop_recommend}</h2>
      <Loaded from={recommended} shape={<TileShapes />}>
        {(cards) => (
          <div class="tiles">
            {cards.value.map((card) => (
              <ProductTile
                key={card.productCode}
                listed={{ list: "recommended", card }}
                t={tileTexts}
                heart={<Heart productCode={card.productCode} manner={manner} />}
                onOpen={() => openProduct(card.productCode, { fromList: "recommendation zone" })}
              />
            ))}
          </div>
        )}
      </Loaded>
    </>
  );
}
