/** What the empty cart suggests: the products viewed last, or in the other edition those that the shop recommends. */
import { useMemo } from "preact/hooks";
import { kAPP_AREA_VERSION } from "../../../script/settings";
import { t } from "../../../script/texts/ru_RU/shop_cart";
import { RecentlyViewed, recentCards, storedRecent } from "../../../shop/products/RecentlyViewed";
import { Recommended } from "./Recommended";
import { tileTexts } from "./tileTexts";
import "./empty.css";

function Recent() {
  const cards = useMemo(() => recentCards(storedRecent()), []);
  return <RecentlyViewed list="recentInCart" heading={t.recently_browse} cards={cards.value} t={tileTexts} />;
}

export const Suggestions = () => (
  <div class="suggestions">{kAPP_AREA_VERSION === "0" ? <Recommended /> : <Recent />}</div>
);
