import type { TempOrderLine } from "../../records/checkout";
import { formatMoney, isReduced } from "../../script/formats";
import { t as own } from "../../script/texts/fixed/checkout";
import { getPicUrl } from "../products/pictures";

export interface GoodsTexts {
  colour: string;
  size: string;
  bindInfo: string;
}

function GoodsLine({ line, t }: { line: TempOrderLine; t: GoodsTexts }) {
  const { productDetailInfo: sku, quantity, bundledName } = line;
  return (
    <li class="ordered-line">
      <div class="picture">
        <img src={getPicUrl(0, sku.productCode, sku.colorCode, 285)} alt="" />
      </div>
      <div>
        <h3>{sku.name}</h3>
        <p class="quiet">
          {t.colour}：{sku.styleText}
        </p>
        <p class="quiet">
          {t.size}：{sku.sizeText}
        </p>
        {bundledName !== undefined && (
          <p class="bundle">
            {t.bindInfo}【{bundledName}】
          </p>
        )}
        <p class="ordered-price">
          <span class="quiet">
            {own.quantity}
            {quantity}
          </span>
          <b class={isReduced(sku.priceType) ? "price sale" : "price"}>{formatMoney(sku.price)}</b>
        </p>
      </div>
    </li>
  );
}

/** What is bought. */
export function OrderedGoods({ lines, t }: { lines: TempOrderLine[]; t: GoodsTexts }) {
  return (
    <ul>
      {lines.map((line) => (
        <GoodsLine key={line.productId} line={line} t={t} />
      ))}
    </ul>
  );
}
