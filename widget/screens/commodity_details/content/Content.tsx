/*
 * Draws what loadContent has put into its signals, so both parts appear by themselves when the
 * data comes: the editors' blocks, and the cards of products opened earlier.
 */
import { t } from "../../../script/texts/ru_RU/commodity_details";
import { CmsBlock } from "../../../shop/content/CmsBlock";
import { openWebShop } from "../../../shop/content/webShop";
import { RecentlyViewed } from "../../../shop/products/RecentlyViewed";
import { bigPromotion } from "../favourite/favourite";
import { blocks, recent } from "./content";
import "./content.css";

/** At the top of the details. */
export const ContentBlocks = () => (
  <div class="content-blocks">
    {blocks.value.map((block) => (
      <CmsBlock key={block.section} block={block} target={block.url || block.link} onOpen={openWebShop} />
    ))}
  </div>
);

/** At the foot of the details. */
export function Recent() {
  // Two steps, since the signal holds another signal: the outer one is undefined until the visit
  // has been noted, the inner one has the cards.
  const cards = recent.value?.value ?? [];
  if (bigPromotion || cards.length === 0) return null;
  return (
    <div class="recent">
      <RecentlyViewed list="recent" heading={t.Recently_browse} cards={cards} t={t} />
    </div>
  );
}
