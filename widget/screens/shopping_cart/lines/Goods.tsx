/*
 * Lays out what lines that can be ordered and lines that can only be deleted have in common:
 * picture, name, colour and size, with the caller's own content below. The button that deletes a
 * line stands here too, so that both kinds use the same one.
 */
import type { ComponentChildren } from "preact";
import { formatMoney, isReduced } from "../../../script/formats";
import { t } from "../../../script/texts/ru_RU/shop_cart";
import { openProduct } from "../../../shop/products/openProduct";
import { getPicUrl } from "../../../shop/products/pictures";
import type { CartItem } from "../cartState";
import { deleteLine } from "./removal";

interface GoodsProps {
  item: CartItem;
  /**
   * Left out for a line that can only be deleted, which then shows no price.
   */
  price?: true;
  children: ComponentChildren;
}

/** Picture and description, which both lead to the product, and what stands below them. */
export function Goods({ item: { line }, price, children }: GoodsProps) {
  const { productDetailInfo: sku } = line.productDetail;
  // Shared by both buttons. The picture's one is hidden from screen readers and skipped by the Tab
  // key, so that the same product isn't met twice.
  const open = () => openProduct(line.productCode, { fromList: "cart list" });
  return (
    <>
      <button type="button" class="picture" aria-hidden="true" tabIndex={-1} onClick={open}>
        <img src={getPicUrl(0, sku.productCode, sku.colorNo, 285)} alt="" loading="lazy" decoding="async" />
      </button>
      <div class="about">
        <button type="button" class="goods" onClick={open}>
          <span class="name">{sku.name}</span>
          <span class="quiet">
            {t.color}：{sku.styleText}
          </span>
          <span class="quiet">
            {t.size}：{sku.sizeText}
          </span>
          {price && <span class={isReduced(sku.priceType) ? "price sale" : "price"}>{formatMoney(sku.price)}</span>}
        </button>
        {children}
      </div>
    </>
  );
}

export function DeleteButton({ item }: { item: CartItem }) {
  return (
    <button type="button" class="delete" onClick={() => deleteLine(item.line)}>
      {t.delete}
    </button>
  );
}
