/** Banners of the content system: a few words, and the goods they speak of. */
import { type ColourName, colours } from "../colours";
import type { Garment } from "../garment";
import { cloth, type Texture } from "./cloth";
import { createPen } from "./pen";
import { wardrobe } from "./wardrobe";

interface Piece {
  garment: Garment;
  colour: ColourName;
  /**
   * Without a print, `cloth` leaves the texture out and the piece is plain.
   */
  print?: Texture;
  /** Place on the banner, and turn in degrees. */
  x: number;
  turn: number;
}

interface Banner {
  ground: string;
  ink: string;
  title: [string, string];
  note: string;
  pieces: Piece[];
}

/**
 * Pieces are painted in the order of their list, so the second lies over the first where they
 * overlap.
 */
export const banners: Record<string, Banner> = {
  pair: {
    ground: "#dfe6dc",
    ink: "#1f3b33",
    title: ["Соберите", "пару"],
    note: "Футболка и чинос",
    pieces: [
      { garment: "trousers", colour: "sand", x: 640, turn: 7 },
      { garment: "tshirt", colour: "emerald", x: 480, turn: -7 },
    ],
  },
  summer: {
    ground: "#f3dfd2",
    ink: "#6d2f1d",
    title: ["Платья", "на каждый день"],
    note: "От 1990 руб.",
    pieces: [
      { garment: "dress", colour: "sage", print: "flowers", x: 655, turn: 8 },
      { garment: "dress", colour: "terracotta", x: 520, turn: -6 },
    ],
  },
  gift: {
    ground: "#e6dfee",
    ink: "#3d2f56",
    title: ["Сумка", "в подарок"],
    note: "К заказу от 2000 руб.",
    pieces: [
      { garment: "bag", colour: "navy", x: 655, turn: 6 },
      { garment: "bag", colour: "milk", x: 530, turn: -7 },
    ],
  },
};

/**
 * With the width of 750 this is twice the 375 by 150 points in which the content blocks give the
 * link areas of the summer banner. Other proportions would move the picture away from those areas.
 */
const height = 300;

/**
 * One pen draws the pieces first, and its definitions are asked for afterwards, when it has seen
 * them all. Keep that order.
 */
export function bannerPicture({ ground, ink, title, note, pieces }: Banner): string {
  const pen = createPen();
  const drawn = pieces.map(({ garment, colour, print, x, turn }) => {
    const { draw, alone } = wardrobe[garment];
    // Brings garments of different sizes to one height, 94% of the banner or 282 units: a garment
    // 600 high gets a scale of 0.47.
    const scale = (height * 0.94) / alone.height;
    // Transforms work from right to left: the garment's own middle point goes to 0, 0, then it is
    // scaled, turned about that point, and set at `x` halfway down the banner.
    return `<g transform="translate(${x} ${height / 2}) rotate(${turn}) scale(${scale.toFixed(3)}) translate(${-alone.x} ${-alone.y})">${draw(pen, cloth(colours[colour].tone, print))}</g>`;
  });
  return (
    `<svg xmlns="http://www.w3.org/2000/svg" width="750" height="${height}" viewBox="0 0 750 ${height}">${pen.definitions()}` +
    `<path d="M0 0H750V${height}H0Z" fill="${ground}"/>${drawn.join("")}` +
    `<g font-family="system-ui,Roboto,Arial,sans-serif" fill="${ink}"><g font-size="40" font-weight="600"><text x="40" y="122">${title[0]}</text><text x="40" y="170">${title[1]}</text></g><text x="40" y="218" font-size="24">${note}</text></g></svg>`
  );
}
