import { app } from "../../script/app";
import { settings } from "../../script/settings";

/** Where pictures lie until the site has told its own path. */
const usualPath = "pelma/test/";

/** Address of a picture whose path a record of the back end gives. */
export function pictureAddress(path: string): string {
  return settings.SHOP_SERVER_DATA + path.replace(/^\//, "");
}

/** Address of a product picture: 0 a SKU by colour and size, 1 the main picture by size, 2 the chip of a colour. */
export function getPicUrl(kind: 0, productCode: string, colour: string, width: 285 | 561 | 1000): string;
export function getPicUrl(kind: 1, productCode: string, width: 561 | 1000): string;
export function getPicUrl(kind: 2, productCode: string, colour: string): string;
export function getPicUrl(kind: 0 | 1 | 2, productCode: string, value: string | number, width?: number): string {
  const part = encodeURIComponent(value);
  const file = [`sku/${width}/${part}.jpg`, `main/first/${part}/1.jpg`, `chip/22/${part}.jpg`][kind];
  return pictureAddress(`${app.shared.get("picPath") || usualPath}${encodeURIComponent(productCode)}/${file}`);
}

/** The picture of a SKU on an order: it lies at the usual path, whatever the site says today. */
export const serverImage = (productCode: string, colour: string, width: 561 | 1000 = 561): string =>
  pictureAddress(`${usualPath}${encodeURIComponent(productCode)}/sku/${width}/${encodeURIComponent(colour)}.jpg`);
