/*
 * Checks `bd_decrypt` to five decimals; the first row equals the offsets it subtracts, so zeros
 * remain.
 */
import { expect, test } from "vitest";
import { bd_decrypt } from "./bd_decrypt";

test.each([
  [0.0065, 0.006, 0, 0],
  [37.61729, 55.75582, 37.610647, 55.749928],
])("%d, %d becomes %d, %d", (longitude, latitude, lon, lat) => {
  expect(bd_decrypt(longitude, latitude)).toEqual({ gg_lon: expect.closeTo(lon, 5), gg_lat: expect.closeTo(lat, 5) });
});
