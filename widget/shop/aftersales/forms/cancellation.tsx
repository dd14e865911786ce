/** What the forms and the records of a cancelled order share. */
import type { WholeRefundLine } from "../../../records/aftersales";
import { formatDate, kopecks } from "../../../script/formats";
import { Fact, Facts, withoutColon } from "../../../ui/Facts";
import { LineCard } from "../../orders/LineCard";
import { blankGoods } from "../refundInfo";
import "./forms.css";

/**
 * Fits the `comment` prop of `RefundForm`. That one accepts `clean` only as the literal `true`,
 * which `as const` preserves; without it the type would widen to boolean and no longer match.
 */
export const commentField = (t: Record<"comment" | "input_fill_name" | "letter", string>) =>
  ({
    label: withoutColon(t.comment),
    placeholder: t.input_fill_name,
    max: 2000,
    letters: t.letter,
    clean: true,
  }) as const;

interface CancelledOrderProps {
  orderId: string;
  orderDate: number;
  t: Record<"cancel_order" | "order_date", string>;
}

export const CancelledOrder = ({ orderId, orderDate, t }: CancelledOrderProps) => (
  <section class="card">
    <Facts>
      <Fact label={t.cancel_order}>{orderId}</Fact>
      <Fact label={t.order_date}>{formatDate(orderDate, "DD.MM.YYYY")}</Fact>
    </Facts>
  </section>
);

/**
 * A list with one blank line, the same shape of pattern that `readReasons` hands to `filled` for
 * its list. Its price of 0 is one that `CancelledLines` doesn't show.
 */
export const blankLines: WholeRefundLine[] = [{ ...blankGoods, lastPrice: 0, quantity: 0 }];

interface CancelledLinesProps {
  lines: WholeRefundLine[];
  picture: 561 | 1000;
  t: Record<"goods_information" | "color" | "size", string>;
}

/**
 * A line whose price comes to 0 kopecks is passed on without a price, so the card is not told that
 * the goods cost 0. The line object itself is the key, so two lines with equal contents stay
 * distinct.
 */
export const CancelledLines = ({ lines, picture, t }: CancelledLinesProps) => (
  <section class="card">
    <h2 class="heading">{t.goods_information}</h2>
    <ul class="ruled">
      {lines.map((line) => (
        <li key={line}>
          <LineCard
            goods={line}
            t={t}
            picture={picture}
            quantity={line.quantity}
            price={kopecks(line.lastPrice) === 0 ? undefined : line.lastPrice}
          />
        </li>
      ))}
    </ul>
  </section>
);
