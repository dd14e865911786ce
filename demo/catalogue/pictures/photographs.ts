/** Photographs of the goods: one drawing serves every colour, size and view. */
import { colours } from "../colours";
import type { Row } from "../row";
import { type Cloth, cloth } from "./cloth";
import { body, man, shoes, woman } from "./figure";
import { createPen, type Pen } from "./pen";
import { photograph, type View } from "./studio";
import { wardrobe } from "./wardrobe";

export function clothOf(row: Row, no: string): Cloth {
  const way = row.colours.find((colourway) => colourway.no === no);
  return cloth(colours[way?.colour ?? "milk"].tone, way?.print);
}

function alone(row: Row, colour: string, size: number, view: View): string {
  const pen = createPen();
  return photograph(wardrobe[row.garment].draw(pen, clothOf(row, colour)), pen, view, size);
}

/** The garment as it lies before one. */
export const front = (row: Row, colour: string, size: number): string =>
  alone(row, colour, size, wardrobe[row.garment].alone);

/** Somebody in the garment, and in what goes with it. */
export function dressed(pen: Pen, row: Row, colour: string): string {
  const { draw, worn: how } = wardrobe[row.garment];
  const own = clothOf(row, colour);
  const outfit = [how?.below, draw, how?.above].map((piece) => piece?.(pen, own) ?? "").join("");
  return body(pen, row.department === "MEN" ? man : woman) + shoes(pen) + outfit;
}

function worn(row: Row, colour: string, size: number, fullLength: boolean): string | undefined {
  const how = wardrobe[row.garment].worn;
  if (!how) return undefined;
  const view = fullLength ? { x: 0, y: 868, height: 1460, floor: 1592 } : how.view;
  const pen = createPen(true);
  return photograph(dressed(pen, row, colour), pen, view, size, fullLength);
}

/** From head to foot; what nobody wears lies there alone. */
export const outfit = (row: Row, colour: string, size: number): string =>
  worn(row, colour, size, true) ?? front(row, colour, size);

type Shot = (size: number) => string;

export const closeUps = (row: Row): Shot[] =>
  wardrobe[row.garment].details.map((view) => (size) => alone(row, row.colours[0]?.no ?? "", size, view));

/** What a customer swipes through: the garment, on somebody, close up, then in its other colours. */
export function mainShots(row: Row): Shot[] {
  const [first, ...others] = row.colours.map(({ no }) => no);
  if (first === undefined) return [];
  const look = wardrobe[row.garment].worn
    ? (colour: string): Shot =>
        (size) =>
          worn(row, colour, size, false) ?? ""
    : (colour: string): Shot =>
        (size) =>
          front(row, colour, size);
  const onSomebody = wardrobe[row.garment].worn ? [look(first)] : [];
  return [(size) => front(row, first, size), ...onSomebody, ...closeUps(row), ...others.slice(0, 2).map(look)];
}
