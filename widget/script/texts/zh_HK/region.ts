/**
 * Traditional Chinese texts for choosing a region, including the one shown while positioning runs.
 */
export const t = {
  title: "選擇地區",
  Current_region: "目前地區",
  being_positioned: "定位中…",
};
