/**
 * Russian texts for similar items. The English table has no `Deadline`, which `texts.test.ts`
 * allows: it looks for translated keys missing here, not the other way round.
 */
export const t = {
  title: "ПОХОЖИЕ ТОВАРЫ",
  find_similar_goods: "Посмотрите подборку похожих товаров",
  concessional_rate: "Sale",
  time_doptimal: "Специальное предложение",
  new_product: "Новинка",
  pre_sale: "PRE-ORDER",
  collect: "Добавить в Избранное",
  collect_success: "ДОБАВИТЬ В СПИСОК УСПЕШНЫХ",
  cancel_collect_success: "Успешно удалено из Избранного.",
  money: " руб. ",
  Deadline: "Только До",
};
