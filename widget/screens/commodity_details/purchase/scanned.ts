/** A product that the customer scanned in a store and laid into the host's bag. */
import { app } from "../../../script/app";
import { saveScanPid } from "../../../shop/analytics/scans";
import { getPicUrl } from "../../../shop/products/pictures";
import { productCode as scanned, whenKnown } from "../product";
import { reportScan } from "./reportPurchase";

export async function keepScan(): Promise<void> {
  reportScan("scan success", scanned);
  saveScanPid(scanned);

  const { productCode, name, maxPrice } = await whenKnown;
  app.host("CarriedCartInfo", {
    productId: scanned,
    productName: name,
    productPicUrl: getPicUrl(1, scanned, 1000),
    productPrice: String(maxPrice),
    spu: productCode,
  });
}
