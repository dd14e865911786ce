/*
 * Draws the goods of an order as a list, one entry per line with picture, name, colour, size,
 * quantity and price. The caller's texts and the optional pre-sale tag go unchanged to each line,
 * and their presence decides which extra parts appear.
 */
import type { TempOrderLine } from "../../records/checkout";
import { app } from "../../script/app";
import { formatMoney, isReduced } from "../../script/formats";
import { t as own } from "../../script/texts/fixed/checkout";
import { getPicUrl } from "../products/pictures";

export interface GoodsTexts {
  colour: string;
  size: string;
  /** The label before a bundle's name. Without it, bundle names are not shown. */
  bindInfo?: string;
}

interface OrderedGoodsProps {
  lines: TempOrderLine[];
  t: GoodsTexts;
  /** The tag for pre-sale goods. With it, each line also shows whether it can be returned. */
  presale?: string;
}

/**
 * Looks up the wording for the product's return flag in a table kept in the host's shared data.
 * Without the table, or without an entry for the flag, it gives undefined and the note stays
 * empty.
 */
const returnPolicy = ({ summaryInfo }: TempOrderLine) =>
  app.shared.get("noReasonReturn")?.[summaryInfo.isNoReasonToReturn];

/**
 * `presale` is both the tag's text and a switch: it adds the return note, puts "×" before the
 * quantity, moves the currency before the amount and turns off the sale colour. A bundle's name
 * needs `bindInfo` as well, but an empty name is still shown, since only undefined hides it.
 */
function GoodsLine({ line, t, presale }: Omit<OrderedGoodsProps, "lines"> & { line: TempOrderLine }) {
  const { productDetailInfo: sku, quantity, bundledName } = line;
  return (
    <li class="ordered-line">
      <div class="picture">
        <img src={getPicUrl(0, sku.productCode, sku.colorCode, 285)} alt="" />
      </div>
      <div>
        <h3>
          {presale && <span class="tag">{presale}</span>} {sku.name}
        </h3>
        <p class="quiet">
          {t.colour}：{sku.styleText}
        </p>
        <p class="quiet">
          {t.size}：{sku.sizeText}
        </p>
        {presale && <p class="note">{returnPolicy(line)}</p>}
        {t.bindInfo && bundledName !== undefined && (
          <p class="bundle">
            {t.bindInfo}【{bundledName}】
          </p>
        )}
        <p class="ordered-price">
          <span class="quiet">
            {presale ? "×" : own.quantity}
            {quantity}
          </span>
          <b class={!presale && isReduced(sku.priceType) ? "price sale" : "price"}>
            {formatMoney(sku.price, { side: presale ? "before" : "after" })}
          </b>
        </p>
      </div>
    </li>
  );
}

/** The list of an order's goods. */
export function OrderedGoods({ lines, ...how }: OrderedGoodsProps) {
  // Lines are keyed by `productId`, which therefore has to be unique within the list.
  return (
    <ul class="ruled">
      {lines.map((line) => (
        <GoodsLine key={line.productId} line={line} {...how} />
      ))}
    </ul>
  );
}
