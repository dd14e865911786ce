/** What lists of products say beside the texts of their groups. */
export const t = {
  search: "Искать",
  sort: "Сортировка",
  dearest_first: "сначала дороже",
  cheapest_first: "сначала дешевле",
  nothing_found: "Ничего не нашлось. Попробуйте изменить условия поиска.",
  nothing_similar: "Похожих товаров сейчас нет.",
  more_colours: "и другие цвета",
  favourite: "В Избранном",
  reviews: "Отзывы",
  reduced: "Sale",
  sold_out: "Нет в наличии",
  offer: "Предложение магазина",
};
