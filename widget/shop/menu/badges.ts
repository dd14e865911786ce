/** What the small counts on the tabs say; "" hides one. */

/** `count` is the back end's text. */
export function cartBadge(count: string): string {
  const pieces = Number.parseInt(count, 10);
  if (!(pieces > 0)) return "";
  return pieces < 100 ? count : "\u2027\u2027\u2027";
}

export function messagesBadge(entries: { unReadCount: number | string }[]): string {
  const unread = entries.reduce((sum, entry) => sum + (Number.parseInt(String(entry.unReadCount), 10) || 0), 0);
  if (unread <= 0) return "";
  return unread < 99 ? String(unread) : "99+";
}
