/*
 * Draws a named sign as one SVG path on a 24 by 24 grid. The allowed names are the keys of the
 * merged table, so a new entry there is at once a valid name.
 */
import { lines as moduleLines } from "../../../widget/shop/menu/icons";

/** The module's own signs, and some more in their manner. */
const lines = {
  ...moduleLines,
  heart:
    "M12 20C6.500 16 3.500 12.800 3.500 9.200A4.500 4.500 0 0 1 12 7a4.500 4.500 0 0 1 8.500 2.200c0 3.600-3 6.800-8.500 10.800z",
  search: "M10.500 17a6.500 6.500 0 1 0 0-13 6.500 6.500 0 0 0 0 13zM15.500 15.500 20 20",
  parcel: "M4 7.500 12 3.500l8 4v9l-8 4-8-4zM4 7.500l8 4 8-4M12 11.500v9",
};

export type SignName = keyof typeof lines;

/**
 * Hidden from screen readers, so the button around it must carry its own text.
 */
export const Sign = ({ name }: { name: SignName }) => (
  <svg viewBox="0 0 24 24" aria-hidden="true">
    <path d={lines[name]} />
  </svg>
);
