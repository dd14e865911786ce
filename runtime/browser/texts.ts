/** What the device itself says; pages bring their own texts along. */
export const texts = {
  noPage: (name: string) => `Экран «${name}» не найден`,
  mayLocate: "Разрешить приложению доступ к вашему местоположению?",
  mayPhotos: "Разрешить приложению доступ к камере и фотографиям?",
  refuse: "Не разрешать",
  allow: "Разрешить",
  photos: "Фотографии",
  photo: "Снимок",
  fromAlbum: "Выбрать из файлов",
  fromCamera: "Сделать снимок",
  sample: (number: number) => `Образец ${number}`,
  map: "Карта",
  zoomIn: "Приблизить",
  zoomOut: "Отдалить",
  cancel: "Отмена",
  done: "Готово",
};
