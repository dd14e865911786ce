/** The store finder: the stores of a place, a province or a name. */
import { signal } from "@preact/signals";
import { render } from "preact";
import type { NearbyStore } from "../../records/stores";
import { app } from "../../script/app";
import { accept } from "../../script/session";
import { t as fixed } from "../../script/texts/fixed/stores";
import { t as chooser } from "../../script/texts/ru_RU/near_store";
import { t } from "../../script/texts/ru_RU/near_storeList";
import { SearchBar } from "../../shop/map/SearchBar";
import { menuData } from "../../shop/menu/menuData";
import { TabBar } from "../../shop/menu/TabBar";
import { distanceText, hourLines } from "../../shop/stores/nearbyStores";
import { StoreCard, StoreShapes } from "../../shop/stores/StoreCard";
import { Empty } from "../../ui/loading/Empty";
import { Missing } from "../../ui/loading/Loaded";
import { Retry } from "../../ui/loading/Retry";
import { Sign } from "../../ui/Sign";
import * as finder from "./finder";
import "./near_storeList.css";
import { listsMissing, readListsAgain } from "./provinceLists";

/**
 * Kept at module level and handed over as the signal itself, so SearchBar can read and change the
 * text without a handler here.
 */
const name = signal("");

/**
 * An empty place text falls back to t.address. The retry row appears while listsMissing is set and
 * asks for the province lists alone; the store search is not repeated by it.
 */
const Where = () => (
  <div class="card where">
    <button type="button" class="row" onClick={finder.chooseAddress}>
      <Sign of="pin" />
      <span>{finder.placeText.value || t.address}</span>
    </button>
    <button type="button" class="row region" aria-haspopup="dialog" onClick={finder.chooseProvince}>
      <span class="quiet">{fixed.region}</span>
      <span>{finder.regionText}</span>
    </button>
    {listsMissing.value && <Retry onAgain={readListsAgain}>{chooser.Access_to_regional_fail}</Retry>}
    <SearchBar label={t.enter_shop_name} text={name} onSearch={finder.search} onClear={finder.startLocation} />
  </div>
);

/**
 * A distance of 0 passes false instead of a text, so a store without a usable distance shows none.
 */
const Store = ({ store }: { store: NearbyStore }) => (
  <StoreCard
    name={store.displayName}
    notice={store.notice}
    distance={store.distance > 0 && `${t.distance} ${distanceText(store.distance)}`}
    below={
      <button type="button" class="button second" onClick={() => finder.openDetails(store)}>
        {t.Shop_details}
      </button>
    }
  >
    <p>{store.fullAddress}</p>
    <div class="quiet">
      {hourLines(store.businessHours).map((line) => (
        <p key={line}>{line}</p>
      ))}
    </div>
    <p class="quiet">{store.contactNumber}</p>
  </StoreCard>
);

/**
 * The value is either a list or a string that says why there is none. "unplaced" has to be tested
 * before the other strings, or it would reach Missing as if it were the progress of a search.
 */
function Stores() {
  const stores = finder.stores.value;
  if (stores === "unplaced") {
    return (
      <Empty sign="pin" action={fixed.choose_region} onAct={finder.chooseProvince}>
        {t.pleaseChoose}
      </Empty>
    );
  }
  if (typeof stores === "string")
    return <Missing progress={stores} shape={<StoreShapes />} onAgain={finder.tryAgain} />;
  // An empty list is a finished search without a match, so there is nothing to retry.
  if (stores.length === 0) return <Empty sign="pin">{t.not_found}</Empty>;
  return (
    <ul>
      {stores.map((store) => (
        <Store key={store.code} store={store} />
      ))}
    </ul>
  );
}

// The event can come without an address; the place and its search then stay as they are.
app.events.on("newSelAddress", (address) => address && finder.takeAddress(address));
app.events.on("freshNearStore", (session) => {
  // Another window, or an event without a session, leaves the page alone.
  if (app.window !== "root" || !session) return;
  accept(session);
  // No reload: the same customer keeps their place and search. For another one the window starts the page afresh.
  menuData();
  // Puts a new promise behind provinceLists() and clears listsMissing at once. Whoever already
  // awaits the old promise still gets the old lists.
  readListsAgain();
  finder.tryAgain();
});
// Runs before the first render, with the listeners above already in place; Stores follows
// finder.stores and redraws when the answer comes.
finder.startLocation();

render(
  <>
    <main>
      <Where />
      <div>
        <Stores />
      </div>
    </main>
    <TabBar page="near_storeList" />
  </>,
  document.body,
);
