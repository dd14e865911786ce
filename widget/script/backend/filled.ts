/** Reads what came from outside once, at the border, so that no missing field stops a page. */

export const isRecord = (value: unknown): value is Record<string, unknown> =>
  typeof value === "object" && value !== null && !Array.isArray(value);

/**
 * What was sent, with the blank's value wherever a field is missing, null or of another kind; at any depth. Fields that
 * the blank doesn't name stay as they came, for records are sent back.
 *
 * In a blank, a list of one element gives the blank of each element (a missing list is empty all the same), and `NaN`
 * stands where a missing number must not count as 0.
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
