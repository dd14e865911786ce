import type { Position } from "../../../runtime";
import { Sheet } from "./Sheet";

const earthRadius = 6371;
const radians = (degrees: number) => (degrees * Math.PI) / 180;

/** As the crow flies, in kilometres. */
function distance(from: Position, to: Position): number {
  const latitude = Math.sin(radians(to.latitude - from.latitude) / 2) ** 2;
  const longitude = Math.sin(radians(to.longitude - from.longitude) / 2) ** 2;
  const part = latitude + Math.cos(radians(from.latitude)) * Math.cos(radians(to.latitude)) * longitude;
  return 2 * earthRadius * Math.asin(Math.sqrt(part));
}

const written = ({ latitude, longitude }: Position) => `${latitude.toFixed(5)}, ${longitude.toFixed(5)}`;

interface RouteProps {
  from: Position;
  to: Position;
  onClose: () => void;
}

/** Where the app would open the phone's maps with the way to a store. */
export function RouteSheet({ from, to, onClose }: RouteProps) {
  return (
    <Sheet title="Маршрут до магазина" onClose={onClose}>
      <dl class="sums">
        <dt>Откуда</dt>
        <dd>{written(from)}</dd>
        <dt>Куда</dt>
        <dd>{written(to)}</dd>
        <dt>Расстояние</dt>
        <dd>{distance(from, to).toFixed(1)} км</dd>
      </dl>
    </Sheet>
  );
}
