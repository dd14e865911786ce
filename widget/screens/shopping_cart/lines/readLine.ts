/** A line as it comes from the back end: a field that is missing stops neither it nor the others. */
import type { CartBundle, CartLine } from "../../../records/cart";
import { filled } from "../../../script/backend/filled";
import { blankLine } from "../../../shop/checkout/tempOrders/readOrders";

const blankBundle: Pick<CartBundle, "bundledName" | "line"> = { bundledName: "", line: [{ spuCode: "" }] };

/** An empty stock is none that is known, not one of 0. */
function stockOf(sent: unknown): number | undefined {
  const stock = filled(Number.NaN, sent);
  return Number.isNaN(stock) ? undefined : stock;
}

/** A line that doesn't say what its goods are can only be deleted. */
function goodsOf({ productDetail: sent }: CartLine): CartLine["productDetail"] {
  const known = Boolean(sent?.summaryInfo && sent.productDetailInfo);
  return {
    ...sent,
    summaryInfo: { ...sent?.summaryInfo, ...(!known && { enabledFlag: "N" }) },
    productDetailInfo: filled(blankLine.productDetailInfo, sent?.productDetailInfo),
  };
}

export function readLine(sent: CartLine): CartLine {
  const { bundleInfo } = sent;
  return {
    ...sent,
    cartId: String(sent.cartId),
    quantity: filled(1, sent.quantity),
    distributionId: filled("", sent.distributionId),
    storeName: filled("", sent.storeName),
    limitNum: filled(0, sent.limitNum),
    stock: stockOf(sent.stock),
    skuExpressStock: stockOf(sent.skuExpressStock),
    preSaleType: sent.preSaleType ?? undefined,
    bundleInfo: bundleInfo ? { ...bundleInfo, ...filled(blankBundle, bundleInfo) } : undefined,
    productDetail: goodsOf(sent),
  };
}
