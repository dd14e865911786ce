/*
 * Checks which colours and sizes offerOf leaves to choose from, in what order, and what it does
 * without a picture set.
 */
import { expect, test } from "vitest";
import type { SkuRow } from "../../records/goods";
import { offerOf } from "./offer";

/**
 * The cast stands for a full row; offerOf reads just these three fields.
 */
const sku = (colorNo: string, sizeText: string) => ({ colorNo, sizeText, styleText: `цвет ${colorNo}` }) as SkuRow;
const chip = (colorNo: string) => ({ colorNo, styleText: `цвет ${colorNo}`, chipPic: `${colorNo}.jpg` });
const product = { rows: [sku("09", "XL"), sku("10", "M"), sku("10", "XL")], sizeList: ["S", "M", "L", "XL", "M"] };

// 69 has no SKU and the second 10 is a repeat; the rest keep the order of the pictures. S and L
// have no SKU, and M is listed twice.
test("only colours and sizes that some SKU has are offered, each once", () => {
  const offer = offerOf(product, [chip("69"), chip("10"), chip("09"), chip("10")]);
  expect(offer.colours.map((colour) => colour.colorNo)).toEqual(["10", "09"]);
  expect(offer.sizes).toEqual(["M", "XL"]);
});

// M goes too, since only colour 10 comes in it.
test("what is nowhere in stock is not offered", () => {
  const offer = offerOf(product, [chip("10"), chip("09")], (row) => row.colorNo === "09");
  expect(offer.colours.map((colour) => colour.colorNo)).toEqual(["09"]);
  expect(offer.sizes).toEqual(["XL"]);
});

// The colours now follow the rows, where 10 occurs twice but is offered once.
test("without pictures the colours keep their names", () => {
  expect(offerOf(product).colours).toEqual([
    { colorNo: "09", styleText: "цвет 09", chipPic: "" },
    { colorNo: "10", styleText: "цвет 10", chipPic: "" },
  ]);
});
