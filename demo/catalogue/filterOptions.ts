/** How the filter layer of a listing names and paints what it offers. */
import type { ColourOption, MarkOption } from "../../widget/records/listing";
import { type ColourName, colours } from "./colours";

const light: ColourName[] = ["white", "sand", "grey", "sky", "mustard", "rose", "lilac"];
const dark: ColourName[] = ["black", "chocolate", "navy", "emerald", "red"];

/** One colour stands for each group. */
export const colourGroups: ColourOption[] = [...light, ...dark].map((colour) => ({
  colorName: colours[colour].group,
  background: colours[colour].tone,
  fontColor: light.includes(colour) ? "#000000" : "#FFFFFF",
}));

export const markNames: MarkOption[] = [
  { name_en: "new_product", name_zh: "Новинки" },
  { name_en: "concessional_rate", name_zh: "Со скидкой" },
  { name_en: "time_doptimal", name_zh: "Специальное предложение" },
  { name_en: "active_tags", name_zh: "Выбор недели" },
  { name_en: "pair", name_zh: "Собери пару" },
  { name_en: "pickup", name_zh: "Можно забрать в магазине" },
];
