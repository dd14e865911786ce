/*
 * Draws a line that can be ordered or waits: its tick, goods, quantity, way of delivery and notes.
 * Quantity and status are signals of the item, so the parts that read them follow a change made
 * through changeLine. A line with a deposit has no stepper, no choice of delivery and no notes,
 * but a way to similar products.
 */
import { app } from "../../../script/app";
import { t } from "../../../script/texts/ru_RU/shop_cart";
import { Stepper } from "../../../ui/fields/Stepper";
import { changeTicks } from "../cartRequests";
import { type CartItem, cart, prepaidOnly } from "../cartState";
import { ChangeWay } from "../delivery/WaySheet";
import type { QuantityStep } from "../quantity/changeQuantity";
import { changeLine } from "../quantity/quantity";
import { Tick } from "../ticks/Tick";
import { tapLine } from "../ticks/ticks";
import { DeleteButton, Goods } from "./Goods";

function LineTick({ item }: { item: CartItem }) {
  // Only a line at level "normal" can be ticked, and an item may have no tick at all. The empty
  // span takes the tick's place, so the list item has the same number of children either way.
  if (!item.ticked || item.status.value.level !== "normal") return <span />;
  const { name } = item.line.productDetail.productDetailInfo;
  // The groups are read when the tap comes, not when the line is drawn, and peek doesn't subscribe
  // the component to them.
  const onTap = () => changeTicks(() => tapLine(cart.peek().groups, item));
  return <Tick ticked={item.ticked} label={name} onTap={onTap} />;
}

/**
 * What the customer should know of the line: why it can't be ordered as it is, or what it will take. It changes with the
 * quantity, so it stands below all that she taps.
 */
function Notes({ item: { line, status } }: { item: CartItem }) {
  // Both can be set at once: with a transfer agreed but too little stock, the customer reads of
  // the transfer and then why the line waits.
  const { note, transfer } = status.value;
  const prepaid = line.distribution === "EXPRESS" && prepaidOnly.value.has(line.productCode);
  return (
    <>
      {prepaid && <p class="quiet">{t.notcod}</p>}
      {transfer && <p class="quiet">{line.noStockPickup === "Y" ? t.needdiaohuo2 : t.needdiaohuo}</p>}
      {note && <p class="caution">{note}</p>}
    </>
  );
}

function Quantity({ item }: { item: CartItem }) {
  const change = (step: QuantityStep) => changeLine(item, step);
  // The least is 1, not 0: a line leaves the cart by its delete button.
  return <Stepper value={item.quantity.value} least={1} onStep={change} onType={(typed) => change({ typed })} />;
}

/** A deposit is paid on the product's own page: from here the customer only finds the way there. */
function DepositNotes({ item: { line } }: { item: CartItem }) {
  const { intenCode } = line.productDetail;
  const { code, gDept, intenCode: ownIntenCode, productCode } = line.productDetail.summaryInfo;
  const findSimilar = () => {
    // Whether the key is filled depends on the outer intenCode, but its value comes from
    // summaryInfo. If the outer one is undefined, an empty key is sent even when the summary has a
    // value.
    const key3 = intenCode === undefined ? "" : ownIntenCode;
    app.open("similar_page_win", { key1: code, key2: gDept, key3, key4: productCode });
  };
  return (
    <>
      <p class="tag">{t.presell}</p>
      <p class="quiet">{t.product_in_presell}</p>
      <button type="button" class="link" onClick={findSimilar}>
        {t.find_similar}
      </button>
    </>
  );
}

export function LineCard({ item }: { item: CartItem }) {
  const { line } = item;
  const deposit = line.preSaleType === "FRONT_MONEY_PRE_SALE";
  return (
    <li class="cart-line">
      <LineTick item={item} />
      <Goods item={item} price>
        {deposit && <DepositNotes item={item} />}
        <div class="actions">
          {!deposit && <Quantity item={item} />}
          <DeleteButton item={item} />
        </div>
        {line.check && line.limitNum > 0 && <p class="quiet">{`${t.limitation}${line.limitNum}${t.piece}`}</p>}
        {!deposit && <ChangeWay item={item} />}
        {!deposit && <Notes item={item} />}
      </Goods>
    </li>
  );
}
