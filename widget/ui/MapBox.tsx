import { signal } from "@preact/signals";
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

const frameSize = () => ({ width: innerWidth, height: innerHeight });
const frame = signal(frameSize());
addEventListener("resize", () => {
  // A turned phone changes both. The keyboard takes height alone, and the map stays as it is.
  if (innerWidth !== frame.value.width) frame.value = frameSize();
});

/** On a phone that lies on its side, the map leaves room for what stands below it. */
export const mapHeight = (wanted: number): number => Math.min(wanted, Math.round(0.6 * frame.value.height));

/** The place of the runtime's map, which stays while the page scrolls beneath it and is closed along with its place. */
export function MapBox({ top = 0, centre, markers, onOpen, ...wanted }: MapBoxProps) {
  const height = mapHeight(wanted.height);
  const { width } = frame.value;
  const [map, setMap] = useState<MapView>();
  const [failed, setFailed] = useState(false);

  useLayoutEffect(() => {
    if (failed) return;
    const opening = app.openMap({ x: 0, y: top, width, height }, { centre, zoom: 15, showUser: true });
    opening.then(setMap, () => setFailed(true));
    return () => void opening.then((opened) => opened.close()).catch(() => {});
  }, [failed, top, width, height]);
  useEffect(() => map && onOpen?.(map), [map]);
  useEffect(() => map?.moveTo(centre), [map, centre]);
  useEffect(() => map?.mark(markers.map((marker, at) => ({ ...marker, id: at + 1 }))), [map, markers]);

  return (
    <div class="map-box" style={{ top: `${top}px`, height: `${height}px` }}>
      {failed && <Retry onAgain={() => setFailed(false)}>{t.no_map}</Retry>}
    </div>
  );
}
