/** The strip of recently viewed products, at the foot of the product page and in the empty cart. */
import { app } from "../../script/app";
import { filled } from "../../script/backend/filled";
import type { HeartManner } from "../favourites/changeFavourite";
import { Heart } from "../favourites/Heart";
import { askMark } from "../favourites/marks";
import type { Card } from "./card";
import { openProduct } from "./openProduct";
import { ProductTile } from "./ProductTile";
import { productFiles } from "./productFiles";
import { isWorthAnotherLook } from "./recent";
import type { TileTexts } from "./tileView";

export const storedRecent = (): string[] => filled([""], app.shared.get("arrData")).filter(Boolean);

/** The cards of those that can still be bought, each as it comes, and then its heart. */
export const recentCards = (codes: string[]) =>
  productFiles(codes, (card) => {
    if (!isWorthAnotherLook(card)) return undefined;
    askMark(card.productCode);
    return card;
  });

const keptChips = (productCode: string) =>
  filled([{ chipPic: "" }], app.shared.get("newcolorlist")?.[productCode])
    .map((chip) => chip.chipPic)
    .filter(Boolean);

const manner: HeartManner = {
  page: "商品详情页",
  says(change, { success, msg }) {
    if (change === "add") return success ? "" : msg;
    return success ? msg : `del:${msg}`;
  },
  // In a big promotion the hearts stand still, to spare host and back end.
  mute: () => (app.shared.get("isBigPromotion") ?? "N") !== "N",
};

interface RecentlyViewedProps {
  list: "recent" | "recentInCart";
  heading: string;
  cards: Card[];
  t: TileTexts;
}

export const RecentlyViewed = ({ list, heading, cards, t }: RecentlyViewedProps) => (
  <section aria-label={heading}>
    <h2 class="heading tiles-heading">{heading}</h2>
    <div class="tiles">
      {cards.map((card) => (
        <ProductTile
          key={card.productCode}
          listed={{ list, card, chips: keptChips(card.productCode) }}
          t={t}
          heart={<Heart productCode={card.productCode} manner={manner} />}
          onOpen={() => openProduct(card.productCode, { fromList: "recently viewed" })}
        />
      ))}
    </div>
  </section>
);
