/**
 * English texts for choosing a country or region; the key is `closes`, not `close`.
 */
export const t = {
  country: "Country/Region",
  country_choice: "Select Country/Region",
  country_choice_page: "Country/Region Selection",
  closes: "CLOSE",
};
