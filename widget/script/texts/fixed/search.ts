/** What the search results say beside the texts of the product listing. */
export const t = {
  title: "Поиск",
  sex: "Для кого",
  women: "Женщины",
  men: "Мужчины",
  time_doptimal: "Специальное предложение",
  concessional_rate: "Со скидкой",
  new_product: "Новинки",
  pickup: "Можно забрать в магазине",
};
