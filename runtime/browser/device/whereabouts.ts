/** Where the device is, as far as its profile and the customer let the app know. */
import type { Position } from "../../index";
import type { Whereabouts } from "../shell";

function ownPosition(seconds?: number): Promise<Position | null> {
  return new Promise((resolve) => {
    navigator.geolocation.getCurrentPosition(
      ({ coords }) => resolve({ latitude: coords.latitude, longitude: coords.longitude }),
      () => resolve(null),
      { enableHighAccuracy: true, timeout: seconds === undefined ? undefined : seconds * 1000 },
    );
  });
}

export async function locate(place: Whereabouts, seconds?: number): Promise<Position | null> {
  if (place === "off") return null;
  const position = place === "own" ? await ownPosition(seconds) : place;
  // Exactly 0/0 is how a device says that it has no fix.
  return position && (position.latitude || position.longitude) ? position : null;
}
