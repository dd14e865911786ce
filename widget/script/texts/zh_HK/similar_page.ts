/**
 * Traditional Chinese texts for similar products and favourites; money brings its own blanks on
 * both sides of the currency.
 */
export const t = {
  title: "相似商品",
  find_similar_goods: "為您找到以下相似商品",
  concessional_rate: "優惠價",
  time_doptimal: "限時特價",
  new_product: "新品",
  pre_sale: "預售",
  collect: "加入收藏",
  collect_success: "收藏成功！",
  cancel_collect_success: "取消收藏成功！",
  money: " руб. ",
  cancel_collect: "取消收藏",
};
