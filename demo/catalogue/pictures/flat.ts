/** Pictures without a camera: fabric swatches, size tables, and a card that bears a name. */
import type { SizeChart } from "../sizeChart";
import type { Cloth } from "./cloth";
import { fold } from "./outline";
import { createPen } from "./pen";

const font = 'font-family="system-ui,Roboto,Arial,sans-serif"';

/** A piece of the fabric, big enough for its print or weave to show. */
export function swatch(cloth: Cloth): string {
  // A pen for each picture, so that the definitions put into this SVG are those of its own piece.
  const pen = createPen();
  // The piece reaches from -90 to 240 while the view shows 0 to 150: its outline and the shading
  // at its edges stay out of sight.
  const piece = pen.part("M-90 -90L240 -90L240 240L-90 240Z", cloth, {
    folds: [fold(-60, 150, 70, 90, 210, 10, 8)],
    lights: [fold(-60, 100, 50, 50, 160, -40, 14)],
  });
  return `<svg xmlns="http://www.w3.org/2000/svg" width="88" height="88" viewBox="0 0 150 150">${pen.definitions()}${piece}</svg>`;
}

export function chartPicture({ caption, columns, rows }: SizeChart): string {
  // The sheet is 1000 wide with margins of 60, which leaves 880 for the size column and the
  // measures. Three measures give columns of 220, starting at 60, 280, 500 and 720.
  const width = 880 / (columns.length + 1);
  const column = (index: number) => 60 + width * index;
  const cells = (texts: string[], y: number, style: string) =>
    texts.map((text, index) => `<text x="${column(index)}" y="${y}" ${style}>${text}</text>`).join("");
  const body = rows.map(({ size, values }, index) => {
    // Rows stand 110 apart: 330, 440, 550 and so on. The note below has its fixed place at 900, so
    // a chart has room for about five rows.
    const y = 330 + index * 110;
    // The size is written on its own to be bold; the empty text ahead of the values moves them one
    // column to the right.
    return `<path d="M60 ${y - 70}H940" stroke="#dadada" stroke-width="2"/>${cells([size], y, 'font-weight="600"')}${cells(["", ...values], y, "")}`;
  });
  return (
    `<svg xmlns="http://www.w3.org/2000/svg" width="1000" height="1000" viewBox="0 0 1000 1000"><path d="M0 0H1000V1000H0Z" fill="#fff"/><g ${font} font-size="36" fill="#1b1b1b">` +
    `<text x="60" y="120" font-size="46" font-weight="600">${caption}</text>` +
    `${cells(["Размер", ...columns], 220, 'font-size="30" fill="#666"')}${body.join("")}` +
    '<text x="60" y="900" font-size="24" fill="#666">Меряйте сантиметровой лентой поверх белья, не затягивая.</text></g></svg>'
  );
}

/** For addresses that no product has. */
export function nameCard(name: string): string {
  // These three characters would break the markup of the SVG, so they are dropped: "A&B" becomes
  // "AB". Quotes can stay, as the name stands between tags and not in an attribute.
  const text = name.replace(/[<>&]/g, "");
  return (
    '<svg xmlns="http://www.w3.org/2000/svg" width="750" height="300" viewBox="0 0 750 300"><path d="M0 0H750V300H0Z" fill="#efece7"/>' +
    `<text x="375" y="160" text-anchor="middle" ${font} font-size="28" fill="#666">${text}</text></svg>`
  );
}
