/**
 * English texts for picking a district, with a heading for common countries.
 */
export const t = {
  title: "District Select",
  Common_countries: "Common country",
  close: "Close",
};
