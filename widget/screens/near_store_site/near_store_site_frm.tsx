/** The pick-up points round a place, on the map and in a list; the chosen one goes to the order. */
import { computed, signal } from "@preact/signals";
import { render } from "preact";
import boxberryPin from "../../image/bobxerry_map.svg";
import pointPin from "../../image/pickpoint_map.svg";
import type { PickPoint } from "../../records/addresses";
import { app } from "../../script/app";
import { t as controls } from "../../script/texts/fixed/controls";
import { t } from "../../script/texts/ru_RU/near_store_site";
import { positionOf } from "../../shop/location/position";
import { answerOnce, MapChooser } from "../../shop/map/MapChooser";
import { PointFacts } from "../../shop/points/PointFacts";
import { Empty } from "../../ui/loading/Empty";
import { Missing } from "../../ui/loading/Loaded";
import { Retry } from "../../ui/loading/Retry";
import { Sign } from "../../ui/Sign";
import { barHeight, openPlaceSearch } from "./placeSearch";
import * as search from "./pointSearch";
import "./near_store_site.css";

/**
 * Empty until the first answer. Points without a position get no marker but keep their row, so a
 * row's number need not match a marker's place in this array.
 */
const markers = computed(() =>
  (search.points.value ?? []).flatMap((point) => {
    const position = positionOf(point);
    return position ? [{ ...position, picture: point.carrier === "boxberry" ? boxberryPin : pointPin }] : [];
  }),
);

/**
 * One signal for all rows: unfolding a point folds the one before it. It holds the point object
 * itself, and rows compare by identity.
 */
const unfolded = signal<PickPoint>();
const labels = { address: t.address, hours: t.business_hours, distance: t.siteDistance };

function PointRow({ point, number }: { point: PickPoint; number: number }) {
  const open = unfolded.value === point;

  function toggle(): void {
    unfolded.value = open ? undefined : point;
    // Unfolding also moves the map to the point; one without a position leaves the centre where it
    // was. Folding does not move the map.
    if (!open) search.centre.value = positionOf(point) ?? search.centre.peek();
  }
  // The whole point travels as JSON text within the event, so the receiver has to parse
  // SiteInfoAll.
  const choose = () => answerOnce(() => app.events.send("siteInfo", { SiteInfoAll: JSON.stringify(point) }));

  return (
    <li>
      <button type="button" class="point-name" aria-expanded={open} onClick={toggle}>
        {number}. {point.pointName}
        <Sign of="down" />
      </button>
      {open && (
        <div class="point-details" ref={(details) => details?.scrollIntoView({ block: "nearest" })}>
          <PointFacts point={point} labels={labels} kilometres="rounded" />
          {point.description && <p class="quiet">{point.description}</p>}
          <button type="button" class="button" onClick={choose}>
            {t.choice}
          </button>
        </div>
      )}
    </li>
  );
}

/**
 * Before the first answer there is no list, only the progress. Later the old list stays while a
 * new search runs, but inert, so no point of the former place can be chosen meanwhile. After a
 * failure it can be used again, with a retry above it.
 */
function Points() {
  const points = search.points.value;
  const progress = search.progress.value;
  if (!points) return <Missing progress={progress} onAgain={search.searchAgain} />;
  return (
    <div class="points" inert={progress === "loading"}>
      {progress === "failed" && <Retry onAgain={search.searchAgain}>{controls.not_loaded}</Retry>}
      {points.length === 0 && <Empty sign="pin">{t.modification_hints}</Empty>}
      <ol>
        {points.map((point, at) => (
          <PointRow key={point.pointId} point={point} number={at + 1} />
        ))}
      </ol>
    </div>
  );
}

/**
 * Its height comes from barHeight, which also sets the top of the map and the offsets of the
 * frames over it; a change has to go through that constant.
 */
const AddressBar = () => (
  <div class="address-bar" style={{ height: `${barHeight}px` }}>
    <button type="button" onClick={search.chooseAddress}>
      <Sign of="pin" />
      <span>{search.addressText}</span>
    </button>
    <button type="button" class="link" onClick={search.searchRoundDevice}>
      {t.Search_by_location}
    </button>
  </div>
);

/**
 * Reading the centre and the markers here subscribes the component, so a new search result or an
 * unfolded row reaches the map through a redraw.
 */
const PointChooser = () => (
  <MapChooser
    top={barHeight}
    above={<AddressBar />}
    centre={search.centre.value}
    markers={markers.value}
    onOpen={(map) => {
      // Lets "search in radius" ask the map for its present middle, which dragging changes without
      // touching search.centre. Until the map is there, that search falls back to Moscow.
      search.map.value = map;
    }}
  >
    <Points />
  </MapChooser>
);

app.events.on("closeAmap", () => app.close());
// Not awaited: the page draws at once in its loading state. A signed-in customer's search starts
// here round the opened place; the device's position is used only if no search has been asked for
// by the time it comes.
search.start();
render(<PointChooser />, document.body);
// Called after the render, as its frames lie over the map. It registers its message listeners
// before it opens the search frame that sends to them.
openPlaceSearch();
