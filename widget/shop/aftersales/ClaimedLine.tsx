import type { ClaimedGoods } from "../../records/aftersales";
import { formatDate } from "../../script/formats";
import { Fact, Facts } from "../../ui/Facts";
import { LineCard } from "../orders/LineCard";
import { openProduct } from "../products/openProduct";

export type ClaimedLineTexts = Record<"color" | "size" | "order_num" | "trade_time", string>;

interface ClaimedLineProps {
  line: ClaimedGoods & { orderId: string; quantity: number };
  /** A number is written with two decimals and the currency, a text as it stands. */
  price: number | string;
  paidAt: number;
  picture?: 561 | 1000;
  t: ClaimedLineTexts;
}

/** The card at the head of an application or a record: the goods, and the order that they came with. */
export function ClaimedLine({ line, price, paidAt, picture = 1000, t }: ClaimedLineProps) {
  const open = () => openProduct(line.productCode, { fromList: "myOrder" });
  return (
    <section class="card">
      <LineCard
        goods={line}
        t={t}
        price={Number.isNaN(price) ? undefined : price}
        quantity={line.quantity}
        picture={picture}
        onOpen={open}
      />
      <Facts>
        <Fact label={t.order_num}>{line.orderId}</Fact>
        <Fact label={t.trade_time}>{formatDate(paidAt, "DD.MM.YYYY")}</Fact>
      </Facts>
    </section>
  );
}
