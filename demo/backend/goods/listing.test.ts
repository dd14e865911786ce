/*
 * Calls the listing endpoints through a `Visitor` and mostly compares listings with one another,
 * so that few product codes need to be written down.
 */
import { expect, test } from "vitest";
import type { ListingPage } from "../../../widget/records/listing";
import type { EndpointKey } from "../operations";
import { Visitor } from "../visitor";

async function list(key: EndpointKey, body: object): Promise<ListingPage> {
  // A page of 200 is meant to hold a whole listing, since the comparisons below fail if one is
  // cut. The body is spread last and may set its own `pageInfo`.
  const reply = await new Visitor().call(key, { body: { pageInfo: { page: 1, pageSize: 200 }, ...body } });
  return (await reply.json()).resp;
}
const codes = ([, products]: ListingPage) => products.map(({ productCode }) => productCode);

test("the departments together hold all that is on sale, and neither gifts nor what is withdrawn", async () => {
  const pages = ["WOMEN", "MEN", "CHILDREN", "BABIES"].map((categoryCode) =>
    list("searchWithCategoryCodeAndConditions", { categoryCode }),
  );
  const all = codes(await list("listOfGoods", {}));
  expect((await Promise.all(pages)).flatMap(codes).sort()).toEqual(all.sort());
  expect(all.filter((code) => /^M1001(08|09|10|11|21)$/.test(code))).toEqual([]);
});

test("a store lists only what it has", async () => {
  const inStore = codes(await list("storeOfGoods", { storeCode: "9001" }));
  expect(inStore).toContain("M100116");
  expect(inStore).not.toContain("M100117");
});

test("every option that is offered finds something, and a chosen colour leaves the others on offer", async () => {
  const chosen = { color: ["Синий"], insiteDescription: "ПЛАТЬЕ" };
  const [[colours, , seasons], , { productSum }] = await list("listOfGoods", chosen);
  // One colour is chosen, yet more than one is offered, because a group ignores its own choice.
  expect(colours.item.length).toBeGreaterThan(1);
  const bySeason = await Promise.all(seasons.item.map((name) => list("listOfGoods", { ...chosen, season: [name] })));
  expect(bySeason.map(codes).every((found) => found.length > 0)).toBe(true);
  // A product has a single season, so the lists by season must add up to `productSum` with nothing
  // missing or counted twice.
  expect(bySeason.flatMap(codes)).toHaveLength(productSum);
});
