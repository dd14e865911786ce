/**
 * Traditional Chinese texts for choosing a region, with a heading for common countries.
 */
export const t = {
  title: "選擇地區",
  Common_countries: "常用國家",
  close: "關閉",
};
