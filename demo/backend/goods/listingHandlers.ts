/*
 * Serves the product listings, the search and a stock check for many products at once. `listing`
 * turns a test on products into a handler: `narrowed` applies that test with the body's filters,
 * order and page, and the products that remain become cards. The search narrows the whole range in
 * the same way, then reshapes options and cards into its own record.
 */
import type { ListingPage, SearchPage } from "../../../widget/records/listing";
import { answer, type Call, type Handler, type Handlers } from "../call";
import { anywhere, pieces } from "../stock";
import { flag, type Product, skusOf, storeOf } from "../world";
import { productCard } from "./card";
import { narrowed } from "./listing";

/** The four listings differ only in the products that they choose among. */
const listing =
  (among: (product: Product, call: Call) => boolean): Handler =>
  (call) => {
    const { world, now, body } = call;
    // `narrowed` asks `among` only about products that are listed, so a test cannot bring back a
    // withdrawn one. The call is passed along because some tests read the body.
    const { options, products, productSum, pageSize } = narrowed(world, (product) => among(product, call), body);
    const storeName = storeOf(world, body.text("storeCode"))?.name ?? "";
    const cards = products.map((product) => productCard(world, product, now));
    return answer([options, cards, { storeName, productSum, pageSize }] satisfies ListingPage);
  };

export const listingHandlers: Handlers = {
  listOfGoods: listing(() => true),

  storeOfGoods: listing(({ code }, { world, body }) =>
    skusOf(world, code).some(({ id }) => pieces(world, id, body.text("storeCode")) > 0),
  ),

  searchWithBindProductsAndConditions: listing(({ code }, { body }) =>
    body.list("productCodeList").some((sent) => sent.asText() === code),
  ),

  /** A category is a department, "WOMEN", or one kind of garment in it, "WOMEN/dress". */
  searchWithCategoryCodeAndConditions: listing(({ department, kind }, { body }) =>
    [department, `${department}/${kind}`].includes(body.text("categoryCode")),
  ),

  searchOfResult: ({ world, now, body }) => {
    const { options, products, productSum } = narrowed(world, () => true, body);
    const [colours, sizes, seasons, materials] = options;
    const found = products.map((product) => {
      // The fields named here go out as they are; the rest of the card only lends its name, code
      // and lowest price to the two fields built below.
      const { productCode, mainPic, label, minSize, maxSize, evaluationCount, ...card } = productCard(
        world,
        product,
        now,
      );
      const [productName, price] = [`${card.name} ${card.code}`, card.minPrice];
      return { productCode, mainPic, label, productName, minSize, maxSize, price, evaluationCount };
    });
    // Only four of the six option groups are sent. Colours shrink to their names, and the rows of
    // sizes become one list: [S, M] and [98cm] turn into S, M, 98cm.
    const page: SearchPage = [
      [
        { ...colours, item: colours.item.map(({ colorName }) => colorName) },
        { ...sizes, item: sizes.item.flat().map(({ sizeCode }) => sizeCode) },
        seasons,
        materials,
      ],
      found,
      { productSum },
    ];
    return answer(page);
  },

  selectHasTotalStock: ({ world, body }) => {
    // `some` is false for an empty list, so a product without SKUs counts as out of stock.
    const hasStock = (code: string) => flag(skusOf(world, code).some(({ id }) => anywhere(world, id) > 0));
    // The reply is a single object keyed by code, so a code sent twice appears once.
    return answer([Object.fromEntries(body.items().map((code) => [code.asText(), hasStock(code.asText())]))]);
  },
};
