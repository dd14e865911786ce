import { useEffect, useLayoutEffect, useState } from "preact/hooks";
import type { MapView, Position } from "../../runtime";
import { app } from "../script/app";
import { t } from "../script/texts/fixed/controls";
import "./MapBox.css";
import { Retry } from "./loading/Retry";

/** `picture` is the address of a packaged picture, 30 by 40. */
export type Marker = Position & { picture: string };

export interface MapBoxProps {
  /** From the frame's upper edge. */
  top?: number;
  height: number;
  /** The map moves whenever this is another object; in between it stays where the customer drags it. */
  centre: Position;
  markers: Marker[];
  /** For a page that asks the map where it stands. */
  onOpen?: (map: MapView) => void;
}

/** The place of the runtime's map, which stays while the page scrolls beneath it and is closed along with its place. */
export function MapBox({ top = 0, height, centre, markers, onOpen }: MapBoxProps) {
  const [map, setMap] = useState<MapView>();
  const [failed, setFailed] = useState(false);

  useLayoutEffect(() => {
    if (failed) return;
    const opening = app.openMap(
      { x: 0, y: top, width: app.device.width, height },
      { centre, zoom: 15, showUser: true },
    );
    opening.then(setMap, () => setFailed(true));
    return () => void opening.then((opened) => opened.close()).catch(() => {});
  }, [failed, top, height]);
  useEffect(() => map && onOpen?.(map), [map]);
  useEffect(() => map?.moveTo(centre), [map, centre]);
  useEffect(() => map?.mark(markers.map((marker, at) => ({ ...marker, id: at + 1 }))), [map, markers]);

  return (
    <div class="map-box" style={{ top: `${top}px`, height: `${height}px` }}>
      {failed && <Retry onAgain={() => setFailed(false)}>{t.no_map}</Retry>}
    </div>
  );
}
