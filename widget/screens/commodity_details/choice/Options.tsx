import type { ProductSummary } from "../../../records/goods";
import { app } from "../../../script/app";
import { settings } from "../../../script/settings";
import { t as fixed } from "../../../script/texts/fixed/product";
import { t } from "../../../script/texts/ru_RU/commodity_details";
import { getPicUrl, pictureAddress } from "../../../shop/products/pictures";
import { SkuChips } from "../../../shop/sku/SkuChips";
import { Choice } from "../../../ui/Choice";
import { PhotoViewer } from "../../../ui/PhotoViewer";
import { Stepper } from "../../../ui/Stepper";
import { bundle, pictures } from "../product";
import { reportSizeChart } from "../reports";
import type { Selection } from "./selection";
import type { Supply } from "./supply";
import "./choice.css";

const levels: Record<Supply["level"], string> = {
  plenty: t.keep_a_large_stock_of_goods,
  limited: t.Inventory_tension,
  none: t.Out_of_stock,
  transfer: t.diaohuo,
};

function openSizeAdvice(): void {
  const webUrl = `${settings.SHOP_SERVER_H5}home/sizes?type=${app.device.system}`;
  app.host("GoNativeWeb", { webUrl, type: 63, title: "ZELVAN" });
}

export function SizeChart({ product }: { product: ProductSummary }) {
  const chart = pictures.value.mMeasurementPic[0];
  if (!chart) return null;
  const open = () => {
    reportSizeChart(product);
    PhotoViewer.open([{ src: pictureAddress(chart), alt: t.sizeTable }]);
  };
  return (
    <button type="button" class="link" onClick={open}>
      {t.sizeTable}
    </button>
  );
}

function Model({ modelHeight, modelSize }: ProductSummary) {
  if (!modelHeight || !modelSize) return null;
  return (
    <p class="quiet">
      {t.model}: {t.height.toLowerCase()} {modelHeight}, {t.size.toLowerCase()} {modelSize}
    </p>
  );
}

/** The goods that are sold in sets, and the way to the others of the set. */
function BundleLine() {
  if (!bundle.value) return null;
  const { bundledName, line } = bundle.value;
  const productCodeList = line.map((product) => product.spuCode);
  const open = () => app.open("list_of_goods_win", { bind: "Y", productCodeList }, { as: "list_of_goods" });
  return (
    <p class="bundle">
      {t.participates_in_Number}【{bundledName}】{" "}
      <button type="button" class="link" onClick={open}>
        {t.gotothe_order}
      </button>
    </p>
  );
}

function Quantity({ selection }: { selection: Selection }) {
  const { quantity, limit, supply, change, leaveQuantity } = selection;
  const { level } = supply.value;
  return (
    <section class="quantity" onFocusOut={leaveQuantity}>
      <h2 class="quiet">
        {t.buy_number}
        {limit.value > 0 && ` (${t.Home_purchase_restrictions} ${limit} ${t.piece})`}
      </h2>
      <Stepper
        value={quantity.value}
        onStep={(by) => change(by > 0 ? "plus" : "minus")}
        onText={(text) => change("typing", text)}
      />
      <output class={`level ${level}`}>{levels[level]}</output>
      <BundleLine />
    </section>
  );
}

function Delivery({ selection }: { selection: Selection }) {
  const { way, delivered, chooseDelivery, supply } = selection;
  const state = way.value === "EXPRESS" ? "chosen" : delivered.value ? "free" : "off";
  return (
    <div id="delivery" role="radiogroup" aria-labelledby="delivery-title">
      <h2 class="quiet" id="delivery-title">
        {t.Distribution_mode}
      </h2>
      <Choice state={state} onChoose={chooseDelivery}>
        {t.express}
        {state === "off" && supply.value.level !== "none" && <span class="note"> {fixed.only_in_stores}</span>}
      </Choice>
    </div>
  );
}

/** Colour, size, quantity and the way to the customer. */
export function Options({ selection }: { selection: Selection }) {
  const { product, choice, colours, sizes, soldOut } = selection;
  const chips = colours.value.map(({ colorNo, styleText, chipPic }) => ({
    value: colorNo,
    name: styleText,
    picture: chipPic ? pictureAddress(chipPic) : getPicUrl(2, product.productCode, colorNo),
  }));
  return (
    <div class="options">
      <div id="choice">
        <SkuChips choice={choice} colours={chips} sizes={sizes} t={{ color: t.color, size: t.size }} locked={soldOut} />
        <Model {...product} />
        <div class="size-help">
          <button type="button" class="link" onClick={openSizeAdvice}>
            {fixed.size_advice}
          </button>
          <SizeChart product={product} />
        </div>
      </div>
      {!soldOut && <Quantity selection={selection} />}
      {!soldOut && <Delivery selection={selection} />}
    </div>
  );
}
