import type { Position } from "../../../runtime";

/** Where a map stands while nothing else is known. */
export const moscowCentre: Position = { latitude: 55.75582, longitude: 37.61729 };

/** Degrees as the back end and the host write them: now numbers, now texts. */
export interface Degrees {
  latitude?: number | string | undefined;
  longitude?: number | string | undefined;
}

const degrees = (written: number | string | undefined) => Number.parseFloat(String(written));

/** Nothing for a record that lacks either. */
export function positionOf(record: Degrees): Position | undefined {
  const [latitude, longitude] = [degrees(record.latitude), degrees(record.longitude)];
  return Number.isFinite(latitude + longitude) ? { latitude, longitude } : undefined;
}
