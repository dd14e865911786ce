/** Reads what came from outside once, at the border, so that no missing field stops a page. */

export const isRecord = (value: unknown): value is Record<string, unknown> =>
  typeof value === "object" && value !== null && !Array.isArray(value);

/**
 * Completes what was `sent` from `blank`, a record of defaults: a field that is missing, null or of another type gets
 * the default, at any depth. Other fields stay as they came, because some records go back to the back end.
 *
 * A list in `blank` holds one element, the defaults for each element that was sent; a missing list becomes empty. Use
 * `NaN` as the default of a number that must not count as 0 when it is missing.
 */
export function filled<T>(blank: T, sent: unknown): T {
  return fill(blank, sent) as T;
}

function fill(blank: unknown, sent: unknown): unknown {
  if (Array.isArray(blank)) {
    return Array.isArray(sent) ? sent.filter((each) => each !== null).map((each) => fill(blank[0], each)) : [];
  }
  if (isRecord(blank)) {
    const record = isRecord(sent) ? { ...sent } : {};
    for (const key of Object.keys(blank)) record[key] = fill(blank[key], record[key]);
    return record;
  }
  if (blank === undefined) return sent ?? undefined;
  // The back end writes ids and amounts now as numbers, now as texts.
  if (typeof blank === "string" && typeof sent === "number") return String(sent);
  if (typeof blank === "number" && typeof sent === "string" && /^-?\d+(\.\d+)?$/.test(sent)) return Number(sent);
  return typeof sent === typeof blank ? sent : blank;
}
