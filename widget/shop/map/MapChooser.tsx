/** A page that chooses one place: a map, the list beneath it, small frames over it, and one answer. */
import { signal } from "@preact/signals";
import type { ComponentChildren } from "preact";
import { app } from "../../script/app";
import { MapBox, type MapBoxProps, mapHeight } from "../../ui/MapBox";
import { leaveMap } from "./leaveMap";

interface MapChooserProps extends Omit<MapBoxProps, "height"> {
  /** What stands above the map; `top` says how high it is. */
  above?: ComponentChildren;
  /** The list. */
  children: ComponentChildren;
}

const answered = signal(false);
const height = 255;

/** Where the map ends that the page shows. */
export const mapEnd = (top: number): number => top + mapHeight(height);

export function MapChooser({ above, children, ...map }: MapChooserProps) {
  return (
    <main inert={answered.value}>
      {above}
      <MapBox height={height} {...map} />
      {children}
    </main>
  );
}

/** Gives the opener its answer, once; the window closes a second later, when the opener has drawn it. */
export function answerOnce(send: () => void): void {
  if (answered.value) return;
  answered.value = true;
  send();
  setTimeout(leaveMap, 1000);
}

/** Where the frames over the map begin, in the window. */
function upperEdge(): number {
  const { system, top } = app.device;
  const notched = system === "ios" && top > 20;
  return notched ? 95 : 75;
}

interface Spot {
  /** Below the upper edge of these frames. */
  down?: number;
  /** Its margin at both sides, unless `width` is given. */
  x?: number;
  width?: number;
  height?: number;
}

/** Lays a small frame over the map; by default where the search bar of a map at the page's top lies. */
export function openOverMap(name: string, spot: Spot = {}, how: { params?: object; keep?: true } = {}): void {
  const { down = 0, x = 20, width = app.device.width - 2 * x, height = 40 } = spot;
  app.openFrame(name, { rect: { x, y: upperEdge() + down, width, height }, ...how });
}
