/** One placed order: what its page says of it, then its lines with their ways into after-sales, and its sums. */
import type { ComponentChildren } from "preact";
import { useMemo } from "preact/hooks";
import { onOthersChange } from "../../../script/page/changes";
import { whileCovered } from "../../../script/page/loadingCover";
import { reloadMark } from "../../../script/page/reloadMark";
import { Loaded, Missing } from "../../../ui/loading/Loaded";
import type { Reading } from "../../../ui/loading/reading";
import { didNotCome } from "../../../ui/loading/reading";
import { Amounts } from "../../checkout/Amounts";
import { amountRows } from "../../checkout/amounts";
import { openProduct } from "../../products/openProduct";
import { goodsOf, LineCard } from "../LineCard";
import { isBought, type Line, type Order } from "../order";
import { type AfterSalesTexts, LineEntries, RecordsSheet } from "./AfterSales";
import type { DetailsKind } from "./lineEntries";
import "../OrderCard.css";
import "./details.css";

type DetailsTexts = AfterSalesTexts &
  Record<"goods_information" | "color" | "size" | "gift", string> &
  Record<"order_amount" | "total_goods" | "discount" | "additionalDiscount" | "freight" | "total_order", string> & {
    presell?: string;
  };

interface OrderDetailsProps {
  kind: DetailsKind;
  from: Reading<Order>;
  t: DetailsTexts;
  /** What stands above the lines. */
  children: (order: Order) => ComponentChildren;
}

/** A store order marks nothing, and its gifts cost 0.00. */
function priceAndMark(line: Line, order: Order, kind: DetailsKind, t: DetailsTexts) {
  // `isBought` accepts only "N", so a line whose flag did not come counts as a gift here and costs
  // 0. The delivery branch below needs "Y" for a gift, and would show that same line with its unit
  // price.
  if (kind === "pickup") return { price: isBought(line) ? line.fees.unitPrice : 0 };
  const gift = line.isGift === "Y";
  // Only null and undefined mean that there is no presale; an empty object already makes one.
  const presale = (order.presaleActivityInfo ?? null) !== null;
  // Presale outranks gift for the badge but not for the price: a gift in a presale order wears the
  // presale badge and still shows no price, since LineCard leaves out an undefined one.
  return { price: gift ? undefined : line.fees.unitPrice, mark: presale ? t.presell : gift ? t.gift : undefined };
}

/**
 * Draws the page from one reading: a failed one replaces everything with the offer to read again,
 * otherwise the lines and sums stand inside Loaded. The caller's children come first and receive
 * the order that was read.
 */
export function OrderDetails({ kind, from, t, children }: OrderDetailsProps) {
  // Tied to `from`, so the listeners are registered once for each reading and not again at every
  // render. The same function serves three ends: changes to orders, changes to vouchers, and the
  // `mark` that the entries and the sheet call before they open a screen.
  const mark = useMemo(() => {
    const toReload = reloadMark(() => whileCovered(from.read));
    onOthersChange("orders", toReload);
    // The order names the phone that its voucher went to.
    onOthersChange("vouchers", toReload);
    return toReload;
  }, [from]);
  // The entries and the sheet must agree on kind, texts and mark, so both get this one object.
  const page = { kind, t, mark };
  // The sums use two other key names than this page's texts, so the same words are added under
  // those names.
  const sums = { ...t, goods_amount: t.total_goods, additional_discount: t.additionalDiscount };
  // Reading the signal while rendering subscribes the page, so it is drawn again when the progress
  // changes.
  const progress = from.progress.value;
  // What was read before an application would offer it again.
  if (didNotCome(progress)) {
    return (
      <main>
        <Missing progress={progress} onAgain={from.read} />
      </main>
    );
  }
  // The sheet stands outside Loaded and only once, because its state is shared by all lines.
  return (
    <main class="order-details">
      <Loaded from={from}>
        {(order) => (
          <>
            {children(order)}
            <section class="card">
              <h2 class="heading">{t.goods_information}</h2>
              <ul class="order-lines ruled">
                {order.details.map((line) => (
                  <li key={line.detailId}>
                    <LineCard
                      goods={goodsOf(line)}
                      t={t}
                      quantity={line.quantity}
                      {...priceAndMark(line, order, kind, t)}
                      onOpen={() => openProduct(line.productCode, { fromList: "myOrder" })}
                    />
                    <LineEntries line={line} order={order} {...page} />
                  </li>
                ))}
              </ul>
            </section>
            <section class="card">
              <h2 class="heading">{t.order_amount}</h2>
              <Amounts rows={amountRows(order.price, sums, kind === "pickup" ? "－ " : "- ")} />
            </section>
          </>
        )}
      </Loaded>
      <RecordsSheet {...page} />
    </main>
  );
}
