/** The signs of the tab bar, drawn with lines in the colour of the text. */
export const lines = {
  menu: "M4 7h16M4 12h16M4 17h16",
  close: "m6 6 12 12M18 6 6 18",
  help: "M12 4c5 0 8.500 3 8.500 7s-3.500 7-8.500 7c-1 0-2-.1-2.900-.4L5 20l.6-3.600C4.200 15 3.500 13.100 3.500 11c0-4 3.500-7 8.500-7zM9 11h0M12 11h0M15 11h0",
  stores:
    "M12 21c4.500-4.600 7-8.300 7-11.300A7 7 0 0 0 5 9.700c0 3 2.500 6.700 7 11.300zM12 12.200a2.500 2.500 0 1 0 0-5 2.500 2.500 0 0 0 0 5z",
  cart: "M5.500 8h13l1 12.500h-15zM8.500 10.500V7a3.500 3.500 0 0 1 7 0v3.500",
  account: "M12 11.500a4 4 0 1 0 0-8 4 4 0 0 0 0 8zM4.500 20.500c.6-4 3.600-6 7.500-6s6.900 2 7.500 6",
};

/**
 * Follows the keys of `lines`: a path added there can be used at once, and a misspelt sign does
 * not compile.
 */
export type Sign = keyof typeof lines;

/**
 * The drawing is hidden from screen readers, so the button around it needs a text, as `Tab` gives
 * it.
 */
export function Icon({ sign }: { sign: Sign }) {
  return (
    <svg viewBox="0 0 24 24" aria-hidden="true">
      <path d={lines[sign]} />
    </svg>
  );
}
