import type { ProductSummary } from "../../../records/goods";
import { formatDate } from "../../../script/formats";
import { t } from "../../../script/texts/ru_RU/commodity_details";
import { presale } from "../presale/presale";
import { config } from "./content";
import { labelText } from "./labelText";
import "./content.css";

/** The product's label and, of a limited offer, its last day. The line has its place before a late text comes. */
export function Label({ product: { label, timeLimitedEnd } }: { product: ProductSummary }) {
  if (!label) return null;
  const limited = label === "time_doptimal";
  return (
    <p class={limited || label === "concessional_rate" ? "product-label reduced" : "product-label"}>
      <span>{labelText(label, config.value)}</span>
      {limited && !presale.value && timeLimitedEnd > Date.now() && (
        <span>{`${t.jiezhi}\u00a0 ${formatDate(timeLimitedEnd, "DD.MM")}`}</span>
      )}
    </p>
  );
}
