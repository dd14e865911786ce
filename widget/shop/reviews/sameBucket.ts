interface Span {
  from: number;
  to: number;
}

/** "161~165см", "До 150cm", "60лет и выше", "23.5cm"; ages in months count in years. */
function spanOf(label: string): Span | undefined {
  const unit = label.includes("месяц") ? 12 : 1;
  const [first, second] = (label.match(/\d+(?:\.\d+)?/g) ?? []).map((number) => Number(number) / unit);
  if (first === undefined) return undefined;
  if (/^(?:до|менее|under)\s|не полный/i.test(label)) return { from: 0, to: first };
  if (/выше|старше|больше/.test(label)) return { from: first, to: Number.POSITIVE_INFINITY };
  return { from: first, to: second ?? first };
}

/**
 * Whether two labels speak of the same wearers. The review form and the filters spell their buckets differently, and
 * don't always cut them alike: spans count as the same where they share more than an end.
 */
export function sameBucket(oneLabel: string, otherLabel: string): boolean {
  const [one, other] = [spanOf(oneLabel), spanOf(otherLabel)];
  if (!one || !other) return false;
  const shared = Math.min(one.to, other.to) - Math.max(one.from, other.from);
  const single = one.from === one.to || other.from === other.to;
  return single ? shared >= 0 : shared > 0;
}
