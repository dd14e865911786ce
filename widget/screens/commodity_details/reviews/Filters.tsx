/*
 * Draws the controls that order the reviews and narrow them by wearer, with the number found. What
 * they show comes from the shared filter signal, and each choice goes through refine, which merges
 * it into that signal and restarts the list. The components therefore keep no state of their own.
 * Choosing a wearer takes two steps: first the field, then one of its buckets.
 */
import type { ProductDetail } from "../../../records/goods";
import type { WearerField } from "../../../records/reviews";
import { t } from "../../../script/texts/ru_RU/commodity_details";
import { filterBuckets } from "../../../shop/reviews/filterBuckets";
import { offerOf } from "../../../shop/sku/offer";
import { Select } from "../../../ui/fields/Select";
import { filter, refine, reviewCount, reviews } from "./reviews";

const orders = [
  { orderBy: "likeNum", text: t.Sort_by_heat },
  { orderBy: "commentDate", text: t.Sort_by_time },
] as const;

const fields: { value: WearerField; text: string }[] = [
  { value: "userHeight", text: t.height },
  { value: "userWeight", text: t.weight },
  { value: "ageGroup", text: t.age },
  { value: "sizeNo", text: t.size },
];

/**
 * Until a bucket is picked, the request carries the field with this value, for example userHeight:
 * "-".
 */
const anyBucket = "-";

function WearerFilter({ detail }: { detail: ProductDetail }) {
  const { wearer } = filter.value;
  // The buckets belong to a field, so without one the second list holds only its entry for all and
  // stays disabled.
  const buckets = wearer ? filterBuckets(detail.summary, offerOf(detail).sizes)[wearer.field] : [];
  const chooseField = (chosen: string) => {
    const field = fields.find(({ value }) => value === chosen)?.value;
    // The empty option matches no field, so wearer becomes undefined and the filter is cleared. A
    // new field starts at any bucket, because the former bucket belonged to another field.
    refine({ wearer: field && { field, bucket: anyBucket } });
  };
  return (
    <div class="pair">
      <Select
        label={t.Selection_conditions}
        value={wearer?.field ?? ""}
        options={[{ value: "", text: t.Selection_conditions }, ...fields]}
        onChange={chooseField}
      />
      <Select
        label={fields.find(({ value }) => value === wearer?.field)?.text ?? t.all}
        value={wearer?.bucket ?? anyBucket}
        options={[{ value: anyBucket, text: t.all }, ...buckets.map((value) => ({ value, text: value }))]}
        disabled={!wearer}
        onChange={(bucket) => wearer && refine({ wearer: { ...wearer, bucket } })}
      />
    </div>
  );
}

/** How many reviews are shown of how many, in which order, and by whom. */
export function Filters({ detail }: { detail: ProductDetail }) {
  const { score, wearer, orderBy: current } = filter.value;
  // The list's total is shown only while stars or wearer narrow the list. A change of order leaves
  // the number as it is, so reviewCount then stands alone.
  const found = score || wearer ? reviews.total.value : undefined;
  return (
    <section class="review-filters">
      <header>
        <h2 class="heading">{t.Commodity_evaluation}</h2>
        <output class="quiet">
          {found !== undefined && `${found} / `}
          {t.strip}: {reviewCount}
        </output>
      </header>
      <div class="pair">
        {orders.map(({ orderBy, text }) => (
          <button
            key={orderBy}
            type="button"
            class="chip"
            aria-pressed={orderBy === current}
            onClick={() => refine({ orderBy })}
          >
            {text}
          </button>
        ))}
      </div>
      <WearerFilter detail={detail} />
    </section>
  );
}
