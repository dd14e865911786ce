/** What the customer reads and looks at before the decision: composition, looks, description, close-ups. */

import type { ComponentChildren } from "preact";
import type { ProductDetail } from "../../../records/goods";
import { t as fixed } from "../../../script/texts/fixed/product";
import { t } from "../../../script/texts/ru_RU/commodity_details";
import { openProduct } from "../../../shop/products/openProduct";
import { pictureAddress } from "../../../shop/products/pictures";
import { offerOf } from "../../../shop/sku/offer";
import { Fact, Facts } from "../../../ui/Facts";
import { Retry } from "../../../ui/loading/Retry";
import { SafeHtml } from "../../../ui/SafeHtml";
import { ContentBlocks, Recent } from "../content/Content";
import { loadPictures, pictures, picturesMissing } from "../product";
import { StylingBook } from "../styling/StylingBook";
import "./details.css";

/**
 * The browser does the folding. `open` sets the state at the start, and since callers pass a
 * constant, a new rendering leaves alone what the customer has folded or unfolded.
 */
function Section({ title, open, children }: { title: string; open?: boolean; children: ComponentChildren }) {
  return (
    <details class="folded" open={open}>
      <summary class="row heading">{title}</summary>
      <div class="section">{children}</div>
    </details>
  );
}

function Fragment({ title, html, open }: { title: string; html: string | undefined; open?: boolean }) {
  // An undefined or empty text gives no section, so no heading stands over nothing.
  if (!html) return null;
  // `open` is handed on only when it is true. Spreading undefined adds no key, so Section doesn't
  // get one that holds undefined.
  return (
    <Section title={title} {...(open && { open })}>
      <SafeHtml html={html} class="fragment" />
    </Section>
  );
}

function Information({ detail }: { detail: ProductDetail }) {
  const { oms_productCode, listYearSeason, material } = detail.summary;
  // Reading the pictures signal here renders the facts again when the picture set comes, since
  // offerOf takes its colour list into account.
  const colours = offerOf(detail, pictures.value.colorList).colours.map((colour) => colour.styleText);
  // Pairs of name and value. Sizes S and M become "S, M"; an empty list becomes "", and the filter
  // below drops its line. The names are also the keys, so two lines must not share one.
  const lines: [string, string][] = [
    [t.Freight_number, oms_productCode],
    [t.Season_of_the_market, listYearSeason],
    [t.Material_composition, material],
    [t.color, colours.join(", ")],
    [t.size, detail.sizeList.join(", ")],
  ];
  return (
    <Section title={t.Commodity_information}>
      <Facts>
        {lines
          .filter(([, value]) => value)
          .map(([name, value]) => (
            <Fact key={name} label={name}>
              {value}
            </Fact>
          ))}
      </Facts>
    </Section>
  );
}

/**
 * Expects at least one path, or it would show a heading with nothing below; Details sees to that.
 * The path is the key of its picture, and lazy loading leaves pictures far down until the customer
 * scrolls near them.
 */
const CloseUps = ({ paths }: { paths: string[] }) => (
  <Section title={t.Commodity_details} open>
    {paths.map((path) => (
      <div key={path} class="picture">
        <img src={pictureAddress(path)} alt="" loading="lazy" />
      </div>
    ))}
  </Section>
);

/** What the model wears; all but the page's own product can be looked at. */
function Worn({ code, picture, own }: { code: string; picture: string; own: string }) {
  // Used by both branches. Its alt text is empty because the button below names itself by
  // aria-label.
  const image = <img src={picture} alt="" loading="lazy" />;
  // Without a code there is nothing to open, and the page's own code would lead back to this very
  // product, so both get a plain picture instead of a button.
  if (!code || code === own) return <div class="picture">{image}</div>;
  return (
    <button
      type="button"
      class="picture"
      aria-label={`${t.Matching_recommendation}, ${code}`}
      onClick={() => openProduct(code, { fromList: "recently viewed" })}
    >
      {image}
    </button>
  );
}

function Looks({ productCode }: { productCode: string }) {
  // Comes from the same signal as the close-ups, so the looks turn up once the pictures are
  // loaded. Each look has one large picture and, beside it, the parts that are worn in it.
  const looks = pictures.value.modelPicH5;
  if (looks.length === 0) return null;
  return (
    <Section title={t.Matching_recommendation} open>
      {looks.map((look) => (
        <div key={look.picUrl} class="look">
          <div class="picture">
            <img src={pictureAddress(look.picUrl)} alt="" loading="lazy" />
          </div>
          <div class="worn">
            {look.subPics.map((part) => (
              <Worn
                key={part.picUrl}
                code={part.modelProductCode}
                picture={pictureAddress(part.picUrl)}
                own={productCode}
              />
            ))}
          </div>
        </div>
      ))}
    </Section>
  );
}

/**
 * Puts the sections in their order. The texts come with the product and stand at once, while looks
 * and close-ups wait for the picture set. If that fails, Retry takes its place above the close-ups
 * and calls loadPictures again. Empty sections leave themselves out, apart from the close-ups,
 * whose length is checked here.
 */
export function Details({ detail }: { detail: ProductDetail }) {
  // `hDefined` is shown without a heading and therefore not through Fragment, so its missing value
  // has to be replaced by "" on the spot.
  const texts = detail.summary.productDesc;
  const closeUps = pictures.value.mDetailPic;
  return (
    <>
      <ContentBlocks />
      <SafeHtml html={texts.hDefined ?? ""} class="fragment" />
      <Information detail={detail} />
      <Looks productCode={detail.summary.productCode} />
      <Fragment title={t.newPrice} html={texts.hMarketPrice} />
      <Fragment title={t.Commodity_Description} html={texts.hInstruction} open />
      <Fragment title={t.Size_control} html={texts.hSizeAndTryOn} />
      {picturesMissing.value && <Retry onAgain={loadPictures}>{fixed.pictures_not_loaded}</Retry>}
      {closeUps.length > 0 && <CloseUps paths={closeUps} />}
      <StylingBook article={detail.summary.oms_productCode} />
      <Recent />
    </>
  );
}
