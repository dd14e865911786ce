import type { PresaleInfo, ProductSummary } from "../../../records/goods";
import { formatRange } from "../../../script/formats";
import { t } from "../../../script/texts/ru_RU/commodity_details";
import { presaleAmounts } from "./presale";
import { balanceWindow, deliveryPromise, type Range } from "./terms";
import "./presale.css";

function Amount({ name, range }: { name: string; range: Range | undefined }) {
  if (!range?.every(Boolean)) return null;
  return (
    <div>
      <dt class="quiet">{name}</dt>
      <dd class="price">{formatRange(...range)}</dd>
    </div>
  );
}

function Term({ name, text }: { name: string; text: string }) {
  if (!text) return null;
  return (
    <p>
      <span class="quiet">{name}</span>
      {text}
    </p>
  );
}

/** Holds their place while the terms are on their way: the ordinary price would be the wrong one. */
export const PresaleShape = () => <div class="skeleton presale-shape" />;

/** In place of the price: what the goods cost in all and now, when the rest is due, and when they come. */
export const PresaleTerms = ({ terms, product }: { terms: PresaleInfo; product: ProductSummary }) => (
  <>
    <dl class="presale-amounts">
      <Amount name={t.Pre_sale_price} range={presaleAmounts.value?.price} />
      <Amount name={t.Advance_charge} range={presaleAmounts.value?.deposit} />
      <Amount name={t.Initial_listing_price} range={[product.originPrice, product.originPrice]} />
    </dl>
    <div class="presale-terms">
      <Term name={t.Payment_of_tail_time} text={balanceWindow(terms)} />
      <Term name={t.agreed_delivery_time} text={deliveryPromise(terms)} />
      <b>{t.Pre_sale}</b>
    </div>
  </>
);
