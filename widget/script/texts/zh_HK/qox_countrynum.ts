/**
 * Traditional Chinese texts for choosing a country or region, and for closing that choice.
 */
export const t = {
  country: "國家／地區",
  country_choice: "選擇國家／地區",
  country_choice_page: "國家／地區選擇",
  closes: "關閉",
};
