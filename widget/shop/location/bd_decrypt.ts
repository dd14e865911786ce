const xPi = (Math.PI * 3000) / 180;

/** BD-09 degrees as GCJ-02 ones, for a store finder that marks its stores on such a map; this edition's has none. */
export function bd_decrypt(longitude: number, latitude: number): { gg_lon: number; gg_lat: number } {
  const x = longitude - 0.0065;
  const y = latitude - 0.006;
  const z = Math.hypot(x, y) - 0.00002 * Math.sin(y * xPi);
  const theta = Math.atan2(y, x) - 0.000003 * Math.cos(x * xPi);
  return { gg_lon: z * Math.cos(theta), gg_lat: z * Math.sin(theta) };
}
