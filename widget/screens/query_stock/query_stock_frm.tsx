/** Which stores have a product in a colour and size. */
import { render } from "preact";
import { app } from "../../script/app";
import { t as product } from "../../script/texts/fixed/product";
import { t } from "../../script/texts/fixed/stores";
import { t as labels } from "../../script/texts/ru_RU/commodity_details";
import { colourChips } from "../../shop/sku/colourChips";
import { offerOf } from "../../shop/sku/offer";
import { SizeHelp } from "../../shop/sku/SizeHelp";
import { SkuChips } from "../../shop/sku/SkuChips";
import { FloatingInput } from "../../ui/fields/FloatingInput";
import { Loaded } from "../../ui/loading/Loaded";
import { Retry } from "../../ui/loading/Retry";
import { didNotCome } from "../../ui/loading/reading";
import { Sign } from "../../ui/Sign";
import { type Goods, goods, pictures, stockService } from "./goods";
import { nearMe, switchNearMe } from "./nearMe";
import "./query_stock.css";
import { leaveField } from "../../ui/fields/leaveField";
import { Results } from "./Results";
import { queryStore, storeName } from "./stockSearch";

/**
 * Shows a retry, a placeholder or the chips, depending on the stock service. The retry reads that
 * service alone and leaves the loaded goods as they are.
 */
function Chips({ of: goods }: { of: Goods }) {
  // Has to come before the check for a value: a failed read has none either and would stay on the
  // placeholder with no way to try again.
  if (didNotCome(stockService.progress.value)) {
    return <Retry onAgain={stockService.read}>{product.stock_not_loaded}</Retry>;
  }
  if (!stockService.value.value) return <div class="skeleton chips-shape" />;
  // Reading `pictures` here subscribes the component to it, so the chips are drawn again with
  // their pictures once the file arrives.
  const { colours, sizes } = offerOf(goods, pictures.value.colorList);
  return (
    <div>
      <SkuChips choice={goods.choice} colours={colourChips(goods.productCode, colours)} sizes={sizes} t={labels} />
      <SizeHelp chart={pictures.value.mMeasurementPic[0]} />
    </div>
  );
}

/**
 * Without `preventDefault` the browser would submit the form itself and load the page anew, losing
 * the goods and the choice. The query takes no arguments, as it reads name, position, city and SKU
 * from shared signals.
 */
function search(event: SubmitEvent): void {
  event.preventDefault();
  leaveField();
  queryStore();
}

/**
 * The submit button stays disabled until a colour and size give a SKU, which also keeps the Enter
 * key from submitting the form. The position switch is a plain button: it changes where the next
 * search starts from but does not search by itself.
 */
const Search = ({ of: goods }: { of: Goods }) => (
  <form class="card" onSubmit={search}>
    <h2 class="heading">{t.find_store}</h2>
    <FloatingInput
      label={t.store_name_or_address}
      value={storeName.value}
      max={60}
      field={{ enterKeyHint: "search", autocomplete: "off" }}
      onInput={(typed) => {
        // `queryStore` reads this signal when it runs, so typing alone sends nothing.
        storeName.value = typed;
      }}
    />
    <button type="button" class="link near-me" aria-pressed={nearMe.value} onClick={switchNearMe}>
      <Sign of="pin" />
      {t.search_nearby}
    </button>
    <button type="submit" class="button" disabled={!goods.choice.sku.value}>
      {t.search}
    </button>
    <ul class="note">
      <li>{t.nearby_needs_location}</li>
      <li>{t.search_without_location}</li>
    </ul>
  </form>
);

// Everything that needs the product sits inside `Loaded` and gets it as an argument. The button
// back to the product stands outside, so it is there even while the goods are loading or have
// failed to come.
render(
  <main>
    <Loaded from={goods}>
      {(loaded) => (
        <>
          <section class="card goods">
            <h1>{loaded.name}</h1>
            <Chips of={loaded} />
          </section>
          <Search of={loaded} />
          <Results thresholds={loaded.thresholds} />
        </>
      )}
    </Loaded>
    <div class="way-back">
      <button type="button" class="button second" onClick={() => app.close()}>
        {t.back_to_product}
      </button>
    </div>
  </main>,
  document.body,
);
