/** The markup that the retailer's editors write for a product page. */
import type { Product } from "../backend/world";
import type { Garment } from "./garment";
import type { Row } from "./row";
import { sizeChart } from "./sizeChart";

/**
 * Shared by dress, blouse and skirt: a change of wording reaches the three of them.
 */
const gentle = "Бережная стирка при 30 °C, сушить на вешалке, гладить с изнанки.";
const daily = "Стирка при 40 °C с вещами похожих цветов, гладить при средней температуре.";
const woollen = "Только химчистка. Между сезонами хранить в чехле.";
const wipe = "Протирать мягкой влажной салфеткой, сушить вдали от батарей.";

/**
 * Typed by garment, so a new garment without care advice does not compile, and `descriptionOf`
 * finds a text for whatever garment a row has.
 */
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

/**
 * A row without a size chart gives an empty string, not a table without rows, and the advice on
 * choosing between two sizes goes with the table.
 */
function sizeTable(row: Row): string {
  const chart = sizeChart(row);
  if (!chart) return "";
  // The size has a column of its own ahead of the chart's columns: three measures make four head
  // cells. The values of a chart row therefore need the number and order of `columns`.
  const head = ["Размер", ...chart.columns].map((column) => `<th scope="col">${column}</th>`).join("");
  const body = chart.rows.map(
    ({ size, values }) => `<tr><th scope="row">${size}</th>${values.map((value) => `<td>${value}</td>`).join("")}</tr>`,
  );
  return (
    `<table><caption>${chart.caption}</caption><thead><tr>${head}</tr></thead><tbody>${body.join("")}</tbody></table>` +
    "<p>Если вы между двумя размерами, выбирайте больший для свободной посадки.</p>"
  );
}

/**
 * A part that does not apply is an empty string, so each field is there for whoever reads it. A
 * launch price of zero counts as none.
 */
export const descriptionOf = (row: Row): Product["description"] => ({
  defined: row.department === "BABIES" ? "<p><strong>Безопасно для новорождённых</strong></p>" : "",
  marketPrice: row.launchPrice ? `<p>${row.launchPrice}</p>` : "",
  instruction:
    `<p>${row.story}</p><ul>${row.points.map((point) => `<li>${point}</li>`).join("")}</ul>` +
    `<p><strong>Уход.</strong> ${care[row.garment]}</p>`,
  sizeAndTryOn: sizeTable(row),
});
