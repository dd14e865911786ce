/** The store chooser: where one product can be collected, on a map and in a list. */
import { computed } from "@preact/signals";
import { render } from "preact";
import { app } from "../../script/app";
import { t as fixed } from "../../script/texts/fixed/stores";
import { MapChooser } from "../../shop/map/MapChooser";
import { StoreShapes } from "../../shop/stores/StoreCard";
import { storeMarkers } from "../../shop/stores/storeMarkers";
import { Empty } from "../../ui/loading/Empty";
import { Missing } from "../../ui/loading/Loaded";
import { Retry } from "../../ui/loading/Retry";
import { OfferCard } from "./OfferCard";
import { askAgain, centre, list, progress, quantity, search, showRegion, start } from "./storeList";
import { storeOffer } from "./storeOffer";
import { productId } from "./storeQueries";

/**
 * Markers come from `stores`, not `cards`, so a store without a card is still on the map. While a
 * new query runs the list is undefined and the markers go.
 */
const markers = computed(() => storeMarkers(list.value?.stores ?? []));

function Stores() {
  // `run` empties the list before it asks, so this branch covers the first load, later ones and
  // failures; `progress` tells them apart.
  if (!list.value) return <Missing progress={progress.value} shape={<StoreShapes />} onAgain={askAgain} />;
  const { cards, thresholds, why } = list.value;
  if (cards.length === 0) return <Empty sign="pin">{why}</Empty>;
  const wish = { quantity, sku: productId !== "", thresholds };
  // Missing thresholds don't hide the cards, since `storeOffer` can do without them. The retry
  // repeats the whole last query, stores included.
  return (
    <>
      {wish.sku && !thresholds && (
        <div class="card">
          <Retry onAgain={askAgain}>{fixed.no_levels}</Retry>
        </div>
      )}
      <ul>
        {cards.map((store) => (
          <OfferCard key={store.code} store={store} offer={storeOffer(store, wish)} />
        ))}
      </ul>
    </>
  );
}

const Chooser = () => (
  <MapChooser centre={centre.value} markers={markers.value}>
    <div>
      <Stores />
    </div>
  </MapChooser>
);

app.messages.on("nearStoreEvent", ({ cityId }) => showRegion(cityId));
app.messages.on("searchStore", ({ storeName }) => search(storeName));
// Sent after both listeners are in place, because the header may answer at once with a region
// picked earlier. `start` comes last and leaves a query that is already set alone.
app.messages.send("nearStoreReady");
render(<Chooser />, document.body);
start();
