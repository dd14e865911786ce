export const t = {
  in_stores: "МАГАЗИН ZELVAN",
  online: "ОНЛАЙН ZELVAN",
};
