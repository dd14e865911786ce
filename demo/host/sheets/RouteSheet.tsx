import type { Position } from "../../../runtime";
import { metresBetween } from "../../../widget/shop/location/metresBetween";
import { Sheet } from "./Sheet";

const written = ({ latitude, longitude }: Position) => `${latitude.toFixed(5)}, ${longitude.toFixed(5)}`;

interface RouteProps {
  /** Nothing where the module knows no start. */
  from: Position | undefined;
  to: Position;
  onClose: () => void;
}

/** Where the app would open the phone's maps with the way to a store. */
export function RouteSheet({ from, to, onClose }: RouteProps) {
  return (
    <Sheet title="Маршрут до магазина" onClose={onClose}>
      <dl class="sums">
        <dt>Откуда</dt>
        <dd>{from ? written(from) : "—"}</dd>
        <dt>Куда</dt>
        <dd>{written(to)}</dd>
        <dt>Расстояние</dt>
        <dd>{from ? `${(metresBetween(from, to) / 1000).toFixed(1)} км` : "—"}</dd>
      </dl>
    </Sheet>
  );
}
