/** The stores that a search has found, five at a time. */
import { useEffect, useRef, useState } from "preact/hooks";
import type { StoreStockEntry } from "../../records/stores";
import { app } from "../../script/app";
import { t } from "../../script/texts/fixed/stores";
import { levelTexts } from "../../shop/stock/levelTexts";
import { stockLevel, type Thresholds } from "../../shop/stock/stockLevel";
import { hourLines } from "../../shop/stores/nearbyStores";
import { openStore } from "../../shop/stores/openStore";
import { StoreCard } from "../../shop/stores/StoreCard";
import { Empty } from "../../ui/loading/Empty";
import { Missing } from "../../ui/loading/Loaded";
import { Sign } from "../../ui/Sign";
import { distanceLine } from "./distanceLine";
import { origin } from "./nearMe";
import { chooseCity, clearRegion, found, hadResults, progress, queryStore, region } from "./stockSearch";

interface Levels {
  thresholds: Thresholds;
}

/**
 * The toast appears only when `app.copy` reports success; after a copy that did not work nothing
 * is said.
 */
async function copy(text: string): Promise<void> {
  if (await app.copy(text)) app.toast(t.copied, { ms: 2500 });
}

/**
 * One store as a card. `stockLevel` weighs the store's stock against the product's thresholds, and
 * its answer serves twice: as the class that styles the line and as the key of its text in
 * `levelTexts`. Phone and opening hours are left out where their text is empty.
 */
function Store({ store, thresholds }: Levels & { store: StoreStockEntry }) {
  const { displayCode, displayName, fullAddress, contactNumber, businessHours } = store;
  const level = stockLevel(store.offlineStock, thresholds);
  return (
    <StoreCard
      name={
        <button
          type="button"
          onClick={() => openStore({ storeId: displayCode, storeName: displayName, ...origin.value })}
        >
          {displayName}
        </button>
      }
      distance={distanceLine(store.distance)}
      beside={<p class={`store-level ${level}`}>{levelTexts[level]}</p>}
    >
      <button type="button" onClick={() => copy(fullAddress)}>
        {fullAddress}
      </button>
      {contactNumber && (
        <a class="phone" href={`tel:${contactNumber}`}>
          <span class="quiet">{t.phone}</span>
          {contactNumber}
        </a>
      )}
      {businessHours && (
        <div>
          <p class="quiet">{t.business_hours}</p>
          {hourLines(businessHours).map((line) => (
            <p key={line}>{line}</p>
          ))}
        </div>
      )}
    </StoreCard>
  );
}

/**
 * Both the first batch and each further step. Twelve stores show as 5, then 10, and at 15 `slice`
 * simply gives all twelve.
 */
const atATime = 5;

/**
 * `queryStore` empties `found` when a search starts, which takes this list off the page, so the
 * next result begins at five again.
 */
function Stores({ stores, thresholds }: Levels & { stores: StoreStockEntry[] }) {
  const [shown, show] = useState(atATime);
  const end = useRef<HTMLDivElement>(null);
  // The observer has to be made anew after each step, because its callback holds the `shown` of
  // its own render: an old one would keep asking for the same number. A new observer also reports
  // at once whether its target is in view, so a marker still visible after five more stores brings
  // the next five.
  useEffect(() => {
    const watch = new IntersectionObserver(([entry]) => entry?.isIntersecting && show(shown + atATime));
    // The marker is not rendered once all stores are shown, so there is nothing left to observe.
    if (end.current) watch.observe(end.current);
    return () => watch.disconnect();
  }, [shown]);
  return (
    <>
      <ul>
        {stores.slice(0, shown).map((store) => (
          <Store key={store.displayCode} store={store} thresholds={thresholds} />
        ))}
      </ul>
      {shown < stores.length && <div ref={end} />}
    </>
  );
}

/**
 * A province alone still reads as no choice, since `clearRegion` keeps it. Only a city brings the
 * full name and the button that clears it.
 */
function RegionBox() {
  const { province, city } = region.value;
  return (
    <div class="region-box">
      <button type="button" aria-haspopup="dialog" onClick={chooseCity}>
        {city ? `${province?.name} ${city.name}` : t.region_and_city}
        {!city && <Sign of="down" />}
      </button>
      {city && (
        <button type="button" aria-label={t.clear} onClick={clearRegion}>
          <Sign of="cross" />
        </button>
      )}
    </div>
  );
}

export function Results({ thresholds }: Levels) {
  const stores = found.value;
  const place = useRef<HTMLElement>(null);
  // Scrolls once for each new result. An empty list counts too, so the customer is brought to the
  // message that there are no stores; the undefined of a running or failed search does not move
  // the page.
  useEffect(() => {
    if (stores) place.current?.scrollIntoView({ behavior: "smooth" });
  }, [stores]);
  return (
    <section ref={place} class="results">
      {hadResults.value && (
        <div class="card">
          <h2 class="heading">{t.results}</h2>
          <RegionBox />
        </div>
      )}
      {progress.value === "failed" && <Missing progress="failed" onAgain={queryStore} />}
      {stores?.length === 0 && <Empty sign="pin">{t.no_stores}</Empty>}
      {stores && stores.length > 0 && <Stores stores={stores} thresholds={thresholds} />}
    </section>
  );
}
