/*
 * Fetches the shop's static files through one shared visitor and checks the answers. Most picture
 * addresses are read from a product's picture set and then requested, so the code that names
 * pictures and the code that draws them are tested against each other. The remaining tests cover
 * colours, compression, the card for unknown addresses and the page configuration. They send
 * nothing but GET requests, so the visitor isn't renewed between them.
 */
import { expect, test } from "vitest";
import type { ProductPictureSet } from "../../../widget/records/goods";
import type { CmsMobileConfig } from "../../../widget/records/site";
import { catalogue } from "../../catalogue/goods";
import { codeOf } from "../../catalogue/row";
import { Visitor } from "../visitor";

const visitor = new Visitor();
const shop = "/ru/estore/";
const get = (path: string) => visitor.send(shop + path, "GET");
const pictureSet = async (code: string): Promise<ProductPictureSet> =>
  (await get(`data/products/ru_RU/${code}.json`)).json();

const picturesOf = ({ rows, colorList, main1000, mDetailPic, mMeasurementPic, modelPicH5 }: ProductPictureSet) => [
  ...Object.values(rows).flatMap((sizes) => Object.values(sizes)),
  ...colorList.map(({ chipPic }) => chipPic),
  ...main1000,
  ...mDetailPic,
  ...mMeasurementPic,
  ...modelPicH5.flatMap(({ picUrl, subPics }) => [picUrl, ...subPics.map((sub) => sub.picUrl)]),
];

/** A browser shows nothing of a drawing whose tags don't match. */
function leftOpen(drawing: string): string[] {
  // Works as a stack. `<g><path/></g>` pushes g, skips the self-closed path and pops g, which
  // leaves []. `<g><a></g>` pops a where g is expected and returns ["g"].
  const open: string[] = [];
  for (const [, close, name = "", alone] of drawing.matchAll(/<(\/?)(\w+)[^>]*?(\/?)>/g)) {
    if (close && open.pop() !== name) return [name];
    if (!close && !alone) open.push(name);
  }
  return open;
}

/** The first product of each kind. */
const kinds = catalogue.filter((row, index) => catalogue.findIndex(({ garment }) => garment === row.garment) === index);

test("every picture that a product names is drawn, small enough, and well formed", { timeout: 20_000 }, async () => {
  for (const row of kinds) {
    const paths = picturesOf(await pictureSet(codeOf(row)));
    expect(paths.length).toBeGreaterThan(4);
    // The SKU pictures in the 285 and 561 folders are also named at 1000, so the large ones stand
    // for them. The Set below then fetches an address once, though all sizes of a colour share it.
    const largest = paths.filter((path) => !/\/(285|561)\//.test(path));
    for (const path of new Set(largest)) {
      const reply = await get(path);
      const drawing = await reply.text();
      expect(reply.headers.get("Content-Type")).toBe("image/svg+xml");
      // NaN or undefined in the text means that a missing number or field was written into the
      // markup.
      expect(drawing, path).not.toMatch(/NaN|undefined|viewBox="0 0 750 300"/);
      expect(leftOpen(drawing), path).toEqual([]);
      expect(drawing.length, path).toBeLessThan(40_000);
    }
  }
});

test("colours of a product look different, in pictures and chips", async () => {
  const { colorList } = await pictureSet("M100118");
  // Equal drawings collapse in the Set, so a size of 8 for 8 colours proves that no two look the
  // same.
  const drawings = async (path: (colour: string) => string) =>
    new Set(await Promise.all(colorList.map(async ({ colorNo }) => (await get(path(colorNo))).text())));
  expect(colorList).toHaveLength(8);
  expect((await drawings((colour) => `pelma/test/M100118/sku/285/${colour}.jpg`)).size).toBe(8);
  expect((await drawings((colour) => `pelma/test/M100118/chip/22/${colour}.jpg`)).size).toBe(8);
});

test("a picture comes packed to browsers, and any other address gives a card with its name", async () => {
  const path = `${shop}pelma/test/M100101/main/first/1000/1.jpg`;
  const packed = await visitor.send(path, "GET", { headers: { "Accept-Encoding": "gzip, br" } });
  expect(packed.headers.get("Content-Encoding")).toBe("gzip");
  expect((await packed.arrayBuffer()).byteLength).toBeLessThan(5000);
  expect(await (await get("photos/%3Cb%3E.jpg")).text()).toContain(">b</text>");
});

test("the page configuration names files that exist, and goods to recommend", async () => {
  const config: CmsMobileConfig = await (await get("data/config_1/ru_RU/cms-mobile-config.json?1")).json();
  for (const { props } of Object.values(config.pages ?? {})) {
    // A path without a file is answered 404 with an empty body, so json() rejects and the test
    // fails here.
    const file = await get(`data/config_1/ru_RU/${props[0]?.componentsPath}`);
    expect(await file.json()).toHaveProperty("section01");
  }
  expect(config.globalRecommends?.every(({ hasStock }) => hasStock === "Y")).toBe(true);
  expect((await get("data/config_1/ru_RU/nothing.json")).status).toBe(404);
});
