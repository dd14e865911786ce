import type { ComponentChildren } from "preact";
import { formatMoney } from "../../script/formats";
import { t as fixed } from "../../script/texts/fixed/orders";
import { serverImage } from "../products/pictures";
import type { Line } from "./order";
import "./LineCard.css";

interface LineGoods {
  productCode: string;
  colorCode: string;
  name: string;
  styleText: string;
  sizeText: string;
}

export const goodsOf = ({ productCode, name, productDetailInfo }: Line): LineGoods => ({
  ...productDetailInfo,
  productCode,
  name,
});

interface LineCardProps {
  goods: LineGoods;
  t: { color: string; size: string };
  /** Each is left out where there is none to show. A price that is a text stands as it is. */
  price?: number | string;
  quantity?: number;
  /** A small red badge above the name. */
  mark?: string;
  /** Width of the picture's file. */
  picture?: 561 | 1000;
  onOpen?: () => void;
  /** Further rows, below colour and size. */
  children?: ComponentChildren;
}

/** Goods that were ordered. The name is its button, and reaches over the whole card. */
export function LineCard({ goods, t, price, quantity, mark, picture, onOpen, children }: LineCardProps) {
  return (
    <div class="line-card">
      <div class="picture">
        <img src={serverImage(goods.productCode, goods.colorCode, picture)} alt="" loading="lazy" />
      </div>
      <div class="line-facts">
        {mark && <p class="tag">{mark}</p>}
        <p class="line-name">
          {onOpen && goods.name ? (
            <button type="button" onClick={onOpen}>
              {goods.name}
            </button>
          ) : (
            goods.name
          )}
        </p>
        <p class="quiet">
          {t.color}：{goods.styleText}
        </p>
        <p class="quiet">
          {t.size}：{goods.sizeText}
        </p>
        {children}
        <p class="line-amount">
          {quantity !== undefined && (
            <span class="quiet">
              {fixed.quantity}
              <span class="count">{quantity}</span>
            </span>
          )}
          {price !== undefined && <b>{typeof price === "string" ? price : formatMoney(price)}</b>}
        </p>
      </div>
    </div>
  );
}
