/*
 * Draws the name of the product, its price and the short lines around them. Heading settles first
 * whether the product can still be had and gives Prices the reason if not. Prices reads the chosen
 * SKU and the presale from their signals, so a tap on a chip or late presale terms change the
 * price without new props. Parts without data, such as a subtitle or an introduction, leave no
 * empty line.
 */
import type { ProductSummary } from "../../../records/goods";
import { formatMoney, formatRange } from "../../../script/formats";
import { openInHost } from "../../../script/host";
import { settings } from "../../../script/settings";
import { t } from "../../../script/texts/ru_RU/commodity_details";
import { Ticker } from "../../../ui/Ticker";
import { Label } from "../content/Label";
import { entrance } from "../pickup/pickupStore";
import { PresaleShape, PresaleTerms } from "../presale/PresaleTerms";
import { presale, termsAwaited } from "../presale/presale";
import { promotions, selection } from "../product";
import { StarBox } from "../reviews/StarBox";
import { priceOf } from "./price";
import "./heading.css";

/** A line of the editors; some lead to a page of the web shop. */
function Subtitle({ subtitle, mobileSubtitleUrl }: ProductSummary) {
  if (!subtitle) return null;
  if (!mobileSubtitleUrl) return <p class="quiet">{subtitle}</p>;
  // The address may be relative: it is resolved against the shop's server, and that setting
  // against the page's origin, because a URL can't take a relative base.
  const open = () => {
    const webUrl = new URL(mobileSubtitleUrl, new URL(settings.SHOP_SERVER_H5, location.origin));
    // The protocol is tested after resolving, so an address that brings its own scheme, such as
    // "javascript:", opens nothing.
    if (/^https?:$/.test(webUrl.protocol)) openInHost(webUrl.href, subtitle);
  };
  return (
    <button type="button" class="link" onClick={open}>
      {subtitle}
    </button>
  );
}

/** `gone` says why there is no price. */
function Prices({ product, gone }: { product: ProductSummary; gone: string | undefined }) {
  // The order of the cases matters: a reason for having no price beats everything, a presale beats
  // the usual price, and while its terms are awaited their shape holds the place, so that the
  // usual price doesn't flash up first.
  if (gone) return <p class="prices price">{gone}</p>;
  const price = priceOf(product, selection.value?.choice.sku.value);
  if (presale.value) return <PresaleTerms terms={presale.value.terms} product={product} />;
  if (termsAwaited.value) return <PresaleShape />;
  if (!price) return null;
  // `min` and `max` make a range, and the former price is struck through beside it; the test
  // against undefined lets a former price of 0 through.
  return (
    <p class="prices">
      <span class="price" style={{ color: price.colour }}>
        {formatRange(price.min, price.max, { currency: "each" })}
      </span>
      {price.former !== undefined && <s class="former">{formatMoney(price.former)}</s>}
    </p>
  );
}

/** What it is and what it costs. */
export function Heading({ product, ended }: { product: ProductSummary; ended: boolean }) {
  const chosen = selection.value;
  // A product that has ended says so even if it is sold out as well. Undefined, also while there
  // is no selection yet, means that Prices looks for a price.
  const gone = ended ? t.Already_down : chosen?.soldOut ? t.Sold_out : undefined;
  return (
    <header class="heading-block">
      <div class="note above-title">
        {product.sex}
        {!entrance && promotions.value.length > 0 && <Ticker items={promotions.value} every={3000} />}
      </div>
      <h1>
        {presale.value && `${t.Pre_sale} `}
        {product.fullName}
      </h1>
      <StarBox score={product.score} />
      <Prices product={product} gone={gone} />
      <Label product={product} />
      <Subtitle {...product} />
      {product.introduce && <p class="quiet">{product.introduce}</p>}
    </header>
  );
}
