/*
 * Shows the products that the shop's configuration recommends, as tiles with a heart each. The
 * cards come from the configuration, and one request then adds whether each is in stock before any
 * tile is drawn. A tap on a tile first reports the click to the host and then opens the product,
 * both under the same list name.
 */
import { useMemo } from "preact/hooks";
import { app } from "../../../script/app";
import * as api from "../../../script/backend/endpoints";
import { isRecord } from "../../../script/backend/filled";
import { newDataRequest } from "../../../script/backend/requests";
import { t as fixed } from "../../../script/texts/fixed/favourites";
import { t } from "../../../script/texts/ru_RU/shop_cart";
import { currentConfigQuietly } from "../../../shop/content/currentConfig";
import type { HeartManner } from "../../../shop/favourites/changeFavourite";
import { Heart } from "../../../shop/favourites/Heart";
import { askMark } from "../../../shop/favourites/marks";
import { type Card, readCards } from "../../../shop/products/card";
import { openProduct } from "../../../shop/products/openProduct";
import { ProductTile, TileShapes } from "../../../shop/products/ProductTile";
import { Loaded } from "../../../ui/loading/Loaded";
import { reading } from "../../../ui/loading/reading";
import { tileTexts } from "./tileTexts";

/** The configuration is older than the stock: what is sold out is asked for. */
async function recommendations(): Promise<Card[] | undefined> {
  const config = await currentConfigQuietly();
  if (!config) return undefined;
  // An empty list means that nothing is recommended and saves the stock request; undefined means
  // that the configuration or the stock flags could not be had.
  const cards = readCards(config.globalRecommends);
  if (cards.length === 0) return [];
  const codes = cards.map((card) => card.productCode);
  const reply = await newDataRequest(api.selectHasTotalStock, { body: codes, overlay: "none" });
  const flags = reply?.resp[0];
  if (!isRecord(flags)) return undefined;
  for (const code of codes) askMark(code);
  // A code without a flag counts as sold out: for cards A and B and flags { A: "Y" }, A gets "Y"
  // and B gets "N".
  return cards.map((card) => ({ ...card, hasStock: flags[card.productCode] === "Y" ? "Y" : "N" }));
}

const manner: HeartManner = {
  page: "cart",
  ms: 2500,
  // A failed removal shows the message that came with the result, while the other three outcomes
  // have fixed texts.
  says(change, { success, msg }) {
    if (change === "add") return success ? fixed.collect_success : fixed.collect_fail;
    return success ? fixed.cancel_collect_success : msg;
  },
};

const list = "recommendation zone";

/**
 * The position is the index in the list as drawn, so the first tile reports 0.
 */
function open({ productCode, minPrice }: Card, position: number): void {
  const product = { id: productCode, dimension3: "product color", price: minPrice, list, position };
  app.host("GAProClicked2", { currencyCode: "RUB", click: { actionField: { list }, products: [product] } });
  openProduct(productCode, { fromList: list });
}

export function Recommended() {
  // The empty dependency list starts the reading once per mount; without it each render would ask
  // again.
  const recommended = useMemo(() => reading(recommendations), []);
  return (
    <section aria-label={t.shop_recommend}>
      <h2 class="heading tiles-heading">{t.shop_recommend}</h2>
      <Loaded from={recommended} shape={<TileShapes />}>
        {(cards) => (
          <div class="tiles">
            {cards.map((card, position) => (
              <ProductTile
                key={card.productCode}
                listed={{ list: "recommended", card }}
                t={tileTexts}
                heart={<Heart productCode={card.productCode} manner={manner} />}
                onOpen={() => open(card, position)}
              />
            ))}
          </div>
        )}
      </Loaded>
    </section>
  );
}
