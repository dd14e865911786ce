/** What the signs of a photo row are called. */
export const t = {
  add: "Добавить фото",
  photo: "Фото {number}",
  remove: "Удалить фото {number}",
  uploaded: "Фото {number} загружено",
};
