import type { ReplyEnvelope } from "../../records/envelope";
import type { ProductDetail } from "../../records/goods";
import { readDetail } from "../../shop/products/readDetail";

/** How far the product is on sale. Whether any is left is another matter. */
export type Sale = "open" | "announced" | "ended" | "invalid";

export type Opening =
  /** No answer: the customer can try again. */
  | { state: "unreachable" }
  /** The back end knows no such product, and says so in its own words. */
  | { state: "unknown"; message: string }
  | { state: "inactive"; detail: ProductDetail }
  | { state: "shown"; detail: ProductDetail; sale: Sale };

/** What the page becomes. A refusal that brings the product along still shows it. */
export function openingOf(reply: ReplyEnvelope<ProductDetail> | undefined, productCode: string): Opening {
  if (!reply) return { state: "unreachable" };
  const record = reply.resp?.[0];
  if (!record?.summary) return { state: "unknown", message: reply.msg };
  const detail = readDetail(record, productCode);
  if (detail.summary.inactive === "Y") return { state: "inactive", detail };
  return { state: "shown", detail, sale: saleOf(reply, detail) };
}

function saleOf({ success, msgCode }: ReplyEnvelope, { summary }: ProductDetail): Sale {
  if (success) return summary.approval === "BE_GOING_TO_LIST" ? "announced" : "open";
  if (msgCode === "PD_PRODUCT_01" || msgCode === "PD_PRODUCT_03") return "invalid";
  return msgCode === "PD_PRODUCT_02" || summary.approval === "DELIST" ? "ended" : "open";
}
