export const t = {
  collect_success: "Товар добавлен в Избранное",
  collect_fail: "Не удалось добавить товар в Избранное",
  cancel_collect_success: "Товар удален из Избранного",
};
