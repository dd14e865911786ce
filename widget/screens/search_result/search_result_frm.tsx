/** What the shop's search finds for a keyword, to sort and narrow down like a listing. */
import { render } from "preact";
import type { ListingConditions } from "../../records/listing";
import { app } from "../../script/app";
import * as api from "../../script/backend/endpoints";
import { newDataRequest } from "../../script/backend/requests";
import { browsing } from "../../shop/listing/browsing";
import { CountBar } from "../../shop/listing/CountBar";
import { FilterLayer } from "../../shop/listing/FilterLayer";
import { KeywordBox } from "../../shop/listing/KeywordBox";
import { Products } from "../../shop/listing/Products";
import { SortBar } from "../../shop/listing/SortBar";
import { type SortButton, sorted } from "../../shop/listing/sorting";
import { TabBar } from "../../shop/menu/TabBar";
import { openProduct } from "../../shop/products/openProduct";
import { readFound } from "./readFound";

const pageSize = 6;
const { keyword: description = "" } = app.params("search_result_win");

/** The first search sends the keyword alone; the second, within its results, all that the customer has chosen. */
let within = false;
/** Later pages continue the first, whatever has been ticked or typed since. */
let asked: ListingConditions | undefined;

const state = browsing(pageSize, async (conditions, page) => {
  if (within && page === 1) asked = conditions;
  const body = { pageInfo: { page, pageSize }, description, ...asked };
  const reply = await newDataRequest(api.searchOfResult, { body, overlay: "none" });
  return reply && readFound(reply.resp);
});

function secondSearch(): void {
  within = true;
  state.query();
}

function sortBy(button: SortButton): void {
  state.sorting.value = sorted(state.sorting.value, button);
  secondSearch();
}

const Sorts = () => <SortBar rank={state.sorting.value.rank} onSort={sortBy} />;

state.query();

render(
  <>
    <main class="goods-page">
      <KeywordBox keyword={state.keyword} onSearch={secondSearch} />
      <Sorts />
      <CountBar state={state} />
      <Products state={state} tiles="search" onOpen={(productCode) => openProduct(productCode, {})} />
      <FilterLayer state={state} tabs={["size", "colour", "price", "style"]} onDone={secondSearch} />
    </main>
    <TabBar page="search_result" badges={false} />
  </>,
  document.body,
);
