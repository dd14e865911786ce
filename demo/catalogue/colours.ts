/** Colours of the season: their names in the shop, their tone, and the group that listings filter by. */
export const colours = {
  white: { name: "Белый", tone: "#f7f5f1", group: "Белый" },
  milk: { name: "Молочный", tone: "#efe6d6", group: "Белый" },
  sand: { name: "Песочный", tone: "#d9c4a3", group: "Бежевый" },
  camel: { name: "Верблюжий", tone: "#bd9164", group: "Бежевый" },
  chocolate: { name: "Шоколадный", tone: "#5d4033", group: "Коричневый" },
  cognac: { name: "Коньячный", tone: "#9c5a2e", group: "Коричневый" },
  black: { name: "Чёрный", tone: "#2b2a2d", group: "Чёрный" },
  graphite: { name: "Графитовый", tone: "#50545a", group: "Серый" },
  grey: { name: "Серый меланж", tone: "#b9b9b8", group: "Серый" },
  navy: { name: "Тёмно-синий", tone: "#2a3855", group: "Синий" },
  blue: { name: "Васильковый", tone: "#4a6fae", group: "Синий" },
  sky: { name: "Небесный", tone: "#a9c5de", group: "Голубой" },
  mint: { name: "Мятный", tone: "#b4d6c6", group: "Зелёный" },
  sage: { name: "Шалфейный", tone: "#9caf94", group: "Зелёный" },
  olive: { name: "Оливковый", tone: "#70744c", group: "Зелёный" },
  emerald: { name: "Изумрудный", tone: "#23705a", group: "Зелёный" },
  mustard: { name: "Горчичный", tone: "#d9a036", group: "Жёлтый" },
  coral: { name: "Коралловый", tone: "#ea7f68", group: "Красный" },
  red: { name: "Алый", tone: "#c53a34", group: "Красный" },
  terracotta: { name: "Терракотовый", tone: "#bf5b3d", group: "Красный" },
  wine: { name: "Винный", tone: "#76253a", group: "Красный" },
  powder: { name: "Пудровый", tone: "#e5c0b8", group: "Розовый" },
  rose: { name: "Розовый", tone: "#e59bab", group: "Розовый" },
  lilac: { name: "Сиреневый", tone: "#b6a6cd", group: "Фиолетовый" },
} as const;

/**
 * Taken from the table's keys, so a new colour there can be used at once, and the compiler points
 * to uses of one that is removed. A tone needs the form of # and six hex digits, because `toTone`
 * in the pictures reads pairs of digits at places 1, 3 and 5. Colours belong to one group when the
 * group's text is the same to the letter, as with white and milk. The filter layer picks one
 * colour to stand for each group, so a new group needs an entry there too.
 */
export type ColourName = keyof typeof colours;
