/** What shared controls are called where a sign stands for them. */
export const t = {
  back: "Назад",
  close: "Закрыть",
  loading: "Загрузка",
  not_loaded: "Не удалось загрузить. Попробуйте еще раз.",
  no_map: "Не удалось открыть карту.",
  again: "ПОВТОРИТЬ",
  not_shown: "Эту страницу нельзя показать в приложении.",
  open_in_browser: "ОТКРЫТЬ В БРАУЗЕРЕ",
  signed_out: "Войдите, чтобы продолжить.",
  sign_in: "ВОЙТИ",
  sections: "Разделы",

  less: "Меньше",
  more: "Больше",
  quantity: "Количество",

  rating: "Оценка",
  stars: "{given} из 5",

  bar_code: "Штрих-код",
  qr_code: "QR-код",

  photos: "Фотографии",
  zoom: "Увеличить",
  previous_photo: "Предыдущее фото",
  next_photo: "Следующее фото",
  no_photo: "Фото не загрузилось",
};
