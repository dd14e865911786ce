export const t = {
  /** For a caller that describes its request at run time and gives no method; our endpoints all have one. */
  no_url: "NO URL",
  request_error: "Ошибка запроса",
  confirm: "ПРОДОЛЖИТЬ",
  confirm_title: "",
  heavy:
    "Сейчас на этой странице слишком много посетителей, потому мы не можем обработать ваш запрос.Попробуйте, пожалуйста, еще раз, чуть позже.",
};
