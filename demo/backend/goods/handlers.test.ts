/*
 * Checks the product endpoints through a visitor, as the shop's pages would call them. A table
 * goes through the states a product can be in, one catalogue code for each, and later tests use
 * the same codes again for stock, pre-sale terms, limits, lists and favourites. The expected
 * numbers belong to the demo catalogue, so a change to its rows has to be carried over here. `ask`
 * gives the parsed answer, and `call` is used where the HTTP status matters.
 */
import { beforeEach, expect, test } from "vitest";
import type {
  FavouriteEntry,
  PickupStock,
  PresaleInfo,
  ProductCard,
  ProductDetail,
  ProductSummary,
  SkuStockEntry,
  SpuStock,
} from "../../../widget/records/goods";
import { minute } from "../../durations";
import { annasPhone, Visitor } from "../visitor";

/**
 * This customer must start without favourites: one test expects a total of 2 after adding two
 * products, and another fills the list to exactly 101.
 */
const gleb = "9123456786";

let visitor: Visitor;
// Tests sign in, move the clock and fill lists, so each one starts with a visitor of its own.
beforeEach(() => {
  visitor = new Visitor();
});

const product = (code: string) => visitor.ask<ProductDetail>("goodsInfo", undefined, code);
/**
 * `stock` in this answer counts the warehouse, while `hasStock` takes in the stores as well:
 * M100116 has 0 pieces and still says Y.
 */
const stock = async (code: string) =>
  (await visitor.ask<SpuStock>("Stock", { productCode: code, distribution: "EXPRESS", type: "DETAIL" })).resp[0];

/**
 * What a row of the table expects. A `msgCode` means that the product is refused, and without one
 * the request must succeed with an empty code. A row without `stock` skips the stock request.
 */
interface Shown {
  msgCode?: string;
  summary?: Partial<ProductSummary>;
  /** Pieces in the warehouse, and whether there are any at all. */
  stock?: [warehouse: number, anywhere: boolean];
}

// Each row names just the fields that show its state, so other fields of the record may change
// without touching the table. M100107 proves a running offer by a price of 1490 beside an original
// 2490.
test.each<[string, string, Shown]>([
  ["a price range", "M100101", { summary: { minPrice: 1990, maxPrice: 2490, modelSize: "S" }, stock: [225, true] }],
  ["new", "M100102", { summary: { label: "new_product" }, stock: [25, true] }],
  ["sold out", "M100103", { stock: [0, false] }],
  ["shoes", "M100104", { summary: { isShoesFlag: "Y", isShoesOrSocks: "Y" } }],
  ["a mark of its own", "M100106", { summary: { label: "pair" } }],
  [
    "a limited offer",
    "M100107",
    { summary: { label: "time_doptimal", minPrice: 1490, originPrice: 2490, priceColor: "#e00000" } },
  ],
  ["inactive", "M100108", { summary: { inactive: "Y", enabledFlag: "N" } }],
  ["off sale", "M100109", { msgCode: "PD_PRODUCT_02", summary: { approval: "DELIST" } }],
  ["invalid", "M100110", { msgCode: "PD_PRODUCT_01" }],
  ["invalid in the other way", "M100111", { msgCode: "PD_PRODUCT_03" }],
  ["not yet on sale", "M100112", { summary: { approval: "BE_GOING_TO_LIST" } }],
  ["on pre-sale", "M100113", { summary: { presaleServiceSwitch: "Y", isNoReasonToReturn: "N" } }],
  ["socks", "M100115", { summary: { isShoesFlag: "N", isShoesOrSocks: "Y" } }],
  ["in stores only", "M100116", { stock: [0, true] }],
  ["scarce", "M100117", { summary: { deliveryTemplateId: "2" }, stock: [10, true] }],
  ["without pick-up", "M100118", { summary: { isPickup: "N", sex: "ДЕТИ" } }],
  ["exchange only", "M100119", { summary: { isNoReasonToReturn: "ONLY_EXCHANGE_NOT_RETREAT" } }],
  ["on sale by itself", "M100120", { summary: { approval: "AUTOLIST", label: "concessional_rate" } }],
])("%s: %s", async (_state, code, shown) => {
  const { success, msgCode, msg, resp } = await product(code);
  expect({ success, msgCode }).toEqual({ success: !shown.msgCode, msgCode: shown.msgCode ?? "" });
  // A message must be there exactly when the product is refused.
  expect(msg !== "").toBe(!success);
  // The code is compared in every row, so a refused product such as M100109 must still bring its
  // record.
  expect(resp[0]?.summary).toMatchObject({ productCode: code, ...shown.summary });
  if (shown.stock) {
    const [warehouse, anywhere] = shown.stock;
    expect(await stock(code)).toMatchObject({ stock: warehouse, hasStock: anywhere ? "Y" : "N" });
  }
});

test("an unknown product is refused without a record", async () => {
  // Unlike the refused products of the table, this one has no record to send, so `resp` is empty.
  expect(await product("M1")).toMatchObject({ success: false, resp: [], msg: "Товар не найден." });
});

test("all sizes of the run are told, also those that nobody made", async () => {
  const [dress] = (await product("M100101")).resp;
  expect(dress?.sizeList).toEqual(["S", "M", "L", "XL"]);
  // L stands in the run but no row has it. Sets are compared because a size comes back once for
  // each colour.
  expect(new Set(dress?.rows.map(({ sizeText }) => sizeText))).toEqual(new Set(["S", "M", "XL"]));
});

test("the clock opens a sale, ends an offer and turns a pre-sale into an ordinary one", async () => {
  await visitor.panel("age", { ms: 2 * minute });
  // The table shows this product as BE_GOING_TO_LIST, and two minutes are enough to turn it into
  // LIST.
  expect((await product("M100112")).resp[0]?.summary.approval).toBe("LIST");
  await visitor.panel("age", { ms: 24 * 60 * minute });
  // With the offer over, the lowest price goes from 1490 back to the original 2490.
  expect((await product("M100107")).resp[0]?.summary).toMatchObject({ minPrice: 2490, originPrice: 2490 });
  expect((await product("M100114")).resp[0]?.summary.presaleServiceSwitch).toBe("N");
});

test("pre-sale terms come with deposits by SKU, and as null where there are none", async () => {
  // The query string is passed where other requests pass a product code.
  const terms = await visitor.ask<PresaleInfo>("yushoui", undefined, "?productCode=M100113");
  expect(terms.resp[0]).toMatchObject({ earnestMin: 100, earnestMax: 150, timeType: "FIXED_TIME" });
  // A product without pre-sale terms gives null here, not the empty list that other endpoints
  // send.
  expect((await visitor.ask("yushoui", undefined, "?productCode=M100101")).resp).toBeNull();
  // This endpoint, unlike the one above, refuses a visitor who isn't signed in.
  expect((await visitor.call("yushou", { path: "?productCode=M100113" })).status).toBe(401);
});

test("one colour is gone while the others are there", async () => {
  const counts = (await stock("M100118"))?.skuStocks ?? {};
  // Sold-out SKUs must stay in the record with a count of 0, as a missing key wouldn't be found
  // here.
  const gone = Object.keys(counts).filter((sku) => counts[sku] === 0);
  expect(gone).toEqual(["1001185701", "1001185702"]);
});

// The first two rows ask the same thing under different field names and must both get 2. An empty
// `productId` widens the question to the whole product, hence 18.
test.each([
  ["a SKU in a store", { skuCode: "1001010902", siteId: "9002" }, { success: true, resp: [{ stock: 2 }] }],
  ["the same, as store lists ask", { productId: "1001010902", storeId: "9002" }, { resp: [{ stock: 2 }] }],
  ["the whole product while no SKU is chosen", { productId: "", storeId: "9002" }, { resp: [{ stock: 18 }] }],
  ["a store that has suspended pick-up", { skuCode: "1001010902", siteId: "9005" }, { success: false }],
])("stock of %s", async (_what, asked, reply) => {
  const body = { productCode: "M100101", distribution: "PICKUP", ...asked };
  expect(await visitor.ask("checkInventory", body)).toMatchObject(reply);
});

test("a store says what it has of every SKU", async () => {
  const body = { productCode: "M100104", siteId: "9004", type: "DETAIL" };
  // `toEqual` allows no further SKUs, and the total must be their sum: 3 * 5 = 15.
  expect((await visitor.ask<PickupStock>("queryPickupStockDetail", body)).resp[0]).toEqual({
    skuPickupStocks: { "1001040901": 5, "1001040902": 5, "1001040903": 5 },
    stock: 15,
  });
});

test("limits, cash, bundles and offers are told by product", async () => {
  const limit = (sku: string) => visitor.ask("limitProduct", { productId: sku });
  expect((await limit("1001150901")).resp).toEqual([{ check: true, limitNum: 3 }]);
  // Without a limit `limitNum` is 0, so `check` has to be read first: 0 doesn't mean that none may
  // be bought.
  expect((await limit("1001010902")).resp).toEqual([{ check: false, limitNum: 0 }]);
  // The answers carry no codes and are matched by position, so they must keep the order of the
  // question.
  expect((await visitor.ask("supportCod", ["M100118", "M100101"])).resp).toEqual([{ isCod: false }, { isCod: true }]);
  expect((await visitor.ask("bundledquery", undefined, "M100106")).resp).toMatchObject([
    { bundledName: "Пара", bundledNumber: 2, line: [{ spuCode: "M100105" }, { spuCode: "M100106" }] },
  ]);
  expect((await visitor.ask("bundledquery", undefined, "M100101")).resp).toEqual([]);
  const offers = async (code: string) => (await visitor.ask("promotionList", undefined, code)).resp;
  expect(await offers("M100101")).toContain("Скидка 10% при покупке от 3000 руб.");
  expect(await offers("M100120")).not.toContain("Скидка 10% при покупке от 3000 руб.");
});

test("lists of cards keep the order asked for, and similar goods begin with the product itself", async () => {
  // M100104 is asked for twice and must come back twice: repeats aren't removed.
  const seen = await visitor.ask<ProductCard>("recentlyViewed", ["M100104", "M100101", "M100104"]);
  expect(seen.resp.map(({ productCode }) => productCode)).toEqual(["M100104", "M100101", "M100104"]);
  const similar = (await visitor.ask<ProductCard>("similarProduct", { productCode: "M100101" })).resp;
  expect(similar.map(({ productCode }) => productCode).slice(0, 2)).toEqual(["M100101", "M100210"]);
  // M100109 is off sale in the table above, so it mustn't be suggested.
  expect(similar.map(({ productCode }) => productCode)).not.toContain("M100109");
});

test("favourites are kept once, newest first, with the SKU last chosen", async () => {
  await visitor.signIn(gleb);
  // With the default empty body there is no page size, so the whole list comes back.
  const list = async (body: object = {}) => visitor.ask<FavouriteEntry>("queryCollectionList", body);
  const isFavourite = async (code: string) => (await visitor.ask("isFavorite", undefined, code)).success;

  await visitor.ask("addToCollection", { productCode: "M100101" });
  await visitor.ask("addToCollection", { productCode: "M100108" });
  expect(await visitor.ask("addToCollection", { productCode: "M100101", skuCode: "1001016902" })).toMatchObject({
    success: true,
    msg: "Товар добавлен в избранное.",
  });
  // Adding M100101 again after M100108 moves it to the front. A page of one therefore shows it
  // with the new SKU, while the total stays 2 and not 3.
  const { resp, total } = await list({ page: 1, pageSize: 1 });
  expect(total).toBe(2);
  expect(resp).toMatchObject([{ productDetailInfo: { colorNo: "69", sizeText: "M" }, status: "CHECK_SUCCESS" }]);
  // M100108 is now second. An inactive product stays in the list and is marked by its status.
  expect((await list()).resp[1]).toMatchObject({ status: "PRODUCT_IS_INACTIVE" });

  expect(await isFavourite("M100101")).toBe(true);
  await visitor.ask("delOneFromCollection", undefined, "M100101");
  expect(await isFavourite("M100101")).toBe(false);
});

test("the favourites of a stranger are nobody's, and a full list takes no more", async () => {
  expect((await visitor.call("queryCollectionList", { body: {} })).status).toBe(401);
  // Asking about one product is open to strangers and answers false, where the list above gives
  // 401.
  expect((await visitor.ask("isFavorite", undefined, "M100101")).success).toBe(false);

  await visitor.signIn(gleb);
  for (let number = 0; number < 101; number++) {
    // Numbers 0 to 99 give M100201 to M100300, and number 100 gives M100101. That makes 101
    // different products, with M100101 among them for the last check.
    const code = number < 100 ? `M${100201 + number}` : "M100101";
    expect((await visitor.ask("addToCollection", { productCode: code })).success).toBe(true);
  }
  expect(await visitor.ask("addToCollection", { productCode: "M100102" })).toMatchObject({
    success: false,
    msgCode: "UR_FAVORITE_01",
  });
  // Keeping one of them with another SKU needs no room.
  expect((await visitor.ask("addToCollection", { productCode: "M100101", skuCode: "1001010902" })).success).toBe(true);
});

test("the chooser of the favourites offers only what is in stock", async () => {
  await visitor.signIn(annasPhone);
  const colours = async (code: string) =>
    new Set((await visitor.ask<SkuStockEntry>("queryStockSkuInfo", [code])).resp.map(({ colorNo }) => colorNo));
  // M100118 comes in eight colours and one of them is gone, which leaves seven. M100103 is sold
  // out and offers none.
  expect((await colours("M100118")).size).toBe(7);
  expect((await colours("M100103")).size).toBe(0);
});
