/*
 * Shows one order of a checkout as a card: title, delivery, goods, offers and amounts.
 * CheckoutCard sets the order of these parts and leaves delivery and offers to its parent, while
 * GoodsStrip draws the pictures and FoldedAmounts the sums. The only state is whether the amounts
 * are unfolded, and each card keeps its own.
 */
import type { ComponentChildren } from "preact";
import { useState } from "preact/hooks";
import type { TempOrderLine } from "../../../records/checkout";
import { getPicUrl } from "../../products/pictures";
import { Amounts } from "../Amounts";
import type { AmountRow } from "../amounts";
import "./several.css";

interface CheckoutCardTexts {
  goods_information: string;
  order_amount: string;
}

interface CheckoutCardProps {
  title: string;
  lines: readonly TempOrderLine[];
  /** The last row is the total. */
  amounts: AmountRow[];
  t: CheckoutCardTexts;
  /** Where the order goes and who receives it. */
  children: ComponentChildren;
  /**
   * Shown inside the goods section, right under the pictures, whereas `offers` follow after that
   * section.
   */
  belowGoods?: ComponentChildren;
  /** Its promotions and coupon. */
  offers?: ComponentChildren;
  /** Called for a tap anywhere on the card, except on its own buttons. */
  onOpen: () => void;
}

/** One order of a checkout. */
export function CheckoutCard({ title, lines, amounts, t, children, belowGoods, offers, onOpen }: CheckoutCardProps) {
  return (
    <article class="card checkout-card" aria-label={title}>
      <h2>
        <button type="button" class="row" onClick={onOpen}>
          {title}
        </button>
      </h2>
      {children}
      <section class="card-part">
        <h3 class="heading">{t.goods_information}</h3>
        <GoodsStrip lines={lines} />
        {belowGoods}
      </section>
      {offers}
      <FoldedAmounts rows={amounts} heading={t.order_amount} />
    </article>
  );
}

/**
 * The product id is the key of an entry, so no two lines of an order may share one. Picture and
 * alternative text come from the line's productDetailInfo, the number from the line itself.
 */
function GoodsStrip({ lines }: { lines: readonly TempOrderLine[] }) {
  return (
    <ul class="goods-strip">
      {lines.map(({ productId, quantity, productDetailInfo: sku }) => (
        <li key={productId}>
          <div class="picture">
            <img src={getPicUrl(0, sku.productCode, sku.colorCode, 285)} alt={sku.name} loading="lazy" />
          </div>
          <span class="quiet">x{quantity}</span>
        </li>
      ))}
    </ul>
  );
}

/**
 * While folded, the heading shows the amount of the last row, so the total must stay last in
 * `rows`. With no rows the price is just empty.
 */
function FoldedAmounts({ rows, heading }: { rows: AmountRow[]; heading: string }) {
  // Folded at first. Unfolding hides the total in the heading, since the full list then shows it.
  const [open, unfold] = useState(false);
  return (
    <section class="folded-amounts">
      <button type="button" class="row" aria-expanded={open} onClick={() => unfold(!open)}>
        <b>{heading}</b>
        {!open && <span class="price">{rows.at(-1)?.amount}</span>}
      </button>
      {open && <Amounts rows={rows} />}
    </section>
  );
}
