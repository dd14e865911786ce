/** The detailed view that a single courier order gets instead of a card. Its address can't be changed here. */
import type { ComponentChildren } from "preact";
import type { TempSubOrder } from "../../records/checkout";
import { t as own } from "../../script/texts/fixed/balance";
import { t } from "../../script/texts/ru_RU/settlement_stage2";
import { Amounts } from "../../shop/checkout/Amounts";
import { balanceRows } from "../../shop/checkout/balance/balanceAmounts";
import { Recipient } from "../../shop/checkout/balance/Recipient";
import { OrderedGoods } from "../../shop/checkout/OrderedGoods";

/**
 * The gifts come ready-made from the caller and stand in the same section as the goods.
 * `Recipient` gets no phone here, unlike on a card, where one is worked out and passed along.
 */
export function Details({ part, gifts }: { part: TempSubOrder; gifts: ComponentChildren }) {
  return (
    <>
      <section class="card">
        <h2 class="heading">{t.receive_information}</h2>
        <Recipient address={part.address} />
      </section>
      <section class="card">
        <h2 class="heading">{t.goods_information}</h2>
        <OrderedGoods lines={part.products} t={t} presale={own.presale} />
        {gifts}
      </section>
    </>
  );
}

/**
 * The sum to pay is the account less the deposit, so an account of 100 with a deposit of 30 shows
 * 70. It is worked out here from these two fields, not by `leftToPay` as on the cards.
 */
export function DetailAmounts({ part: { price } }: { part: TempSubOrder }) {
  const goods = { label: t.goods_tail, amount: price.restAccount };
  return (
    <section class="card">
      <h2 class="heading">{t.order_amount}</h2>
      <Amounts rows={balanceRows(price, t, { goods, toPay: price.account - price.deposit })} />
    </section>
  );
}
