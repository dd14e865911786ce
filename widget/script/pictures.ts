import { app } from "./app";
import { settings } from "./settings";

/** Address of a product picture: 0 a SKU by colour and size, 1 the main picture by size, 2 a colour chip. */
export function getPicUrl(kind: 0, productCode: string, colorCode: string, size: number): string;
export function getPicUrl(kind: 1, productCode: string, size: number): string;
export function getPicUrl(kind: 2, productCode: string, colorCode: string): string;
export function getPicUrl(kind: 0 | 1 | 2, productCode: string, detail: string | number, size?: number): string {
  const product = `${settings.SHOP_SERVER_DATA}${app.shared.get("picPath") ?? ""}${encodeURIComponent(productCode)}`;
  const part = encodeURIComponent(detail);
  if (kind === 0) return `${product}/sku/${size}/${part}.jpg`;
  if (kind === 1) return `${product}/main/first/${part}/1.jpg`;
  return `${product}/chip/22/${part}.jpg`;
}
