import type { GiftChoice, GiftOffer } from "../../records/goods";
import { getPicUrl } from "../products/pictures";
import type { GiftTexts } from "./GiftPicker";
import "./gifts.css";

interface GiftCardProps {
  offer: GiftOffer;
  choice: GiftChoice | undefined;
  t: Pick<GiftTexts, "gift" | "select_color_size" | "color" | "size">;
  /** The gift's price: zero, in the page's own format for money. */
  price: string;
  onOpen: () => void;
}

/** A gift that goes with the order, with its chosen colour and size or a link to choose them. */
export function GiftCard({ offer, choice, t, price, onOpen }: GiftCardProps) {
  const sku = choice?.giftAll.find((row) => row.productId === choice.productId);
  const pieces = choice?.quantity ?? offer.giftAll[0]?.quantity ?? 1;
  return (
    <article class="gift-card">
      <div class="picture">
        <img src={choice?.imgUrl || getPicUrl(1, offer.productCode, 561)} alt="" loading="lazy" />
      </div>
      <div>
        <h3>
          <span class="tag">{t.gift}</span> {choice?.giftName || offer.productName}
        </h3>
        <button type="button" class="link" onClick={onOpen}>
          {choice
            ? `${t.color}：${sku?.colorAlias ?? choice.oldColor}, ${t.size}：${choice.oldSize}`
            : t.select_color_size}
        </button>
        <p class="quiet">
          {price} × {pieces}
        </p>
      </div>
    </article>
  );
}
