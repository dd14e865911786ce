/**
 * English texts for similar items. `cancel_collect` has no Russian counterpart and passes the key
 * check only because `carriedOnly` in `texts.test.ts` lists it. `money` brings its own blanks on
 * both sides.
 */
export const t = {
  title: "SIMILAR ITEMS",
  find_similar_goods: "Find similar items for you",
  concessional_rate: "Sale",
  time_doptimal: "Special Offer",
  new_product: "New",
  pre_sale: "PRE-ORDER",
  collect: "Add to wishlist",
  collect_success: "ADD TO WISHLIST SUCCESSFUL",
  cancel_collect_success: "Remove from wishlist successful.",
  money: " руб. ",
  cancel_collect: "Remove from wishlist",
};
