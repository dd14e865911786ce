/*
 * Draws one line of the cart with its tick, its goods, what the customer should know of it, and
 * its actions. The pre-sale type decides the middle part: a deposit line gets a way to similar
 * products and no quantity field, while other lines get their notes and a stepper. Taps and typed
 * quantities go to the functions of the cart state, and the parts that read its signals follow
 * from there.
 */
import { app } from "../../script/app";
import { formatDate } from "../../script/formats";
import { t } from "../../script/texts/ru_RU/shop_cart";
import { Stepper } from "../../ui/Stepper";
import { type CartItem, canHaveTick, prepaidOnly, step, tap } from "./cartState";
import { DeleteButton, Goods } from "./Goods";
import type { LineNote } from "./lineStatus";
import { Tick } from "./Tick";

/**
 * The Record type asks for a text for every LineNote, so a new note without one fails the type
 * check.
 */
const notes: Record<LineNote, string> = {
  stock_zero_edit_num: t.stock_zero_edit_num,
  stock_zero_edit_delivery: t.stock_zero_edit_delivery,
  site_service_pause: t.site_service_pause,
  site_not_support_pickup: t.site_not_support_pickup,
  good_not_support_pickup: t.good_not_support_pickup,
  date_onDate: t.date_onDate,
};

function LineTick({ item }: { item: CartItem }) {
  // Reading status.value subscribes this part, so a change of level swaps tick and placeholder
  // without a reload.
  if (!canHaveTick(item.line) || item.status.value.level !== "normal") return <span class="no-tick" />;
  const { name } = item.line.productDetail.productDetailInfo;
  return <Tick ticked={item.ticked} label={name} onTap={() => tap({ line: item.id })} />;
}

/** What the customer should know of the line: why it can't be ordered as it is, or what it will take. */
function Notes({ item: { line, status } }: { item: CartItem }) {
  const { note, transfer } = status.value;
  const prepaid = line.distribution === "EXPRESS" && prepaidOnly.value.has(line.productCode);
  // Only this note has a date to show; for others `opens` is false, which renders nothing.
  const opens = note === "date_onDate" && formatDate(line.productDetail.summaryInfo.planOnDate, "DD MM HH:mm");
  return (
    <>
      {prepaid && <p class="quiet">{t.notcod}</p>}
      {transfer && <p class="quiet">{line.noStockPickup === "Y" ? t.needdiaohuo2 : t.needdiaohuo}</p>}
      {note && (
        <p class="caution">
          {notes[note]}
          {opens && ` ${opens}`}
        </p>
      )}
    </>
  );
}

/**
 * A tap is passed on as a relative step and a typed number inside an object, so that a typed 1
 * isn't taken for plus one.
 */
function Quantity({ item }: { item: CartItem }) {
  return (
    <Stepper
      value={item.quantity.value}
      least={1}
      onStep={(by) => step(item, by)}
      onType={(typed) => step(item, { typed })}
    />
  );
}

/** A deposit is paid on the product's own page: from here the customer only finds the way there. */
function DepositNotes({ item: { line } }: { item: CartItem }) {
  const { intenCode } = line.productDetail;
  const { code, gDept, intenCode: ownIntenCode, productCode } = line.productDetail.summaryInfo;
  const findSimilar = () => {
    const key3 = intenCode === undefined ? "" : ownIntenCode;
    app.open("similar_page_win", { key1: code, key2: gDept, key3, key4: productCode });
  };
  return (
    <>
      <p class="presale">{t.presell}</p>
      <p class="quiet">{t.product_in_presell}</p>
      {app.has("similar_page_win") && (
        <button type="button" class="link" onClick={findSimilar}>
          {t.find_similar}
        </button>
      )}
    </>
  );
}

export function LineCard({ item }: { item: CartItem }) {
  const { line } = item;
  // Only this pre-sale type counts as a deposit; a line with another one still gets notes and a
  // stepper.
  const deposit = line.preSaleType === "FRONT_MONEY_PRE_SALE";
  return (
    <li class="cart-line">
      <LineTick item={item} />
      <Goods item={item} price>
        {deposit ? <DepositNotes item={item} /> : <Notes item={item} />}
        <div class="actions">
          {!deposit && <Quantity item={item} />}
          <DeleteButton item={item} />
        </div>
        {line.check && <p class="quiet">{`${t.limitation}${line.limitNum}${t.piece}`}</p>}
      </Goods>
    </li>
  );
}
