/** The products of a category, a bundle or a store: the customer sorts them, narrows them down and opens one. */
import { render } from "preact";
import { app } from "../../script/app";
import { newDataRequest } from "../../script/backend/requests";
import { t } from "../../script/texts/ru_RU/list_of_goods";
import { browsing } from "../../shop/listing/browsing";
import { CountBar } from "../../shop/listing/CountBar";
import { FilterLayer } from "../../shop/listing/FilterLayer";
import { KeywordBox } from "../../shop/listing/KeywordBox";
import { Products } from "../../shop/listing/Products";
import { SortBar } from "../../shop/listing/SortBar";
import { type SortButton, sorted } from "../../shop/listing/sorting";
import { openProduct } from "../../shop/products/openProduct";
import { readPage } from "./readPage";
import { reportControl, reportSearch, reportSorted, reportSortTap } from "./reports";
import { boundStore, listingRequest, pageSize, sourceOf } from "./source";
import "./list_of_goods.css";

const params = app.params("list_of_goods_win");

/**
 * Fetches one page of products for the present conditions; undefined tells that it did not come.
 * With refused: "return" a refusal arrives here as a reply and gets its toast, while no reply at
 * all gets none from this code.
 */
const state = browsing(pageSize, async (conditions, page) => {
  const { operation, body } = listingRequest(params, conditions, page);
  const reply = await newDataRequest(operation, { body, auth: false, overlay: "none", refused: "return" });
  if (reply?.success) return readPage(reply.resp);
  if (reply) app.toast(t.data_fail, { ms: 2500 });
  return undefined;
});
const { keyword, sorting, found, list, layerOpen, query } = state;

/**
 * The new sorting is set before the query goes out, and the report names the rank that came of it.
 */
function sortBy(button: SortButton): void {
  sorting.value = sorted(sorting.value, button);
  query();
  reportSorted(button, sorting.value.rank);
}

/**
 * Every tap is reported, but one on the button that already is the rank asks for nothing again.
 */
function tapSort(button: SortButton): void {
  reportSortTap(button);
  if (button !== sorting.value.rank) sortBy(button);
}

function search(): void {
  reportSearch(keyword.value);
  query();
}

const open = (productCode: string) => openProduct(productCode, { fromList: "list of goods", ...boundStore(params) });

/** Each time the customer arrives at the end of the last page. */
let atEnd = false;
addEventListener("scroll", () => {
  const was = atEnd;
  atEnd = scrollY > 0 && scrollY + innerHeight >= document.documentElement.scrollHeight - 1;
  if (atEnd && !was && list.ended.value && !layerOpen.value) app.toast(t.all_data, { ms: 1000 });
});

/**
 * A bound store's name is in the parameters; for the remaining sources it comes with the found
 * products. Categories and bundles have no bar.
 */
function StoreBar() {
  const source = sourceOf(params);
  if (source === "category" || source === "bundle") return null;
  const name = source === "boundStore" ? params.showAddress : found.value.storeName;
  // A store's name has its place before it comes.
  return name || (source === "all" && params.storeId) ? <p class="store-bar">{name}</p> : null;
}

/**
 * A component of its own, so that it reads the signal while drawing and follows it; read directly
 * in the render call below, the rank would stay as it was at the start.
 */
const Sorts = () => <SortBar rank={sorting.value.rank} onSort={tapSort} />;

// The first load calls sortBy itself, as tapSort would ask for nothing if "overall" were already
// the rank.
reportSortTap("overall");
sortBy("overall");

render(
  <main class="goods-page">
    <StoreBar />
    <KeywordBox keyword={keyword} onSearch={search} />
    <Sorts />
    <CountBar state={state} onUse={reportControl} />
    <Products state={state} onOpen={open} />
    <FilterLayer state={state} tabs={["style", "size", "colour", "price"]} onChoice={query} />
  </main>,
  document.body,
);
