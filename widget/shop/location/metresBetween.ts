import type { Position } from "../../../runtime";

const earthRadius = 6_371_000;
const radians = (degrees: number) => (degrees * Math.PI) / 180;

/** Degrees as the world and the requests hold them. */
type Spot = Record<keyof Position, number | string>;

/** As the crow flies. */
export function metresBetween(from: Spot, to: Spot): number {
  const [north, toNorth] = [radians(Number(from.latitude)), radians(Number(to.latitude))];
  const east = radians(Number(to.longitude) - Number(from.longitude));
  const part = Math.sin((toNorth - north) / 2) ** 2 + Math.cos(north) * Math.cos(toNorth) * Math.sin(east / 2) ** 2;
  return 2 * earthRadius * Math.asin(Math.sqrt(part));
}
