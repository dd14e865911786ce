/*
 * Checks which outfits are taken from a reply, and that unusable replies give an empty list.
 */
import { expect, test } from "vitest";
import { stylesOf } from "./styles";

test("an outfit needs a picture, and leads to a web page only", () => {
  const outfits = [
    { styleImgUrl: "//looks.example/1.jpg", styleDetailSpUrl: "//looks.example/1" },
    { styleImgUrl: "http://looks.example/2.jpg", styleDetailSpUrl: "javascript:alert('https://')" },
    { styleDetailSpUrl: "https://looks.example/3" },
  ];
  // Addresses without a scheme get https. The second outfit keeps its picture but loses its page,
  // and the third has no picture and drops out.
  expect(stylesOf({ result: { styles: { 1: outfits } } }, "1")).toEqual([
    { picture: "https://looks.example/1.jpg", page: "https://looks.example/1" },
    { picture: "http://looks.example/2.jpg", page: undefined },
  ]);
});

// The last reply has an outfit, but for article 2.
test.each([undefined, "<html>", { result: null }, { result: { styles: { 2: [{ styleImgUrl: "//a" }] } } }])(
  "%o holds no outfit",
  (reply) => expect(stylesOf(reply, "1")).toEqual([]),
);
