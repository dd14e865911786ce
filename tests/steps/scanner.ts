/** Reads bar and QR codes as a till does: from the light that the screen gives. */
import { createRequire } from "node:module";
import type { Locator } from "@playwright/test";
import jsQR from "jsqr";

/** The 107 symbols of Code 128, each as the digits of its modules. */
const { BARS: symbols }: { BARS: number[] } = createRequire(import.meta.url)(
  "jsbarcode/bin/barcodes/CODE128/constants",
);

async function photograph(code: Locator) {
  const png = (await code.screenshot()).toString("base64");
  return code.page().evaluate(async (png) => {
    const picture = await createImageBitmap(await (await fetch(`data:image/png;base64,${png}`)).blob());
    const { width, height } = picture;
    const film = new OffscreenCanvas(width, height).getContext("2d");
    film?.drawImage(picture, 0, 0);
    return { width, height, rgba: [...(film?.getImageData(0, 0, width, height).data ?? [])] };
  }, png);
}

export async function scanQrCode(code: Locator): Promise<string | undefined> {
  const { width, height, rgba } = await photograph(code);
  return jsQR(Uint8ClampedArray.from(rgba), width, height)?.data;
}

/** The values of the symbols along a line of pixels; a symbol is six stripes and eleven modules wide. */
function symbolValues(line: string): number[] {
  const stripes = line.replace(/^0+|0+$/g, "").match(/1+|0+/g) ?? [];
  const modules = ((stripes.length - 1) / 6) * 11 + 2;
  const bars = stripes.join("");
  const read = Array.from({ length: modules }, (_, at) => bars[Math.floor(((at + 0.5) * bars.length) / modules)]);
  // The stop sign, thirteen modules, says nothing.
  return (read.slice(0, -13).join("").match(/.{11}/g) ?? []).map((symbol) => symbols.indexOf(Number(symbol)));
}

/** Knows the sets B (letters) and C (pairs of digits). Nothing when the check sum is wrong. */
export async function scanBarCode(code: Locator): Promise<string | undefined> {
  const { width, height, rgba } = await photograph(code);
  const middle = Math.floor(height / 2) * width;
  const line = Array.from({ length: width }, (_, x) => ((rgba[(middle + x) * 4] ?? 255) < 128 ? "1" : "0"));
  const [start, ...values] = symbolValues(line.join(""));
  const check = values.pop();
  if (start === undefined) return undefined;
  if (values.reduce((sum, value, at) => sum + value * (at + 1), start) % 103 !== check) return undefined;

  let pairs = start === 105;
  let text = "";
  for (const value of values) {
    if (value >= (pairs ? 100 : 99)) pairs = value === 99;
    else text += pairs ? String(value).padStart(2, "0") : String.fromCharCode(value + 32);
  }
  return text;
}
