/*
 * Draws one line icon, picked by name from a table of SVG paths. The names that `Sign` accepts are
 * the table's own keys, so a misspelt one fails to compile and a new icon needs only a new entry.
 */
import "./Sign.css";

/**
 * Each entry is a single path on a grid of 24 by 24, matching the `viewBox` below. Separate
 * strokes share the path by lifting the pen with another M: `pause` runs from 9,6 down to 9,18,
 * then from 15,6 down to 15,18. A small m at the very start still counts from the corner, so
 * `down` goes from 7,10 to 12,15 and up to 17,10.
 */
const lines = {
  pin: "M12 21c4.500-4.600 7-8.300 7-11.300A7 7 0 0 0 5 9.700c0 3 2.500 6.700 7 11.300zM12 12.200a2.500 2.500 0 1 0 0-5 2.500 2.500 0 0 0 0 5z",
  search: "M10.500 17a6.500 6.500 0 1 0 0-13 6.500 6.500 0 0 0 0 13zM15.300 15.300 20 20",
  cross: "m7 7 10 10M17 7 7 17",
  down: "m7 10 5 5 5-5",
  tick: "m5 12.500 4.500 4.500L19 7.500",
  filter: "M4 8h9M17 8h3M4 16h3M11 16h9M15 10a2 2 0 1 0 0-4 2 2 0 0 0 0 4zM9 18a2 2 0 1 0 0-4 2 2 0 0 0 0 4z",
  grid: "M4.500 4.500h6v6h-6zM13.500 4.500h6v6h-6zM4.500 13.500h6v6h-6zM13.500 13.500h6v6h-6z",
  rows: "M4.500 4.500h6v6h-6zM4.500 13.500h6v6h-6zM14 6h6M14 9h4M14 15h6M14 18h4",
  unsorted: "m8 10 4-4 4 4M8 14l4 4 4-4",
  falling: "M12 6v12M8 14l4 4 4-4",
  rising: "M12 18V6M8 10l4-4 4 4",
  up: "m7 14 5-5 5 5",
  spin: "M19 12a7 7 0 1 1-2.300-5.200L19 9M19 4.500V9h-4.500",
  pause: "M9 6v12M15 6v12",
  thumb: "M4 11h3v9H4zM7 11l4-7c2 0 2.500 1.500 2 3l-.6 3H18a2 2 0 0 1 2 2.400l-1.200 6A2 2 0 0 1 16.800 20H7z",
  shareUp: "M12 15V3M8.500 6.500 12 3l3.500 3.500M8.500 10H5.500v10h13V10h-3",
  shareOn:
    "M8 11l8-4M8 13l8 4M4 12a2 2 0 1 0 4 0 2 2 0 1 0-4 0M16 6a2 2 0 1 0 4 0 2 2 0 1 0-4 0M16 18a2 2 0 1 0 4 0 2 2 0 1 0-4 0",
  warning: "M12 4 2.800 19.500h18.400zM12 10v4.500M12 17h0",
  van: "M4.500 17H2V6h12v11H8.500M14 9h4.500l3.500 4v4h-2.500M14 17h1.500M6.500 19a2 2 0 1 0 0-4 2 2 0 0 0 0 4zM17.500 19a2 2 0 1 0 0-4 2 2 0 0 0 0 4z",
  gift: "M3 8h18v4H3zM5 12v9h14v-9M12 8v13M12 8C10 2 5 4 7 7zM12 8c2-6 7-4 5-1z",
  route: "M20 4 4 11l7 2 2 7z",
  phone:
    "M6 4h3l1.500 4.500-2 1.500a11 11 0 0 0 5.500 5.500l1.500-2L20 15v3a2 2 0 0 1-2 2A14 14 0 0 1 4 6a2 2 0 0 1 2-2z",
};

/** A small sign beside a text, drawn with lines in the text's colour. */
export const Sign = ({ of }: { of: keyof typeof lines }) => (
  <svg class="line-sign" viewBox="0 0 24 24" aria-hidden="true">
    <path d={lines[of]} />
  </svg>
);
