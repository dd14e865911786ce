/** The markup that the retailer's editors write for a product page. */
import type { Product } from "../backend/world";
import type { Garment } from "./garment";
import type { Row } from "./row";

const gentle = "Бережная стирка при 30 °C, сушить на вешалке, гладить с изнанки.";
const daily = "Стирка при 40 °C с вещами похожих цветов, гладить при средней температуре.";
const woollen = "Только химчистка. Между сезонами хранить в чехле.";
const wipe = "Протирать мягкой влажной салфеткой, сушить вдали от батарей.";

const care: Record<Garment, string> = {
  dress: gentle,
  blouse: gentle,
  skirt: gentle,
  scarf: "Ручная стирка при 30 °C, сушить на ровной поверхности.",
  jumper: "Ручная стирка при 30 °C, сушить на ровной поверхности.",
  blanket: "Ручная стирка при 30 °C, сушить на ровной поверхности.",
  coat: woollen,
  overcoat: woollen,
  parka: "Стирка при 30 °C без отбеливателя, опушку перед стиркой отстегнуть.",
  jacket: "Стирка при 30 °C, сушить в машине на низкой температуре с мячиками.",
  trainers: wipe,
  belt: wipe,
  cap: "Ручная стирка при 30 °C, сушить в форме.",
  bag: "Стирка при 30 °C.",
  romper: "Стирка при 60 °C, можно сушить в машине.",
  socks: daily,
  tshirt: daily,
  vest: daily,
  trousers: daily,
  shorts: daily,
  polo: daily,
  shirt: daily,
  sweatshirt: daily,
};

/** Chest, waist and hips by size, in centimetres. */
const measures: Record<string, [string, string, string]> = {
  S: ["84–88", "66–70", "90–94"],
  M: ["88–92", "70–74", "94–98"],
  L: ["92–98", "74–80", "98–104"],
  XL: ["98–106", "80–88", "104–112"],
};
const menMeasures: Record<string, [string, string, string]> = {
  S: ["88–92", "76–80", "90–94"],
  M: ["92–98", "80–86", "94–100"],
  L: ["98–106", "86–94", "100–106"],
  XL: ["106–114", "94–102", "106–112"],
};

function sizeTable({ sizes, department }: Row): string {
  const table = department === "MEN" ? menMeasures : measures;
  const rows = sizes.flatMap((size) => {
    const values = table[size];
    return values
      ? [`<tr><th scope="row">${size}</th>${values.map((value) => `<td>${value}</td>`).join("")}</tr>`]
      : [];
  });
  if (!rows.length) return "";
  return (
    "<table><caption>Обхваты тела, см</caption><thead><tr><th>Размер</th><th>Грудь</th><th>Талия</th><th>Бёдра</th></tr></thead>" +
    `<tbody>${rows.join("")}</tbody></table><p>Если вы между двумя размерами, выбирайте больший для свободной посадки.</p>`
  );
}

export const descriptionOf = (row: Row): Product["description"] => ({
  defined: row.department === "BABIES" ? "<p><strong>Безопасно для новорождённых</strong></p>" : "",
  marketPrice: "",
  instruction:
    `<p>${row.story}</p><ul>${row.points.map((point) => `<li>${point}</li>`).join("")}</ul>` +
    `<p><strong>Уход.</strong> ${care[row.garment]}</p>`,
  sizeAndTryOn: sizeTable(row),
});
