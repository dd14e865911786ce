/**
 * English texts for selecting a region, with one to show while the position is being found.
 */
export const t = {
  title: "Select Region",
  Current_region: "Current region",
  being_positioned: "Locating…",
};
