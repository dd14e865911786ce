/** A map that lies over a page. Without tiles it is a plain ground that still shows markers, position and scale. */
import { control, type DivIcon, divIcon, layerGroup, map as leafletMap, marker, tileLayer } from "leaflet";
import "leaflet/dist/leaflet.css";
import type { MapView, Position } from "../../index";
import { element } from "../element";
import "./map.css";
import type { MapTiles } from "../shell";
import { texts } from "../texts";

interface Drawing {
  centre: Position;
  zoom: number;
  tiles: MapTiles | undefined;
  /** Where the customer is now, if the map shall show that. */
  user: (() => Promise<Position | null>) | undefined;
}

const point = ({ latitude, longitude }: Position) => ({ lat: latitude, lng: longitude });

const still = (at: Position, icon: DivIcon) => marker(point(at), { icon, interactive: false, keyboard: false });

/** The picture's lower edge stands on the place. */
const pin = (picture: string) =>
  divIcon({
    className: "map-pin",
    html: element("img", { src: picture, alt: "" }),
    iconSize: [30, 40],
    iconAnchor: [15, 40],
  });

/** `box` stands in the document already: the map takes its size from there. */
export function drawMap(box: HTMLElement, { centre, zoom, tiles, user }: Drawing): MapView {
  Object.assign(box, { role: "group", ariaLabel: texts.map });
  // Its own watch of the size listens to the browser's window, which would hold on to every map ever shown.
  const map = leafletMap(box, {
    center: point(centre),
    zoom,
    minZoom: 3,
    maxZoom: 18,
    trackResize: false,
    zoomControl: false,
    attributionControl: false,
  });
  const size = new ResizeObserver(() => box.isConnected && map.invalidateSize());
  size.observe(box);

  if (tiles) tileLayer(tiles.address).addTo(map);
  if (tiles?.credit) control.attribution({ prefix: false }).addAttribution(tiles.credit).addTo(map);
  control.scale({ imperial: false }).addTo(map);
  control.zoom({ position: "bottomright", zoomInTitle: texts.zoomIn, zoomOutTitle: texts.zoomOut }).addTo(map);

  // The ground's squares move along, so that a map without tiles is seen to be dragged.
  map.on("move", () => {
    const corner = map.getPixelBounds().getTopLeft();
    box.style.backgroundPosition = `${-corner.x % 64}px ${-corner.y % 64}px`;
  });

  const pins = layerGroup().addTo(map);
  const customer = layerGroup().addTo(map);
  /** Looks anew at each change: the customer may have allowed it since the map opened. */
  async function showUser(): Promise<void> {
    const position = await user?.();
    customer.clearLayers();
    if (position) customer.addLayer(still(position, divIcon({ className: "map-user", iconSize: [18, 18] })));
  }
  showUser();

  return {
    centre() {
      const { lat, lng } = map.getCenter();
      return { latitude: lat, longitude: lng };
    },
    moveTo(to) {
      map.setView(point(to), map.getZoom(), { animate: false });
      showUser();
    },
    mark(markers) {
      pins.clearLayers();
      for (const each of markers) pins.addLayer(still(each, pin(each.picture)));
      showUser();
    },
    close() {
      size.disconnect();
      map.remove();
      box.remove();
    },
  };
}
