/** Products like one that can't be bought from the cart just now. */
import { render } from "preact";
import { app } from "../../script/app";
import * as api from "../../script/backend/endpoints";
import { newDataRequest } from "../../script/backend/requests";
import { t as own } from "../../script/texts/fixed/listing";
import { t } from "../../script/texts/ru_RU/similar_page";
import type { HeartManner } from "../../shop/favourites/changeFavourite";
import { Heart } from "../../shop/favourites/Heart";
import { askMarks } from "../../shop/favourites/marks";
import { readCards } from "../../shop/products/card";
import { openProduct } from "../../shop/products/openProduct";
import { ProductTile, TileShapes } from "../../shop/products/ProductTile";
import { arrivingFiles } from "../../shop/products/productFiles";
import { Empty } from "../../ui/loading/Empty";
import { Loaded } from "../../ui/loading/Loaded";
import { reading } from "../../ui/loading/reading";

/**
 * The opener passes the product under numbered keys. They get their names here, as the request
 * below sends them.
 */
const { key1: code, key2: gDept, key3: intenCode, key4: productCode } = app.params("similar_page_win");

/**
 * Gives the cards with their files, or `undefined` when the request brought no reply or no file
 * came for any card. A reply that holds only the product itself is no failure: it gives an empty
 * list, for which the page shows its own text.
 */
const similar = reading(async () => {
  askMarks({});
  const body = { code, gDept, intenCode, productCode };
  const reply = await newDataRequest(api.similarProduct, { body, overlay: "none" });
  if (!reply) return undefined;
  // The first is the product itself.
  const cards = readCards(reply.resp.slice(1));
  // The files are asked for by these codes, and the tiles below look them up by place, so codes
  // and cards must keep the same order.
  const codes = cards.map((card) => card.productCode);
  const { places: files, anyCame } = arrivingFiles(codes, (file) => file);
  // Waits until it is known whether any file came, not for all of them. The rest fill their places
  // later.
  return (await anyCame) || cards.length === 0 ? { cards, files } : undefined;
});

/**
 * The tile expects two texts under names of its own: the sold-out text comes from the common
 * listing texts, the other from this page's `Deadline`.
 */
const texts = { ...t, sell_out: own.sold_out, jiezhi: t.Deadline };

const manner: HeartManner = {
  page: "similar",
  typedRemoval: true,
  // A success has a fixed text. A refused addition puts the back end's message after the page's
  // own words, a refused removal shows that message alone.
  says(change, { success, msg }) {
    if (change === "add") return success ? t.collect_success : t.collect + msg;
    return success ? t.cancel_collect_success : msg;
  },
};

// Until its file arrives, a tile is drawn from its card and marked as awaited. The file then takes
// over in the same place, and the key by product code keeps the tile itself.
render(
  <main class="goods-page">
    <h2 class="heading tiles-heading">{t.find_similar_goods}</h2>
    <Loaded from={similar} shape={<TileShapes />}>
      {({ cards, files }) =>
        cards.length === 0 ? (
          <Empty>{own.nothing_similar}</Empty>
        ) : (
          <div class="tiles">
            {cards.map((card, place) => (
              // Each has its place from the start: none moves from under the finger.
              <ProductTile
                key={card.productCode}
                listed={{ list: "similar", card, file: files.value[place] ?? card }}
                awaited={files.value[place] === undefined}
                t={texts}
                heart={<Heart productCode={card.productCode} manner={manner} />}
                onOpen={() => openProduct(card.productCode, { fromList: "similar page" })}
              />
            ))}
          </div>
        )
      }
    </Loaded>
  </main>,
  document.body,
);
