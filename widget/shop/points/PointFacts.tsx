/*
 * Draws the address, hours and distance of a pick-up point under the caller's labels, with the
 * texts made by workHours and pointDistance.
 */
import type { PickPoint } from "../../records/addresses";
import { pointDistance, workHours } from "./pickPoint";
import "./points.css";

interface PointFactsProps {
  point: PickPoint;
  labels: { address: string; hours: string; distance: string };
  /**
   * Matters from 1000 metres on: 1250 reads 1.3 when rounded and 1.2 when cut.
   */
  kilometres: "rounded" | "cut";
}

/** Where a point is, when it is open, and how far away. */
export function PointFacts({ point, labels, kilometres }: PointFactsProps) {
  const hours = workHours(point.workTime);
  const distance = pointDistance(point.distance, kilometres);
  // An empty text drops its paragraph; a distance of 0 gives "0м" and stays.
  return (
    <div class="point-facts">
      <p>
        <span>{labels.address}</span> {point.detailAdress}
      </p>
      {hours && (
        <p class="point-hours">
          <span>{labels.hours}</span>
          {`\n${hours}`}
        </p>
      )}
      {distance && (
        <p>
          <span>{labels.distance}</span>
          {distance}
        </p>
      )}
    </div>
  );
}
