/** A product that the customer scanned in a store and laid into the host's bag. */
import { app } from "../../../script/app";
import { ask } from "../../../script/host";
import { reportScan, saveScanPid } from "../../../shop/analytics/scans";
import { getPicUrl } from "../../../shop/products/pictures";
import { opening, productCode } from "../product";

/** Milliseconds after the page's start at which the host expects the question, and the product for its bag. */
const askAt = 300;
const describeAt = 3000;

let scanned = false;

async function askHost(): Promise<void> {
  // Only the first answer is about this page: later ones are for the pages above it.
  scanned = (await ask("isCarriedCart")).isCarriedCart === "Y";
  if (!scanned) return;
  reportScan("scan success", productCode);
  saveScanPid(productCode);
}

function describe(): void {
  const now = opening.value;
  if (!scanned || !now || !("detail" in now)) return;
  const { summary } = now.detail;
  app.host("CarriedCartInfo", {
    // The host takes the product's code by this name.
    productId: productCode,
    productName: summary.name,
    productPicUrl: getPicUrl(1, productCode, 1000),
    productPrice: String(summary.maxPrice),
    spu: summary.productCode,
  });
}

export function followScan(): void {
  setTimeout(askHost, askAt);
  setTimeout(describe, describeAt);
}
