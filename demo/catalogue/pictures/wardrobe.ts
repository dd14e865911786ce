/** How each kind of garment is photographed: alone, close up, and on somebody. */
import type { Garment } from "../garment";
import { type Cloth, cloth } from "./cloth";
import { underCoat } from "./figure";
import { bag, belt, cap, scarf, socks, trainers } from "./garments/accessories";
import { shorts, skirt, trousers } from "./garments/bottoms";
import { dress } from "./garments/dress";
import { blouse, coat, jacket, overcoat, parka, shirt } from "./garments/fronted";
import { blanket, romper } from "./garments/soft";
import { jumper, polo, sweatshirt, tshirt, vest } from "./garments/tops";
import type { Pen } from "./pen";
import type { View } from "./studio";

/**
 * The markup refers to definitions that the pen collects, so the picture must take its definitions
 * from the same pen.
 */
type Draw = (pen: Pen, cloth: Cloth) => string;

/**
 * Pieces are joined in the order below, garment, above, and later ones cover earlier ones. `view`
 * frames the picture on somebody; the full-length outfit has a frame of its own.
 */
interface Worn {
  view: View;
  /** What else the person wears, below and above the garment. */
  below?: Draw;
  above?: Draw;
}

/**
 * `draw` serves all views. Each entry of `details` becomes one close-up. Without `worn` there is
 * no picture on somebody: the outfit falls back to the garment alone, and the other colours are
 * shown that way too.
 */
interface Photographed {
  draw: Draw;
  alone: View;
  details: View[];
  worn?: Worn;
}

/**
 * Every piece of an outfit is handed the cloth of the garment on sale. This wrapper ignores that
 * cloth and puts a fixed colour in its place, so that white tops or navy trousers stay the same
 * whichever colourway is shown.
 */
const inColour =
  (draw: Draw, colour: string): Draw =>
  (pen) =>
    draw(pen, cloth(colour));

const sandTrousers = inColour(trousers, "#d9c4a3");
const milkTrousers = inColour(trousers, "#efe6d6");
const navyTrousers = inColour(trousers, "#2a3855");
const greyTrousers = inColour(trousers, "#50545a");

/**
 * The legs come first, so that what is worn under the coat lies over their upper edge. The coat
 * follows later, as the garment itself.
 */
const underOpenCoat =
  (legs: Draw): Draw =>
  (pen, own) =>
    legs(pen, own) + underCoat(pen, "#f1ece2");

/**
 * A view shows half its height above and below `y`: here 525 ± 385, from 140 to 910. A square
 * picture reaches as far to each side of `x`. The smaller the height, the closer the camera.
 */
const top = { x: 0, y: 525, height: 770 };
const long = { x: 0, y: 650, height: 1030 };
/**
 * Shows y = 190 to 490 and x = -130 to 170, which suits the neck of several tops.
 */
const collar = { x: 20, y: 340, height: 300 };

/**
 * The type asks for an entry for each `Garment`, so a new kind can't be left out. Clothes use the
 * coordinates of the standing body, and their views must follow when an outline moves. Pieces such
 * as the trainers or the bag are drawn around an origin of their own, hence the small or negative
 * `y`. A `floor` has to lie inside the frame to be seen: the worn trousers show y = 500 to 1620,
 * with the floor at 1592.
 */
export const wardrobe: Record<Garment, Photographed> = {
  dress: {
    draw: dress,
    alone: { x: 0, y: 738, height: 1100 },
    details: [
      { x: 30, y: 430, height: 420 },
      { x: 40, y: 690, height: 380 },
    ],
    worn: { view: { x: 0, y: 715, height: 1150 } },
  },
  skirt: {
    draw: skirt,
    alone: { x: 0, y: 858, height: 660 },
    details: [
      { x: 20, y: 680, height: 260 },
      { x: 100, y: 1060, height: 280 },
    ],
    worn: { view: { x: 0, y: 850, height: 860 }, below: inColour(vest, "#f7f5f1") },
  },
  blouse: {
    draw: blouse,
    alone: { x: 0, y: 522, height: 740 },
    details: [
      { x: 150, y: 420, height: 330 },
      { x: 0, y: 380, height: 260 },
    ],
    worn: { view: top, below: milkTrousers },
  },
  shirt: {
    draw: shirt,
    alone: { x: 0, y: 556, height: 790 },
    details: [collar, { x: 92, y: 470, height: 240 }],
    worn: { view: { ...top, height: 800 }, below: navyTrousers },
  },
  jumper: {
    draw: jumper,
    alone: { x: 0, y: 546, height: 770 },
    details: [collar, { x: 60, y: 700, height: 300 }],
    worn: { view: top, below: milkTrousers },
  },
  coat: {
    draw: coat,
    alone: { x: 0, y: 656, height: 940 },
    details: [
      { x: 30, y: 400, height: 400 },
      { x: 20, y: 660, height: 360 },
    ],
    worn: { view: long, below: underOpenCoat(milkTrousers) },
  },
  overcoat: {
    draw: overcoat,
    alone: { x: 0, y: 626, height: 900 },
    details: [
      { x: 30, y: 380, height: 380 },
      { x: -60, y: 680, height: 320 },
    ],
    worn: { view: long, below: underOpenCoat(greyTrousers) },
  },
  parka: {
    draw: parka,
    alone: { x: 0, y: 522, height: 880 },
    details: [
      { x: 0, y: 290, height: 400 },
      { x: 70, y: 690, height: 340 },
    ],
  },
  jacket: {
    draw: jacket,
    alone: { x: 0, y: 506, height: 770 },
    details: [
      { x: 20, y: 360, height: 320 },
      { x: 130, y: 640, height: 300 },
    ],
  },
  tshirt: {
    draw: tshirt,
    alone: { x: 0, y: 540, height: 750 },
    details: [collar, { x: 200, y: 440, height: 280 }],
    worn: { view: top, below: sandTrousers },
  },
  vest: {
    draw: vest,
    alone: { x: 0, y: 540, height: 680 },
    details: [{ x: 20, y: 380, height: 320 }],
    worn: { view: top, below: sandTrousers },
  },
  polo: {
    draw: polo,
    alone: { x: 0, y: 530, height: 760 },
    details: [collar, { x: 200, y: 440, height: 280 }],
    worn: { view: top, below: milkTrousers },
  },
  sweatshirt: {
    draw: sweatshirt,
    alone: { x: 0, y: 546, height: 730 },
    details: [collar, { x: 180, y: 770, height: 300 }],
    worn: { view: top, below: sandTrousers },
  },
  trousers: {
    draw: trousers,
    alone: { x: 0, y: 1030, height: 1020 },
    details: [
      { x: 30, y: 690, height: 300 },
      { x: 90, y: 1400, height: 260 },
    ],
    worn: { view: { x: 0, y: 1060, height: 1120, floor: 1592 }, above: inColour(tshirt, "#f7f5f1") },
  },
  shorts: {
    draw: shorts,
    alone: { x: 0, y: 808, height: 580 },
    details: [
      { x: 20, y: 660, height: 240 },
      { x: 120, y: 870, height: 240 },
    ],
    worn: { view: { x: 0, y: 860, height: 900 }, above: inColour(tshirt, "#f7f5f1") },
  },
  trainers: {
    draw: trainers,
    alone: { x: 8, y: -18, height: 950 },
    details: [
      { x: -20, y: 60, height: 340 },
      { x: -200, y: 130, height: 300 },
    ],
  },
  scarf: {
    draw: scarf,
    alone: { x: 0, y: 34, height: 930 },
    details: [
      { x: 0, y: -130, height: 340 },
      { x: 90, y: 330, height: 300 },
    ],
  },
  cap: { draw: cap, alone: { x: -38, y: 0, height: 900 }, details: [{ x: 60, y: -90, height: 330 }] },
  socks: { draw: socks, alone: { x: 34, y: -40, height: 800 }, details: [{ x: 30, y: -170, height: 320 }] },
  belt: { draw: belt, alone: { x: 0, y: 24, height: 960 }, details: [{ x: 20, y: 90, height: 300 }] },
  bag: { draw: bag, alone: { x: 0, y: -42, height: 840 }, details: [{ x: 0, y: 110, height: 380 }] },
  romper: {
    draw: romper,
    alone: { x: 0, y: 598, height: 780 },
    details: [
      { x: 0, y: 380, height: 300 },
      { x: 140, y: 840, height: 280 },
    ],
  },
  blanket: { draw: blanket, alone: { x: 0, y: -30, height: 890 }, details: [{ x: -40, y: 90, height: 340 }] },
};
