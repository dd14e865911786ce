/** What the balance of a pre-sale says in the same words whatever the language. */
export const t = {
  presale: "预售",
  total: "共",
  pieces: "件",
  /** A pattern for `writeDate`. */
  day: "MM月DD日",
  today: " (今天)",
  tomorrow: " (明天)",
};
