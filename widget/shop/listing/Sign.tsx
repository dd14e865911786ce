const lines = {
  search: "M10.500 17a6.500 6.500 0 1 0 0-13 6.500 6.500 0 0 0 0 13zM15.300 15.300 20 20",
  filter: "M4 8h9M17 8h3M4 16h3M11 16h9M15 10a2 2 0 1 0 0-4 2 2 0 0 0 0 4zM9 18a2 2 0 1 0 0-4 2 2 0 0 0 0 4z",
  grid: "M4.500 4.500h6v6h-6zM13.500 4.500h6v6h-6zM4.500 13.500h6v6h-6zM13.500 13.500h6v6h-6z",
  rows: "M4.500 4.500h6v6h-6zM4.500 13.500h6v6h-6zM14 6h6M14 9h4M14 15h6M14 18h4",
  price: "m8 10 4-4 4 4M8 14l4 4 4-4",
  priceDesc: "M12 6v12M8 14l4 4 4-4",
  priceAsc: "M12 18V6M8 10l4-4 4 4",
  tick: "m5 12.500 4.500 4.500L19 7.500",
};

/** The signs of a listing's controls, drawn with lines in the colour of the text. */
export const Sign = ({ of }: { of: keyof typeof lines }) => (
  <svg class="listing-sign" viewBox="0 0 24 24" aria-hidden="true">
    <path d={lines[of]} />
  </svg>
);
