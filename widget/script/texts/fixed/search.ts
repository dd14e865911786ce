/** What the search results say beside the texts of the product listing. */
export const t = {
  title: "Поиск:",
  found: "Найдено товаров:",
  women: "Женщины",
  men: "Мужчины",
  pickup: "Можно забрать в магазине",
};
